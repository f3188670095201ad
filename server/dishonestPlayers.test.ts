/*
 * Sends requests that break the rules and checks that they come to nothing. The first group
 * prepares a forbidden situation, acts, and compares the state before and after. The second
 * repeats something that bothers others until it is refused, then moves the clock to see that it
 * works again. Each test gets a new server with three players whose level is high enough for
 * everything, so a refusal comes from what the test itself has changed.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { catalogues } from '../content/catalogues.ts';
import { CharacterStatus, resetCharacter } from '../protocol/messages/accounts.ts';
import { leaveEmoji, saveHouse } from '../protocol/messages/house.ts';
import { enterChallenge, publishSet, saveMakerSet } from '../protocol/messages/maker.ts';
import { ChallengeStatus, challengePlayer, InviteStatus, invitePlayer } from '../protocol/messages/party.ts';
import { sendChat } from '../protocol/messages/partyFight.ts';
import { fetchHouse, pushKeyChanged } from '../protocol/messages/refresh.ts';
import { enterFloor, setTrap } from '../protocol/messages/soloFight.ts';
import { emojis } from '../rules/house/emojis.ts';
import { learnOf } from '../rules/runs.ts';
import { control } from './testing/controls.ts';
import { TestPlayer } from './testing/testPlayer.ts';
import { startTestServer, type TestServer } from './testing/testServer.ts';

/** The server is asked for what the game never asks. */

let server: TestServer;
let ana: TestPlayer;
let bea: TestPlayer;
let cia: TestPlayer;
beforeEach(async () => {
  server = await startTestServer();
  [ana, bea, cia] = [await newPlayer('Ana'), await newPlayer('Bea'), await newPlayer('Cia')];
});

const newPlayer = async (name: string): Promise<TestPlayer> => {
  const player = await TestPlayer.signUp(server, name);
  // Level 30 is above the limits of 10 and 15 tested below, so a test has to lower it on purpose.
  control(server.game, { give: { player: player.character.player, level: 30, heroPick: { hero: 1, skin: 0 } } });
  return player;
};
const idOf = ({ character }: TestPlayer): number => character.player;

describe('nothing comes of', () => {
  const rooms = [2, 33, 1, 4, 0, 0, 0, 0, 0, 0];
  const capture = (player: TestPlayer) => {
    for (const monster of rooms.slice(0, 4)) {
      // Each result goes into the character before the next monster is learnt, so all four
      // captures add up.
      Object.assign(player.character, learnOf(player.character, monster, { captured: true }));
    }
  };
  // Saves into set 1, which is the one that `enterChallenge` asks for further down.
  const build = async (player: TestPlayer) => {
    capture(player);
    await player.ask(saveMakerSet, { set: 1, rooms, extra: 0 });
    await player.ask(publishSet, { place: 0 });
  };
  // Looked up by name, so the test doesn't depend on the order of the catalogue.
  const mat = { object: catalogues.houseObjects.findIndex(({ name }) => name === 'Welcome Mat'), x: 3, y: 5 };

  it.each<[string, () => Promise<unknown>, () => Promise<unknown>, () => unknown]>([
    [
      'a trap before level 10',
      async () => {
        // One below the limit. The floor is entered here because `setTrap` needs a run, and the
        // comparison reads it.
        ana.character.basicData.level = 9;
        await ana.ask(enterFloor, { dungeon: 1, floor: 0, set: 0 });
      },
      () => ana.ask(setTrap, {}),
      () => ana.character.soloRun!.run.capture,
    ],
    [
      'building a dungeon before level 15',
      async () => {
        ana.character.basicData.level = 14;
      },
      () => build(ana),
      () => ana.character.pmdMaker,
    ],
    [
      'publishing one before level 15',
      async () => {
        // Written straight into the character, since building is refused at this level as well.
        // That leaves publishing as the only thing tried.
        ana.character.pmdMaker.sets[1]!.rooms = rooms;
        ana.character.basicData.level = 14;
      },
      () => ana.ask(publishSet, { place: 0 }),
      () => ana.character.pmdMaker,
    ],
    [
      'going into another’s dungeon before level 15',
      async () => {
        // Bea keeps level 30, so her dungeon does get published and only Ana's level stands in the
        // way.
        await build(bea);
        ana.character.basicData.level = 14;
      },
      () => ana.ask(enterChallenge, { maker: idOf(bea), makerSet: 1, set: 0 }),
      () => ana.character.soloRun,
    ],
    [
      'putting a thing of the house into its place a second time',
      async () => {
        const account = server.game.accountOf(idOf(ana))!;
        // The account owns one mat and has already placed it. The request wants it twice on the
        // same spot, once flipped and once not.
        account.houseObj = [mat.object];
        account.playerHouseData = { layout: 0, objects: [{ ...mat, flipped: false }] };
      },
      () => ana.ask(saveHouse, { layout: 0, objects: [true, false].map((flipped) => ({ ...mat, flipped })) }),
      () => server.game.accountOf(idOf(ana))!.playerHouseData,
    ],
  ])('%s', async (_, prepare, act, read) => {
    await prepare();
    // Copied, because the request might change the same object in place, and then before and after
    // would always be equal.
    const before = structuredClone(read());
    await act();
    expect(read()).toEqual(before);
  });
});

describe('after a while, others have peace from whoever', () => {
  const DONE = 0;
  const UNHEARD = 1;
  // Ana takes the even turns and Cia the odd ones. Of 15 tries they make 8 and 7, so a limit of 10
  // for each sender would refuse nobody, and the test would fail.
  const byTurns = (time: number): TestPlayer => (time % 2 === 0 ? ana : cia);

  const invite = async (time: number) => {
    const { status } = await byTurns(time).ask(invitePlayer, { slot: 0, player: idOf(bea) });
    // Asks for the same slot again with player 0, so that the next invitation is not measured
    // against this one. Its own status doesn't count.
    await byTurns(time).ask(invitePlayer, { slot: 0, player: 0 });
    return status;
  };
  const challenge = async (time: number) => {
    // Bea follows both challengers, so that cannot be why a challenge is refused.
    bea.character.followedList = [idOf(ana), idOf(cia)];
    return (await byTurns(time).ask(challengePlayer, { player: idOf(bea), preset: 0 })).status;
  };
  const wave = async (time: number) => {
    // The answer to the one who waves is not looked at. What counts is whether Bea hears of a
    // change, so silence is the refusal here.
    let status: number = UNHEARD;
    const listen = ([kind]: Buffer) => {
      if (kind === pushKeyChanged.kind) status = DONE;
    };
    bea.socket.on('message', listen);
    await byTurns(time).ask(leaveEmoji, { owner: idOf(bea), emoji: emojis[time % emojis.length]! });
    // Whatever was pushed before comes before the answer.
    await bea.ask(fetchHouse, {});
    bea.socket.off('message', listen);
    return status;
  };
  const say = async (time: number) => {
    // The fight is set up once, on the first turn, and all later messages go into it.
    if (time === 0) control(server.game, { partyFight: { place: 0, teams: [['Ana', 'Bea']] } });
    return (await ana.ask(sendChat, { message: { stamp: time, tokens: [20] } })).status;
  };
  const startAnew = async (time: number) =>
    (await byTurns(time).ask(resetCharacter, { slot: 0, path: 0, colour: 0, name: 'Ana' })).status;

  it.each<[string, (time: number) => Promise<number>, number, number, number]>([
    ['invites them', invite, InviteStatus.alreadyInvited, 10, 3],
    ['challenges them', challenge, ChallengeStatus.unavailable, 10, 3],
    ['waves in their house', wave, UNHEARD, 1, 3],
    ['talks in a fight', say, 1, 20, 1],
    ['begins anew', startAnew, CharacterStatus.tooMany, 100, 36],
  ])('%s', async (_, act, refusal, atOnce, seconds) => {
    const { clock } = server.game;
    const begun = clock.now();
    const statuses: number[] = [];
    // Five more than are allowed at once, so that some have to be refused.
    for (let time = 0; time < atOnce + 5; time++) statuses.push(await act(time));
    const passed = (clock.now() - begun) / 1000;
    const done = statuses.filter((status) => status === DONE).length;
    expect(done).toBeGreaterThanOrEqual(atOnce);
    // The clock may go on during the tries, and each period that passes lets one more through.
    // With 100 at once and 36 seconds, a run of 40 seconds allows up to 102.
    expect(done).toBeLessThanOrEqual(atOnce + Math.ceil(passed / seconds));
    // Both outcomes have to occur, and no third one, so a request that fails for another reason
    // shows.
    expect(new Set(statuses)).toEqual(new Set([DONE, refusal]));
    // Exactly one period makes room for one more.
    clock.move(1_000 * seconds);
    expect(await act(atOnce + 5)).toBe(DONE);
  });

  it('waves, and keeps nobody else from inviting them', async () => {
    // Doubling keeps the turns even, so all the waves are Ana's, far more than get through at
    // once. Turn 1 is Cia's, and her invitation has to arrive all the same.
    for (let time = 0; time < 20; time++) await wave(2 * time);
    expect(await invite(1)).toBe(InviteStatus.done);
  });
});
