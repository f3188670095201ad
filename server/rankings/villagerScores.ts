import { floorLevelGates, isFloorOpen } from '../../rules/dungeons.ts';
import { GRAND_DUNGEON, type Milliseconds } from '../../rules/numbers.ts';
import { dayOf, dayOfWeek, weekOf } from '../calendar.ts';
import { randomNumbers } from '../chance.ts';
import { dungeons, fightScore } from '../fight/balanceTable.ts';
import { handicapOf } from '../fight/score.ts';
import type { Villager } from '../players/villagers.ts';
import { newWeekScores, type WeekScores } from './weekScores.ts';

/** What a run brings that was neither good nor bad. */
const usualScore = (floor: number): number =>
  (dungeons.rooms[floor]! - 1) * fightScore.base.ordinary + fightScore.base.boss;

/** Where somebody may fight, their highest floor most of all. */
const habit = (floorsBelowHighest: number): number => [0.9, 0.5, 0.3][floorsBelowHighest] ?? 0.1;

/** What a villager has reached this week. It grows from day to day. */
export const villagerScores = ({ player, basicData: { level } }: Villager, now: Milliseconds): WeekScores => {
  const day = dayOf(now);
  const days = dayOfWeek(day) + 1;
  const scores = newWeekScores();
  const open = floorLevelGates.filter((gate) => level >= gate).length;
  for (const [place, mode] of (['solo', 'party'] as const).entries()) {
    const random = randomNumbers(player, weekOf(day), place);
    const skill = 0.55 + 0.6 * random();
    for (let floor = 0; floor < open; floor++) {
      const [plays, luck, runs] = [random(), random(), random()];
      if (plays > habit(open - 1 - floor)) continue;
      const handicap = handicapOf(10 * floor + dungeons.bossLevel, level);
      const growth = 0.8 + (0.2 * days) / 7;
      scores[mode].floors[floor] = {
        score: Math.round(usualScore(floor) * skill * handicap * growth * (0.85 + 0.15 * luck)),
        played: 1 + Math.floor(runs * 4 * days),
      };
    }
    if (!isFloorOpen(GRAND_DUNGEON, level) || random() > 0.8) continue;
    const room = 1 + Math.floor(skill * random() * (8 + 2 * days));
    scores[mode].grandDungeon = { room, score: Math.round(room * fightScore.base.ordinary * skill) };
  }
  return scores;
};
