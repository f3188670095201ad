/*
 * Pins the byte layout of the party fight messages in both directions. A table pairs values with
 * the exact bytes of their frame; encoding must give those bytes, and decoding them must give the
 * values back. The small fixtures at the top are shared, mostly as a value and its bytes, and are
 * spread into the longer rows. Frames from the client carry their numbers lowest byte first, so
 * 300 is 44, 1; replies and pushes carry them highest first, as 1, 44. A separate round trip
 * covers the arena's fighters, whose form differs.
 */
import { describe, expect, it } from 'vitest';
import type { Frame } from '../exchange.ts';
import { FighterKind, FightMode } from '../records.ts';
import {
  askKeeperHelp,
  chooseSkill,
  type FighterEntry,
  FightOutcome,
  playAgain,
  pushAllyChoice,
  pushChat,
  pushFightEnd,
  pushMatchStart,
  pushTurn,
  RoomReward,
  sendChat,
  syncFight,
} from './partyFight.ts';

/**
 * Together with `block` this is a turn in which nothing happens. It encodes to the five zeros of
 * `emptyTurn`, which leaves the rows about turns to show the fields around it.
 */
const noEffects = { entries: [], statuses: [] };
const block = { frenzy: false, actions: [], before: noEffects, after: noEffects };
const emptyTurn = [0, 0, 0, 0, 0];
const rewards = { level: 9, levelProgress: 50, experience: 300, coins: 7, resources: [], equipment: [] };
/**
 * Level and progress take one byte each, experience and coins four each (300 is 0, 0, 1, 44), and
 * the last two zeros are the counts of the empty lists.
 */
const rewardBytes = [9, 50, 0, 0, 1, 44, 0, 0, 0, 7, 0, 0];
/**
 * The form of a missed turn depends on the mode, so the question is built for one. In dungeon mode
 * the missed turn has no `challengeKept` byte between deadline and outcome.
 */
const sync = syncFight(FightMode.dungeon);
const empty: FighterEntry = { kind: FighterKind.empty };
/**
 * 258 is 1, 2 on the wire: two different bytes, so a swapped order can't go unnoticed.
 */
const toad: FighterEntry = { kind: FighterKind.monster, monster: 258, level: 3, maxHp: 300 };
const ana = { level: 9, maxHp: 280, name: 'Ana', skin: 5, colour: 0xff0073ff, hpFlare: 2, adaptive: 13 };
/**
 * Ends before `adaptive`, because an arena player's hero stands between the looks and it; rows
 * append the 13 themselves. The colour sends three bytes, 0, 115, 255, without the leading ff of
 * the value.
 */
const anaBytes = [9, 1, 24, 3, 65, 110, 97, 0, 5, 0, 115, 255, 2];
const fresh = { blight: 0, shield: 0, erosion: 0, statuses: [] };
/**
 * The 10 says that a shield follows and HP doesn't. Then come two bytes of shield, erosion 0,
 * which leaves out the cap, and a count of no statuses.
 */
const freshBytes = [10, 0, 0, 0, 0];

/**
 * Title, frame, values, bytes. The values are `unknown` because each frame has its own form. Some
 * bytes pack several values as decimal digits: target 4, confirmed and counter make 4 + 10 + 100 =
 * 114, allies present in the first and third slot make 101, and blight 2 with shield and HP given
 * makes 112. Negative numbers are two's complement, so -3 is 253 and -15 is 255, 241.
 */
const frames: [string, Frame, unknown, number[]][] = [
  [
    'skill 300 shown for the ally in slot 1',
    chooseSkill.request,
    { skill: 300, target: 1, counter: false, confirm: false, turn: 7 },
    [47, 44, 1, 1, 0, 0, 7],
  ],
  [
    'a choice that was confirmed before',
    chooseSkill.replies[0]!,
    { status: 4, confirmed: { skill: 300, target: 4, counter: true } },
    [47, 4, 1, 44, 4, 1],
  ],
  [
    'what a player knows of the fight',
    sync.request,
    { turn: 7, slot: 0, hpFirstTeam: 300, hpSecondTeam: 65, chatStamp: 21_005 },
    [48, 7, 0, 44, 1, 65, 0, 13, 82],
  ],
  ['nothing to add', sync.replies[0]!, { status: 0 }, [48, 0]],
  [
    'what the team has chosen',
    sync.replies[0]!,
    {
      status: 0,
      team: {
        deadline: 6800,
        choices: [
          { skill: 300, choice: { target: 4, confirmed: true, counter: true } },
          { skill: 2, choice: { target: 0, confirmed: false, counter: false } },
          { skill: 0, choice: { target: 0, confirmed: false, counter: false } },
        ],
        present: [true, false, true],
        skipSpent: true,
      },
    },
    [48, 0, 26, 144, 1, 44, 114, 0, 2, 0, 0, 0, 0, 101, 1],
  ],
  [
    'a missed turn',
    sync.replies[0]!,
    { status: 1, missed: { update: { turn: 8, deadline: 300, outcome: FightOutcome.goesOn, block } } },
    [48, 1, 0, 8, 1, 44, 0, ...emptyTurn],
  ],
  [
    'the ally in slot 2 confirms skill 300 as a counter',
    pushAllyChoice,
    { slot: 2, skill: 300, choice: { target: 4, confirmed: true, counter: true } },
    [5, 17, 2, 1, 44, 114],
  ],
  [
    'a fight on the third floor',
    pushMatchStart,
    {
      mode: FightMode.dungeon,
      room: 0,
      place: { floor: 2, rooms: 4, dungeon: 1 },
      order: [0, 1, 2, 3, 4, 5],
      fighters: [{ kind: FighterKind.player, player: 258, ...ana }, empty, empty, toad, empty, empty],
      turnLength: 40,
      turn: 1,
      vitals: [
        {
          ...fresh,
          blight: 2,
          hp: 65,
          erosion: 10,
          hpCap: 252,
          statuses: [{ status: 2, strength: -3, turns: 4, source: 3 }],
        },
        ...Array(5).fill(fresh),
      ],
      skills: [{ skill: 300, uses: 1 }],
    },
    [
      ...[5, 15, 0, 0, 2, 4, 1, 0, 1, 2, 3, 4, 5],
      ...[1, 0, 0, 1, 2, ...anaBytes, 13, 0, 0, 2, 1, 2, 3, 1, 44, 0, 0],
      ...[40, 1, 112, 0, 0, 0, 65, 10, 0, 252, 1, 2, 253, 4, 3],
      ...Array(5).fill(freshBytes).flat(),
      ...[1, 1, 44, 1],
    ],
  ],
  [
    'a room of the Grand Dungeon without rewards',
    pushTurn,
    {
      mode: FightMode.grandDungeon,
      update: {
        turn: 0,
        deadline: 0,
        challengeKept: true,
        outcome: FightOutcome.nextRoom,
        block,
        nextRoom: { monsters: [toad, empty, empty], grandDungeon: { challenge: 3, reward: RoomReward.none } },
        result: { skippedTooMany: false },
        newRecord: true,
        score: 300,
      },
    },
    [5, 16, 2, 0, 0, 0, 1, 3, ...emptyTurn, 2, 1, 2, 3, 1, 44, 0, 0, 3, 0, 0, 1, 1, 44],
  ],
  [
    'a checkpoint, where a rest costs two tokens',
    pushTurn,
    {
      mode: FightMode.grandDungeon,
      update: {
        turn: 5,
        deadline: 0,
        challengeKept: false,
        outcome: FightOutcome.nextRoom,
        block,
        nextRoom: {
          monsters: [empty, empty, empty],
          grandDungeon: { challenge: 0, reward: RoomReward.checkpoint, restPrice: 2 },
        },
        result: { skippedTooMany: false, rewards },
        newRecord: false,
        score: 1,
      },
    },
    [5, 16, 2, 5, 0, 0, 0, 3, ...emptyTurn, 0, 0, 0, 0, 2, 2, 0, ...rewardBytes, 0, 0, 1],
  ],
  [
    'a lost dungeon, with nothing to follow',
    pushTurn,
    { mode: FightMode.dungeon, update: { turn: 9, deadline: 0, outcome: FightOutcome.secondTeamWon, block } },
    [5, 16, 0, 9, 0, 0, 2, ...emptyTurn],
  ],
  [
    'an opponent in the arena who left',
    pushFightEnd,
    {
      mode: FightMode.arena,
      turn: 4,
      outcome: FightOutcome.firstTeamWon,
      result: { rewards, skippedTooMany: false, rank: { change: -15, points: -2, tier: 1, tierPoints: 30 } },
    },
    [5, 21, 1, 4, 1, ...rewardBytes, 0, 255, 241, 255, 254, 1, 30],
  ],
  ['a chat message to send', sendChat.request, { message: { stamp: 300, tokens: [7, 109] } }, [40, 2, 44, 1, 7, 109]],
  [
    'two chat messages',
    pushChat,
    {
      messages: [
        { stamp: 300, tokens: [7] },
        { stamp: 21_005, tokens: [1, 2] },
      ],
    },
    [5, 20, 2, 1, 44, 1, 7, 82, 13, 2, 1, 2],
  ],
  [
    'queued again without a hero',
    playAgain.replies[0]!,
    { queues: [{ queue: 3, preset: 1 }], pick: { hero: 0 } },
    [97, 1, 3, 1, 0],
  ],
  ['help for a Summoner Stone', askKeeperHelp.request, {}, [38]],
  ['help for an ad', askKeeperHelp.request, { ad: { personalized: true, response: 'ad' } }, [38, 1, 1, 0, 2, 97, 100]],
];

describe('frames of party fights', () => {
  it.each(frames)('%s', (_name, frame, values, bytes) => {
    // Spread into a plain array, since `toEqual` doesn't take a typed array for equal to an
    // ordinary one.
    expect([...frame.encode(values)]).toEqual(bytes);
    // `toEqual` passes over keys that are undefined, so it doesn't matter here whether an absent
    // optional field is left out or set to undefined. Constant bytes, such as the spare one before
    // a missed turn, don't show up in the values.
    expect(frame.decode(Uint8Array.from(bytes))).toEqual(values);
  });

  // Only in arena mode does a player's entry carry `hero`, so the mode at the start of the frame
  // has to reach the form of the fighters. Room, place and challenge are absent in this mode, and
  // turn 255 is the highest that its byte can hold.
  it('tells an arena player’s hero', () => {
    const fight = {
      mode: FightMode.arena,
      order: [0, 1, 2, 3, 4, 5],
      fighters: [
        { kind: FighterKind.player, player: 258, ...ana, hero: 6 },
        empty,
        empty,
        { kind: FighterKind.hero, hero: 2, ...ana },
        empty,
        empty,
      ],
      turnLength: 40,
      turn: 255,
      vitals: Array(6).fill(fresh),
      skills: [],
    } satisfies Parameters<typeof pushMatchStart.encode>[0];
    // Compares values alone, so this holds that both directions agree on the arena's fields, not
    // which bytes they take.
    expect(pushMatchStart.decode(pushMatchStart.encode(fight))).toEqual(fight);
  });
});
