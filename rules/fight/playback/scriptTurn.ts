import type { TurnAction, TurnBlock } from '../../../protocol/records.ts';
import type { FighterNumber } from '../../numbers.ts';
import { type Fighters, openOwnTurn } from '../applyTurn.ts';
import { showEffects, showSkill, showUse } from './actionShowings.ts';
import type { LogSpan } from './sceneChange.ts';
import { TurnScript, type TurnStep, type TurnTables } from './turnScript.ts';

const EFFECT_TIME = 375;
const BRIEF_EFFECT_TIME = 325;
const ACTION_GAP = 650;

/** What a fighter did in a turn. */
export interface TurnChoice {
  /** The skill that it chose, 0 for none. */
  skill: number;
  /** The one that was used in the end. */
  usedSkill: number;
  target: FighterNumber;
  /** It got to use the skill, which costs a use. */
  acted: boolean;
}

export interface ResolvedTurn {
  /** The fighters after the turn. */
  fighters: Fighters;
  /** By fighter number. */
  choices: readonly TurnChoice[];
  /** What the scene shows, in the order of time. */
  steps: readonly TurnStep[];
  /** Milliseconds until the turn has played. */
  length: number;
}

/** Whether a turn speaks of fighters that are there. Any other counts as damaged. */
export const turnFits = ({ actions }: TurnBlock, fighterCount: number): boolean =>
  actions.every(({ actor, target }) => actor < fighterCount && target < fighterCount);

/** What a fighter does in its own turn counts before what it does in another one's, such as a counter. */
const choicesOf = (actions: readonly TurnAction[], fighterCount: number): TurnChoice[] => {
  const choices = Array.from({ length: fighterCount }, () => ({ skill: 0, usedSkill: 0, target: 0, acted: false }));
  for (const { actor, target, turnStart, skill, usedSkill = skill } of actions) {
    if (turnStart ? skill > 0 : choices[actor]!.skill === 0)
      Object.assign(choices[actor]!, { skill, usedSkill, target });
  }
  return choices;
};

/**
 * What a turn does to the fighters and how it looks: without a screen, a clock or a change to anything. In a solo fight
 * it can be brief, as players wish who have switched animations off.
 */
export const scriptTurn = (
  turn: TurnBlock,
  fighters: Fighters,
  /** How log lines name each fighter. */
  names: readonly LogSpan[],
  tables: TurnTables,
  { brief = false } = {},
): ResolvedTurn => {
  const choices = choicesOf(turn.actions, fighters.length);
  const countsOnSourceTurns = (effect: number) => tables.statusEffects[effect]?.countsOnSourceTurns ?? false;
  const script = new TurnScript(fighters, names, tables, brief ? BRIEF_EFFECT_TIME : EFFECT_TIME);

  script.show({ fightEnded: turn.frenzy, logLines: [], latestLine: [], actionSlots: [] });
  for (const [slot, { skill: chosenSkill, target: targetSlot }] of choices.entries())
    script.change(slot, { actedThisTurn: false, chosenSkill, targetSlot });

  showEffects(script, turn.before, 0);
  for (const [place, action] of turn.actions.entries()) {
    const { actor, turnStart, usedSkill = action.skill } = action;
    if (turnStart) script.fighters = openOwnTurn(script.fighters, actor, countsOnSourceTurns);
    if (script.isAlive(actor)) {
      if (turnStart) script.change(actor, { shield: 0 });
      script.endLine();
      if (usedSkill > 0 && showUse(script, action)) {
        choices[actor]!.acted = true;
        if (!brief) showSkill(script, action);
      }
      showEffects(script, action.effects, actor);
      const next = turn.actions[place + 1];
      if (next && script.isAlive(next.actor)) script.wait(ACTION_GAP);
    }
    script.showStatuses();
  }
  showEffects(script, turn.after, 0);
  script.show({ actionSlots: [], playbackStartedAt: 0 });
  return { fighters: script.fighters, choices, steps: script.stepsInOrder, length: script.time };
};
