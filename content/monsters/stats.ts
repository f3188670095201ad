import { MonsterElementCode, type Ratings } from '../../protocol/catalogues/records.ts';
import type { StatName } from '../stats.ts';

interface Temper {
  /** Shares of what a monster of that level has. */
  hp: number;
  attack: number;
  magic: number;
  defense: number;
  magicDefense: number;
  speed: number;
  /** What the bestiary says, 0 to 5; bosses have 1 more, Dungeon Keepers 2. */
  ratings: Ratings;
}

/** The ways in which monsters fight. */
export const tempers = {
  brute: {
    hp: 1.1,
    attack: 1.15,
    magic: 0.84,
    defense: 1,
    magicDefense: 0.5,
    speed: 0.7,
    ratings: { damage: 3, sustain: 2, debuff: 0 },
  },
  guard: {
    hp: 1.1,
    attack: 0.9,
    magic: 0.84,
    defense: 1.6,
    magicDefense: 1.2,
    speed: 0.4,
    ratings: { damage: 1, sustain: 3, debuff: 1 },
  },
  swift: {
    hp: 0.85,
    attack: 1.1,
    magic: 0.93,
    defense: 0.6,
    magicDefense: 0.6,
    speed: 1.8,
    ratings: { damage: 3, sustain: 1, debuff: 1 },
  },
  caster: {
    hp: 0.9,
    attack: 0.9,
    magic: 1.07,
    defense: 0.5,
    magicDefense: 1.4,
    speed: 1,
    ratings: { damage: 3, sustain: 1, debuff: 2 },
  },
  trickster: {
    hp: 1,
    attack: 1,
    magic: 0.93,
    defense: 0.8,
    magicDefense: 0.8,
    speed: 1.2,
    ratings: { damage: 1, sustain: 2, debuff: 3 },
  },
} as const satisfies Record<string, Temper>;

/** How much larger and stronger than others of their level. */
const ranks = {
  ordinary: { hp: 1, damage: 1 },
  boss: { hp: 1.05, damage: 1.15 },
  keeper: { hp: 1.6, damage: 1.3 },
};
export type Rank = keyof typeof ranks;

/**
 * The share of a skill's power that monsters bring: an adventurer meets several of them on one floor without a rest in
 * between, so each may only take a part of the adventurer's HP.
 */
const damageShare = (level: number): number => 0.5 + 0.018 * level;

/** Newcomers know a single skill, so the first monsters have less HP than their level says. */
const hpAt = (level: number): number => (60 + 11 * level + 0.18 * level ** 2) * (1 - 0.09 * Math.max(0, 6 - level));

export const monsterStats = (temper: keyof typeof tempers, rank: Rank, level: number): Record<StatName, number> => {
  const shares = tempers[temper];
  const { hp, damage } = ranks[rank];
  // 100 points of Attack or Magic double the damage; monsters of low levels have less than none.
  const force = (share: number) => Math.round((damageShare(level) * damage * share - 1) * 100);
  const elements = {
    'Water Power': 0,
    'Fire Power': 0,
    'Earth Power': 0,
    'Air Power': 0,
    'Water Resistance': 0,
    'Fire Resistance': 0,
    'Earth Resistance': 0,
    'Air Resistance': 0,
  };
  return {
    ...elements,
    HP: Math.round(hpAt(level) * hp * shares.hp),
    Attack: force(shares.attack),
    Magic: force(shares.magic),
    Defense: Math.round(1.5 * level * shares.defense),
    'Magic Defense': Math.round(1.5 * level * shares.magicDefense),
    Agility: Math.round(0.6 * level * shares.speed),
    'Critical Chance': Math.round(2 * level * shares.speed),
    'Critical Power': 0,
    'Heal Power': level,
    Evasion: Math.round(level * shares.speed),
  };
};

/** What a weakness or a resistance changes: points of an element, or a factor of a defense. */
export const SHIFT = 25;
const elementStats: [element: MonsterElementCode, stat: StatName][] = [
  [MonsterElementCode.water, 'Water Resistance'],
  [MonsterElementCode.fire, 'Fire Resistance'],
  [MonsterElementCode.earth, 'Earth Resistance'],
  [MonsterElementCode.air, 'Air Resistance'],
];
const defenses: [kind: MonsterElementCode, stat: StatName][] = [
  [MonsterElementCode.physical, 'Defense'],
  [MonsterElementCode.magic, 'Magic Defense'],
];

export const withTraits = (
  stats: Record<StatName, number>,
  weaknesses: MonsterElementCode[],
  resistances: MonsterElementCode[],
): Record<StatName, number> => {
  const side = (code: MonsterElementCode) => Number(resistances.includes(code)) - Number(weaknesses.includes(code));
  const changed = { ...stats };
  for (const [element, stat] of elementStats) changed[stat] += SHIFT * side(element);
  for (const [kind, stat] of defenses) changed[stat] = Math.round(changed[stat] * 1.6 ** side(kind));
  return changed;
};
