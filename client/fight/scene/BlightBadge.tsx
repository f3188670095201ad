import type { Element } from '../../../protocol/catalogues/records.ts';
import type { Blight } from '../../../rules/enumerations.ts';
import { ElementBadge } from '../../views/ElementBadge.tsx';
import { FadingLayer } from '../../views/FadingLayer.tsx';
import styles from './BlightBadge.module.css';

const elements: readonly Element[] = [0, 1, 2, 3];

/** The sign of a fighter's blight. A new one shines through the old one. */
export const BlightBadge = ({ blight }: { blight: Blight }) => (
  <span className={styles.badge}>
    {elements.map((element) => (
      <FadingLayer key={element} value={blight === element + 1 || undefined} duration={300}>
        {() => <ElementBadge element={element} size="min(20cqw, 4cqh)" />}
      </FadingLayer>
    ))}
  </span>
);
