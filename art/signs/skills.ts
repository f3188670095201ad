/*
 * Turns each skill that has a sign and a tint into framed square tiles and, where wanted, a round
 * picture without a frame. The sign is coloured through tintedSign, and nothing is drawn until a
 * picture's draw is called.
 */
import { type Skill, skills } from '../../content/skills.ts';
import { type Tint, tints } from '../../content/tints.ts';
import type { Picture } from '../picture.ts';
import { drawRound, drawTile } from './tile.ts';
import { tintedSign } from './tinted.ts';

/**
 * The place in this list becomes the code in the file name, so the order must stay.
 */
const elements: Tint[] = ['water', 'fire', 'earth', 'air', 'neutral'];

const tile = (name: string | number, sign: string, tint: Tint, element: Tint): Picture => ({
  name: `skills/${name}.png`,
  draw: () => drawTile(tintedSign(sign, tint), element),
});

const round = (name: string | number, sign: string, tint: Tint): Picture => ({
  name: `skills/${name}r.png`,
  draw: () => drawRound(tintedSign(sign, tint)),
});

/** Skills that take the fighter's element have a tile for each. The circle shows the first skills of trees as neutral. */
const picturesOf = ({ number, sign, tint, element, points }: Skill): Picture[] => {
  if (!sign || !tint) return [];
  const [first] = element;
  if (first && first in tints) return [tile(number, sign, tint, first as Tint), round(number, sign, tint)];
  // Skill 7 gives 7.0 to 7.4; its round picture is 7.4r with 1 point, 7r with more, and absent
  // with 0.
  return [
    ...elements.map((own, code) => tile(`${number}.${code}`, sign, own, own)),
    ...(points > 0 ? [round(points === 1 ? `${number}.4` : number, sign, 'neutral')] : []),
  ];
};

export const skillPictures = (): Picture[] => skills.flatMap(picturesOf);
