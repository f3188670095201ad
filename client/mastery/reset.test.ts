/*
 * Plays the mastery reset through against a fake server, from the tap to the stored values and the
 * Elder's words. The `reset` helper prepares the store, taps, says yes to a question if there is
 * one, and gathers the outcome. The cases cover a reset that succeeds, one that ends at the shop
 * for want of a potion, and one that the server refuses.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import { ResetStatus, resetMastery } from '../../protocol/messages/mastery.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { leadToShopBy } from '../app/shopOffer.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { takePointsBack } from './reset.ts';

const visited = vi.fn();
let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  visited.mockReset();
});

/** What happens after a tap on the button, when the player says yes to whatever is asked. */
const reset = async (level: number, masteryResets: number) => {
  // The store must be filled before the tap, because `takePointsBack` decides from it whether to
  // ask, send or offer potions.
  await dataStore.update('basicData', (data) => ({ ...data, level }));
  await dataStore.update('purchaseData', (data) => ({ ...data, masteryResets }));
  await dataStore.set('masteryData', newCharacterValues.masteryData().with(MasteryEntry.rogue, 20));
  takePointsBack();
  await vi.advanceTimersByTimeAsync(100);
  // Has to be read before the answer is given. It stays undefined when the reset is free or no
  // potion is left, as no dialog opens then.
  const question = dialogs.shown?.question.message;
  dialogs.shown?.answer(true);
  await vi.advanceTimersByTimeAsync(100);
  return {
    question,
    sent: server.received(resetMastery.request).length,
    points: dataStore.read('masteryData')[MasteryEntry.rogue],
    potions: dataStore.read('purchaseData').masteryResets,
    said: npcMessages.shown?.text,
  };
};

// Above level 30 a potion is used up, so 120 become 119. At level 30 the reset is free: no
// question, and both potions stay.
it.each([
  [31, 1, 'You have 1 reset available.', 0],
  [31, 120, 'You have 120 resets available.', 119],
  [30, 2, undefined, 2],
])('at level %i with %i potions', async (level, held, question, left) => {
  server.answer(resetMastery, { status: ResetStatus.done });
  const outcome = await reset(level, held);
  expect(outcome).toMatchObject({ sent: 1, points: 0, potions: left, said: "Let's find your new self together" });
  if (question) expect(outcome.question).toContain(question);
  else expect(outcome.question).toBeUndefined();
});

// The third value of the shop callback's cases shows which message follows: true brings the next
// free level if there is one, false the hint about potions. At level 75 no free reset lies ahead,
// so true brings that hint too.
it.each([
  [29, true, 'You will be able to reset for free at level 30'],
  [31, true, 'You will be able to reset for free at level 70'],
  [75, true, 'You can buy Mastery Reset Potions in the shop'],
  [31, false, 'You can buy Mastery Reset Potions in the shop'],
])('without a potion, the way leads to the shop: level %i', async (level, sold, said) => {
  leadToShopBy(async (item) => {
    visited(item);
    return sold;
  });
  // Nothing is sent and the 20 points stay, since the check ends the action before the request.
  expect(await reset(level, 0)).toMatchObject({ sent: 0, points: 20, said });
  expect(visited).toHaveBeenCalledWith(1);
});

// The refusal sets the count to 0 but leaves the 20 points in place.
it('a potion that the server knows nothing of is gone', async () => {
  server.answer(resetMastery, { status: ResetStatus.noPotion });
  const said = "I couldn't assess your true intentions, sorry";
  expect(await reset(31, 1)).toMatchObject({ points: 20, potions: 0, said });
});
