/** Fixed choices of the game beside those of its catalogues. Their numbers travel and are stored: never renumber. */

export { FighterKind, FightMode } from '../protocol/records.ts';

/** An element's number + 1. Water bursts air, fire bursts water, earth bursts fire, air bursts earth. */
export const Blight = { none: 0, water: 1, fire: 2, earth: 3, air: 4 } as const;
export type Blight = (typeof Blight)[keyof typeof Blight];

export const MemberState = { free: 0, invited: 1, member: 2 } as const;
export type MemberState = (typeof MemberState)[keyof typeof MemberState];

export const PlayerStatus = { offline: 0, unavailable: 1, busy: 2, available: 3, inParty: 4 } as const;
export type PlayerStatus = (typeof PlayerStatus)[keyof typeof PlayerStatus];

export const ArenaTier = { bronze: 0, silver: 1, gold: 2, platinum: 3, diamond: 4, master: 5 } as const;
export type ArenaTier = (typeof ArenaTier)[keyof typeof ArenaTier];

/** Where the villagers have something to explain. */
export const TutorialPlace = {
  none: 0,
  dungeon: 1,
  character: 2,
  mastery: 3,
  armory: 4,
  canteen: 6,
  bestiary: 7,
  pmdMaker: 8,
  pmdChallenge: 9,
  soloFight: 10,
  shop: 11,
  leaderboard: 12,
  multi: 13,
  arena: 14,
  grandDungeon: 15,
  worldMap: 16,
  keeper: 17,
  house: 18,
} as const;
export type TutorialPlace = (typeof TutorialPlace)[keyof typeof TutorialPlace];

/** What the rules know by name among the resources, by its number there. */
export const Resource = { challengeToken: 110, dragonBadge: 128, summonerStone: 129 } as const;

/** What other places of the game lead to in the shop, by its number there. */
export const ShopItem = { masteryReset: 1, eqSet: 2, beastMaster: 3, characterSlot: 159, houseExpansion: 160 } as const;
export type ShopItem = (typeof ShopItem)[keyof typeof ShopItem];
