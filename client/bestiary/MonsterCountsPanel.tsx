/*
 * Shows a monster's number, its seen and killed counts, and its dungeon and floor. The place stays
 * '??' until the monster has been seen.
 */
import { observer } from 'mobx-react-lite';
import { dungeonTable } from '../../rules/dungeons.ts';
import { monsterAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { elementGradients, textGradient } from '../views/colours.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './MonsterCountsPanel.module.css';

/**
 * Leaves out the whole line when the dungeon table has no such place, even for a monster that was
 * seen.
 */
const FoundIn = ({ monster, seen }: { monster: number; seen: number }) => {
  const { dungeon, floor } = monsterAt(monster);
  // The record's floor counts from 1, the array from 0.
  const place = dungeonTable[dungeon]?.floors[floor - 1];
  if (!place) return null;
  return (
    <p>
      Found in:{' '}
      {seen === 0 ? (
        <b>??</b>
      ) : (
        <OutlinedText
          outline={0}
          gradient={textGradient(elementGradients[place.element]!.toReversed(), [0.2, 0.75, 1])}
        >
          {`D${dungeon}F${floor}`}
        </OutlinedText>
      )}
    </p>
  );
};

/** A monster's number, how often the player has met it, and where it lives. */
export const MonsterCountsPanel = observer(({ monster }: { monster: number }) => {
  // A killed monster was also met, so the larger count is shown as seen: 2 seen and 5 killed gives
  // 5. Zero becomes a dash.
  const { seen = 0, killed = 0 } = dataStore.read('bestiaryData')[monster] ?? {};
  return (
    <div className={styles.counts}>
      <p>#{String(monster).padStart(4, '0')}</p>
      <p>
        Seen: <b>{Math.max(seen, killed) || '-'}</b>
      </p>
      <p>
        Killed: <b>{killed || '-'}</b>
      </p>
      <FoundIn monster={monster} seen={seen} />
    </div>
  );
});
