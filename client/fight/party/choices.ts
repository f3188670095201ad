/*
 * Turns the player's taps into the own fighter's choice for the turn and brings it to the server.
 * A skill is selected first, then `useSkill` settles plain use or counter, and `aim` sends it,
 * either at once or after a tap on a target. Outside a duel that choice is provisional until
 * `confirmChoice` sends it again as final. All of them go through `send`, which stores a choice
 * only once the server has answered. Targets are fighter numbers while picking, but slots counted
 * from the own side once chosen.
 */
import { ChoiceStatus, chooseSkill } from '../../../protocol/messages/partyFight.ts';
import { FighterKind } from '../../../rules/enumerations.ts';
import { isForEnemies, targetCandidates } from '../../../rules/fight/skillTargets.ts';
import { slotOf } from '../../../rules/fight/slots.ts';
import { canCounter } from '../../../rules/fight/usableSkills.ts';
import { type FighterNumber, SKIPPED_TURN } from '../../../rules/numbers.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { dropHint, showNpcMessage } from '../../app/npcMessages.ts';
import { BusyFlag } from '../../app/playerAction.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { lobbyGirl, portalKeeper, undelivered } from '../../app/speakers.ts';
import { skillAt } from '../../catalogue/tables.ts';
import { serverRequest } from '../../net/request.ts';
import { dataStore } from '../../store/dataStore.ts';
import type { Fighter } from '../../store/fightValues.ts';
import { noCounter, skillSpent } from '../usableSkills.ts';
import { withFighter } from './fighterNumbers.ts';
import { fightIsGone, loadFight } from './followFight.ts';
import { partyFight } from './partyFight.ts';

/**
 * Presence is left out because it comes with the team's sync; a choice must not overwrite it.
 */
type Choice = Omit<Fighter['choice'], 'present'>;

const alreadyConfirmed = portalKeeper("You can't change the skill once you've confirmed it!", 4);
const refuse = (line: Parameters<typeof showNpcMessage>[0]): void => {
  showNpcMessage(line);
  playSoundEffect(MenuSound.refusal);
};

/** Fighter numbers that a skill of the own fighter may aim at. */
const targetsOf = (skill: number): FighterNumber[] => {
  const { targetKind } = skillAt(skill);
  const { ownNumber, isDuel } = partyFight;
  const fighters = dataStore.read('multiFightData').teams.flat();
  if (isDuel) {
    // The index in the flattened teams is the fighter number, so the first taken place that isn't
    // the own one is the opponent.
    const enemy = fighters.findIndex(({ kind }, number) => kind !== FighterKind.empty && number !== ownNumber);
    return [isForEnemies(targetKind) ? enemy : ownNumber];
  }
  // Empty places stay in the list, since their index has to remain the fighter number.
  const places = fighters.map(({ kind, vitals }) => ({ taken: kind !== FighterKind.empty, alive: vitals.hp > 0 }));
  return targetCandidates(targetKind, places, ownNumber);
};

/** While the player picks a target: who may be one. */
export const openTargets = (): FighterNumber[] | undefined => {
  const { selectedSkill, skills, mayChoose, statusesOpen } = partyFight;
  const entry = skills[selectedSkill];
  // With `selectedSkill` at -1 there is no entry, so nobody is a target.
  return mayChoose && !statusesOpen && entry ? targetsOf(entry.skill) : undefined;
};

export const selectSkill = (place: number): void => {
  // The answer to a choice on its way resets the selection, and would wipe out one made meanwhile.
  if (sending.isUp) return;
  dropHint();
  const entry = partyFight.skills[place];
  // A limit of 0 doesn't count as spent, even with nothing left.
  if (entry && entry.limit > 0 && entry.left === 0) refuse(skillSpent);
  else partyFight.put({ selectedSkill: place, counterMode: false });
};

/**
 * Read by `selectSkill` above only when that is called, long after this line has run.
 */
const sending = new BusyFlag();

/** Keeps the own choice as the server has it. */
const storeChoice = (turn: number, choice: Choice, room: { skipUsed?: boolean; skipped?: boolean } = {}) =>
  dataStore.update('multiFightData', (fight) => {
    // The turn may have been played while the answer was on its way.
    if (fight.turn !== turn) return fight;
    const chosen = withFighter(fight, partyFight.ownNumber, (own) => ({
      ...own,
      choice: { ...own.choice, ...choice },
    }));
    return { ...chosen, room: { ...fight.room, ...room } };
  });

const isSkip = ({ skill }: Pick<Choice, 'skill'>): boolean => skill === SKIPPED_TURN;

/** A skill that is chosen after all gives the skip back. */
const roomAfter = (choice: Choice) => {
  if (isSkip(choice)) return { skipUsed: true, skipped: true };
  // Only a skip still marked as `skipped` is given back. With `skipUsed` alone set, nothing
  // changes and the skip stays spent.
  return dataStore.read('multiFightData').room.skipped ? { skipUsed: false, skipped: false } : {};
};

const ask = (turn: number, choice: Choice) => {
  const skip = isSkip(choice);
  const { skill, target, counter, confirmed: confirm } = choice;
  // On the wire a skip is skill 0. Here 0 means that nothing is chosen yet, hence the separate
  // `SKIPPED_TURN`.
  const request = skip
    ? { skill: 0, target: 0, counter: false, confirm, turn }
    : { skill, target, counter, confirm, turn };
  return serverRequest(chooseSkill, request);
};

const isTooLate = lobbyGirl("It's too late to confirm the skill", 4);

/** Tells the server what the own fighter is going to do: for the others to see, or for good. */
const send = (choice: Choice): Promise<void> =>
  sending.during(async () => {
    // Read before the request, so that `storeChoice` can tell whether the turn has moved on.
    const { turn } = dataStore.read('multiFightData');
    // Keeps a sync from putting the server's older word over this choice for 4 seconds. Acceptance
    // sets it anew: if the answer takes 3 seconds, the choice is protected until 7 seconds after
    // sending.
    partyFight.put({ chosenAt: Date.now() });
    const answer = await ask(turn, choice);
    // Without an answer the selection stays, and nothing is stored.
    if (!answer) return;
    const { status, confirmed } = answer;
    if (status === ChoiceStatus.accepted) {
      partyFight.put({ chosenAt: Date.now(), selectedSkill: -1 });
      await storeChoice(turn, choice, roomAfter(choice));
    } else if (status === ChoiceStatus.alreadyConfirmed) {
      showNpcMessage(alreadyConfirmed);
      const { ownSide } = dataStore.read('multiFightData');
      // The server's confirmed choice replaces the local one. It names its target by fighter
      // number, which is stored as a slot.
      if (confirmed)
        await storeChoice(turn, { ...confirmed, target: slotOf(confirmed.target, ownSide), confirmed: true });
    } else if (status === ChoiceStatus.noFight) {
      fightIsGone(lobbyGirl('It seems this fight is over..', 4));
    } else if (status === ChoiceStatus.tooLate) {
      showNpcMessage(isTooLate);
    } else {
      // A wrong turn passes without a message, but like the other failures here it clears the
      // selection and fetches the whole fight.
      if (status === ChoiceStatus.skillSpent) showNpcMessage(skillSpent);
      else if (status !== ChoiceStatus.wrongTurn) showNpcMessage(undelivered(4));
      partyFight.put({ selectedSkill: -1 });
      loadFight({ show: false });
    }
  }) as Promise<void>;

/** Aims the selected skill. Alone against one, that is all there is to choose. */
const aim = (target: FighterNumber): Promise<void> | undefined => {
  const { selectedSkill, skills, counterMode: counter, isDuel, own } = partyFight;
  const entry = skills[selectedSkill];
  if (own.choice.confirmed) {
    showNpcMessage(alreadyConfirmed);
    return;
  }
  // Checked again here, because `tapFighter` passes on any fighter while targets are open.
  if (!entry || !targetsOf(entry.skill).includes(target)) return;
  const { ownSide } = dataStore.read('multiFightData');
  dropHint();
  return send({ skill: entry.skill, target: slotOf(target, ownSide), counter, confirmed: isDuel });
};

/** Both ways of using the selected skill. A second tap, or the only possible target, settles the choice. */
export const useSkill = (counter: boolean): Promise<void> | undefined => {
  const { selectedSkill, skills, counterMode, isDuel } = partyFight;
  const entry = skills[selectedSkill];
  if (!entry) return;
  if (counter && !canCounter(skillAt(entry.skill))) {
    showNpcMessage(noCounter);
    return;
  }
  // Compared before the mode is changed. After `selectSkill` the mode is false, so the first tap
  // on plain use proceeds, while the first on counter only switches and the second proceeds.
  const proceeds = counter === counterMode || isDuel;
  // Must come before `aim`, which reads the mode from `partyFight`.
  partyFight.put({ counterMode: counter });
  if (!proceeds) return;
  const targets = targetsOf(entry.skill);
  if (targets.length === 1) return aim(targets[0]!);
  showNpcMessage({ ...portalKeeper('Pick a target for this skill', 4), givesWay: true });
  return;
};

/** Settles what the own fighter is going to do. */
export const confirmChoice = (): Promise<void> | undefined => {
  const { own } = partyFight;
  // Sent along, `present` would put an old presence back when the choice is stored.
  const { present: _, ...choice } = own.choice;
  if (choice.skill === 0 || choice.confirmed) return;
  return send({ ...choice, confirmed: true });
};

export const skipTurn = (): Promise<void> | undefined => {
  const { own, inArena } = partyFight;
  if (isSkip(own.choice) || inArena) return;
  if (dataStore.read('multiFightData').room.skipUsed)
    return void refuse(portalKeeper('You can only skip one turn per dungeon room', 4));
  playSoundEffect(MenuSound.tap);
  const { ownIndex } = dataStore.read('multiFightData');
  // Not final yet: a skip also waits for `confirmChoice`.
  return send({ skill: SKIPPED_TURN, target: ownIndex, counter: false, confirmed: false });
};

/** A tap on a fighter makes it the target while the player picks one. Else it tells who that is. */
export const tapFighter = (number: FighterNumber, otherwise: () => void): void => {
  // Even an empty list is truthy, so a tap on somebody who can't be aimed at does nothing rather
  // than opening their info.
  if (openTargets()) aim(number);
  else otherwise();
};
