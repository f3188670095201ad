import { TEAM_SIZE } from '../../protocol/messages/partyFight.ts';
import type { FighterNumber, OwnFirstSlot } from '../numbers.ts';

const mirrored = (place: number, ownSide: 0 | 1): number => (place + TEAM_SIZE * ownSide) % (2 * TEAM_SIZE);

/** Where a player sees a fighter: the own team first, whichever team that is for the server. */
export const slotOf: (number: FighterNumber, ownSide: 0 | 1) => OwnFirstSlot = mirrored;
export const numberAt: (slot: OwnFirstSlot, ownSide: 0 | 1) => FighterNumber = mirrored;
