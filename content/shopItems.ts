/*
 * Builds the shop's list of items while the module loads, so a bad row stops the import with an
 * error. Two text tables are parsed first, then `shopItems` is filled with one shared blank
 * record, and both tables write into it through `put`, the number being the index. Names in the
 * `sells` column are resolved to numbers in the catalogues of skins, heroes, flares and resources.
 * `shopSales` is derived separately from the first table, because the length of a sale has no
 * place in the item record.
 */
import { Events, type ShopItemRecord, ShopItemTypes } from '../protocol/catalogues/records.ts';
import { MAX_RESOURCE } from '../rules/numbers.ts';
import { hpFlares, profileFlares, rankingFlares } from './flares.ts';
import { heroes } from './heroes.ts';
import { resources } from './resources.ts';
import { skins } from './skins.ts';
import { nameOf, readTable, text, whole } from './table.ts';

/**
 * The keys are the words that the `offer` column accepts, and the values are spread straight into
 * the record, so their fields must keep the names used in `ShopItemRecord`. An empty cell counts
 * as `always`; `limited` items are still listed, as with item 58, while `notListed` ones such as
 * item 52 keep their number and record.
 */
const offers = {
  always: { listed: true, limitedEdition: false },
  limited: { listed: true, limitedEdition: true },
  notListed: { listed: false, limitedEdition: false },
};

/**
 * What the shop sells for Shards, and the arena's merchant for Dragon Badges. Sales begin anew each week; `saleHours` is
 * how long one goes on.
 */
const rows = readTable(
  {
    kind: nameOf(ShopItemTypes),
    sells: text,
    price: whole,
    sale: whole,
    saleHours: whole,
    badges: whole,
    offer: nameOf(offers, 'always'),
    units: whole,
  },
  `
number | kind | sells | price | sale | saleHours | badges | offer | units
# Extras
1 | masteryReset | | 250 | | | | |
2 | eqSet | | 150 | | | | |
3 | beastMaster | | 600 | | | | |
4 | nameChange | | 200 | | | | |
# Skins
5 | skin | Card Sharp | 400 | 250 | 168 | | |
6 | skin | Retired Gladiator | 400 | 300 | 108 | | |
7 | skin | Weather Witch | 400 | | | | |
8 | skin | Falconer | 400 | 200 | 60 | | |
9 | skin | Masked Count | 400 | | | | |
10 | skin | Bear Brother | 400 | | | | |
11 | skin | Harbor Master | 400 | | | | |
12 | skin | Beekeeper | 400 | 150 | 12 | | |
13 | skin | Night Librarian | 400 | | | | |
14 | skin | Drunken Master | 400 | | | | |
15 | skin | One-Man Band | 400 | | | | |
16 | skin | Iron Maid | 400 | | | | notListed |
17 | skin | Pumpkin Knight | 500 | | | | |
18 | skin | Black Cat | 500 | | | | |
19 | skin | Candle Witch | 500 | | | | |
20 | skin | Winter Grandfather | 500 | | | | |
21 | skin | Reindeer Runner | 500 | | | | |
22 | skin | Snow Sculptor | 500 | | | | |
23 | skin | Egg Painter | 500 | | | | |
24 | skin | Rabbit Rascal | 500 | | | | |
25 | skin | Hatchling Monk | 500 | | | | |
26 | skin | Life Guard | 500 | | | | |
27 | skin | Sand King | 500 | | | | |
28 | skin | Ghost of the Reef | 500 | | | | |
29 | skin | Dragon Hunter | | | | 40 | |
30 | skin | Dragon's Shadow | | | | 40 | |
31 | skin | Dragonblood | | | | 40 | |
32 | skin | Dragongate Warden | | | | 50 | |
33 | skin | Dragon Gardener | | | | 50 | |
34 | skin | Dragon Reviver | | | | 60 | |
35 | skin | Dragon Dancer | | | | 60 | |
36 | skin | Dragon Caller | | | | 80 | |
37 | skin | Dragon Rider | | | | 100 | |
38 | skin | First Adventurer | 700 | | | | limited |
39 | skin | Emberguard | 700 | | | | limited |
40 | skin | Portal Walker | 700 | | | | limited |
# Heroes
41 | hero | Sylva | 500 | | | | |
42 | hero | Nix | 500 | | | | |
43 | hero | Bram Redhand | 500 | | | | |
44 | hero | Dame Gerda | 500 | | | | |
45 | hero | Old Hazel | 500 | | | | |
46 | hero | Mordecai Finch | 500 | | | | |
47 | hero | Brother Tam | 500 | | | | |
48 | hero | Lira Quickstring | 500 | | | | |
49 | hero | Ser Aldous | 500 | | | | |
50 | hero | The Masked Count | 500 | | | | |
51 | hero | Ottoline | 500 | | | | |
# Flares
52 | flareHP | Seashell | 180 | | | | notListed |
53 | flareHP | Dragon's Grip | 180 | | | | |
54 | flareHP | Moonlit Frame | 180 | | | | |
55 | flareHP | Spring Garland | 180 | | | | limited |
56 | flareProfile | Wreath of Flames | 240 | | | | |
57 | flareProfile | Restless Waves | 240 | | | | |
58 | flareProfile | Blossom Frame | 240 | | | | limited |
59 | flareProfile | Dragon Horns | 240 | | | | |
60 | flareProfile | Night Sky | 240 | | | | |
61 | flareProfile | First Snow | 240 | | | | limited |
62 | flareRanking | Burning Row | 200 | | | | |
63 | flareRanking | Rolling Waves | 200 | | | | |
64 | flareRanking | Garland | 200 | | | | limited |
65 | flareRanking | Dragon Horns | 200 | | | | |
66 | flareRanking | Shooting Stars | 200 | | | | |
67 | flareRanking | Icicles | 200 | | | | limited |
# Resources
73 | resource | Summoner Stone | 60 | | | | | 1
74 | resource | Summoner Stone | 250 | | | | | 5
75 | resource | Fresh Egg | 40 | | | | | 10
76 | resource | Truffle | 80 | | | | | 10
# For the account
159 | characterSlot | | 400 | | | | |
160 | houseExpansion | | 300 | | | | |
`,
);

/** Chests hold the skins that name them: the ordinary one those "in the chest", the others those of their event. */
const chests = readTable(
  { event: nameOf(Events, 'none'), price: whole, name: text, description: text },
  `
number | event | price | name | description
68 | | 300 | Adventurer's Chest | Somebody left it behind, with everything in it. One look is yours.
69 | halloween | 350 | Coffin of Costumes | Knock first. Then open it, and take whatever fits.
70 | christmas | 350 | Snowed-In Present | The label reads "To whom it may concern".
71 | easter | 350 | Suspicious Nest | Too large for a hen, too colorful for a roc.
72 | summer | 350 | Washed-Up Trunk | Full of sand, salt and somebody's holiday.
`,
);

/**
 * Each chest gets this many image paths, with frames counted from 0 to 7.
 */
const CHEST_FRAMES = 8;
/** Rows up to the last number that the game knows by heart; the gaps wait for new offers. */
const LAST_ITEM = 160;

/**
 * Where each kind looks up the name in its `sells` column. A kind without an entry here, such as
 * `nameChange`, gets target 0 and its `sells` cell is never checked, so a new kind that sells
 * something by name needs its catalogue added.
 */
const shelves: Partial<Record<keyof typeof ShopItemTypes, { number: number; name: string }[]>> = {
  skin: skins,
  hero: heroes,
  flareHP: hpFlares,
  flareProfile: profileFlares,
  flareRanking: rankingFlares,
  resource: resources,
};

/**
 * Finds the number of the goods by exact name, within the catalogue of the row's own kind only.
 * That is why "Dragon Horns" can be sold both as item 59 and as item 65: one is sought among the
 * profile flares, the other among the ranking flares. A misspelled name throws instead of yielding
 * a wrong target.
 */
const targetOf = ({ number, kind, sells }: (typeof rows)[number]): number => {
  const shelf = shelves[kind];
  if (!shelf) return 0;
  const goods = shelf.find(({ name }) => name === sells);
  if (!goods) throw new Error(`Shop item ${number} sells "${sells}", which is no ${kind}`);
  return goods.number;
};

/**
 * Serves both as the filler for unused numbers and as the defaults for every real item. All gaps,
 * such as 0 and 77 to 158, hold this very object, so changing it in place would change them all;
 * put a new record at the index instead.
 */
const nothing: ShopItemRecord = {
  kind: ShopItemTypes.notValid,
  listed: false,
  target: 0,
  price: 0,
  salePrice: 0,
  saleEnd: 0,
  badgePrice: 0,
  limitedEdition: false,
  order: 0,
  event: Events.none,
  units: 0,
  maxUnits: 0,
  name: '',
  description: '',
  frames: [],
  frameImages: [],
};

/** All items by their numbers, from 0. The server says when their sales end. */
export const shopItems: ShopItemRecord[] = Array.from({ length: LAST_ITEM + 1 }, () => nothing);

/** Both tables share the numbers. */
const put = (number: number, item: Partial<ShopItemRecord>): void => {
  // A number is free as long as its place still holds the `nothing` object itself. The comparison
  // is by identity, so even an item with the same contents as `nothing` would count as taken.
  if ((shopItems[number] ?? nothing) !== nothing) throw new Error(`Two shop items have the number ${number}`);
  // The spread makes a new object for each item, but a shallow one: items that bring no `frames`
  // of their own share the empty arrays of `nothing`.
  shopItems[number] = { ...nothing, ...item };
};

for (const row of rows) {
  // Fields left out here keep their defaults, so `saleEnd` starts at 0 even for items with a sale
  // price. Item 5, for example, gets price 400, sale price 250 and order 5, while item 29, at 40
  // badges, gets order 0. Only rows with units, like item 75 with 10, get a maximum other than 0.
  put(row.number, {
    ...offers[row.offer],
    kind: ShopItemTypes[row.kind],
    target: targetOf(row),
    price: row.price,
    salePrice: row.sale,
    badgePrice: row.badges,
    // The newest come first, and last what the arena sells.
    order: row.badges > 0 ? 0 : row.number,
    units: row.units,
    maxUnits: row.units > 0 ? MAX_RESOURCE : 0,
  });
}

chests.forEach(({ number, event, price, name, description }, index) => {
  // Image names follow the chest's place in the table, not its number: 68 comes first and uses
  // `shopItems/1.0.png` to `shopItems/1.7.png`, 72 uses `shopItems/5.0.png` onward. Moving a row
  // or inserting one in between therefore shifts the pictures of those after it.
  const frames = Array.from({ length: CHEST_FRAMES }, (_, frame) => `shopItems/${index + 1}.${frame}.png`);
  put(number, {
    ...offers.always,
    kind: ShopItemTypes.skinChest,
    price,
    order: number,
    event: Events[event],
    name,
    description,
    frames,
    frameImages: frames.map(() => undefined),
  });
});

/** The sales, with the hours that each goes on. */
export const shopSales = rows
  .filter(({ sale }) => sale > 0)
  .map(({ number, saleHours }) => ({ item: number, saleHours }));
