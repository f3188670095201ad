import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { type DungeonOrder, listDungeons } from '../../protocol/messages/maker.ts';
import { QueueStatus, setQueues } from '../../protocol/messages/party.ts';
import { fetchPlayers } from '../../protocol/messages/players.ts';
import { BoardPart, rankFloor } from '../../protocol/messages/rankings.ts';
import {
  fetchArenaRank,
  fetchArenaWeek,
  fetchEquipmentSets,
  fetchHouse,
  fetchKey,
  fetchMakerSets,
  fetchMastery,
  fetchMeals,
  fetchOptions,
  fetchParty,
  fetchPublished,
  fetchRecipes,
  fetchSetLabels,
  keyedValues,
} from '../../protocol/messages/refresh.ts';
import { advanceTutorial, resetTutorial } from '../../protocol/messages/village.ts';
import { FLOOR_COUNT } from '../../rules/numbers.ts';
import { dayOf, startOfDay, startOfWeek, weekOf } from '../../server/calendar.ts';
import { type RunningServer, startServer } from '../../server/startServer.ts';
import { TestPlayer } from '../../server/testing/testPlayer.ts';
import { populate } from './accounts.ts';
import { lowerQuartile } from './lowerQuartile.ts';

const ROUNDS = 50;
const AFTER_MIDNIGHT = 3_000;

interface ServerFigures {
  /** Milliseconds until an answer. */
  answer: number;
  /** Until somebody with a login code is in and knows all that their device keeps. */
  login: number;
  /** Until the dungeons of a floor are listed. */
  dungeons: number;
  /** Until somebody stands in a queue, or has left it. */
  queue: number;
  /** Until a board is there that was looked at the day before. */
  newDay: number;
  /** The same on the first day of a week. */
  newWeek: number;
  /** The longest that somebody waits while a third of all players queue at once. */
  rush: number;
  /** How long somebody waits when a new day begins for all who play. */
  midnight: number;
  /** Seconds until everybody who played is back after a restart. */
  comeBack: number;
}

const timed = async (act: () => Promise<unknown>): Promise<number> => {
  const start = performance.now();
  await act();
  return performance.now() - start;
};

/** What a device asks for after a login, but for the last answer. */
const refreshes = [
  ...Object.values(keyedValues).map(({ key }) => fetchKey.request.encode({ key })),
  ...[
    fetchMastery,
    fetchArenaWeek,
    fetchArenaRank,
    fetchEquipmentSets,
    fetchHouse,
    fetchMakerSets,
    fetchOptions,
    fetchParty,
    fetchPublished,
    fetchRecipes,
    fetchSetLabels,
  ].map(({ request }) => request.encode({})),
];

const enter = async (server: RunningServer, code: string): Promise<TestPlayer> => {
  const player = await TestPlayer.connect(server, { key: code, type: '5' });
  for (const request of refreshes) player.send(request);
  await player.ask(fetchMeals, {});
  return player;
};

/** Something changes, others are looked up, a board is read. */
const play = async (player: TestPlayer): Promise<number[]> => {
  const floor = { multiplayer: 0, floor: 1, finalPath: 0 };
  const own = player.character.player;
  return [
    await timed(() => player.ask(advanceTutorial, { place: 1 })),
    await timed(() => player.ask(resetTutorial, {})),
    await timed(() => player.ask(fetchPlayers, { batch: 1, players: Array.from({ length: 25 }, (_, at) => own - at) })),
    await timed(() => player.ask(rankFloor, { ...floor, mode: BoardPart.aroundPlayer, player: own })),
  ];
};

const queueAt = async (player: TestPlayer, ...places: number[]): Promise<void> => {
  const queues = places.map((place) => ({ place, preset: 0 }));
  const { status } = await player.ask(setQueues, { queues, helpQueues: [] });
  if (status !== QueueStatus.stored) throw new Error('Somebody was not queued.');
};

const openFloors = (player: TestPlayer): number[] =>
  Array.from({ length: player.character.completedFloors + 1 }, (_, floor) => floor);

/** A third queues wherever they may, all at once. Gives back how long somebody else waits for an answer meanwhile. */
const rush = async (players: TestPlayer[]): Promise<number> => {
  const [bystander, ...others] = players;
  const queued = Promise.all(
    others.filter((_, place) => place % 3 === 0).map((player) => queueAt(player, ...openFloors(player))),
  );
  const wait = await timed(() => bystander!.ask(advanceTutorial, { place: 1 }));
  await queued;
  return wait;
};

/** The first look at each board that was looked at before, a few seconds after a day has begun. */
const lookAnew = async (
  { game }: RunningServer,
  player: TestPlayer,
  day: number,
): Promise<{ wait: number; look: number }> => {
  const boards = Array.from({ length: 2 * FLOOR_COUNT }, (_, place) => ({
    multiplayer: place % 2,
    floor: 1 + (place >> 1),
    finalPath: 0,
    mode: BoardPart.page,
    page: 0,
  }));
  const look = async () => {
    const times: number[] = [];
    for (const board of boards) times.push(await timed(() => player.ask(rankFloor, board)));
    return lowerQuartile(times);
  };
  await look();
  const wait = await timed(() => {
    game.clock.move(startOfDay(day) - game.clock.now());
    return player.ask(fetchMeals, {});
  });
  await setTimeout(AFTER_MIDNIGHT);
  return { wait, look: await look() };
};

const repeat = async (act: (round: number) => Promise<number | number[]>): Promise<number> => {
  await act(0);
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) times.push(...[await act(round)].flat());
  return lowerQuartile(times);
};

/** With a kept game, of whose players some play. `codes` let them in. */
const measure = async (data: string, codes: string[], online: number): Promise<ServerFigures> => {
  // More players come from this machine than a home may have.
  const server = await startServer({ data, seed: 1, proxies: ['127.0.0.1', '::1'] });
  let players!: TestPlayer[];
  const comeBack = await timed(async () => {
    players = await Promise.all(codes.slice(0, online).map((code) => enter(server, code)));
  });
  const one = players[0]!;
  const later = codes.slice(online);
  const figures = {
    rush: await rush(players),
    queue: await repeat((round) => timed(() => queueAt(one, ...(round % 2 ? [] : [0])))),
    answer: await repeat((round) => play(players[round % online]!)),
    dungeons: await repeat((round) =>
      timed(() => one.ask(listDungeons, { floor: round % 4, order: (round % 3) as DungeonOrder, monster: 0 })),
    ),
    login: await repeat((round) =>
      timed(async () => {
        const player = await enter(server, later[round]!);
        player.socket.close();
      }),
    ),
  };
  const today = dayOf(server.game.clock.now());
  const { look: newDay, wait: midnight } = await lookAnew(server, one, today + 1);
  const { look: newWeek } = await lookAnew(server, one, dayOf(startOfWeek(weekOf(today + 1) + 1)));
  await server.close();
  return { ...figures, newDay, newWeek, midnight, comeBack: comeBack / 1000 };
};

/** What the server takes for players while it keeps so many accounts and some of them play. */
export const measureServer = async (accounts: number, online: number): Promise<ServerFigures> => {
  const data = await mkdtemp(join(tmpdir(), 'emberholt-bench-'));
  const { game, close } = await startServer({ data, seed: 1 });
  const codes = await populate(game, accounts);
  await close();
  const figures = await measure(data, codes, online);
  await rm(data, { recursive: true });
  return figures;
};
