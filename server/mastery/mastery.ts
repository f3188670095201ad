import { resetMastery, spendPoints } from '../../protocol/messages/mastery.ts';
import { addPoints, resetPoints } from '../../rules/mastery/spending.ts';
import { answer } from '../handlers.ts';

/** Where players put the points that their levels brought. */
export const mastery = [
  answer(spendPoints, ({ character }, spending) => {
    const outcome = addPoints(character, spending);
    if (typeof outcome === 'number') return { status: outcome };
    Object.assign(character, outcome);
    return { status: 0 };
  }),

  answer(resetMastery, ({ account, character }) => {
    const outcome = resetPoints({ ...account, ...character });
    if (typeof outcome === 'number') return { status: outcome };
    const { purchaseData = account.purchaseData, ...changes } = outcome;
    account.purchaseData = purchaseData;
    Object.assign(character, changes);
    return { status: 0 };
  }),
];
