/*
 * Keeps the rows of all catalogues in one MobX object and gives them out by number. New rows come
 * in through replaceCatalogue, which swaps a whole list; readers use either catalogues for a list
 * or one of the accessors made by rowAt for a single row. An accessor falls back to the
 * catalogue's placeholder, so its callers get a row for any number, also before loading is done.
 */
import { observable, runInAction } from 'mobx';
import { MASTERY_ENTRIES } from '../../protocol/catalogues/enumerations.ts';
import type {
  AnimatedFlareRecord,
  CatalogueName,
  Catalogues,
  FlareRecord,
  HouseLayoutRecord,
  HouseObjectRecord,
} from '../../protocol/catalogues/records.ts';
import { DEFAULT_COLOUR } from '../../rules/numbers.ts';

/**
 * With deep set to false only the assignment of a list is observed, and rows stay plain objects.
 * Pushing into a list or editing a row would redraw nothing, so changes have to replace the list.
 */
const tables = observable.object<Catalogues>(
  {
    skills: [],
    shopItems: [],
    skins: [],
    resources: [],
    equipment: [],
    monsters: [],
    heroes: [],
    challenges: [],
    finalPassives: [],
    statusEffects: [],
    hpFlares: [],
    profileFlares: [],
    rankingFlares: [],
    titles: [],
    foodRecipes: [],
    houseObjects: [],
    houseLayouts: [],
  },
  {},
  { deep: false },
);

/**
 * The rows of each catalogue by number. A list is empty until it has been read, and gives way to a new one when the
 * server sends an update: whoever reads it in an observer or a computed value follows by itself.
 */
export const catalogues: { readonly [K in CatalogueName]: readonly Catalogues[K][number][] } = tables;

/**
 * The list is taken over as it is, not copied, so the caller must leave it alone afterwards.
 * takeIn delivers the pictures before it calls this, so they are in place when observers redraw.
 */
export const replaceCatalogue = <K extends CatalogueName>(name: K, rows: Catalogues[K]): void =>
  runInAction(() => {
    // Inside the action MobX holds reactions back until the assignment is done, and strict mode
    // accepts the change.
    tables[name] = rows;
  });

/**
 * The common part of the placeholders. Challenges and finalPassives use this very object, so
 * nobody may write to a row that an accessor returned.
 */
const unknown = { name: '???', description: '' };
const flare: FlareRecord = { ...unknown, minLevel: 0 };
/**
 * An animation of one step that shows frame 0 for a second. It has no images, as nothing was
 * delivered for it.
 */
const animatedFlare: AnimatedFlareRecord = {
  ...flare,
  animation: { frameCount: 1, frameSequence: [0], durationMs: 1000, activeFraction: 0, frameImages: [] },
};
/**
 * Takes up a single tile, the smallest footprint, and is neither worth anything nor flippable.
 */
const houseObject: HouseObjectRecord = {
  ...unknown,
  obtainedVia: 0,
  value: 0,
  requiredFloor: 0,
  layer: 0,
  footprintColumns: 1,
  footprintRows: 1,
  flippable: false,
  requiredTile: 1,
};
/**
 * The factors and the column count are 1 rather than 0, so calculating with them gives finite
 * sizes; the list of rows is empty.
 */
const houseLayout: HouseLayoutRecord = { ...unknown, size: 0, heightFactor: 1, aspect: 1, columns: 1, rows: [] };

/** What stands in for a number beyond its catalogue, such as a monster of an update that is still on its way. */
const placeholders: { [K in CatalogueName]: Catalogues[K][number] } = {
  skills: {
    ...unknown,
    elements: [],
    kinds: [],
    plainCounter: false,
    targetKind: 0,
    uses: 0,
    masteryEntry: 0,
    unlockPoints: 200,
    effect: 7,
  },
  shopItems: {
    ...unknown,
    kind: 0,
    listed: false,
    target: 0,
    price: 0,
    salePrice: 0,
    saleEnd: 0,
    badgePrice: 0,
    limitedEdition: false,
    order: 0,
    event: 0,
    units: 0,
    maxUnits: 0,
    frames: [],
    frameImages: [],
  },
  skins: { ...unknown, path: 0, free: false, event: 0 },
  resources: { ...unknown, tier: 0, floor: 1, hidden: false, food: false },
  equipment: {
    ...unknown,
    floor: 1,
    source: 0,
    slotKind: 1,
    element: 4,
    event: 0,
    stats: [],
    recipe: [],
    hidden: false,
  },
  monsters: {
    ...unknown,
    floor: 1,
    level: 1,
    sizeClass: 1,
    boss: false,
    hidden: false,
    capturable: false,
    kind: 0,
    title: 0,
    dungeon: 0,
    ratings: { damage: 0, sustain: 0, debuff: 0 },
    attacks: [],
    weaknesses: [],
    resistances: [],
    resources: [],
    equipment: [],
  },
  heroes: {
    ...unknown,
    subtitle: '',
    skin: 1,
    colour: DEFAULT_COLOUR,
    finalPath: 0,
    group: 0,
    variant: 4,
    points: Array(MASTERY_ENTRIES).fill(0),
  },
  challenges: unknown,
  finalPassives: unknown,
  statusEffects: {
    ...unknown,
    keyword: '',
    buffText: '',
    debuffText: '',
    ungraded: false,
    countsOnSourceTurns: false,
    polarity: 0,
  },
  hpFlares: flare,
  profileFlares: animatedFlare,
  rankingFlares: animatedFlare,
  titles: { ...unknown, condition: '', minLevel: 0, secretCondition: false, hiddenUntilOwned: false },
  foodRecipes: { ...unknown, tier: 1, ingredients: [], effects: [] },
  houseObjects: houseObject,
  houseLayouts: houseLayout,
};

/**
 * Takes the catalogue first and the number later. The table is read at each call, so observers
 * that use an accessor follow updates. With two challenges loaded, number 1 gives the second row,
 * while 2 and -1 give the placeholder. That is the same object each time, so comparing by identity
 * stays stable.
 */
const rowAt =
  <K extends CatalogueName>(name: K) =>
  (number: number): Catalogues[K][number] =>
    tables[name][number] ?? placeholders[name];

/**
 * These can be imported and kept for good: they hold the name of a catalogue, not its list, and so
 * survive every replacement.
 */
export const skillAt = rowAt('skills');
export const shopItemAt = rowAt('shopItems');
export const skinAt = rowAt('skins');
export const resourceAt = rowAt('resources');
export const equipmentAt = rowAt('equipment');
export const monsterAt = rowAt('monsters');
export const heroAt = rowAt('heroes');
export const challengeAt = rowAt('challenges');
export const finalPassiveAt = rowAt('finalPassives');
/**
 * The stats panel passes a StatId here to get the name of a stat, so those ids must match the row
 * numbers of this catalogue.
 */
export const statusEffectAt = rowAt('statusEffects');
export const hpFlareAt = rowAt('hpFlares');
export const profileFlareAt = rowAt('profileFlares');
/**
 * Shares its placeholder object with profileFlareAt.
 */
export const rankingFlareAt = rowAt('rankingFlares');
export const titleAt = rowAt('titles');
export const foodRecipeAt = rowAt('foodRecipes');
export const houseObjectAt = rowAt('houseObjects');
export const houseLayoutAt = rowAt('houseLayouts');
