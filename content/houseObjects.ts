/*
 * Puts together everything that can stand or hang in a house: ten pedestals made by a loop and the
 * furniture from a table. Both use the same words for layer, place and flip, so a single step at
 * the end can translate them into the numbers, tiles and booleans that the catalogue needs. Blank
 * cells in those three columns stand for the usual case, a standing object on the floor that can
 * be flipped. Pedestals take numbers 1 to 10, so the furniture starts at 11.
 */
import { HouseObtainedVia, Tiles } from '../protocol/catalogues/records.ts';
import { type Cell, nameOf, readTable, text, whole } from './table.ts';

/** Carpets lie below everything, small things stand on top of it. */
const layers = { carpet: -1, standing: 0, onTop: 1 };

/**
 * Links the words in the table to the tiles of the house plans: an object for the wall needs
 * usable wall under its whole footprint, and one for the floor needs free cells. A new kind of
 * place needs a word here and a tile that the plans can draw.
 */
const places = { floor: Tiles.free, wall: Tiles.usableWall };
/**
 * Words instead of true and false keep the table readable. A cell has to say `fixed` to prevent
 * flipping, since `flips` is the fallback for a blank one.
 */
const flips = { flips: true, fixed: false };

/** "2x1": columns and rows of cells. */
const footprint: Cell<[columns: number, rows: number]> = (cell) => {
  // The anchors and single digits make the format strict: "2x1" passes, while "10x2", "2 x 1" and
  // a blank cell don't match.
  const parts = /^(\d)x(\d)$/.exec(cell);
  // Unlike the columns with a fallback, the size must be given for each object. A bad cell stops
  // the import and is quoted in the message.
  if (!parts) throw new Error(`"${cell}" is no size such as 2x1`);
  // Index 0 of a match holds the whole text, so the groups start at 1. Columns come first: "1x2"
  // is one cell wide and two high.
  return [Number(parts[1]), Number(parts[2])];
};

/**
 * `value` is the price in coins or Shards. Floors must be unlocked before an object is offered. Artists draw each object
 * by hand, in `art/scenes/house/`.
 */
const furniture = readTable(
  {
    name: text,
    via: nameOf(HouseObtainedVia),
    value: whole,
    floor: whole,
    layer: nameOf(layers, 'standing'),
    size: footprint,
    place: nameOf(places, 'floor'),
    flip: nameOf(flips, 'flips'),
    description: text,
  },
  `
number | name | via | value | floor | layer | size | place | flip | description
11 | Wobbly Stool | free | | 1 | | 1x1 | | | It came with the house. So did the wobble.
12 | Last Year's Calendar | free | | 1 | | 1x1 | wall | fixed | The Chief's birthday is marked on every page.
13 | Welcome Mat | money | 60 | 1 | carpet | 2x1 | | | Says "Welcome" on one side and "Again?" on the other.
14 | Straw Bed | money | 150 | 1 | | 2x1 | | | Formerly a scarecrow.
15 | Flower Pot | money | 40 | 1 | onTop | 1x1 | | | Talk to it. The Elder does.
16 | Table for One | money | 120 | 1 | | 1x1 | | | Seats two, if they like each other.
17 | Candle | money | 30 | 1 | onTop | 1x1 | | | Lit in Emberholt for whoever is still out.
18 | Bookshelf | money | 400 | 1 | | 1x2 | | | Half of the books are doors for mice.
19 | Portrait of Nobody | money | 250 | 1 | | 1x1 | wall | | A good likeness.
20 | Round Rug | money | 500 | 2 | carpet | 2x2 | | fixed | Hides a trapdoor in better houses.
21 | Fireplace | money | 2500 | 2 | | 2x2 | wall | | Eats three logs a night and complains about the fourth.
22 | Armchair | money | 900 | 2 | | 1x1 | | | Has swallowed eleven coins and a goblin.
23 | Cuckoo Clock | money | 1200 | 2 | | 1x1 | wall | fixed | The cuckoo works nights.
24 | Barrel of Something | money | 600 | 2 | | 1x1 | | | Nobody has asked what. It has started to answer.
25 | Cauldron | money | 4000 | 3 | | 1x1 | | | Previous owner: a hag. Barely used, except daily.
26 | Trophy Antlers | money | 6000 | 3 | | 1x1 | wall | | The stag is fine. He bought a new pair.
27 | Rack of Swords | money | 8000 | 3 | | 2x1 | wall | | For display, and for visitors who stay too long.
28 | Copper Bathtub | money | 90000 | 5 | | 2x1 | | | A genuine Thermae tub. The dwarf has been removed.
29 | Goldfish With Ambitions | money | 25000 | 4 | onTop | 1x1 | | | Wants to be a pike.
30 | Grandfather Clock | money | 40000 | 4 | | 1x2 | | fixed | It is not yours. It just moved in.
31 | Chess Table | money | 150000 | 5 | | 1x1 | | | The white knight has been missing since the fire.
32 | Steam Oven | money | 400000 | 6 | | 1x1 | | | Bakes bread in a minute, and walls in two.
33 | Travel Trunk | money | 15000 | 3 | | 2x1 | | | Packed. You never know.
34 | Shard Lamp | shards | 60 | 1 | onTop | 1x1 | | | Glows when somebody spends money.
35 | Four-Poster Bed | shards | 180 | 2 | | 2x2 | | | The posters disagree about the blanket.
36 | Indoor Fountain | shards | 220 | 3 | | 2x2 | | fixed | Bad for the floor, good for the mood.
37 | Stone Throne | shards | 260 | 5 | | 1x2 | | | Cold, hard and worth it.
38 | Mirror of the Portal | shards | 140 | 2 | | 1x2 | wall | fixed | Shows you as you were a second ago.
39 | Mud Puddle | drop | | 1 | carpet | 1x1 | | | It followed you home.
40 | Bogjaw's Oar | drop | | 1 | | 2x1 | wall | | With tooth marks.
41 | Runaway Broom, Asleep | drop | | 3 | | 1x2 | | | Please sweep quietly.
42 | Clockwork Mouse | drop | | 6 | onTop | 1x1 | | | Ticks, squeaks, files reports.
43 | Judge's Pillow | drop | | 6 | onTop | 1x1 | | | Cases were slept on.
44 | Dragon Egg, Probably Not | drop | | 8 | | 1x1 | | | It is warm, it moves, and it came with a receipt.
45 | Pumpkin Lantern | unobtainable | | 1 | onTop | 1x1 | | | From a Halloween that got out of hand.
46 | Small Fir Tree | unobtainable | | 1 | | 1x2 | | fixed | Loses its needles, never its spirit.
47 | Bowl of Painted Eggs | unobtainable | | 1 | onTop | 1x1 | | | One of them is real. Guess.
48 | Beach Chair | unobtainable | | 1 | | 1x1 | | | Still has sand in it. So have you.
49 | Founder's Plaque | unobtainable | | 1 | | 1x1 | wall | fixed | "I was here before it was warm."
50 | Banner of Emberholt | unobtainable | | 1 | | 1x2 | wall | fixed | An ember on red cloth. Wash separately.
`,
);

/** Objects 1 to 9 are the statues of the account's characters; a tenth one has no character to show. */
const statues = Array.from({ length: 10 }, (_, slot) => ({
  number: slot + 1,
  name: `Pedestal ${slot + 1}`,
  via: slot < 9 ? ('characterSlot' as const) : ('hidden' as const),
  value: slot,
  floor: 1,
  layer: 'standing' as const,
  size: [1, 1] as [number, number],
  place: 'floor' as const,
  flip: 'flips' as const,
  description: 'Whoever stands here is at home.',
}));

/**
 * Pedestals come first, so the list runs from 1 to 50 in order. The spread leaves `place` and
 * `flip` as words beside the new `requiredTile` and `flippable`, whereas `layer` is overwritten by
 * its number and must therefore follow the spread. The Welcome Mat, a carpet with blank place and
 * flip, ends up with layer -1, `Tiles.free` and true; the Cuckoo Clock with 0, `Tiles.usableWall`
 * and false.
 */
export const houseObjects = [...statues, ...furniture].map((row) => ({
  ...row,
  layer: layers[row.layer],
  requiredTile: places[row.place],
  flippable: flips[row.flip],
}));
