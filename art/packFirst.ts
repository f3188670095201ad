/*
 * Answers whether a picture belongs to the first screens. Fixed places are matched by patterns on
 * the name; the rest is a set of names derived from the content rows of the first floor and the
 * first skills. The set is built once, when the module loads.
 */
import { equipment } from '../content/equipment.ts';
import { monsters } from '../content/monsters.ts';
import { resources } from '../content/resources.ts';
import { skills } from '../content/skills.ts';
import { skillEffects } from '../rules/skillEffects/index.ts';

/** Screens and places that a new player sees before the first fight is won, whatever the rows say. */
const places = [
  /^icons\//,
  /^npc\//,
  /^se\//,
  /^skins\/[1-3]b?\./,
  /^flaresHP\/0\./,
  /^flares(Profile|Ranking)\/0\./,
  /^background\/map\/(base|sprite|areaLocked)\//,
  /^background\/map\/area\/(\d+b|\d+\.0)\./,
  /^background\/menu\/(D[12]F1|fog)\./,
  /^background\/fight\/(D[12]F1|D[12]p1-\d)\./,
];

/**
 * Skills of other paths count only if a monster of the first floor uses them.
 */
const BASE_PATHS = ['will', 'rogue', 'warrior', 'mage'];

const namesOfRows = (): Set<string> => {
  const firstMonsters = monsters.filter(({ floor, hidden }) => floor === 1 && !hidden);
  const firstSkills = skills.filter(({ path, points }) => BASE_PATHS.includes(path) && points <= 1);
  // Skills whose effects may play early: first skills that have a sign, and whatever the first
  // monsters use, of any path or cost.
  const used = skills.filter(
    (skill) =>
      (firstSkills.includes(skill) && skill.sign) ||
      firstMonsters.some((monster) => monster.skills.includes(skill.name)),
  );
  // Effects marked for precaching come along whether or not an early skill uses them. Duplicates
  // vanish in the set below.
  const effects = [
    ...skillEffects.filter(({ precache }) => precache),
    ...used.map(({ effect }) => skillEffects[effect]!),
  ];
  const onFirstFloor = ({ floor }: { floor: number }) => floor === 1;
  // These must equal the full picture names, ending included, since they are looked up whole.
  // Frames already carry theirs.
  return new Set([
    ...firstMonsters.flatMap(({ number }) => [`monsters/${number}.png`, `monsters/${number}b.png`]),
    ...firstSkills.flatMap(({ number }) => [0, 1, 2, 3, 4].map((element) => `skills/${number}.${element}.png`)),
    ...effects.flatMap(({ frames }) => frames),
    ...equipment.filter(onFirstFloor).map(({ number }) => `equipment/${number}.png`),
    ...resources.filter(onFirstFloor).map(({ number }) => `resources/${number}.png`),
  ]);
};

const ofRows = namesOfRows();

/** Whether the login, a new character, the village or the first fights show a picture. */
export const isShownFirst = (name: string): boolean => ofRows.has(name) || places.some((names) => names.test(name));
