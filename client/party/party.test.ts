/*
 * Drives the party code against a fake server and a fake clock. A test first sets what the server
 * will answer, then pushes a message or calls an action, moves the clock with pass, and checks
 * what the server received, which dialog or remark is shown and what the store holds. Time stands
 * still between those steps, so waits such as the settling of the own status or the end of an
 * invitation are crossed by exact amounts. Actions that wait for a dialog are started without
 * await, because the test itself must answer the dialog before they can finish.
 */
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { DeedStatus } from '../../protocol/exchange.ts';
import {
  acceptInvitation,
  answerInvitation,
  answerReadyCheck,
  fetchConnected,
  InviteStatus,
  invitePlayer,
  pushInvitation,
  pushMemberJoined,
  pushMemberReady,
  pushReadyCheck,
  pushSlotEmptied,
  QueueStatus,
  setAvailability,
  setQueues,
} from '../../protocol/messages/party.ts';
import { FollowResult, findPlayer, suggestPlayers, toggleFollow } from '../../protocol/messages/players.ts';
import { fetchParty } from '../../protocol/messages/refresh.ts';
import { MemberState, PlayerStatus } from '../../rules/enumerations.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { partyNotified } from '../app/gameNotifications.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { closeOverlaySlot } from '../app/overlays.ts';
import { sidePanel } from '../app/sidePanel.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { pause } from '../platform/pause.ts';
import { ana, answerAboutPlayers } from '../players/fakePlayers.ts';
import { toggleFollowPlayer } from '../players/following.ts';
import { dataStore } from '../store/dataStore.ts';
import { newPartyMember } from '../store/keys.ts';
import { setDisplayRows } from '../store/playerRows.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import type { Party } from '../store/values.ts';
import { showConnectedPlayers } from './connectedPlayers.ts';
import { fellowsInOrder } from './fellows.ts';
import { inviteToParty } from './invitations.ts';
import { changeOwnStatus } from './ownStatus.ts';
import { followParty } from './partyPushes.ts';
import { partyState } from './partyState.ts';
import { playerSearch, showProfile, submitName, typeName } from './playerSearch.ts';
import { updateQueues } from './queues.ts';

// Called once, outside beforeEach. Another call would start a second reaction in tellPartyNews,
// and the same arrival would be told twice.
followParty();

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  answerAboutPlayers(server);
  serverHas({});
  await pass(10);
  // Availability 1 is the ground on which the tests stand: a first tap on the own place then
  // switches to 0. The other own fields and both places stay as they are.
  await dataStore.update('partyStatus', ({ own, members }) => ({ own: { ...own, availability: 1 }, members }));
});

/**
 * The asynchronous variant also lets promise callbacks run between timers, so a mere pass(10) is
 * enough for a push to go through its handlers.
 */
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);
/** Taps the dialog's button, or beside it. The first moments don't count. */
const decide = async (answer: boolean): Promise<string | undefined> => {
  await pass(1_600);
  // The dialog is held on to before the answer, since the answer may clear it or bring the next
  // one, and its title is still needed below. Without a dialog the result is undefined, so a
  // comparison with a title fails plainly.
  const { shown } = dialogs;
  shown?.answer(answer);
  await pass(10);
  return shown?.question.title;
};
const said = () => npcMessages.shown?.text;

const look = { pick: { hero: 0, skin: 0 }, finalPath: 0, skin: 1, colour: 0xff000000 };
/** What a refresh of the party brings. */
const serverHas = ({ member, other, queues = [] }: { member?: number; other?: number; queues?: number[] }): void =>
  server.answer(fetchParty, {
    own: { availability: 1, queues },
    match: 0,
    helpQueues: [],
    pick: { hero: 0, skin: 0 },
    members: [member, other].map((player) =>
      player ? { state: 2, member: { player, presence: { availability: 1, queues: [] }, ...look } } : { state: 0 },
    ),
  });
/**
 * Only builds the value, with the player in the first place and the second place untouched; the
 * caller has to store it.
 */
const partyWith = (player: number, state: MemberState = MemberState.member): Party => {
  const { own, members } = dataStore.read('partyStatus');
  return { own, members: [{ ...newPartyMember(), state, playerId: player }, members[1]] };
};

describe('an invitation', () => {
  it.each(['', ', also by somebody whom the player has invited'])('leads into the party%s', async (isCrossed) => {
    // In the crossed case the first place already holds 258 as invited. The last check then also
    // shows that accepting turns this place into the member's, and doesn't leave the invitation
    // there.
    if (isCrossed) await dataStore.set('partyStatus', partyWith(258, MemberState.invited));
    server.answer(acceptInvitation, { result: 0 });
    serverHas({ member: 258 });
    server.push(pushInvitation, { inviter: 258, row: ana });
    expect(await decide(true)).toBe('Party Invite');
    // The order counts as well: the message with 0 goes out before the one with 1, both for the
    // same inviter.
    expect(server.received(answerInvitation)).toEqual([
      { answer: 0, inviter: 258 },
      { answer: 1, inviter: 258 },
    ]);
    expect(said()).toMatch(/^Welcome to Ana.*'s party!$/);
    expect(dataStore.read('partyStatus').members[0].playerId).toBe(258);
  });

  it('is over when its time is, and many of them are too many', async () => {
    // Nobody taps for 25.1 seconds, which is longer than an invitation lasts. Each of the two then
    // sends answer 2 by itself, the same one that a refusal by tap sends.
    for (const inviter of [5, 6]) {
      server.push(pushInvitation, { inviter, row: ana });
      await pass(25_100);
    }
    expect(server.received(answerInvitation).filter(({ answer }) => answer === 2)).toHaveLength(2);
    server.answer(setAvailability, { status: DeedStatus.done });
    expect(await decide(true)).toBe('Change Availability');
    // The switch waits 350 milliseconds for further taps before it is sent, so the request is
    // there only after this pass.
    await pass(400);
    expect(server.received(setAvailability.request)).toEqual([{ available: false }]);
    // With the availability now off, one more invitation must not even raise a dialog.
    server.push(pushInvitation, { inviter: 7, row: ana });
    await pass(10);
    expect(dialogs.shown).toBeUndefined();
  });

  it.each([
    ['', []],
    [', also for somebody who has invited others', ['Cancel Invitation']],
  ])('a second is too many, and after one "Turn Off" there are none, not even those in line%s', async (_, asked) => {
    // A pending invitation of the player's own makes farewells ask "Cancel Invitation" before the
    // status may change, hence the one extra title.
    if (asked.length > 0) await dataStore.set('partyStatus', partyWith(258, MemberState.invited));
    server.answer(setAvailability, { status: DeedStatus.done });
    const titles: (string | undefined)[] = [];
    for (let inviter = 100; inviter < 130; inviter++) {
      // Two come in each round, numbered 100 to 129 and 200 to 229, so no inviter repeats and
      // there is a line of invitations behind the one shown.
      for (const one of [inviter, inviter + 100]) server.push(pushInvitation, { inviter: one, row: ana });
      await pass(1_600);
      const { shown } = dialogs;
      // Refuses invitations and agrees to whatever else is asked. When no dialog is shown, the
      // optional call skips its argument too, so reading the title can't fail.
      shown?.answer(shown.question.title !== 'Party Invite');
      titles.push(shown?.question.title);
    }
    const last = titles.findLastIndex((title) => title !== undefined);
    const refused = titles.filter((title) => title === 'Party Invite').length;
    // Refusals must all come first. If the titles are three invitations, "Change Availability" and
    // then nothing, refused is 3 and last is 3, and the slice holds just that one question. An
    // invitation shown after it, or a gap between the questions, would make the comparison fail.
    expect(titles.slice(refused, last + 1)).toEqual(['Change Availability', ...asked]);
    expect(refused).toBeLessThan(10);
    // Only the invitations that were shown and refused send answer 2; those still in line when the
    // player turns them off send none.
    expect(server.received(answerInvitation).filter(({ answer }) => answer === 2)).toHaveLength(refused);
    expect(server.received(setAvailability.request)).toEqual([{ available: false }]);
    expect(partyState.availability).toBe(0);
  });

  it('that comes again after a lost connection gets the same answer', async () => {
    server.push(pushInvitation, { inviter: 9, row: ana });
    await decide(false);
    // The encoded message starts with its kind, which a notification lacks. takeNotified puts it
    // back, so it has to be cut off here.
    const data = pushInvitation.encode({ inviter: 9, row: ana }).slice(1);
    // An expiry above zero gives the question an end time. With that, askForParty repeats an
    // answer given in the last 30 seconds and shows no dialog, so the server gets a second answer
    // 2.
    partyNotified.announce({ data, sentAt: Date.now(), expiry: 20_000 });
    await pass(10);
    expect(dialogs.shown).toBeUndefined();
    expect(server.received(answerInvitation).filter(({ answer }) => answer === 2)).toHaveLength(2);
  });
});

describe('the party', () => {
  it('is told who comes, goes and gets ready', async () => {
    // A member who joins sets off a refresh of the party. If the server still had an empty party
    // then, the refresh would remove Ana again and the remark would be that she left.
    serverHas({ member: 258 });
    server.push(pushMemberJoined, { slot: 1, player: 258, row: ana });
    await pass(10);
    expect(said()).toBe('Ana joined your party!');
    // Lets the remark run out, so that the next check can't see an old one.
    await pass(6_000);
    server.push(pushMemberReady, { player: 258, queues: [3, 4], pick: { hero: 0, skin: 0 } });
    await pass(10);
    expect(said()).toBe('Ana is ready on 2 Floors');
    await pass(6_000);
    // Fewer queues than before are stored without a word; only a rise in their number is worth a
    // remark.
    server.push(pushMemberReady, { player: 258, queues: [], pick: { hero: 0, skin: 0 } });
    await pass(10);
    expect(said()).toBeUndefined();
    server.push(pushSlotEmptied, { player: 258 });
    await pass(10);
    expect(said()).toBe('Ana left your party.');
  });

  it('is told of everybody who comes, though the Lobby Girl still speaks', async () => {
    serverHas({ member: 258, other: 259 });
    server.push(pushMemberJoined, { slot: 1, player: 258, row: ana });
    server.push(pushMemberJoined, { slot: 2, player: 259, row: { ...ana, name: 'Bea' } });
    await pass(10);
    expect(said()).toBe('Ana joined your party!');
    // Bea's remark came while Ana's was shown. It waits, for up to 15 seconds, and follows once
    // the first one is over.
    await pass(5_400);
    expect(said()).toBe('Bea joined your party!');
  });

  it('finds out after a break what nobody could tell it', async () => {
    await setDisplayRows([[258, ana]]);
    // Going from free to invited earns no remark, so what is said below comes from the refresh
    // alone, which finds the place free again.
    await dataStore.set('partyStatus', partyWith(258, MemberState.invited));
    serverHas({});
    await storeRefresh('partyStatus');
    await pass(10);
    expect(said()).toBe('Ana refused your invitation.');
  });

  it('is left after a question, and then there is nothing to tell', async () => {
    serverHas({ member: 258 });
    await storeRefresh('partyStatus');
    // The refresh made Ana a new member and so had her announced. That remark must be gone before
    // the silence at the end can mean anything.
    await pass(6_000);
    server.answer(setAvailability, { status: DeedStatus.done });
    changeOwnStatus();
    expect(await decide(true)).toBe('Leave Party');
    // Leaving sends the present availability again, since any change of the own status ends the
    // party. The player stays available, and no settling time applies.
    expect(server.received(setAvailability.request)).toEqual([{ available: true }]);
    expect(dataStore.read('partyStatus').members[0].state).toBe(MemberState.free);
    expect(said()).toBeUndefined();
  });
});

it('two quick taps on the own place send the last one alone', async () => {
  server.answer(setAvailability, { status: DeedStatus.done });
  changeOwnStatus();
  // 200 milliseconds is within the settling time of 350: the new status shows at once, but nothing
  // is sent. The second tap reads that shown 0 and switches back to 1, and when the first wait
  // ends its switch is no longer the last.
  await pass(200);
  expect(partyState.availability).toBe(0);
  changeOwnStatus();
  await pass(400);
  expect(server.received(setAvailability.request)).toEqual([{ available: true }]);
  expect(partyState.availability).toBe(1);
});

describe('a ready check', () => {
  const ready = { mode: 0, keeperHelp: false };

  it.each([
    [true, [0, 3]],
    [false, []],
  ])('answered with %s', async (answer, queues) => {
    serverHas({ queues: [0, 3] });
    await storeRefresh('partyStatus');
    // A minute is longer than the 30 seconds for which askForParty remembers a question.
    await pass(60_000);
    server.push(pushReadyCheck, ready);
    expect(await decide(answer)).toBe('Multiplayer Dungeon');
    expect(server.received(answerReadyCheck)).toEqual([{ ready: answer }]);
    expect(dataStore.read('partyStatus').own.queues).toEqual(queues);
    // Nothing came of it.
    serverHas({ queues: [0] });
    // The server now has only queue 0. After a yes the client fetches this by itself, so [0, 3]
    // becomes [0]; after a no the queues stay empty, which shows that no such refresh came.
    await pass(20_000);
    expect(dataStore.read('partyStatus').own.queues).toEqual(answer ? [0] : []);
  });

  it('whose time is over gets no answer', async () => {
    await pass(60_000);
    server.push(pushReadyCheck, ready);
    await pass(15_100);
    // Unlike an invitation, which sends answer 2 when it runs out, a missed ready check sends
    // nothing.
    expect(server.received(answerReadyCheck)).toEqual([]);
  });
});

describe('queues', () => {
  it('are stored once the server has them', async () => {
    server.answer(setQueues, { status: QueueStatus.stored });
    await updateQueues({ queues: [0, 2], helpQueues: [] });
    expect(server.received(setQueues.request)[0]!.queues).toEqual([
      { place: 0, preset: 0 },
      { place: 2, preset: 0 },
    ]);
    expect(dataStore.read('partyStatus').own.queues).toEqual([0, 2]);
    await updateQueues({ queues: [50], helpQueues: [] });
    expect(said()).toBe('Pick a Hero first!');
  });

  it.each([
    [{ minutes: 0, seconds: 45 }, 'for the next 1 minutes.'],
    [{ minutes: 0, seconds: 30 }, 'for the next 30 seconds.'],
    [{ minutes: 4, seconds: 31 }, 'for the next 5 minutes.'],
    [{ minutes: 0, seconds: 0 }, 'You are currently unable to queue up.'],
  ])('are locked for %j', async (lock, text) => {
    server.answer(setQueues, { status: QueueStatus.locked, lock });
    // Not awaited, because the lock is told in a dialog that is answered only below. From 45
    // seconds on the cases are worded in minutes, rounded up, while 30 seconds stay seconds and a
    // lock of zero names no time.
    updateQueues({ queues: [0], helpQueues: [] });
    await pass(10);
    expect(dialogs.shown?.question.message).toContain(text);
    dialogs.shown?.answer(false);
    await pass(10);
  });
});

it('fellows stand in the order in which they could come', async () => {
  const { offline, busy, available } = PlayerStatus;
  // Seven players but six statuses: player 7 has none and comes last. Player 6 leads as a member
  // of the party, though busy. Then come 5 (available, 0), 4 (busy, 3) and 3 (available, 9), and
  // behind them the offline ones, 5 minutes before 251.
  await dataStore.set('followedList', [1, 2, 3, 4, 5, 6, 7]);
  await dataStore.set('followedAv', [
    { status: offline, minutes: 251 },
    { status: offline, minutes: 5 },
    { status: available, minutes: 9 },
    { status: busy, minutes: 3 },
    { status: available, minutes: 0 },
    { status: busy, minutes: 0 },
  ]);
  await dataStore.set('partyStatus', partyWith(6));
  expect(fellowsInOrder().map(({ player }) => player)).toEqual([6, 5, 4, 3, 2, 1, 7]);
});

it('players are searched once the name is typed', async () => {
  server.answer(suggestPlayers, { players: [{ player: 5, row: ana }] });
  typeName('An');
  // Too short for the search to start, so typing on replaces "An" and the server is asked for
  // "Ana" alone.
  await pass(300);
  typeName('Ana');
  await pass(600);
  expect(server.received(suggestPlayers.request)).toEqual([{ text: 'Ana' }]);
  expect(playerSearch.searchResults).toEqual([5]);
  server.answer(suggestPlayers, { players: [] });
  typeName('Anabel');
  // Submitting a name that the suggestions don't know ends in the remark, without a findPlayer
  // request.
  submitName();
  await pass(600);
  expect(said()).toBe("I couldn't find anyone going by that name");
  expect(server.received(findPlayer.request)).toEqual([]);
  typeName('');
  expect(playerSearch.searchResults).toEqual([]);
});

it('who was found by name and is followed now can be invited, since the search makes way', async () => {
  vi.stubGlobal('document', {});
  // Takes the stub away even when a check fails, so later tests don't inherit it.
  onTestFinished(() => void vi.unstubAllGlobals());
  server.answer(suggestPlayers, { players: [{ player: 5, row: ana }] });
  typeName('Ana');
  await pass(600);
  showProfile(5);
  closeOverlaySlot();
  await pass(10);
  // Closing the profile of somebody who isn't followed keeps the search as it was.
  expect(playerSearch.searchResults).toEqual([5]);
  server.answer(toggleFollow, async () => {
    await pause(500);
    return { result: FollowResult.followed };
  });
  showProfile(5);
  toggleFollowPlayer(5);
  await pass(100);
  // Closed 100 milliseconds after the tap, while the server needs 500 to confirm. The search is
  // cleared already, without waiting for it.
  closeOverlaySlot();
  expect(playerSearch).toMatchObject({ searchField: '', searchResults: [] });
  typeName('Bea');
  // Brings the time since the tap to 550 milliseconds, past the server's answer. That late answer
  // must not clear the name typed meanwhile.
  await pass(450);
  expect(dataStore.read('followedList')).toEqual([5]);
  expect(playerSearch.searchField).toBe('Bea');
});

it('somebody is invited once they can come', async () => {
  const invite = (status: PlayerStatus) => inviteToParty({ player: 258, status, minutes: 12 });
  // Can be awaited, as an unavailable player gets a remark and no dialog; the call below waits for
  // one.
  await invite(PlayerStatus.unavailable);
  expect(said()).toBe('This adventurer is not available.');
  server.answer(invitePlayer, { status: InviteStatus.done });
  invite(PlayerStatus.available);
  await pass(10);
  expect(dialogs.shown?.question.message).toContain('last seen 12 minutes ago');
  await decide(true);
  expect(server.received(invitePlayer.request)).toEqual([{ slot: 0, player: 258 }]);
});

it('who is at a floor is asked now and then', async () => {
  server.answer(fetchConnected, {
    players: [
      { player: 1, minutes: 0, status: 3 },
      { player: 5, minutes: 0, status: 2 },
    ],
  });
  await showConnectedPlayers(2);
  await showConnectedPlayers(2);
  expect(sidePanel.open?.name).toBe('connectedPlayers');
  expect(dataStore.read('connPlayers')[2]).toBe(2);
  await pass(5_000);
  await showConnectedPlayers(2);
  // Three calls make two requests, as the second came right after the first.
  expect(server.received(fetchConnected.request)).toHaveLength(2);
});
