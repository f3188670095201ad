import { textGradient } from '../views/colours.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './HouseTitle.module.css';

const ONE_LINE = 9;
const LARGE = 10;
const gradient = textGradient(['#c39567', '#9c6630', '#97520c'], [0, 0.5, 1]);

/** A title in the colour of old wood. */
export const HouseHeading = ({ lines, small = false }: { lines: readonly string[]; small?: boolean }) => (
  <h1 className={styles.title} data-small={small}>
    {lines.map((line) => (
      <OutlinedText key={line} outline={2.5} gradient={gradient} maxWidth="var(--beside-gear)">
        {line}
      </OutlinedText>
    ))}
  </h1>
);

/** Whose house it is. A long name gets a line of its own. */
export const HouseTitle = ({ owner }: { owner: string }) => (
  <HouseHeading
    lines={owner.length > ONE_LINE ? [`${owner}'s`, 'House'] : [`${owner}'s House`]}
    small={owner.length > LARGE}
  />
);
