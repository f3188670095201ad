/*
 * Applies the entries of a turn to the fighters one at a time and writes each one's look into the
 * script. An entry first changes script.fighters through applyEffect; the states before and after
 * it then go to the showing for its kind, which sets HP and shield, logs a line, plays an effect
 * or pops up a number. A kind without a showing is still applied. The script also remembers who
 * has blocked, which carries over from one entry to the next.
 */
import { EffectKind, type FightEffect } from '../../../protocol/records.ts';
import type { FighterNumber } from '../../numbers.ts';
import { applyEffect, type FighterState } from '../applyTurn.ts';
import type { TurnScript } from './turnScript.ts';

/** Numbers of what befalls fighters in the table of skill effects. */
export const FightEvent = {
  hpLost: 1,
  criticalHit: 2,
  shieldGained: 3,
  deflected: 4,
  evaded: 5,
  elementalBurst: 6,
  hpGained: 15,
  hpDrained: 16,
  statusDamage: 17,
  shieldBroken: 33,
  blocked: 69,
  shieldHeld: 106,
  defeated: 107,
  /** From here on each element closes around a fighter, and then each bursts out of it. */
  firstBurst: 110,
} as const;

const DEFEAT_TIME = 500;
const HEAL_TIME = 500;

/**
 * One entry with its fighter just before and just after it. The value is what the entry says, not
 * what changed: a hit of 10 on a fighter with 5 HP still shows 10.
 */
interface Happening {
  effect: FightEffect;
  slot: FighterNumber;
  value: number;
  before: FighterState;
  after: FighterState;
}
type Showing = (script: TurnScript, happening: Happening) => void;

const showVitals: Showing = (script, { slot, after: { hp: currentHp, shield } }) =>
  script.change(slot, { currentHp, shield });

/** The number over the fighter is the whole damage, also when the shield took a part. */
const damage =
  ({ passesShield = false } = {}): Showing =>
  (script, happening) => {
    const { slot, value, before } = happening;
    // Damage that passes the shield is shown as if there were none, matching losesHp, which takes
    // it from HP alone.
    const shield = passesShield ? 0 : before.shield;
    // A shield of 20 holds against 20 and ends at 0. The minimum of 1 keeps a fighter without a
    // shield from seeming to hold one against a value of 0.
    if (shield >= Math.max(value, 1)) {
      showVitals(script, happening);
      script.startEffect(slot, FightEvent.shieldHeld);
      script.popUp(slot, 'shieldShown', value);
      return;
    }
    // Here the shield is smaller than the damage. With a shield of 20 and a value of 50, the
    // shield breaks and drops to 0 first, then HP falls by 30 under the number 50.
    if (shield > 0) {
      script.playEffect(slot, FightEvent.shieldBroken, 1);
      script.change(slot, { shield: 0 });
    }
    if (value === 0) return;
    showVitals(script, happening);
    script.startEffect(slot, FightEvent.hpLost);
    script.popUp(slot, 'damageShown', value);
  };

const hpGain: Showing = (script, happening) => {
  const { slot, value, before } = happening;
  // Matches recovers in applyTurn.ts, which leaves a fallen fighter as it is.
  if (before.hp === 0) return;
  showVitals(script, happening);
  script.sayOf(slot, ' gains some HP. ');
  script.playEffect(slot, FightEvent.hpGained);
  script.popUp(slot, 'healShown', value);
};

/**
 * Makes a showing of a line and an effect only, for moments that change neither HP nor shield.
 */
const event =
  (text: string, effect: number): Showing =>
  (script, { slot }) => {
    script.sayOf(slot, text);
    script.playEffect(slot, effect);
  };

const showings: Partial<Record<EffectKind, Showing>> = {
  [EffectKind.damage]: damage(),
  [EffectKind.piercingDamage]: damage({ passesShield: true }),
  [EffectKind.heal]: (script, happening) => {
    const { slot, value, before } = happening;
    // At the cap a heal changes nothing, so neither line nor number appears.
    if (before.hp >= before.hpCap) return;
    script.sayOf(slot, ' is healed. ');
    showVitals(script, happening);
    script.popUp(slot, 'healShown', value, HEAL_TIME);
  },
  [EffectKind.hpDrain]: (script, happening) => {
    const { slot, value, before } = happening;
    if (before.hp >= before.hpCap) return;
    script.sayOf(slot, ' steals some HP. ');
    showVitals(script, happening);
    script.playEffect(slot, FightEvent.hpDrained);
    script.popUp(slot, 'drainShown', value);
  },
  [EffectKind.statusDamage]: (script, happening) => {
    const { slot, value } = happening;
    showVitals(script, happening);
    script.sayOf(slot, ' is affected by statuses. ');
    script.playEffect(slot, FightEvent.statusDamage);
    script.popUp(slot, 'damageShown', value);
  },
  [EffectKind.hpGain]: hpGain,
  [EffectKind.lateHpGain]: hpGain,
  [EffectKind.shield]: (script, happening) => {
    const { slot, value, after } = happening;
    showVitals(script, happening);
    // The cap can leave no room for a shield: at 100 of 100 HP it stays 0 and the line is left
    // out, though effect and number still play.
    if (after.shield > 0) script.sayOf(slot, ' gains a shield. ');
    script.playEffect(slot, FightEvent.shieldGained);
    script.popUp(slot, 'shieldShown', value);
  },
  [EffectKind.block]: (script, happening) => {
    const { blocking } = script;
    // The script lives for one turn, so a fighter's block is announced once per turn while each
    // blocked strike still shows its damage.
    if (!blocking.has(happening.slot)) event(' blocks part of the damage. ', FightEvent.blocked)(script, happening);
    blocking.add(happening.slot);
    damage()(script, happening);
  },
  [EffectKind.deflect]: event(" deflects the enemy's strike. ", FightEvent.deflected),
  [EffectKind.evade]: event(' evades! ', FightEvent.evaded),
  [EffectKind.elementalBurst]: (script, { slot }) => {
    script.say({ text: 'It causes an elemental burst! ' });
    script.playEffect(slot, FightEvent.elementalBurst);
  },
  [EffectKind.hpLoss]: (script, happening) => {
    damage()(script, happening);
    script.sayOf(happening.slot, ' loses some HP. ');
  },
  [EffectKind.frenzy]: (script, happening) => {
    damage({ passesShield: true })(script, happening);
    script.sayOf(happening.slot, ' is affected by frenzy. ');
  },
  // Counts x within a row of four and y by rows: x 2 and y 1 give 110 + 2 + 4 = 116.
  [EffectKind.burstPicture]: (script, { slot, effect: { x = 0, y = 0 } }) =>
    script.playEffect(slot, FightEvent.firstBurst + x + 4 * y),
  // A lower cap cuts HP before shield. With the cap at 80, 90 HP fall to 80 and log the HP line;
  // 60 HP with a shield of 30 keep their HP, and the shield drops to 20.
  [EffectKind.erosion]: (script, { slot, before, after }) => {
    const { hp: currentHp, shield, erosion, hpCap } = after;
    script.change(slot, { currentHp, shield, erosion, hpCap });
    if (currentHp !== before.hp) script.sayOf(slot, ' loses HP due to erosion. ');
    else if (shield !== before.shield) script.sayOf(slot, ' loses Shield due to erosion. ');
  },
};

/** Plays an effect entry on the fighters and writes down how it looks. An entry for nobody is left out. */
export const showEffectEntry = (script: TurnScript, effect: FightEffect): void => {
  const { slot, kind, value = 0 } = effect;
  const before = script.fighters[slot];
  if (!before) return;
  // Erosion does not draw its fighter into the action.
  if (kind !== EffectKind.erosion) script.join([slot]);
  script.fighters = applyEffect(script.fighters, effect);
  const after = script.fighters[slot]!;
  showings[kind]?.(script, { effect, slot, value, before, after });
  // Only the entry that fells a fighter shows its defeat; later ones on the fallen do not repeat
  // it.
  if (before.hp === 0 || after.hp > 0) return;
  script.playEffect(slot, FightEvent.defeated, 0, DEFEAT_TIME);
  // withinLimits has just emptied the statuses of the fallen fighter, so the scene has to follow.
  script.showStatuses();
};
