/** Fixed choices of fights, parties and ranks. Their numbers travel and are stored: never renumber. */

export const FighterKind = { runOver: -1, empty: 0, player: 1, monster: 2, hero: 3 } as const;
export type FighterKind = (typeof FighterKind)[keyof typeof FighterKind];

export const FightMode = { dungeon: 0, arena: 1, grandDungeon: 2 } as const;
export type FightMode = (typeof FightMode)[keyof typeof FightMode];

/** An element's number + 1. Water bursts air, fire bursts water, earth bursts fire, air bursts earth. */
export const Blight = { none: 0, water: 1, fire: 2, earth: 3, air: 4 } as const;
export type Blight = (typeof Blight)[keyof typeof Blight];

export const MemberState = { free: 0, invited: 1, member: 2 } as const;
export type MemberState = (typeof MemberState)[keyof typeof MemberState];

export const PlayerStatus = { offline: 0, unavailable: 1, busy: 2, available: 3, inParty: 4 } as const;
export type PlayerStatus = (typeof PlayerStatus)[keyof typeof PlayerStatus];

export const ArenaTier = { bronze: 0, silver: 1, gold: 2, platinum: 3, diamond: 4, master: 5 } as const;
export type ArenaTier = (typeof ArenaTier)[keyof typeof ArenaTier];
