import { textGradient } from '../views/colours.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './HouseTitle.module.css';

const ONE_LINE = 9;
const LARGE = 10;
const gradient = textGradient(['#c39567', '#9c6630', '#97520c'], [0, 0.5, 1]);

/** Whose house it is. A long name gets a line of its own. */
export const HouseTitle = ({ owner }: { owner: string }) => (
  <h1 className={styles.title} data-small={owner.length > LARGE}>
    {(owner.length > ONE_LINE ? [`${owner}'s`, 'House'] : [`${owner}'s House`]).map((line) => (
      <OutlinedText key={line} outline={2.5} gradient={gradient}>
        {line}
      </OutlinedText>
    ))}
  </h1>
);
