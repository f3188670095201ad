/*
 * Plays short turns through scriptTurn and looks at the steps it returns: who takes part, how long
 * the turn lasts and what is logged. Every turn holds a single action of fighter 0 on itself, and
 * the tests vary only its effects or those after it.
 */
import { expect, it } from 'vitest';
import { TargetKind } from '../../../protocol/catalogues/records.ts';
import { EffectKind, type Effects, type TurnAction, type TurnBlock } from '../../../protocol/records.ts';
import { newFighterState } from '../applyTurn.ts';
import { scriptTurn } from './scriptTurn.ts';

const ATTACK = 2;
/**
 * Effect 0 makes showSkill return at once, so the skill adds no time. The status table has five
 * places, which makes status 2 one that gets announced.
 */
const tables = {
  skillAt: () => ({ name: 'Blessing', effect: 0, targetKind: TargetKind.selfForAllAllies }),
  statusEffects: Array.from({ length: 5 }, () => ({ countsOnSourceTurns: false })),
};
const nothing: Effects = { entries: [], statuses: [] };

const turnOf = (effects: Partial<Effects>, after = nothing): TurnBlock => {
  const action: TurnAction = {
    actor: 0,
    target: 0,
    turnStart: true,
    counter: false,
    outcome: 0,
    skill: 9,
    effects: { ...nothing, ...effects },
  };
  return { frenzy: false, actions: [action], before: nothing, after };
};
const play = (turn: TurnBlock) => {
  const fighters = Array.from({ length: 6 }, () => newFighterState(100));
  const names = fighters.map((_, place) => ({ text: `${place}` }));
  return scriptTurn(turn, fighters, names, tables);
};
const blessing = (slot: number) => ({ status: ATTACK, strength: 1, turns: 2, slot });

it('whoever gets a status effect takes part in the action', () => {
  const during = play(turnOf({ statuses: [blessing(0), blessing(2)] }));
  // The script opens and closes with empty actionSlots, so those steps are skipped.
  expect(during.steps.flatMap(({ actionSlots }) => (actionSlots?.length ? [actionSlots] : []))).toEqual([[0, 2]]);
  const afterwards = play(turnOf({}, { entries: [], statuses: [blessing(1)] }));
  // Statuses after the last action still join it: fighter 1 is added to fighter 0.
  expect(afterwards.steps.findLast(({ actionSlots }) => actionSlots?.length)?.actionSlots).toEqual([0, 1]);
});

it('a turn is as long as everything in it', () => {
  const strike = { kind: EffectKind.damage, slot: 4, value: 10 };
  const { length, steps } = play(turnOf({ entries: [strike] }));
  // Only the strike takes time here: the skill draws nothing, and no second action follows to call
  // for a gap.
  expect(length).toBe(250 + 375);
  expect(steps.find(({ playbackStartedAt }) => playbackStartedAt === 0)?.at).toBe(length);
});

it('whoever blocks is seen to do so once in a turn, however many strikes they block', () => {
  const blocked = (...slots: number[]) => slots.map((slot) => ({ kind: EffectKind.block, slot, value: 10 }));
  const { steps } = play(turnOf({ entries: blocked(4, 4, 5, 4) }));
  const log = steps.findLast(({ logLines }) => logLines)!.logLines!.flat();
  // Fighters 4 and 5 get one line each, while all three strikes on 4 show a number.
  expect(log.filter(({ text }) => text === ' blocks part of the damage. ')).toHaveLength(2);
  expect(steps.filter(({ fighters }) => fighters?.get(4)?.damageShown)).toHaveLength(3);
});
