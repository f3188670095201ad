import { CloseGlyph } from './glyphs.ts';
import styles from './PanelCloseButton.module.css';

/** The glowing cross at the bottom of panels. A tap also puts the keyboard away. */
export const PanelCloseButton = ({ onClick }: { onClick: () => void }) => (
  <button
    type="button"
    aria-label="Close"
    className={styles.button}
    onClick={() => {
      (document.activeElement as HTMLElement | null)?.blur();
      onClick();
    }}
  >
    <span className={styles.glow} />
    <span className={styles.ring} />
    <CloseGlyph />
  </button>
);
