/*
 * Checks message frames of accounts, fights, shop and rewards against literal bytes, in both
 * directions: values are encoded and bytes decoded on their own. Frames from the client carry
 * numbers with the low byte first, those from the server with the high byte first, so 300 is 44, 1
 * in a request and 1, 44 in a reply. A separate test covers the turn of a solo fight, whose fields
 * also depend on what is known about the run and not on the bytes alone.
 */
import { describe, expect, it } from 'vitest';
import type { Frame } from '../exchange.ts';
import { createCharacter, deleteCharacter, fetchSlotData, saveOptions } from './accounts.ts';
import { pickHero } from './arena.ts';
import { pushNotice } from './notices.ts';
import { fetchProfile } from './players.ts';
import { fetchParty, fetchRecipes } from './refresh.ts';
import { claimAd, fetchRewardTable, RewardKind } from './rewards.ts';
import { buyItem, fetchChestSkins, giftShards, openChest, tradeTokens } from './shop.ts';
import { CaptureState, RunStage, turnPlayed, useSkillRequest } from './soloFight.ts';

/**
 * These settings aren't part of the frame, so writer and reader must build it from the same ones.
 * Monster 70 is the only keeper here, and the won room below has it as its next monster.
 */
const ordinaryRun = turnPlayed({ challenge: false, grandDungeon: false, keeperNow: false, isKeeper: (m) => m === 70 });
/**
 * Effects without entries or statuses take two bytes, a zero count for each list. The last four
 * zeros of the turn frame above are this value twice, as `before` and as `after`.
 */
const nothing = { entries: [], statuses: [] };

/** Whole frames, byte for byte, as both sides have to write and read them. */
const frames: [string, Frame, unknown, number[]][] = [
  [
    'the default options',
    saveOptions,
    { options: [false, false, false, false, false, true, true, false, false, false] },
    [28, 0, 0, 0, 0, 0, 1, 1, 0, 0, 0],
  ],
  [
    'skill 300 as a counter after 300 turns',
    useSkillRequest,
    { runTurns: 44, skill: 300, counter: true },
    [35, 44, 44, 1, 1],
  ],
  [
    'a turn in which the hero deals 12 damage',
    ordinaryRun,
    {
      progress: { stage: RunStage.goesOn, capture: CaptureState.none },
      turn: {
        frenzy: false,
        actions: [
          {
            actor: 0,
            target: 1,
            turnStart: true,
            counter: false,
            outcome: 0,
            skill: 2,
            effects: { entries: [{ kind: 1, slot: 1, value: 12 }], statuses: [] },
          },
        ],
        before: nothing,
        after: nothing,
      },
    },
    [35, 0, 1, 1, 100, 0, 1, 0, 2, 1, 1, 1, 0, 12, 0, 0, 0, 0, 0],
  ],
  [
    'a new character with a player id that takes three bytes',
    createCharacter.replies[0]!,
    { status: 0, player: 70_000 },
    [136, 0, 1, 17, 112],
  ],
  ['a refused character', createCharacter.replies[0]!, { status: 4 }, [136, 4]],
  ['a character to delete', deleteCharacter.request, { slot: 3, player: 0x01020304 }, [137, 3, 4, 3, 2, 1]],
  ['hero 3 with skin 300', pickHero.request, { hero: 3, skin: 300 }, [55, 3, 44, 1]],
  ['the server closes in 5 minutes', pushNotice, { notice: 0, minutes: 5 }, [5, 0, 0, 1, 0, 5]],
  [
    'the profile of player 258',
    fetchProfile.replies[0]!,
    {
      player: 258,
      profile: {
        profileFlare: 3,
        title: 300,
        years: 2,
        month: 5,
        equipmentPercent: 40,
        bestiaryPercent: 60,
        rankPoints: -12,
        fights: 30,
        rank: 42,
        record: 0,
        mastery: [{ entry: 4, points: 50 }],
        blocked: false,
        badge: true,
      },
    },
    [85, 0, 0, 1, 2, 3, 1, 44, 2, 5, 40, 60, 255, 244, 0, 30, 42, 0, 1, 4, 50, 0, 1],
  ],
  [
    'daily rewards, four of them secret',
    fetchRewardTable.replies[0]!,
    {
      days: [
        { kind: RewardKind.shards, amount: 10 },
        { kind: RewardKind.resource, resource: 110, amount: 2 },
        { kind: RewardKind.coins, amount: 500 },
        { kind: RewardKind.shards },
        { kind: RewardKind.resource },
        { kind: RewardKind.coins },
        { kind: RewardKind.shards },
      ],
    },
    [113, 100, 0, 0, 0, 10, 101, 0, 110, 0, 0, 0, 2, 102, 0, 0, 1, 244, 0, 1, 2, 0],
  ],
  [
    'the third ad of a day',
    claimAd.request,
    { personalized: true, number: 3, response: 'ad1' },
    [57, 1, 3, 3, 0, 97, 100, 49],
  ],
  ['shop item 300', buyItem.request, { item: 300 }, [63, 44, 1]],
  ['a discounted skin at Halloween', tradeTokens.request, { event: 1, item: 17, option: 0 }, [99, 1, 0, 17, 0, 0]],
  ['skin 300 from a chest', openChest.replies[0]!, { status: 0, skin: 300 }, [125, 0, 1, 44]],
  [
    'two skins left in chest 68',
    fetchChestSkins.replies[0]!,
    { item: 68, skins: [46, 300] },
    [126, 0, 68, 0, 2, 0, 46, 1, 44],
  ],
  ['300 Shards for Petra', giftShards.request, { amount: 300, name: 'Petra' }, [69, 44, 1, 5, 80, 101, 116, 114, 97]],
  [
    'charges of slot 2',
    fetchSlotData.replies[0]!,
    { sort: 1, slot: 2, dayStart: 60, charges: [5, 3, 0, 0, 0, 0, 0, 5], grandDungeonCharges: 4 },
    [133, 1, 2, 0, 0, 0, 60, 53, 0, 0, 5, 4],
  ],
  ['recipes 1 and 5 are known', fetchRecipes.replies[0]!, { discovered: [1, 0, 0, 0, 1, 0] }, [78, 100, 10]],
  [
    'a party of one, queued for floor 1',
    fetchParty.replies[0]!,
    {
      own: { availability: 1, queues: [0] },
      match: 0,
      helpQueues: [],
      hero: 3,
      heroSkin: 300,
      members: [{ state: 0 }, { state: 0 }],
    },
    [91, 101, 0, 0, 0, 3, 1, 44, 0, 0],
  ],
];

describe('frames', () => {
  // Some rows pack their numbers. Player 70000 is 1, 17, 112, since 65536 + 17 * 256 + 112 =
  // 70000. The floor charges 5, 3, 0, 0, 0, 0, 0, 5 become the pairs 53, 0, 0, 5. Known recipes
  // stand three to a byte as decimal digits, so 1, 0, 0 is 100 and 0, 1, 0 is 10. Rank points of
  // -12 are 65524 as two bytes, thus 255, 244. A daily reward with a known amount has 100 added to
  // its kind, while a secret one is the bare kind.
  it.each(frames)('%s', (_name, frame, values, bytes) => {
    // The spread makes a plain array, because toEqual doesn't take a typed array and an ordinary
    // one for equal.
    expect([...frame.encode(values)]).toEqual(bytes);
    // Decodes the literal bytes and not the output of `encode`, so a mistake that both directions
    // share can't cancel itself out. toEqual ignores properties that are undefined, so a refused
    // character may be given as its status alone.
    expect(frame.decode(Uint8Array.from(bytes))).toEqual(values);
  });

  // The values hold more than some runs carry. An ordinary run has to bring all of them back, a
  // challenge only those that belong to it.
  it('reads what follows a won room by what the run is', () => {
    const won = {
      progress: { stage: RunStage.roomWon, capture: CaptureState.trapSet },
      turn: { frenzy: false, actions: [], before: nothing, after: nothing },
      nextMonster: { monster: 70, level: 9, maxHp: 300 },
      captured: true,
      counts: { seen: 2, killed: 1 },
      rewards: { level: 1, levelProgress: 5, experience: 9, coins: 3, resources: [], equipment: [] },
      newRecord: true,
      score: 777,
    };
    // A round trip shows that both directions agree, but not which bytes lie between them; the
    // table above fixes those for a turn without a win.
    expect(ordinaryRun.decode(ordinaryRun.encode(won))).toEqual(won);
    // No monster is a keeper in this run, so monster 70 of the same values is an ordinary one
    // here.
    const challenge = turnPlayed({ challenge: true, grandDungeon: false, keeperNow: false, isKeeper: () => false });
    // Takes out the three fields that a challenge doesn't carry. The next monster, the rewards and
    // the score stay in `plain`.
    const { captured: _, counts: __, newRecord: ___, ...plain } = won;
    // All of `won` goes in, so this also shows that surplus values do no harm: they just don't
    // come back.
    expect(challenge.decode(challenge.encode(won))).toEqual(plain);
  });
});
