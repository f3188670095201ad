/*
 * Plays through the arena with real connections to a test server: picking heroes, queueing,
 * trading badges, and what the end of a week or season does. Time passes by moving the server's
 * clock, and levels, heroes and badges are handed out through `control`. Points and fights are
 * written straight into the character, so no fight has to be played.
 */
import { beforeEach, expect, it } from 'vitest';
import { catalogues } from '../../content/catalogues.ts';
import { PickStatus, pickHero } from '../../protocol/messages/arena.ts';
import { pushNotification } from '../../protocol/messages/notices.ts';
import {
  acceptInvitation,
  invitePlayer,
  pushMemberHero,
  QueueStatus,
  setQueues,
} from '../../protocol/messages/party.ts';
import { BoardPart, rankArena } from '../../protocol/messages/rankings.ts';
import { fetchArenaRank, fetchArenaWeek, fetchParty } from '../../protocol/messages/refresh.ts';
import { tradeBadges } from '../../protocol/messages/shop.ts';
import { heroSkins } from '../../rules/arena.ts';
import { ARENA, DAY } from '../../rules/numbers.ts';
import { dayOf, dayOfWeek } from '../calendar.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer, type TestServer } from '../testing/testServer.ts';
import { seasonAt } from './season.ts';

let server: TestServer;
let ana: TestPlayer;
beforeEach(async () => {
  server = await startTestServer();
  ana = await newPlayer('Ana');
  // Each test begins on weekday 1 of a season's first week, which `seasonAt` counts as week 0.
  // This comes after the sign-up, so Ana goes through the days in between.
  passTo({ week: 0, weekday: 1 });
});

const newPlayer = async (name: string): Promise<TestPlayer> => {
  const player = await TestPlayer.signUp(server, name);
  control(server.game, { give: { player: player.character.player, level: 20 } });
  return player;
};

/** Lets days go by until it is that week of a season. */
const passTo = ({ week, weekday }: { week: number; weekday: number }): void => {
  const today = dayOf(server.game.clock.now());
  // Starts at 1, so at least one day passes even when today already fits.
  let days = 1;
  while (seasonAt(today + days).week !== week || dayOfWeek(today + days) !== weekday) days++;
  server.game.clock.move(days * DAY);
};

/** A hero of this week, and one who is not. */
const someHeroes = async () => {
  const { inRotation } = await ana.ask(fetchArenaWeek, {});
  const inSkin = (hero: number) => ({ hero, skin: catalogues.heroes[hero]!.skin });
  // Takes the number after the third hero in rotation, with 12 followed by 1: a 5 gives 6, a 12
  // gives 1.
  return { free: inSkin(inRotation[0]!), locked: inSkin((inRotation[2]! % 12) + 1) };
};
const queue = (place: number) => ana.ask(setQueues, { queues: [{ place, preset: 0 }], helpQueues: [] });

it('sends heroes to the arena whom the player may have, and tells the party', async () => {
  const bea = await newPlayer('Bea');
  await ana.ask(invitePlayer, { slot: 0, player: bea.character.player });
  await bea.ask(acceptInvitation, { answer: 1, inviter: ana.character.player });
  const { free, locked } = await someHeroes();
  const wardrobe = heroSkins(catalogues.heroes[free.hero]!, [], catalogues.skins);
  // A skin that is free to have but belongs to another hero, so the mismatch is what gets it
  // refused.
  const unfitting = catalogues.skins.findIndex((skin, number) => skin.free && !wardrobe.includes(number));
  const dragonHunter = 58;
  const refused = [
    locked,
    { ...free, skin: unfitting },
    { ...free, skin: dragonHunter },
    { hero: 0, skin: 0 },
    { hero: 99, skin: 1 },
  ];
  // One after the other, as each wish must leave the pick open for the next. The last two name
  // heroes 0 and 99, for which there is nothing to pick.
  for (const wish of refused) expect(await ana.ask(pickHero, wish)).toMatchObject({ status: PickStatus.refused });
  expect(await ana.ask(pickHero, free)).toMatchObject({ status: PickStatus.stored });
  expect(await bea.next(pushMemberHero)).toMatchObject({ player: ana.character.player, pick: { hero: free.hero } });
  // The same wish that was refused above goes through once Ana owns the hero.
  control(server.game, { give: { player: 'Ana', owned: { 1: [locked.hero] } } });
  expect(await ana.ask(pickHero, locked)).toMatchObject({ status: PickStatus.stored });
  await queue(ARENA);
  expect(await ana.ask(pickHero, free)).toMatchObject({ status: PickStatus.refused });
  // The refused wish has left the earlier pick in place.
  expect(ana.character.heroPick).toEqual(locked);
});

it('takes a hero back when the week is over, and the player out of the queue', async () => {
  const { free } = await someHeroes();
  await ana.ask(pickHero, free);
  expect(await queue(ARENA)).toMatchObject({ status: QueueStatus.stored });
  // One day on, the week is still the same and the hero stays. The pick ends with the week, not
  // with the day.
  server.game.clock.move(DAY);
  expect(ana.character.heroPick).toEqual(free);
  passTo({ week: 1, weekday: 0 });
  expect(await ana.ask(fetchParty, {})).toMatchObject({ pick: { hero: 0 }, own: { queues: [] } });
  // Without a hero there is no way into the arena queue.
  expect(await queue(ARENA)).not.toMatchObject({ status: QueueStatus.stored });
});

it('trades Dragon Badges for a skin', async () => {
  control(server.game, { give: { player: 'Ana', resources: { 128: 60 } } });
  const statuses = [];
  for (const item of [29, 29, 37, 5]) statuses.push((await ana.ask(tradeBadges, { item })).status);
  expect(statuses).toEqual([0, 2, 2, 3]);
  // The first trade cost 40 of the 60 badges. The three refused ones took nothing.
  expect(ana.character.resourceData[128]!.count).toBe(20);
});

it('remembers on the boards how players stood after each week, and with whom they fought', async () => {
  // Ana's points on the board that the filters choose, or undefined when she has no row there.
  // Filters left out are sent as 0.
  const board = async (filters: { week?: number; hero?: number }) => {
    const asked = { finalPath: 0, hero: 0, tier: 0, week: 0, mode: BoardPart.aroundPlayer, ...filters };
    const { rows } = (await ana.ask(rankArena, { ...asked, player: ana.character.player })).board;
    return rows.find(({ player }) => player === ana.character.player)?.rankPoints;
  };
  const fight = (points: number, hero: number, fights: number) => {
    ana.character.pvpRanking = { ...ana.character.pvpRanking, points, fights: 9 };
    ana.character.arenaHeroes = [{ hero, fights, badges: 0 }];
  };
  passTo({ week: 1, weekday: 0 });
  fight(120, 3, 8);
  passTo({ week: 2, weekday: 0 });
  fight(310, 4, 5);
  // The board counts weeks from 1 and takes 0 for the present standing, while `seasonAt` counts
  // from 0. The 120 points from its week 1 are therefore on board 2. Board 1 lacks Ana, who had
  // not fought by then.
  expect(await Promise.all([1, 2, 0].map((week) => board({ week })))).toEqual([undefined, 120, 310]);
  // Hero 3 with 8 fights keeps Ana on its board, with her present 310 points. Hero 4 with 5 fights
  // in the running week doesn't list her yet.
  expect(await Promise.all([3, 4].map((hero) => board({ hero })))).toEqual([310, undefined]);
  const { total } = (
    await ana.ask(rankArena, { finalPath: 0, hero: 4, tier: 0, week: 1, mode: BoardPart.page, page: 0 })
  ).board;
  // The test has signed up a single player, so these rows are there without her.
  expect(total).toBeGreaterThan(5);
});

it('pays for a season that is over, and begins the next one with half of the points', async () => {
  const bea = await newPlayer('Bea');
  // The last day of the season: one more day leads into the pause, for which the server sends
  // season 0 and week 0.
  passTo({ week: 11, weekday: 6 });
  ana.character.pvpRanking = { points: 13, fights: 30, wins: 9, tier: 0, tierPoints: 13 };
  bea.character.pvpRanking = { points: 900, fights: 50, wins: 45, tier: 5, tierPoints: 99 };
  const { player } = bea.character;
  bea.socket.close();
  // The server must have noticed that Bea is gone before the season ends, or she would be paid
  // while still connected.
  await bea.closed;
  server.game.clock.move(DAY);
  expect(await ana.ask(fetchArenaWeek, {})).toMatchObject({ season: 0, week: 0 });
  // Half of 13 points is rounded down to 6, and fights and wins start again at 0.
  expect(await ana.ask(fetchArenaRank, {})).toMatchObject({ points: 6, fights: 0, wins: 0 });
  expect((await ana.next(pushNotification)).text).toMatch(/in Bronze\.\n\nYou received 4 Dragon Badges\.$/);
  expect(ana.character.resourceData[128]!.count).toBe(4);

  // Whoever comes back later is paid for the place that they had in the end.
  const { secureId: sID, secureCode: sSec } = bea.login.login!;
  server.game.clock.move(20 * DAY);
  const back = await TestPlayer.connect(server, { sID, sSec });
  expect((await back.next(pushNotification)).text).toContain('among the best 100');
  // Read from the server's own state, so the badges are known to be stored and not just announced.
  expect(server.game.lookAt(player)!.resourceData[128]!.count).toBe(70);
});
