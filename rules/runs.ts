import { withEntry } from './gains.ts';
import { type FloorIndex, GRAND_DUNGEON, MAX_CHALLENGES } from './numbers.ts';
import type { PlayerValues, Values } from './values.ts';

/** What runs through dungeons leave behind. */

type Knowledge = PlayerValues['bestiaryData'][number];

const nothing: Knowledge = { seen: 0, killed: 0, captured: false };
/** Counts travel in two bytes. */
const MOST_COUNTED = 65_535;

/** The bestiary after the player has learnt something about a monster. */
export const learnOf = (
  { bestiaryData }: Values<'bestiaryData'>,
  monster: number,
  learnt: Partial<Knowledge>,
): Values<'bestiaryData'> => {
  const known = bestiaryData[monster] ?? nothing;
  return { bestiaryData: withEntry(bestiaryData, monster, { ...known, ...learnt }, nothing) };
};

/** One more was met, or beaten. */
export const countMonster = (
  values: Values<'bestiaryData'>,
  monster: number,
  how: 'seen' | 'killed',
): Values<'bestiaryData'> => {
  const { [how]: before } = values.bestiaryData[monster] ?? nothing;
  return learnOf(values, monster, { [how]: Math.min(MOST_COUNTED, before + 1) });
};

/** Whoever has done a floor may challenge one more dungeon that another player built there. */
export const gainChallenge = (
  { challengeData }: Values<'challengeData'>,
  floor: FloorIndex,
): Partial<Values<'challengeData'>> =>
  floor === GRAND_DUNGEON
    ? {}
    : { challengeData: challengeData.with(floor, Math.min(MAX_CHALLENGES, challengeData[floor]! + 1)) };

/** The dungeons of fellows cost nothing. */
export const payChallenge = (
  { challengeData }: Values<'challengeData'>,
  floor: FloorIndex,
): Values<'challengeData'> => ({
  challengeData: challengeData.with(floor, Math.max(0, challengeData[floor]! - 1)),
});
