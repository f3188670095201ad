/*
 * Draws one piece of the armory's list as a button whose look follows how well the player knows
 * the piece. An undiscovered one is a grey shape named ??? with no badge, set or stats, and one at
 * shown level 0 is drawn in greyscale. The button's id comes from `tileName`, by which the flying
 * picture finds the tile again, so both have to keep using that function. A tap goes to
 * `selectArmoryItem`, which opens the details or lets the smith give a hint.
 */
import { observer } from 'mobx-react-lite';
import { equipmentAt } from '../catalogue/tables.ts';
import { elementIcon } from '../views/ElementBadge.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { armoryScreen, selectArmoryItem } from './armoryScreen.ts';
import { EquipmentSetTag } from './EquipmentSetTag.tsx';
import { EquipmentStatList } from './EquipmentStatList.tsx';
import styles from './EquipmentTile.module.css';
import { pieceState } from './pieces.ts';
import { slots } from './slots.ts';
import { UpgradeBadge } from './UpgradeBadge.tsx';

/** Finds the tile of a piece, whose picture flies from there into its details. */
export const tileName = (item: number): string => `piece-${item}`;

/** A piece of equipment as the player knows it: a shape, a wish, or a treasure. */
export const EquipmentTile = observer(({ item }: { item: number }) => {
  // A set gets its tag from 1 to 9; with 0, or with 10 and above, the tile shows none.
  const { shownLevel, undiscovered, forging, set } = pieceState(item);
  const { name, element, slotKind } = equipmentAt(item);
  // One switch turns on stats for the whole list, but an undiscovered piece must not give its
  // values away. The stat list counts levels from 0, so a piece shown at level 3 asks it for level
  // 2.
  const statsView = armoryScreen.statsView && !undiscovered;
  return (
    <button
      type="button"
      id={tileName(item)}
      aria-label={undiscovered ? '???' : name}
      className={styles.tile}
      data-stats={statsView}
      onClick={() => selectArmoryItem(item)}
    >
      <span className={styles.picture}>
        <GameIcon
          source={`equipment/${item}.png`}
          width="25.25cqw"
          height="25.25cqw"
          greyscale={shownLevel === 0}
          tint={undiscovered ? 'var(--grey)' : undefined}
        />
      </span>
      {!undiscovered && (
        <>
          <span className={styles.badge}>
            <UpgradeBadge shownLevel={shownLevel} forging={forging} />
          </span>
          {set > 0 && set < 10 && (
            <span className={styles.set}>
              <EquipmentSetTag set={set} />
            </span>
          )}
          {statsView && (
            <span className={styles.stats}>
              <span className={styles.kind}>
                <GameIcon source={elementIcon(element)} width="3cqh" height="3cqh" />
                <GameIcon source={slots[slotKind].icon} width="2.25cqh" height="2.25cqh" />
              </span>
              <EquipmentStatList item={item} level={shownLevel - 1} />
            </span>
          )}
        </>
      )}
    </button>
  );
});
