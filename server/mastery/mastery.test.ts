/*
 * Plays one character through spending and resetting mastery points against a test server, with
 * each step building on what the one before it left behind.
 */
import { expect, it } from 'vitest';
import { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import { ResetStatus, resetMastery, SpendStatus, spendPoints } from '../../protocol/messages/mastery.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';

it('keeps where points go, and takes them back for a potion', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const spend = async (entry: MasteryEntry, points: number) => (await ana.ask(spendPoints, { entry, points })).status;
  const reset = async () => (await ana.ask(resetMastery, {})).status;

  expect(await spend(MasteryEntry.rogue, 4)).toBe(SpendStatus.refused);
  control(server.game, { give: { player: 'Ana', level: 5, masteryResets: 1 } });
  expect(await spend(MasteryEntry.rogue, 4)).toBe(SpendStatus.added);
  // Four points are kept as 5, while an entry that was reset holds 0.
  expect(ana.character.masteryData[MasteryEntry.rogue]).toBe(5);

  expect(await reset()).toBe(ResetStatus.done);
  expect(ana.character.masteryData[MasteryEntry.rogue]).toBe(0);
  expect(server.game.accountOf(ana.character.player)!.purchaseData.masteryResets).toBe(0);
  // No potion is left by now either, but having nothing to take back is told first.
  expect(await reset()).toBe(ResetStatus.nothingSpent);

  expect(await spend(MasteryEntry.mage, 1)).toBe(SpendStatus.added);
  expect(ana.character.basicData.skin).toBe(3);
  // With a point spent again, the missing potion is what stops the reset.
  expect(await reset()).toBe(ResetStatus.noPotion);
});
