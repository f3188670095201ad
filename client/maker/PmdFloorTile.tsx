/*
 * Draws one tile of the floor menu, and exports the title and colours of a floor for use
 * elsewhere. A floor takes its colours and badges from the elements of its two dungeons, while the
 * fellows' list has gold and stars instead. The tile reads its counts from the data store and the
 * lock from the player's level, then hands the result to `openPmdFloor` on a tap.
 */
import { observer } from 'mobx-react-lite';
import { dungeonTable, floorLevelGates, isFloorOpen } from '../../rules/dungeons.ts';
import { FELLOWS, type FloorIndex, MAX_CHALLENGES } from '../../rules/numbers.ts';
import { FellowStar } from '../players/FollowStar.tsx';
import { HiddenEventItem } from '../shop/HiddenEventItem.tsx';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { elementColours } from '../views/colours.ts';
import { ElementBadge } from '../views/ElementBadge.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { SegmentedBar } from '../views/SegmentedBar.tsx';
import { openPmdFloor } from './floorMenu.ts';
import styles from './PmdFloorTile.module.css';

/** The elements of a floor, one for each dungeon. */
const elementsOf = (floor: FloorIndex) => [1, 2].map((dungeon) => dungeonTable[dungeon]!.floors[floor]!.element);

/**
 * The fellows' list has no row in the dungeon table, so its colours are fixed here.
 */
const gold = 'linear-gradient(to right, #f5c400, #fff345, #f5c400)';

/** The colours of a floor in both dungeons, from left to right. */
export const pmdFloorGradient = (floor: FloorIndex): string =>
  floor === FELLOWS
    ? gold
    : `linear-gradient(to right, ${elementsOf(floor)
        .map((element) => elementColours[element])
        .join()})`;

/** What a floor, or the list of fellows, is called on this screen, in its colours. */
export const PmdFloorTitle = ({ floor }: { floor: FloorIndex }) => (
  <OutlinedText outline={2} gradient={pmdFloorGradient(floor)}>
    {floor === FELLOWS ? 'Fellows PMD' : `Floor ${floor + 1}`}
  </OutlinedText>
);

const Badges = ({ floor }: { floor: FloorIndex }) => {
  // For fellows both names stay undefined, which `badge` takes as the sign to draw a star.
  const [left, right] = floor === FELLOWS ? [] : elementsOf(floor);
  // Compares with undefined instead of testing for truth, so an element with the value 0 would
  // still get its badge.
  const badge = (element: typeof left) =>
    element === undefined ? <FellowStar size="5cqh" /> : <ElementBadge element={element} size="min(20cqw, 5cqh)" />;
  return (
    <>
      <span className={styles.left}>{badge(left)}</span>
      <span className={styles.right}>{badge(right)}</span>
    </>
  );
};

/** A floor with the dungeons that players have built there. `FELLOWS` stands for those of followed players. */
export const PmdFloorTile = observer(({ floor }: { floor: FloorIndex }) => {
  const isFloor = floor !== FELLOWS;
  // Fellows are open at any level; the check for them ends before `isFloorOpen`, which is asked
  // about real floors only.
  const unlocked = !isFloor || isFloorOpen(floor, currentLevel());
  // The counts need an entry for the fellows' list as well as for each floor, or the tile can't be
  // drawn.
  const { total, challenged } = dataStore.read('pmdCount')[floor]!;
  // A locked floor shows an empty bar whatever the store says, and so does one without an entry.
  const passes = unlocked ? (dataStore.read('challengeData')[floor] ?? 0) : 0;
  // A locked tile can be tapped too: `openPmdFloor` gets the lock and the number of dungeons left.
  // With 5 of 12 challenged that is 7; with 12 of 12 it is 0 and the tile is marked as empty. The
  // event item stands outside the button, so a tap on it doesn't count as one on the tile.
  return (
    <div className={styles.place}>
      <button
        type="button"
        className={styles.tile}
        data-unlocked={unlocked}
        data-empty={total <= challenged}
        onClick={() => openPmdFloor(floor, unlocked, total - challenged)}
      >
        <span className={styles.title}>
          {unlocked ? (
            <PmdFloorTitle floor={floor} />
          ) : (
            <OutlinedText outline={2}>{`Floor ${floor + 1} (Level ${floorLevelGates[floor]}+)`}</OutlinedText>
          )}
        </span>
        {unlocked && (
          <span className={styles.count}>
            Challenged: {challenged}/{total}
          </span>
        )}
        {isFloor && <SegmentedBar label="Passes" value={passes} count={MAX_CHALLENGES} width="57cqw" height="3.2cqw" />}
        <Badges floor={floor} />
      </button>
      {isFloor && (
        <span className={styles.token}>
          <HiddenEventItem place={floor} mode="maker" />
        </span>
      )}
    </div>
  );
});
