/*
 * Works out the bestiary with one monster's entry changed, from the list that `read` gives, and
 * hands it back without storing it.
 */
import { withEntry } from '../../rules/gains.ts';
import type { Read } from '../store/keys.ts';
import type { StoredValues } from '../store/values.ts';

type Knowledge = StoredValues['bestiaryData'][number];

const nothing: Knowledge = { seen: 0, killed: 0, captured: false };

/** The bestiary after the player has learnt something about a monster. */
export const withKnowledge = (
  read: Read,
  monster: number,
  learn: (known: Knowledge) => Partial<Knowledge>,
): Pick<StoredValues, 'bestiaryData'> => {
  const bestiaryData = read('bestiaryData');
  const known = bestiaryData[monster] ?? nothing;
  // Whatever `learn` leaves out stays: with 2 killed, an answer of `{ seen: 3 }` keeps `killed` at
  // 2.
  return { bestiaryData: withEntry(bestiaryData, monster, { ...known, ...learn(known) }, nothing) };
};
