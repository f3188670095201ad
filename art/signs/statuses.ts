import { statusEffects } from '../../content/statusEffects.ts';
import { StatId } from '../../protocol/catalogues/records.ts';
import { Bitmap } from '../bitmap.ts';
import type { Picture } from '../picture.ts';
import { drawSign, drawTogether, SIZE } from './sign.ts';
import { tintedSign } from './tinted.ts';
import { OUTLINE, type Paint, tonesOf } from './tones.ts';

const isPower = (number: number): boolean => number >= StatId.waterPower && number <= StatId.neutralPower;

/** Status effects are also the signs of the stats. The power of an element bears a sword, so that it isn't the element. */
export const drawStatus = (number: number): Bitmap => {
  const { sign, tint } = statusEffects.find((effect) => effect.number === number)!;
  if (!isPower(number)) return drawSign(tintedSign(sign, tint));
  return drawTogether(
    { ...tintedSign(sign, tint), size: 22, x: 0, y: 0 },
    { sign: 'broadsword', paints: ['neutral', 'gold'], size: 18, x: 12, y: 12 },
  );
};

/** Up to three arrowheads one above the other, or a bar for none. */
export const drawStrength = (strength: number, width: number, thick: number, paint: Paint): Bitmap => {
  const [light, middle, shade] = tonesOf(paint);
  const heads = Math.max(Math.abs(strength), 1);
  const slope = strength === 0 ? 0 : width / 2 - 1;
  const step = thick + 2;
  const picture = new Bitmap(width + 2, slope + thick + (heads - 1) * step + 2);
  for (let x = 0; x < width; x++) {
    const fromMiddle = Math.floor(Math.abs(x - (width - 1) / 2));
    const top = strength > 0 ? fromMiddle : slope && slope - fromMiddle;
    for (let head = 0; head < heads; head++) {
      for (let y = 0; y < thick; y++) {
        const tone = y === 0 ? light : y === thick - 1 ? shade : middle;
        picture.set(x + 1, 1 + top + head * step + y, tone);
      }
    }
  }
  return picture.outlined(OUTLINE);
};

/** More of an effect may be good or bad, so all badges have one colour. They lie over the right half of their effect; beyond two thirds of their width they are cut off. */
const drawBadge = (strength: number): Bitmap => {
  const mark = drawStrength(strength, 14, 4, 'neutral');
  const badge = new Bitmap(SIZE, SIZE);
  badge.draw(mark, 3, Math.floor((SIZE - mark.height) / 2));
  return badge;
};

export const statusPictures = (): Picture[] => [
  ...statusEffects.map(({ number }) => ({ name: `se/${number}.png`, draw: () => drawStatus(number) })),
  ...[3, 2, 1, 0, -1, -2, -3].map((strength) => ({
    name: `se/${strength > 0 ? '+' : ''}${strength}.png`,
    draw: () => drawBadge(strength),
  })),
];
