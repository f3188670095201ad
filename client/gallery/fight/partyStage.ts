/*
 * Writes the cast of a recorded party fight into the data store, on top of a new fight's default
 * values, then resets partyFight.
 */
import { FightMode } from '../../../rules/enumerations.ts';
import { partyFight } from '../../fight/party/partyFight.ts';
import type { Cast } from '../../fight/playback/cast.ts';
import { dataStore } from '../../store/dataStore.ts';
import { newPartyFight } from '../../store/fightValues.ts';

/** Lets the screen of party fights show a recorded one. */
export const stageParty = ({ fighters, statuses, ownSide = 0, enemiesNamed = true }: Cast): void => {
  const fight = newPartyFight();
  dataStore.updateMany(() => ({
    multiFightData: {
      ...fight,
      mode: enemiesNamed ? FightMode.dungeon : FightMode.arena,
      ownSide,
      room: { ...fight.room, floor: 4, roomCount: 5, dungeon: 2 },
      teams: [fighters.slice(0, 3), fighters.slice(3)],
    },
    multiFightStatus: [...statuses],
  }));
  // Comes after the update, so anything the reset reads from the store already belongs to the new
  // fight.
  partyFight.reset();
};
