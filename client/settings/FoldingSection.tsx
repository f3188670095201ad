/*
 * Puts a button into the title of a SettingsSection and folds the body below it. The open flag
 * lives in the component, so a section that is mounted anew starts closed. The children stay
 * mounted while it is closed and keep their state; inert then keeps focus and taps away from them.
 */
import { type ReactNode, useId, useState } from 'react';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { DownGlyph } from '../views/glyphs.ts';
import styles from './FoldingSection.module.css';
import { SettingsSection } from './SettingsSection.tsx';

interface Props {
  title: string;
  /** A CSS colour. */
  colour: string;
  children: ReactNode;
}

/** A section that stays closed until somebody needs it. */
export const FoldingSection = ({ title, colour, children }: Props) => {
  const [open, setOpen] = useState(false);
  // Differs for each section on the page, so aria-controls points at the right body.
  const body = useId();
  const toggle = () => {
    setOpen(!open);
    playSoundEffect(MenuSound.tap);
  };
  return (
    <SettingsSection
      title={
        <button type="button" aria-expanded={open} aria-controls={body} className={styles.title} onClick={toggle}>
          {title}
          <DownGlyph />
        </button>
      }
      colour={colour}
    >
      <div id={body} className={styles.body} data-open={open} inert={!open}>
        <div className={styles.contents}>{children}</div>
      </div>
    </SettingsSection>
  );
};
