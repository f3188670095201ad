/*
 * Shows the dialog for one piece: its name, flying picture, source, stats and, if the smith can
 * work on it, the button to order the next level. The piece comes in as a property, while
 * `armoryScreen.selected` tells the picture which way to fly. Both the dialog hook and the ground
 * behind the box close it through `closeArmoryDetail`, which resets that selection.
 */
import { observer } from 'mobx-react-lite';
import { EquipmentSource } from '../../protocol/catalogues/records.ts';
import { LAST_PIECE_LEVEL } from '../../rules/armory/forging.ts';
import { gameEventOf } from '../../rules/events.ts';
import { useDialog } from '../app/useDialog.ts';
import { equipmentAt } from '../catalogue/tables.ts';
import { elementColours, elementGradients, textGradient, tierColours } from '../views/colours.ts';
import { elementIcon } from '../views/ElementBadge.tsx';
import { FittingLine } from '../views/FittingLine.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { OnwardGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { armoryScreen, closeArmoryDetail } from './armoryScreen.ts';
import { EquipmentStatList } from './EquipmentStatList.tsx';
import { FlyingPicture } from './FlyingPicture.tsx';
import { ForgeButton } from './ForgeButton.tsx';
import styles from './PieceDetail.module.css';
import { PieceSource } from './PieceSource.tsx';
import { pieceState } from './pieces.ts';
import { slots } from './slots.ts';

/** `level` is what players see, from 1 to 5. */
const LevelColumn = ({ item, level }: { item: number; level: number }) => (
  <div className={styles.level}>
    <h3 style={{ color: tierColours[level - 1]![0] }}>Level {level}</h3>
    <EquipmentStatList item={item} level={level - 1} size="2.85cqh" />
  </div>
);

/**
 * Closing sets `selected` to 0, so `shown` turns false while this picture is still mounted, and
 * the flight runs backwards into the tile. A constant true would lose the way back.
 */
const Picture = observer(({ item }: { item: number }) => {
  // A piece without an event, or whose event has no token, gets no token in its picture.
  const token = gameEventOf(equipmentAt(item).event)?.tokenIcon;
  return (
    <FlyingPicture item={item} shown={armoryScreen.selected === item}>
      <GameIcon
        source={`equipment/${item}.png`}
        width="min(25.25cqw, 13.5cqh)"
        height="min(25.25cqw, 13.5cqh)"
        greyscale={pieceState(item).shownLevel === 0}
      />
      {token && (
        <span className={styles.token}>
          <GameIcon source={token} width="4cqh" height="4cqh" />
        </span>
      )}
    </FlyingPicture>
  );
});

/** All about a piece of equipment, with the smith's offer to make it or to make it better. */
export const PieceDetail = observer(({ item }: { item: number }) => {
  const { name, element, slotKind, source } = equipmentAt(item);
  const { shownLevel } = pieceState(item);
  // Pieces from other sources can't be forged, and the last level has nothing after it. This one
  // condition governs both the second column and the button, though the column also needs a shown
  // level above 0.
  const canImprove = source === EquipmentSource.craft && shownLevel < LAST_PIECE_LEVEL;
  // A piece at shown level 0 has one column, for level 1, and a button to craft it. At level 2 a
  // craftable piece has columns for 2 and 3 with an arrow between them. Math.max matters because
  // level 0 would look up the tier colours at -1 and fail. The name's gradient is turned round
  // with toReversed, which copies, so the shared colours keep their order.
  return (
    <div ref={useDialog<HTMLDivElement>(closeArmoryDetail)} tabIndex={-1} className={styles.layer}>
      <button type="button" aria-label="Close" className={styles.ground} onClick={closeArmoryDetail} />
      <article className={styles.box} data-spot="piece" aria-label={name}>
        <h2 className={styles.name} style={{ borderColor: elementColours[element] }}>
          <FittingLine>
            <OutlinedText
              outline={2}
              gradient={textGradient(
                element === 4 ? ['var(--white)', 'var(--white)'] : elementGradients[element]!.toReversed(),
                [0.2, 0.65, 1],
              )}
            >
              {name}
            </OutlinedText>
          </FittingLine>
        </h2>
        <div className={styles.kind}>
          <GameIcon source={elementIcon(element)} width="5cqh" height="5cqh" />
          <Picture item={item} />
          <GameIcon source={slots[slotKind].icon} label={slots[slotKind].name} width="4.5cqh" height="4.5cqh" />
        </div>
        <PieceSource item={item} />
        <div className={styles.levels}>
          <LevelColumn item={item} level={Math.max(1, shownLevel)} />
          {canImprove && shownLevel > 0 && (
            <>
              <OnwardGlyph className={styles.arrow} />
              <LevelColumn item={item} level={shownLevel + 1} />
            </>
          )}
        </div>
      </article>
      {canImprove && <ForgeButton item={item} />}
    </div>
  );
});
