import { as, flag, i16, list, record, str, toEnd, u8, u16, u32, when } from '../blocks.ts';
import { type DeedStatus, fromClient, question } from '../exchange.ts';
import { displayRow } from '../records.ts';
import type { OwnedSort } from './refresh.ts';

/** Names and looks of up to 25 players, in the order of the request. `given` is 0 when there are none. */
export const fetchPlayers = question(
  60,
  { batch: u8, players: list(u32) },
  { batch: u8, given: u8, rows: when((reply: { given: number }) => reply.given > 0, toEnd(displayRow)) },
  { width: 'u8', of: (request) => request.batch },
);

/** A reply without a player says that there is none. So it can't be told by its player which request it answers. */
export const fetchProfile = question(
  85,
  { player: u32 },
  {
    player: u32,
    profile: when(
      (reply: { player: number }) => reply.player > 0,
      record({
        profileFlare: u8,
        title: u16,
        /** This year minus the year of the first play. */
        years: u8,
        month: u8,
        equipmentPercent: u8,
        bestiaryPercent: u8,
        rankPoints: i16,
        fights: u16,
        /** Arena tier + 10 × division. */
        rank: u8,
        record: u8,
        best: when(
          (profile: { record: number }) => profile.record > 0,
          record({ place: u8, score: u16, position: u16 }),
        ),
        mastery: list(record({ entry: u8, points: u8 })),
        blocked: flag,
        badge: flag,
      }),
    ),
  },
);

export const FollowResult = { unfollowed: 0, followed: 1, refused: 2, listFull: 3 } as const;

/** Follows a player, or no longer. */
export const toggleFollow = question(61, { player: u32 }, { result: u8 });

/** Keeps somebody's invitations, challenges and chat away, or no longer. */
export const blockPlayer = question(94, { player: u32, block: flag }, { status: as<DeedStatus>(u8) });

/** Tells that a name offends. Nobody answers. */
export const reportName = fromClient(95, { player: u32 });

/** What becomes of a wish to look otherwise. */
export const LookStatus = { worn: 0, levelTooLow: 1, notOwned: 2, withoutPath: 3 } as const;
export type LookStatus = (typeof LookStatus)[keyof typeof LookStatus];

/** What players choose of what they own: a title, and the frames of their HP bar, profile card and row in rankings. */
export type WornSort = Exclude<OwnedSort, typeof OwnedSort.skins | typeof OwnedSort.heroes>;

/** Wears a title or a flare. */
export const wearVisual = question(
  118,
  { sort: as<WornSort>(u8), number: u16 },
  { sort: as<WornSort>(u8), status: as<LookStatus>(u8) },
  { width: 'u8', of: ({ sort }) => sort },
);

/** Wears a skin in a colour. */
export const wearSkin = question(23, { skin: u16, red: u8, green: u8, blue: u8 }, { accepted: flag });

/** Shows the community's badge on the profile card, or no longer. Brings what holds from now on. */
export const toggleBadge = question(17, {}, { badge: flag });

/** Asks for a player by the exact name, but for capitals; player 0 is nobody. */
export const findPlayer = question(45, { name: str }, { player: u32 });

/** Brings players whose names begin with a text, an exact match first. */
export const suggestPlayers = question(96, { text: str }, { players: list(record({ player: u32, row: displayRow })) });
