import type { Rank } from '../../content/monsters/stats.ts';
import { fightScore } from './balanceTable.ts';

/** How the fight of a room went. */
interface FightReport {
  rank: Rank;
  monsterLevel: number;
  heroLevel: number;
  turns: number;
  /** The part of all HP that the fight took, 0 to 1. */
  lost: number;
  bursts: number;
}

const between = (least: number, value: number, most: number): number => Math.min(most, Math.max(least, value));

/** The Fight Score of one room. */
export const scoreOf = ({ rank, monsterLevel, heroLevel, turns, lost, bursts }: FightReport): number => {
  const { base, quick, unhurt, burst, mostBursts, mostHandicap } = fightScore;
  const speed = between(quick.least, quick.most - quick.turn * (turns - 1), quick.most);
  const health = unhurt.most - (unhurt.most - unhurt.least) * between(0, lost, 1);
  const skill = 1 + burst * Math.min(mostBursts, bursts);
  const handicap = Math.min(mostHandicap, monsterLevel / heroLevel);
  return Math.round(base[rank] * speed * health * skill * handicap);
};
