import type { ReactNode } from 'react';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import styles from './CornerToggleButton.module.css';
import { type CornerPlace, cornerLook } from './corner.ts';

interface Props extends CornerPlace {
  label: string;
  onClick: () => void;
  on?: boolean;
  children: ReactNode;
  /** Shows in place of the children while it is on. */
  childrenOn?: ReactNode;
  /** Of the lit face, from its centre outwards. */
  colours?: readonly string[];
  /** It fades in and out, and takes no taps while it is away. */
  shown?: boolean;
  /** Milliseconds. */
  fade?: number;
}

/** A button in the lower corner of a screen that lights up while something is on. */
export const CornerToggleButton = ({
  label,
  onClick,
  on = false,
  children,
  childrenOn,
  colours,
  shown = true,
  fade = 200,
  ...place
}: Props) => (
  <div inert={!shown} className={styles.layer} style={{ transitionDuration: `${fade}ms` }}>
    <button
      type="button"
      aria-label={label}
      aria-pressed={on}
      {...cornerLook(place, on, colours)}
      onClick={() => {
        onClick();
        playSoundEffect(MenuSound.tap);
      }}
    >
      <span className={styles.face} data-shown={!on || !childrenOn}>
        {children}
      </span>
      {childrenOn && (
        <span className={styles.face} data-shown={on}>
          {childrenOn}
        </span>
      )}
    </button>
  </div>
);
