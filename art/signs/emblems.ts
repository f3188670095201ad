import { Bitmap, type Colour } from '../bitmap.ts';
import type { Picture } from '../picture.ts';
import { drawSign, SIZE } from './sign.ts';
import { hollowOf, OUTLINE, type Paint, tonesOf } from './tones.ts';

/** The arena's tiers, Bronze to Master, with what stands behind their shield. */
const tiers: [metal: Paint, behind?: string][] = [
  ['bronze'],
  ['silver', 'crossed-swords'],
  ['gold', 'laurels'],
  ['platinum', 'crossed-axes'],
  ['diamond', 'angel-wings'],
  ['master', 'star-prominences'],
];

const drawShield = (metal: Paint, behind?: string): Bitmap => {
  const picture = new Bitmap(SIZE, SIZE);
  if (behind) picture.draw(drawSign({ sign: behind, paints: [metal] }), 0, 0);
  picture.draw(drawSign({ sign: 'shield', paints: [metal], size: 26 }, 28), 2, 2);
  return picture;
};

/** The dark field has room for the numeral of the division, which the game writes on it. */
const drawRank = (metal: Paint, behind?: string): Bitmap => {
  const picture = drawShield(metal, behind);
  const field = drawSign({ sign: 'shield', paints: [metal], size: 18 }, 20);
  picture.draw(
    field.map((colour) => colour && hollowOf(metal)),
    6,
    5,
  );
  return picture;
};

const drawArenaEmblem = (metal: Paint, behind?: string): Bitmap => {
  const picture = drawShield(metal, behind);
  picture.draw(drawSign({ sign: 'dragon-head', paints: ['neutral', 'neutral', 'red'], size: 22 }, 24), 4, 3);
  return picture;
};

const FRAMES = 9;
const GLINT = 5;

/** A glint runs over the metal from the upper left to the lower right. In the first frame it has not come yet. */
const withGlint = (picture: Bitmap, frame: number, metal: Paint): Bitmap => {
  const [light, middle, shade] = tonesOf(metal);
  const brighter = new Map<Colour, Colour>([
    [shade, middle],
    [middle, light],
    [light, 0xffffffff],
  ]);
  const start = (frame / FRAMES) * (2 * SIZE + GLINT) - GLINT;
  return picture.map((colour, x, y) => {
    const lit = frame > 0 && colour !== OUTLINE && x + y >= start && x + y < start + GLINT;
    return lit ? (brighter.get(colour) ?? colour) : colour;
  });
};

export const emblemPictures = (): Picture[] =>
  tiers.flatMap(([metal, behind], tier) => [
    { name: `icons/${94 + tier}.png`, draw: () => drawRank(metal, behind) },
    { name: `icons/${94 + tier}b.png`, draw: () => drawShield(metal, behind) },
    // The highest tier wears the emblem of the one before.
    ...(tier === 5
      ? []
      : Array.from({ length: FRAMES }, (_, frame) => ({
          name: `icons/${78 + tier}.0${frame}.png`,
          draw: () => withGlint(drawArenaEmblem(metal, behind), frame, metal),
        }))),
  ]);
