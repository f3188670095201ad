/*
 * Plays single turns of a fight and compares the fighters afterwards with figures worked out from
 * the skills' own power, so that a change of balance doesn't break the tests. Small builders turn
 * a few given values into complete fighters, and `play` runs a duel with luck held still. The
 * first group does the opposite: it throws random fighters and choices at `playTurn` and checks
 * that the recorded turn, sent through its bytes, leads to the same fighters. The later groups
 * cover skills, status effects and Frenzy one rule at a time.
 */
import { describe, expect, it, vi } from 'vitest';
import { catalogues } from '../../content/catalogues.ts';
import { finalPassives } from '../../content/finalPassives.ts';
import { effectsOfSkill } from '../../content/play.ts';
import { skills } from '../../content/skills.ts';
import { statusEffects } from '../../content/statusEffects.ts';
import { fromBytes, toBytes } from '../../protocol/blocks.ts';
import { Element, StatId } from '../../protocol/catalogues/records.ts';
import { ActionOutcome, EffectKind, turnBlock } from '../../protocol/records.ts';
import { Blight } from '../../rules/enumerations.ts';
import { applyTurn, type FighterState, newFighterState } from '../../rules/fight/applyTurn.ts';
import { targetCandidates } from '../../rules/fight/skillTargets.ts';
import { canCounter } from '../../rules/fight/usableSkills.ts';
import { Chance } from '../chance.ts';
import { counters, frenzy } from './balanceTable.ts';
import type { Combatant } from './combatant.ts';
import type { Choice, Fight } from './fight.ts';
import { playTurn } from './playTurn.ts';
import { countsOnSourceTurns } from './turnRecord.ts';

/** Many fights take a while on a busy machine. */
vi.setConfig({ testTimeout: 60_000 });

/**
 * The name has to match the content exactly. An unknown one throws here instead of letting a test
 * go on with a wrong skill.
 */
const skill = (name: string) => skills.find((row) => row.name === name)!.number;
/** How strong a skill is in something. The figures change whenever somebody works on the balance. */
const power = (name: string, does: 'strike' | 'heal' | 'revive' = 'strike'): number => {
  // Takes the first effect of that kind, so the power of a skill with several strikes is that of
  // one strike. Without such an effect the result is NaN, which no HP can equal, and the test
  // fails.
  const effect = effectsOfSkill(skill(name)).find((one) => one.does === does);
  return effect && 'power' in effect ? effect.power : Number.NaN;
};
/**
 * Adds up the percentages of all strikes in the skill. The 'steals HP' case divides the sum by
 * 100.
 */
const stolenBy = (name: string): number =>
  effectsOfSkill(skill(name)).reduce((sum, effect) => sum + (effect.does === 'strike' ? effect.steals : 0), 0);
/** What somebody with all HP is left with. */
const left = (damage: number): { hp: number } => ({ hp: 1000 - Math.round(damage) });
/**
 * The sign of the strength can turn an effect around: 'Might' at 1 makes a blow 1.12 times as
 * strong, at -1 only 0.88 times. With 2 turns a status is still there after one played turn, while
 * one of 1 turn is gone.
 */
const status = (name: string, strength = 1, turns = 2, source = 0) => ({
  effect: statusEffects.find((row) => row.name === name)!.number,
  strength,
  turns,
  source,
});

/**
 * Puts each value at the number of its stat, as a combatant holds them, and 0 wherever a test
 * names nothing. The values work as percentages: an attack of 100 doubles a strike.
 */
const stats = (values: Partial<Record<keyof typeof StatId, number>> = {}): number[] => {
  const all: number[] = [];
  for (const [name, stat] of Object.entries(StatId)) all[stat] = values[name as keyof typeof StatId] ?? 0;
  return all;
};
/**
 * Given values replace whole fields and aren't merged, so a test that wants one stat has to pass a
 * full list made by `stats`.
 */
const combatant = (values: Partial<Combatant> = {}): Combatant => ({
  stats: stats(),
  adaptive: { magic: false, element: Element.neutral },
  skills: [1],
  ...values,
});
/**
 * With 1000 HP at most, 1 percent is 10 HP, which the expected figures below rely on.
 */
const state = (values: Partial<FighterState> = {}): FighterState => ({ ...newFighterState(1000), ...values });

/**
 * Fields of the state stand directly in a side, and what the fighter brings along goes under
 * `combatant`.
 */
interface Side extends Partial<FighterState> {
  combatant?: Partial<Combatant>;
}
/**
 * The hero is fighter 0 and the enemy is fighter 1. `combatant` is taken out before the state is
 * built, or it would end up as an extra key in the state. `turns` counts the turns that are
 * already over, so the default of 1 plays the second.
 */
const duel = (hero: Side, enemy: Side, turns = 1): Fight => ({
  fighters: [hero, enemy].map(({ combatant: _, ...values }) => state(values)),
  combatants: [combatant(hero.combatant), combatant(enemy.combatant)],
  turns,
});

/** Luck without misses and criticals, unless a test wants them. */
const steady = (): Chance => {
  // Only `next` is replaced, and just on this instance. The fixed seed keeps other draws the same
  // in each run. Extreme values still decide: an evasion of 10,000 evades at 0.5 too.
  const chance = new Chance(3);
  Object.assign(chance, { next: () => 0.5 });
  return chance;
};
/**
 * Target 1 is the enemy of a duel. An enemy's choice made with this names 1 as well, yet the tests
 * expect its strike to land on the hero.
 */
const use = (name: string, counter = false): Choice => ({ skill: skill(name), target: 1, counter });
/**
 * Makes new luck for each call, so turns played one after the other don't influence each other's
 * draws. `entries` joins the effects of all actions, whoever acted.
 */
const play = (fight: Fight, hero?: Choice, enemy?: Choice) => {
  const played = playTurn(fight, [hero, enemy], steady());
  const [own, other] = played.fight.fighters as [FighterState, FighterState];
  return { ...played, own, other, entries: played.turn.actions.flatMap(({ effects }) => effects.entries) };
};

describe('any turn', () => {
  // Shared by the helpers and both rows of the test below. The six fighters therefore depend on
  // what the row with two has drawn before, and another draw anywhere changes all later fights.
  const random = new Chance(11);
  const anybody = (): FighterState => {
    const maxHp = random.whole(50, 900);
    const effects = [random.whole(1, 40), random.whole(1, 40)];
    // `status('Attack')` only lends its shape here, since the drawn effect number replaces its
    // own. Both draws may give the same effect.
    const statuses = effects.map((effect) => ({
      ...status('Attack', random.pick([-2, 1]), random.whole(1, 3)),
      effect,
    }));
    return {
      ...newFighterState(maxHp),
      hp: random.whole(1, maxHp),
      blight: random.pick(Object.values(Blight)),
      statuses,
    };
  };
  const all = skills.map(({ number }) => number);
  // Draws from all skills, not from those that a combatant knows, so that rare effects come up
  // too.
  const choiceIn = (fighters: readonly FighterState[], actor: number): Choice => {
    const number = random.pick(all);
    const record = catalogues.skills[number]!;
    const places = fighters.map(({ hp }) => ({ taken: true, alive: hp > 0 }));
    const targets = targetCandidates(record.targetKind, places, actor);
    // Some skills find no target, depending on who is alive. The first skill against the mirrored
    // place stands in then: among six, fighter 1 gets 6 - 1 - 1 = 4, and among two, fighter 0 gets
    // 1. A counter is chosen only for skills that allow it.
    return targets.length === 0
      ? { skill: 1, target: fighters.length - 1 - actor, counter: false }
      : { skill: number, target: random.pick(targets), counter: canCounter(record) && random.next() < 0.3 };
  };

  it.each([2, 6])('among %i fighters leaves them as players work it out, from the same bytes', (count) => {
    for (let seed = 0; seed < 300; seed++) {
      // Only places 2 and 5 may start fallen, without statuses, so each side of three keeps two
      // who can fight. Among two fighters neither place exists, and both are alive.
      const fighters = Array.from({ length: count }, anybody).map((fighter, number) =>
        number % 3 === 2 && random.next() < 0.4 ? { ...fighter, hp: 0, statuses: [] } : fighter,
      );
      const combatants = fighters.map(() =>
        combatant({
          stats: stats({
            attack: random.whole(-60, 300),
            defense: random.whole(0, 300),
            evasion: random.whole(0, 900),
          }),
          adaptive: { magic: random.next() < 0.5, element: random.pick(Object.values(Element)) },
          passive: random.pick(finalPassives.map(({ moment, does }) => ({ moment, effects: does }))),
        }),
      );
      const fight = { fighters, combatants, turns: random.whole(0, 30) };
      const choices = fighters.map((_, actor) => choiceIn(fighters, actor));
      const { fight: after, turn } = playTurn(fight, choices, new Chance(seed));
      // Goes through the bytes on purpose: whatever the block can't carry is lost here, as it
      // would be for a player, and shows in the comparison below.
      const received = fromBytes(turnBlock, toBytes(turnBlock, turn));
      // Replays the record on the fighters from before the turn. Every change that `playTurn`
      // makes has to be in the record, or the two results drift apart.
      expect(applyTurn(fighters, received, countsOnSourceTurns)).toEqual(after.fighters);
      // The same seed has to give the same turn again. It is played from the same `fight` object,
      // so a `playTurn` that altered its input could show here as well.
      expect(playTurn(fight, choices, new Chance(seed)).turn).toEqual(turn);
    }
  });
});

describe('a skill', () => {
  // `own` and `other` name just the fields that matter to a case. The rest isn't compared.
  type Case = [
    name: string,
    skill: string,
    hero: Side,
    enemy: Side,
    own: Partial<FighterState>,
    other: Partial<FighterState>,
  ];
  // Leaves room for 500 HP, as healing would have no effect on somebody with all HP.
  const wounded = { hp: 500 };
  // Factors come from the rules, powers from the content. A burst multiplies a strike by 1.6, and
  // healing gives 10 HP per point of power, or 13.3 with 100 Heal Power. 'Out of Nowhere' starts
  // at 900 HP, so 100 + power is missing at the end and the shield of 30 has saved nothing.
  // 'Withered' keeps healing from hiding the cost of 'Red Harvest'. With 'Skin of Bark', 1000 HP
  // prove that the bleeding was taken away before it cost anything.
  const cases: Case[] = [
    ['strikes with its power', 'Strike', {}, {}, {}, left(power('Strike'))],
    [
      'grows with Attack',
      'Strike',
      { combatant: { stats: stats({ attack: 100 }) } },
      {},
      {},
      left(2 * power('Strike')),
    ],
    [
      'is halved by 500 Defense',
      'Strike',
      {},
      { combatant: { stats: stats({ defense: 500 }) } },
      {},
      left(power('Strike') / 2),
    ],
    [
      'strikes with magic',
      'Lance of Frost',
      { combatant: { stats: stats({ magic: 50 }) } },
      {},
      {},
      left(1.5 * power('Lance of Frost')),
    ],
    [
      'strikes with an element',
      'Fireball',
      { combatant: { stats: stats({ firePower: 50 }) } },
      {},
      {},
      left(1.5 * power('Fireball')),
    ],
    [
      'meets a resistance',
      'Fireball',
      {},
      { combatant: { stats: stats({ fireResistance: 50 }) } },
      {},
      left(power('Fireball') / 2),
    ],
    ['leaves its blight', 'Fireball', {}, {}, {}, { blight: Blight.fire }],
    [
      'bursts another one',
      'Fireball',
      {},
      { blight: Blight.water },
      {},
      { ...left(1.6 * power('Fireball')), blight: Blight.none },
    ],
    [
      'follows the weapon',
      'Quick Cut',
      { combatant: { adaptive: { magic: false, element: Element.air } } },
      { blight: Blight.earth },
      {},
      left(1.6 * power('Quick Cut')),
    ],
    ['strikes several times', 'Flurry of Cuts', {}, {}, {}, left(3 * power('Flurry of Cuts'))],
    ['goes through a shield', 'Out of Nowhere', {}, { shield: 30, hp: 900 }, {}, left(100 + power('Out of Nowhere'))],
    [
      'steals HP',
      'Soul Leech',
      wounded,
      {},
      { hp: 500 + Math.round((power('Soul Leech') * stolenBy('Soul Leech')) / 100) },
      left(power('Soul Leech')),
    ],
    ['heals the user, alone', 'Mend', wounded, {}, { hp: 500 + 10 * power('Mend', 'heal') }, {}],
    [
      'heals more with Heal Power',
      'Mend',
      { ...wounded, combatant: { stats: stats({ healPower: 100 }) } },
      {},
      { hp: 500 + Math.round(13.3 * power('Mend', 'heal')) },
      {},
    ],
    [
      'heals with an element',
      'Cleansing Rain',
      { ...wounded, blight: Blight.air },
      {},
      { hp: 500 + 15 * power('Cleansing Rain', 'heal'), blight: Blight.none },
      {},
    ],
    ['brings to some HP at least', 'Second Spring', { hp: 100 }, {}, { hp: 10 * power('Second Spring', 'revive') }, {}],
    [
      'costs HP, but not the last',
      'Red Harvest',
      { hp: 40, statuses: [status('Withered')] },
      {},
      { hp: 1 },
      left(power('Red Harvest')),
    ],
    [
      'takes debuffs away',
      'Skin of Bark',
      { statuses: [status('Bleed', -1), status('Might', 1, 3)] },
      {},
      { hp: 1000 },
      {},
    ],
    ['takes buffs away', 'Objection', {}, { statuses: [status('Might')] }, {}, { statuses: [] }],
    [
      'sets off any blight',
      'Grave Fire',
      {},
      { blight: Blight.earth },
      {},
      { ...left(20 + power('Grave Fire')), blight: Blight.fire },
    ],
    ['affects', 'Battle Cry', {}, {}, { statuses: [status('Defense', 1, 3), status('Attack', 2, 3)] }, {}],
  ];
  it.each(cases)('%s', (_, name, hero, enemy, own, other) => {
    // The enemy makes no choice, so what changes comes from the hero's skill and the statuses.
    const played = play(duel(hero, enemy), use(name));
    expect(played.own).toMatchObject(own);
    expect(played.other).toMatchObject(other);
  });

  it('as a counter comes first, strikes less and leaves a shield and its own blight', () => {
    // An agility of -500 would let the enemy act first. That the hero still does is due to the
    // counter alone.
    const slow = { hp: 500, blight: Blight.air, combatant: { stats: stats({ agility: -500 }) } };
    const { turn, own, other } = play(duel(slow, {}), use('Fireball', true), use('Strike'));
    expect(turn.actions.map(({ actor, counter }) => [actor, counter])).toEqual([
      [0, true],
      [1, false],
    ]);
    // The counter strikes with `counters.damage` times its usual power, and the hero's own blight
    // turns from air to fire.
    expect([other.hp, own.blight]).toEqual([left(counters.damage * power('Fireball')).hp, Blight.fire]);
    // The shield has to take most of the enemy's strike: fewer than 20 of the 500 HP may be lost.
    expect(own.hp).toBeGreaterThan(480);
  });

  // The enemy evades the counter at 10,000 and not at 0, and the protection has to hold either
  // way. All HP matter because an ordinary shield finds no room there, as the next test shows.
  it.each([0, 10_000])('as a counter protects somebody with all HP, also when an evasion of %i decides', (evasion) => {
    const enemy = { combatant: { stats: stats({ evasion, attack: 400 }) } };
    // Holds the HP that are left after an unhindered strike, not the damage, so the protected hero
    // has to end above it.
    const blow = play(duel({}, enemy), undefined, use('Strike')).own.hp;
    expect(play(duel({}, enemy), use('Strike', true), use('Strike')).own.hp).toBeGreaterThan(blow);
  });

  // HP and shield together can't exceed the most HP: at 990 only 10 fit, at 500 the whole 200, and
  // at 1000 no entry is told at all.
  it.each([
    [1000, []],
    [990, [10]],
    [500, [200]],
  ])('that shields somebody with %i HP tells what there is room for', (hp, shields) => {
    const { entries } = play(duel({ hp }, {}), use('Raise Shield'));
    expect(entries.filter(({ kind }) => kind === EffectKind.shield).map(({ value }) => value)).toEqual(shields);
  });

  it('that is evaded does nothing and tells so', () => {
    const fight = duel({}, { combatant: { stats: stats({ evasion: 10_000 }) } });
    const { turn, other } = play(fight, use('Fireball'));
    // Comparing with a fresh state also rules out the blight that 'Fireball' would have left.
    expect([turn.actions[0]!.outcome, other]).toEqual([ActionOutcome.evaded, state()]);
  });
});

describe('a status effect', () => {
  // The strength goes to whichever side bears the status. `hp` is what both have after the hero's
  // strike, from 500 and 1000.
  type Case = [name: string, hero: string, strength: number, enemy: string, hp: [own: number, other: number]];
  const blow = power('Strike');
  // Effects over time go by the most HP: bleeding at -2 takes 80, so 500 becomes 420, and
  // Regeneration at 1 gives 40. Those of strikes go by the blow: Life Steal at 2 returns 0.2 of
  // it, Thorns at 3 send back 0.6. Sleep and stars leave the enemy at 1000, because the hero never
  // strikes.
  const cases: Case[] = [
    ['of Might', 'Might', 1, '', [500, 1000 - 1.12 * blow]],
    ['of weakness', 'Might', -1, '', [500, 1000 - 0.88 * blow]],
    ['of Life Steal', 'Life Steal', 2, '', [500 + 0.2 * blow, 1000 - blow]],
    ['of Regeneration', 'Regeneration', 1, '', [540, 1000 - blow]],
    ['of bleeding', 'Bleed', -2, '', [420, 1000 - blow]],
    ['of poison', 'Poison', -1, '', [470, 1000 - blow]],
    ['of sleep', 'Asleep', 1, '', [500, 1000]],
    ['of stars', 'Stunned', 1, '', [500, 1000]],
    ['of focus', 'Focused', 1, '', [500, 1000 - 1.5 * blow]],
    ['of marks', '', 1, 'Marked', [500, 1000 - 1.5 * blow]],
    ['of protection', '', 1, 'Protection', [500, 1000 - 0.88 * blow]],
    ['of thorns', '', 3, 'Thorns', [500 - 0.6 * blow, 1000 - blow]],
  ];
  it.each(cases)('%s', (_, own, strength, enemy, hp) => {
    const bears = (name: string) => ({ statuses: name ? [status(name, strength)] : [] });
    const played = play(duel({ hp: 500, ...bears(own) }, bears(enemy)), use('Strike'));
    expect([played.own.hp, played.other.hp]).toEqual(hp.map(Math.round));
  });

  // Where the enemy keeps 500 HP, its shield of 40 has taken the whole blow, which works only
  // while 'Strike' is no stronger than that. 'Piercing' goes past the shield. 'Rot' at -2 lowers
  // the hero's cap by 80, to 920.
  it.each([
    ['Bulwark', 2, { shield: 100 }, { hp: 500 }, 0],
    ['Rot', -2, { hpCap: 920 }, { hp: 500 }, 0],
    ['Piercing', 1, {}, { hp: 500 - blow }, 0],
    // The enemy is first, and its old shield is gone by then.
    ['Haste', -1, {}, { hp: 500 - blow }, 1],
  ])('of %s shows against a shield', (name, strength, own, other, first) => {
    const played = play(duel({ hp: 500, statuses: [status(name, strength)] }, { hp: 500, shield: 40 }), use('Strike'));
    expect([played.own, played.other]).toMatchObject([own, other]);
    expect(played.turn.actions[0]!.actor).toBe(first);
  });

  it('for 1 turn lasts for one turn', () => {
    const stunned = duel({}, { statuses: [status('Stunned', 1, 1)] });
    const first = play(stunned, undefined, use('Strike'));
    // Goes on from the fight that the first turn returned, where the stun has run out, so the
    // enemy's strike lands now.
    const second = play(first.fight, undefined, use('Strike'));
    expect([first.own.hp, second.own.hp]).toEqual([1000, 1000 - power('Strike')]);
  });

  it.each([
    ['Stunned', 'Stars Instead of a Turn'],
    ['Asleep', 'Sleep Instead of a Turn'],
  ])('of the %s says why they do nothing', (name, told) => {
    const { turn } = play(duel({ statuses: [status(name, 1, 2)] }, {}), use('Strike'));
    // The chosen 'Strike' is dropped: `skill` is 0, and `usedSkill` carries the one that tells the
    // reason.
    expect(turn.actions.find(({ actor }) => actor === 0)).toMatchObject({ skill: 0, usedSkill: skill(told) });
  });

  it.each([
    ['is used up by a strike', 'Strike', true],
    ['is used up by one that hinders too', 'Smoke Bomb', true],
    ['is used up by one that heals too', 'Healing Blossom', true],
    ['waits while nobody is struck', 'Mend', false],
    ['waits while somebody is only hindered', 'Lullaby', false],
  ])('that makes strikes critical %s', (_, name, isUsed) => {
    // Five turns keep both from running out by themselves, so one that is missing afterwards was
    // used up.
    const [focused, marked] = [status('Focused', 1, 5), status('Marked', 1, 5)];
    const { own, other, turn } = play(duel({ hp: 500, statuses: [focused] }, { statuses: [marked] }), use(name));
    // Compares the effect alone, since the turns that are left may have changed meanwhile.
    const bears = ({ statuses }: FighterState, { effect }: typeof marked) =>
      statuses.some((present) => present.effect === effect);
    expect([bears(own, focused), bears(other, marked)]).toEqual([!isUsed, !isUsed]);
    // `steady` brings no critical by luck, so a critical strike here comes from these statuses.
    expect(turn.actions.some(({ outcome }) => outcome === ActionOutcome.critical)).toBe(isUsed);
  });

  it('of sleep ends with the first blow', () => {
    const { other } = play(duel({}, { statuses: [status('Asleep', 1, 5)] }), use('Strike'));
    expect(other.statuses).toEqual([]);
  });

  it('keeps the undying at 1 HP, the withered from healing, the immune from harm, the attuned from blights', () => {
    // The status is written last and replaces any that `values` might bring.
    const bears = (name: string, values: Partial<FighterState> = {}) => ({ ...values, statuses: [status(name, 1, 5)] });
    expect(play(duel({}, bears('Undying', { hp: 5 })), use('Fireball')).other.hp).toBe(1);
    expect(play(duel(bears('Withered', { hp: 5 }), {}), use('Mend')).own.hp).toBe(5);
    // The one status that is left is the immunity itself, so nothing harmful was added.
    expect(play(duel({}, bears('Immunity')), use('Bound by Oath')).other.statuses).toHaveLength(1);
    // The water blight neither bursts nor changes: the damage is the plain power, not 1.6 times as
    // much.
    expect(play(duel({}, bears('Attuned', { blight: Blight.water })), use('Fireball')).other).toMatchObject({
      ...left(power('Fireball')),
      blight: Blight.water,
    });
  });

  // The choice names fighter 3, but the strike has to land on 4, the only one with the status.
  it('of prominence draws the strikes of the other side', () => {
    const six = Array.from({ length: 6 }, (_, number) =>
      state(number === 4 ? { statuses: [status('Prominence')] } : {}),
    );
    const fight = { fighters: six, combatants: six.map(() => combatant()), turns: 1 };
    const { turn } = playTurn(fight, [{ skill: 1, target: 3, counter: false }], steady());
    expect(turn.actions.find(({ skill: used }) => used === 1)!.target).toBe(4);
  });
});

describe('Frenzy', () => {
  it('wears both out from its first turn on, and a victory ends it', () => {
    // `turns` counts finished turns, so this plays the one just before Frenzy begins, and the next
    // call plays its first.
    const early = play(duel({}, {}, frenzy.firstTurn - 2), use('Strike'));
    expect([early.turn.frenzy, early.own.erosion]).toEqual([false, 0]);
    const late = play(duel({}, {}, frenzy.firstTurn - 1), use('Strike'));
    // The first turn wears off 4 percent, so both the HP and their cap fall from 1000 to 960.
    expect([late.turn.frenzy, late.own, late.other.erosion]).toEqual([
      true,
      expect.objectContaining({ hp: 960, hpCap: 960, erosion: 4 }),
      4,
    ]);
    // The strike beats the enemy's last HP. The erosion of 20 and the lowered cap vanish, but the
    // 700 HP aren't refilled.
    const won = play(duel({ erosion: 20, hpCap: 800, hp: 700 }, { hp: 1 }, 30), use('Strike'));
    expect([won.turn.frenzy, won.own]).toEqual([false, state({ hp: 700 })]);
  });

  it('ends every fight', () => {
    // Nobody chooses a skill, so only Frenzy can bring somebody to 0 HP, even with an undying
    // fighter in the duel. The bound of 60 turns stops the loop if that never happens, and the
    // expectation fails then.
    let fight = duel({ statuses: [status('Undying', 1, 100)] }, {});
    while (fight.fighters.every(({ hp }) => hp > 0) && fight.turns < 60) fight = play(fight).fight;
    expect(fight.turns).toBeLessThan(60);
  });
});
