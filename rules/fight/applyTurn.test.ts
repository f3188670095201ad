/*
 * Checks how a fight's recorded turns change the state of its fighters, from single effects over
 * single statuses to whole turns. `applyEffect` and `applyStatus` take the fighters in slot order
 * and give back the changed ones, and `applyTurn` does so for all actions of a turn in their
 * order. The helpers fill in everything that a case leaves open, so a case shows only the numbers
 * that matter to it.
 */
import { describe, expect, it } from 'vitest';
import { ActionOutcome, EffectKind, type Effects, type FightEffect, type TurnAction } from '../../protocol/records.ts';
import { applyEffect, applyStatus, applyTurn, type FighterState, newFighterState, PROMINENCE } from './applyTurn.ts';

const POISON = 24;
const ATTACK = 2;
/**
 * Tells `applyTurn` which statuses count down at the turns of whoever caused them. Here that is
 * poison alone.
 */
const countsOnSourceTurns = (effect: number) => effect === POISON;

/**
 * Starts unhurt at 100 HP, with `values` laid over that.
 */
const fighter = (values: Partial<FighterState> = {}): FighterState => ({ ...newFighterState(100), ...values });
const nothing: Effects = { entries: [], statuses: [] };
/**
 * By default fighter 0 opens its own turn against fighter 1, and nothing comes of it.
 */
const action = (values: Partial<TurnAction>): TurnAction => ({
  actor: 0,
  target: 1,
  turnStart: true,
  counter: false,
  outcome: ActionOutcome.normal,
  skill: 1,
  effects: nothing,
  ...values,
});
const turn = (...actions: TurnAction[]) => ({ frenzy: false, actions, before: nothing, after: nothing });

describe('an effect', () => {
  type Case = [name: string, before: Partial<FighterState>, Omit<FightEffect, 'slot'>, after: Partial<FighterState>];
  // Damage of 30 against a shield of 10 leaves 20 for the HP, so 80 becomes 60. HP and shield
  // together stay within the cap: at 90 of 100 HP a shield ends at 10, however much is added, and
  // when erosion lowers the cap to 90, 85 HP leave room for a shield of 5.
  const cases: Case[] = [
    ['breaks the shield first', { shield: 10, hp: 80 }, { kind: EffectKind.damage, value: 30 }, { shield: 0, hp: 60 }],
    ['ends in a larger shield', { shield: 30, hp: 60 }, { kind: EffectKind.block, value: 30 }, { shield: 0, hp: 60 }],
    [
      'of frenzy passes the shield',
      { shield: 9, hp: 60 },
      { kind: EffectKind.frenzy, value: 20 },
      { shield: 9, hp: 40 },
    ],
    ['that pierces does too', { shield: 9, hp: 60 }, { kind: EffectKind.piercingDamage, value: 20 }, { hp: 40 }],
    ['leaves no HP below 0', { hp: 5 }, { kind: EffectKind.statusDamage, value: 20 }, { hp: 0 }],
    ['heals up to the cap', { hp: 50, hpCap: 80, erosion: 20 }, { kind: EffectKind.heal, value: 60 }, { hp: 80 }],
    ['heals a fallen fighter', { hp: 0 }, { kind: EffectKind.heal, value: 60 }, { hp: 60 }],
    ['of HP gain leaves the fallen', { hp: 0 }, { kind: EffectKind.hpGain, value: 60 }, { hp: 0 }],
    ['shields up to the cap', { hp: 90, shield: 4 }, { kind: EffectKind.shield, value: 30 }, { shield: 10 }],
    ['erodes HP', { hp: 95 }, { kind: EffectKind.erosion, hpCap: 90, percent: 10 }, { hp: 90, hpCap: 90, erosion: 10 }],
    [
      'erodes the shield',
      { hp: 85, shield: 9 },
      { kind: EffectKind.erosion, hpCap: 90, percent: 10 },
      { hp: 85, shield: 5 },
    ],
    ['that is unknown does nothing', { hp: 85 }, { kind: 20 as EffectKind }, { hp: 85 }],
  ];
  it.each(cases)('%s', (_, before, effect, after) => {
    const [changed] = applyEffect([fighter(before), fighter()], { slot: 0, ...effect });
    // Compares only the fields that a case names.
    expect(changed).toMatchObject(after);
  });

  it('of a fighter that is not there is left out', () => {
    const fighters = [fighter(), fighter()];
    // The very same array has to come back, not an equal copy.
    expect(applyEffect(fighters, { kind: EffectKind.damage, slot: 2, value: 5 })).toBe(fighters);
  });

  it('that fells a fighter ends its statuses', () => {
    // The blow takes exactly the 100 HP that the fighter has.
    const marked = fighter({ statuses: [{ effect: ATTACK, strength: 1, turns: 3, source: 0 }] });
    expect(applyEffect([marked], { kind: EffectKind.damage, slot: 0, value: 100 })[0]!.statuses).toEqual([]);
  });
});

describe('a status', () => {
  const withTurns = (turns: number, strength = 1) => ({ effect: ATTACK, strength, turns, source: 1 });
  type Case = [name: string, before: number, change: number, after: number | undefined];
  // A positive change sets a time and the longer one wins: 5 and 2 stay 5, 1 and 2 become 2. A
  // negative one is subtracted, and a status that reaches 0 is removed, hence `undefined`.
  const cases: Case[] = [
    ['keeps the longer time', 5, 2, 5],
    ['is prolonged', 1, 2, 2],
    ['is shortened', 3, -1, 2],
    ['ends', 1, -1, undefined],
  ];
  it.each(cases)('%s', (_, before, turns, after) => {
    // Effect and strength match the status already there, so the two are merged instead of
    // standing side by side.
    const entry = { status: ATTACK, strength: 1, turns, slot: 0 };
    const [changed] = applyStatus([fighter({ statuses: [withTurns(before)] }), fighter()], entry, 0);
    expect(changed!.statuses[0]?.turns).toBe(after);
  });

  it('in another strength stands beside the first', () => {
    const entry = { status: ATTACK, strength: 2, turns: 4, slot: 0 };
    const [changed] = applyStatus([fighter({ statuses: [withTurns(3)] }), fighter()], entry, 1);
    // The newer one comes first, and the order counts in this comparison. Its source is the last
    // argument of `applyStatus`.
    expect(changed!.statuses).toEqual([withTurns(4, 2), withTurns(3)]);
  });

  it('from 100 on is a blight', () => {
    const blightAfter = (status: number) =>
      applyStatus([fighter({ blight: 1 })], { status, strength: 0, turns: 0, slot: 0 }, 0)[0]!.blight;
    // The blight is the status minus 100 and replaces the old one: 100 clears it, 102 gives 2. 105
    // lies beyond the last blight, so the 1 stays.
    expect([100, 102, 104, 105].map(blightAfter)).toEqual([0, 2, 4, 1]);
  });

  it('of prominence leaves the others of the side only', () => {
    const prominent = { effect: PROMINENCE, strength: 1, turns: 2, source: 0 };
    const six = Array.from({ length: 6 }, () => fighter({ statuses: [prominent] }));
    const after = applyStatus(six, { status: PROMINENCE, strength: 1, turns: 3, slot: 4 }, 4);
    // Slots 0 to 2 are one side and 3 to 5 the other. Slot 4 gets its 3 turns, its neighbours 3
    // and 5 lose theirs, and the opposite side keeps its 2.
    expect(after.map(({ statuses }) => statuses[0]?.turns)).toEqual([2, 2, 2, undefined, 3, undefined]);
  });
});

describe('a turn', () => {
  it('counts statuses down at the turns of their bearer or of their source', () => {
    const statuses = [
      { effect: ATTACK, strength: 1, turns: 2, source: 1 },
      { effect: POISON, strength: -1, turns: 2, source: 1 },
    ];
    const turnsAfter = (actor: number) =>
      applyTurn([fighter({ statuses }), fighter()], turn(action({ actor })), countsOnSourceTurns)[0]!.statuses.map(
        ({ turns }) => turns,
      );
    // When the bearer acts, only the attack status drops from 2 to 1. When the source acts, only
    // the poison does.
    expect([turnsAfter(0), turnsAfter(1)]).toEqual([
      [1, 2],
      [2, 1],
    ]);
  });

  it('drops the shield once, where the own turn opens', () => {
    const shield = { kind: EffectKind.shield, slot: 0, value: 5 };
    const shielding = { effects: { entries: [shield], statuses: [] } };
    const once = turn(action(shielding), action({ ...shielding, turnStart: false }));
    // The old 30 go as the turn opens, then both actions add 5. Dropping the shield at the second
    // action too would leave 5, never dropping it 40.
    expect(applyTurn([fighter({ hp: 50, shield: 30 }), fighter()], once, countsOnSourceTurns)[0]!.shield).toBe(10);
  });

  it('leaves out what a fallen fighter would have done', () => {
    // Enough to fell a fresh fighter, with a status on top that must not stick to the fallen.
    const strike = (slot: number) => ({
      entries: [{ kind: EffectKind.damage, slot, value: 100 }],
      statuses: [{ status: ATTACK, strength: -1, turns: 2, slot }],
    });
    // Fighter 0 strikes first and fells fighter 1, whose own strike is in the turn but no longer
    // counts. So fighter 0 keeps all 100 HP and gets no status.
    const both = turn(action({ effects: strike(1) }), action({ actor: 1, target: 0, effects: strike(0) }));
    const after = applyTurn([fighter(), fighter()], both, countsOnSourceTurns);
    expect(after.map(({ hp, statuses }) => [hp, statuses])).toEqual([
      [100, []],
      [0, []],
    ]);
  });
});
