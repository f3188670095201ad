/*
 * Asks a test server for its boards as a client would and checks the rows that come back. The
 * tests begin with start, which gives them a server, a signed-up Ana and the parts of a request,
 * to be spread together into one. Floor scores are written straight into a character with
 * recordFloorScore, so no fight is needed, and the next request has to show them. Moving the clock
 * by seven days ends the week.
 */
import { expect, it } from 'vitest';
import { CharacterStatus, resetCharacter } from '../../protocol/messages/accounts.ts';
import { BoardPart, rankArena, rankFloor, rankGrandDungeon } from '../../protocol/messages/rankings.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';
import { countRun, recordFloorScore } from './recordScore.ts';

const start = async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const { page, aroundPlayer, summary } = BoardPart;
  const parts = {
    page: (number: number) => ({ mode: page, page: number }),
    around: { mode: aroundPlayer, player: ana.character.player },
    summary: { mode: summary },
  };
  // Requests count floors from 1 and recordFloorScore from 0, so floor 1 here is the board that
  // index 0 with 'solo' fills below.
  return { server, ana, parts, floor1: { multiplayer: 0, floor: 1, finalPath: 0 } };
};

it('pages through everybody who fought on a floor this week, the best first', async () => {
  const { ana, parts, floor1 } = await start();
  const first = (await ana.ask(rankFloor, { ...floor1, ...parts.page(0) })).board;
  // A page far behind the end brings the last one, whose final row stands at the place that equals
  // the total.
  const last = (await ana.ask(rankFloor, { ...floor1, ...parts.page(999) })).board;
  expect([first.first, first.rows.length, first.total]).toEqual([1, 50, last.total]);
  expect(last.first + last.rows.length - 1).toBe(last.total);
  const scores = [...first.rows, ...last.rows].map(({ score }) => score);
  expect(scores).toEqual(scores.toSorted((one, other) => other - one));
});

it('finds the place of a player, who keeps the best score of the week', async () => {
  const { server, ana, parts, floor1 } = await start();
  expect((await ana.ask(rankFloor, { ...floor1, ...parts.around })).board.first).toBe(1);
  const { total, rows } = (await ana.ask(rankFloor, { ...floor1, ...parts.page(1) })).board;
  const { score } = rows[10]!;
  // Row 10 of the second page stands at place 61. One point more than its score is a record, 10 is
  // lower and changes nothing, and two points more is a record again. All three runs count as
  // played.
  const records = [score + 1, 10, score + 2].map((reached) => {
    countRun(ana.character, 'solo', 0);
    return recordFloorScore(ana.character, 'solo', 0, reached);
  });
  expect(records).toEqual([true, false, true]);
  const own = { player: ana.character.player, score: score + 2, played: 3 };
  const around = (await ana.ask(rankFloor, { ...floor1, ...parts.around })).board;
  // Ana had no place before, so the total grows by one. Her rows begin at 51, where the second
  // page of 50 does.
  expect([around.first, around.total, around.rows]).toEqual([51, total + 1, expect.arrayContaining([own])]);
  const summary = (await ana.ask(rankFloor, { ...floor1, ...parts.summary })).board;
  // Of the five rows her own is in the middle, with two on either side.
  expect([summary.rows.length, summary.rows[2]]).toEqual([5, own]);

  control(server.game, { moveClock: { days: 7 } });
  const nextWeek = (await ana.ask(rankFloor, { ...floor1, ...parts.around })).board;
  expect(nextWeek.rows).not.toContainEqual(expect.objectContaining({ player: own.player }));
});

it('shows nobody who has no place any more', async () => {
  const { server, ana, parts, floor1 } = await start();
  const bea = await TestPlayer.signUp(server, 'Bea');
  const { player } = bea.character;
  const rows = async () => (await ana.ask(rankFloor, { ...floor1, ...parts.page(0) })).board.rows;
  recordFloorScore(bea.character, 'solo', 0, 60_000);
  expect((await rows())[0]).toMatchObject({ player, score: 60_000 });
  const change = { slot: 0, path: 1, colour: 0xff445566, name: 'Other' };
  expect(await bea.ask(resetCharacter, change)).toMatchObject({ status: CharacterStatus.done });
  expect((await rows())[0]!.player).not.toBe(player);

  const again = server.game.accountOf(bea.login.login!.player + 1)!.characters[0]!;
  recordFloorScore(again, 'solo', 0, 60_000);
  expect((await rows())[0]).toMatchObject({ player: again.player });
  // Bea isn't connected when the week ends, and her score has to leave the board all the same.
  bea.socket.close();
  await bea.closed;
  control(server.game, { moveClock: { days: 7 } });
  expect((await rows())[0]!.player).not.toBe(again.player);
});

it('answers for the Grand Dungeon and the arena, by tier too', async () => {
  const { ana, parts } = await start();
  const deep = await ana.ask(rankGrandDungeon, { multiplayer: 1, finalPath: 0, ...parts.page(0) });
  const gold = await ana.ask(rankArena, { finalPath: 0, hero: 0, tier: 3, week: 0, ...parts.page(0) });
  expect(deep.board.rows[0]!.room).toBeGreaterThanOrEqual(deep.board.rows[1]!.room);
  // Tier 3 in the request brings rows of tier 2, as the request counts one higher than the rows.
  expect(new Set(gold.board.rows.map(({ tier }) => tier))).toEqual(new Set([2]));
  const rangers = await ana.ask(rankArena, { finalPath: 1, hero: 0, tier: 3, week: 0, ...parts.page(0) });
  const { length } = rangers.board.rows;
  expect([length > 0, length < gold.board.rows.length]).toEqual([true, true]);
});
