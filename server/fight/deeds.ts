/*
 * Carries out what skills, passives and statuses do to the fighters of a Scene. perform takes the
 * effects in order, finds the receivers of each and hands them to the deed of that name, which
 * changes the fight through the scene. Strikes, bursts and heals also leave notes there;
 * answerMoments later takes these up and lets final passives perform their own effects.
 * feelStatuses stands apart and applies what statuses do on their bearer's turn.
 */
import type { SkillEffect } from '../../content/skills/vocabulary.ts';
import { Element } from '../../protocol/catalogues/records.ts';
import { EffectKind } from '../../protocol/records.ts';
import { Blight } from '../../rules/enumerations.ts';
import type { FighterStatus } from '../../rules/fight/applyTurn.ts';
import { blightOf, burstableBlight, burstingElement } from '../../rules/fight/bursts.ts';
import type { FighterNumber } from '../../rules/numbers.ts';
import { criticalFactor, damageOf, deflectionChance, type Force, healFactor, healOf } from './amounts.ts';
import { counters, frenzy, strikes } from './balanceTable.ts';
import type { Scene } from './scene.ts';
import { goodness, has, single, sumOf } from './statuses.ts';

/** How somebody uses a skill. */
interface Use {
  user: FighterNumber;
  /** Whom "the target" means. */
  targets: readonly FighterNumber[];
  force: Force;
  counter: boolean;
  /**
   * Settled before perform, so all hits and heals of one use share it.
   */
  critical: boolean;
}

type EffectThat<D extends SkillEffect['does']> = SkillEffect & { does: D };
type Deeds = {
  /**
   * Asks for a deed for each word of the vocabulary, so a new word without one doesn't compile.
   */
  [D in SkillEffect['does']]: (scene: Scene, effect: EffectThat<D>, use: Use, receiver: FighterNumber) => void;
};

/**
 * Luck moves the damage by up to 6% either way, and at least 1 is left. With 200 from damageOf, a
 * roll of 0.75 and a counter, it is 200 * 1.03 * 0.78 = 160.68, so 161.
 */
const damage = (scene: Scene, { user, force, critical, counter }: Use, target: FighterNumber, power: number) => {
  const attacker = scene.fighting(user);
  const luck = 1 + (scene.chance.next() * 2 - 1) * strikes.spread;
  const factor = luck * (critical ? criticalFactor(attacker) : 1) * (counter ? counters.damage : 1);
  return Math.max(1, Math.round(damageOf(attacker, scene.fighting(target), power, force) * factor));
};

/**
 * Takes the HP, wakes a sleeping target and returns what scene.lose reports as taken, on which
 * stealing and reflecting are based. Piercing goes before block when both apply.
 */
const hurt = (scene: Scene, target: FighterNumber, amount: number, pierces: boolean): number => {
  const blocks = sumOf(scene.stateOf(target).statuses, 'spare') > 0;
  const kind = pierces ? EffectKind.piercingDamage : blocks ? EffectKind.block : EffectKind.damage;
  const taken = scene.lose(target, amount, kind);
  scene.record.end(target, (effect) => effect === single.asleep);
  return taken;
};

/** The element with which a use sets off the blight of somebody. */
const burstOn = (scene: Scene, { user, force }: Use, target: FighterNumber): Element | undefined => {
  const element = burstingElement(force.elements, burstableBlight(scene.stateOf(target)));
  // The scene has the last word. If it decides for a burst that no element sets off, the first
  // element of the force stands in.
  return scene.decide('burst', user, element !== undefined) ? (element ?? force.elements[0]) : undefined;
};

/** A burst uses the blight up; any other elemental skill leaves its own. */
const leaveBlight = (scene: Scene, { force }: Use, target: FighterNumber, burst: boolean): void => {
  // A neutral skill that doesn't burst leaves the present blight as it is.
  const [element = Element.neutral] = force.elements;
  if (burst) scene.setBlight(target, Blight.none);
  else if (element !== Element.neutral) scene.setBlight(target, blightOf[element]);
};

const strikeOnce = (
  scene: Scene,
  { power, times, piercing, steals }: EffectThat<'strike'>,
  use: Use,
  target: FighterNumber,
  isFirst: boolean,
): void => {
  const { user } = use;
  const attacker = scene.fighting(user);
  const pierces = piercing || has(attacker.state, single.piercing);
  // Piercing strikes skip the roll altogether. A deflected strike ends here, without damage,
  // blight or notes.
  if (!pierces && scene.chance.next() < deflectionChance(scene.fighting(target), use.force)) {
    scene.record.happens(target, { kind: EffectKind.deflect });
    return;
  }
  // Only the first hit can burst, so its bonus counts for all hits: with power 50 and 3 times, it
  // adds 0.6 * 50 * 3 = 90, and the hits have 140, 50 and 50. If the first is deflected, the later
  // ones don't burst.
  const element = isFirst ? burstOn(scene, use, target) : undefined;
  const burstPower = element === undefined ? 0 : strikes.burst * power * times;
  const amount = damage(scene, use, target, power + burstPower);
  // Read before the damage lands, since hurt can end statuses.
  const reflects = sumOf(scene.stateOf(target).statuses, 'reflect');
  if (element !== undefined) scene.showBurst(target, element);
  const taken = hurt(scene, target, amount, pierces);

  // Both parts are percentages of the damage taken: 200 taken with 20 from the skill and 10 from
  // statuses gives 60, before healFactor raises it.
  const stolen = (taken * (steals + sumOf(attacker.state.statuses, 'steal'))) / 100;
  scene.gain(user, Math.round(stolen * (1 + healFactor(attacker))), EffectKind.hpDrain);
  if (element !== undefined) scene.note(user, 'bursts', target);
  // A target that has fallen gets no blight, reflects nothing and isn't noted as struck; the burst
  // that felled it still counts.
  if (!scene.isAlive(target)) return;
  leaveBlight(scene, use, target, element !== undefined);
  const reflected = Math.round((taken * reflects) / 100);
  // Goes to scene.lose directly, so reflected damage neither wakes the user nor is reflected
  // again. It can fell the user, which ends the remaining hits.
  if (reflected > 0) scene.lose(user, reflected, EffectKind.hpLoss);
  scene.note(target, 'isStruck', user);
};

/** What each word of the skills does. */
const deeds: Deeds = {
  strike: (scene, effect, use, target) => {
    for (let hit = 0; hit < effect.times && scene.isAlive(target) && scene.isAlive(use.user); hit++) {
      strikeOnce(scene, effect, use, target, hit === 0);
    }
  },
  burst: (scene, { power }, use, target) => {
    const state = scene.stateOf(target);
    if (burstableBlight(state) === Blight.none) return;
    // Blights are numbered one above their elements. This has to come before setBlight, while the
    // old blight is still there.
    scene.showBurst(target, (state.blight - 1) as Element);
    scene.setBlight(target, Blight.none);
    hurt(scene, target, damage(scene, use, target, power), false);
    scene.note(use.user, 'bursts', target);
  },
  heal: (scene, { power }, use, target) => {
    const element = burstOn(scene, use, target);
    const burst = element !== undefined;
    const [own = Element.neutral] = use.force.elements;
    const healed = healOf(scene.fighting(use.user), scene.fighting(target), power, own, { ...use, burst });
    if (burst) scene.showBurst(target, element);
    scene.gain(target, Math.round(healed), EffectKind.heal);
    leaveBlight(scene, use, target, burst);
    scene.note(use.user, 'heals', target);
  },
  // Who still stands is brought to as much HP at least.
  revive: (scene, { power }, _use, target) => {
    const { hp, maxHp } = scene.stateOf(target);
    // With a greatest HP of 1000 and power 30, a fallen fighter gains 300 and one with 200 HP
    // gains 100.
    scene.gain(target, Math.round((maxHp * power) / 100) - hp, EffectKind.heal);
  },
  shield: (scene, { power }, _use, target) => scene.shield(target, (scene.stateOf(target).maxHp * power) / 100),
  erode: (scene, { power }, _use, target) => {
    const { erosion } = scene.stateOf(target);
    if (erosion < frenzy.mostErosion) scene.record.erode(target, Math.min(frenzy.mostErosion, erosion + power));
  },
  pay: (scene, { power }, _use, user) => {
    const { hp, shield, maxHp } = scene.stateOf(user);
    // Leaves at least 1 of HP and shield together: with 100 HP, no shield and a price of 200, only
    // 99 is paid.
    const price = Math.min(Math.round((maxHp * power) / 100), hp + shield - 1);
    if (price > 0) scene.lose(user, price, EffectKind.hpLoss);
  },
  affect: (scene, { effect, strength, turns, chance }, _use, target) => {
    if (chance < 100 && scene.chance.next() * 100 >= chance) return;
    // Immunity keeps off harmful effects only, and is asked after the roll for the chance.
    if (goodness(effect, strength) < 0 && has(scene.stateOf(target), single.immunity)) return;
    scene.record.affect(target, effect, strength, turns);
  },
  blight: (scene, { blight }, _use, target) => scene.setBlight(target, Blight[blight]),
  // A status whose goodness is 0 stays through both cleanse and dispel.
  cleanse: (scene, _effect, _use, target) =>
    scene.record.end(target, (status, strength) => goodness(status, strength) < 0),
  dispel: (scene, _effect, _use, target) =>
    scene.record.end(target, (status, strength) => goodness(status, strength) > 0),
};

const receivers: Record<SkillEffect['to'], (scene: Scene, use: Use) => readonly FighterNumber[]> = {
  target: (_scene, { targets }) => targets,
  self: (_scene, { user }) => [user],
  allies: (scene, { user }) => scene.alliesOf(user),
  enemies: (scene, { user }) => scene.enemiesOf(user),
};

/** Everything that a skill or a passive does, in its order. */
export const perform = (scene: Scene, effects: readonly SkillEffect[], use: Use): void => {
  for (const effect of effects) {
    // The lookup gives a union that can't be called as it is. The cast only satisfies the types;
    // deed and effect match because both go by does.
    const deed = deeds[effect.does] as Deeds['strike'];
    for (const receiver of receivers[effect.to](scene, use)) {
      const isMeant = scene.isAlive(receiver) || effect.does === 'revive';
      // Asked again for each receiver, since reflected damage can fell the user halfway through.
      if (isMeant && scene.isAlive(use.user)) deed(scene, effect as EffectThat<'strike'>, use, receiver);
    }
  }
};

const noForce: Force = { physical: true, magic: false, elements: [Element.neutral] };

/** Final passives answer to what has happened, each of them once. */
export const answerMoments = (scene: Scene): void => {
  const answered = new Set<FighterNumber>();
  const { moments } = scene;
  // Passives note their own deeds in this new list, which is emptied at the end, so passives never
  // set each other off.
  scene.moments = [];
  for (const { of, moment, concerned } of moments) {
    const passive = scene.combatants[of]?.passive;
    // Only the first fitting note of a fighter counts, and its concerned fighter becomes the
    // target.
    if (passive?.moment !== moment || answered.has(of) || !scene.isAlive(of)) continue;
    answered.add(of);
    const use = { user: of, targets: [concerned], force: noForce, counter: false, critical: false };
    perform(scene, passive.effects, use);
  }
  scene.moments = [];
};

/** What status effects do on each turn of their bearer: those that it began the turn with and still has. */
export const feelStatuses = (scene: Scene, bearer: FighterNumber, atStart: readonly FighterStatus[]): void => {
  const { statuses: present, maxHp, erosion } = scene.stateOf(bearer);
  // Compared by effect and strength, not by turns, which may have changed since the turn began.
  const statuses = atStart.filter(({ effect, strength }) =>
    present.some((status) => status.effect === effect && status.strength === strength),
  );
  const hpShare = (percent: number) => Math.round((maxHp * percent) / 100);
  // Gains come before losses, so a bearer low on HP can be kept standing by them; the shield comes
  // last and only for those still alive.
  scene.gain(bearer, hpShare(sumOf(statuses, 'gainHp')), EffectKind.hpGain);
  const eroded = Math.min(frenzy.mostErosion, erosion + sumOf(statuses, 'erode'));
  if (eroded > erosion) scene.record.erode(bearer, eroded);
  const lost = hpShare(sumOf(statuses, 'loseHp'));
  if (lost > 0) scene.lose(bearer, lost, EffectKind.statusDamage);
  if (scene.isAlive(bearer)) scene.shield(bearer, hpShare(sumOf(statuses, 'gainShield')));
};
