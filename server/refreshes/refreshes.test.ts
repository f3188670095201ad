/*
 * Runs a test server with signed-up players and checks what they get when they fetch their data
 * again. The first group asks for values and catalogues right after signing up, the second changes
 * something and looks whether it was kept, and the third moves the server's clock to see portals
 * charge and days and weeks begin. Some tests write to the character or account on the server
 * directly, to set up a state without playing for it, and then read it back through a request.
 */
import { brotliDecompressSync } from 'node:zlib';
import { describe, expect, it } from 'vitest';
import { type Block, fromBytes, toBytes } from '../../protocol/blocks.ts';
import { readCatalogue } from '../../protocol/catalogues/catalogueBytes.ts';
import { CatalogueKind, type CatalogueName } from '../../protocol/catalogues/records.ts';
import { DeedStatus, type Exchange } from '../../protocol/exchange.ts';
import { fetchCharacters, fetchSlotData, saveOptions } from '../../protocol/messages/accounts.ts';
import { type PresetMode, savePreset } from '../../protocol/messages/armory.ts';
import { fetchMonsterCounts } from '../../protocol/messages/bestiary.ts';
import { setAvailability } from '../../protocol/messages/party.ts';
import { SyncStatus, syncFight } from '../../protocol/messages/partyFight.ts';
import {
  fetchAdCounters,
  fetchArenaRank,
  fetchArenaWeek,
  fetchCatalogue,
  fetchEquipmentSets,
  fetchHouse,
  fetchKey,
  fetchMakerSets,
  fetchMastery,
  fetchMeals,
  fetchOptions,
  fetchOwned,
  fetchParty,
  fetchPublished,
  fetchRecipes,
  fetchSetLabels,
  keyedValues,
  pushKeyChanged,
} from '../../protocol/messages/refresh.ts';
import { fetchRewardState, fetchRewardTable } from '../../protocol/messages/rewards.ts';
import { advanceTutorial, resetTutorial } from '../../protocol/messages/village.ts';
import { FightMode } from '../../rules/enumerations.ts';
import { DAY } from '../../rules/numbers.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';

/**
 * Stands for a list of which just the length matters: slots(19) matches any nineteen entries.
 */
const slots = (count: number) => ({ length: count });

// biome-ignore lint/suspicious/noExplicitAny: exchanges of every kind
const refreshes: [string, Exchange<any, any>, object, object][] = [
  ['mastery points', fetchMastery, {}, { points: slots(19) }],
  ['the arena week', fetchArenaWeek, {}, { fightsToKeep: 20, inRotation: slots(3) }],
  ['the arena rank', fetchArenaRank, {}, { fights: 0 }],
  ['ads', fetchAdCounters, {}, { watched: 0, limit: 10, shards: 1, shardsPersonalized: 2 }],
  ['the published dungeon', fetchPublished, {}, { set: 0 }],
  ['maker sets', fetchMakerSets, {}, { sets: slots(6) }],
  ['meals', fetchMeals, {}, { meals: [0, 0, 0] }],
  ['recipes', fetchRecipes, {}, { discovered: expect.arrayContaining([0]) }],
  ['equipment sets', fetchEquipmentSets, {}, { sets: slots(10) }],
  ['options', fetchOptions, {}, { options: slots(10) }],
  ['set labels', fetchSetLabels, {}, { labels: slots(10) }],
  ['the party', fetchParty, {}, { own: { availability: 1, queues: [] }, match: 0 }],
  [
    'no party fight',
    syncFight(FightMode.dungeon),
    { turn: 0, slot: 0, hpFirstTeam: 0, hpSecondTeam: 0, chatStamp: 0 },
    { status: SyncStatus.noFight },
  ],
  ['the daily chest', fetchRewardState, {}, { tableId: 1, day: 0, canOpen: true }],
  ['its table', fetchRewardTable, {}, { days: slots(7) }],
  ['titles', fetchOwned, { sort: 2 }, { sort: 2, numbers: [0] }],
  ['heroes', fetchOwned, { sort: 1 }, { sort: 1, numbers: [] }],
  ['the house', fetchHouse, {}, { layout: 0, objects: [] }],
  ['mastery points of a slot', fetchSlotData, { sort: 0, slot: 0 }, { sort: 0, slot: 0, points: slots(19) }],
  ['charges of an empty slot', fetchSlotData, { sort: 1, slot: 5 }, { sort: 1, slot: 5, charges: Array(8).fill(0) }],
  ['characters', fetchCharacters, {}, { slots: slots(9) }],
  ['a monster', fetchMonsterCounts, { monster: 3 }, { seen: 0, killed: 0, captured: false }],
  ['a monster that is none', fetchMonsterCounts, { monster: 60_000 }, { seen: 0 }],
  ['a key that is none', fetchKey, { key: 99 }, { key: 99, value: new Uint8Array() }],
];

describe('a refresh brings', () => {
  // The answer is compared with toMatchObject, so a row of the table names the fields it cares
  // about, and others may hold whatever they like.
  it.each(refreshes)('%s', async (_name, exchange, request, answer) => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    expect(await ana.ask(exchange, request)).toMatchObject(answer);
  });

  // Going through keyedValues itself means that a key added there is tested without a new line
  // here.
  it.each(Object.entries(keyedValues))('%s by its number', async (_name, { key, block }) => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    const { value } = await ana.ask(fetchKey, { key });
    const form = block as Block<unknown>;
    // Reading the bytes and writing them again has to give the same bytes. A value that doesn't
    // fit the block of its key, by a field too many or too few, would show up here.
    expect(toBytes(form, fromBytes(form, value))).toEqual(value);
  });

  it('catalogues in the form and the versions that the login names', async () => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    const versions = ana.login.login!.catalogueVersions;
    for (const [name, catalogue] of Object.entries(CatalogueKind)) {
      const { packed } = await ana.ask(fetchCatalogue, { catalogue });
      const bytes = brotliDecompressSync(packed);
      expect(readCatalogue(name as CatalogueName, bytes).length).toBeGreaterThan(1);
      // The first byte of an unpacked catalogue is its version. It has to be the one the login
      // named under the same catalogue number, as the two would otherwise disagree about what is
      // current.
      expect(bytes[0]).toBe(versions[catalogue]);
    }
    // A number without a catalogue gets an answer too, with nothing in it.
    expect(await ana.ask(fetchCatalogue, { catalogue: 99 })).toMatchObject({ packed: new Uint8Array() });
  });
});

describe('what a player sets stays', () => {
  it('also when an older client knows fewer options', async () => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    await ana.tell(saveOptions, { options: [true, false, true] });
    // The first three come from the request and the other seven from what was there before. That
    // the sixth and seventh are true shows that options left out aren't saved as false.
    const kept = [true, false, true, false, false, true, true, false, false, false];
    expect(await ana.ask(fetchOptions, {})).toMatchObject({ options: kept });
    expect(await ana.ask(setAvailability, { available: false })).toMatchObject({ status: DeedStatus.done });
    // A new player starts with availability 1, as the table above expects, so 0 comes from the
    // change.
    expect(await ana.ask(fetchParty, {})).toMatchObject({ own: { availability: 0 } });
  });

  it('such as what the villagers have explained', async () => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    // Places count from 1 to 18 and answer with status 0; 0 and 19 lie just outside and are turned
    // down with status 1.
    for (const [place, status] of [
      [16, 0],
      [16, 0],
      [1, 0],
      [0, 1],
      [19, 1],
    ] as const) {
      expect(await ana.ask(advanceTutorial, { place })).toMatchObject({ status });
    }
    // Place 16 is kept at index 15 and was told twice, so it holds 2; place 1 is kept at index 0
    // and holds 1. The two that were turned down leave no trace among the eighteen numbers.
    expect(ana.character.tutorialData).toEqual([1, ...Array(14).fill(0), 2, 0, 0]);
    expect(await ana.ask(resetTutorial, {})).toMatchObject({ status: DeedStatus.done });
    expect(ana.character.tutorialData).toEqual(Array(18).fill(0));
  });

  // The mode picks the field and the place picks the entry in it. In mode 0, place 4 is the floor
  // at index 4 and 100 is the Grand Dungeon, while 50 is neither and changes nothing. In mode 1,
  // the same 50 is the arena. The last three rows expect zeros, since a request that makes no
  // sense has to leave the presets alone.
  it.each([
    ['a floor alone', { mode: 0, place: 4, set: 2 }, 'dungEquipPresets', { floors: [0, 0, 0, 0, 2, 0, 0, 0] }],
    ['the Grand Dungeon alone', { mode: 0, place: 100, set: 3 }, 'dungEquipPresets', { grandDungeon: 3 }],
    ['the arena', { mode: 1, place: 50, set: 1 }, 'multiEquipPresets', { arena: 1 }],
    ['help', { mode: 2, place: 0, set: 3 }, 'multiEquipPresets', { helpFloors: [3, 0, 0, 0, 0, 0, 0, 0] }],
    ['a set that nobody bought', { mode: 0, place: 0, set: 4 }, 'dungEquipPresets', { floors: Array(8).fill(0) }],
    ['no place', { mode: 0, place: 50, set: 1 }, 'dungEquipPresets', { floors: Array(8).fill(0), grandDungeon: 0 }],
    ['no mode', { mode: 3 as PresetMode, place: 0, set: 1 }, 'multiEquipPresets', { floors: Array(8).fill(0) }],
  ] as const)('the equipment set for %s', async (_name, preset, key, kept) => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    // With 2 here, set 3 is accepted and set 4 is not, which is the border that the table tries
    // from both sides.
    server.game.accountOf(ana.character.player)!.purchaseData.equipmentSets = 2;
    await ana.tell(savePreset, preset);
    expect(ana.character[key]).toMatchObject(kept);
  });
});

describe('time', () => {
  it('charges portals at the end of each period, as far as they go', async () => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    const charges = async () => (await ana.ask(fetchSlotData, { sort: 1, slot: 0 })).charges;
    const { clock } = server.game;
    // Moves to the next start of a day, so that the periods below begin together and the minutes
    // can be counted from zero.
    clock.move(DAY - (clock.now() % DAY));
    ana.character.portals = { at: clock.now(), floors: Array(8).fill(0), grandDungeon: 0 };
    expect(await charges()).toEqual(Array(8).fill(0));
    clock.move(9 * 60_000);
    // A charge comes at the end of a period and not in parts: the third floor still has none after
    // nine minutes and gets its first one after ten.
    expect(await charges()).toEqual([4, 2, 0, 0, 0, 0, 0, 0]);
    clock.move(60_000);
    expect(await charges()).toEqual([5, 2, 1, 0, 0, 0, 0, 0]);
    clock.move(230 * 60_000);
    // By now 240 minutes have passed. The third floor would have had 24 periods of ten minutes,
    // but charges stop at 5. The start of the day is told in seconds, while the clock runs in
    // milliseconds.
    expect(await ana.ask(fetchSlotData, { sort: 1, slot: 0 })).toMatchObject({
      dayStart: Math.floor(clock.now() / DAY) * (DAY / 1000),
      charges: [5, 5, 5, 5, 5, 3, 1, 1],
      grandDungeonCharges: 1,
    });
  });

  it('begins a new day for whoever is there, and for others when they come back', async () => {
    const server = await startTestServer();
    control(server.game, { moveClock: { to: '2040-01-02' } });
    const ana = await TestPlayer.signUp(server, 'Ana');
    const bea = await TestPlayer.signUp(server, 'Bea');
    // Taken while both are connected, in the order they signed up, so the list below reads Ana
    // first and Bea second.
    const accounts = [...server.game.accounts.values()];
    bea.socket.close();
    await bea.closed;
    for (const account of accounts) account.adsWatched = 7;
    control(server.game, { moveClock: { days: 1 } });
    // Ana is connected and gets her new day at once. Bea has left, so her 7 stays until she
    // connects again.
    expect(accounts.map(({ adsWatched }) => adsWatched)).toEqual([0, 7]);
    const changesFor = async (player: TestPlayer) => {
      const told = [];
      // Waits for ten messages, one after the other; with fewer, the test wouldn't get any
      // further. Joined into text, the bytes of the requests are easy to compare.
      for (let i = 0; i < 10; i++) told.push((await player.next(pushKeyChanged)).request.join());
      return told;
    };
    const told = await changesFor(ana);
    expect(told).toContain(fetchAdCounters.request.encode({}).join());
    expect(told).toContain(fetchRewardState.request.encode({}).join());
    expect(told).toContain('133,1,0');
    // Connecting with the id and code from her first login brings Bea back to the same account
    // instead of a new one.
    const { secureId: sID, secureCode: sSec } = bea.login.login!;
    const back = await TestPlayer.connect(server, { sID, sSec });
    expect(await back.ask(fetchAdCounters, {})).toMatchObject({ watched: 0 });
    // Whoever comes back late is told the same changes in the same order as whoever was there.
    expect(await changesFor(back)).toEqual(told);
  });

  it('begins a new day for everybody but one whose account is damaged', async () => {
    const server = await startTestServer();
    const [ana, bea] = [await TestPlayer.signUp(server, 'Ana'), await TestPlayer.signUp(server, 'Bea')];
    const [anas, beas] = [ana, bea].map(({ character }) => server.game.accountOf(character.player)!);
    const fail = () => {
      throw new Error('There is something wrong with it');
    };
    // Reading works and writing throws, so the reset of this field fails for Ana's account in the
    // midst of the new day.
    Object.defineProperty(anas, 'adsWatched', { get: () => 7, set: fail, enumerable: true });
    // The second round shows that a failure on one day doesn't keep the next day from beginning
    // for Bea.
    for (let day = 0; day < 2; day++) {
      beas!.adsWatched = 7;
      control(server.game, { moveClock: { days: 1 } });
      expect(beas!.adsWatched).toBe(0);
    }
  });

  it('keeps a lent hero for a week after enough fights with it', async () => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    const [often, seldom] = (await ana.ask(fetchArenaWeek, {})).inRotation;
    // Twenty fights are what fightsToKeep asks for, so one hero just reaches it and the other
    // misses it by one.
    const fights = [
      { hero: often!, fights: 20, badges: 1 },
      { hero: seldom!, fights: 19, badges: 1 },
    ];
    ana.character.arenaHeroes = fights;
    const week = await ana.ask(fetchArenaWeek, {});
    expect(week.heroes).toEqual(fights);
    // Goes to the first day of the next week from whatever day it is: on day 2 that takes 5 days.
    control(server.game, { moveClock: { days: 7 - week.day } });
    expect(await ana.ask(fetchArenaWeek, {})).toMatchObject({ day: 0, kept: [often], heroes: [] });
    control(server.game, { moveClock: { days: 7 } });
    // The hero was kept for one week. Without new fights, nothing carries it into another.
    expect(await ana.ask(fetchArenaWeek, {})).toMatchObject({ kept: [] });
  });
});
