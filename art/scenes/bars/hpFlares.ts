/*
 * Draws the frames around health bars, one for each row of HP_FLARES. A row picks a metal, an
 * emblem and a trim; draw sets the trim along both rails, then lays rails, corners and the
 * emblem's plate over it. The outline follows, and the finished emblem goes on last.
 */
import { Bitmap, type Colour } from '../../bitmap.ts';
import type { Picture } from '../../picture.ts';
import { box, ellipse, fill, polygon, stroke } from '../brush.ts';
import { BLUE, EMBER, GOLD, GREEN, INK, type Ramp, RED, STONE, TEAL, VIOLET, WOOD } from '../palette.ts';
import { drawEmblem, type Emblem } from './emblems.ts';

const WIDTH = 125;
const HEIGHT = 32;
/** Between these edges the bar itself shows through. */
const BAR = { left: 25, top: 8, bottom: 24 };

/**
 * `away` is -1 on the upper rail and 1 on the lower, so one formula serves both.
 */
type Trim = (flare: Bitmap, x: number, rail: number, away: -1 | 1) => void;

/** What sits on the rails, told for a place, the rail's outer edge and the way out. */
const TRIMS = {
  none: () => {},
  // The rail covers one of the stud's two rows: at the top, rows 4 and 5 are painted and the rail
  // hides 5.
  studs: (flare, x, rail, away) => fill(flare, box(x, rail - (away < 0 ? 1 : 0), 2, 2), GOLD[4]!),
  leaves: (flare, x, rail, away) => {
    fill(flare, ellipse(x, rail + away, 3, 1.6), GREEN[2]!);
    fill(flare, box(x - 1, rail + away, 2, 1), GREEN[4]!);
  },
  spikes: (flare, x, rail, away) => fill(flare, polygon(x - 3, rail, x + 4, rail, x + 0.5, rail + away * 6), STONE[4]!),
  flames: (flare, x, rail, away) => {
    // Fire burns on the upper rail only.
    if (away > 0) return;
    fill(flare, polygon(x - 4, rail + 1, x + 5, rail + 1, x + 1, rail - 5), EMBER[2]!);
    fill(flare, polygon(x - 2, rail + 1, x + 3, rail + 1, x, rail - 2), EMBER[4]!);
  },
  runes: (flare, x, rail, away) =>
    fill(flare, polygon(x - 2, rail + away, x, rail - 1, x + 3, rail + away, x, rail + away * 4), TEAL[3]!),
  lights: (flare, x, rail, away) => {
    // Places are 9 apart, so the colours take turns: x = 37 gives 4, thus red, and 46 gives 5,
    // thus gold. Another step in draw would upset this.
    const colour = [RED[4]!, GOLD[3]!, TEAL[3]!, BLUE[4]!][Math.round(x / 9) % 4]!;
    fill(flare, ellipse(x, rail + away, 1.3), colour);
  },
  snow: (flare, x, rail, away) => {
    // Snow lies in heaps above; below, icicles hang down.
    if (away < 0) fill(flare, ellipse(x, rail, 5, 2), 0xfff7f7f7);
    else fill(flare, polygon(x - 2, rail, x + 2, rail, x, rail + 5), BLUE[4]!);
  },
  drops: (flare, x, rail, away) => fill(flare, ellipse(x, rail + away, 2.4, 1.4), BLUE[4]!),
} satisfies Record<string, Trim>;

interface HpFlare {
  metal: Ramp;
  emblem: Emblem;
  trim: keyof typeof TRIMS;
}

/** By flare number. Monsters wear 0 to 4 and 9 to 13: by floor, in the Grand Dungeon and at events. */
const HP_FLARES: HpFlare[] = [
  { metal: WOOD, emblem: 'wood', trim: 'none' },
  { metal: WOOD, emblem: 'leaf', trim: 'leaves' },
  { metal: STONE, emblem: 'shield', trim: 'studs' },
  { metal: RED, emblem: 'flame', trim: 'flames' },
  { metal: VIOLET, emblem: 'eye', trim: 'runes' },
  { metal: STONE, emblem: 'wings', trim: 'none' },
  { metal: GOLD, emblem: 'crown', trim: 'studs' },
  { metal: GREEN, emblem: 'emerald', trim: 'studs' },
  { metal: VIOLET, emblem: 'amethyst', trim: 'studs' },
  { metal: BLUE, emblem: 'shell', trim: 'drops' },
  { metal: EMBER, emblem: 'pumpkin', trim: 'none' },
  { metal: VIOLET, emblem: 'bat', trim: 'spikes' },
  { metal: BLUE, emblem: 'snowflake', trim: 'snow' },
  { metal: RED, emblem: 'present', trim: 'lights' },
  { metal: TEAL, emblem: 'diamond', trim: 'runes' },
  { metal: RED, emblem: 'dragon', trim: 'spikes' },
  { metal: BLUE, emblem: 'moon', trim: 'lights' },
  { metal: GREEN, emblem: 'blossom', trim: 'leaves' },
];

function draw({ metal, emblem, trim }: HpFlare): Bitmap {
  const flare = new Bitmap(WIDTH, HEIGHT);
  const [dark, main, light]: Colour[] = [metal[1]!, metal[2]!, metal[4]!];
  // Ten places, from 37 to 118, clear of the plate on the left and the corners on the right. The
  // trim comes first so that the rails cover its feet.
  for (let x = BAR.left + 12; x < WIDTH - 6; x += 9) {
    TRIMS[trim](flare, x, BAR.top - 3, -1);
    TRIMS[trim](flare, x, BAR.bottom + 2, 1);
  }
  // Each rail is 3 points thick. The upper one gets a light line on its outer edge, the lower one
  // a dark line.
  fill(flare, box(BAR.left - 4, BAR.top - 3, WIDTH - BAR.left + 2, 3), main!);
  fill(flare, box(BAR.left - 4, BAR.top - 3, WIDTH - BAR.left + 2, 1), light!);
  fill(flare, box(BAR.left - 4, BAR.bottom, WIDTH - BAR.left + 2, 3), main!);
  fill(flare, box(BAR.left - 4, BAR.bottom + 2, WIDTH - BAR.left + 2, 1), dark!);
  fill(flare, stroke(3, WIDTH - 3, BAR.top - 2, WIDTH - 3, BAR.bottom + 1), main!);
  fill(flare, polygon(WIDTH - 8, BAR.top - 3, WIDTH - 1, BAR.top - 3, WIDTH - 1, BAR.top + 4), light!);
  fill(flare, polygon(WIDTH - 8, BAR.bottom + 3, WIDTH - 1, BAR.bottom - 4, WIDTH - 1, BAR.bottom + 3), dark!);
  // The plate for the emblem.
  fill(flare, ellipse(13, 15.5, 13, 13.5), main!);
  // A little up and to the left of the other discs, so that the dark disc painted next leaves a
  // lit edge on that side.
  fill(flare, ellipse(12, 14.5, 11.4, 11.6), light!);
  fill(flare, ellipse(13, 15.5, 11, 11.4), dark!);
  fill(flare, ellipse(13, 15.5, 10, 10.4), INK);
  const framed = flare.outlined(INK);
  // Put on after the outline, as it brings its own. Its 21 points span columns 3 to 23 and so
  // centre on 13, like the plate.
  framed.draw(drawEmblem(emblem), 3, 5);
  return framed;
}

/**
 * A row's index becomes its file name, so inserting or moving rows renames the pictures. Painting
 * waits until draw is called.
 */
export const hpFlarePictures = (): Picture[] =>
  HP_FLARES.map((flare, number) => ({ name: `flaresHP/${number}.png`, draw: () => draw(flare) }));
