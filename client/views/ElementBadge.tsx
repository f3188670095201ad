import { observer } from 'mobx-react-lite';
import type { Element } from '../../protocol/catalogues/enumerations.ts';
import { pictureUrl } from '../pictures/pictures.ts';
import { elementGradients } from './colours.ts';
import styles from './ElementBadge.module.css';

/** By element. */
export const elementNames = ['Water', 'Fire', 'Earth', 'Air', 'Neutral'];

/** The sign of an element as a picture; `plain` for one in white. */
export const elementIcon = (element: Element, { plain = false } = {}): string =>
  `icons/${44 + element}${plain ? '.1' : ''}.png`;

/** The sign of an element, in its colours. */
export const ElementBadge = observer(({ element, size }: { element: Element; size: string }) => {
  const [dark, plain, light] = elementGradients[element]!;
  return (
    <span
      role="img"
      aria-label={elementNames[element]}
      className={styles.badge}
      style={{
        width: size,
        height: size,
        maskImage: `url("${pictureUrl(elementIcon(element, { plain: true }))}")`,
        '--dark': dark,
        '--plain': plain,
        '--light': light,
      }}
    />
  );
});
