import { Element, StatId, type StatValue } from '../../protocol/catalogues/records.ts';

/** All stats of a fighter, or what something adds to them. */
export interface StatVector {
  /** HP, Attack, Magic, Defense, Magic Defense. */
  primaryStats: number[];
  /** Agility, Critical Chance, Critical Power, Heal Power, Evasion. */
  secondaryStats: number[];
  /** By `Element`. */
  elementStats: [power: number, resistance: number][];
}

export const newStatVector = (): StatVector => ({
  primaryStats: [0, 0, 0, 0, 0],
  secondaryStats: [0, 0, 0, 0, 0],
  elementStats: Object.values(Element).map(() => [0, 0]),
});

/** Where the vector keeps a stat; there is no place for numbers that are no stat. */
const placeOf = (vector: StatVector, stat: number): [group: number[], place: number] | undefined => {
  if (stat >= StatId.hp && stat <= StatId.magicDefense) return [vector.primaryStats, stat - StatId.hp];
  if (stat >= StatId.agility && stat <= StatId.evasion) return [vector.secondaryStats, stat - StatId.agility];
  if (stat >= StatId.waterPower && stat <= StatId.neutralPower) {
    return [vector.elementStats[stat - StatId.waterPower]!, 0];
  }
  if (stat >= StatId.waterResistance && stat <= StatId.neutralResistance) {
    return [vector.elementStats[stat - StatId.waterResistance]!, 1];
  }
  return undefined;
};

export const statOf = (vector: StatVector, stat: StatId): number => {
  const [group, place] = placeOf(vector, stat)!;
  return group[place]!;
};

export const addStat = (vector: StatVector, stat: StatId, value: number): void => {
  const found = placeOf(vector, stat);
  if (found) found[0][found[1]]! += value;
};

export const addStats = (vector: StatVector, values: readonly StatValue[]): void => {
  for (const { stat, value } of values) addStat(vector, stat, value);
};
