/*
 * Draws one floor of a dungeon as a button that selects it or gives it up again. The player's
 * level decides between two faces: an open floor shows its name, the time to its next charge and a
 * bar of charges, a closed one lies under fog with the level it needs. Names and elements come
 * from the dungeon table, charges and times from the data store, and the selection from the
 * dungeon menu's model, which a click changes through selectFloor.
 */
import { observer } from 'mobx-react-lite';
import { dungeonTable, floorLevelGates, isFloorOpen } from '../../rules/dungeons.ts';
import { type FloorIndex, MINUTE } from '../../rules/numbers.ts';
import { MOST_CHARGES, rechargePeriods } from '../../rules/portals.ts';
import { HiddenEventItem } from '../shop/HiddenEventItem.tsx';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { elementColours, elementGradients, floorColours, textGradient } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { timeLeft } from '../views/timeLeft.ts';
import { dungeonMenuModel, selectFloor } from './dungeonMenu.ts';
import styles from './FloorTile.module.css';

interface Props {
  dungeon: number;
  floor: FloorIndex;
}

/** In whole minutes, as players count them. */
const timeToNextCharge = (floor: FloorIndex): string => {
  // The stored value is used as a fraction of the period, whatever its name says. Minutes passed
  // are rounded down, so the time left is rounded up: at 0.26 of 60 minutes, 15 have passed and 45
  // are shown. Below a full period at least something is left.
  const minutes = rechargePeriods[floor]! / MINUTE;
  const passed = Math.floor(dataStore.read('dungTimerPerc')[floor]! * minutes);
  return timeLeft((minutes - passed) * MINUTE, 'short');
};

const PortalChargesBar = observer(({ dungeon, floor }: Props) => {
  // A portal without an entry counts as empty, which makes the missing part 1, the whole bar. With
  // every charge there it is 0.
  const charges = dataStore.read('dungTimers').charges[floor] ?? 0;
  const { element } = dungeonTable[dungeon]!.floors[floor]!;
  return (
    <span
      role="img"
      aria-label={`${charges} of ${MOST_CHARGES} charges`}
      className={styles.charges}
      style={{ '--colours': elementGradients[element]!.join(), '--missing': 1 - charges / MOST_CHARGES }}
    />
  );
});

const OpenFloor = observer(({ dungeon, floor }: Props) => {
  const { name, element } = dungeonTable[dungeon]!.floors[floor]!;
  return (
    <>
      <span className={styles.title}>
        <OutlinedText>Floor {floor + 1}</OutlinedText>
        <OutlinedText
          outline={2}
          className={styles.name}
          gradient={textGradient(floorColours[element]!.toReversed(), [-0.1, 0.1, 0.8, 1])}
        >
          {name}
        </OutlinedText>
      </span>
      <span className={styles.countdown}>
        Next in: <b>{timeToNextCharge(floor)}</b>
      </span>
      <PortalChargesBar dungeon={dungeon} floor={floor} />
    </>
  );
});

/** A floor at the portal: what it looks like, and how often the player can go in. */
export const FloorTile = observer(({ dungeon, floor }: Props) => {
  // A closed floor's button stays clickable on purpose: selectFloor checks the level again and
  // lets the portal keeper say why it won't open.
  const isOpen = isFloorOpen(floor, currentLevel());
  const { element } = dungeonTable[dungeon]!.floors[floor]!;
  // Floors count from 0 in the code but from 1 for players and in picture names, so floor 0 of
  // dungeon 1 is "Floor 1" with D1F1.png.
  return (
    <div className={styles.place} data-spot={floor === 0 ? 'first floor' : undefined}>
      <button
        type="button"
        aria-pressed={floor === dungeonMenuModel.selectedFloor}
        data-open={isOpen}
        className={styles.tile}
        style={{ '--element': elementColours[element] }}
        onClick={() => selectFloor(floor)}
      >
        <span className={styles.picture}>
          <GameIcon source={`background/menu/D${dungeon}F${floor + 1}.png`} width="100%" height="100%" />
        </span>
        {isOpen ? (
          <OpenFloor dungeon={dungeon} floor={floor} />
        ) : (
          <>
            <span className={styles.fog}>
              <GameIcon source="background/menu/fog.png" width="100%" height="100%" />
            </span>
            <OutlinedText className={styles.title}>
              Floor {floor + 1} (Level {floorLevelGates[floor]}+)
            </OutlinedText>
          </>
        )}
      </button>
      <span className={styles.token}>
        <HiddenEventItem place={floor} mode="solo" />
      </span>
    </div>
  );
});
