import type { ReactNode } from 'react';
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { EmptyNote } from './EmptyNote.tsx';
import { FloorRangeTag } from './FloorLabel.tsx';
import styles from './ListByFloors.module.css';
import { LongList } from './LongList.tsx';
import type { ScrollPlace } from './scrollPlace.ts';

/** Things side by side, or what divides two floors. */
type Row = { floor: FloorNumber; things: number[] } | { floor: FloorNumber; above: FloorNumber };

const rowsOf = (things: readonly number[], columns: number, floorOf: (thing: number) => FloorNumber): Row[] => {
  const rows: Row[] = [];
  for (const thing of things) {
    const floor = floorOf(thing);
    const last = rows.at(-1);
    if (last && 'things' in last && last.floor === floor && last.things.length < columns) {
      last.things.push(thing);
      continue;
    }
    if (last && last.floor !== floor) rows.push({ floor, above: last.floor });
    rows.push({ floor, things: [thing] });
  }
  return rows;
};

interface Props {
  label: string;
  /** By their numbers, floor by floor. */
  things: readonly number[];
  floorOf: (thing: number) => FloorNumber;
  columns: number;
  /** A CSS length, with the gap to the next row. */
  rowHeight: string;
  /** What it says while there are no things. */
  nothing: string;
  place?: ScrollPlace;
  /** For padding, gaps and masks. */
  className?: string;
  children: (thing: number) => ReactNode;
}

/** A grid of any length, with a line between two floors. */
export const ListByFloors = ({ things, floorOf, columns, rowHeight, nothing, children, ...list }: Props) =>
  things.length === 0 ? (
    <EmptyNote>{nothing}</EmptyNote>
  ) : (
    <LongList
      {...list}
      items={rowsOf(things, columns, floorOf)}
      keyOf={(row) => ('things' in row ? row.things[0]! : `from ${row.floor}`)}
      entryHeight={rowHeight}
    >
      {(row) =>
        'things' in row ? (
          <div className={styles.row} style={{ '--columns': columns }}>
            {row.things.map((thing) => (
              <div key={thing}>{children(thing)}</div>
            ))}
          </div>
        ) : (
          <div className={styles.divider}>
            <FloorRangeTag below={row.floor} above={row.above} />
          </div>
        )
      }
    </LongList>
  );
