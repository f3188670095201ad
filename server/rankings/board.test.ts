/*
 * Checks that boards kept up to date change by change equal boards built from nothing. The first
 * test plays random days on three servers in turn, which share one data folder, and compares the
 * running game.boards with a fresh Boards and with counts made by hand. The second counts how
 * often rows are read while many choices are asked for.
 */
import { expect, it } from 'vitest';
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { arenaTierNames } from '../../rules/arena.ts';
import { isListedAt } from '../../rules/maker/sets.ts';
import { FLOOR_COUNT, HOUR } from '../../rules/numbers.ts';
import { openAccount } from '../accounts/signUp.ts';
import * as areas from '../areas.ts';
import { Chance } from '../chance.ts';
import { Dispatch } from '../dispatch.ts';
import type { Game } from '../game.ts';
import { dungeonOf, hardestDungeons, newestDungeons } from '../maker/dungeons.ts';
import { countDungeons } from '../maker/lists.ts';
import { everybody } from '../players/players.ts';
import type { Account } from '../state/account.ts';
import { borrowFolder } from '../testing/borrow.ts';
import { startTestServer } from '../testing/testServer.ts';
import { type Board, Boards } from './board.ts';
import { arenaBoard, arenaWeekBoards, floorBoards, grandDungeonBoards } from './boards.ts';
import { recordDepth, recordFloorScore } from './recordScore.ts';

/**
 * Boards with different rounds: those of floors and the grand dungeon begin anew each week, those
 * of the arena each season.
 */
const leaderboards = [floorBoards.solo[0]!, grandDungeonBoards.party, arenaBoard, arenaWeekBoards[2]!];
/** One dungeon of the first floor, one of the second. */
const rooms = [
  [2, 33, 1, 4, 0, 0, 0, 0, 0, 0],
  [5, 6, 34, 7, 8, 0, 0, 0, 0, 0],
];

/**
 * Makes one random change to an account: pick chooses one of the functions, and only that one
 * runs.
 */
const live = (game: Game, account: Account, { whole, pick }: Chance): void => {
  const character = account.characters[0]!;
  const now = game.clock.now();
  pick([
    () => recordFloorScore(character, 'solo', 0, whole(1, 60_000)),
    () => recordDepth(character, 'party', whole(1, 99), whole(1, 999)),
    () => {
      // Fights go up one by one while points are drawn anew, so a player can rise as well as fall.
      const fights = character.pvpRanking.fights + 1;
      character.pvpRanking = { ...character.pvpRanking, fights, points: whole(0, 500) };
    },
    () => {
      const { pmdMaker } = character;
      // Up to 80 hours back, so that dungeons of different ages stand side by side.
      const published = { ...pmdMaker.published, set: whole(0, 1), at: now - whole(0, 80) * HOUR };
      character.pmdMaker = { published, sets: pmdMaker.sets.with(1, { rooms: pick(rooms), extra: 1 }) };
    },
    () => {
      const maker = pick(everybody(game));
      const dungeon = dungeonOf(maker, now);
      if (dungeon) character.challenged.push({ maker: maker.player, at: dungeon.published.at });
    },
    () => game.accounts.remove(account),
  ])();
};

/** As the lists of dungeons would be if everybody was looked at. */
const countAll = (game: Game, account: Account) => {
  const { player, challenged } = account.characters[0]!;
  const now = game.clock.now();
  const listed = everybody(game)
    .flatMap((maker) => dungeonOf(maker, now) ?? [])
    .filter((dungeon) => dungeon.player !== player && isListedAt(dungeon.published.at, now));
  return Array.from({ length: FLOOR_COUNT }, (_, floor) => {
    const there = listed.filter((dungeon) => dungeon.floor === floor + 1);
    // A challenge belongs to one publication: once the maker publishes at another time, the
    // dungeon counts as untried again.
    const isTried = ({ player, published }: (typeof there)[number]) =>
      challenged.some(({ maker, at }) => maker === player && at === published.at);
    return { total: there.length, challenged: there.filter(isTried).length };
  });
};

it('boards that go on for weeks stay as if they were put in order anew, whoever comes, changes or goes', async () => {
  const data = borrowFolder();
  const chance = new Chance(5);
  let time = Date.now();
  for (let start = 0; start < 3; start++) {
    const server = await startTestServer({ data });
    const { game } = server;
    const { beginDay } = new Dispatch(game, Object.values(areas).flat());
    // Each server goes on at the time where the last one stopped. The real time would lie behind
    // the days already stored with the accounts.
    game.clock.move(time - game.clock.now());
    for (let step = 0; step < 200; step++) {
      game.store.step(() => {
        if (game.accounts.size < 30) openAccount(game, {}, { path: 0, colour: 0, name: 'Ana' });
        const account = game.accounts.change(chance.pick([...game.accounts.values()]));
        beginDay(account);
        live(game, account, chance);
      });
      // These 25 jumps of 1 to 20 hours come to about eleven days for each server, so days and
      // weeks end while boards are kept.
      if (step % 8 === 0) game.clock.move(chance.whole(1, 20) * HOUR);
      if (step % 20 > 0) continue;

      // It has no kept boards yet, so each ranking is built from the accounts and villagers as
      // they stand now.
      const anew = new Boards(game);
      for (const board of leaderboards)
        expect([...game.boards.ranking<never>(board as never)]).toEqual([...anew.ranking<never>(board as never)]);
      for (let tier = 0; tier < arenaTierNames.length; tier++) {
        // The expected rows are filtered by hand from the whole board, which also checks that
        // choosing by values keeps the order.
        const isMeant = (row: { finalPath: number; tier?: number }) => row.finalPath === 0 && row.tier === tier;
        expect([...game.boards.ranking(arenaBoard, { finalPath: 0, tier })]).toEqual(
          [...anew.ranking(arenaBoard)].filter(isMeant),
        );
      }
      for (const board of [hardestDungeons, newestDungeons]) {
        const floor = chance.whole(1, 2) as FloorNumber;
        // Rows that are over are dropped when a board begins a day, so the running boards may
        // still hold some that ran out since. Both sides are filtered by the present time before
        // they are compared.
        const listedIn = (boards: Boards) =>
          [...boards.ranking(board, { floor })].filter(({ published }) => isListedAt(published.at, game.clock.now()));
        expect(listedIn(game.boards)).toEqual(listedIn(anew));
      }
      const [account] = game.accounts.values();
      const asker = { game, account: account!, character: account!.characters[0]! };
      expect(countDungeons(asker).slice(0, FLOOR_COUNT)).toEqual(countAll(game, account!));
    }
    time = game.clock.now();
    await server.close();
  }
});

it('whoever asks for ever new choices lets the server look through everybody only once for each value', async () => {
  const { game } = await startTestServer();
  let looks = 0;
  const look = (value: number) => {
    looks++;
    return value;
  };
  // Getters count each reading of a value. The order is empty, so sorting reads none.
  const board: Board<{ player: number; path: number; tier: number }> = {
    rowOf: ({ player }) => ({
      player,
      get path() {
        return look(player % 9);
      },
      get tier() {
        return look(player % 5);
      },
    }),
    order: [],
  };
  // Most of these 900 choices match nobody, as paths end at 8 and tiers at 4. They must not cost
  // another look through everybody.
  for (let path = 0; path < 30; path++) {
    for (let tier = 0; tier < 30; tier++) {
      const chosen = game.villagers.filter(({ player }) => player % 9 === path && player % 5 === tier);
      expect(game.boards.ranking(board, { path, tier })).toHaveLength(chosen.length);
    }
  }
  // Grouping by path reads each villager once, and grouping each path's rows by tier once more:
  // two looks each, which leaves some room below three.
  expect(looks).toBeLessThan(3 * game.villagers.length);
});
