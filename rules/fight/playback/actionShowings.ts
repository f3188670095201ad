/*
 * Turns one action into log lines, effects and fighter changes on the script of a turn. For each
 * action the turn first has its use announced, then the skill drawn if that succeeded and the turn
 * is not brief, and last its effects applied. All steps share script.fighters, which only the
 * effects replace here, so the skill is still drawn over the fighters as they stood before it
 * struck.
 */
import { TargetKind } from '../../../protocol/catalogues/records.ts';
import {
  ActionOutcome,
  EffectKind,
  type Effects,
  type StatusEntry,
  type TurnAction,
} from '../../../protocol/records.ts';
import type { FighterNumber } from '../../numbers.ts';
import { effectOf } from '../../skillEffects/index.ts';
import { applyStatus, areOnOneSide } from '../applyTurn.ts';
import { FightEvent, showEffectEntry } from './effectShowings.ts';
import type { LogSpan } from './sceneChange.ts';
import type { TurnScript } from './turnScript.ts';

const SKILL_TIME = 500;
const STATUS_TIME = 350;

const showStatusEntries = (script: TurnScript, entries: readonly StatusEntry[], source: FighterNumber): void => {
  // Without entries the script must not wait, or an action without statuses would last 350 ms
  // longer.
  if (entries.length === 0) return;
  // Applying an entry makes a new list, so this one keeps the old blights for the comparison
  // below.
  const before = script.fighters;
  for (const entry of entries) script.fighters = applyStatus(script.fighters, entry, source);
  // Judged after all entries are applied. Entries that shorten a status, have no strength, lie
  // outside the table or concern a fallen fighter change the state at most, but are not announced.
  const news = entries.filter(
    ({ slot, status, strength, turns }) =>
      turns > 0 && strength !== 0 && status < script.tables.statusEffects.length && script.fighters[slot]?.hp,
  );
  script.join(news.map(({ slot }) => slot));
  script.showStatuses();
  for (const [slot, { blight }] of script.fighters.entries()) {
    if (blight !== before[slot]!.blight) script.change(slot, { blight });
    script.flash(
      slot,
      news.filter((entry) => entry.slot === slot),
    );
  }
  script.wait(STATUS_TIME);
};

export const showEffects = (script: TurnScript, { entries, statuses }: Effects, source: FighterNumber): void => {
  // Entries go before statuses, as in applyEffects: whoever falls to an entry no longer receives a
  // status.
  for (const entry of entries) showEffectEntry(script, entry);
  showStatusEntries(script, statuses, source);
};

/** Whom a skill's effect reaches: not those who evade it. */
const reachedBy = (script: TurnScript, { actor, target, effects }: TurnAction, kind: TargetKind): FighterNumber[] => {
  const { fighters } = script;
  const standing = [...fighters.keys()].filter(script.isAlive);
  const reached = {
    [TargetKind.enemyForAllEnemies]: standing.filter((slot) => !areOnOneSide(fighters, actor, slot)),
    [TargetKind.selfForAllAllies]: standing.filter((slot) => areOnOneSide(fighters, actor, slot)),
  };
  // The action already lists its evasions, so they are known before its effects play.
  const evaders = effects.entries.filter((entry) => entry.kind === EffectKind.evade).map(({ slot }) => slot);
  // Kinds other than the two above reach just the chosen target. An empty side stays empty and
  // does not fall back to it.
  return (reached[kind as keyof typeof reached] ?? [target]).filter((slot) => !evaders.includes(slot));
};

/** The skill's own effect, over the actor and over everybody whom it reaches. */
export const showSkill = (script: TurnScript, action: TurnAction): void => {
  const { effect, targetKind } = script.tables.skillAt(action.usedSkill ?? action.skill);
  if (effect === 0) return;
  const targets = new Set(reachedBy(script, action, targetKind));
  // Who is user and target in one shows the target's part, if there is one.
  const targetPart = Object.keys(effectOf(effect).timelines[1] ?? {}).length > 0;
  // If fighter 0 blesses 0 and 2, it shows part 1 when the effect has one, otherwise part 0.
  // Fighter 2 gets part 1 either way.
  script.startEffect(action.actor, effect, targetPart && targets.has(action.actor) ? 1 : 0, SKILL_TIME);
  // Keeps the loop from starting a second effect over the actor.
  targets.delete(action.actor);
  for (const slot of targets) script.startEffect(slot, effect, 1, SKILL_TIME);
  script.wait(SKILL_TIME);
};

/** Says who uses what. False when the skill comes to nothing. */
export const showUse = (script: TurnScript, action: TurnAction): boolean => {
  const { actor, target, outcome, counter, effects } = action;
  const skill: LogSpan = { text: script.tables.skillAt(action.usedSkill ?? action.skill).name, isSkill: true };
  // An evaded use is logged, but the actor is not marked as having acted.
  if (outcome === ActionOutcome.evaded) {
    script.beginAction([actor, target]);
    script.sayAction(actor, { text: ' tries to use ' }, skill, { text: '. ' });
    script.sayOf(target, ' evades! ');
    script.playEffect(target, FightEvent.evaded);
    return false;
  }
  const critical = outcome === ActionOutcome.critical;
  // Any other outcome leaves no trace in the log.
  if (!critical && outcome !== ActionOutcome.normal) return false;
  script.beginAction([actor, target, ...[...effects.entries, ...effects.statuses].map(({ slot }) => slot)]);
  script.change(actor, { actedThisTurn: true });
  if (critical) script.playEffect(actor, FightEvent.criticalHit);
  script.sayAction(actor, { text: counter ? ' counters with ' : ' uses ' }, skill, {
    text: critical ? '! Critical hit! ' : '! ',
  });
  return true;
};
