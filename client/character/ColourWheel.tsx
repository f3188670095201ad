import { type KeyboardEvent, type PointerEvent, useState } from 'react';
import { between, type Colour } from '../../rules/numbers.ts';
import styles from './ColourWheel.module.css';
import { colourOf, type Hsv, hsvOf } from './hsv.ts';

interface Props {
  colour: Colour;
  onChange: (colour: Colour) => void;
}

/** Where a finger is on an element, from 0 to 1 each way. */
const placeOn = ({ currentTarget, clientX, clientY }: PointerEvent<HTMLElement>): [x: number, y: number] => {
  const { left, top, width, height } = currentTarget.getBoundingClientRect();
  return [(clientX - left) / width, (clientY - top) / height];
};

const arrows: Record<string, [x: number, y: number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

/** Follows a finger that goes down on an element, also beyond its edge, and the arrow keys. */
const drag = (move: (x: number, y: number) => void, step: (x: number, y: number) => void) => ({
  onPointerDown: (event: PointerEvent<HTMLElement>) => {
    event.currentTarget.setPointerCapture(event.pointerId);
    move(...placeOn(event));
  },
  onPointerMove: (event: PointerEvent<HTMLElement>) => {
    if (event.currentTarget.hasPointerCapture(event.pointerId)) move(...placeOn(event));
  },
  onKeyDown: (event: KeyboardEvent) => {
    const arrow = arrows[event.key];
    if (!arrow) return;
    event.preventDefault();
    step(...arrow);
  },
});

/** A ring of hues around a field with the chosen hue's shades: white at its left, black at its foot. */
export const ColourWheel = ({ colour, onChange }: Props) => {
  // Grey has no hue, so the wheel remembers where it was turned.
  const [turned, setTurned] = useState(() => hsvOf(colour));
  const hsv = colourOf(turned) === colour ? turned : hsvOf(colour);
  const { hue, saturation, value } = hsv;

  const change = (part: Partial<Hsv>) => {
    const next = { ...hsv, ...part };
    setTurned(next);
    onChange(colourOf(next));
  };
  const turnTo = (degrees: number) => change({ hue: (degrees + 360) % 360 });
  const shadeAt = (x: number, y: number) => change({ saturation: between(0, x, 1), value: 1 - between(0, y, 1) });

  return (
    <div className={styles.wheel} style={{ '--hue': hue }}>
      <div
        className={styles.ring}
        role="slider"
        tabIndex={0}
        aria-label="Hue"
        aria-valuemin={0}
        aria-valuemax={359}
        aria-valuenow={Math.round(hue)}
        {...drag(
          (x, y) => turnTo((Math.atan2(y - 0.5, x - 0.5) * 180) / Math.PI + 90),
          (x, y) => turnTo(hue + 5 * (x - y)),
        )}
      >
        <div className={styles.hueMark} />
      </div>
      <div
        className={styles.shades}
        role="slider"
        tabIndex={0}
        aria-label="Shade"
        aria-valuenow={Math.round(saturation * 100)}
        aria-valuetext={`${Math.round(saturation * 100)}% colour, ${Math.round(value * 100)}% light`}
        {...drag(shadeAt, (x, y) => shadeAt(saturation + x / 20, 1 - value + y / 20))}
      >
        <div className={styles.shadeMark} style={{ left: `${saturation * 100}%`, top: `${(1 - value) * 100}%` }} />
      </div>
    </div>
  );
};
