/*
 * Plays one turn of a fight and returns the fight as it stands afterwards, together with the
 * record of the turn. Passives first answer to the start of the turn, then the living act one
 * after another until somebody has won, and a closing step wears everybody down once a fight has
 * lasted long. All steps work on one Scene, whose record carries the changing states, so each step
 * sees what the ones before it did. Luck is drawn from a single Chance, which makes the order of
 * draws part of the result.
 */
import { catalogues } from '../../content/catalogues.ts';
import { effectsOfSkill } from '../../content/play.ts';
import { missedTurns } from '../../content/skills/missedTurns.ts';
import { Element, SkillKind, type SkillRecord, TargetKind } from '../../protocol/catalogues/records.ts';
import { ActionOutcome, EffectKind, type TurnBlock } from '../../protocol/records.ts';
import { blightOf } from '../../rules/fight/bursts.ts';
import { isForEnemies } from '../../rules/fight/skillTargets.ts';
import type { FighterNumber } from '../../rules/numbers.ts';
import type { Chance } from '../chance.ts';
import { criticalChance, evasionChance } from './amounts.ts';
import { counters, frenzy, LUCK_OF_ORDER } from './balanceTable.ts';
import { answerMoments, feelStatuses, perform } from './deeds.ts';
import { type Choice, type Fight, forceOfSkill, isDuel, threatTo, winnerOf } from './fight.ts';
import { Scene } from './scene.ts';
import { has, PROTECTION, single } from './statuses.ts';
import { TurnRecord } from './turnRecord.ts';

/** Somebody else, when the one who was meant has fallen or an ally stands in front. */
const targetOf = (scene: Scene, actor: FighterNumber, { skill, target }: Choice): FighterNumber => {
  const { targetKind } = catalogues.skills[skill]!;
  const enemies = scene.enemiesOf(actor);
  // In a duel the chosen target isn't looked at. The index relies on a living enemy, and playTurn
  // hands out no more actions once there is a winner.
  if (isDuel(scene)) return isForEnemies(targetKind) ? enemies[0]! : actor;
  // Other kinds keep the chosen number, even of somebody fallen. Skills for a whole side get their
  // receivers from receiversOf.
  if (targetKind !== TargetKind.enemy) return target;
  const prominent = enemies.find((number) => has(scene.stateOf(number), single.prominence));
  // With enemies 3 and 4 alive and 5 fallen, a choice of 5 becomes 3.
  return prominent ?? (enemies.includes(target) ? target : enemies[0]!);
};

const receiversOf = (scene: Scene, { targetKind }: SkillRecord, actor: FighterNumber, target: FighterNumber) => {
  if (targetKind === TargetKind.selfForAllAllies) return scene.alliesOf(actor);
  return targetKind === TargetKind.enemyForAllEnemies ? scene.enemiesOf(actor) : [target];
};

/** Whom a skill strikes. Some heal or hinder first of all, and strike beside that. */
const struckBy = (scene: Scene, actor: FighterNumber, skill: number, targets: FighterNumber[]): FighterNumber[] =>
  effectsOfSkill(skill).flatMap(({ does, to }) => {
    // A skill with two strikes names its receivers twice, so the list can hold duplicates.
    if (does !== 'strike') return [];
    return to === 'enemies' ? scene.enemiesOf(actor) : targets;
  });

/** Luck, and for strikes the marks that make the next one critical, which are used up. */
const isCritical = (scene: Scene, actor: FighterNumber, { kinds }: SkillRecord, struck: FighterNumber[]): boolean => {
  // The number is drawn before anything else is looked at, so every skill that gets here uses up
  // exactly one, even where the result is settled beforehand.
  const lucky = scene.decide('critical', actor, scene.chance.next() < criticalChance(scene.fighting(actor)));
  if (struck.length === 0) return lucky && kinds[0] === SkillKind.heal;
  const marks = [...struck.map((target) => [target, single.marked] as const), [actor, single.focused] as const];
  const present = marks.filter(([bearer, mark]) => has(scene.stateOf(bearer), mark));
  // Marks are spent even when luck alone would have been enough.
  for (const [bearer, mark] of present) scene.record.end(bearer, (effect) => effect === mark);
  return lucky || present.length > 0;
};

/**
 * A counter protects until the next own turn, whether its strike hits or not, and leaves the skill's blight in place of
 * the old one. The shield is made for the blow that is to be expected, so that it is worth as much against every enemy.
 * Whoever has all HP has no room for it, but is protected all the same.
 */
const raiseGuard = (scene: Scene, actor: FighterNumber, element: Element = Element.neutral): void => {
  // Put together from the states of this moment, so that blows from earlier in the turn already
  // count towards the threat.
  const fight = { fighters: scene.record.now, combatants: scene.combatants, turns: 0 };
  scene.shield(actor, threatTo(fight, actor) * counters.shield);
  scene.record.affect(actor, PROTECTION, counters.protection, 1);
  const state = scene.stateOf(actor);
  // This has to come before the picture: setBlight checks for attuned itself, but by then a burst
  // would be shown for a blight that never changes.
  if (element === Element.neutral || blightOf[element] === state.blight || has(state, single.attuned)) return;
  scene.record.happens(actor, { kind: EffectKind.burstPicture, x: element, y: 0 });
  scene.setBlight(actor, blightOf[element]);
};

const applySkill = (scene: Scene, actor: FighterNumber, { skill: number, target, counter }: Choice): ActionOutcome => {
  const skill = catalogues.skills[number]!;
  const enemies = scene.enemiesOf(actor);
  const meant = receiversOf(scene, skill, actor, target);
  const evades = (one: FighterNumber) => scene.chance.next() < evasionChance(scene.fighting(one));
  // The side is checked first, so allies can't evade and use up no number from chance.
  const evading = meant.filter((one) => enemies.includes(one) && scene.decide('evaded', actor, evades(one)));
  for (const one of evading) scene.note(one, 'evades', actor);
  const force = forceOfSkill(number, scene.combatants[actor]!);
  // A sole receiver who evades ends the whole skill, including effects meant for others. Among
  // several, those who evade only drop out: if one of three evades, the other two are still hit
  // and the outcome is normal or critical.
  if (evading.length === 1 && meant.length === 1) {
    // Without any element this passes undefined, which the default turns into neutral, and the old
    // blight stays.
    if (counter) raiseGuard(scene, actor, force.elements[0]);
    return ActionOutcome.evaded;
  }
  for (const one of evading) scene.record.happens(one, { kind: EffectKind.evade });

  const targets = meant.filter((one) => !evading.includes(one));
  const struck = struckBy(scene, actor, number, targets);
  // Marks are read and used up before the effects run, so one that this very skill lays is left
  // for a later strike.
  const critical = isCritical(scene, actor, skill, struck);
  perform(scene, effectsOfSkill(number), { user: actor, targets, force, counter, critical });
  if (critical && struck.length > 0) {
    scene.note(actor, 'strikesCritically', struck.includes(target) ? target : struck[0]!);
  }
  // The user may have fallen through the skill's own effects, and the fallen raise no guard.
  if (counter && scene.isAlive(actor)) raiseGuard(scene, actor, force.elements[0]);
  return critical ? ActionOutcome.critical : ActionOutcome.normal;
};

const act = (scene: Scene, actor: FighterNumber, choice: Choice | undefined): void =>
  scene.record.action(actor, (action) => {
    const state = scene.stateOf(actor);
    const missed = has(state, single.stunned) ? 'stunned' : has(state, single.asleep) && 'asleep';
    if (missed) action.usedSkill = missedTurns[missed].number;
    else if (choice && choice.skill > 0) {
      const { skill, counter } = choice;
      const target = targetOf(scene, actor, choice);
      // The record names the target after targetOf has redirected it, not the one that was chosen.
      Object.assign(action, { skill, counter, target });
      action.outcome = applySkill(scene, actor, { skill, counter, target });
    }
    // Missed and empty turns come through here too. Passives answer before the statuses are felt,
    // as an answer may fell the actor or end the fight.
    answerMoments(scene);
    if (scene.isAlive(actor) && winnerOf(scene.record.now) === undefined) feelStatuses(scene, actor, state.statuses);
  });

/** Who counters is ready before the others. Then Agility decides, and luck. */
const orderOf = (scene: Scene, choices: readonly (Choice | undefined)[]): FighterNumber[] =>
  scene
    .living()
    .map((number) => ({
      number,
      counters: choices[number]?.counter ? 1 : 0,
      speed: scene.agility(number) + scene.chance.next() * LUCK_OF_ORDER,
    }))
    .sort((a, b) => b.counters - a.counters || b.speed - a.speed)
    .map(({ number }) => number);

const openTurn = (scene: Scene, isFirst: boolean): void => {
  for (const number of scene.living()) {
    const { hp, maxHp } = scene.stateOf(number);
    if (isFirst) scene.note(number, 'fightBegins', number);
    scene.note(number, 'turnBegins', number);
    if (hp < maxHp / 2) scene.note(number, 'turnBeginsBelowHalf', number);
  }
  // Answers wait until everybody is noted, so that no passive changes the HP by which another
  // fighter counts as below half.
  answerMoments(scene);
};

const wearOut = (scene: Scene, turn: number): void => {
  const strength = (number: FighterNumber) => scene.stateOf(number).hp / scene.stateOf(number).maxHp;
  // The weakest by share of HP goes first, and the winner is checked before each one. If the last
  // two would both fall, the weaker falls and the other wins; on equal shares the lower number
  // goes first.
  for (const number of scene.living().sort((one, other) => strength(one) - strength(other))) {
    if (winnerOf(scene.record.now) !== undefined) return;
    const { erosion, maxHp } = scene.stateOf(number);
    if (erosion < frenzy.mostErosion) {
      scene.record.erode(number, Math.min(frenzy.mostErosion, erosion + frenzy.erosion));
    }
    // Grows with each turn past lastTurns. If damage were 0.1, somebody with 200 HP at most would
    // lose 20 in the first such turn and 40 in the second.
    const exhaustion = Math.round(maxHp * frenzy.damage * Math.max(0, turn - frenzy.lastTurns));
    if (exhaustion > 0) scene.lose(number, exhaustion, EffectKind.frenzy);
  }
};

const closeTurn = (scene: Scene, turn: number): void => {
  const isFrenzied = turn >= frenzy.firstTurn;
  if (isFrenzied) wearOut(scene, turn);
  // Without a settled result this is false, so chance alone never brings this defeat.
  if (winnerOf(scene.record.now) === undefined && scene.chance.settle('defeat', () => false)) {
    for (const number of scene.alliesOf(0)) scene.lose(number, scene.stateOf(number).hp, EffectKind.frenzy);
  }
  const isWon = winnerOf(scene.record.now) === 0;
  scene.record.turn.frenzy = isFrenzied && !isWon;
  if (!isWon) return;
  // Victory lifts erosion from those still standing; the fallen keep theirs.
  for (const number of scene.living()) if (scene.stateOf(number).erosion > 0) scene.record.erode(number, 0);
};

/** Plays a turn. The same fight, choices and chance bring the same one. */
export const playTurn = (
  fight: Fight,
  choices: readonly (Choice | undefined)[],
  chance: Chance,
): { fight: Fight; turn: TurnBlock } => {
  const record = new TurnRecord(fight.fighters);
  const scene = new Scene(record, fight.combatants, chance);
  record.before(() => openTurn(scene, fight.turns === 0));
  for (const actor of orderOf(scene, choices)) {
    if (winnerOf(record.fighters) !== undefined) break;
    // The order was fixed before the first action, so it may still name somebody who has fallen
    // since.
    if (record.fighters[actor]!.hp > 0) act(scene, actor, choices[actor]);
  }
  record.after(() => closeTurn(scene, fight.turns + 1));
  return { fight: { ...fight, fighters: record.fighters, turns: fight.turns + 1 }, turn: record.turn };
};
