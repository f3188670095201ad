import { as, colour, flag, record, restText, str, str16, times, u8, u16, u32, when } from '../blocks.ts';
import { fromClient, fromServer, question } from '../exchange.ts';

/**
 * The build of client and server, which each page names as it connects. Raise it when pages that are still open would go
 * wrong with the server, since a message has another form or a deed in `rules/` another outcome: they are then loaded anew.
 * No harm comes from another reason to refuse something, from a field more at the end of what the server sends, or from one
 * at the end of what clients send if it is read with `ifAnyLeft`.
 */
export const BUILD = 525;

/** What the server says to somebody who connects. */
export const LoginStatus = {
  loggedIn: 0,
  noCharacter: 1,
  unknownCredentials: 2,
  blocked: 3,
  updateRequired: 4,
  maintenance: 5,
  loggedInElsewhere: 6,
  /** The account can't be opened at the moment. The client keeps its login. */
  tryLater: 7,
} as const;
export type LoginStatus = (typeof LoginStatus)[keyof typeof LoginStatus];

/** The kind of credentials that the client shows when it connects. */
export const LoginKind = { none: 0, stored: 1, google: 2, keyAndType: 3, apple: 4, guestCode: 5 } as const;
export type LoginKind = (typeof LoginKind)[keyof typeof LoginKind];

const CATALOGUE_COUNT = 17;

/** Sent as soon as the socket opens, and again after a sign-up. */
export const loginReply = fromServer(153, {
  status: as<LoginStatus>(u8),
  minBuild: u16,
  /** Server clock in seconds. */
  time: u32,
  login: when(
    (reply: { status: LoginStatus }) => reply.status === LoginStatus.loggedIn,
    record({
      slot: u8,
      player: u32,
      mainPlayer: u32,
      guest: flag,
      /** An empty text means: keep the stored one. */
      secureId: str,
      secureCode: str,
      guestCode: str,
      catalogueVersions: times(CATALOGUE_COUNT, u8),
      /** Somebody has played on another device since this one was here. */
      playedElsewhere: flag,
    }),
  ),
});
export type LoginReply = ReturnType<typeof loginReply.decode>;
export type Login = NonNullable<LoginReply['login']>;

export const SignUpStatus = { accepted: 0, refused: 1, nameTaken: 3, tooMany: 4, villageFull: 5 } as const;
export type SignUpStatus = (typeof SignUpStatus)[keyof typeof SignUpStatus];

/** A first character. Path 0 is the Rogue, 1 the Warrior, 2 the Mage. */
export const signUp = question(154, { path: u8, colour, name: str }, { status: as<SignUpStatus>(u8) });

export const LinkStatus = { linked: 0, refused: 1, nameTaken: 3, signInTaken: 4 } as const;
export type LinkStatus = (typeof LinkStatus)[keyof typeof LinkStatus];

/** A guest's account gets a sign-in of its own, and its character another name. */
export const linkAccount = question(
  155,
  { type: as<LoginKind>(u8), name: str, token: str16 },
  { status: as<LinkStatus>(u8) },
);

export const logout = fromClient(10, { secureId: restText });
