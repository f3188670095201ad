import { closeOverlaySlot } from '../app/overlays.ts';
import { PanelCloseButton } from '../views/PanelCloseButton.tsx';
import styles from './SettingsOverlay.module.css';
import { SettingsPanel } from './SettingsPanel.tsx';

/** The settings on a screen of their own. */
export const SettingsOverlay = () => (
  <div className={styles.overlay} role="dialog" aria-label="Settings">
    <div className={styles.scrolls}>
      <SettingsPanel />
    </div>
    <PanelCloseButton onClick={closeOverlaySlot} />
  </div>
);
