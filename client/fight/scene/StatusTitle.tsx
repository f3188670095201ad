import type { Blight } from '../../../rules/enumerations.ts';
import { clipShapes } from '../../views/clipShapes.ts';
import { blightColours } from './blightColours.ts';
import styles from './StatusTitle.module.css';

/** Heads the status effects, above a line in the colours of the blights on both sides. */
export const StatusTitle = ({ own, enemy }: { own: Blight; enemy: Blight }) => (
  <>
    <h2 className={styles.title}>Status</h2>
    <div
      className={styles.line}
      style={{ '--own': blightColours[own], '--enemy': blightColours[enemy], '--edge': clipShapes.topNotch }}
    />
  </>
);
