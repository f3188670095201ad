/*
 * Plays short made-up fights through watchTurn and checks whether a challenge is still kept after
 * the last turn. Each row of the table has one course of turns that keeps its rule and one that
 * breaks it.
 */
import { expect, it } from 'vitest';
import { challenges } from '../../../content/challenges.ts';
import { ActionOutcome, EffectKind, type FightEffect, type TurnAction } from '../../../protocol/records.ts';
import { newFighterState } from '../../../rules/fight/applyTurn.ts';
import { Chance } from '../../chance.ts';
import { newChallenge, watchTurn } from './challenges.ts';

const STRIKE = 1;
const OTHER = 2;
const THIRD = 3;
const MEND = 28;
/**
 * A slot, not a skill: the first one past the own team, so its actions mustn't count for the
 * players.
 */
const ENEMY = 3;

const act = (actor: number, skill: number, more: Partial<TurnAction> = {}): TurnAction => ({
  actor,
  target: ENEMY,
  turnStart: true,
  counter: false,
  outcome: ActionOutcome.normal,
  skill,
  effects: { entries: [], statuses: [] },
  ...more,
});
const causing = (actor: number, ...entries: FightEffect[]): TurnAction =>
  act(actor, STRIKE, { effects: { entries, statuses: [] } });
const burst = (slot: number): FightEffect => ({ kind: EffectKind.elementalBurst, slot });
const shield = (slot: number): FightEffect => ({ kind: EffectKind.shield, slot, value: 5 });
const critical = (actor: number): TurnAction => act(actor, STRIKE, { outcome: ActionOutcome.critical });

/** What happens in a turn, and the HP of the first fighter after it. */
type Turn = TurnAction[] | { hp: number };
const quiet: Turn = [];
/**
 * Every place holds the same array, which is fine as turns are only read.
 */
const times = (count: number, turn: Turn): Turn[] => Array(count).fill(turn);

const numberOf = (rule: (typeof challenges)[number]['rule']): number =>
  challenges.find((row) => row.rule === rule)!.number;

/** Two adventurers win a room with the last of these turns. */
const isKept = (number: number, turns: readonly Turn[]): boolean => {
  // The number drawn at random is overwritten at once; only the fresh kept and seen are used.
  let challenge = { ...newChallenge(0, new Chance(1)), number };
  let hp = 100;
  for (const [place, turn] of turns.entries()) {
    // Slot 0 has the HP under test, slot 1 stays at 100 and slot 2 at 0, so it isn't standing.
    // With a maximum of 100, HP and percent are the same number.
    const team = (own: number) => [own, 100, 0, 50, 0, 0].map((hp) => ({ ...newFighterState(100), hp }));
    const was = team(hp);
    if ('hp' in turn) hp = turn.hp;
    const effects = { entries: [], statuses: [] };
    const block = { frenzy: false, actions: 'hp' in turn ? [] : turn, before: effects, after: effects };
    // Only the last turn wins the room, which is when the rules that ask for a least amount are
    // decided.
    challenge = watchTurn(challenge, block, was, team(hp), place === turns.length - 1);
  }
  return challenge.kept;
};

// After the rule come the turns that keep it, then those that break it. Several pairs sit right at
// the limit: six turns pass and seven fail, 50 HP passes and 49 fails. Where a quiet or better
// turn follows the breach, it shows that a failed challenge stays failed.
it.each<[(typeof challenges)[number]['rule'], Turn[], Turn[]]>([
  ['turnsAtMost', times(6, quiet), times(7, quiet)],
  ['nobodyFalls', [{ hp: 1 }, quiet], [{ hp: 0 }, { hp: 50 }]],
  [
    'noSkillTwiceInARow',
    [[act(0, STRIKE), act(1, OTHER)], [act(0, OTHER), act(1, STRIKE)], [act(0, STRIKE)]],
    [[act(0, STRIKE)], [act(0, STRIKE)], [act(0, OTHER)]],
  ],
  ['noHealing', [[act(0, STRIKE), act(ENEMY, MEND)]], [[act(1, MEND)], quiet]],
  ['noCounters', [[act(ENEMY, STRIKE, { counter: true })]], [[act(0, STRIKE, { counter: true })], quiet]],
  [
    'burstsAtLeast',
    [[causing(0, burst(3))], [causing(1, burst(4))]],
    [[causing(0, burst(3)), causing(ENEMY, burst(0))]],
  ],
  [
    'differentSkillsAtLeast',
    [STRIKE, OTHER, THIRD].map((skill) => [act(0, skill), act(1, skill)]),
    [STRIKE, OTHER, THIRD].map((skill) => [act(0, skill), act(1, STRIKE)]),
  ],
  ['hpNeverBelow', [{ hp: 50 }, quiet], [{ hp: 49 }, { hp: 100 }]],
  ['noShields', [[causing(ENEMY, shield(ENEMY))]], [[causing(0, shield(1))], quiet]],
  ['criticalHitsAtLeast', [[critical(0)], [critical(1)]], [[critical(0), critical(ENEMY)]]],
])('the challenge %s is kept by some and failed by others', (rule, kept, failed) => {
  // Both outcomes are compared at once, so a failure shows which of the two went wrong.
  expect([isKept(numberOf(rule), kept), isKept(numberOf(rule), failed)]).toEqual([true, false]);
});
