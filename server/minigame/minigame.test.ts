/*
 * Plays Armory Memory against a test server whose clock the tests move by hand. Each test gets its
 * own server and player from startWith, then starts games, lets time pass and reports wins or
 * losses. What a game cost is read from the mud that is left, and what it brought from the reply
 * and the character's equipment.
 */
import { expect, it } from 'vitest';
import { catalogues } from '../../content/catalogues.ts';
import { EquipmentSource } from '../../protocol/catalogues/records.ts';
import { endMemory, MemoryPay, MemoryStatus, startMemory } from '../../protocol/messages/minigame.ts';
import { control, type TestControls } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';

const { started, noFreeAttempt, resourcesDiffer } = MemoryStatus;
const MUD = 1;
const BOOTS = 6;

const startWith = async (give: NonNullable<TestControls['give']>) => {
  // Ana has 25 mud and a usual game costs 10, so she can pay for two games and keeps 5. Whatever a
  // test gives replaces these defaults field by field.
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  control(server.game, { give: { player: 'Ana', level: 7, resources: { [MUD]: 25 }, ...give } });
  const playFree = () => ana.ask(startMemory, { floor: 0, pay: MemoryPay.free, resources: [] });
  const play = () => ana.ask(startMemory, { floor: 0, pay: MemoryPay.usual, resources: Array(10).fill(MUD) });
  const win = (seconds = 30) => ana.ask(endMemory, { lost: false, seconds });
  const wait = (seconds: number) => control(server.game, { moveClock: { seconds } });
  const mud = () => ana.character.resourceData[MUD]!.count;
  return { server, ana, playFree, play, win, wait, mud };
};

it('pays for a win once, however often it is told', async () => {
  const { ana, playFree, win, wait } = await startWith({ equipment: { [BOOTS]: 1 } });
  expect(await playFree()).toMatchObject({ status: started, gift: undefined });
  // Without a gift the limit is the countdown, the player's 40 seconds and ten seconds of
  // patience. A win after 52 seconds still counts, one after 54 doesn't.
  wait(52);
  const reward = await win();
  expect(catalogues.equipment[reward.item]).toMatchObject({ floor: 1, source: EquipmentSource.memory });
  expect(ana.character.equipData[reward.item]!.shownLevel).toBe(reward.level + 1);
  wait(600);
  // Ten minutes later the game is long over, but the reward was stored with it and is only told
  // again.
  expect(await win()).toEqual(reward);
  expect((await playFree()).status).toBe(noFreeAttempt);
});

it('gives nothing for a win that comes too late, or for a game that was lost', async () => {
  const { ana, play, win, wait, mud } = await startWith({ equipment: { [BOOTS]: 1 } });
  await play();
  wait(54);
  expect(await win()).toMatchObject({ item: 0 });
  await play();
  await ana.tell(endMemory.request, { lost: true, seconds: 5 });
  expect(await win()).toMatchObject({ item: 0 });
  // Two games took 20 of the 25 mud. The 5 that are left don't pay for a third, and the refusal
  // takes nothing.
  expect((await play()).status).toBe(resourcesDiffer);
  expect(mud()).toBe(5);
});

it('gives those something to wear who have nothing of the floor, and time to look at it', async () => {
  const { ana, playFree, win, wait } = await startWith({});
  const { gift } = await playFree();
  expect(catalogues.equipment[gift!.item]).toMatchObject({ floor: 1, source: EquipmentSource.craft });
  expect(ana.character.equipData[gift!.item]!.shownLevel).toBe(1);
  // A gift stretches the limit to ten minutes, so 500 seconds are fine. Then the seconds that the
  // client tells decide: 41 are too many, 40 are just enough.
  wait(500);
  expect(await win(41)).toMatchObject({ item: 0 });
  expect((await win(40)).item).toBeGreaterThan(0);
});

it('lets players begin anew for nothing after a match that called them away, once', async () => {
  const { server, ana, play, mud } = await startWith({ equipment: { [BOOTS]: 1 } });
  const giveUp = () => ana.tell(endMemory.request, { lost: true, seconds: 5 });
  await play();
  // While this fight runs, giving up counts as being called away and not as a loss.
  control(server.game, { partyFight: { place: 0, teams: [['Ana']] } });
  await giveUp();
  expect((await play()).status).toBe(started);
  // Only the first start was paid for: 25 - 10 = 15. The one after the next giving up costs 10
  // again, because the free start is used up.
  expect(mud()).toBe(15);
  await giveUp();
  expect((await play()).status).toBe(started);
  expect(mud()).toBe(5);
});

it('lets players begin anew for nothing after a broken connection, once', async () => {
  const { server, ana, play, mud, wait } = await startWith({});
  const { gift } = await play();
  wait(3_600);
  const { secureId: sID, secureCode: sSec } = ana.login.login!;
  const again = async () => {
    // The first connection was never closed, so it is the new login that allows the free start.
    const back = await TestPlayer.connect(server, { sID, sSec });
    return back.ask(startMemory, { floor: 0, pay: MemoryPay.usual, resources: Array(10).fill(MUD) });
  };
  expect(await again()).toMatchObject({ status: started, gift });
  expect(mud()).toBe(15);
  // This one is paid for, and there is no second gift, since she owns a piece of the floor by now.
  expect(await again()).toMatchObject({ status: started, gift: undefined });
  expect(mud()).toBe(5);
  expect(server.logged).toEqual([]);
});
