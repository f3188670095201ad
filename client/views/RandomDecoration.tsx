import { useState } from 'react';
import { GameIcon } from './GameIcon.tsx';
import styles from './RandomDecoration.module.css';

/** Where the pictures drift, in turns. */
const directions = ['315deg', '45deg', '90deg', '-60deg', '180deg', '234deg'];

/** Six pictures by chance. None shows twice if there are enough. */
const draw = (numbers: readonly number[]): number[] => {
  const left = [...numbers];
  return directions.map(() => {
    if (left.length === 0) left.push(...numbers);
    return left.splice(Math.floor(Math.random() * left.length), 1)[0]!;
  });
};

interface Props {
  /** Where the pictures lie, such as "monsters". */
  folder: string;
  numbers: readonly number[];
  /** CSS lengths. */
  width: string;
  height: string;
}

/** Grey pictures that come and go behind a screen. */
export const RandomDecoration = ({ folder, numbers, width, height }: Props) => {
  const [pictures] = useState(() =>
    draw(numbers).map((number, place) => ({
      number,
      style: {
        '--direction': directions[place],
        '--size': Math.random(),
        '--seconds': 5 + Math.floor(Math.random() * 10),
      },
    })),
  );
  return (
    <div className={styles.area} style={{ width, height }}>
      {pictures.map(({ number, style }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: each place keeps its picture
        <div key={place} className={styles.path} style={style}>
          <div className={styles.picture}>
            <GameIcon source={`${folder}/${number}.png`} width="100px" height="100px" greyscale />
          </div>
        </div>
      ))}
    </div>
  );
};
