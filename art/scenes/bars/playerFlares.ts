/*
 * Draws the animated frames around the profile card and the ranking row. A design gives metal,
 * emblem and trim; a format gives the measures. For each frame number, spots places the growths
 * with their momentary turn, drawFrame paints them and lays the rails over them, and profileFlare
 * or rankingFlare adds its own ornaments and the outline. Nothing is kept between frames: a
 * picture depends only on design, format and phase.
 */
import { profileFlares, rankingFlares } from '../../../content/flares.ts';
import { Bitmap, CLEAR, type Colour } from '../../bitmap.ts';
import type { Picture } from '../../picture.ts';
import { box, ellipse, fill, polygon, stroke } from '../brush.ts';
import { BLUE, EMBER, GOLD, GREEN, INK, PLASTER, type Ramp, RED, STONE, TEAL, VIOLET, WOOD } from '../palette.ts';
import { drawEmblem, type Emblem } from './emblems.ts';

const WHITE: Colour = 0xfff7f7f7;

/** The picture's size, and the edges of the card or row that must stay readable inside. */
interface Format {
  folder: string;
  width: number;
  height: number;
  /**
   * Left and top are the first column and row inside, right and bottom the first ones past it. The
   * inside is therefore right - left wide.
   */
  left: number;
  top: number;
  right: number;
  bottom: number;
  /**
   * Thickness of the rail, which lies wholly outside those edges.
   */
  rail: number;
  /** How large things grow on it, and how far apart. */
  growth: number;
  /**
   * The wanted distance; spots stretches or shrinks it so that a whole number fits each side.
   */
  gap: number;
}

const PROFILE: Format = {
  folder: 'flaresProfile',
  width: 135,
  height: 237,
  left: 14,
  top: 37,
  right: 121,
  bottom: 217,
  rail: 4,
  growth: 1.1,
  gap: 11,
};
const RANKING: Format = {
  folder: 'flaresRanking',
  width: 135,
  height: 34,
  left: 4,
  top: 5,
  right: 131,
  bottom: 29,
  rail: 2,
  growth: 0.6,
  gap: 9,
};

/** A place on the frame where something grows. */
interface Spot {
  /**
   * May be a fraction; only trims that need whole points round it.
   */
  x: number;
  y: number;
  /** Which way is out. */
  outX: number;
  /**
   * With outX a unit step along one axis: (0, -1) on the upper side, (1, 0) on the right.
   */
  outY: number;
  /** What grows is largest at the corners. */
  size: number;
  /** How far its own motion has come, from 0 to 1. */
  turn: number;
}

/**
 * Trims may paint inwards as well, since drawFrame clears the inside and covers the rails
 * afterwards.
 */
type Trim = (flare: Bitmap, spot: Spot) => void;

/**
 * Runs from -1 to 1 and is the same at turn 0 and 1, so the motion loops without a jump.
 */
const swing = (turn: number) => Math.sin(turn * 2 * Math.PI);

/** A point that is reached by going outwards from a spot, and sideways along the frame. */
const off = ({ x, y, outX, outY, size }: Spot, out: number, along = 0) =>
  [x + (outX * out - outY * along) * size, y + (outY * out + outX * along) * size] as const;

/** What grows on the frame. Each is drawn for one spot and moves with its turn. */
const TRIMS = {
  none: () => {},
  feathers: (flare, spot) => {
    // Only the outer corner and the quill's end take the lift; the root stays still on the frame.
    const lift = swing(spot.turn) * 0.8;
    fill(
      flare,
      polygon(...off(spot, -2, -3), ...off(spot, 3, -2), ...off(spot, 8, 3 + lift), ...off(spot, -2, 4)),
      STONE[5]!,
    );
    fill(flare, stroke(1, ...off(spot, 0, 2), ...off(spot, 6, 3 + lift)), STONE[3]!);
  },
  points: (flare, spot) => {
    fill(flare, polygon(...off(spot, -2, -4), ...off(spot, 7, 0), ...off(spot, -2, 5)), GOLD[2]!);
    fill(flare, polygon(...off(spot, -2, -4), ...off(spot, 7, 0), ...off(spot, -2, 0)), GOLD[3]!);
    // A glint at the tip for one quarter of the cycle. As neighbours are a quarter apart, it seems
    // to wander along the frame.
    if (spot.turn < 0.25) fill(flare, ellipse(...off(spot, 6), 1), WHITE);
  },
  leaves: (flare, spot) => {
    // Moves the tip sideways by up to 1.2, before scaling by size; root and belly keep their
    // place.
    const sway = swing(spot.turn) * 1.2;
    fill(flare, polygon(...off(spot, -1), ...off(spot, 3, -3), ...off(spot, 8, sway), ...off(spot, 4, 3)), GREEN[2]!);
    fill(flare, stroke(1, ...off(spot, 0), ...off(spot, 6, sway)), GREEN[4]!);
  },
  crystals: (flare, spot) => {
    // Raises each ramp index by one while lit, so all faces brighten together and keep their
    // contrast.
    const lit = spot.turn < 0.25 ? 1 : 0;
    fill(flare, polygon(...off(spot, -1, 0), ...off(spot, 5, 4), ...off(spot, -1, 6)), VIOLET[1 + lit]!);
    fill(
      flare,
      polygon(...off(spot, -1, -3), ...off(spot, 6, -2), ...off(spot, 9, 0), ...off(spot, -1, 3)),
      VIOLET[2 + lit]!,
    );
    fill(flare, stroke(1, ...off(spot, 0, -2), ...off(spot, 6, -1)), VIOLET[3 + lit]!);
  },
  rays: (flare, spot) => {
    // Between 4 and 8, before scaling by size.
    const length = 6 + 2 * swing(spot.turn);
    fill(flare, polygon(...off(spot, -1, -2), ...off(spot, length, 0), ...off(spot, -1, 3)), TEAL[2]!);
    fill(flare, stroke(1, ...off(spot, 0), ...off(spot, length - 1)), TEAL[4]!);
  },
  flames: (flare, spot) => {
    // Fire rises wherever it burns.
    const { x, y, size } = spot;
    // Between 6 and 12 times the size. Plain coordinates replace off here, so flames at the sides
    // and below point upwards too.
    const height = (9 + 3 * swing(spot.turn)) * size;
    // The lean runs 0.3 of a cycle ahead of the height, so the tip circles instead of moving on
    // one line.
    const [half, lean] = [4 * size, swing(spot.turn + 0.3) * 2];
    fill(flare, polygon(x - half, y + 3, x + half + 1, y + 3, x + lean, y - height), EMBER[1]!);
    fill(flare, polygon(x - half * 0.6, y + 3, x + half * 0.6 + 1, y + 3, x + lean / 2, y - height * 0.5), EMBER[3]!);
  },
  waves: (flare, spot) => {
    // Shifts the crest along the frame while the foot stays, and the foam line moves with it.
    const slide = swing(spot.turn) * 1.5;
    fill(
      flare,
      polygon(...off(spot, -2, -5), ...off(spot, 5, -1 + slide), ...off(spot, 6, 4 + slide), ...off(spot, -2, 5)),
      BLUE[3]!,
    );
    fill(flare, stroke(1.6, ...off(spot, 4, -1 + slide), ...off(spot, 6, 3 + slide)), WHITE);
  },
  blossoms: (flare, spot) => {
    // The leaf goes first and is partly covered by the flower.
    fill(flare, polygon(...off(spot, -1, -3), ...off(spot, 3, -6), ...off(spot, 3, 1)), GREEN[3]!);
    // Wide for half the cycle, then narrower; the centre keeps its size.
    fill(flare, ellipse(...off(spot, 3, 1), (spot.turn < 0.5 ? 4 : 3.3) * spot.size), 0xffffb3d0);
    fill(flare, ellipse(...off(spot, 3, 1), 1.3 * spot.size), GOLD[3]!);
  },
  horns: (flare, spot) => {
    fill(
      flare,
      polygon(...off(spot, -1, -4), ...off(spot, 5, -1), ...off(spot, 8, 4), ...off(spot, -1, 4)),
      PLASTER[3]!,
    );
    // The lit upper part shares three corners with the horn below it, so both must be changed
    // together.
    fill(
      flare,
      polygon(...off(spot, -1, -4), ...off(spot, 5, -1), ...off(spot, 8, 4), ...off(spot, -1, -1)),
      PLASTER[4]!,
    );
    if (spot.turn < 0.25) fill(flare, ellipse(...off(spot, 8, 4), 1), EMBER[3]!);
  },
  stars: (flare, spot) => {
    // At size 1 the arms are 4, 3 and then 2 points long, so the star flares up and fades.
    const reach = Math.round((spot.turn < 0.25 ? 4 : spot.turn < 0.5 ? 3 : 1.5) * spot.size);
    // Both arms are one point thick and must cross on the same whole point.
    const [x, y] = off(spot, 5).map(Math.round) as [number, number];
    fill(flare, box(x - reach, y, reach * 2 + 1, 1), GOLD[4]!);
    fill(flare, box(x, y - reach, 1, reach * 2 + 1), GOLD[4]!);
  },
  snow: (flare, spot) => {
    // Snow lies on top, and icicles hang below.
    const { x, y, outY, size } = spot;
    // Only the upper side has a negative outY. The left and right sides have 0 and get icicles,
    // like the lower one.
    if (outY < 0) fill(flare, ellipse(x, y, 7 * size, 3 * size), WHITE);
    else
      fill(flare, polygon(x - 3 * size, y, x + 3 * size + 1, y, x, y + 10 * size), spot.turn < 0.25 ? WHITE : BLUE[4]!);
  },
} satisfies Record<string, Trim>;

/**
 * One design serves both formats, though the ranking's row shows no emblem.
 */
interface PlayerFlare {
  metal: Ramp;
  emblem: Emblem;
  trim: keyof typeof TRIMS;
}

/** By flare number, the same for the profile's card and the ranking's row. */
const PLAYER_FLARES: PlayerFlare[] = [
  { metal: WOOD, emblem: 'wood', trim: 'none' },
  { metal: STONE, emblem: 'wings', trim: 'feathers' },
  { metal: GOLD, emblem: 'crown', trim: 'points' },
  { metal: GREEN, emblem: 'emerald', trim: 'leaves' },
  { metal: VIOLET, emblem: 'amethyst', trim: 'crystals' },
  { metal: TEAL, emblem: 'diamond', trim: 'rays' },
  { metal: RED, emblem: 'flame', trim: 'flames' },
  { metal: BLUE, emblem: 'wave', trim: 'waves' },
  { metal: WOOD, emblem: 'blossom', trim: 'blossoms' },
  { metal: RED, emblem: 'dragon', trim: 'horns' },
  { metal: BLUE, emblem: 'moon', trim: 'stars' },
  { metal: STONE, emblem: 'snowflake', trim: 'snow' },
];

/** Spots along all four sides, each a little later in its motion than the one before. */
function spots(format: Format, phase: number): Spot[] {
  const { left, top, right, bottom, rail, growth, gap } = format;
  const found: Spot[] = [];
  // Adds the spots of one side, from start to end; all sides share `found`, so the count runs on
  // around the corners.
  const side = (fromX: number, fromY: number, toX: number, toY: number, outX: number, outY: number) => {
    // The profile's upper side is 114 long with a gap of 11, which gives 10 spots. Even a very
    // short side gets one.
    const count = Math.max(1, Math.round(Math.hypot(toX - fromX, toY - fromY) / gap));
    for (let i = 0; i < count; i++) {
      // The middle of each equal piece, so no spot falls on a corner, where two sides would both
      // claim it.
      const part = (i + 0.5) / count;
      // The factor grows from 0.3 in the middle of a side towards 1.1 at its ends; the exponent
      // keeps the middle stretch low.
      const size = growth * (0.3 + 0.8 * (2 * Math.abs(part - 0.5)) ** 1.6);
      // Each spot is a quarter ahead of the last. The remainder of a negative number is negative:
      // spot 0 at phase 0.25 gives -0.25, and adding 1 brings it to 0.75.
      const turn = (((found.length * 0.25 - phase) % 1) + 1) % 1;
      found.push({ x: fromX + (toX - fromX) * part, y: fromY + (toY - fromY) * part, outX, outY, size, turn });
    }
  };
  // The outermost rows and columns of the rails. The -1 is needed because right and bottom already
  // lie one past the inside.
  const [west, north, east, south] = [left - rail, top - rail, right + rail - 1, bottom + rail - 1];
  // Clockwise from the upper left, each side starting where the last one ended, so the motion
  // travels around the frame.
  side(west, north, east, north, 0, -1);
  side(east, north, east, south, 1, 0);
  side(east, south, west, south, 0, 1);
  side(west, south, west, north, -1, 0);
  return found;
}

function drawFrame({ metal, trim }: PlayerFlare, format: Format, phase: number): Bitmap {
  const { width, height, left, top, right, bottom, rail } = format;
  const flare = new Bitmap(width, height);
  // Before everything else: the clearing and the rails then hide the roots.
  for (const spot of spots(format, phase)) TRIMS[trim](flare, spot);
  // Wipes whatever grew inwards, so the card or row stays visible.
  flare.rect(left, top, right - left, bottom - top, CLEAR);
  // Outer measures, both rails included: 115 by 188 for the profile.
  const [across, down] = [right - left + 2 * rail, bottom - top + 2 * rail];
  for (const [x, y, w, h] of [
    [left - rail, top - rail, across, rail],
    [left - rail, bottom, across, rail],
    [left - rail, top - rail, rail, down],
    [right, top - rail, rail, down],
  ] as const)
    fill(flare, box(x, y, w, h), metal[2]!);
  // Light edges on top and left, dark ones below and right. The dark lines come later and win at
  // the corners they share.
  fill(flare, box(left - rail, top - rail, across, 1), metal[4]!);
  fill(flare, box(left - rail, top - rail, 1, down), metal[4]!);
  fill(flare, box(left - rail, bottom + rail - 1, across, 1), metal[1]!);
  fill(flare, box(right + rail - 1, top - rail, 1, down), metal[1]!);
  return flare;
}

/** A tall frame: corner plates, and a crest that carries the emblem over the name. */
function profileFlare(design: PlayerFlare, phase: number): Bitmap {
  const { metal, emblem } = design;
  const { left, top, right, bottom } = PROFILE;
  const flare = drawFrame(design, PROFILE, phase);
  // Each plate is centred on the rail's corner. It is painted after the clearing and so covers a
  // little of the card's corner.
  for (const [x, y] of [
    [left - 2, top - 2],
    [right + 1, top - 2],
    [left - 2, bottom + 1],
    [right + 1, bottom + 1],
  ] as const) {
    // One more to the right and below, because a point is a square: reaching from x - 7 to x + 8
    // centres the shape on the point x.
    fill(flare, polygon(x - 7, y, x, y - 7, x + 8, y, x, y + 8), metal[3]!);
    fill(flare, polygon(x - 4, y, x, y - 4, x + 5, y, x, y + 5), metal[1]!);
    fill(flare, polygon(x - 2, y, x, y - 2, x + 3, y, x, y + 3), metal[4]!);
  }
  // The central column of 135, counted from 0.
  const middle = 67;
  // The crest stands on the upper rail and narrows up to row 22, where the discs cover its end.
  fill(flare, polygon(middle - 34, top - 3, middle - 12, 22, middle + 13, 22, middle + 35, top - 3), metal[1]!);
  fill(flare, stroke(2, middle - 32, top - 4, middle - 12, 22), metal[4]!);
  fill(flare, stroke(2, middle + 32, top - 4, middle + 12, 22), metal[2]!);
  fill(flare, ellipse(middle, 20, 16), metal[2]!);
  // Shifted up and left, so that a lit edge remains once the dark disc covers the rest.
  fill(flare, ellipse(middle - 1, 19, 14.4), metal[4]!);
  fill(flare, ellipse(middle, 20, 14), metal[1]!);
  fill(flare, ellipse(middle, 20, 12.6), INK);
  // A pendant on the lower rail, under the crest.
  fill(
    flare,
    polygon(middle - 10, bottom + 2, middle, bottom - 3, middle + 11, bottom + 2, middle, bottom + 13),
    metal[3]!,
  );
  fill(flare, polygon(middle - 5, bottom + 3, middle, bottom, middle + 6, bottom + 3, middle, bottom + 9), metal[4]!);
  const framed = flare.outlined(INK);
  // Already outlined, so it is added after the frame's outline. Its 21 points from (57, 10) centre
  // on (67, 20), the middle of the discs.
  framed.draw(drawEmblem(emblem), middle - 10, 10);
  return framed;
}

/** A wide frame with a stone at each end. */
function rankingFlare(design: PlayerFlare, phase: number): Bitmap {
  const { metal } = design;
  const flare = drawFrame(design, RANKING, phase);
  // Columns 5 and 129 mirror each other in a width of 135.
  for (const x of [5, RANKING.width - 6]) {
    fill(flare, polygon(x - 5, 17, x, 8, x + 6, 17, x, 27), metal[1]!);
    fill(flare, polygon(x - 3, 17, x, 11, x + 4, 17, x, 24), metal[3]!);
    // Only the left half is brightened, on both stones alike, as the light comes from the same
    // side.
    fill(flare, polygon(x - 3, 17, x, 11, x + 1, 17), metal[4]!);
  }
  return flare.outlined(INK);
}

/**
 * The content rows decide how many pictures and frames there are, and their index picks the
 * design. PLAYER_FLARES therefore needs an entry for each row of both lists.
 */
export function playerFlarePictures(): Picture[] {
  const framesOf = (
    { folder }: Format,
    rows: { frames: number }[],
    draw: (design: PlayerFlare, phase: number) => Bitmap,
  ): Picture[] =>
    rows.flatMap(({ frames }, number) =>
      Array.from({ length: frames }, (_, frame) => ({
        name: `${folder}/${number}.${frame}.png`,
        // Four frames have the phases 0, 0.25, 0.5 and 0.75. Phase 1 is left out, as it would
        // repeat the first frame.
        draw: () => draw(PLAYER_FLARES[number]!, frame / frames),
      })),
    );
  return [...framesOf(PROFILE, profileFlares, profileFlare), ...framesOf(RANKING, rankingFlares, rankingFlare)];
}
