/*
 * Tests the profile card from opening to closing: what the server's answer is turned into, how
 * long it stays fresh, why a profile can be missing, and which own values take precedence.
 * Blocking and reporting are tested here too, as both go through a dialog and one changes the
 * profile row. Time is faked, so waits and ages are set by moving the clock.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { FinalPath, MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import { DeedStatus } from '../../protocol/exchange.ts';
import { blockPlayer, fetchProfile, reportName } from '../../protocol/messages/players.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { closeAllPopups, closeOverlaySlot, overlays } from '../app/overlays.ts';
import { screenEntered, spotEntered } from '../app/places.ts';
import { undelivered } from '../app/speakers.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { displayRowOf, profileRowOf, setDisplayRows } from '../store/playerRows.ts';
import { setPlayerBlocked } from './blocking.ts';
import { ana, answerAboutPlayers } from './fakePlayers.ts';
import { reportPlayerName } from './profileActions.ts';
import { fetchPlayerProfile, missingProfileOf, openPlayerProfile } from './profileCard.ts';

/**
 * The profile as the server sends it. The first test shows what becomes of it in the store.
 */
const profile = {
  profileFlare: 3,
  title: 300,
  years: 2,
  month: 9,
  equipmentPercent: 40,
  bestiaryPercent: 100,
  rankPoints: -12,
  fights: 30,
  rank: 42,
  record: 2,
  best: { place: 100, score: 900, position: 20 },
  mastery: [{ entry: 6, points: 25 }],
  blocked: false,
  badge: true,
};

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  answerAboutPlayers(server);
  // For 404 the server names player 0 and sends no profile, which is how it says that there is
  // nobody.
  server.answer(fetchProfile, ({ player }) => (player === 404 ? { player: 0 } : { player, profile }));
});

const asked = () => server.received(fetchProfile.request).map(({ player }) => player);

it('shows a player at once, and what is missing fills in', async () => {
  // The first year of play is counted back from today: 2 years before 2026 gives 2024. Without a
  // fixed date the expected year would change.
  vi.setSystemTime(Date.UTC(2026, 5, 1));
  // Isn't awaited, so that the lines below can see the card open while its profile is still
  // missing.
  openPlayerProfile(258);
  expect(overlays.slots[0]).toBeDefined();
  expect(profileRowOf(258)).toBeUndefined();
  await vi.waitUntil(() => profileRowOf(258));
  expect(profileRowOf(258)).toMatchObject({
    title: 300,
    firstPlay: { year: 2024, month: 9 },
    arena: { points: -12, tier: 2, division: 4 },
    record: { kind: 2, floor: 100, score: 900, position: 20 },
    communityBadge: true,
    blocked: false,
  });
  // The server lists only entries with points; in the store, the points stand at the entry's
  // number.
  expect(profileRowOf(258)!.mastery[6]).toBe(25);
  // Name and look come with a request of their own and may arrive later than the profile.
  await vi.waitUntil(() => displayRowOf(258).name === 'Ana 258');
});

it('leads back to where the player was, also from one card over the other', () => {
  closeAllPopups();
  const places: TutorialPlace[] = [];
  spotEntered.listen(({ place }) => places.push(place));
  screenEntered(TutorialPlace.leaderboard);
  openPlayerProfile(258);
  openPlayerProfile(259);
  // Closing the upper card uncovers the lower one, which is no place of its own. Only when that
  // closes too is the player back at the leaderboard.
  closeOverlaySlot(1);
  expect(places.at(-1)).toBe(TutorialPlace.none);
  closeOverlaySlot(0);
  expect(places.at(-1)).toBe(TutorialPlace.leaderboard);
});

it('asks again after a quarter of an hour, and knows when there is nobody', async () => {
  // The calls are awaited one after the other, so the server sees 5 before 404.
  expect([await fetchPlayerProfile(5), await fetchPlayerProfile(404)]).toEqual([true, false]);
  expect([missingProfileOf(5), missingProfileOf(404)]).toEqual([undefined, 'gone']);
  // After 14 minutes the stored profile still serves: the call returns true, yet no request is
  // added. One more minute makes it outdated.
  vi.advanceTimersByTime(14 * 60_000);
  expect(await fetchPlayerProfile(5)).toBe(true);
  expect(asked()).toEqual([5, 404]);
  vi.advanceTimersByTime(60_000);
  await fetchPlayerProfile(5);
  expect(asked()).toEqual([5, 404, 5]);
});

it('knows why a profile is missing until it comes', async () => {
  server.reachable = false;
  server.drop();
  // Without an answer the reason is `unknown`, as the player may well exist; `gone` is kept for
  // when the server has said so.
  expect([await fetchPlayerProfile(7), missingProfileOf(7)]).toEqual([false, 'unknown']);
  server.reachable = true;
  expect([await fetchPlayerProfile(7), missingProfileOf(7)]).toEqual([true, undefined]);
  await vi.advanceTimersByTimeAsync(15_000);
});

it('has a profile whose first answer got lost', async () => {
  server.answer(fetchProfile, ({ player }) => {
    // The handler replaces itself before the connection drops, so the first answer is lost and the
    // next request gets the profile within the same call.
    server.answer(fetchProfile, { player, profile });
    server.drop();
    return null;
  });
  expect([await fetchPlayerProfile(8), missingProfileOf(8)]).toEqual([true, undefined]);
});

it('an own character looks as the device knows it', async () => {
  await fetchPlayerProfile(1);
  // These values are changed only on the device. They must win over the fetched title 300 and
  // flare 3, while the fights, which `basicData` doesn't set here, still come from the server.
  await dataStore.update('basicData', (data) => ({ ...data, name: 'Bea', skin: 9, title: 7, profileFlare: 5 }));
  expect(displayRowOf(1)).toMatchObject({ name: 'Bea', skin: 9, profileFlare: 5 });
  expect(profileRowOf(1)).toMatchObject({ title: 7, profileFlare: 5, arena: { fights: 30 } });
});

it('whoever plays sees their own points and path, also right after a reset', async () => {
  await fetchPlayerProfile(1);
  // The server's row still names the ranger's path. The reset points on the device have to
  // outweigh it.
  await setDisplayRows([[1, { ...ana, finalPath: FinalPath.ranger }]]);
  await dataStore.update('basicData', (data) => ({ ...data, name: 'Bea' }));
  await dataStore.set('masteryData', newCharacterValues.masteryData());
  expect(profileRowOf(1)!.mastery[MasteryEntry.ranger]).toBe(0);
  expect(displayRowOf(1).finalPath).toBe(FinalPath.none);
});

const answerDialog = async (answer: boolean) => {
  // The dialog may open a little after the action starts, so answering at once could find none.
  await vi.waitUntil(() => dialogs.shown);
  dialogs.shown!.answer(answer);
};

it.each([
  [DeedStatus.done, true],
  [DeedStatus.refused, false],
])('blocks a player when the server says so: %i', async (status, blocked) => {
  server.answer(blockPlayer, { status });
  const player = 20 + status;
  // Kept as a promise, because the action waits for the dialog; awaiting it here would leave
  // nobody to answer.
  const done = setPlayerBlocked({ player, block: true });
  await answerDialog(true);
  await done;
  // After a refusal no profile is fetched, so there may be no row at all, which counts as not
  // blocked.
  expect(profileRowOf(player)?.blocked ?? false).toBe(blocked);
});

it('thanks for a report only when it went out', async () => {
  for (const [reachable, text] of [
    [true, 'Thank you for your collaboration!'],
    [false, undelivered().text],
  ] as const) {
    server.reachable = reachable;
    if (!reachable) server.drop();
    const done = reportPlayerName(5);
    await answerDialog(true);
    await done;
    await vi.waitUntil(() => npcMessages.shown?.text === text);
    await vi.advanceTimersByTimeAsync(20_000);
  }
  server.reachable = true;
  await server.logIn();
  await vi.advanceTimersByTimeAsync(60_000);
  // A minute after the connection is back there is still just the first report: the one that
  // failed isn't sent later, in keeping with what the player was told.
  expect(server.received(reportName)).toEqual([{ player: 5 }]);
});
