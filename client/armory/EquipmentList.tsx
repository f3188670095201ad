import { observer } from 'mobx-react-lite';
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { equipmentAt } from '../catalogue/tables.ts';
import { FloorRangeTag } from '../views/FloorLabel.tsx';
import { LongList } from '../views/LongList.tsx';
import { armoryScreen } from './armoryScreen.ts';
import styles from './EquipmentList.module.css';
import { EquipmentTile } from './EquipmentTile.tsx';

const COLUMNS = 3;

/** Three pieces side by side, or what divides two floors. */
type Row = { floor: FloorNumber; pieces: number[] } | { floor: FloorNumber; above: FloorNumber };

const rowsOf = (pieces: readonly number[]): Row[] => {
  const rows: Row[] = [];
  for (const item of pieces) {
    const { floor } = equipmentAt(item);
    const last = rows.at(-1);
    if (last && last.floor !== floor) rows.push({ floor, above: last.floor });
    const row = rows.at(-1);
    if (row && 'pieces' in row && row.pieces.length < COLUMNS) row.pieces.push(item);
    else rows.push({ floor, pieces: [item] });
  }
  return rows;
};

/** The equipment of all open floors. */
export const EquipmentList = observer(() => {
  const { pieces } = armoryScreen;
  if (pieces.length === 0) {
    return <p className={styles.nothing}>There are no items available to craft right now.</p>;
  }
  return (
    <LongList
      label="Equipment"
      className={styles.list}
      items={rowsOf(pieces)}
      keyOf={(row) => ('pieces' in row ? row.pieces[0]! : `above ${row.above}`)}
      entryHeight="31cqw"
    >
      {(row) =>
        'pieces' in row ? (
          <div className={styles.row}>
            {row.pieces.map((item) => (
              <EquipmentTile key={item} item={item} />
            ))}
          </div>
        ) : (
          <FloorRangeTag below={row.above} above={row.floor} />
        )
      }
    </LongList>
  );
});
