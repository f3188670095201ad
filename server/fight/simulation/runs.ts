import type { StatSources } from '../../../rules/stats/statTotals.ts';
import { Chance } from '../../chance.ts';
import { isKeeper, type Place } from '../rooms.ts';
import { beginRun, playSoloTurn } from '../soloRun.ts';
import type { Player } from './players.ts';

export interface RoomReport {
  won: boolean;
  keeper: boolean;
  turns: number;
  /** The part of the HP that the adventurer left the room with. */
  hpLeft: number;
}

/** Plays a run to its end, with the Dungeon Keeper where one lives. */
export const simulateRun = (place: Place, hero: StatSources, player: Player, seed: number): RoomReport[] => {
  const chance = new Chance(seed);
  const rooms: RoomReport[] = [];
  let run = beginRun(place, hero, chance);
  while (!run.over) {
    const { run: after, beaten } = playSoloTurn(run, player(run, chance), true, chance);
    const ended = beaten !== undefined || after.over;
    if (ended) {
      const { hp, maxHp } = after.heroState;
      const keeper = isKeeper(run.monster.monster);
      rooms.push({ won: beaten !== undefined, keeper, turns: run.roomTurns + 1, hpLeft: hp / maxHp });
    }
    run = after;
  }
  return rooms;
};
