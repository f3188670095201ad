/*
 * Translates a screen slot, own side first, into the fighter the playback shows there, with name
 * and teammates. The same slot means another fighter number depending on `ownSide`.
 */
import { TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import { FighterKind } from '../../../rules/enumerations.ts';
import { numberAt } from '../../../rules/fight/slots.ts';
import type { OwnFirstSlot } from '../../../rules/numbers.ts';
import { dataStore } from '../../store/dataStore.ts';
import { showFighterInfo } from '../fighterInfo.tsx';
import { partyPlayback } from './partyFight.ts';

/** A place on the screen, with everything that follows from who stands there. */
export const placeAt = (slot: OwnFirstSlot) => {
  const number = numberAt(slot, dataStore.read('multiFightData').ownSide);
  const shown = partyPlayback.fighters[number]!;
  const isOwn = slot < TEAM_SIZE;
  // Teams are cut out by number, not by slot: on the second side, own slot 0 is number 3, so the
  // slice runs from 3 to 5.
  const first = number < TEAM_SIZE ? 0 : TEAM_SIZE;
  const side = partyPlayback.fighters.slice(first, first + TEAM_SIZE);
  const standing = side.filter(({ fighter }) => fighter.kind !== FighterKind.empty);
  // Players of the other side are strangers.
  const isStranger = !isOwn && shown.fighter.kind !== FighterKind.monster;
  // Slot 4 gives 4 % 3 + 1, so "Enemy 2".
  const name = isStranger ? `Enemy ${(slot % TEAM_SIZE) + 1}` : shown.fighter.looks.name;
  // `isEmpty` compares by identity, which works because filtering keeps the same objects.
  return {
    number,
    shown,
    name,
    isOwn,
    side,
    standing,
    isEmpty: !standing.includes(shown),
    crowded: standing.length > 1,
  };
};

export type FighterPlace = ReturnType<typeof placeAt>;

/** Tells who a fighter is. */
export const showPartyFighterInfo = (slot: OwnFirstSlot): void => {
  const { shown, name, isOwn, isEmpty } = placeAt(slot);
  if (!isEmpty) showFighterInfo(shown, isOwn, name);
};
