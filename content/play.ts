/** What the server alone must know of skills and monsters; players read it only in descriptions and in the bestiary. */
import { catalogues } from './catalogues.ts';
import { monsterStats, type Rank, withTraits } from './monsters/stats.ts';
import { skillsOf } from './monsters/traits.ts';
import { monsters } from './monsters.ts';
import { resources } from './resources.ts';
import type { SkillEffect } from './skills/vocabulary.ts';
import { skills } from './skills.ts';
import type { StatName } from './stats.ts';

export interface Drop {
  /** Number of the resource or the piece of equipment. */
  thing: number;
  /** In percent, when the monster is defeated. */
  chance: number;
  /** From 1 to that many at once. */
  most: number;
}

interface MonsterPlay {
  /** Numbers of the skills it uses. */
  skills: number[];
  statsAt: (level: number) => Record<StatName, number>;
  resources: Drop[];
  equipment: Drop[];
}

const resourceChances = {
  common: { chance: 100, most: 5 },
  food: { chance: 45, most: 2 },
  trophy: { chance: 100, most: 4 },
  rare: { chance: 35, most: 1 },
  token: { chance: 75, most: 2 },
  stone: { chance: 12, most: 1 },
  hidden: { chance: 0, most: 0 },
};

/** Of each piece that a monster may drop. */
const equipmentChances: Record<Rank, number> = { ordinary: 8, boss: 14, keeper: 30 };

/** What a skill does, by its number. */
export const effectsOfSkill = (number: number): SkillEffect[] => skills[number - 1]?.effects ?? [];

/** How each monster fights and what it leaves behind, by its number; number 0 is nobody. */
export const monsterPlay: (MonsterPlay | undefined)[] = [
  undefined,
  ...monsters.map((monster) => {
    const record = catalogues.monsters[monster.number]!;
    return {
      skills: skillsOf(monster).map(({ number }) => number),
      statsAt: (level: number) =>
        withTraits(monsterStats(monster.temper, monster.rank, level), record.weaknesses, record.resistances),
      resources: record.resources.map((thing) => ({ thing, ...resourceChances[resources[thing - 1]!.kind] })),
      equipment: record.equipment.map((thing) => ({ thing, chance: equipmentChances[monster.rank], most: 1 })),
    };
  }),
];
