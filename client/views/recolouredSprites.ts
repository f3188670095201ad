import { observable, runInAction } from 'mobx';
import type { Colour } from '../../rules/numbers.ts';
import { bytesUrl, dataUrl, pictureBytes, pictureUrl } from '../pictures/pictures.ts';
import { loadUntilThere } from '../platform/pause.ts';
import { recolourPalette } from './recolour.ts';

/** So many are always kept, and the newest beyond that for five minutes: long boards show players in all colours. */
const ALWAYS_KEPT = 150;
const KEPT_FOR = 300_000;

interface Sprite {
  readonly url: string;
  readonly madeAt: number;
}

const sprites = new Map<string, Sprite>();

const numbers = new WeakMap<Uint8Array, number>();
let lastNumber = 0;
/** Tells apart pictures that came under the same name. */
const numberOf = (png: Uint8Array): number => {
  if (!numbers.has(png)) numbers.set(png, ++lastNumber);
  return numbers.get(png)!;
};

const trim = (now: number): void => {
  if (sprites.size <= ALWAYS_KEPT) return;
  for (const [key, { madeAt }] of sprites) if (now - madeAt > KEPT_FOR) sprites.delete(key);
};

/** Shows the plain sprite until it is repainted. Nothing is kept of one that can't be. */
const repaintLate = (png: Uint8Array, colour: Colour, madeAt: number, forget: () => void): Sprite => {
  const sprite = observable({ url: bytesUrl(png), madeAt });
  loadUntilThere(() => import('./recolourPoints.ts'))
    .then(({ recolourPoints }) => recolourPoints(png, colour))
    .then((repainted) => runInAction(() => Object.assign(sprite, { url: dataUrl(repainted) })))
    .catch(forget);
  return sprite;
};

/** The address of a sprite in a player's colour. Where it can't be repainted, or not yet, that of the plain sprite. */
export const recolouredUrl = (png: Uint8Array, colour: Colour | undefined): string => {
  if (colour === undefined) return bytesUrl(png);
  const key = `${numberOf(png)} ${colour}`;
  let sprite = sprites.get(key);
  if (!sprite) {
    const now = Date.now();
    trim(now);
    const repainted = recolourPalette(png, colour);
    sprite = repainted
      ? { url: dataUrl(repainted), madeAt: now }
      : repaintLate(png, colour, now, () => sprites.delete(key));
    sprites.set(key, sprite);
  }
  return sprite.url;
};

/** The address of a picture by its name, in a player's colour if there is one. */
export const spriteUrl = (source: string, colour?: Colour): string | undefined => {
  const png = colour === undefined ? undefined : pictureBytes(source);
  return png ? recolouredUrl(png, colour) : pictureUrl(source);
};
