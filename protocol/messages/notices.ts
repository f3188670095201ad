import { fixed, flag, list, list16, restText, str, str16, u8, u16, u32, when } from '../blocks.ts';
import { fromClient, fromServer, question } from '../exchange.ts';

/** Party messages share its kind. */
export const pushNotice = fromServer(5, { mark: fixed(u16, 1), notice: u8, minutes: u8 }, 0);

export const ServerNotice = {
  maintenanceInMinutes: 0,
  maintenanceSoon: 1,
  briefMaintenance: 2,
  restart: 3,
  updateAvailable: 4,
  updateRequired: 5,
  specialThanks: 6,
} as const;

/** A player who holds the most event tokens that there can be finds no more. */
export const TokenOutcome = { found: 0, atLimit: 1 } as const;

const tokenFound = (push: { outcome: number }) => push.outcome === TokenOutcome.found;
export const pushEventToken = fromServer(6, {
  spare: fixed(u8, 0),
  event: u8,
  outcome: u8,
  found: when(tokenFound, u8),
  total: when(tokenFound, u16),
});

/** The kind of notifications that carry a message for the party in place of something to read. */
export const PARTY_NOTIFICATION = 2;

export const pushNotification = fromServer(9, {
  spare: fixed(u8, 0),
  id: u32,
  /** In seconds, as the expiry, which is 0 for never. */
  sentTime: u32,
  expiry: u16,
  kind: u8,
  data: list16(u8),
  title: str,
  sprite: str,
  text: str16,
  /** May be shown by the system too. */
  system: flag,
  players: list(u32),
});

/** The last notification that was handled, 0 for none. */
export const confirmNotification = fromClient(128, { id: u32 });

/** Players are reached at an address that their device has left with the server before, for which the token stands. */
export const TokenResult = { saved: 0, unknown: 2 } as const;
export const savePushToken = question(124, { mark: fixed(u8, 1), token: str }, { result: u8 });

/** The length stands in front, but the text is read to the end of the frame. */
export const reportError = fromClient(8, { length: u16, text: restText });

export const ReportedEvent = { clockWentBack: 0, patchNotesOpened: 1 } as const;

export const reportEvent = fromClient(119, { event: u8 });
