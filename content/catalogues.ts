/*
 * Builds the catalogues from the content tables, so that a record's index is its number and names
 * of paths, elements and the like become codes. Most tables pass through `byNumber`, which checks
 * the numbering and provides a record 0; `shopItems` is taken as it is. Monsters name their title,
 * loot and equipment, and `numbersOf` turns these names into numbers. It searches the raw rows,
 * not the finished catalogues, so the order in which the catalogues are built doesn't matter. All
 * this happens when the module loads: a double number, a gap or an unknown name stops the import
 * with an error.
 */
import {
  type Catalogues,
  Element,
  EquipmentSource,
  Events,
  FinalPath,
  HouseObtainedVia,
  MonsterKind,
  PathCode,
  Polarity,
  SizeClass,
  SlotKind,
} from '../protocol/catalogues/records.ts';
import { challenges } from './challenges.ts';
import { equipment } from './equipment.ts';
import { finalPassives } from './finalPassives.ts';
import { hpFlares, profileFlares, rankingFlares } from './flares.ts';
import { foodRecipes } from './foodRecipes.ts';
import { heroes } from './heroes.ts';
import { houseLayouts } from './houseLayouts.ts';
import { houseObjects } from './houseObjects.ts';
import { attacksOf, ratingsOf, resistancesOf, weaknessesOf } from './monsters/traits.ts';
import { monsters } from './monsters.ts';
import { resources } from './resources.ts';
import { shopItems } from './shopItems.ts';
import { skills } from './skills.ts';
import { skins } from './skins.ts';
import { statusEffects } from './statusEffects.ts';
import { titles } from './titles.ts';

/**
 * The least a row needs to be found by name and to be told in an error.
 */
type Named = { number: number; name: string };

/** The numbers of things that a row names. */
const numbersOf = (row: Named, names: string[], things: Named[], kind: string): number[] =>
  names.map((wanted) => {
    // The name must match exactly, capitals and spaces included. The first match wins, so names
    // have to be unique within a table.
    const thing = things.find(({ name }) => name === wanted);
    if (!thing) throw new Error(`${row.name} (${row.number}) names "${wanted}", which is no ${kind}`);
    // The row's own number, not its position in the list. The result keeps the order of the names
    // and any repetition; no names give an empty list.
    return thing.number;
  });

/**
 * Puts rows at their numbers. Number 0 stands for nothing, unless the rows have one: then it looks like the first row
 * without its texts, but for the fields that are told.
 */
const byNumber = <R extends { number: number }, T extends { name: string }>(
  rows: R[],
  recordOf: (row: R) => T,
  nothing: NoInfer<Partial<T>> = {},
): T[] => {
  // Filled by index, so rows may come in any order. Until the check at the end it can have holes.
  const table: T[] = [];
  for (const row of rows) {
    // Without this the later row would silently replace the earlier one, and all references to
    // that number would lead to the wrong thing.
    if (table[row.number]) throw new Error(`${recordOf(row).name} has the number of ${table[row.number]!.name}`);
    table[row.number] = recordOf(row);
  }
  // Later parts win: the first record, then empty texts, then `nothing`. If skills bring no row 0,
  // theirs is skill 1 without name and description, with 200 `unlockPoints` and effect 0. The copy
  // is shallow, so lists and objects that `nothing` doesn't replace are shared with record 1.
  table[0] ??= { ...table[1]!, name: '', description: '', ...nothing };
  // `indexOf` skips the holes of an array. `Array.from` turns them into real undefined values that
  // it can find.
  const gap = Array.from(table).indexOf(undefined as never);
  // Numbers 1, 2 and 4 leave a hole at 3, and the error names the record with the highest number,
  // here 4. A missing number 1 is found too: spreading undefined above adds nothing and doesn't
  // fail.
  if (gap >= 0) throw new Error(`Number ${gap} is missing before ${table.at(-1)!.name}`);
  return table;
};

/**
 * All catalogues as client and server read them. Rows keep the fields that only artists need; these are not packed.
 * What the server alone must know stands in `play.ts`.
 */
export const catalogues: Catalogues = {
  skills: byNumber(skills, (row) => ({ ...row, unlockPoints: row.points }), { unlockPoints: 200, effect: 0 }),
  shopItems,
  skins: byNumber(
    skins,
    (row) => ({ ...row, path: PathCode[row.path], free: row.from === 'path', event: Events[row.event] }),
    { path: PathCode.all, free: false },
  ),
  resources: byNumber(resources, (row) => row, { hidden: true }),
  equipment: byNumber(
    equipment,
    (row) => ({
      ...row,
      source: row.source === 'hidden' ? EquipmentSource.monsters : EquipmentSource[row.source],
      slotKind: SlotKind[row.slot],
      element: Element[row.element],
      event: Events[row.event],
      hidden: row.source === 'hidden',
    }),
    { hidden: true },
  ),
  monsters: byNumber(
    monsters,
    (monster) => ({
      name: monster.name,
      floor: monster.floor,
      level: monster.level,
      sizeClass: SizeClass[monster.size],
      boss: monster.boss ?? false,
      hidden: monster.hidden ?? false,
      capturable: monster.floor <= 8 && !monster.keeper && !monster.unlisted,
      kind: monster.keeper ? MonsterKind.keeper : monster.unlisted ? MonsterKind.unlisted : MonsterKind.ordinary,
      title: monster.title ? numbersOf(monster, [monster.title], titles, 'title')[0]! : 0,
      dungeon: monster.dungeon,
      ratings: ratingsOf(monster),
      attacks: attacksOf(monster),
      weaknesses: weaknessesOf(monster),
      resistances: resistancesOf(monster),
      resources: numbersOf(monster, monster.loot, resources, 'resource'),
      equipment: numbersOf(monster, monster.equipment ?? [], equipment, 'equipment'),
    }),
    { hidden: true, capturable: false },
  ),
  heroes: byNumber(heroes, (row) => ({ ...row, finalPath: FinalPath[row.path], variant: Element[row.element] }), {
    subtitle: '',
    finalPath: FinalPath.none,
    group: 0,
  }),
  challenges: byNumber(challenges, (row) => row),
  finalPassives: byNumber(finalPassives, (row) => row),
  statusEffects: byNumber(statusEffects, (row) => ({ ...row, polarity: Polarity[row.polarity] })),
  hpFlares: byNumber(hpFlares, (row) => row),
  profileFlares: byNumber(profileFlares, (row) => row),
  rankingFlares: byNumber(rankingFlares, (row) => row),
  titles: byNumber(titles, (row) => row),
  foodRecipes: byNumber(foodRecipes, (row) => row, { ingredients: [], effects: [] }),
  houseObjects: byNumber(
    houseObjects,
    (row) => ({
      ...row,
      obtainedVia: HouseObtainedVia[row.via],
      requiredFloor: row.floor,
      footprintColumns: row.size[0],
      footprintRows: row.size[1],
    }),
    { obtainedVia: HouseObtainedVia.hidden },
  ),
  houseLayouts: byNumber(houseLayouts, (row) => row),
};
