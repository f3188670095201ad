import { StatId, type StatValue } from '../protocol/catalogues/records.ts';

/**
 * The stats as tables name them. `worth` is how much of a stat one point of a budget buys: rare stats are dear, so
 * that a piece with Agility is as good as one with Attack.
 */
export const stats = {
  HP: { id: StatId.hp, worth: 1.5 },
  Attack: { id: StatId.attack, worth: 1 },
  Magic: { id: StatId.magic, worth: 1 },
  Defense: { id: StatId.defense, worth: 0.8 },
  'Magic Defense': { id: StatId.magicDefense, worth: 0.8 },
  Agility: { id: StatId.agility, worth: 0.35 },
  'Critical Chance': { id: StatId.criticalChance, worth: 2.5 },
  'Critical Power': { id: StatId.criticalPower, worth: 1 },
  'Heal Power': { id: StatId.healPower, worth: 1 },
  Evasion: { id: StatId.evasion, worth: 1 },
  'Water Power': { id: StatId.waterPower, worth: 0.25 },
  'Fire Power': { id: StatId.firePower, worth: 0.25 },
  'Earth Power': { id: StatId.earthPower, worth: 0.25 },
  'Air Power': { id: StatId.airPower, worth: 0.25 },
  'Water Resistance': { id: StatId.waterResistance, worth: 0.25 },
  'Fire Resistance': { id: StatId.fireResistance, worth: 0.25 },
  'Earth Resistance': { id: StatId.earthResistance, worth: 0.25 },
  'Air Resistance': { id: StatId.airResistance, worth: 0.25 },
} as const;
export type StatName = keyof typeof stats;

const isStat = (name: string): name is StatName => Object.hasOwn(stats, name);

/** "Attack 3" in a cell: the stat, and its share of what the row may give. A negative share leaves more to the rest. */
export const statShare = (cell: string): [stat: StatName, share: number] => {
  const parts = /^(.+) (-?\d+)$/.exec(cell);
  if (!parts || !isStat(parts[1]!)) throw new Error(`"${cell}" is no stat with its share`);
  return [parts[1], Number(parts[2])];
};

/** Spends a budget on stats by their shares. Each gets at least one point, so that no share is lost by rounding. */
export const shareOut = (budget: number, shares: [stat: StatName, share: number][]): StatValue[] => {
  const sum = shares.reduce((total, [, share]) => total + share, 0);
  return shares.map(([name, share]) => {
    const value = (budget * share * stats[name].worth) / sum;
    return { stat: stats[name].id, value: Math.sign(value) * Math.max(1, Math.round(Math.abs(value))) };
  });
};
