/*
 * Starts party fights through the test server's controls and checks who stands where, what the
 * players are told, and which monsters wait in a room. The fight tests sign players up first,
 * because a fight is built from the stored characters, and then read the running fight or the
 * pushed match start. The room test needs no server and calls `enterPartyRoom` with a fixed seed.
 */
import { describe, expect, it } from 'vitest';
import { MasteryEntry } from '../../../protocol/catalogues/enumerations.ts';
import { pushMatchStart } from '../../../protocol/messages/partyFight.ts';
import { FighterKind } from '../../../rules/enumerations.ts';
import { ARENA, GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { Chance } from '../../chance.ts';
import { control } from '../../testing/controls.ts';
import { TestPlayer } from '../../testing/testPlayer.ts';
import { startTestServer } from '../../testing/testServer.ts';
import { enterPartyRoom, monsterNumbered } from '../rooms.ts';
import { runningPartOf } from './runningFights.ts';

describe('a party fight', () => {
  // Each side has three places, and one that nobody takes shows as '-': two against one in the
  // arena give 'pp- p--'. 'p' stands for whoever is no monster.
  it.each([
    [3, 'ppp mmm'],
    [GRAND_DUNGEON, 'ppp mmm'],
    [ARENA, 'pp- p--'],
  ])('at place %i sets up the fighters %s', async (place, expected) => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    const teams = place === ARENA ? [['*', 'Ana'], ['*']] : [['*', 'Ana', '*']];
    control(server.game, { partyFight: { place, teams } });
    const { fight } = runningPartOf(server.game, ana.character.player)!;
    const signs = fight.fighters.map((one) => (one ? (one.kind === FighterKind.monster ? 'm' : 'p') : '-')).join('');
    expect(`${signs.slice(0, 3)} ${signs.slice(3)}`).toBe(expected);
  });

  it('tells who of a team is likely to act first', async () => {
    const server = await startTestServer();
    const names = ['Ana', 'Bea', 'Cora'];
    const [ana, bea] = [await TestPlayer.signUp(server, 'Ana'), await TestPlayer.signUp(server, 'Bea')];
    await TestPlayer.signUp(server, 'Cora');
    for (const [player, dexterity] of [20, 90, 50].entries()) {
      control(server.game, { give: { player: names[player]!, points: { [MasteryEntry.dexterity]: dexterity } } });
    }
    control(server.game, { partyFight: { place: 0, teams: [names] } });
    const { order } = await ana.next(pushMatchStart);
    // `order` goes by fighter number, so Ana (20), Bea (90) and Cora (50) are at 0, 1 and 2, and
    // the most dexterous must have the lowest value. `sort()` compares as text, which agrees with
    // the numbers while each has one digit.
    const [slowest, quickest, second] = order;
    expect([quickest, second, slowest]).toEqual(order.slice(0, 3).sort());
    expect(new Set(order).size).toBe(6);
    expect((await bea.next(pushMatchStart)).order).toEqual(order);
  });
});

// The ranks depend on the room, while the seed keeps the drawn monsters the same in each run. No
// monster may come twice.
it.each([
  [1, ['ordinary', 'ordinary', 'ordinary']],
  [4, ['ordinary', 'boss', 'ordinary']],
])('three monsters wait in room %i', (room, ranks) => {
  const met = enterPartyRoom({ dungeon: 1, floor: 0 }, room, new Chance(3));
  expect(met.map(({ monster }) => monsterNumbered(monster).rank)).toEqual(ranks);
  expect(new Set(met.map(({ monster }) => monster)).size).toBe(3);
});
