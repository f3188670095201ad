/*
 * Plays the handlers for slots, resets, merges and deletion against a running test server. Each
 * test starts its own server, signs up guests with one extra slot, sends requests through them and
 * then checks the replies as well as the account objects that the server holds. Later logins reuse
 * the codes from the first one, which shows what a returning client meets. Time is moved with
 * `control`, so days pass at once.
 */
import { describe, expect, it } from 'vitest';
import { Events } from '../../protocol/catalogues/records.ts';
import {
  CharacterStatus,
  createCharacter,
  DeletionMark,
  deleteCharacter,
  fetchCharacters,
  getMergeCode,
  mergeCharacter,
  resetCharacter,
  switchSlot,
  toggleDeletion,
} from '../../protocol/messages/accounts.ts';
import { LoginStatus } from '../../protocol/messages/login.ts';
import { setQueues } from '../../protocol/messages/party.ts';
import { ChestStatus, fetchChestSkins, openChest, TokenOffer, tradeTokens } from '../../protocol/messages/shop.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer, type TestServer } from '../testing/testServer.ts';

/**
 * A request that succeeds as it stands for a guest from `anaOf`. Tests override one field at a
 * time, so a refusal comes from that field.
 */
const wanted = { slot: 1, path: 1, colour: 0xff445566, name: 'Second' };

/** A guest with a second slot. */
const anaOf = async (server: TestServer) => {
  const ana = await TestPlayer.signUp(server, 'Ana');
  const account = server.game.accountOf(ana.character.player)!;
  // A slot is owned when its number is at most this count, so slots 0 and 1 are usable and slot 2
  // is not.
  account.purchaseData.characterSlots = 1;
  return { ana, account };
};
/**
 * The codes of the first login, under the names that the login query uses for a known device.
 */
const again = ({ login: { login } }: TestPlayer) => ({ sID: login!.secureId, sSec: login!.secureCode });

describe('characters', () => {
  it('are made, played and deleted in their slots', async () => {
    const server = await startTestServer();
    const { ana, account } = await anaOf(server);
    const statusOf = async (change: Partial<typeof wanted>) =>
      (await ana.ask(createCharacter, { ...wanted, ...change })).status;
    // Slot 0 belongs to the main character and 9 lies past the last place, so both are refused
    // with 1. Slot 2 exists but is more than the one extra slot, which gives 2.
    expect([await statusOf({ slot: 0 }), await statusOf({ slot: 9 }), await statusOf({ slot: 2 })]).toEqual([1, 1, 2]);
    // Slot 1 is free and owned here, so these refusals come from the check of the name and the
    // path.
    expect([await statusOf({ name: 'no spaces' }), await statusOf({ path: 3 })]).toEqual([1, 1]);
    const { status, player } = await ana.ask(createCharacter, wanted);
    expect(status).toBe(CharacterStatus.done);
    // The same request again finds the slot filled by the first one.
    expect(await statusOf({})).toBe(CharacterStatus.wrongSlot);
    const { slots } = await ana.ask(fetchCharacters, {});
    expect(slots.map((slot) => slot.player)).toEqual([ana.login.login!.player, player, 0, 0, 0, 0, 0, 0, 0]);

    expect(await ana.ask(switchSlot, { slot: 2 })).toMatchObject({ status: CharacterStatus.refused });
    expect(await ana.ask(switchSlot, { slot: 1 })).toMatchObject({ status: CharacterStatus.done, slot: 1, player });
    // The slot is kept in the account, so a new connection starts with the character switched to,
    // while `mainPlayer` still names the one in slot 0.
    const second = await TestPlayer.connect(server, again(ana));
    expect(second.login.login).toMatchObject({ slot: 1, player, mainPlayer: ana.login.login!.player });

    // The id has to match whoever lives in the slot, so a client with an outdated list can't
    // delete somebody else.
    expect(await second.ask(deleteCharacter, { slot: 1, player: 5 })).toMatchObject({
      status: CharacterStatus.slotNotOwned,
    });
    // One worn item is enough to refuse the deletion. Item 0 stands for an empty place further
    // down.
    second.character.dungEquipSet[0]![3] = { item: 4, level: 0 };
    expect(await second.ask(deleteCharacter, { slot: 1, player: player! })).toMatchObject({
      status: CharacterStatus.refused,
    });
    second.character.dungEquipSet[0]![3] = { item: 0, level: 0 };
    expect(await second.ask(deleteCharacter, { slot: 1, player: player! })).toMatchObject({
      status: CharacterStatus.done,
    });
    expect(account.characters[1]).toBeNull();
    // Somebody who is gone would stop the match queue for everybody.
    await second.ask(setQueues, { queues: [{ place: 0, preset: 0 }], helpQueues: [] });
    // Deleting the slot in play set the account back to slot 0, so the request queues the main
    // character and the deleted id is not among those who wait.
    expect(server.game.standings.whoever('waitsAt', 0)).toEqual([ana.login.login!.player]);
    expect((await TestPlayer.connect(server, again(ana))).login.login).toMatchObject({ slot: 0 });
  });

  it('start anew, the main character with the whole account and only when it is alone', async () => {
    const server = await startTestServer();
    const { ana, account } = await anaOf(server);
    const { player } = ana.character;
    await ana.ask(createCharacter, wanted);
    // Slot 1 is still filled, and a reset of slot 0 would wipe the account around it.
    expect(await ana.ask(resetCharacter, { ...wanted, slot: 0 })).toMatchObject({ status: CharacterStatus.wrongSlot });
    control(server.game, { give: { level: 30 } });
    // Two different levels show which character started anew: 30 stays in slot 0, and 9 becomes 1.
    account.characters[1]!.basicData.level = 9;
    expect(await ana.ask(resetCharacter, wanted)).toMatchObject({ status: CharacterStatus.done });
    expect(account.characters.map((character) => character?.basicData.level).slice(0, 2)).toEqual([30, 1]);

    // Emptied directly, which leaves the main character alone and so allows its reset.
    account.characters[1] = null;
    expect(await ana.ask(resetCharacter, { ...wanted, slot: 0 })).toMatchObject({ status: CharacterStatus.done });
    // `anaOf` had set 1; the fresh account is back at 0.
    expect(account.purchaseData.characterSlots).toBe(0);
    // The old codes still work because the reset keeps the devices.
    const back = await TestPlayer.connect(server, again(ana));
    expect(back.login.login!.player).not.toBe(player);
    // The name is only searched for "Second", since a guest's name gets digits after it.
    expect(back.character.basicData).toMatchObject({ level: 1, skin: 2, name: expect.stringContaining('Second') });
  });

  it('move to another account with a code that is good once', async () => {
    const server = await startTestServer();
    const { ana, account } = await anaOf(server);
    const { ana: bea, account: beas } = await anaOf(server);
    const { player, basicData } = bea.character;
    beas.skins.push(30);
    // Both kinds of shards get a different number, so the end of the test can tell which of them
    // came along.
    beas.purchaseData = { ...beas.purchaseData, linkedShards: 50, unlinkedShards: 70, beastMaster: true };
    const { code } = await bea.ask(getMergeCode, {});
    const merge = async (name: string, given: string) =>
      (await ana.ask(mergeCharacter, { slot: 1, name, code: given })).status;
    expect(await merge('Nobody', code!)).toBe(10);
    // A known name with a wrong code gives 5, where the unknown name above gave 10.
    expect(await merge(basicData.name, 'guessed')).toBe(5);
    // Level 2 against Ana's 1 is too high. The refusal doesn't use up the code, so it works below
    // once Ana has level 2 as well: equal levels pass.
    basicData.level = 2;
    expect(await merge(basicData.name, code!)).toBe(6);
    ana.character.basicData.level = 2;
    // Names are compared by their key, so upper case finds the same account.
    expect(await merge(basicData.name.toUpperCase(), code!)).toBe(0);
    await bea.closed;
    // The merge erased Bea's account, and her devices and the code went with it.
    expect((await TestPlayer.connect(server, again(bea))).login.status).toBe(LoginStatus.unknownCredentials);
    expect(account.characters[1]!.player).toBe(player);
    expect(account.skins).toEqual([30]);
    // Of Bea's 50 and 70 shards only the 70 unlinked ones arrive.
    expect(account.purchaseData).toMatchObject({ linkedShards: 0, unlinkedShards: 70, beastMaster: true });
  });

  it('bring closed chests along, and what was paid for them', async () => {
    const server = await startTestServer();
    const { ana, account } = await anaOf(server);
    const { ana: bea } = await anaOf(server);
    const item = 69;
    const trade = async (player: TestPlayer, to: string) => {
      control(server.game, { moveClock: { to }, eventToken: { player: player.character.player, count: 40 } });
      await player.ask(tradeTokens, { event: Events.halloween, item, option: TokenOffer.free });
    };
    // Bea trades a year before Ana, so the clock only moves forward and her chest is the older one
    // when the merge sorts them by age.
    await trade(bea, '2027-10-20');
    await trade(ana, '2028-10-20');
    const { code } = await bea.ask(getMergeCode, {});
    await ana.ask(mergeCharacter, { slot: 1, name: bea.character.basicData.name, code: code! });
    expect(account.purchaseData.chests).toEqual([item, item]);

    // The tokens of last year are worth nothing any more, so they are what the last skin costs.
    account.skins = (await ana.ask(fetchChestSkins, { item })).skins.slice(1);
    // One skin is missing, so one opening completes the collection. After it no chest is left to
    // open, and the account ends with 40 tokens and no shards.
    expect(await ana.ask(openChest, { item })).toMatchObject({ status: ChestStatus.opened });
    expect(await ana.ask(openChest, { item })).toMatchObject({ status: ChestStatus.empty });
    expect(account).toMatchObject({ eventTokens: { tokens: 40 }, purchaseData: { linkedShards: 0, chests: [] } });
  });

  it('stay when a merge code is guessed or too old', async () => {
    const server = await startTestServer();
    const { ana } = await anaOf(server);
    const { ana: bea } = await anaOf(server);
    const { ana: cia } = await anaOf(server);
    const { name } = bea.character.basicData;
    const { code, seconds } = await bea.ask(getMergeCode, {});
    const merge = async (given: string, by = ana) =>
      (await by.ask(mergeCharacter, { slot: 1, name, code: given })).status;
    // Each wrong code counts against the character that tries. After five of them even the right
    // code gets 1, a refusal before the code is looked at.
    for (let i = 0; i < 5; i++) expect(await merge(`guess ${i}`)).toBe(5);
    expect(await merge(code!)).toBe(1);
    // Nobody else has to wait for that.
    expect(await merge('mistyped', cia)).toBe(5);
    // One second past the end of the code. The answer is 5 and no longer 1, so the wait for
    // guessing is over too, but the code has run out.
    control(server.game, { moveClock: { seconds: seconds! + 1 } });
    expect(await merge(code!)).toBe(5);
  });
});

describe('an account that is to be deleted', () => {
  it('goes after three days, unless its owner comes back', async () => {
    const server = await startTestServer();
    const { ana } = await anaOf(server);
    const { ana: bea } = await anaOf(server);
    for (const player of [ana, bea]) {
      expect(await player.ask(toggleDeletion, {})).toMatchObject({ marked: 1 });
      // Asked again within five seconds, this counts as the same request: the mark stays on
      // instead of being taken off.
      expect(await player.ask(toggleDeletion, {})).toMatchObject({ marked: 1 });
    }
    control(server.game, { moveClock: { days: 2 } });
    expect((await TestPlayer.connect(server, again(ana))).login.status).toBe(LoginStatus.loggedIn);
    // Two days and one make three, and the moment itself already counts as due.
    control(server.game, { moveClock: { days: 1 } });
    expect((await TestPlayer.connect(server, again(bea))).login.status).toBe(LoginStatus.unknownCredentials);
    // Ana's login on the second day took her mark away, so hers is the account that remains.
    expect(server.game.accounts.size).toBe(1);
  });

  it('goes also when the first answer got lost, and the login after that took the mark away', async () => {
    const server = await startTestServer();
    const { ana } = await anaOf(server);
    await ana.ask(toggleDeletion, {});
    const back = await TestPlayer.connect(server, again(ana));
    // Without the reset of `deletionToggled` at login this would pass for a repeat and be answered
    // with "off".
    expect(await back.ask(toggleDeletion, {})).toMatchObject({ marked: DeletionMark.on });
  });

  it('goes while somebody plays it, who is sent away', async () => {
    const server = await startTestServer();
    const { ana } = await anaOf(server);
    await ana.ask(toggleDeletion, {});
    // Queued on purpose: the end of the test checks that the erased player no longer waits there.
    await ana.ask(setQueues, { queues: [{ place: 0, preset: 0 }], helpQueues: [] });
    control(server.game, { moveClock: { days: 4 } });
    expect(await ana.closed).toBe(1000);
    expect(server.game.accounts.size).toBe(0);
    expect(server.game.standings.isQueued(ana.login.login!.player)).toBe(false);
  });
});
