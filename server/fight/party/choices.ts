/*
 * Judges what a player wants to do in a turn of a party fight, and stores it. answerWish changes
 * nothing and returns a status; takeWish writes the choice and whether the skip is spent. It
 * checks nothing itself, so it has to come after an accepting answer. Both read the wish through
 * wantedBy, so the choice that was judged is also the one that is stored.
 */
import { catalogues } from '../../../content/catalogues.ts';
import type { RequestOf } from '../../../protocol/exchange.ts';
import { ChoiceStatus, type chooseSkill } from '../../../protocol/messages/partyFight.ts';
import { targetCandidates } from '../../../rules/fight/skillTargets.ts';
import { numberAt } from '../../../rules/fight/slots.ts';
import { canCounter } from '../../../rules/fight/usableSkills.ts';
import { type FighterNumber, SKIPPED_TURN } from '../../../rules/numbers.ts';
import { type Choice, isDuel } from '../fight.ts';
import { usableNow } from '../skillUses.ts';
import { turnByte } from './fightFrames.ts';
import { combatantOf, fightIn, isInArena, type PlayerFighter, teamOf } from './partyFight.ts';
import type { Part } from './runningFights.ts';

type Wish = RequestOf<typeof chooseSkill>;

/** Players see their own side first. */
const targetOf = ({ target }: Wish, number: FighterNumber): FighterNumber => numberAt(target, teamOf(number));

/**
 * A choice that was shown but not confirmed doesn't count as the same. For a skipped turn, target
 * and counter don't matter.
 */
const isSame = (choice: PlayerFighter['choice'], wanted: Choice): boolean =>
  choice?.confirmed === true &&
  choice.skill === wanted.skill &&
  (wanted.skill === SKIPPED_TURN || (choice.target === wanted.target && choice.counter === wanted.counter));

const wantedBy = (wish: Wish, number: FighterNumber): Choice =>
  wish.skill === 0
    ? { skill: SKIPPED_TURN, target: number, counter: false }
    : { skill: wish.skill, target: targetOf(wish, number), counter: wish.counter };

/**
 * takeWish marks the skip as spent as soon as it is chosen, so a second wish for the same skip,
 * say to confirm it, has to pass although skipSpent is already true.
 */
const skipStatus = ({ fight, own }: Part): ChoiceStatus =>
  isInArena(fight) || (own.skipSpent && own.choice?.skill !== SKIPPED_TURN)
    ? ChoiceStatus.refused
    : ChoiceStatus.accepted;

const skillStatus = ({ fight, number, own }: Part, { skill, target, counter }: Choice): ChoiceStatus => {
  if (!usableNow(combatantOf(own).skills, own.uses).includes(skill)) return ChoiceStatus.skillSpent;
  const record = catalogues.skills[skill]!;
  const { fighters, combatants } = fightIn(fight);
  const places = fighters.map(({ hp }, place) => ({ taken: combatants[place] !== undefined, alive: hp > 0 }));
  const fits = isDuel({ combatants }) || targetCandidates(record.targetKind, places, number).includes(target);
  return fits && (!counter || canCounter(record)) ? ChoiceStatus.accepted : ChoiceStatus.refused;
};

/**
 * What comes of a player's wish for the next turn. One that was granted already is granted again, also after its turn:
 * the answer may have got lost.
 */
export const answerWish = (part: Part, wish: Wish): ChoiceStatus => {
  const { fight, number, own } = part;
  const wanted = wantedBy(wish, number);
  if (wish.turn !== turnByte(fight)) {
    // Turns travel as one byte and wrap: in turn 256 the byte is 0, and a wish for 255 still
    // belongs to the turn before, as (255 + 1) % 256 is 0.
    if ((wish.turn + 1) % 256 !== turnByte(fight)) return ChoiceStatus.wrongTurn;
    return wish.confirm && isSame(own.lastChoice, wanted) ? ChoiceStatus.accepted : ChoiceStatus.tooLate;
  }
  // Comes after the turn check, so that somebody who fell in the last turn can still learn that
  // their choice for it was accepted.
  if (own.state.hp === 0) return ChoiceStatus.refused;
  if (own.choice?.confirmed) {
    return wish.confirm && isSame(own.choice, wanted) ? ChoiceStatus.accepted : ChoiceStatus.alreadyConfirmed;
  }
  return wish.skill === 0 ? skipStatus(part) : skillStatus(part, wanted);
};

/** Takes a wish that was granted. A skill gives back the skip that was chosen before it. */
export const takeWish = ({ number, own }: Part, wish: Wish): void => {
  const wanted = wantedBy(wish, number);
  // own.choice still holds the earlier choice here, so this has to happen before it is replaced.
  if (wanted.skill === SKIPPED_TURN) own.skipSpent = true;
  else if (own.choice?.skill === SKIPPED_TURN) own.skipSpent = false;
  own.choice = { ...wanted, confirmed: wish.confirm };
};
