/*
 * Turns a place, a state and optional colours into props for an element; whatever the place leaves
 * out gets a default, such as the left side.
 */
import styles from './corner.module.css';

/** Where a corner control stands, in CSS lengths. */
export interface CornerPlace {
  side?: 'left' | 'right';
  bottom?: string;
  width?: string;
  height?: string;
}

/**
 * Without colours, `--colours` is undefined and React sets no such property, which leaves the
 * choice to the style sheet.
 */
export const cornerLook = (
  { side = 'left', bottom = '0.75cqh', width = '17.5cqw', height = '6cqh' }: CornerPlace,
  on: boolean,
  colours?: readonly string[],
) => ({
  className: styles[side],
  'data-on': on,
  style: { bottom, width, height, '--colours': colours?.join(', ') },
});
