/*
 * Opens the path guide as a panel, and adds its name to the panel types with no values to pass
 * along.
 */
import { openPanel } from '../app/overlays.ts';
import { HelpGlyph } from '../views/glyphs.ts';
import styles from './PathGuideButton.module.css';

declare module '../app/panels.tsx' {
  interface PanelValues {
    pathGuide: object;
  }
}

export const PathGuideButton = () => (
  <button type="button" aria-label="Path Guide" className={styles.button} onClick={() => openPanel('pathGuide', {})}>
    <HelpGlyph />
  </button>
);
