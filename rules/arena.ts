import type { HeroRecord, SkinRecord } from '../protocol/catalogues/records.ts';
import { PickStatus } from '../protocol/messages/arena.ts';
import { ArenaTier } from './enumerations.ts';
import { between } from './numbers.ts';
import { hasArenaFighter } from './party.ts';
import { skinsForPaths } from './players/looks.ts';
import type { PlayerValues } from './values.ts';

/** By `ArenaTier`. */
export const arenaTierNames = ['Bronze', 'Silver', 'Gold', 'Platinum', 'Diamond', 'Master'] as const;

const POINTS_PER_TIER = 100;

/** Where rank points place somebody. */
export const arenaRank = (points: number): { tier: ArenaTier; tierPoints: number } => {
  if (points < 0) return { tier: ArenaTier.bronze, tierPoints: 0 };
  const tier = Math.min(ArenaTier.master, Math.floor(points / POINTS_PER_TIER)) as ArenaTier;
  return { tier, tierPoints: Math.min(POINTS_PER_TIER - 1, points - tier * POINTS_PER_TIER) };
};

/** The step within a tier, from 5 (V) up to 1 (I). */
export const arenaSubRank = (tierPoints: number): number => between(1, 5 - Math.floor(tierPoints / 20), 5);

/** Rank points that a fight moves. `ahead` is by how much the other team is ranked higher on average. */
export const rankChange = (won: boolean, ahead: number): number => {
  const surprise = Math.round(ahead / 10);
  return won ? between(10, 20 + surprise, 30) : -between(5, 15 - surprise, 25);
};

/** Who fights for a player. Hero 0 is the character itself. */
export interface HeroPick {
  hero: number;
  skin: number;
}

type Skins = readonly Pick<SkinRecord, 'path' | 'free'>[];

/** What a hero can wear: its own skin, then what the player owns for its paths, and last what is free. */
export const heroSkins = (
  { skin, points }: Pick<HeroRecord, 'skin' | 'points'>,
  owned: readonly number[],
  table: Skins,
): number[] => {
  const fitting = skinsForPaths({ skins: [...owned], masteryData: points }, table);
  const isFree = (number: number) => table[number]!.free;
  return [...new Set([skin, ...fitting.filter((number) => !isFree(number)), ...fitting.filter(isFree)])];
};

/** Sends somebody to the arena: a hero whom the player owns or has for this week, or the character itself. */
export const withHero = (
  { basicData, heroes, skins }: Pick<PlayerValues, 'basicData' | 'heroes' | 'skins'>,
  { hero, skin }: HeroPick,
  { lent, row, skinTable }: { lent: readonly number[]; row: HeroRecord | undefined; skinTable: Skins },
): HeroPick | PickStatus => {
  if (hero === 0) return hasArenaFighter(basicData.level, hero) ? { hero, skin: 0 } : PickStatus.refused;
  const isUsable = heroes.includes(hero) || lent.includes(hero);
  return row && isUsable && heroSkins(row, skins, skinTable).includes(skin) ? { hero, skin } : PickStatus.refused;
};
