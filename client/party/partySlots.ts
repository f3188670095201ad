/*
 * Decides what a tap on one of the three party places does, from who is there, which place is
 * selected and whether the player queues. Place 0 is the player's own, 1 and 2 are for others. The
 * shared selectedSlot tells whose board is open, with 0 for none.
 */
import { FightMode, MemberState, TutorialPlace } from '../../rules/enumerations.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { screenEntered } from '../app/places.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { fetchPlayerInfos } from '../players/playerInfos.ts';
import { dataStore } from '../store/dataStore.ts';
import { cancelPartyInvite } from './invitations.ts';
import { changeOwnStatus } from './ownStatus.ts';
import { memberAt, type PartySlot, partyState } from './partyState.ts';
import { enterFellowsBoard, showProfile } from './playerSearch.ts';
import { leaveAllQueues } from './queues.ts';

/** Where each party panel is. */
const panelPlaces: Record<FightMode, TutorialPlace> = {
  [FightMode.dungeon]: TutorialPlace.multi,
  [FightMode.arena]: TutorialPlace.arena,
  [FightMode.grandDungeon]: TutorialPlace.grandDungeon,
};

const closeBoard = (mode: FightMode): void => {
  partyState.put({ selectedSlot: 0 });
  screenEntered(panelPlaces[mode]);
};

const openBoardFor = (slot: 1 | 2): void => {
  fetchPlayerInfos(dataStore.read('followedList'));
  partyState.put({ selectedSlot: slot });
  enterFellowsBoard();
  playSoundEffect(MenuSound.tap);
};

const tapMember = (slot: 1 | 2, mode: FightMode): unknown => {
  const { state, playerId } = memberAt(slot);
  // A second tap on the selected place shows its player's profile or, if it is empty, closes the
  // board.
  if (slot === partyState.selectedSlot) return playerId > 0 ? showProfile(playerId) : closeBoard(mode);
  return state === MemberState.invited ? cancelPartyInvite(playerId) : openBoardFor(slot);
};

/** What a tap on a place of the party does, which depends on who is there. */
export const tapPartySlot = (slot: PartySlot, mode: FightMode): unknown => {
  if (slot !== 0) return tapMember(slot, mode);
  // An open board takes the tap, so the own status stays untouched.
  if (partyState.selectedSlot !== 0) return closeBoard(mode);
  const { queues, helpQueues } = dataStore.read('partyStatus').own;
  // Queues go first; only a tap without any can leave the party.
  return queues.length + helpQueues.length > 0 ? leaveAllQueues() : changeOwnStatus();
};
