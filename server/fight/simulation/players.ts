import type { Chance } from '../../chance.ts';
import { counters, frenzy } from '../balanceTable.ts';
import { type Choice, expectedBlow, type Fight, threatTo } from '../fight.ts';
import { bestOf, monsterLikings } from '../monsterChoice.ts';
import { type Prospect, prospectsOf } from '../prospects.ts';
import { usableNow } from '../skillUses.ts';
import { fightOf, type SoloRun } from '../soloRun.ts';

/** How somebody plays. */
export type Player = (run: SoloRun, chance: Chance) => Choice;

const HERO = 0;
const MONSTER = 1;
/** What of the hardest blow comes on average: some strikes miss, and tricks don't hurt. */
const USUAL_BLOW = 0.6;

const options = (fight: Fight, run: SoloRun): Prospect[] =>
  prospectsOf(fight, HERO, usableNow(fight.combatants[HERO]!.skills, run.heroUses));

/** Never counters. */
const eager: Player = (run) => {
  const fight = fightOf(run);
  return bestOf(options(fight, run).filter(({ counter }) => !counter));
};

/** Knows the habits of monsters, and counters when the shield is worth more than the time that it costs. */
const sensible: Player = (run) => {
  const fight = fightOf(run);
  const all = options(fight, run);
  const attack = bestOf(all.filter(({ counter }) => !counter));
  const blow = expectedBlow(fight, HERO, MONSTER, attack.skill);
  if (blow === 0) return attack;

  const threat = threatTo(fight, HERO);
  const expected = expectedBlow(fight, MONSTER, HERO, bestOf(monsterLikings(fight, MONSTER, run.monsterUses)).skill);
  const { hp, hpCap, maxHp } = fight.fighters[HERO]!;
  const { hp: enemyHp, shield: enemyShield } = fight.fighters[MONSTER]!;
  /** HP that the rest of the fight costs when an enemy is left with so much. */
  const restCosts = (left: number): number => {
    const turns = left <= 0 ? 0 : left / blow + 0.5;
    const frenzied = Math.max(0, fight.turns + 1 + turns - frenzy.firstTurn);
    return turns * threat * USUAL_BLOW + (frenzied * maxHp * frenzy.erosion) / 100;
  };
  const left = (damage: number) => enemyHp + enemyShield - damage;
  const attackCosts = (left(blow) <= 0 ? 0.5 : 1) * expected + restCosts(left(blow));

  const counter = bestOf(all.filter((option) => option.counter));
  const counterBlow = expectedBlow(fight, HERO, MONSTER, counter.skill) * counters.damage;
  const absorbed = Math.min(expected, threat * counters.shield, hpCap - hp);
  const counterCosts = left(counterBlow) <= 0 ? 0 : expected - absorbed + restCosts(left(counterBlow));
  return counterCosts < attackCosts ? counter : attack;
};

/** Taps anything. */
const careless: Player = (run, chance) => chance.pick(options(fightOf(run), run));

export const players = { sensible, eager, careless };
