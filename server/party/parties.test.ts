/*
 * Plays parties, queues, villagers, friendly matches and lost connections through a running test
 * server, mostly with the messages that clients send. Ana, Bea and Cora sign up anew before each
 * test; they ask or tell the server something, then wait for what it pushes to them. Time passes
 * only when a test moves the server's clock, so limits are tried to the second. Where messages
 * can't show or bring about a situation, tests read or change the state of the game directly. Many
 * steps depend on those before them, since a push has to be taken before the answer to it makes
 * sense.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { CharacterStatus, createCharacter, resetCharacter, switchSlot } from '../../protocol/messages/accounts.ts';
import { logout } from '../../protocol/messages/login.ts';
import { pushNotification } from '../../protocol/messages/notices.ts';
import {
  acceptInvitation,
  answerFriendlyMatch,
  answerInvitation,
  answerReadyCheck,
  ChallengeStatus,
  challengePlayer,
  fetchConnected,
  InvitationAnswer,
  InviteStatus,
  invitePlayer,
  pushFriendlyMatch,
  pushInvitation,
  pushMemberJoined,
  pushMemberReady,
  pushReadyCheck,
  pushReadyCheckOver,
  pushSlotEmptied,
  QueueStatus,
  setAvailability,
  setQueues,
} from '../../protocol/messages/party.ts';
import { leaveFight, playAgain } from '../../protocol/messages/partyFight.ts';
import { blockPlayer, findPlayer, suggestPlayers } from '../../protocol/messages/players.ts';
import { fetchParty } from '../../protocol/messages/refresh.ts';
import { FightMode, PlayerStatus } from '../../rules/enumerations.ts';
import { ARENA, GRAND_DUNGEON } from '../../rules/numbers.ts';
import { openAccount } from '../accounts/signUp.ts';
import { arenaRankOf } from '../arena/standing.ts';
import { runningFightOf } from '../fight/party/runningFights.ts';
import { playerOf } from '../players/players.ts';
import { presentByPlace, whereaboutsOf } from '../players/presence.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer, type TestServer } from '../testing/testServer.ts';
import { join as bringAlong } from './members.ts';
import { countRefusal } from './refusals.ts';

const { accepted, declined } = InvitationAnswer;
const accept = { answer: accepted };

let server: TestServer;
let ana: TestPlayer;
let bea: TestPlayer;
let cora: TestPlayer;
// Tests remove villagers, change levels and put new connections in place of the old, so none of
// them can share a server with the next. The three sign up one after another, in this order.
beforeEach(async () => {
  server = await startTestServer();
  [ana, bea, cora] = [await newPlayer('Ana'), await newPlayer('Bea'), await newPlayer('Cora')];
});

const newPlayer = async (name: string, level = 30): Promise<TestPlayer> => {
  const player = await TestPlayer.signUp(server, name);
  // The level can be given only after signing up, since the player's number is not known before.
  control(server.game, { give: { player: player.character.player, level } });
  return player;
};
const idOf = ({ character }: TestPlayer): number => character.player;
/**
 * Whatever falls due on the way has happened when this returns. Tests rely on that and look at the
 * state of the game right after it, without waiting.
 */
const pass = (seconds: number) => control(server.game, { moveClock: { seconds } });

/**
 * Slots count from 0 here, while pushMemberJoined counts them from 1.
 */
const invite = (by: TestPlayer, slot: number, player: number) => by.ask(invitePlayer, { slot, player });
/**
 * Goes the whole way from invitation to acceptance and returns the newcomer's answer, where result
 * 0 means that they are in. To bring villagers along without asking them, tests use bringAlong
 * instead.
 */
const join = async (by: TestPlayer, slot: number, other: TestPlayer) => {
  await invite(by, slot, idOf(other));
  return other.ask(acceptInvitation, { ...accept, inviter: idOf(by) });
};
/**
 * The order of the places is kept. Called without any place, it sends empty lists, which is how a
 * player stops waiting.
 */
const queue = (player: TestPlayer, ...places: number[]) =>
  player.ask(setQueues, { queues: places.map((place) => ({ place, preset: 0 })), helpQueues: [] });
const sayReady = (player: TestPlayer, ready: boolean) => player.tell(answerReadyCheck, { ready });

/** Who is in the other places, with their queues, and the own ones. */
const partySeenBy = async (player: TestPlayer) => {
  // The own queues come first, then one entry for each of the two other places, in the order of
  // the player's own view. Two members of one party may see the same people at different places.
  const { own, members } = await player.ask(fetchParty, {});
  return [own.queues, ...members.map(({ state, member }) => [state, member?.player, member?.presence.queues])];
};
/**
 * State 0 is a free place, 1 one that is offered to somebody, and 2 one with a member.
 */
const free = [0, undefined, undefined];

const cut = async (player: TestPlayer): Promise<void> => {
  // Terminating sends no farewell, so the server learns of it a little later. Without the wait
  // below, a test could go on while the player still counts as connected.
  player.socket.terminate();
  await vi.waitFor(() => expect(server.game.plays(player.character)).toBe(false));
};
/** On a new connection, with the codes of the first one. */
const comeBack = async (player: TestPlayer): Promise<TestPlayer> => {
  const { secureId: sID, secureCode: sSec } = player.login.login!;
  const back = await TestPlayer.connect(server, { sID, sSec });
  // The new connection keeps the old codes as its own, so that somebody can come back several
  // times in one test. Callers have to go on with the player returned here.
  Object.assign(back.login.login!, { secureId: sID, secureCode: sSec });
  return back;
};
const fightOf = (player: TestPlayer) => runningFightOf(server.game, idOf(player));

describe('parties', () => {
  it('are the same for all their members, and go on without one who leaves', async () => {
    await invite(ana, 1, idOf(bea));
    // Whoever got no answer asks again.
    expect(await invite(ana, 1, idOf(bea))).toMatchObject({ status: InviteStatus.done });
    expect(await bea.next(pushInvitation)).toMatchObject({ inviter: idOf(ana), row: { level: 30 } });
    // Slot 1 was asked for, so the first place stays free and the second is the one offered.
    expect(await partySeenBy(ana)).toEqual([[], free, [1, idOf(bea), []]]);
    expect(await bea.ask(acceptInvitation, { ...accept, inviter: idOf(ana) })).toMatchObject({ result: 0 });
    expect(await ana.next(pushMemberJoined)).toMatchObject({ slot: 2, player: idOf(bea) });
    // Accepting once more is answered like the first time, and nobody gets a second place.
    expect(await bea.ask(acceptInvitation, { ...accept, inviter: idOf(ana) })).toMatchObject({ result: 0 });

    expect(await join(bea, 1, cora)).toMatchObject({ result: 0 });
    // Bea invited Cora, but Cora sits down with Ana as well, at the first place that is free
    // there: place 0, announced as slot 1.
    expect(await ana.next(pushMemberJoined)).toMatchObject({ slot: 1, player: idOf(cora) });
    expect(await partySeenBy(ana)).toEqual([[], [2, idOf(cora), []], [2, idOf(bea), []]]);
    // Cora's own view fills up in the order in which join goes through the party: the inviter
    // first, then her companions.
    expect(await partySeenBy(cora)).toEqual([[], [2, idOf(bea), []], [2, idOf(ana), []]]);

    // Saying that one is available leaves the party. Bea's place becomes free for the other two,
    // who stay together.
    await bea.ask(setAvailability, { available: true });
    expect(await ana.next(pushSlotEmptied)).toMatchObject({ player: idOf(bea) });
    expect(await partySeenBy(ana)).toEqual([[], [2, idOf(cora), []], free]);
    expect(await partySeenBy(bea)).toEqual([[], free, free]);
  });

  it('give the third place to the first who takes it', async () => {
    const dora = await newPlayer('Dora');
    await join(ana, 0, bea);
    await invite(ana, 1, idOf(cora));
    // Ana and Bea each have one place left and offer it to different people, though their party
    // has room for just one more.
    await invite(bea, 1, idOf(dora));
    expect(await dora.ask(acceptInvitation, { ...accept, inviter: idOf(bea) })).toMatchObject({ result: 0 });
    // Dora needs a place in Ana's view too, and the only one not taken by a member is offered to
    // Cora. That offer lapses, so Cora's yes comes too late and gets result 1.
    expect(await ana.next(pushSlotEmptied)).toMatchObject({ player: idOf(cora) });
    expect(await cora.ask(acceptInvitation, { ...accept, inviter: idOf(ana) })).toMatchObject({ result: 1 });
    expect(await partySeenBy(ana)).toEqual([[], [2, idOf(bea), []], [2, idOf(dora), []]]);
  });

  it('free a place when somebody refuses, says nothing, or is no longer wanted', async () => {
    await invite(ana, 0, idOf(bea));
    await bea.tell(answerInvitation, { answer: declined, inviter: idOf(ana) });
    expect(await ana.next(pushSlotEmptied)).toMatchObject({ player: idOf(bea) });
    await invite(ana, 0, idOf(cora));
    // Half a minute without an answer is enough for an invitation to lapse.
    pass(30);
    expect(await ana.next(pushSlotEmptied)).toMatchObject({ player: idOf(cora) });
    await invite(ana, 0, idOf(bea));
    // Inviting player 0 takes back what was offered at that slot. Doing it again with nothing
    // there is answered in the same way.
    await invite(ana, 0, 0);
    expect(await invite(ana, 0, 0)).toMatchObject({ status: InviteStatus.done });
    expect(await bea.ask(acceptInvitation, { ...accept, inviter: idOf(ana) })).toMatchObject({ result: 1 });
    expect(await partySeenBy(ana)).toEqual([[], free, free]);
  });

  // A row names what is wrong, the status Ana gets, what happens beforehand and whom she invites,
  // Bea if left out. That last one is a function because the table is built before beforeEach has
  // signed anybody up. The many reasons why somebody can't be had share status 1.
  it.each<[string, number, () => unknown, (() => number)?]>([
    ['invites nobody twice', 2, () => invite(ana, 1, idOf(bea))],
    ['knows no such player', 1, () => {}, () => 12],
    ['can’t invite herself', 1, () => {}, () => idOf(ana)],
    ['finds somebody in another party', 1, () => join(bea, 0, cora)],
    ['finds somebody who is unavailable', 1, () => bea.ask(setAvailability, { available: false })],
    ['finds a beginner', 1, () => Object.assign(bea.character.basicData, { level: 4 })],
    ['is blocked', 1, () => bea.ask(blockPlayer, { player: idOf(ana), block: true })],
    [
      'is no fellow of somebody who plays with fellows only',
      1,
      () => Object.assign(server.game.accountOf(idOf(bea))!.optionData, { 8: true }),
    ],
    ['finds somebody who has gone', 1, () => cut(bea)],
    ['has nothing at a third place', 3, () => {}, undefined],
  ])('Ana %s', async (name, status, prepare, whom = () => idOf(bea)) => {
    await prepare();
    // The name of the row decides on the slot: with the word third in it, slot 2 is asked for,
    // which doesn't exist, as the places are 0 and 1. Renaming that row would change what it
    // tests.
    expect(await invite(ana, name.includes('third') ? 2 : 0, whom())).toMatchObject({ status });
  });
});

describe('queues', () => {
  it('bring a party into its fight once all are ready, and let others wait on', async () => {
    await join(ana, 0, bea);
    await join(ana, 1, cora);
    await queue(ana, 0, 2);
    // The others of the party are told where Ana waits before anybody is asked anything.
    expect(await bea.next(pushMemberReady)).toMatchObject({ player: idOf(ana), queues: [0, 2] });
    await queue(bea, 2);
    await queue(cora, 1, 2);
    // Place 2 is the one that all three have chosen. The question comes as soon as Cora, the last,
    // adds it, without any time passing.
    for (const player of [ana, bea, cora]) expect(await player.next(pushReadyCheck)).toMatchObject({ mode: 0 });
    await sayReady(ana, true);
    await sayReady(bea, false);
    await sayReady(cora, true);
    // Refusing costs Bea her own queues. Ana and Cora keep theirs, including the places that the
    // party didn't have in common.
    expect(await partySeenBy(ana)).toEqual([
      [0, 2],
      [2, idOf(bea), []],
      [2, idOf(cora), [1, 2]],
    ]);
    expect(fightOf(ana)).toBeUndefined();

    // Bea alone has to queue again for the party to be asked anew.
    await queue(bea, 2);
    for (const player of [ana, bea, cora]) {
      await player.next(pushReadyCheck);
      await sayReady(player, true);
    }
    expect(fightOf(ana)).toMatchObject({ mode: FightMode.dungeon, floor: 2 });
    expect(fightOf(cora)).toBe(fightOf(bea));
    // Once the fight begins, nobody waits any more, not even at the places where they didn't go.
    expect(await partySeenBy(bea)).toEqual([[], [2, idOf(ana), []], [2, idOf(cora), []]]);
    expect(await bea.ask(fetchParty, {})).toMatchObject({ match: 1 });
    // Playing again brings back each place where Cora waited before the fight, and not just floor
    // 2, where it took place.
    expect(await cora.ask(playAgain, {})).toMatchObject({
      queues: [
        { queue: 1, preset: 0 },
        { queue: 2, preset: 0 },
      ],
    });
  });

  it('are left by whoever stays silent, and closed after three refusals in a row', async () => {
    for (let time = 0; time < 3; time++) {
      expect(await queue(ana, 0)).toMatchObject({ status: QueueStatus.stored });
      // Ana is alone, so she waits out the 20 seconds in which live players might come, and is
      // then asked together with villagers.
      pass(20);
      await ana.next(pushReadyCheck);
      // After 18 seconds silence counts as a refusal, and she is out of the queue.
      pass(18);
      expect(await partySeenBy(ana)).toEqual([[], free, free]);
    }
    expect(await queue(ana, 0)).toMatchObject({ status: QueueStatus.locked, lock: { minutes: 2, seconds: 0 } });
    // Somebody who is locked out may still send an empty list.
    expect(await queue(ana)).toMatchObject({ status: QueueStatus.stored });
    pass(120);
    expect(await queue(ana, 0)).toMatchObject({ status: QueueStatus.stored });
  });

  describe('count refusals', () => {
    // Gets Ana to the question. She must be alone at floor 0 and villagers must have time, or 20
    // seconds wouldn't be enough.
    const beAsked = async () => {
      expect(await queue(ana, 0)).toMatchObject({ status: QueueStatus.stored });
      pass(20);
      await ana.next(pushReadyCheck);
    };
    const refuse = async () => {
      await beAsked();
      await sayReady(ana, false);
    };
    const beReady = async () => {
      await beAsked();
      await sayReady(ana, true);
    };

    // These are ways of getting out of a match that must each count like a plain refusal. Two of
    // them and one refusal make three, and queues are closed.
    it.each<[string, () => unknown]>([
      ['leaves them when asked', () => queue(ana)],
      [
        'refuses, and comes back when nobody waits any more',
        async () => {
          // Ten minutes away, with nobody left in the queue, don't wipe out the refusal.
          await sayReady(ana, false);
          await cut(ana);
          pass(600);
          ana = await comeBack(ana);
        },
      ],
      [
        'goes on as another character',
        async () => {
          // Changes between slots 0 and 1, so after two rounds she is back with the character she
          // began with.
          const slot = 1 - server.game.accountOf(idOf(ana))!.slot;
          expect(await ana.ask(switchSlot, { slot })).toMatchObject({ status: CharacterStatus.done });
          ana = await comeBack(ana);
        },
      ],
    ])('of somebody who %s', async (_name, getOut) => {
      server.game.accountOf(idOf(ana))!.purchaseData.characterSlots = 1;
      await ana.ask(createCharacter, { slot: 1, path: 1, colour: 0xff112233, name: 'Anabel' });
      for (let time = 0; time < 2; time++) {
        await beAsked();
        await getOut();
      }
      await refuse();
      expect(await queue(ana, 0)).toMatchObject({ status: QueueStatus.locked });
      // Refusals belong to the account. Neither going on as another character nor making that one
      // anew opens the queues again.
      await ana.ask(switchSlot, { slot: 1 });
      await ana.ask(resetCharacter, { slot: 1, path: 1, colour: 0xff112233, name: 'Anabel' });
      ana = await comeBack(ana);
      expect(await queue(ana, 0)).toMatchObject({ status: QueueStatus.locked });
    });

    // Each row happens between the second and the third refusal. If the first two still count
    // after it, the third closes the queues; if they were forgotten, she may wait again.
    it.each<[string, number, () => unknown]>([
      [
        'beyond a yes that led to no match',
        QueueStatus.locked,
        async () => {
          await beAsked();
          // With no villagers left, her yes finds nobody to fight with and the match comes to
          // nothing. They return afterwards, or nobody could ask Ana a third time.
          const villagers = server.game.villagers.splice(0);
          await sayReady(ana, true);
          await ana.next(pushReadyCheckOver);
          server.game.villagers.push(...villagers);
        },
      ],
      [
        'until a match begins',
        QueueStatus.stored,
        async () => {
          // A match that does begin wipes out the refusals before it, even if she leaves the fight
          // at once.
          await beReady();
          await ana.ask(leaveFight, {});
          pass(300);
        },
      ],
      ['for an hour', QueueStatus.stored, () => pass(3_600)],
    ])('%s', async (_name, status, happen) => {
      // Two refusals are one short of the limit, so what happens next decides the outcome.
      await refuse();
      await refuse();
      await happen();
      await refuse();
      expect(await queue(ana, 0)).toMatchObject({ status });
    });

    it('and keep none in mind that is over', () => {
      const { store, standings } = server.game;
      for (const player of [ana, bea]) {
        store.step(() => countRefusal(server.game, idOf(player)));
        pass(3_600);
      }
      // Ana's refusal was an hour old when Bea's was counted, and went then. Bea's is an hour old
      // by now as well but still listed: the passing of time alone clears nothing.
      expect([...standings.refusals.keys()]).toEqual([server.game.accountOf(idOf(bea))]);
    });
  });

  it('ask nobody any longer who has left them', async () => {
    await queue(ana, 0);
    pass(20);
    await ana.next(pushReadyCheck);
    // Going to another queue ends the question about the first one. The yes that follows answers
    // nothing any more and must not start a fight at floor 0 or 1.
    await queue(ana, 1);
    await ana.next(pushReadyCheckOver);
    await sayReady(ana, true);
    expect([fightOf(ana), await partySeenBy(ana)]).toEqual([undefined, [[1], free, free]]);
  });

  describe('of a party that is asked whether it is ready', () => {
    // All three wait at floor 2 and have been asked, but only Ana has said yes. The tests below
    // differ in what she does before the others answer.
    beforeEach(async () => {
      await join(ana, 0, bea);
      await join(ana, 1, cora);
      for (const player of [ana, bea, cora]) await queue(player, 2);
      for (const player of [ana, bea, cora]) await player.next(pushReadyCheck);
      await sayReady(ana, true);
    });
    const leaveParty = (player: TestPlayer) => player.ask(setAvailability, { available: true });

    // A row says what Ana does after her yes, and the places where she should be waiting in the
    // end.
    it.each<[string, () => unknown, number[]]>([
      ['waits elsewhere', () => queue(ana, 1, 0), [1, 0]],
      ['waits nowhere', () => queue(ana), []],
      ['has left them', () => leaveParty(ana), []],
      ['has left them and waits elsewhere', () => leaveParty(ana).then(() => queue(ana, 1)), [1]],
      ['has refused and waits elsewhere', () => sayReady(ana, false).then(() => queue(ana, 1)), [1]],
      ['has ended the game', () => ana.tell(logout, { secureId: ana.login.login!.secureId }), []],
    ])('bring nobody into a fight who was ready but %s by now', async (_name, takeBack, queues) => {
      await takeBack();
      await sayReady(bea, true);
      await sayReady(cora, true);
      // Both others are ready, so without Ana's change of mind the fight would begin here. Instead
      // they learn that the question is over.
      await bea.next(pushReadyCheckOver);
      expect([ana, bea, cora].map(fightOf)).toEqual([undefined, undefined, undefined]);
      // Read from the game itself, because Ana can no longer ask after she has logged out.
      expect(server.game.standings.of(idOf(ana)).queues.map(({ place }) => place)).toEqual(queues);
      // Bea did nothing wrong and waits on at floor 2.
      expect((await partySeenBy(bea))[0]).toEqual([2]);
    });

    it('let somebody who is ready add another floor', async () => {
      // Floor 2 is still among her places, so this takes nothing back and her yes holds.
      await queue(ana, 2, 0);
      await sayReady(bea, true);
      await sayReady(cora, true);
      expect(fightOf(ana)).toMatchObject({ floor: 2 });
      expect(fightOf(cora)).toBe(fightOf(ana));
    });

    it('keep nobody out who changes their mind after the last answer', async () => {
      await sayReady(bea, true);
      await sayReady(cora, true);
      // The third yes has begun the fight already. The request is answered as stored, yet she
      // stays in the fight and waits nowhere, and playing again offers floor 2 and not floor 0.
      expect(await queue(ana, 0)).toMatchObject({ status: QueueStatus.stored });
      expect([fightOf(ana)?.floor, (await partySeenBy(ana))[0]]).toEqual([2, []]);
      expect((await ana.ask(playAgain, {})).queues).toMatchObject([{ queue: 2 }]);
    });

    it('count a yes taken back as a refusal', async () => {
      // Ana takes back a yes by leaving floor 2, the others answer, and then she returns to it.
      // The party waits there together again, which brings the next question, unless she is locked
      // out.
      const refuse = async () => {
        await queue(ana, 0);
        await sayReady(bea, true);
        await sayReady(cora, true);
        return queue(ana, 2);
      };
      // The first yes comes from beforeEach. Two rounds are still stored, and the third one after
      // the loop reaches the limit.
      for (let time = 1; time < 3; time++) {
        expect(await refuse()).toMatchObject({ status: QueueStatus.stored });
        for (const player of [ana, bea, cora]) await player.next(pushReadyCheck);
        await sayReady(ana, true);
      }
      expect(await refuse()).toMatchObject({ status: QueueStatus.locked });
    });

    it('forget the yes of two who take it back at once', async () => {
      await sayReady(bea, true);
      // Two of the three withdraw without waiting for each other's answers. Cora's yes must not
      // complete a match with what they said before.
      await Promise.all([queue(ana, 0), leaveParty(bea)]);
      await sayReady(cora, true);
      expect([ana, bea, cora].map(fightOf)).toEqual([undefined, undefined, undefined]);
      expect((await partySeenBy(ana)).slice(0, 2)).toEqual([[0], free]);
    });
  });

  // The others in the player's fight, in the order in which they stand there. It fails if the
  // player is in no fight, so using it also shows that the fight has begun.
  const fightersBeside = (player: TestPlayer) =>
    fightOf(player)!.fighters.flatMap((fighter) =>
      fighter?.kind === 1 && fighter.player !== idOf(player) ? [fighter.player] : [],
    );
  const isVillager = (player: number) => server.game.villagers.some((villager) => villager.player === player);

  // Each row is a way for Cora not to come after the match was found. In two of them no time
  // passes at all.
  it.each<[string, () => unknown]>([
    ['refuses', () => sayReady(cora, false)],
    ['stays silent', () => pass(18)],
    ['has left the queue', () => queue(cora)],
  ])('find live players first, and a villager in place of somebody who %s', async (_name, failToCome) => {
    await queue(ana, 1);
    await queue(bea, 1);
    // One second short of the patience for live players, Cora makes three, and they are asked at
    // once without villagers. When she drops out, a villager takes her place, and Ana and Bea
    // needn't wait or answer again.
    pass(19);
    await queue(cora, 1);
    for (const player of [ana, bea, cora]) await player.next(pushReadyCheck);
    await sayReady(ana, true);
    await sayReady(bea, true);
    await failToCome();
    const [friend, villager] = fightersBeside(ana);
    expect([friend, isVillager(villager!)]).toEqual([idOf(bea), true]);
    expect((await partySeenBy(cora))[0]).toEqual([]);
  });

  it('take no party apart when one of its members stays silent', async () => {
    // Nobody gets into the arena without a hero. As no player is named, the gift goes to
    // everybody.
    control(server.game, { give: { heroPick: { hero: 3, skin: 30 } } });
    await join(ana, 0, bea);
    for (const player of [ana, bea, cora]) await queue(player, ARENA);
    pass(20);
    for (const player of [ana, bea, cora]) await player.next(pushReadyCheck);
    for (const player of [ana, cora]) await sayReady(player, true);
    pass(18);
    await ana.next(pushReadyCheckOver);
    // Ana was ready, but her party is asked as a whole. With Bea silent she doesn't go either, and
    // Cora plays with five villagers instead of three.
    expect(fightersBeside(cora).filter(isVillager)).toHaveLength(5);
    // Ana keeps waiting for the arena, since it was not she who failed to answer.
    expect([fightOf(ana), (await partySeenBy(ana))[0]]).toEqual([undefined, [ARENA]]);
  });

  describe('in a village of five, four of whom are in parties,', () => {
    const villagersOf = (player: TestPlayer) => server.game.standings.companionsOf(idOf(player));
    const isAsked = (player: TestPlayer) => server.game.standings.of(idOf(player)).check !== undefined;

    beforeEach(() => {
      const { game } = server;
      control(game, { give: { heroPick: { hero: 3, skin: 30 } } });
      // Five villagers are left. The first stays alone, the next two join Bea and the last two
      // join Cora, so one of five has time and both parties are full.
      game.villagers.splice(5);
      for (const { basicData } of game.villagers) basicData.level = 30;
      game.store.step(() => {
        for (const [at, { player }] of game.villagers.slice(1).entries())
          bringAlong(game, idOf(at < 2 ? bea : cora), player);
      });
    });

    // One villager has time at first, but Ana alone needs two for a floor and five for the arena.
    it.each([
      ['floor', 1],
      ['arena', ARENA],
    ])('those of the %s ask nobody before enough villagers have time', async (_name, place) => {
      await queue(ana, place);
      // This is three times the usual patience, and still she isn't asked: a question nobody could
      // make good on would be in vain.
      pass(60);
      expect(isAsked(ana)).toBe(false);
      // Both parties break up and four more villagers have time. That is enough even for the
      // arena, and she is asked at once.
      for (const player of [bea, cora]) await player.ask(setAvailability, { available: true });
      expect(isAsked(ana)).toBe(true);
      await sayReady(ana, true);
      expect(fightersBeside(ana)).toHaveLength(place === ARENA ? 5 : 2);
    });

    // Five minutes count from the last thing that Bea's party did, so each row does something
    // different before Ana begins to wait.
    it.each<[string, () => unknown]>([
      ['they joined it', () => {}],
      [
        'it last waited',
        () =>
          queue(bea, ARENA)
            .then(() => pass(600))
            .then(() => queue(bea)),
      ],
      [
        'it last fought',
        async () => {
          // Puts Bea into a fight directly, without a queue or a question.
          control(server.game, { partyFight: { place: 0, teams: [['Bea']] } });
          pass(10);
          await bea.ask(leaveFight, {});
        },
      ],
    ])('those who are needed leave it five minutes after %s', async (_name, spendTime) => {
      await cora.ask(setAvailability, { available: true });
      // Three villagers are left: 1001, who has time, and 1002 and 1003, who are with Bea. Ana
      // needs two, so one of Bea's has to go.
      server.game.villagers.splice(3);
      await spendTime();
      await queue(ana, 1);
      pass(299);
      // After 299 seconds both are still with Bea, though Ana has long passed her 20 seconds.
      expect([isAsked(ana), villagersOf(bea)]).toEqual([false, [1002, 1003]]);
      pass(1);
      expect(isAsked(ana)).toBe(true);
      const { player } = await bea.next(pushSlotEmptied);
      // Either of the two may leave. What matters is that the other one stays, as no more than one
      // is needed.
      expect(villagersOf(bea)).toEqual([1002, 1003].filter((villager) => villager !== player));
      await sayReady(ana, true);
      expect(fightersBeside(ana).toSorted()).toEqual([1001, player]);
    });

    it('no two matches wait for the same one', async () => {
      // Cora's two villagers have time again, which makes three, while Bea's two are still busy.
      // Ana and Cora need two each, so there aren't enough for both.
      await cora.ask(setAvailability, { available: true });
      await queue(ana, 0);
      await queue(cora, 1);
      pass(20);
      // Ana came first and gets two of the three. The one left over isn't enough for Cora until
      // Ana refuses and sets hers free.
      expect([ana, cora].map(isAsked)).toEqual([true, false]);
      await sayReady(ana, false);
      expect([ana, cora].map(isAsked)).toEqual([false, true]);
    });
  });

  it('are as good in the arena as those with whom they go, on average', async () => {
    control(server.game, { give: { heroPick: { hero: 3, skin: 30 } } });
    // With Ana's 0 points the party has 200 on average. Villagers are measured against that and
    // not against either of the two, and must be less than 50 away.
    bea.character.pvpRanking.points = 400;
    await join(ana, 0, bea);
    for (const player of [ana, bea]) await queue(player, ARENA);
    pass(20);
    for (const player of [ana, bea]) await sayReady(player, true);
    const now = server.game.clock.now();
    for (const villager of fightersBeside(ana).filter(isVillager)) {
      expect(Math.abs(arenaRankOf(playerOf(server.game, villager)!, now).points - 200)).toBeLessThan(50);
    }
  });

  it('lead to another place when too few villagers can go to the first', async () => {
    control(server.game, { give: { level: 90, heroPick: { hero: 3, skin: 30 } } });
    // At level 79 or below no villager can go to the grand dungeon, so Ana could wait there in
    // vain. Her second choice is the one that comes about.
    for (const { basicData } of server.game.villagers) basicData.level = Math.min(79, basicData.level);
    await queue(ana, GRAND_DUNGEON, ARENA);
    pass(20);
    expect(await ana.next(pushReadyCheck)).toMatchObject({ mode: FightMode.arena });
    await sayReady(ana, true);
    expect(fightOf(ana)).toMatchObject({ mode: FightMode.arena });
  });

  it('bring a party of two into a dungeon without any villager', async () => {
    // Two who come together are enough for a dungeon. They are asked without delay, and no third
    // place has to be filled.
    server.game.villagers.splice(0);
    await join(ana, 0, bea);
    for (const player of [ana, bea]) await queue(player, 1);
    for (const player of [ana, bea]) await sayReady(player, true);
    expect(fightOf(ana)).toMatchObject({ floor: 1 });
    expect(fightOf(bea)).toBe(fightOf(ana));
  });

  it('take players where they may go, with what they wear there', async () => {
    // The preset is what the player wears at a place. Both lists are sent each time, so asking for
    // one kind of queue empties the other.
    const ask = (place: number, preset = 0) => ana.ask(setQueues, { queues: [{ place, preset }], helpQueues: [] });
    const help = (floor: number) => ana.ask(setQueues, { queues: [], helpQueues: [{ floor, preset: 1 }] });
    expect(await ask(4)).toMatchObject({ status: QueueStatus.refused });
    expect(await ask(9)).toMatchObject({ status: QueueStatus.refused });
    expect(await ask(50)).toMatchObject({ status: QueueStatus.refused });
    expect(await ask(0, 7)).toMatchObject({ status: QueueStatus.refused });
    expect(await help(2)).toMatchObject({ status: QueueStatus.refused });
    expect(await help(1)).toMatchObject({ status: QueueStatus.stored });
    // A preset that was accepted is remembered on the character, for each floor where she helps
    // and separately for the arena.
    expect(ana.character.multiEquipPresets.helpFloors[1]).toBe(1);
    // Place 50 was refused above and is open to her once she has a hero.
    control(server.game, { give: { player: 'Ana', heroPick: { hero: 3, skin: 30 } } });
    expect(await ask(50, 1)).toMatchObject({ status: QueueStatus.stored });
    expect(ana.character.multiEquipPresets.arena).toBe(1);
    await join(ana, 0, bea);
    // Whoever is in a party can't help others, even on a floor that would be open to her alone.
    expect(await help(0)).toMatchObject({ status: QueueStatus.inParty });
  });
});

describe('a villager', () => {
  // Looks for somebody anew with each call. A villager who has joined a party is no longer
  // available, so the next call finds another one.
  const villager = () =>
    server.game.villagers.find(
      (one) => one.basicData.level > 30 && whereaboutsOf(server.game, one).status === PlayerStatus.available,
    )!;

  it('and another one are company enough for a fight of three', async () => {
    const companions = [];
    for (const slot of [0, 1]) {
      // Whoever has joined already is busy.
      const { player } = villager();
      // Settles the answer beforehand, which would otherwise be up to the villager.
      control(server.game, { force: { villagerAgrees: true } });
      expect(await invite(ana, slot, player)).toMatchObject({ status: InviteStatus.done });
      // Villagers take a moment to answer, but no more than five seconds.
      pass(5);
      expect(await ana.next(pushMemberJoined)).toMatchObject({ slot: slot + 1, player });
      companions.push({ player });
    }
    await queue(ana, 2);
    // The two villagers follow Ana to floor 2 on their own, and only then is the party complete
    // and asked.
    pass(5);
    await ana.next(pushReadyCheck);
    await sayReady(ana, true);
    expect(fightOf(ana)!.fighters.slice(1, 3)).toMatchObject(companions);
  });

  it('comes along, gets ready where the others are, and goes home with them', async () => {
    const { player } = villager();
    control(server.game, { force: { villagerAgrees: true } });
    expect(await invite(ana, 0, player)).toMatchObject({ status: InviteStatus.done });
    pass(5);
    expect(await ana.next(pushMemberJoined)).toMatchObject({ slot: 1, player });
    // Busy villagers can't be invited by anybody else.
    expect(await invite(bea, 0, player)).toMatchObject({ status: InviteStatus.unreachable });
    await queue(ana, 2);
    pass(5);
    expect(await ana.next(pushMemberReady)).toMatchObject({ player, queues: [2] });
    await ana.next(pushReadyCheck);
    await sayReady(ana, true);
    expect(fightOf(ana)!.fighters[1]).toMatchObject({ player });

    // Others find the villager busy for as long as that lasts, whatever the hour.
    pass(12 * 3_600);
    expect(whereaboutsOf(server.game, villager()).status).toBeGreaterThan(0);
    // The party ends when Ana leaves it, and the villager is left without companions.
    await ana.ask(setAvailability, { available: true });
    expect(server.game.standings.companionsOf(player)).toEqual([]);
  });

  // Here the player waits first and the villager joins later, so nothing new happens in the queue
  // that could tell the villager to get ready.
  it('gets ready where somebody waits already, also after another one who waited there has gone', async () => {
    const { game } = server;
    game.villagers.splice(2);
    for (const { basicData } of game.villagers) basicData.level = 30;
    for (const one of [ana, bea]) {
      await queue(one, 2);
      // It is the same villager in both rounds. What was settled with Ana must not keep the
      // villager from getting ready for Bea.
      game.store.step(() => bringAlong(game, idOf(one), game.villagers[0]!.player));
      pass(5);
      expect(game.standings.of(idOf(one)).check).toBeDefined();
      await one.ask(setAvailability, { available: true });
      // Both villagers are needed elsewhere for a moment.
      await queue(cora, 1);
      pass(20);
      // Cora's refusal sets both villagers free for the next round.
      await sayReady(cora, false);
    }
  });

  it('may have no time', async () => {
    const { player } = villager();
    control(server.game, { force: { villagerAgrees: false } });
    await invite(ana, 0, player);
    pass(5);
    // A villager's no reaches Ana in the same way as that of a live player.
    expect(await ana.next(pushSlotEmptied)).toMatchObject({ player });
  });
});

describe('a friendly match', () => {
  const match = () => ana.ask(challengePlayer, { player: idOf(bea), preset: 0 });

  it('begins when a fellow takes the challenge', async () => {
    control(server.game, { give: { heroPick: { hero: 3, skin: 30 } } });
    expect(await match()).toMatchObject({ status: ChallengeStatus.noFellow });
    // It is the challenged player who has to follow the challenger. Ana follows nobody here.
    bea.character.followedList = [idOf(ana)];
    expect(await match()).toMatchObject({ status: ChallengeStatus.done });
    expect(await bea.next(pushFriendlyMatch)).toMatchObject({ challenger: idOf(ana) });
    await bea.tell(answerFriendlyMatch, { challenger: idOf(ana), accepted: true, preset: 0 });
    expect(fightOf(ana)).toMatchObject({ mode: FightMode.arena, friendly: true });
    expect(fightOf(bea)).toBe(fightOf(ana));
    // Somebody else is told that Bea is busy, whereas Ana gets a mere refusal below.
    expect(await cora.ask(challengePlayer, { player: idOf(bea), preset: 0 })).toMatchObject({
      status: ChallengeStatus.unavailable,
    });
    // Whoever got no answer asks again, and nobody tells them that their opponent has no time.
    expect(await match()).toMatchObject({ status: ChallengeStatus.refused });
  });

  it('is off once it was refused', async () => {
    control(server.game, { give: { heroPick: { hero: 3, skin: 30 } } });
    bea.character.followedList = [idOf(ana)];
    expect(await match()).toMatchObject({ status: ChallengeStatus.done });
    // The no ends the challenge. The yes after it has nothing left to accept.
    for (const accepted of [false, true]) {
      await bea.tell(answerFriendlyMatch, { challenger: idOf(ana), accepted, preset: 0 });
    }
    expect(fightOf(ana)).toBeUndefined();
  });

  it('needs two who have somebody to fight with', async () => {
    bea.character.followedList = [idOf(ana)];
    // Neither of them has a hero yet, and Bea's lack is reported first. As soon as she has one,
    // what remains is Ana's own, which is answered as a refusal.
    expect(await match()).toMatchObject({ status: ChallengeStatus.noHero });
    bea.character.heroPick.hero = 3;
    expect(await match()).toMatchObject({ status: ChallengeStatus.refused });
    // A level that is too low is reported even though Ana still has no hero.
    bea.character.basicData.level = 19;
    expect(await match()).toMatchObject({ status: ChallengeStatus.levelTooLow });
  });
});

describe('a lost connection', () => {
  it('keeps party and queues for two minutes', async () => {
    await join(ana, 0, bea);
    await queue(bea, 0);
    await cut(bea);
    // One second less than the two minutes after which the place is lost.
    pass(119);
    bea = await comeBack(bea);
    expect(await partySeenBy(bea)).toEqual([[0], [2, idOf(ana), []], free]);
    // Together with the time before, this makes 238 seconds. Bea is still in the party because
    // coming back has stopped the count.
    pass(119);
    expect(await partySeenBy(ana)).toEqual([[], [2, idOf(bea), [0]], free]);
    await cut(bea);
    // At exactly 120 seconds both are gone, her place with Ana and her queues.
    pass(120);
    expect(await ana.next(pushSlotEmptied)).toMatchObject({ player: idOf(bea) });
    expect(await partySeenBy(await comeBack(bea))).toEqual([[], free, free]);
  });

  it('that the player ends is the end of it all', async () => {
    await join(ana, 0, bea);
    // Logging out needs no two minutes: Ana hears of it without the clock being moved.
    await bea.tell(logout, { secureId: bea.login.login!.secureId });
    expect(await ana.next(pushSlotEmptied)).toMatchObject({ player: idOf(bea) });
  });

  it('brings a question again with the time that is left', async () => {
    await invite(ana, 0, idOf(bea));
    await queue(bea, 0);
    pass(20);
    // The first connection was not cut. The new one takes its place and has to learn what was
    // asked on the old one.
    bea = await comeBack(bea);
    const [first, second] = [await bea.next(pushNotification), await bea.next(pushNotification)];
    // The invitation is 20 seconds old and has 5 left. The question about the dungeon has only
    // just come up, so it still has 15.
    expect(first).toMatchObject({ kind: 2, expiry: 5, title: 'Party Invite', system: true });
    // The data in a notification lacks the first byte that decode expects, so it is put in front
    // again.
    expect(pushInvitation.decode(Uint8Array.of(5, ...first.data))).toMatchObject({ inviter: idOf(ana) });
    expect(second).toMatchObject({ expiry: 15, title: 'Multiplayer Dungeon' });
  });
});

it('whoever looks for players finds them by name and place', async () => {
  const annabel = await newPlayer('Annabel');
  const name = (player: TestPlayer) => player.character.basicData.name;
  // Finding takes the whole name, in capitals or not. A mere beginning such as An finds nobody and
  // gives player 0, while suggestions do work with a part.
  expect(await bea.ask(findPlayer, { name: name(ana).toUpperCase() })).toMatchObject({ player: idOf(ana) });
  expect(await bea.ask(findPlayer, { name: 'An' })).toMatchObject({ player: 0 });
  const { players } = await bea.ask(suggestPlayers, { text: 'ana' });
  expect(players[0]!.row.name).toBe('Ana');
  expect(players.map(({ row }) => row.name)).toContain(name(ana));
  expect((await bea.ask(suggestPlayers, { text: 'annab' })).players[0]!.player).toBe(idOf(annabel));

  // At level 30 Ana is listed at place 3 by herself. At place 0 she appears only once she waits
  // there.
  const at = async (place: number) => (await bea.ask(fetchConnected, { place })).players;
  expect(await at(3)).toContainEqual({ player: idOf(ana), minutes: 0, status: PlayerStatus.available });
  expect((await at(0)).map(({ player }) => player)).not.toContain(idOf(ana));
  await queue(ana, 0);
  expect((await at(0)).map(({ player }) => player)).toContain(idOf(ana));
  await join(ana, 0, bea);
  expect(await at(3)).toContainEqual({ player: idOf(ana), minutes: 0, status: PlayerStatus.inParty });
});

it('whoever looks for players finds others first each time, also when they are few', async () => {
  const lists = [];
  for (let time = 0; time < 10; time++) lists.push((await bea.ask(fetchConnected, { place: 3 })).players);
  // More than two different people lead the ten lists, while each list has the same length: the
  // order changes, but the number shown doesn't.
  expect(new Set(lists.map(([first]) => first!.player)).size).toBeGreaterThan(2);
  expect(new Set(lists.map((players) => players.length)).size).toBe(1);
});

it('whoever looks for players finds nobody who began anew or left for good, though their clients say nothing', async () => {
  const gone = [idOf(ana), idOf(cora)];
  const wanted = { slot: 0, path: 1, colour: 0xff112233, name: 'Anew' };
  expect(await ana.ask(resetCharacter, wanted)).toMatchObject({ status: CharacterStatus.done });
  // The connection stays open while the client no longer reads or reacts, so the server can't
  // count on it to leave.
  cora.socket.pause();
  // A time long past, so the account is due to be deleted as the clock moves on.
  server.game.accountOf(idOf(cora))!.deletionAt = 1;
  control(server.game, { moveClock: { days: 1 } });
  const { players } = await bea.ask(fetchConnected, { place: 3 });
  // Bea finds herself in the list, which shows that it isn't simply empty.
  expect(players.map(({ player }) => player)).toContain(idOf(bea));
  expect(players.filter(({ player }) => gone.includes(player))).toEqual([]);
});

/** Hundreds of newcomers play too. */
const comeInHundreds = ({ game }: TestServer): void => {
  const [presence] = game.online.values();
  for (let count = 0; count < 500; count++) openAccount(game, {}, { path: 0, colour: 0, name: 'Dora' });
  for (const account of game.accounts.values()) {
    // Nobody signs in for these. They borrow the presence of the first player who is online and
    // differ from it in their character.
    if (!game.online.has(account)) game.online.set(account, { ...presence!, character: account.characters[0]! });
  }
};

const adventurersByPlace = (game: TestServer['game']): number[][] =>
  presentByPlace(game).map((present) => present.map(({ player }) => player));

it('among hundreds, players may be shown a second late where they are now, but never once they are gone', async () => {
  const { game } = server;
  comeInHundreds(server);
  // With so many players the places are worked out once and kept for a second. This call starts
  // that second, so Bea's new level doesn't show yet.
  const before = adventurersByPlace(game);
  control(game, { give: { player: idOf(bea), level: 50 } });
  expect(adventurersByPlace(game)).toEqual(before);

  const gone = [idOf(ana), idOf(cora)];
  expect(before[3]).toEqual(expect.arrayContaining(gone));
  await ana.ask(resetCharacter, { slot: 0, path: 1, colour: 0xff112233, name: 'Anew' });
  await cut(cora);
  // Ana's old character and Cora were at place 3 in what is kept, so a list has to leave them out
  // even before the second is over.
  const { players } = await bea.ask(fetchConnected, { place: 3 });
  expect(players.filter(({ player }) => gone.includes(player))).toEqual([]);

  // At level 50 Bea belongs to place 5, and after a second she is found there.
  pass(1);
  expect(adventurersByPlace(game)[5]).toContain(idOf(bea));
});

it('among hundreds, players find those whom they follow, then whoever has time, and others each time', async () => {
  comeInHundreds(server);
  // Of twelve in a row, nine have level 9 and eight are available. Six are both, so the lists have
  // plenty of people on either side of the line.
  for (const [place, { character }] of [...server.game.online.values()].entries()) {
    Object.assign(character.basicData, { level: place % 4 ? 9 : 4 });
    character.available = place % 3 > 0;
  }
  const last = [...server.game.online.values()].at(-1)!.character;
  // The one whom Bea follows has no time, so nothing but being followed can bring them to the
  // front.
  last.available = false;
  bea.character.followedList = [last.player];
  const lists = [];
  for (let time = 0; time < 10; time++) lists.push((await bea.ask(fetchConnected, { place: 0 })).players);
  for (const [fellow, ...others] of lists) {
    expect(fellow).toMatchObject({ player: last.player, status: PlayerStatus.unavailable });
    // With the one in front that makes 255, though more than 500 are playing. The list is cut off,
    // and who gets into it matters.
    expect(others).toHaveLength(254);
    // Being available isn't enough: those below level 5 are expected among the ones who can't
    // come.
    const canCome = ({ player, status }: (typeof others)[number]) =>
      status === PlayerStatus.available && playerOf(server.game, player)!.basicData.level >= 5;
    const hasTime = others.map(canCome);
    // True counts as 1, so this order puts all who can come before all who can't. A list that is
    // in order already stays as it is.
    expect(hasTime).toEqual(hasTime.toSorted((one, other) => Number(other) - Number(one)));
  }
  // Among those who have time the first one changes, with more than five different people in ten
  // lists.
  expect(new Set(lists.map(([, first]) => first!.player)).size).toBeGreaterThan(5);
});
