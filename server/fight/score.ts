import type { Rank } from '../../content/monsters/stats.ts';
import { EffectKind, type TurnBlock } from '../../protocol/records.ts';
import { between, type FighterNumber } from '../../rules/numbers.ts';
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

/** How many blights were set off on the given fighters, by everybody or by one of them. */
export const burstsOf = (
  { actions }: Pick<TurnBlock, 'actions'>,
  on: readonly FighterNumber[],
  by?: FighterNumber,
): number =>
  actions
    .filter(({ actor }) => by === undefined || actor === by)
    .flatMap(({ effects }) => effects.entries)
    .filter(({ kind, slot }) => kind === EffectKind.elementalBurst && on.includes(slot)).length;

/** Whoever has outgrown a floor doesn't lead its board for that. */
const handicapOf = (monsterLevel: number, heroLevel: number): number => {
  const { step, least, most } = fightScore.level;
  return between(least, 1 + step * (monsterLevel - heroLevel), most);
};

/** The Fight Score of one room. */
export const scoreOf = ({ rank, monsterLevel, heroLevel, turns, lost, bursts }: FightReport): number => {
  const { base, quick, unhurt, burst, mostBursts } = fightScore;
  const speed = between(quick.least, quick.most - quick.turn * (turns - 1), quick.most);
  const health = unhurt.most - (unhurt.most - unhurt.least) * between(0, lost, 1);
  const skill = 1 + burst * Math.min(mostBursts, bursts);
  return Math.round(base[rank] * speed * health * skill * handicapOf(monsterLevel, heroLevel));
};
