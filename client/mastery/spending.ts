import type { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import type { AnswerOf } from '../../protocol/exchange.ts';
import { SpendStatus, spendPoints } from '../../protocol/messages/mastery.ts';
import { isAffinity, mostPoints, pointsSpent } from '../../rules/mastery/points.ts';
import { addPoints } from '../../rules/mastery/spending.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playerAction } from '../app/playerAction.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { elder } from '../app/speakers.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { changesOf, playerValues, valuesIn } from '../store/playerValues.ts';
import { BEGINNERS_END, cheer } from './cheers.ts';
import { masteryChamberState } from './masteryChamber.ts';

interface Spending {
  entry: MasteryEntry;
  points: number;
  /** The entry is to have no more than this afterwards. */
  upTo?: number;
}

const isPossible = (spending: Spending): boolean => {
  const { entry, points, upTo = mostPoints[entry]! } = spending;
  return (
    dataStore.read('masteryData')[entry]! + points <= upTo && typeof addPoints(playerValues, spending) !== 'number'
  );
};

/** Tells the developers how beginners find their way. The path's own first point came with the character. */
const logFirstPoints = ({ entry, points }: Spending): void => {
  if (currentLevel() >= BEGINNERS_END) return;
  const { pathPoints, affinityPoints } = pointsSpent(dataStore.read('masteryData'));
  if (isAffinity(entry)) {
    if (affinityPoints === points) logAnalyticsEvent('firstAffinityPoint');
  } else if (pathPoints === points + 1) logAnalyticsEvent('firstMasteryPoint');
};

const celebrate = (spending: Spending): void => {
  const { entry, points } = spending;
  playSoundEffect(isAffinity(entry) ? MenuSound.affinityPoint : MenuSound.masteryPoint);
  logFirstPoints(spending);
  cheer({ entry, points, total: dataStore.read('masteryData')[entry]!, level: currentLevel() });
};

/** Whatever went wrong, the server's numbers count. */
const hindered = {
  say: (_answer: AnswerOf<typeof spendPoints> | undefined, { entry }: Spending) =>
    elder(isAffinity(entry) ? "Something's hindering your growth" : 'It seems your growth was hindered, try again', 2),
  refresh: ['basicData', 'masteryData'],
} as const;

const send = playerAction({
  exchange: spendPoints,
  request: ({ entry, points }: Spending) => ({ entry, points }),
  answers: {
    [SpendStatus.added]: {
      store: ({ read }, _answer, spending) => changesOf(addPoints(valuesIn(read), spending)),
      after: (_answer, spending) => celebrate(spending),
    },
  },
  otherwise: hindered,
  unanswered: hindered,
  lost: {
    in: ['basicData', 'masteryData'],
    answer: ({ entry }, { masteryData }) =>
      dataStore.read('masteryData')[entry]! > masteryData[entry]! && { status: SpendStatus.added },
  },
});

/** Taps that came while others were on their way, each with what was chosen then. */
let waiting: { spending: Spending; selection: unknown }[] = [];

/**
 * Puts points into a path or an affinity. However fast the player taps, one request goes out after the other, and only
 * as long as it still makes sense. What waits is dropped when something fails or the player turns to something else.
 */
export const putPoints = async (spending: Spending): Promise<void> => {
  waiting.push({ spending, selection: masteryChamberState.selection });
  if (send.busy.isUp) return;
  for (let next = waiting.shift(); next; next = waiting.shift()) {
    if (next.selection !== masteryChamberState.selection || !isPossible(next.spending)) continue;
    const answer = await send(next.spending);
    if (answer?.status !== SpendStatus.added) waiting = [];
  }
};
