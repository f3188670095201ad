import { observer } from 'mobx-react-lite';
import type { Colour } from '../../rules/numbers.ts';
import styles from './GameIcon.module.css';
import { checkedSource } from './iconSource.ts';
import { recolouredUrl, spriteUrl } from './recolouredSprites.ts';

interface Props {
  /** A picture's name, such as "icons/42.png". */
  source?: string;
  /** A PNG file in place of a name. */
  bytes?: Uint8Array;
  /** CSS lengths, such as "7cqw". */
  width: string;
  height: string;
  /** What it shows, where no text beside it says so. */
  label?: string;
  greyscale?: boolean;
  mirrored?: boolean;
  /** Paints a sprite in a player's colour. */
  recolour?: Colour;
  /** A CSS colour, laid over the picture in one of three ways. */
  tint?: string;
  /** `fill` makes a silhouette, `multiply` colours white signs and darkens others, `cover` veils them. */
  tintMode?: 'fill' | 'multiply' | 'cover';
  /** A silhouette in this colour shows around the picture. */
  outlineColour?: string;
  /** How much wider and higher it is than the picture, in points of the screen. */
  outlineWidth?: number;
  fit?: 'fill' | 'contain' | 'cover';
}

/** Any picture of the game, scaled without blurring its points. A bad name shows a "?", a missing picture nothing. */
export const GameIcon = observer(
  ({
    source = '',
    bytes,
    width,
    height,
    label,
    greyscale,
    mirrored,
    recolour,
    tint,
    tintMode = 'fill',
    outlineColour,
    outlineWidth = 2,
    fit = 'fill',
  }: Props) => {
    const name = bytes && !source ? undefined : checkedSource(source);
    const url = name ? spriteUrl(name, recolour) : recolouredUrl(bytes!, recolour);
    const silhouette = (background: string, margin = 0) => ({
      '--picture': `url("${url}")`,
      '--fit': fit === 'fill' ? '100% 100%' : fit,
      inset: -margin,
      background,
    });
    return (
      <span
        {...(label && { role: 'img', 'aria-label': label })}
        className={styles.icon}
        style={{ width, height, scale: mirrored ? '-1 1' : undefined }}
      >
        {url && outlineColour && (
          <span className={styles.silhouette} style={silhouette(outlineColour, outlineWidth / 2)} />
        )}
        {url && !(tint && tintMode === 'fill') && (
          // The picture comes with what stands around it, not a moment later.
          <img
            src={url}
            alt=""
            decoding="sync"
            className={greyscale ? styles.grey : undefined}
            style={{ objectFit: fit }}
          />
        )}
        {url && tint && (
          <span className={tintMode === 'multiply' ? styles.multiplied : styles.silhouette} style={silhouette(tint)} />
        )}
      </span>
    );
  },
);
