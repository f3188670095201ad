/*
 * Draws the button that opens the settings, and adds that panel's name with its empty values to
 * PanelValues, which types the panels.
 */
import { openPanel } from '../app/overlays.ts';
import { SettingsGlyph } from '../views/glyphs.ts';
import styles from './SettingsButton.module.css';

declare module '../app/panels.tsx' {
  interface PanelValues {
    settings: object;
  }
}

export const SettingsButton = () => (
  <button type="button" aria-label="Settings" className={styles.button} onClick={() => openPanel('settings', {})}>
    <SettingsGlyph />
  </button>
);
