import type { LevelIndex } from '../../rules/numbers.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { equipmentAt, resourceAt, statusEffectAt } from '../catalogue/tables.ts';
import { elementColours } from './colours.ts';
import styles from './equipmentDetail.module.css';
import { GameIcon } from './GameIcon.tsx';

/** The note of a piece that was found and not kept. */
export const DISCARDED = 'Auto-discarded because an item of equal or greater quality is already owned';

interface Piece {
  item: number;
  level: LevelIndex;
  /** Stands in place of the stats, such as why the piece was discarded. */
  note?: string;
}

const EquipmentDetail = ({ item, level, note }: Piece) => {
  const { name, element, stats } = equipmentAt(item);
  return (
    <div className={styles.detail}>
      <h2 className={styles.name} style={{ color: elementColours[element] }}>
        {name}
      </h2>
      <p className={styles.level}>Level {level + 1}</p>
      {note ? (
        <p className={styles.note}>{note}</p>
      ) : (
        stats[level]?.map(({ stat, value }) => (
          <p key={stat} className={styles.stat}>
            <GameIcon source={`se/${stat}.png`} label={statusEffectAt(stat).name} width="4.25cqh" height="4.25cqh" />
            {value > 0 && '+'}
            {value}
          </p>
        ))
      )}
    </div>
  );
};

/** Tells what a piece of equipment does at a level. */
export const showEquipmentDetail = ({ greyed, ...piece }: Piece & { greyed?: boolean }): void => {
  showConfirmDialog({
    icon: `equipment/${piece.item}.png`,
    greyscale: greyed,
    body: <EquipmentDetail {...piece} />,
  });
};

/** Tells what a resource is. */
export const showResourceDetail = (resource: number): void => {
  const { name, description } = resourceAt(resource);
  showConfirmDialog({ title: name, message: description, icon: `resources/${resource}.png` });
};
