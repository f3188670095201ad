/*
 * Describes the decorative flares as text tables and turns them into typed rows at import. One
 * table covers the frames of HP bars and two cover animated flares for profile cards and ranking
 * rows. All three share one set of column readers, and the animated ones add four columns for
 * timing. Those two tables also pass through a last step that bundles the timing columns into an
 * `animation` object. Each table numbers its rows from 0, so the same number means a different
 * flare in each of them.
 */
import { type Cell, listOf, nameOf, readTable, text, whole } from './table.ts';

/** How players get a flare. Monsters wear theirs on some floors and at events. */
const flareSources = {
  level: 'Comes with its level.',
  shop: 'Sold for Shards.',
  limited: 'Sold for Shards, for a while.',
  monsters: 'Worn by monsters only.',
} as const;

/**
 * Keys match the table headings, and each value is the reader for the cells below that heading. A
 * row keeps the key from `flareSources`, such as `level`, and not its sentence, which is why
 * filters can compare `from` with plain words. A new source has to be added to `flareSources`
 * before a row can use it.
 */
const columns = { name: text, from: nameOf(flareSources), minLevel: whole, description: text };

/** Around the HP bar in fights. */
export const hpFlares = readTable(
  columns,
  `
number | name | from | minLevel | description
0 | Plain Wood | level | 1 | Holds your HP. Mostly.
1 | Overgrown Wood | monsters | 1 | Moss is a sign of experience.
2 | Studded Iron | monsters | 1 | From the lower floors' own forge.
3 | Dungeon Flame | monsters | 1 | Warms the monster, not you.
4 | Old Gods' Eye | monsters | 1 | It saw that.
5 | Silver Wings | level | 20 | Lighter than it looks.
6 | Golden Crown | level | 40 | For HP of noble birth.
7 | Emerald Frame | level | 60 | Envy of the whole party.
8 | Amethyst Frame | level | 80 | Said to keep a clear head. Not said by whom.
9 | Seashell | shop | 1 | You can hear the sea, and somebody drowning.
10 | Pumpkin | monsters | 1 | Hollow, grinning, slightly moldy.
11 | Bat Spikes | monsters | 1 | Hangs upside down when nobody is looking.
12 | Frost | monsters | 1 | Please do not lick.
13 | Festive Lights | monsters | 1 | Untangled only once a year.
14 | Diamond Frame | level | 100 | Unbreakable. The rest is up to you.
15 | Dragon's Grip | shop | 1 | Claws included.
16 | Moonlit Frame | shop | 1 | Best worn at one o'clock.
17 | Spring Garland | limited | 1 | Water daily, also with tears.
`,
);

/**
 * Tables hold whole percents and the rows hold fractions: 60 in a cell becomes 0.6, and 100
 * becomes 1 for a flare that moves during the whole loop.
 */
const percent: Cell<number> = (cell) => whole(cell) / 100;

/**
 * Frames play in their sequence during the active part of a loop; then the first one rests. A sequence has 1, 2, 4, 5
 * or 10 steps: others would flash the first frame at the end.
 */
const animated = { ...columns, frames: whole, sequence: listOf(whole), ms: whole, active: percent };
/**
 * Just the four columns that `withAnimation` reads. A column renamed or retyped in `animated` then
 * fails the type check at both `.map(withAnimation)` calls.
 */
type AnimatedRow = { frames: number; sequence: number[]; ms: number; active: number };

/**
 * Being generic in the row keeps the type of the other columns, so name, source and level survive
 * the step. The flat columns stay next to the `animation` object, and `frameSequence` is the same
 * array as `sequence`, so changing one changes both. Restless Waves has 4 frames but 5 steps, 0,
 * 1, 2, 3, 2: the count tells how many pictures there are, not how long the sequence is.
 */
const withAnimation = <R extends AnimatedRow>(row: R) => ({
  ...row,
  animation: {
    frameCount: row.frames,
    frameSequence: row.sequence,
    durationMs: row.ms,
    activeFraction: row.active,
    frameImages: [],
  },
});

/** Around the profile card. */
export const profileFlares = readTable(
  animated,
  `
number | name | from | minLevel | description | frames | sequence | ms | active
0 | Carved Wood | level | 1 | The Chief carved it himself. Be polite. | 1 | 0 | 1000 | 100
1 | Silver Wings | level | 20 | They flap when you are proud. | 4 | 0, 1, 2, 3 | 1600 | 100
2 | Golden Points | level | 40 | It glitters, so it must be gold. | 4 | 0, 1, 2, 3 | 2400 | 50
3 | Emerald Leaves | level | 60 | Evergreen, like your debts at the Armory. | 4 | 0, 1, 2, 3 | 2000 | 100
4 | Amethyst Crystals | level | 80 | Growing slowly. Don't wait for it. | 4 | 0, 1, 2, 3 | 2400 | 60
5 | Diamond Rays | level | 100 | Visible from the next village. | 4 | 0, 1, 2, 3 | 1200 | 100
6 | Wreath of Flames | shop | 1 | Keep paper profiles away. | 4 | 0, 1, 2, 3 | 800 | 100
7 | Restless Waves | shop | 1 | High tide whenever you log in. | 4 | 0, 1, 2, 3, 2 | 1800 | 100
8 | Blossom Frame | limited | 1 | The bees come at no extra charge. | 4 | 0, 1, 2, 3 | 2800 | 100
9 | Dragon Horns | shop | 1 | The dragon has spare ones. | 4 | 0, 1, 2, 3 | 1600 | 40
10 | Night Sky | shop | 1 | Each star has a name. One of them is Gerald. | 4 | 0, 1, 2, 3 | 2400 | 100
11 | First Snow | limited | 1 | Never melts. Never gets shoveled, either. | 4 | 0, 1, 2, 3 | 3000 | 70
`,
).map(withAnimation);

/** Behind the row on ranking boards and player lists. */
export const rankingFlares = readTable(
  animated,
  `
number | name | from | minLevel | description | frames | sequence | ms | active
0 | Plain Board | level | 1 | Your name, on wood. A start. | 1 | 0 | 1000 | 100
1 | Silver Feathers | level | 20 | For those who climb. | 4 | 0, 1, 2, 3 | 1600 | 100
2 | Golden Points | level | 40 | Sharp on both ends of the list. | 4 | 0, 1, 2, 3 | 2400 | 50
3 | Emerald Leaves | level | 60 | Somebody turned over a new one. | 4 | 0, 1, 2, 3 | 2000 | 100
4 | Amethyst Crystals | level | 80 | Makes the row above you nervous. | 4 | 0, 1, 2, 3 | 2400 | 60
5 | Diamond Rays | level | 100 | The others may look, with protection. | 4 | 0, 1, 2, 3 | 1200 | 100
6 | Burning Row | shop | 1 | On a hot streak. | 4 | 0, 1, 2, 3 | 800 | 100
7 | Rolling Waves | shop | 1 | Up and down, like your rank. | 4 | 0, 1, 2, 3, 2 | 1800 | 100
8 | Garland | limited | 1 | Finishing last never looked so fresh. | 4 | 0, 1, 2, 3 | 2800 | 100
9 | Dragon Horns | shop | 1 | Gores whoever overtakes. | 4 | 0, 1, 2, 3 | 1600 | 40
10 | Shooting Stars | shop | 1 | One wish for each place gained. | 4 | 0, 1, 2, 3 | 2400 | 100
11 | Icicles | limited | 1 | Cold revenge, in row form. | 4 | 0, 1, 2, 3 | 3000 | 70
`,
).map(withAnimation);
