/*
 * A labelled slider that shows its volume in percent. It keeps no volume of its own: each move
 * goes to onChange, and the new value comes back as a prop. It only remembers the volume at the
 * moment the pointer went down, to restore it when the browser takes the gesture over for
 * scrolling.
 */
import { useState } from 'react';
import styles from './VolumeSlider.module.css';

interface Props {
  label: string;
  /** From 0 to 1. */
  volume: number;
  onChange: (volume: number) => void;
}

export const VolumeSlider = ({ label, volume, onChange }: Props) => {
  // Rounded because 0.55 * 100 isn't exactly 55 in floating point. Anything below 0.005 becomes 0
  // and reads as Off.
  const percent = Math.round(volume * 100);
  /** What it was before the finger that rests on it came. */
  const [before, setBefore] = useState<number>();
  // Browsers send a leave after a cancel as well, so the remembered volume is also cleared then,
  // once it has been restored.
  const letGo = () => setBefore(undefined);
  const text = percent === 0 ? 'Off' : `${percent}%`;
  return (
    <label className={styles.row}>
      <span className={styles.label}>{label}</span>
      <span className={styles.track} style={{ '--volume': volume }}>
        <input
          type="range"
          min={0}
          max={1}
          step={0.05}
          value={volume}
          aria-valuetext={text}
          className={volume > 0 ? styles.slider : styles.silent}
          data-held={before !== undefined}
          onChange={(event) => onChange(Number(event.target.value))}
          onPointerDown={() => setBefore(volume)}
          onPointerUp={letGo}
          onPointerLeave={letGo}
          // The finger scrolls the settings, and only began here.
          onPointerCancel={() => before !== undefined && onChange(before)}
        />
        <output className={styles.value}>{text}</output>
      </span>
    </label>
  );
};
