import type { NpcLine } from '../net/npcLines.ts';

/** By speaker number. */
export const speakerNames = [
  '',
  'Chief',
  'Elder',
  'Smith',
  'Merchant',
  'Cook',
  'Beast Tamer',
  'Portal Keeper',
  'Village Guard',
  'Messenger',
  'Village Girl',
  'Mischievous Kid',
  'Lobby Girl',
] as const;

const speaker =
  (number: number) =>
  /** Levels: 1 stays for 5 s, 2 for 7 s, 3 and 4 for 9 s. */
  (text: string, level = 1): NpcLine => ({ text, speaker: number, level });

export const chief = speaker(1);
export const elder = speaker(2);
export const smith = speaker(3);
export const merchant = speaker(4);
export const cook = speaker(5);
export const beastTamer = speaker(6);
export const portalKeeper = speaker(7);
export const villageGuard = speaker(8);
export const messenger = speaker(9);
export const villageGirl = speaker(10);
export const mischievousKid = speaker(11);
export const lobbyGirl = speaker(12);

/** The server didn't get a request or couldn't make sense of it. */
export const undelivered = (level = 2): NpcLine =>
  messenger("I couldn't deliver your message... Please don't shoot the messenger!", level);
