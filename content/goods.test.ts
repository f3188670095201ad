/*
 * Checks the game's content for promises that the types can't express: fixed numbers, least
 * counts, prices, and that players can get what they need. Some tests read the source tables,
 * others the assembled `catalogues`, where a row is looked up by its number. Many checks collect
 * the names of offending rows and compare that list with an empty one, so a failure tells which
 * rows to mend. Where a list of exceptions is expected instead, it is exact: a new exception fails
 * the test, and so does one that has gone.
 */
import { createRequire } from 'node:module';
import { describe, expect, test } from 'vitest';
import {
  CatalogueKind,
  type CatalogueName,
  Element,
  EquipmentSource,
  HouseObtainedVia,
  ShopItemTypes,
  SlotKind,
  type StatValue,
  Tiles,
} from '../protocol/catalogues/records.ts';
import { ShopItem } from '../rules/enumerations.ts';
import { catalogues } from './catalogues.ts';
import { challenges } from './challenges.ts';
import { equipment } from './equipment.ts';
import { hpFlares, profileFlares, rankingFlares } from './flares.ts';
import { heroes } from './heroes.ts';
import { monsters } from './monsters.ts';
import { resources } from './resources.ts';
import { shopItems } from './shopItems.ts';
import { learnedSkills } from './skills/learned.ts';
import { skins } from './skins.ts';
import { stats } from './stats.ts';
import { statusEffects } from './statusEffects.ts';

/**
 * Gives failures a readable label with the number to look for, such as "Lucky Clover (124)".
 */
const called = ({ name, number }: { name: string; number: number }) => `${name} (${number})`;
/**
 * The full set of stats against which both equipment and meals are measured. A new stat fails both
 * tests until a piece and a meal offer it.
 */
const statIds = Object.values(stats).map(({ id }) => id);
/**
 * Values below 1 are left out, so a stat that a piece takes away, say -3, doesn't count as
 * offered.
 */
const idsIn = (values: StatValue[]) => values.filter(({ value }) => value >= 1).map(({ stat }) => stat);

/** Numbers that other parts of the game know by heart. */
const LEAST_ROWS: Record<CatalogueName, number> = {
  skills: 53,
  shopItems: 161,
  skins: 79,
  resources: 130,
  equipment: 175,
  monsters: 55,
  heroes: 10,
  challenges: 3,
  finalPassives: 10,
  statusEffects: 34,
  hpFlares: 14,
  profileFlares: 7,
  rankingFlares: 7,
  titles: 6,
  foodRecipes: 11,
  houseObjects: 19,
  houseLayouts: 3,
};

describe('all catalogues', () => {
  test.each(Object.keys(CatalogueKind) as CatalogueName[])('%s: enough rows, each with a name of its own', (name) => {
    const rows = catalogues[name];
    // Blank names are dropped first, or several blank rows would be reported as namesakes.
    const names = rows.map((row) => row.name).filter(Boolean);

    // A lower bound and not an exact count: rows may be added freely, but removing too many fails.
    expect(rows.length).toBeGreaterThanOrEqual(LEAST_ROWS[name]);
    // `indexOf` finds the first place of a name, so each later copy is reported: A, B, A gives A.
    expect(names.filter((text, index) => names.indexOf(text) !== index)).toEqual([]);
    // Only the row at index 0 may go without a name. Shop items are exempt and may have blank rows
    // anywhere.
    if (name !== 'shopItems') expect(rows.findIndex((row, number) => number > 0 && row.name === '')).toBe(-1);
  });

  test('signs exist, and no picture is like another in its folder', () => {
    // An ES module has no `require` of its own, so one is made here to load the JSON of the icon
    // package.
    const { icons } = createRequire(import.meta.url)('@iconify-json/game-icons/icons.json');
    const folders = { challenges, equipment, learnedSkills, resources, statusEffects };
    for (const [folder, rows] of Object.entries(folders)) {
      // Rows without a sign vanish here, as `flatMap` flattens the empty array away. They are
      // neither unknown nor duplicates.
      const signs = rows.flatMap(({ sign }) => sign ?? []);
      expect(
        signs.filter((sign) => !(sign in icons)),
        folder,
      ).toEqual([]);
      // Compared within one folder at a time, so a resource and a piece of equipment may share a
      // sign.
      expect(
        signs.filter((sign, index) => signs.indexOf(sign) !== index),
        folder,
      ).toEqual([]);
    }
  });
});

describe('resources', () => {
  test('that players must find have a monster that drops them', () => {
    // Loot of hidden monsters doesn't count, since a resource that only they drop would be out of
    // reach.
    const dropped = new Set(monsters.filter(({ hidden }) => !hidden).flatMap(({ loot }) => loot));
    const nowhere = resources.filter(({ name, hidden }) => !hidden && !dropped.has(name)).map(called);

    // These visible resources may lack a monster. Giving one of them to a visible monster means
    // taking it off this list.
    expect(nowhere).toEqual([
      "Elder's Tea (122)",
      "Chief's Biscuit (123)",
      'Lucky Clover (124)',
      'Paper Lantern (125)',
      'Dragon Badge (128)',
    ]);
  });

  test('known by their numbers are what others take them for', () => {
    const names = [110, 128, 129].map((number) => catalogues.resources[number]!.name);
    expect(names).toEqual(['Challenge Token', 'Dragon Badge', 'Summoner Stone']);
  });

  test('pay for the Armory Memory on each floor', () => {
    for (let floor = 1; floor <= 8; floor++) {
      // Food and hidden resources don't count as payment, nor does anything from number 128 on,
      // which leaves out the Dragon Badge (128) and the Summoner Stone (129).
      const payment = resources.filter((row) => row.floor === floor && !row.food && !row.hidden && row.number < 128);
      expect(payment.length, `floor ${floor}`).toBeGreaterThanOrEqual(2);
    }
  });
});

describe('equipment', () => {
  // Hidden pieces are left out of the checks on crafting, counts and stats, so they can't fill a
  // gap on a floor.
  const pieces = equipment.filter(({ source }) => source !== 'hidden');

  test('is crafted from what drops on its floor or below', () => {
    const faults = pieces
      .filter(({ source }) => source === 'craft')
      .flatMap((piece) => {
        // Has to come first: without it an empty recipe would yield no faults at all and pass.
        if (piece.recipe.length === 0) return [`${called(piece)} has no recipe`];
        return piece.recipe.flatMap(({ resource, amount }) => {
          const { name } = catalogues.resources[resource]!;
          // Recipes hold resource numbers while loot holds names, hence the detour through the
          // catalogue. A piece of floor 3 may need a drop of floor 1, but not one of floor 4.
          const found = monsters.some(
            ({ loot, floor, hidden }) => loot.includes(name) && floor <= piece.floor && !hidden,
          );
          if (!found) return [`${called(piece)} needs ${name}, which drops too late`];
          // Amounts from 1 to 20 pass, both ends included.
          return amount < 1 || amount > 20 ? [`${called(piece)} needs ${amount} ${name}`] : [];
        });
      });
    expect(faults).toEqual([]);
  });

  test('deals enough cards for the Armory Memory, and a piece for each slot', () => {
    // Least number of pieces for floors 1 to 8 in order: index 0 is floor 1, and the last 15 is
    // floor 8.
    const pairs = [8, 8, 8, 12, 12, 12, 15, 15];
    for (const [index, least] of pairs.entries()) {
      const here = pieces.filter(({ floor }) => floor === index + 1);
      expect(here.length, `floor ${index + 1}`).toBeGreaterThanOrEqual(least);
      expect(new Set(here.map(({ slot }) => slot)).size).toBe(Object.keys(SlotKind).length);
    }
  });

  test('keeps the numbers that others know by heart', () => {
    expect(catalogues.equipment[6]).toMatchObject({ floor: 1, slotKind: SlotKind.legs, source: EquipmentSource.craft });
    expect(equipment[5]!.recipe.every(({ resource }) => catalogues.resources[resource]!.floor === 1)).toBe(true);
    // The order matters: the numbers come in pairs, one pair for each floor from 1 to 6. So 63 and
    // 96 belong to floor 1, and 173 and 174 to floor 6.
    const rewards = [63, 96, 74, 107, 85, 118, 129, 151, 140, 162, 173, 174].map(
      (number) => catalogues.equipment[number]!,
    );
    // Maps the rewards to an expected list of equal length, so a failure shows at which position
    // the source differs.
    expect(rewards.map(({ source }) => source)).toEqual(rewards.map(() => EquipmentSource.challenge));
    expect(rewards.map(({ floor }) => floor)).toEqual([1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6]);
  });

  test('offers each stat, some at a price, and a set of one element with its weapon', () => {
    const offered = new Set(pieces.flatMap((piece) => idsIn(piece.stats[0]!)));
    const costly = pieces.filter((piece) => piece.stats[0]!.some(({ value }) => value < 0));
    // A set needs a weapon and at least four different slots of one element on one floor. Two
    // rings of the same slot would count once.
    const isSet = (floor: number, element: string) => {
      const set = pieces.filter((piece) => piece.floor === floor && piece.element === element);
      return set.some(({ slot }) => slot === 'weapon') && new Set(set.map(({ slot }) => slot)).size >= 4;
    };

    // Sorting with a comparison is needed, as the default order treats numbers as text and puts 10
    // before 9. `toSorted` leaves the shared `statIds` untouched.
    expect([...offered].sort((a, b) => a - b)).toEqual(statIds.toSorted((a, b) => a - b));
    expect(costly.length).toBeGreaterThan(0);
    expect(Object.keys(Element).some((element) => isSet(1, element))).toBe(true);
  });
});

describe('meals', () => {
  const recipes = catalogues.foodRecipes.slice(1);

  test('raise each stat, and four can be cooked on the first two floors', () => {
    const raised = new Set(recipes.flatMap(({ effects }) => idsIn(effects)));
    // Goes by the floors of the ingredients themselves and not by the tier written in the recipe.
    const early = recipes.filter(({ ingredients }) =>
      ingredients.every(({ resource }) => catalogues.resources[resource]!.floor <= 2),
    );

    expect([...raised].sort((a, b) => a - b)).toEqual(statIds.toSorted((a, b) => a - b));
    expect(early.length).toBeGreaterThanOrEqual(4);
  });

  test('that villagers rave about are on the menu when they do', () => {
    // A renamed dish yields `undefined` through `?.` and fails the comparison below instead of
    // throwing here.
    const tiers = ['Boiling Soup', 'Smoked Birdy Legs', 'Spicy Snake', 'Shimmering Steak'].map(
      (dish) => recipes.find(({ name }) => name === dish)?.tier,
    );
    expect(tiers).toEqual([1, 1, 1, 3]);
  });
});

describe('the shop', () => {
  test('sells at their numbers what others ask for', () => {
    for (const [kind, number] of Object.entries(ShopItem)) {
      // The enumeration gives both halves of the check: its value is the place in the shop, its
      // key the kind of item that must be there.
      expect(shopItems[number], kind).toMatchObject({
        kind: ShopItemTypes[kind as keyof typeof ShopItem],
        listed: true,
      });
      expect(shopItems[number]!.price).toBeGreaterThan(0);
    }
  });

  test('has each skin and hero that only Shards or badges can buy', () => {
    const sold = (kind: ShopItemTypes) => shopItems.filter((item) => item.kind === kind).map(({ target }) => target);
    const buyable = skins.filter(({ from }) => ['shop', 'limited', 'event', 'arena'].includes(from));
    const missing = buyable.filter(({ number }) => !sold(ShopItemTypes.skin).includes(number));
    const unsold = heroes.filter(({ number }) => !sold(ShopItemTypes.hero).includes(number));

    expect(missing.map(called)).toEqual([]);
    // Finn is the one hero expected to be missing from the shop. Selling him, or forgetting
    // another hero, fails this line.
    expect(unsold.map(called)).toEqual(['Finn the Brewer (12)']);
    // A badge price of 0 is not a price in badges, so such items are skipped before the cap of 100
    // is checked.
    const badges = shopItems.map(({ badgePrice }) => badgePrice).filter((price) => price > 0);
    expect(badges.every((price) => price <= 100)).toBe(true);
  });

  test('has a chest for everyday looks and one for each event, with eight frames', () => {
    // Event 0 marks the everyday chest. The next line fixes the order of the chests as well as
    // their number.
    const chests = shopItems.filter(({ kind }) => kind === ShopItemTypes.skinChest);
    expect(chests.map(({ event }) => event)).toEqual([0, 1, 2, 3, 4]);
    expect(chests.map(({ frames, frameImages }) => [frames.length, frameImages.length])).toEqual(
      chests.map(() => [8, 8]),
    );
  });
});

describe('looks', () => {
  test('belong to the paths that their numbers say', () => {
    // Takes skins 1 to 21. A skin that isn't free turns into 0, which appears nowhere in the
    // expected list and so fails.
    const paths = catalogues.skins.slice(1, 22).map(({ path, free }) => (free ? path : 0));
    expect(paths).toEqual([1, 2, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 9, 9, 10, 10, 11, 11, 12, 12]);
  });

  test('of the nine heroes of the arena are their own, one for each path', () => {
    const nine = heroes.slice(0, 9).map(({ number, skin }) => [catalogues.heroes[number]!.finalPath, skin]);
    // The skins of these heroes are numbers 70 to 78 in the order of the paths: path 1 wears 70,
    // path 9 wears 78.
    expect(nine).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9].map((path) => [path, 69 + path]));
  });

  test('of flares come at each 20 levels and play without a flash', () => {
    for (const flares of [hpFlares, profileFlares, rankingFlares]) {
      const levels = flares.filter(({ from }) => from === 'level').map(({ minLevel }) => minLevel);
      expect(levels).toEqual([1, 20, 40, 60, 80, 100]);
    }
    for (const flare of [...profileFlares, ...rankingFlares]) {
      // Frames count from 0, so a flare with 4 frames may use 0 to 3 in its sequence.
      expect(
        flare.sequence.every((frame) => frame < flare.frames),
        called(flare),
      ).toBe(true);
      expect([1, 2, 4, 5, 10], called(flare)).toContain(flare.sequence.length);
    }
  });
});

describe('houses', () => {
  const objects = catalogues.houseObjects;

  test('begin with the statues of the characters and something to place', () => {
    const statues = objects.slice(1, 11).map(({ obtainedVia, value }) => [obtainedVia, value]);
    const slots = Array.from({ length: 9 }, (_, slot) => [HouseObtainedVia.characterSlot, slot]);
    // Exactly two free objects are expected on the first floor, one for the floor and then one for
    // the wall. A third would fail, as would swapping them.
    const gifts = objects.filter(
      ({ obtainedVia, requiredFloor }) => obtainedVia === HouseObtainedVia.free && requiredFloor <= 1,
    );

    expect(statues).toEqual([...slots, [HouseObtainedVia.hidden, 9]]);
    expect(gifts.map(({ requiredTile }) => requiredTile)).toEqual([Tiles.free, Tiles.usableWall]);
  });

  test.each(catalogues.houseLayouts)(
    '$name has square cells, room for every object and no room for more than 255',
    (layout) => {
      // Unpacks the stored rows into a full grid: blocked everywhere, free within the free span,
      // and then the runs painted over it. Runs must come last, because they lie inside that span.
      const tiles = layout.rows.map(({ freeCount, freeStart, runs }) => {
        const row: Tiles[] = Array.from({ length: layout.columns }, (_, column) =>
          column >= freeStart && column < freeStart + freeCount ? Tiles.free : Tiles.blocked,
        );
        for (const { start, length, tile } of runs) row.fill(tile, start, start + length);
        return row;
      });
      // Tries each cell as the upper left corner. For a 2x2 object, cell 3 lies one row down and
      // one column right. Cells beyond the edge read as `undefined` and never match the tile, so
      // an object can't stick out.
      const fits = ({ footprintColumns, footprintRows, requiredTile }: (typeof objects)[number]) =>
        tiles.some((row, top) =>
          row.some((_, left) =>
            Array.from({ length: footprintColumns * footprintRows }, (__, cell) => cell).every(
              (cell) =>
                tiles[top + Math.floor(cell / footprintColumns)]?.[left + (cell % footprintColumns)] === requiredTile,
            ),
          ),
        );

      expect(layout.aspect).toBeCloseTo(layout.columns / layout.rows.length, 6);
      expect(tiles.every((row) => row.length === layout.columns)).toBe(true);
      // Each object is tried alone in an empty house; they needn't all fit at once.
      expect(objects.filter((object) => !fits(object)).map(({ name }) => name)).toEqual([]);
      // Counts floor and wall cells together, as both can hold objects.
      expect(tiles.flat().filter((tile) => tile !== Tiles.blocked).length).toBeLessThanOrEqual(255);
    },
  );

  test('come in three sizes of two kinds, the smallest first', () => {
    expect(catalogues.houseLayouts.map(({ size }) => size)).toEqual([0, 1, 2, 0, 1, 2]);
  });
});
