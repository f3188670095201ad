/*
 * Draws one button for each rating, with its name and a segmented bar; a tap lets the beast tamer
 * explain it. The explanations table decides which lines there are and in what order.
 */
import type { Ratings } from '../../protocol/catalogues/records.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { beastTamer } from '../app/speakers.ts';
import { SegmentedBar } from '../views/SegmentedBar.tsx';
import styles from './MonsterRatings.module.css';

/**
 * The number of segments in a bar, and so the highest rating that it can show.
 */
const MOST = 5;

/**
 * Keyed by the ratings themselves, so a new rating without an explanation doesn't compile. The
 * order of the keys is the order on the page.
 */
const explanations: Record<keyof Ratings, { label: string; text: string }> = {
  damage: { label: 'Damage', text: "Damage refers to this monster's offensive capabilities." },
  sustain: {
    label: 'Sustain',
    text: "Sustain refers to this monster's ability to mitigate damage and recover HP.",
  },
  debuff: { label: 'Debuff', text: "Debuff refers to this monster's ability to incapacitate its opponents." },
};

interface Props {
  ratings: Ratings;
  /** Of each bar, as CSS lengths. */
  width: string;
  /**
   * Also sets the font size, so that the labels grow with their bars.
   */
  height: string;
}

/** How dangerous a monster is. A tap on a line explains it. */
export const MonsterRatings = ({ ratings, width, height }: Props) => (
  <div className={styles.ratings} style={{ fontSize: height }}>
    {(Object.keys(explanations) as (keyof Ratings)[]).map((rating) => {
      const { label, text } = explanations[rating];
      return (
        <button key={rating} type="button" onClick={() => showNpcMessage(beastTamer(text, 2))}>
          {label}
          <SegmentedBar
            label={label}
            value={ratings[rating]}
            count={MOST}
            width={width}
            height={height}
            divider="#2f2f2f"
            dividerWidth="3px"
          />
        </button>
      );
    })}
  </div>
);
