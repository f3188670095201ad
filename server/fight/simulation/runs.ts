import { catalogues } from '../../../content/catalogues.ts';
import { learnedSkills } from '../../../rules/fight/usableSkills.ts';
import type { Milliseconds } from '../../../rules/numbers.ts';
import type { StatSources } from '../../../rules/stats/statTotals.ts';
import { Chance } from '../../chance.ts';
import { lessonOf } from '../loot.ts';
import { type Encounter, isKeeper, type Place } from '../rooms.ts';
import { beginRun, fightOf, playSoloTurn } from '../soloRun.ts';
import type { turnLength } from '../turnLength.ts';
import type { Player } from './players.ts';

interface RoomReport {
  met: Encounter;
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

interface RunOptions {
  /** Whom a player has placed in the rooms. */
  built?: readonly number[];
  /** Whether a Dungeon Keeper that lives there waits behind the boss in any case. */
  keeperIsSure?: boolean;
  /** `turnLength`, for those who want to know how long turns play: to measure it takes a fifth of the time. */
  measure?: typeof turnLength;
}

/** Plays a run to its end. */
export const simulateRun = (
  place: Place,
  hero: StatSources,
  player: Player,
  seed: number,
  { built, keeperIsSure = true, measure }: RunOptions = {},
): RoomReport[] => {
  const chance = new Chance(seed);
  const rooms: RoomReport[] = [];
  const skills = learnedSkills(catalogues.skills, hero.masteryData);
  let run = beginRun(place, hero, chance, built && { maker: 0, at: 0, monsters: built, bonus: 0, skills });
  let time = 0;
  while (!run.over) {
    const { run: after, beaten, turn } = playSoloTurn(run, player(run, chance), keeperIsSure, chance);
    if (measure) time += measure(turn, fightOf(run).fighters);
    const ended = beaten !== undefined || after.over;
    if (ended) {
      const keeper = isKeeper(run.monster.monster);
      const experience = beaten ? lessonOf(beaten) : 0;
      rooms.push({
        met: run.monster,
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
