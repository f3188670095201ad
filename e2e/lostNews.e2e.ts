// Without a browser: the game's own code plays against the server, and a part of what the server tells gets lost.
import { expect, it, vi } from 'vitest';
import { dialogs } from '../client/app/confirmDialog.ts';
import { navigationState } from '../client/app/navigation.ts';
import { replaceCatalogue, skillAt } from '../client/catalogue/tables.ts';
import { confirmChoice, selectSkill, tapFighter } from '../client/fight/party/choices.ts';
import { followPartyFights } from '../client/fight/party/fightNews.ts';
import { closeResult } from '../client/fight/party/leavePartyFight.ts';
import { partyFight } from '../client/fight/party/partyFight.ts';
import { runTurnClock } from '../client/fight/party/turnClock.ts';
import { startFakeGame } from '../client/net/fakeServer.ts';
import { dataStore } from '../client/store/dataStore.ts';
import { storeRefresh } from '../client/store/synchronisation.ts';
import { catalogues } from '../content/catalogues.ts';
import type { CatalogueName } from '../protocol/catalogues/records.ts';
import { TargetKind } from '../protocol/catalogues/records.ts';
import { isFrame } from '../protocol/exchange.ts';
import { fetchNews } from '../protocol/messages/rewards.ts';
import { ARENA, GRAND_DUNGEON, type Place } from '../rules/numbers.ts';
import * as areas from '../server/areas.ts';
import { randomNumbers } from '../server/chance.ts';
import type { Connection } from '../server/connections/connection.ts';
import { Dispatch } from '../server/dispatch.ts';
import { startPartyFight } from '../server/fight/party/startPartyFight.ts';
import { gatherFighters, playersOf } from '../server/testing/scriptedFighter.ts';
import { startTestServer } from '../server/testing/testServer.ts';

/**
 * Twelve fights visit each of the four places three times. The variable FIGHTS asks for more or
 * fewer.
 */
const FIGHTS = Number(process.env.FIGHTS ?? 12);
const LOST = 0.1;
const nothing = new Uint8Array();
/**
 * Taken in turn by the number of the fight: fight 5 gets entry 5 % 4 = 1, which is place 3 at
 * level 36.
 */
const places: { place: Place; level: number }[] = [
  { place: 0, level: 60 },
  { place: 3, level: 36 },
  { place: GRAND_DUNGEON, level: 90 },
  { place: ARENA, level: 45 },
];

it('a player ends where the server does, though one message in ten gets lost, doubled or late', async () => {
  const { game } = await startTestServer();
  const fake = await startFakeGame();
  game.clock.move(0);
  // The client's tables are filled straight from the content, so nothing has to be downloaded for
  // them.
  for (const [name, records] of Object.entries(catalogues)) replaceCatalogue(name as CatalogueName, records as never);
  followPartyFights();
  // A fixed seed repeats the same luck in each run. All fights draw from this one sequence, so an
  // additional draw anywhere changes everything after it.
  const random = randomNumbers(7);
  const dispatch = new Dispatch(game, Object.values(areas).flat());
  const ends: string[] = [];
  for (let number = 0; number < FIGHTS; number++) {
    const { place, level } = places[number % places.length]!;
    const [ana, ...others] = gatherFighters(game, ['Ana', 'Bea', 'Cid'], level, () => random() < LOST);
    const { asker } = ana!;
    const { account, character } = asker;
    // One draw decides what becomes of a message: 0.05 loses it, 0.15 delays it, 0.5 delivers it
    // once and 0.95 delivers it twice. Only what the server pushes is treated like this; answers
    // to requests go through below.
    const push: Connection['push'] = (frame, values) => {
      const bytes = frame.encode(values);
      const luck = random();
      if (luck < LOST) return;
      // The delay runs on the clock that this test advances by hand, so newer messages can
      // overtake this one during the next three seconds of the fight.
      if (luck < 2 * LOST) setTimeout(() => fake.send(bytes), 3_000);
      else fake.send(bytes);
      if (luck > 1 - LOST) fake.send(bytes);
    };
    game.online.set(account, { character, connection: { push } as Connection });
    fake.receive = async (_socket, bytes) => {
      // Outside of a browser the news can't be unpacked.
      if (isFrame(fetchNews.request, bytes)) return fake.send(fetchNews.replies[0]!.encode({ id: 0, packed: nothing }));
      // What the client sends is handled within one step of the store, and not every message has
      // an answer.
      const answer = game.store.step(() => dispatch.handle(asker, bytes));
      if (answer) fake.send(answer);
    };
    await fake.logIn({ player: character.player });
    await vi.advanceTimersByTimeAsync(3_000);
    const team = playersOf([ana!, ...others]);
    // In the arena Bea stands alone against Ana and Cid. That puts Ana, whose client is watched
    // here, on the second side, where places start at 3.
    const fight = startPartyFight(game, {
      place,
      teams: place === ARENA ? [[team[1]!], [team[0]!, team[2]!]] : [team],
    });
    const stopClock = runTurnClock();
    let shown = '';
    // At most 3,000 seconds of the advanced clock. If no end is shown by then, the text stays
    // empty and the check after the loop fails.
    for (let second = 0; second < 3_000 && !shown; second++) {
      await vi.advanceTimersByTimeAsync(1_000);
      dialogs.shown?.answer(true);
      // This outcome only ends a room. Closing it leads on to the next one.
      if (partyFight.end?.outcome === 'next') closeResult();
      if (partyFight.isOver) shown = partyFight.end!.outcome;
      if (second % 5 === 0) for (const other of others) if (other.isInFight) other.sync();
      for (const other of others) other.strike();
      const { own, mayChoose, otherTeam, skills } = partyFight;
      // Most reasons to skip a second are ordinary: no choice is open, Ana is down, or she has
      // confirmed already.
      if (!partyFight.isOn || !mayChoose || own.vitals.hp === 0 || own.choice.confirmed) continue;
      const enemy = otherTeam.findIndex(({ vitals }) => vitals.hp > 0);
      // The last skill in the list that aims at an enemy and can still be used. A limit of 0 means
      // that its uses aren't counted.
      const strike = skills.findLastIndex(
        ({ skill, limit, left }) => skillAt(skill).targetKind === TargetKind.enemy && (limit === 0 || left > 0),
      );
      // Choosing and confirming happen in different seconds: the first picks skill and target, and
      // a later one finds the skill set and confirms it.
      if (own.choice.skill > 0) confirmChoice();
      else {
        selectSkill(strike);
        // Places run through both sides, three to each. The second enemy is place 4 for someone on
        // side 0, and place 1 for someone on side 1.
        tapFighter(dataStore.read('multiFightData').ownSide === 0 ? 3 + enemy : enemy, () => {});
      }
    }
    stopClock();
    const where = `fight ${number} at ${place}: ${shown}`;
    ends.push(shown);
    expect(shown, where).not.toBe('');
    // An empty place counts as 0 HP.
    const realHp = fight.fighters.map((fighter) => fighter?.state.hp ?? 0);
    expect(
      dataStore.read('multiFightData').teams.flatMap((team) => team.map(({ vitals }) => vitals.hp)),
      where,
    ).toEqual(realHp);
    // Ana has lost when all three places of her side are at 0, which are 3 to 5 in the arena and 0
    // to 2 elsewhere.
    const isDown = realHp.slice(place === ARENA ? 3 : 0, place === ARENA ? 6 : 3).every((left) => left === 0);
    expect(shown, where).toBe(isDown ? 'lost' : 'won');
    const held = () => [dataStore.read('basicData').coins, dataStore.read('resourceData').map(({ count }) => count)];
    // Read before the refresh, which would otherwise hide a difference. Coins and resources had to
    // be right already.
    const before = held();
    await Promise.all([storeRefresh('basicData'), storeRefresh('resourceData')]);
    expect(before, where).toEqual(held());
    closeResult();
    // As long as the longest delay, so late messages of this fight arrive now and must not bring
    // its page back.
    await vi.advanceTimersByTimeAsync(3_000);
    expect(navigationState.route).not.toBe('multi');
  }
  game.clock.stop();
  // Both outcomes have to occur, or one of them would never have been compared.
  expect(ends).toEqual(expect.arrayContaining(['won', 'lost']));
});
