import { CHARACTER_SLOTS } from '../../rules/numbers.ts';
import { monsterAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';

/** After so many sightings nothing about a monster is left to find out. */
const ALL_KNOWN = 20;

/** Sightings of this character count, and then those of the player's others on this device too. */
const sightingsOf = (monster: number): number => {
  const seenBy = (slot?: number) =>
    (slot === undefined ? dataStore.read('bestiaryData') : dataStore.readForSlot('bestiaryData', slot))[monster]
      ?.seen ?? 0;
  if (seenBy() === 0) return 0;
  return Math.max(...Array.from({ length: CHARACTER_SLOTS }, (_, slot) => seenBy(slot)));
};

export interface MonsterKnowledge {
  /** Never above 1. */
  share: number;
  met: boolean;
}

/** How much the player has found out. Captured monsters and bosses have fewer secrets. */
export const knowledgeOf = (monster: number): MonsterKnowledge => {
  const sightings = sightingsOf(monster);
  const captured = dataStore.read('bestiaryData')[monster]?.captured;
  const enough = ALL_KNOWN / (captured ? 2 : 1) / (monsterAt(monster).boss ? 2 : 1);
  return { share: Math.min(1, sightings / enough), met: sightings > 0 };
};

/** The first things of a list that are known, and whether there is more to find out. */
export const knownOf = <T>(list: readonly T[], { share, met }: MonsterKnowledge): { known: T[]; more: boolean } => {
  const known = list.slice(0, Math.floor(share * list.length));
  return { known, more: known.length < list.length || !met || (list.length === 0 && share < 1) };
};
