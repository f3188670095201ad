import type { Rank } from '../../content/monsters/stats.ts';
import { floorLevelGates, isFloorOpen } from '../../rules/dungeons.ts';
import { GRAND_DUNGEON } from '../../rules/numbers.ts';
import { PARTY_LEVEL } from '../../rules/party.ts';
import { dayOfWeek, weekOf } from '../calendar.ts';
import { randomNumbers } from '../chance.ts';
import { dungeons, fightScore } from '../fight/balanceTable.ts';
import { scoreOf } from '../fight/score.ts';
import type { Villager } from '../players/villagers.ts';
import { newWeekScores, type WeekScores } from './weekScores.ts';

/**
 * The Fight Score of a villager's best run, by the same rules as a player's. `form` from 0 to 1 tells how quick it was, and
 * how much it hurt: 0.5 is what somebody usually reaches who plays well, and 1 takes luck, too.
 */
const runScore = (floor: number, heroLevel: number, form: number, beatsKeeper: boolean): number => {
  const { rooms, firstRoomLevel, bossLevel, keeperLevel } = dungeons;
  const score = (rank: Rank, level: number, turns: number, lost: number) =>
    scoreOf({
      rank,
      monsterLevel: 10 * floor + level,
      heroLevel,
      turns,
      lost,
      // Newcomers have nothing yet that sets off a blight.
      bursts: Math.round((form * floor) / 2),
    });
  return (
    (rooms[floor]! - 1) * score('ordinary', (firstRoomLevel + bossLevel) / 2, 5.5 - 4 * form, 0.3 - 0.28 * form) +
    score('boss', bossLevel, 7 - 5 * form, 0.6 - 0.45 * form) +
    (beatsKeeper ? score('keeper', keeperLevel, 10 - 5 * form, 1 - 0.4 * form) : 0)
  );
};

/** The best of many runs is better than what somebody usually reaches. */
const bestForm = (skill: number, runs: number): number => 1 - (1 - skill) / runs ** 0.4;

/** Where somebody may fight, their highest floor most of all. */
const habit = (floorsBelowHighest: number): number => [0.9, 0.5, 0.3][floorsBelowHighest] ?? 0.1;

/** The lowest level with a score. Whoever has won a fight isn't of level 1 any more. */
const firstLevels = { solo: 2, party: PARTY_LEVEL };

/** What a villager has reached in a week by that day. */
export const villagerScores = ({ player, basicData: { level } }: Villager, day: number): WeekScores => {
  const days = dayOfWeek(day) + 1;
  const scores = newWeekScores();
  for (const [place, mode] of (['solo', 'party'] as const).entries()) {
    const open = level < firstLevels[mode] ? 0 : floorLevelGates.filter((gate) => level >= gate).length;
    const random = randomNumbers(player, weekOf(day), place);
    const skill = random();
    for (let floor = 0; floor < open; floor++) {
      const [plays, luck, runs] = [random(), random(), random()];
      if (plays > habit(open - 1 - floor)) continue;
      // Whoever keeps trying has beaten the Dungeon Keeper by the end of the week, if they are good or not alone.
      const beatsKeeper = luck < (mode === 'party' ? 1 : skill) * (0.4 + (0.5 * days) / 7);
      const played = 1 + Math.floor(runs * 4 * days);
      scores[mode].floors[floor] = { score: runScore(floor, level, bestForm(skill, played), beatsKeeper), played };
    }
    if (!isFloorOpen(GRAND_DUNGEON, level) || random() > 0.8) continue;
    const room = 1 + Math.floor((0.5 + skill) * random() * (8 + 2 * days));
    scores[mode].grandDungeon = { room, score: Math.round(room * fightScore.base.ordinary * (0.8 + 0.5 * skill)) };
  }
  return scores;
};
