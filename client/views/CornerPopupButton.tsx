import { type ReactNode, useState } from 'react';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import styles from './CornerPopupButton.module.css';
import { cornerLook } from './corner.ts';
import { DownGlyph } from './glyphs.ts';

interface Props {
  /** What the panel holds, such as "Filters". */
  label: string;
  /** Something in the panel is not at its usual value. */
  highlighted: boolean;
  /** CSS lengths. */
  panelWidth: string;
  bottom?: string;
  /** Buttons side by side, such as dropdowns. Each says below what it is for: its `data-caption`. */
  children: ReactNode;
}

/** A button in the lower left corner that opens a small panel above it. */
export const CornerPopupButton = ({ label, highlighted, panelWidth, bottom = '0px', children }: Props) => {
  const [open, setOpen] = useState(false);
  return (
    <>
      <button
        type="button"
        aria-label={label}
        aria-expanded={open}
        {...cornerLook({ bottom: `calc(${bottom} + 0.75cqh)` }, highlighted)}
        onClick={() => {
          playSoundEffect(MenuSound.tap);
          setOpen(!open);
        }}
      >
        <DownGlyph className={styles.arrow} />
      </button>
      <div
        inert={!open}
        className={styles.panel}
        style={{ width: `calc(${panelWidth} + 5.5cqw)`, bottom: `calc(${bottom} + 7.5cqh)` }}
      >
        {children}
      </div>
    </>
  );
};
