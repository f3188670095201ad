/*
 * Plays party fights from start to finish on a test server whose clock moves only when told to,
 * with scripted players who send the same requests a real client would. `fightAt` and `duel` set
 * up a dungeon or arena fight; a test then sends choices, moves the clock past a time limit and
 * compares the answers, the pushes each player heard and the state left in the fight, the
 * character and the store. Several tests write hit points, rooms or idle counts straight into the
 * running fight to reach a situation quickly. Later groups cover reopening a closed game, allies,
 * the Grand Dungeon and help against a Dungeon Keeper, each with its own helpers.
 */
import { describe, expect, it } from 'vitest';
import type { RequestOf } from '../../../protocol/exchange.ts';
import {
  answerReadyCheck,
  confirmFightPush,
  pushReadyCheck,
  pushReadyCheckOver,
  setQueues,
} from '../../../protocol/messages/party.ts';
import {
  askKeeperHelp,
  ChoiceStatus,
  chooseSkill,
  FightOutcome,
  HelpStatus,
  leaveFight,
  pushAllyChoice,
  pushAllyRested,
  pushChat,
  pushFightEnd,
  pushHelpReward,
  pushMatchStart,
  pushTurn,
  RestStatus,
  RoomReward,
  restAtCheckpoint,
  SyncStatus,
  sendChat,
  syncFight,
} from '../../../protocol/messages/partyFight.ts';
import { fetchParty, pushKeyChanged } from '../../../protocol/messages/refresh.ts';
import { leaveRun, useSkillRequest } from '../../../protocol/messages/soloFight.ts';
import { newFighterState } from '../../../rules/fight/applyTurn.ts';
import { ARENA, DAY, GRAND_DUNGEON, HOUR, MINUTE, SKIPPED_TURN } from '../../../rules/numbers.ts';
import type { Game } from '../../game.ts';
import { setMaintenance } from '../../operator/orders.ts';
import { startMatch } from '../../party/lobby.ts';
import { join as joinParty, leaveOthers } from '../../party/members.ts';
import { keyRequest } from '../../refreshes/keyedValues.ts';
import { borrowFolder } from '../../testing/borrow.ts';
import { gatherFighters, playersOf, returnTo, type ScriptedFighter } from '../../testing/scriptedFighter.ts';
import { startTestServer } from '../../testing/testServer.ts';
import { keeperOf } from '../rooms.ts';
import { beginRun } from '../soloRun.ts';
import { stopSearch } from './keeperHelp.ts';
import { lockLeft } from './locks.ts';
import { keeperWaits, newFighter, type PartyFight, type PlayerFighter } from './partyFight.ts';
import { skippedTooMany } from './playersEnd.ts';
import { partyFights, runningPartOf } from './runningFights.ts';
import { startPartyFight } from './startPartyFight.ts';

/**
 * Pulled out so that the table of choices below can list its expected answers as bare words.
 */
const { accepted, skillSpent, noFight, alreadyConfirmed, tooLate, wrongTurn, refused } = ChoiceStatus;
type Wish = RequestOf<typeof chooseSkill>;
/**
 * Slots 0 to 2 belong to the first team and those from 3 on to its opponents, so target 3 is the
 * first enemy. Without `confirm` the choice can still be replaced, and the turn goes on waiting
 * for it.
 */
const visible: Wish = { skill: 1, target: 3, counter: false, confirm: false, turn: 1 };
const confirmed: Wish = { ...visible, confirm: true };
/**
 * Skill 0 asks to skip the turn. It is unconfirmed like `visible`, so tests that need it to be
 * final add `confirm: true`.
 */
const skip: Wish = { ...visible, skill: 0, target: 0 };

/**
 * Ana always takes part, and further names join her team at the same level. The cast promises at
 * least one fighter, so that `party[0]` can be used without a check.
 */
const fightAt = async (place: number, level = 9, ...names: string[]) => {
  const { game } = await startTestServer();
  const party = gatherFighters(game, ['Ana', ...names], level);
  const fight = startPartyFight(game, { place, teams: [playersOf(party)] });
  return { game, fight, party: party as [ScriptedFighter, ...ScriptedFighter[]] };
};
/**
 * Two teams of one. Ana stands in slot 0 and Bea in slot 3, because the second team starts at
 * index 3 even when the first one has a single player.
 */
const duel = async () => {
  const { game } = await startTestServer();
  const [ana, bea] = gatherFighters(game, ['Ana', 'Bea'], 30) as [ScriptedFighter, ScriptedFighter];
  const fight = startPartyFight(game, { place: ARENA, teams: [playersOf([ana]), playersOf([bea])] });
  return { game, fight, ana, bea };
};
/** What somebody sees of another one in their party. */
const availabilityOf = (seenBy: ScriptedFighter, { asker }: ScriptedFighter) =>
  seenBy.ask(fetchParty, {}).members.find(({ member }) => member?.player === asker.character.player)?.member?.presence
    .availability;

/**
 * The end of a fight in the arena as the remaining player hears it when the other one leaves
 * during turn 1, which is why it already names turn 2.
 */
const wins = { mode: 1, turn: 2, outcome: FightOutcome.firstTeamWon };

describe('a choice', () => {
  // Each row has a name, the wishes Ana sends one after another, and the status expected for each
  // in the same order.
  it.each<[string, Wish[], number[]]>([
    [
      'can change until it is confirmed',
      [visible, { ...visible, target: 4 }, confirmed],
      [accepted, accepted, accepted],
    ],
    ['is confirmed once, and a repeat hears so again', [confirmed, confirmed], [accepted, accepted]],
    ['stays when it was confirmed', [confirmed, visible], [accepted, alreadyConfirmed]],
    ['of a skill that nobody taught', [{ ...visible, skill: 50 }], [skillSpent]],
    ['of an ally as the enemy', [{ ...visible, target: 1 }], [refused]],
    ['for a turn long past', [{ ...visible, turn: 250 }], [wrongTurn]],
    ['of a skill gives the skip of that turn back', [skip, visible, skip], [accepted, accepted, accepted]],
  ])('%s', async (_, wishes, statuses) => {
    // Bea never chooses and the clock stands still, so turn 1 stays open for the whole list of
    // wishes. Alone, Ana could close the turn with her first confirmed choice.
    const { party } = await fightAt(0, 9, 'Bea');
    expect(wishes.map((wish) => party[0].ask(chooseSkill, wish).status)).toEqual(statuses);
  });

  // Covers three answers that are easy to mix up: a second skip in the same room is refused, a
  // repeat of what was already granted is accepted again, and a different choice for a turn that
  // has passed comes too late.
  it('to skip is granted once in a room, and allies see it', async () => {
    const { game, party } = await fightAt(0, 9, 'Bea');
    const [ana, bea] = party as [ScriptedFighter, ScriptedFighter];
    expect(bea.ask(chooseSkill, { ...skip, confirm: true }).status).toBe(accepted);
    // Bea sent target 0, but her ally is told target 1, which is Bea's own slot, and the skill
    // arrives as `SKIPPED_TURN` instead of 0.
    expect(ana.heard(pushAllyChoice)).toEqual([
      { slot: 1, skill: SKIPPED_TURN, choice: { target: 1, counter: false, confirmed: true } },
    ]);
    // Bea has already confirmed, so Ana's strike is the last choice that was awaited. Moving the
    // clock by two seconds is enough to be in turn 2.
    ana.strike();
    game.clock.move(2_000);
    expect(bea.ask(chooseSkill, { ...skip, turn: 2 }).status).toBe(refused);
    // The answer to the first one may have got lost.
    expect(bea.ask(chooseSkill, { ...skip, confirm: true }).status).toBe(accepted);
    // This is for turn 1 as well, but differs from the skip that was confirmed, so it isn't taken
    // for a repeat. A turn that has just passed gives `tooLate`, while the far-off turn 250 in the
    // table gives `wrongTurn`.
    expect(bea.ask(chooseSkill, confirmed).status).toBe(tooLate);
  });

  // Both players count their own team from 0 and the enemy from 3, whichever team they are in. The
  // server has to turn the slots round for the second team.
  it('aims at the other side from both sides', async () => {
    const { fight, bea } = await duel();
    expect(bea.ask(chooseSkill, visible).status).toBe(accepted);
    // Bea aimed at 3, which is the first enemy as she sees it. In the fight itself that is slot 0,
    // Ana. Stored unchanged, the 3 would have made her strike herself.
    expect((fight.fighters[3] as PlayerFighter).choice).toMatchObject({ skill: 1, target: 0 });
    // The same wish is accepted in a dungeon, so it is the arena that allows no skipping.
    expect(bea.ask(chooseSkill, skip).status).toBe(refused);
  });

  it('that is only visible counts when the time is up', async () => {
    const { game, fight, party } = await fightAt(0);
    party[0].ask(chooseSkill, visible);
    // The two moves enclose the time limit: after 44 seconds turn 1 still waits for a
    // confirmation, and after 46 it has been played.
    game.clock.move(44_000);
    expect(fight.turn).toBe(1);
    game.clock.move(2_000);
    // An idle count of 0 shows that the unconfirmed choice was used. Had it been dropped, Ana
    // would have missed this turn.
    expect([fight.turn, (fight.fighters[0] as PlayerFighter).idle.inARow]).toEqual([2, 0]);
  });
});

it('a fight goes on without somebody whose character is deleted', async () => {
  const { game, fight, party } = await fightAt(0, 40, 'Bea');
  const [ana, bea] = party as [ScriptedFighter, ScriptedFighter];
  // Removes the whole account in the middle of the fight, so the fight must not rely on finding a
  // character for each of its fighters.
  game.store.step(() => game.accounts.remove(bea.asker.account));
  // Each round gives a full minute, more than the time limit of a turn, so the loop would get on
  // even if the fight still waited for Bea. It ends when the first room is won, which brings Ana
  // exactly one result.
  while (fight.room === 1) {
    ana.strike();
    game.clock.move(60_000);
  }
  expect(ana.results).toHaveLength(1);
});

it('a friendly match changes no rating, no count and no meal', async () => {
  const { game } = await startTestServer();
  const [ana, bea] = gatherFighters(game, ['Ana', 'Bea'], 100) as [ScriptedFighter, ScriptedFighter];
  const { character } = ana.asker;
  // One meal in stock. It must neither strengthen the fighter, as the empty `sources.meals` shows,
  // nor be used up, as the last line of the test shows.
  character.meals = [1, 0, 0];
  const fight = startPartyFight(game, { place: ARENA, teams: [playersOf([ana]), playersOf([bea])], friendly: true });
  expect((fight.fighters[0] as PlayerFighter).sources.meals).toEqual([]);
  for (const fighter of [ana, bea]) fighter.strike();
  game.clock.move(1_000);
  // Leaving an opponent normally costs points and leaving others locks a player out. In a friendly
  // match it does neither, and the winner gets no experience either.
  bea.ask(leaveFight, {});
  expect(lockLeft(game, bea.asker.character)).toBe(0);
  expect(ana.results).toMatchObject([{ rewards: { experience: 0 }, rank: { change: 0 } }]);
  expect(character).toMatchObject({ meals: [1, 0, 0], pvpRanking: { fights: 0 }, arenaHeroes: [] });
});

describe('players who are away', () => {
  it('keep nobody waiting, and a dungeon stands still for the last of them', async () => {
    const { game, fight, party } = await fightAt(0, 9, 'Bea');
    const [ana, bea] = party as [ScriptedFighter, ScriptedFighter];
    // With Bea disconnected, Ana's strike alone completes the turn, and one second is enough for
    // turn 2 instead of the whole time limit.
    bea.disconnect();
    ana.strike();
    game.clock.move(1_000);
    expect(fight.turn).toBe(2);
    // Now nobody is connected. 110 seconds are far more than a turn allows, yet no turn is played.
    ana.disconnect();
    game.clock.move(110_000);
    expect(fight.turn).toBe(2);
    ana.connect();
    expect(ana.sync()).toBe(0);
    // The deadline has been set anew for the return. If the old one had merely been kept, it would
    // have passed during the 110 seconds.
    expect(fight.deadline - game.clock.now()).toBeGreaterThan(30_000);
    ana.disconnect();
    // The standstill has an end: after 200 seconds without anybody, turns are played again.
    game.clock.move(200_000);
    expect(fight.turn).toBeGreaterThan(2);
  });

  // Whether there are others to let down decides about the lock: with Bea present Ana is locked
  // out, and alone she isn't. The same condition decides whether the fight ends, since a fight
  // with nobody left in it is over.
  it.each([
    [0, ['Bea'], true],
    [0, [], false],
    [GRAND_DUNGEON, ['Bea'], true],
  ])('by their own will are locked out when they leave others: place %i with %j', async (place, others, isLocked) => {
    const { game, fight, party } = await fightAt(place, 90, ...others);
    expect(party[0].ask(leaveFight, {})).toMatchObject({ result: 1 });
    expect(lockLeft(game, party[0].asker.character) > 0).toBe(isLocked);
    expect(fight.over).toBe(others.length === 0);
    expect(party[0].ask(chooseSkill, visible).status).toBe(noFight);
  });

  it('let the other side of the arena win, also when that news gets lost', async () => {
    const { game, ana, bea } = await duel();
    // Ana has chosen nothing yet. Bea's leaving is enough to end the fight in Ana's favour, with
    // 20 points for her and 15 fewer for Bea.
    bea.ask(leaveFight, {});
    expect(ana.heard(pushFightEnd)).toMatchObject([{ ...wins, result: { rank: { change: 20, points: 20 } } }]);
    expect(bea.asker.character.pvpRanking).toMatchObject({ points: -15, fights: 1, wins: 0 });
    // Only the winner has gained experience; whoever leaves gets none.
    expect([ana, bea].map(({ asker }) => asker.character.experience > 0)).toEqual([true, false]);
    // What Ana's client would send if the push had never arrived: it still believes to be in turn
    // 1. The answer then carries the missed update with the outcome, so the result can be shown
    // all the same.
    const request = { turn: 1, slot: 0, hpFirstTeam: 1, hpSecondTeam: 1, chatStamp: 0 };
    expect(ana.ask(syncFight(1), request)).toMatchObject({
      status: SyncStatus.oneTurnMissed,
      missed: { update: { turn: 2, outcome: 1 } },
    });
    // Her confirmation is the last thing the finished fight was kept for. From here on the same
    // request finds no fight, and the store has dropped it.
    ana.tell(confirmFightPush, { turn: 2 });
    expect(ana.ask(syncFight(1), request).status).toBe(SyncStatus.noFight);
    expect(game.store.of(partyFights).size).toBe(0);
  });

  it('because they left early see in the party when the others have time again', async () => {
    const { game, fight, party } = await fightAt(0, 9, 'Bea');
    const [ana, bea] = party as [ScriptedFighter, ScriptedFighter];
    joinParty(game, ana.asker.character.player, bea.asker.character.player);
    bea.ask(leaveFight, {});
    // Changes of other keys are pushed the same way, so only those that name the request for the
    // party are counted.
    const partyNews = () => bea.heard(pushKeyChanged).filter(({ request }) => request[0] === fetchParty.request.kind);
    expect(partyNews()).toHaveLength(0);
    // Makes sure that this single turn finishes the fight, so that the moment of its end is known.
    game.chance.force('defeat', true);
    ana.strike();
    game.clock.move(1_000);
    // She still watches how it ended.
    expect([fight.over, partyNews().length, availabilityOf(bea, ana)]).toEqual([true, 0, 2]);
    // The fight is over, but Ana becomes available to her party only when she confirms having seen
    // the end. Her availability goes from 2 to 1, and Bea hears of it once, at exactly that
    // moment.
    ana.tell(confirmFightPush, { turn: 2 });
    expect([partyNews().length, availabilityOf(bea, ana)]).toEqual([1, 1]);
  });

  it('on both sides of the arena bring the fight to its end', async () => {
    const { game, fight, ana, bea } = await duel();
    for (const fighter of [ana, bea]) fighter.disconnect();
    // Unlike a dungeon, the arena doesn't stand still when nobody is connected. Turns run out one
    // by one until the fight is ended at turn 21.
    game.clock.move(5 * MINUTE);
    expect(fight).toMatchObject({ over: true, turn: 21 });
    // Nobody confirms the end, so only the passing of time can remove the fight from the store.
    game.clock.move(10 * MINUTE);
    expect(game.store.of(partyFights).size).toBe(0);
  });

  it('lose their share of a room, and their place in the queues, when they only watch', async () => {
    const { game, fight, party } = await fightAt(0, 9, 'Bea');
    const [ana, bea] = party as [ScriptedFighter, ScriptedFighter];
    // Bea stays connected but never chooses, so each turn lasts until her time is up. She misses
    // three in a row.
    for (let turn = 1; turn <= 3; turn++) {
      // Before the third turn one monster is left with 1 HP and the others with none, so that
      // Ana's next strike wins the room while Bea's three missed turns still count.
      if (turn === 3)
        for (const [place, monster] of fight.fighters.slice(3).entries()) monster!.state.hp = place === 0 ? 1 : 0;
      ana.sync();
      ana.strike();
      game.clock.move(60_000);
    }
    // The room is won for both, but Bea's result says that she skipped too often and brings her
    // nothing. Ana's pay doesn't suffer from it.
    expect(bea.results[0]).toMatchObject({ skippedTooMany: true, rewards: { experience: 0 } });
    expect(ana.results[0]!.rewards!.experience).toBeGreaterThan(0);
    expect(lockLeft(game, bea.asker.character)).toBeGreaterThan(0);
  });

  // `chances` counts the turns in which somebody could choose and `inRoom` those they missed.
  // Missing 2 of 4 is half and too much, and 2 of 5 is not. A single missed turn is forgiven while
  // the fighter stands, but not when they fell in it, as they had no later turn to make up for it.
  // Without any chance there is nothing to blame.
  it.each([
    ['let half of the turns pass', { chances: 4, inRoom: 2 }, 9, true],
    ['chose more often than not', { chances: 5, inRoom: 2 }, 9, false],
    ['missed the only turn', { chances: 1, inRoom: 1 }, 9, false],
    ['fell after a single turn, and never chose', { chances: 1, inRoom: 1 }, 0, true],
    ['fell early, and chose until then', { chances: 3, inRoom: 1 }, 0, false],
    ['never stood in this room', { chances: 0, inRoom: 0 }, 0, false],
  ])('have no share when they did nothing: who %s', async (_, idle, hp, isTooMuch) => {
    // Takes a complete fighter and replaces just what the rule looks at. `inARow` stays 0, so the
    // verdict can't come from turns missed in succession.
    const own = newFighter({ level: 9, masteryData: [], equipmentSet: [], meals: [] });
    expect(skippedTooMany({ ...own, idle: { ...idle, inARow: 0 }, state: { ...own.state, hp } })).toBe(isTooMuch);
  });

  it('and have fallen are paid by how they fought until then, in later rooms too', async () => {
    const { game, fight, party } = await fightAt(0, 40, 'Bea');
    const [ana, bea] = party as [ScriptedFighter, ScriptedFighter];
    Object.assign(fight.fighters[1]!.state, { hp: 0 });
    // Bea fell after one chance that she missed, which is the fourth row of the table above. A
    // fallen fighter gets no new chances, so this record must still count in the next room.
    (fight.fighters[1] as PlayerFighter).idle = { inRoom: 1, inARow: 0, chances: 1 };
    // Plays until Bea has the results of two rooms. The limit of nine turns makes a fight that is
    // stuck fail at the comparison instead of looping forever.
    for (let turn = 0; turn < 9 && bea.results.length < 2; turn++) {
      for (const [place, monster] of fight.fighters.slice(3).entries()) monster!.state.hp = place === 0 ? 1 : 0;
      for (const fighter of party) fighter.sync();
      ana.strike();
      game.clock.move(60_000);
    }
    expect(bea.results.slice(0, 2)).toMatchObject(Array(2).fill({ skippedTooMany: true, rewards: { coins: 0 } }));
  });

  it('have not idled any longer once they have fallen', async () => {
    const { game, fight, party } = await fightAt(0, 9, 'Bea');
    const [ana, bea] = party as [ScriptedFighter, ScriptedFighter];
    const own = fight.fighters[1] as PlayerFighter;
    // Three missed turns in a row, which would lock out somebody who still stood. Since Bea has
    // fallen, the turn is played without her and she isn't locked out.
    own.idle = { inRoom: 3, inARow: 3, chances: 3 };
    own.state.hp = 0;
    ana.strike();
    game.clock.move(1_000);
    expect([fight.turn, lockLeft(game, bea.asker.character)]).toEqual([2, 0]);
  });
});

describe('the end of a fight', () => {
  /** Ana closes the game while the last turn plays. */
  const missedEnd = async () => {
    const { game, fight, party } = await fightAt(0, 40, 'Bea');
    const [ana, bea] = party as [ScriptedFighter, ScriptedFighter];
    // Jumps to the last room, so that winning this one can end the whole fight.
    Object.assign(fight, { room: fight.rooms });
    // Without this, a Dungeon Keeper might appear after the last room and the fight would go on.
    game.chance.force('keeperNext', false);
    while (!fight.over) {
      for (const fighter of party) fighter.strike();
      game.clock.move(15_000);
    }
    ana.disconnect();
    // Read when the fight is already over, so these coins include the rewards. Any later rise
    // would mean that they were paid a second time.
    const { coins } = ana.asker.character.basicData;
    const isCalledBack = (player: ScriptedFighter) => player.ask(fetchParty, {}).match > 0;
    return { game, ana, bea, coins, isCalledBack };
  };
  const comeBack = (game: Game, player: ScriptedFighter) => {
    // Gives a new scripted fighter for the same player, so that `player` keeps what was heard
    // before and the two can be compared.
    const back = returnTo(game, player);
    back.sync();
    back.sync();
    return back;
  };

  it('waits for those who have not seen it, with its rewards, which are paid once', async () => {
    const { game, ana, coins, isCalledBack } = await missedEnd();
    // Just short of the ten minutes after which a finished fight is forgotten.
    game.clock.move(9 * MINUTE);
    // Coming back and reading the result doesn't use it up. Ana can lose the connection again and
    // gets the same outcome and rewards the next time.
    for (let time = 0; time < 2; time++) {
      const back = comeBack(game, ana);
      expect([isCalledBack(back), back.outcome]).toEqual([true, FightOutcome.firstTeamWon]);
      expect(back.results).toEqual([ana.results.at(-1)]);
      back.disconnect();
    }
    const back = comeBack(game, ana);
    // Only confirming the last turn ends the calling back. The coins are still those from the end
    // of the fight, as the repeated results merely told of them.
    back.tell(confirmFightPush, { turn: back.turn });
    expect([isCalledBack(back), back.asker.character.basicData.coins]).toEqual([false, coins]);
  });

  it.each<[string, (game: Game, ana: ScriptedFighter, bea: ScriptedFighter) => unknown]>([
    ['after ten minutes', (game) => game.clock.move(10 * MINUTE)],
    ['once they leave it', (_, ana) => ana.ask(leaveFight, {})],
    [
      'when another fight begins',
      (game, ana, bea) => {
        // Ana leaves the new fight at once, so a match still reported afterwards could only be the
        // old one.
        startPartyFight(game, { place: 0, teams: [playersOf([ana, bea])] });
        ana.ask(leaveFight, {});
      },
    ],
  ])('is forgotten %s', async (_, passes) => {
    const { game, ana, bea, isCalledBack } = await missedEnd();
    const back = returnTo(game, ana);
    // Makes sure that the end is really waiting first, as otherwise the check after `passes` would
    // succeed without anything having been forgotten.
    expect(isCalledBack(back)).toBe(true);
    passes(game, back, bea);
    expect(isCalledBack(back)).toBe(false);
  });
});

it('villagers think as long as live players do, and choose at once for the fallen', async () => {
  const { game } = await startTestServer();
  const [ana] = gatherFighters(game, ['Ana'], 9) as [ScriptedFighter];
  // Takes the first villager above level 8, who is thus no weaker than Ana at level 9.
  const [one] = game.villagers.filter(({ basicData }) => basicData.level > 8);
  const fight = startPartyFight(game, { place: 0, teams: [[...playersOf([ana]), one!.player]] });
  ana.strike();
  // Ana has confirmed, yet the turn stays open because the villager is still thinking. Two seconds
  // later the choice is there.
  expect(fight.turn).toBe(1);
  game.clock.move(2_000);
  expect(fight.turn).toBe(2);
  // With Ana fallen, no live player is left to choose.
  fight.fighters[0]!.state.hp = 0;
  game.clock.move(fight.opens + 2_000 - game.clock.now());
  expect(fight.turn).toBe(3);
  // Moves exactly to the moment when turn 3 opens, with no time added, and it is already played.
  // Any thinking time would leave the fight at turn 3.
  game.clock.move(fight.opens - game.clock.now());
  expect(fight.turn).toBe(4);
});

it('a party outlasts the server, without those who don’t come back', async () => {
  const data = borrowFolder();
  const first = await startTestServer({ data });
  const party = gatherFighters(first.game, ['Ana', 'Bea', 'Cid', 'Dan'], 9);
  const [ana, bea, cid, dan] = playersOf(party) as [number, number, number, number];
  // Changes the party several times before the server stops: Dan joins and leaves again, and Bea
  // comes last. What is read back must be the state after all of these steps, not an earlier one.
  first.game.store.step(() => {
    joinParty(first.game, ana, dan);
    joinParty(first.game, ana, cid);
    leaveOthers(first.game, dan);
    joinParty(first.game, ana, bea);
  });
  await first.close();

  const { game } = await startTestServer({ data });
  // Sorted, because the order in which companions come back from the store doesn't matter here.
  const withAna = () => game.standings.companionsOf(ana).toSorted();
  expect([withAna(), game.standings.companionsOf(dan)]).toEqual([[bea, cid], []]);
  // Only Ana and Bea return. Cid is still a member right after the start, since everybody gets
  // some time to come back, and is dropped within three minutes.
  for (const fighter of party.slice(0, 2)) returnTo(game, fighter);
  game.clock.move(3 * MINUTE);
  expect(withAna()).toEqual([bea]);
});

it('a fight outlasts the server', async () => {
  const data = borrowFolder();
  const first = await startTestServer({ data });
  const party = gatherFighters(first.game, ['Ana', 'Bea'], 9);
  startPartyFight(first.game, { place: 0, teams: [playersOf(party)] });
  for (const fighter of party) fighter.strike();
  first.game.clock.move(1_000);
  await first.close();

  const { game } = await startTestServer({ data });
  const [ana, bea] = party.map((fighter) => returnTo(game, fighter)) as [ScriptedFighter, ScriptedFighter];
  // The returning Ana must see the same turn and the same fighters as before the stop. `party[0]`
  // belongs to the first server and still holds what she saw there.
  expect([ana.sync(), ana.turn, ana.fighters]).toEqual([2, 2, party[0]!.fighters]);
  bea.sync();
  for (const fighter of [ana, bea]) fighter.strike();
  game.clock.move(20_000);
  expect(ana.turn).toBe(3);
});

describe('while the game is closed', () => {
  // `teams` is a function because the players' numbers are known only after they have been
  // gathered. That lets one helper set up the arena as well as a dungeon.
  const begin = async (place: number, teams: (players: number[]) => number[][]) => {
    const data = borrowFolder();
    const { game, close } = await startTestServer({ data });
    const party = gatherFighters(game, ['Ana', 'Bea'], 30);
    for (const { asker } of party) asker.character.meals = [1, 0, 0];
    const fight = startPartyFight(game, { place, teams: teams(playersOf(party)) });
    for (const fighter of party) fighter.strike();
    game.clock.move(1_000);
    // Confirms that the meal has been used by now. A later `[1, 0, 0]` therefore means that it was
    // given back, not that it was never taken.
    expect([fight.turn, party[0]!.asker.character.meals]).toEqual([2, [0, 0, 0]]);
    return { data, game, close, party };
  };
  type Begun = Awaited<ReturnType<typeof begin>>;

  /** Each gives back the game as it is when it opens again. */
  const waysToClose: [string, (begun: Begun) => Promise<Game>][] = [
    [
      'by its operator',
      async ({ game }) => {
        setMaintenance(game, true);
        game.clock.move(HOUR);
        setMaintenance(game, false);
        return game;
      },
    ],
    [
      'because the server was stopped',
      async ({ data, game, close }) => {
        // The time is read from the first game before it closes, and the second one starts an hour
        // later by that clock. Both ways of closing thus leave the same gap.
        const time = game.clock.now() + HOUR;
        await close();
        return (await startTestServer({ data, time })).game;
      },
    ],
  ];

  it.each(waysToClose)('%s, the arena is over, and nobody loses by that', async (_, reopen) => {
    const begun = await begin(ARENA, ([ana, bea]) => [[ana!], [bea!]]);
    const game = await reopen(begun);
    // Gives the reopened game another hour, so that a lock or a loss that came with a delay would
    // show as well.
    game.clock.move(HOUR);
    for (const fighter of begun.party) {
      const back = returnTo(game, fighter);
      const { character } = back.asker;
      expect([back.ask(fetchParty, {}).match, lockLeft(game, character)]).toEqual([0, 0]);
      // The meal is back, and neither player has a fight or a point on record, although a turn had
      // been played.
      expect(character).toMatchObject({ meals: [1, 0, 0], pvpRanking: { points: 0, fights: 0 } });
    }
  });

  it.each(waysToClose)('%s, a dungeon stands still, and then waits for whoever is back first', async (_, reopen) => {
    const begun = await begin(0, (players) => [players]);
    const game = await reopen(begun);
    // Nine minutes after reopening nobody has returned, and the dungeon hasn't moved on from turn
    // 2.
    game.clock.move(9 * MINUTE);
    const [ana, bea] = begun.party.map(({ asker }) => asker.character.player) as [number, number];
    const { fight } = runningPartOf(game, ana)!;
    expect(fight.turn).toBe(2);
    const back = returnTo(game, begun.party[0]!);
    back.sync();
    // Gives the monsters enough hit points to outlast the four turns below, since winning the room
    // would interfere with the count. Slots may be empty, hence the fallback to an object that is
    // thrown away.
    for (const monster of fight.fighters.slice(3)) Object.assign(monster?.state ?? {}, { hp: 5_000, maxHp: 5_000 });
    // Ana plays turns 2 to 5 alone. Bea's absence neither holds up the fight nor, as the last line
    // shows, gets her locked out, because it was the game that closed.
    for (let turn = 2; turn < 6; turn++) {
      back.sync();
      back.strike();
      game.clock.move(15_000);
    }
    expect(fight.turn).toBe(6);
    expect(lockLeft(game, game.characterOf(bea)!)).toBe(0);
  });
});

describe('allies', () => {
  it('hear what somebody says, and who it was, but not whom they have blocked', async () => {
    const { party } = await fightAt(0, 9, 'Bea', 'Cid');
    const [ana, bea, cid] = party as [ScriptedFighter, ScriptedFighter, ScriptedFighter];
    cid.asker.character.blockedList = [bea.asker.character.player];
    // The answer is 0 for what is passed on and 1 for what is refused: an empty message and one
    // with token 110.
    const say = (...tokens: number[]) => bea.ask(sendChat, { message: { stamp: 21_005, tokens } }).status;
    // Whoever got no answer says the same again, and is heard once.
    expect([say(20, 34), say(20, 34), say(), say(110)]).toEqual([0, 0, 1, 1]);
    // Bea sent the stamp 21_005 and Ana gets 11_005. The digit in front is now 1, Bea's own slot,
    // so a stamp can't pass for somebody else's.
    expect(ana.heard(pushChat)).toEqual([{ messages: [{ stamp: 11_005, tokens: [20, 34] }] }]);
    expect(cid.heard(pushChat)).toEqual([]);
    ana.sync();
    cid.sync();
    // Synchronising sends Ana the chat once more, which makes two pushes. Cid gets nothing that
    // way either, so the block holds for the repetition too.
    expect([ana.heard(pushChat).length, cid.heard(pushChat).length]).toEqual([2, 0]);
  });

  it('from the village say something now and then, in words that exist', async () => {
    const { game } = await startTestServer();
    const said: number[][] = [];
    // Whether villagers speak is left to chance, so six fights of six rounds are played and only a
    // small total is asked for.
    for (let fight = 0; fight < 6; fight++) {
      const [ana] = gatherFighters(game, ['Ana'], 9) as [ScriptedFighter];
      const [one, other] = game.villagers.filter(({ basicData }) => basicData.level > 5 && basicData.level < 12);
      startPartyFight(game, { place: 0, teams: [[...playersOf([ana]), one!.player, other!.player]] });
      for (let turn = 0; turn < 6; turn++) {
        ana.sync();
        ana.strike();
        game.clock.move(20_000);
      }
      said.push(...ana.heard(pushChat).flatMap(({ messages }) => messages.map(({ tokens }) => tokens)));
    }
    expect(said.length).toBeGreaterThan(2);
    // Words exist up to token 109, except for the gap from 6 to 19. This agrees with the refusal
    // of token 110 above.
    expect(said.flat().every((token) => token < 110 && !(token > 5 && token < 20))).toBe(true);
  });

  it('see who rests at a checkpoint', async () => {
    const { fight, party } = await fightAt(GRAND_DUNGEON, 90, 'Bea');
    const [ana, bea] = party as [ScriptedFighter, ScriptedFighter];
    const rest = () => ana.ask(restAtCheckpoint, {}).status;
    const own = fight.fighters[0] as PlayerFighter;
    const { maxHp } = own.state;
    expect(rest()).toBe(RestStatus.refused);
    // Room 21 follows the checkpoint after room 20, where a rest costs 3 tokens. In the first room
    // the same request was refused outright, before tokens mattered.
    fight.room = 21;
    // Seven hit points are missing, and one skill has been used three times while the other is
    // unused.
    own.state = { ...newFighterState(maxHp), hp: maxHp - 7 };
    own.uses = { 2: 3, 4: 0 };
    expect(rest()).toBe(RestStatus.noTokens);
    ana.asker.character.resourceData[110] = { count: 4, seen: true };
    expect(rest()).toBe(RestStatus.rested);
    // The rest gives back 3 of the 7 missing hit points, so 4 remain missing, and takes one use
    // off skill 2. Skill 4 stays at 0 and doesn't go below it.
    expect(own).toMatchObject({ state: { hp: maxHp - 4 }, uses: { 2: 2, 4: 0 } });
    // Four tokens less the price of three. The attempt without tokens took nothing.
    expect(ana.asker.character.resourceData[110]!.count).toBe(1);
    expect(bea.heard(pushAllyRested)).toEqual([{ slot: 0, hp: maxHp - 4 }]);
  });
});

describe('the Grand Dungeon', () => {
  /** Leaves one monster with 1 HP and goes on until it has fallen. */
  const winRoom = (game: Game, fight: PartyFight, ana: ScriptedFighter) => {
    // Remembered because winning moves the fight on to the next room, which is how the loop below
    // notices that it is done.
    const { room } = fight;
    // Everybody stands, so the old gods are pleased.
    fight.challenge = { ...fight.challenge!, number: 2 };
    // One strike is left to do, on the first monster. The nine turns allowed leave room for
    // strikes that don't bring it down.
    for (const [place, monster] of fight.fighters.slice(3).entries()) monster!.state.hp = place === 0 ? 1 : 0;
    for (let turn = 0; turn < 9 && fight.room === room; turn++) {
      ana.sync();
      ana.strike();
      game.clock.move(28_000);
    }
    // The last update is the one in which the room was won, so it tells about the next room and
    // carries the result.
    return ana.heard(pushTurn).at(-1)!.update;
  };

  it.each([
    [4, RoomReward.none, undefined],
    [5, RoomReward.rewards, undefined],
    [9, RoomReward.none, undefined],
    [10, RoomReward.checkpoint, 2],
    [15, RoomReward.rewards, undefined],
    [20, RoomReward.checkpoint, 3],
  ])('after room %i brings %i and offers a rest for %o tokens', async (room, reward, restPrice) => {
    const { game, fight, party } = await fightAt(GRAND_DUNGEON, 90);
    // Starts right in the room in question instead of winning all those before it.
    fight.room = room;
    const { nextRoom, result } = winRoom(game, fight, party[0]);
    const { grandDungeon } = nextRoom!;
    expect([grandDungeon!.reward, grandDungeon!.restPrice]).toEqual([reward, restPrice]);
    // Rooms that give nothing leave the rewards out altogether, while checkpoints pay as well as
    // offering a rest.
    expect(result!.rewards !== undefined).toBe(reward !== RoomReward.none);
    // The furthest room is the one that was entered.
    expect(party[0].asker.character.grandDungeonBests.partyBest).toBe(room + 1);
  });

  it('keeps what its rooms bring until it pays, with a token for each kept challenge', async () => {
    const { game, fight, party } = await fightAt(GRAND_DUNGEON, 90);
    const { character } = party[0].asker;
    const coins = () => character.basicData.coins;
    // The first is a number that stays as it is, the second a function, since what is gathered
    // must be read anew after every room.
    const [before, gathered] = [coins(), () => (fight.fighters[0] as PlayerFighter).gathered.coins];
    // Room 4 pays nothing and room 5 does, as in the table above, so two wins show both the
    // keeping and the paying.
    fight.room = 4;
    winRoom(game, fight, party[0]);
    const kept = gathered();
    expect([coins() - before, kept > 0]).toEqual([0, true]);
    const { rewards } = winRoom(game, fight, party[0]).result!;
    // The payment covers both rooms, so it is more than what was kept from the first. The
    // character gets exactly this sum, and nothing stays gathered to be paid twice.
    expect(rewards!.coins).toBeGreaterThan(kept);
    expect([coins() - before, gathered()]).toEqual([rewards!.coins, 0]);
    // Two rooms were won with their challenge kept, which `winRoom` sees to, and so there are two
    // tokens, including the one from the room that paid no coins.
    expect(character.resourceData[110]!.count).toBe(2);
  });
});

it('a Dungeon Keeper adds to the score of a run, on the board of parties', async () => {
  const { game, fight, party } = await fightAt(0, 90, 'Bea');
  Object.assign(fight, { dungeon: 1, room: fight.rooms });
  // Forces the Dungeon Keeper to appear after the last room, which otherwise depends on chance.
  game.chance.force('keeperNext', true);
  const scores = () => party.map(({ asker }) => asker.character.weekScores.party.floors[0]!.score);
  // Stops after 40 turns at the latest, so that a condition that never comes true ends in a failed
  // comparison.
  const playWhile = (goesOn: () => boolean) => {
    for (let turn = 0; turn < 40 && goesOn(); turn++) {
      for (const fighter of party) fighter.strike();
      game.clock.move(15_000);
    }
  };
  // Up to here the dungeon itself is won and the Keeper still waits. The scores read now must
  // already be above 0, so that the later rise can be put down to the Keeper alone.
  playWhile(() => !keeperWaits(fight));
  const withoutKeeper = scores();
  playWhile(() => party[0].isInFight);
  expect(party[0].outcome).toBe(FightOutcome.firstTeamWon);
  for (const [place, score] of scores().entries()) {
    expect(withoutKeeper[place]).toBeGreaterThan(0);
    expect(score).toBeGreaterThan(withoutKeeper[place]!);
  }
});

describe('help against a Dungeon Keeper', () => {
  const atKeeper = (game: Game) => {
    const [ana, bea, cleo] = gatherFighters(game, ['Ana', 'Bea', 'Cleo'], 35) as [
      ScriptedFighter,
      ScriptedFighter,
      ScriptedFighter,
    ];
    const { character } = ana.asker;
    const keeper = keeperOf({ dungeon: 1, floor: 0 })!;
    const hero = { level: 9, masteryData: character.masteryData, meals: [0, 0, 0] };
    const run = beginRun({ dungeon: 1, floor: 0 }, hero, game.chance);
    // Replaces the monster of a fresh run with the Keeper, in room 5 after nine turns. `goInAlone`
    // has to name the same nine turns.
    character.soloRun = { run: { ...run, monster: keeper, room: 5, turns: 9 } };
    // One stone, the price of a call for help that no ad pays for.
    character.resourceData[129] = { count: 1, seen: true };
    return { ana, bea, cleo };
  };
  const ask = (player: ScriptedFighter) => player.ask(askKeeperHelp, { ad: undefined });
  /** Until they are asked whether they are ready. */
  const waitTogether = (game: Game, ...players: ScriptedFighter[]) => {
    // Both queue for the same place, and 20 seconds are enough for the ready check to reach them.
    // Nobody has answered it yet when this returns.
    for (const one of players) one.ask(setQueues, { queues: [{ place: 1, preset: 0 }], helpQueues: [] });
    game.clock.move(20_000);
  };
  const goInAlone = (player: ScriptedFighter) =>
    player.tell(useSkillRequest, { runTurns: 9, skill: 1, counter: false });

  it('comes from a villager when nobody else is there, for one stone', async () => {
    const { game } = await startTestServer();
    const { ana } = atKeeper(game);
    // Asking again while the search runs gets the same answer and takes no second stone.
    expect([ask(ana), ask(ana)]).toMatchObject(Array(2).fill({ status: HelpStatus.searching, seconds: 30 }));
    expect(ana.asker.character.resourceData[129]!.count).toBe(0);
    // The villager comes between 14 and 16 seconds after the call, well within the 30 seconds that
    // the answer promised.
    game.clock.move(14_000);
    expect(runningPartOf(game, ana.asker.character.player)).toBeUndefined();
    game.clock.move(2_000);
    const { fight } = runningPartOf(game, ana.asker.character.player)!;
    // The fight has a single room, with Ana, the villager and the Keeper in it. Her solo run is
    // gone, since this fight has taken its place.
    expect([fight.rooms, fight.fighters.filter(Boolean).length]).toEqual([1, 3]);
    expect(ana.asker.character.soloRun).toBeNull();
  });

  it('is no longer wanted once the hero has gone in alone', async () => {
    const { game } = await startTestServer();
    const { ana, bea } = atKeeper(game);
    bea.ask(setQueues, { queues: [], helpQueues: [{ floor: 0, preset: 0 }] });
    ask(ana);
    stopSearch(game, ana.asker.character.player);
    // Bea was asked and the question was then taken back. That isn't her refusal, and her answer
    // afterwards comes too late to start anything.
    expect([bea.heard(pushReadyCheck).length, bea.heard(pushReadyCheckOver).length]).toEqual([1, 1]);
    expect(game.standings.refusals.size).toBe(0);
    bea.tell(answerReadyCheck, { ready: true });
    expect(runningPartOf(game, bea.asker.character.player)).toBeUndefined();
  });

  it('takes its caller out of a match for which others are still asked, without a refusal', async () => {
    const { game } = await startTestServer();
    const { ana, bea } = atKeeper(game);
    waitTogether(game, ana, bea);
    ana.tell(answerReadyCheck, { ready: true });
    // Ana is already ready for the match when she calls for help, so she is wanted in two places.
    // The call wins, and Bea's match has to begin without her.
    ask(ana);
    game.clock.move(15_000);
    bea.tell(answerReadyCheck, { ready: true });
    const fights = [...game.store.of(partyFights).values()];
    // Two separate fights: the first is the help for Ana, and the second, without a caller, is the
    // match that Bea entered.
    expect(fights.map(({ help }) => help?.caller)).toEqual([ana.asker.character.player, undefined]);
    expect(runningPartOf(game, bea.asker.character.player)?.fight).toBe(fights[1]);
    expect(ana.ask(fetchParty, {}).own.queues).toEqual([]);
    expect(game.standings.refusals.size).toBe(0);
  });

  it('comes from a villager who goes into no other match at that moment', async () => {
    const { game } = await startTestServer();
    const { ana, bea } = atKeeper(game);
    // Leaves two villagers, at a level that suits both fights. The one who goes to help Ana is
    // then missing from Bea's match, which is called off rather than given the same villager.
    game.villagers.splice(2);
    for (const { basicData } of game.villagers) basicData.level = 35;
    waitTogether(game, ana, bea);
    bea.tell(answerReadyCheck, { ready: true });
    ask(ana);
    game.clock.move(15_000);
    const fights = [...game.store.of(partyFights).values()];
    expect(fights.map(({ help }) => help?.caller)).toEqual([ana.asker.character.player]);
    expect(bea.heard(pushReadyCheckOver)).toHaveLength(1);
  });

  it('takes nobody out of a match that began meanwhile, and is free the next time', async () => {
    const { game } = await startTestServer();
    const { ana, bea, cleo } = atKeeper(game);
    waitTogether(game, ana, bea);
    ana.tell(answerReadyCheck, { ready: true });
    // Cleo offers to help, so Ana's call goes to her while Ana's match still waits for Bea.
    cleo.ask(setQueues, { queues: [], helpQueues: [{ floor: 0, preset: 0 }] });
    expect(ask(ana).status).toBe(HelpStatus.searching);
    // This completes the match before Cleo has answered. The call lapses, and Cleo's question is
    // withdrawn.
    bea.tell(answerReadyCheck, { ready: true });
    const fightOf = ({ asker }: ScriptedFighter) => runningPartOf(game, asker.character.player)?.fight;
    const match = fightOf(ana);
    expect(match?.floor).toBe(1);
    expect(cleo.heard(pushReadyCheckOver)).toHaveLength(1);
    cleo.tell(answerReadyCheck, { ready: true });
    // Somebody in a fight can't call for help, and this second attempt costs nothing either.
    expect(ask(ana).status).toBe(HelpStatus.nobody);
    // Longer than a villager takes to come, to show that no search is left that would pull Ana out
    // of her match.
    game.clock.move(20_000);
    expect([fightOf(ana), fightOf(cleo)]).toEqual([match, undefined]);
    expect(ana.heard(pushMatchStart)).toHaveLength(1);
    // The stone paid for the first call is back, and the push lets her client know that its count
    // is out of date.
    expect(ana.asker.character.resourceData[129]!.count).toBe(1);
    expect(ana.heard(pushKeyChanged)).toContainEqual({ request: keyRequest('resourceData') });
  });

  const ad = { personalized: false, response: 'watched' };
  it.each<[string, RequestOf<typeof askKeeperHelp>['ad'], number, string]>([
    ['the stone', undefined, 0, 'resourceData'],
    ['the call that an ad pays for', ad, 0, 'dkHelp'],
    ['the call that an ad pays for, which a new day has brought back already,', ad, 1, 'dkHelp'],
  ])('gives %s back to somebody who goes into a match', async (_name, ad, days, changed) => {
    const { game } = await startTestServer();
    const { ana, bea } = atKeeper(game);
    const { character } = ana.asker;
    const held = () => [character.resourceData[129]!.count, character.dkHelp.adHelps];
    // Shortly before midnight.
    game.clock.move(DAY - (game.clock.now() % DAY) - 5_000);
    expect(ana.ask(askKeeperHelp, { ad }).status).toBe(HelpStatus.searching);
    // A call costs either the stone or the day's call for an ad, and leaves the other untouched.
    expect(held()).toEqual(ad ? [1, 0] : [0, 1]);
    game.clock.move(days * 10_000);
    ana.ask(fetchParty, {});
    // Forgets what was heard so far, so that the comparison at the end sees just the news of what
    // was given back.
    ana.frames.splice(0);
    game.store.step(() => startMatch(game, { place: 1, teams: [playersOf([ana, bea])] }));
    // Both are at 1 in each case. In the last row midnight has already restored the call, and
    // giving it back must not raise it to 2.
    expect(held()).toEqual([1, 1]);
    expect(ana.heard(pushKeyChanged)).toEqual([{ request: keyRequest(changed as 'dkHelp') }]);
  });

  // The promised 30 seconds are the limit. Whoever goes in after 29 has given up the search and
  // what it cost, while after 30 the help has failed to come and its price is returned.
  it.each<[string, string, RequestOf<typeof askKeeperHelp>['ad'], boolean, number, (player: ScriptedFighter) => void]>([
    ['nothing', 'goes in alone before its time is over', undefined, false, 29_000, goInAlone],
    ['the stone', 'goes in alone after that', undefined, true, 30_000, goInAlone],
    ['the call that an ad pays for', 'goes in alone after that', ad, true, 30_000, goInAlone],
    ['the stone', 'leaves after that', undefined, true, 30_000, (player) => player.tell(leaveRun, {})],
  ])('that nobody can give brings %s back to somebody who %s', async (_what, _when, ad, isBack, time, goOn) => {
    const { game } = await startTestServer();
    const { ana } = atKeeper(game);
    const { character } = ana.asker;
    // With no villagers and nobody in the help queue, the search can't succeed.
    game.villagers.splice(0);
    ana.ask(askKeeperHelp, { ad });
    game.clock.move(time);
    ana.frames.splice(0);
    goOn(ana);
    const held = [character.resourceData[129]!.count, character.dkHelp.adHelps];
    expect(held).toEqual(isBack ? [1, 1] : [0, 1]);
    const changed = ana.heard(pushKeyChanged);
    expect(changed).toEqual(isBack ? [{ request: keyRequest(ad ? 'dkHelp' : 'resourceData') }] : []);
  });

  it('comes to nobody while the game is closed, and nor does a match', async () => {
    const { game } = await startTestServer();
    const { ana, bea } = atKeeper(game);
    const { character } = ana.asker;
    ask(ana);
    bea.ask(setQueues, { queues: [{ place: 1, preset: 0 }], helpQueues: [] });
    setMaintenance(game, true);
    game.clock.move(MINUTE);
    // Closing the game returns the stone and leaves the solo run as it was, so Ana can call again
    // later.
    expect([character.resourceData[129]!.count, character.soloRun !== null]).toEqual([1, true]);
    expect([game.store.of(partyFights).size, game.standings.refusals.size]).toEqual([0, 0]);
  });

  it('and matches wait until the game is open again, also when somebody was ready', async () => {
    const { game } = await startTestServer();
    const { ana, bea, cleo } = atKeeper(game);
    waitTogether(game, ana, bea);
    bea.tell(answerReadyCheck, { ready: true });
    cleo.ask(setQueues, { queues: [{ place: 2, preset: 0 }], helpQueues: [] });
    cleo.disconnect();
    game.store.step(() => setMaintenance(game, true));
    game.clock.move(MINUTE);
    expect([game.store.of(partyFights).size, game.standings.refusals.size]).toEqual([0, 0]);
    game.store.step(() => setMaintenance(game, false));
    // Cleo is asked as soon as the game opens, with no move of the clock in between. Her waiting
    // has outlasted both the closing and her own disconnection.
    expect(game.standings.of(cleo.asker.character.player).check).toBeDefined();
  });

  it('comes late rather than never when all villagers are busy', async () => {
    const { game } = await startTestServer();
    const { ana } = atKeeper(game);
    // Empties the list that the game itself uses and keeps its villagers, so that they can be put
    // back later.
    const villagers = game.villagers.splice(0);
    ask(ana);
    // Beyond the 30 seconds, and still the search isn't given up: once villagers are back, help
    // comes within two seconds.
    game.clock.move(40_000);
    expect(runningPartOf(game, ana.asker.character.player)).toBeUndefined();
    game.villagers.push(...villagers);
    game.clock.move(2_000);
    expect(runningPartOf(game, ana.asker.character.player)).toBeDefined();
  });

  it.each([
    ['is thanked for the victory', 0, 1],
    ['gets no thanks for looking on', 2, 0],
  ])('comes from a live player first, who %s', async (_name, skipped, thanks) => {
    const { game } = await startTestServer();
    const { ana, bea } = atKeeper(game);
    bea.ask(setQueues, { queues: [], helpQueues: [{ floor: 0, preset: 0 }] });
    ask(ana);
    expect(bea.heard(pushReadyCheck)).toEqual([{ mode: 0, keeperHelp: true }]);
    // Her answer starts the fight at once. The clock hasn't moved, so no villager had time to come
    // instead.
    bea.tell(answerReadyCheck, { ready: true });
    const { fight, own } = runningPartOf(game, bea.asker.character.player)!;
    // Two missed turns out of two make Bea an onlooker in the second row. In the first row both
    // counts are 0.
    own.idle = { inRoom: skipped, inARow: 0, chances: skipped };
    // The Keeper stands in the first enemy slot and is left with 1 HP, so the fight is soon won.
    fight.fighters[3]!.state.hp = 1;
    for (const fighter of [ana, bea]) fighter.strike();
    game.clock.move(60_000);
    expect([ana.outcome, bea.outcome]).toEqual([FightOutcome.firstTeamWon, FightOutcome.firstTeamWon]);
    expect(bea.heard(pushHelpReward)).toEqual(Array(thanks).fill({ shards: 1 }));
    expect(bea.asker.character.dkHelp.given[0]).toBe(thanks);
    expect(ana.heard(pushHelpReward)).toEqual([]);
    // The title is for everybody who was there at the victory, also for the helper who gets no
    // shard.
    for (const { asker } of [ana, bea]) expect(asker.account.titles).toContain(1);
  });
});
