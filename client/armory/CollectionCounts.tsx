/*
 * Counts the equipment on the floors open at the player's level, and shows how much of it is owned
 * and how much is fully levelled, as two rings and two lines of text. Both shares are of the same
 * total, so pieces on closed floors count nowhere.
 */
import { observer } from 'mobx-react-lite';
import { LAST_PIECE_LEVEL } from '../../rules/armory/forging.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { equipmentAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './CollectionCounts.module.css';
import { allPieces } from './pieces.ts';

const SILVER = '#d5e8e7';
const GOLD = '#f5c400';

/**
 * A path length of 1 lets the share serve directly as the length of the dash: 0.25 draws a
 * quarter. The gap of 1 keeps a second dash from showing, and the turn by -90 degrees makes the
 * ring begin at the top.
 */
const Ring = ({ radius, share, colour }: { radius: number; share: number; colour: string }) => (
  <circle
    r={radius}
    cx="50"
    cy="50"
    pathLength="1"
    strokeDasharray={`${share} 1`}
    stroke={colour}
    transform="rotate(-90 50 50)"
  />
);

/** How much of the open floors' equipment the player has. */
export const CollectionCounts = observer(() => {
  const open = floorsForLevel(currentLevel());
  const pieces = allPieces().filter((item) => equipmentAt(item).floor <= open);
  // A piece without a record counts as level 0. Levels of 0, 2 and the last one give 2 owned and 1
  // maxed out of 3.
  const levels = pieces.map((item) => dataStore.read('equipData')[item]?.shownLevel ?? 0);
  const owned = levels.filter((level) => level > 0).length;
  const maxed = levels.filter((level) => level === LAST_PIECE_LEVEL).length;
  const total = pieces.length;
  const lines = [
    { name: 'Owned', count: owned, colour: SILVER },
    { name: 'Maxed', count: maxed, colour: GOLD },
  ];
  return (
    <div className={styles.counts}>
      <div className={styles.rings}>
        <svg viewBox="0 0 100 100" fill="none" strokeWidth="7" aria-hidden="true">
          <Ring radius={46} share={1} colour="rgb(152 163 162 / 50%)" />
          <Ring radius={46} share={owned / total} colour={SILVER} />
          <Ring radius={37} share={maxed / total} colour={GOLD} />
        </svg>
        <GameIcon source="icons/6.png" width="4cqh" height="4cqh" />
      </div>
      <dl className={styles.lines}>
        {lines.map(({ name, count, colour }) => (
          <div key={name}>
            <dt style={{ color: colour }}>{name}: </dt>
            <dd>
              {count}/{total}
            </dd>
          </div>
        ))}
      </dl>
    </div>
  );
});
