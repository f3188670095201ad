/** The villagers who talk to players. Their faces have the same numbers: never renumber. */
export const Speaker = {
  none: 0,
  chief: 1,
  elder: 2,
  smith: 3,
  merchant: 4,
  cook: 5,
  beastTamer: 6,
  portalKeeper: 7,
  villageGuard: 8,
  messenger: 9,
  villageGirl: 10,
  mischievousKid: 11,
  lobbyGirl: 12,
} as const;
export type Speaker = (typeof Speaker)[keyof typeof Speaker];

/** By `Speaker`. */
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
