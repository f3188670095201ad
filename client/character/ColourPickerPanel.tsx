/*
 * Lets a player pick a colour from a wheel or a row of presets, and shows the skin in that colour
 * when there is one. The panel keeps the current colour itself: wheel and presets both go through
 * `pick`, which updates that state and tells the caller at once. The preview follows the same
 * state, but with a short delay.
 */
import { useEffect, useState } from 'react';
import type { Colour } from '../../rules/numbers.ts';
import { cssColour } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './ColourPickerPanel.module.css';
import { ColourWheel } from './ColourWheel.tsx';

const presetColours: readonly Colour[] = [
  0xfff5b927, 0xffe1a371, 0xff3e3831, 0xffe1a544, 0xff8f6a3c, 0xffc9d3ff, 0xffed6a00, 0xff6faf26, 0xff4c3348,
  0xff704be7,
];

/** So long a colour has to stay before the look is painted in it: a finger on the wheel passes many. */
const SETTLED_AFTER = 100;

const Preview = ({ skin, colour }: { skin: number; colour: Colour }) => {
  // `before` is painted beneath `now`. A new `now` also changes the key of the upper look, so
  // React mounts that one afresh over the old colour.
  const [worn, setWorn] = useState({ now: colour, before: colour });

  useEffect(() => {
    // Every new colour clears the timer of the last one. Three colours that come 30 ms apart cause
    // a single repaint, in the third.
    const timer = setTimeout(() => setWorn(({ now }) => ({ now: colour, before: now })), SETTLED_AFTER);
    return () => clearTimeout(timer);
  }, [colour]);

  const look = { source: `skins/${skin}.png`, width: '10cqh', height: '10cqh', mirrored: true };
  return (
    <div className={styles.preview}>
      <GameIcon {...look} recolour={worn.before} />
      <div key={worn.now} className={styles.newColour}>
        <GameIcon {...look} recolour={worn.now} />
      </div>
    </div>
  );
};

interface Props {
  /** 0 for none. */
  skin: number;
  colour: Colour;
  onPick: (colour: Colour) => void;
}

export const ColourPickerPanel = ({ skin, colour, onPick }: Props) => {
  // The prop only gives the starting value; a later change of it doesn't reach an open panel.
  const [current, setCurrent] = useState(colour);
  const pick = (colour: Colour) => {
    setCurrent(colour);
    onPick(colour);
  };
  return (
    <div className={styles.panel} role="dialog" aria-label="Colour">
      {skin > 0 && <Preview skin={skin} colour={current} />}
      <ColourWheel colour={current} onChange={pick} />
      <div className={styles.presets}>
        {presetColours.map((preset) => (
          <button
            key={preset}
            type="button"
            aria-label={cssColour(preset)}
            aria-pressed={preset === current}
            className={styles.preset}
            style={{ '--preset': cssColour(preset) }}
            onClick={() => pick(preset)}
          />
        ))}
      </div>
    </div>
  );
};
