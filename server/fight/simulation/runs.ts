import type { Milliseconds } from '../../../rules/numbers.ts';
import type { StatSources } from '../../../rules/stats/statTotals.ts';
import { Chance } from '../../chance.ts';
import { lessonOf } from '../loot.ts';
import { isKeeper, type Place } from '../rooms.ts';
import { beginRun, fightOf, playSoloTurn } from '../soloRun.ts';
import type { turnLength } from '../turnLength.ts';
import type { Player } from './players.ts';

export interface RoomReport {
  won: boolean;
  keeper: boolean;
  turns: number;
  /** Until the last turn had played, without the time that players think. 0 unless it was measured. */
  time: Milliseconds;
  /** What it taught. */
  experience: number;
  /** What it added to the Fight Score. */
  score: number;
}

/**
 * Plays a run to its end, with the Dungeon Keeper where one lives. To measure how long turns play takes a fifth of the
 * time, so that only those who want to know do it, with `turnLength`.
 */
export const simulateRun = (
  place: Place,
  hero: StatSources,
  player: Player,
  seed: number,
  measure?: typeof turnLength,
): RoomReport[] => {
  const chance = new Chance(seed);
  const rooms: RoomReport[] = [];
  let run = beginRun(place, hero, chance);
  let time = 0;
  while (!run.over) {
    const { run: after, beaten, turn } = playSoloTurn(run, player(run, chance), true, chance);
    if (measure) time += measure(turn, fightOf(run).fighters);
    const ended = beaten !== undefined || after.over;
    if (ended) {
      const keeper = isKeeper(run.monster.monster);
      const experience = beaten ? lessonOf(beaten) : 0;
      rooms.push({
        won: beaten !== undefined,
        keeper,
        turns: run.roomTurns + 1,
        time,
        experience,
        score: after.score - run.score,
      });
      time = 0;
    }
    run = after;
  }
  return rooms;
};
