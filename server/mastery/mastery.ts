import { resetMastery, spendPoints } from '../../protocol/messages/mastery.ts';
import { fetchMastery } from '../../protocol/messages/refresh.ts';
import { addPoints, resetPoints } from '../../rules/mastery/spending.ts';
import { answer } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';

/** Where players put the points that their levels brought. */
export const mastery = [
  answer(fetchMastery, ({ character }) => ({ points: character.masteryData })),
  answer(spendPoints, (asker, spending) => ({ status: keep(asker, addPoints(valuesOf(asker), spending)) })),
  answer(resetMastery, (asker) => ({ status: keep(asker, resetPoints(valuesOf(asker))) })),
];
