import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { monsterAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { openBestiaryEntry } from './bestiaryEntry.ts';
import styles from './MonsterPickerEntry.module.css';

interface Props {
  monster: number;
  chosen: boolean;
  onClick: () => void;
  /** Stands below the name and takes no taps. */
  children: ReactNode;
  /** In the upper right corner. */
  badge?: ReactNode;
}

/** A monster among others, to be chosen. A tap on its picture tells more about it. */
export const MonsterPickerEntry = observer(({ monster, chosen, onClick, children, badge }: Props) => {
  const isKnown = (dataStore.read('bestiaryData')[monster]?.seen ?? 0) > 0;
  const name = isKnown ? monsterAt(monster).name : '???';
  return (
    <div className={styles.entry} data-chosen={chosen}>
      <button type="button" aria-label={name} aria-pressed={chosen} className={styles.choose} onClick={onClick} />
      <button
        type="button"
        aria-label={`About ${name}`}
        className={styles.picture}
        onClick={() => openBestiaryEntry(monster)}
      >
        <GameIcon source={`monsters/${monster}.png`} width="9cqh" height="9cqh" greyscale={!isKnown} />
      </button>
      <div className={styles.text} inert>
        <span className={styles.name}>{name}</span>
        {children}
      </div>
      {badge && <span className={styles.badge}>{badge}</span>}
    </div>
  );
});
