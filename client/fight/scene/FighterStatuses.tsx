import { observer } from 'mobx-react-lite';
import type { FighterStatus } from '../../../rules/fight/applyTurn.ts';
import { StatusEffectChip } from '../../views/StatusEffectChip.tsx';
import styles from './FighterStatuses.module.css';
import { goodness, groupStatuses, type ListedStatus } from './statusGroups.ts';

const ChipRows = ({ entries }: { entries: readonly ListedStatus[] }) =>
  entries.length > 0 && (
    <div className={styles.chips}>
      {entries.map(({ effect, strength, turns, cancelled }) => (
        <span key={`${effect} ${strength}`} style={{ opacity: cancelled ? 0.4 : 1 }}>
          <StatusEffectChip effect={effect} strength={strength} turns={turns} size="var(--chip)" />
        </span>
      ))}
    </div>
  );

interface StripProps {
  statuses: readonly FighterStatus[];
  good: boolean;
}

/** The buffs of a fighter, or its debuffs. */
const StatusStrip = observer(({ statuses, good }: StripProps) => {
  const own = statuses.filter((status) => (good ? goodness(status) >= 0 : goodness(status) <= 0));
  return (
    <div className={styles.strip} data-good={good} data-empty={own.length === 0}>
      {groupStatuses(own, (strength) => -strength).map((entries, group) => (
        <ChipRows key={group === 0 ? 'ungraded' : 'graded'} entries={entries} />
      ))}
    </div>
  );
});

interface RowProps {
  statuses: readonly FighterStatus[];
  /** Of the fighter on the right half of the scene. */
  onRight?: boolean;
}

/** What helps and what harms a fighter, at its edge of the screen. */
export const FighterStatusRow = ({ statuses, onRight = false }: RowProps) => (
  <div className={styles.row} data-right={onRight}>
    {statuses.length > 0 && (
      <div className={styles.strips}>
        <StatusStrip statuses={statuses} good />
        <StatusStrip statuses={statuses} good={false} />
      </div>
    )}
  </div>
);

interface ListProps extends RowProps {
  /** CSS lengths. Without a height, it is as high as it has to be. */
  width: string;
  height?: string;
}

/** How large chips may be when so many stand in a row, in parts of the list's width. */
const chipSizes = [
  [3, 0.275],
  [4, 0.22],
  [5, 0.175],
] as const;

/** The largest chips with which all rows find room. */
const fittingChip = (groups: readonly ListedStatus[][], width: string, height: string): string => {
  const sizes = chipSizes.map(([count, size]) => {
    const rows = groups.reduce((sum, entries) => sum + Math.ceil(entries.length / count), 0);
    return `min(${size} * ${width}, 0.85 * ${height} / ${Math.max(1, rows)})`;
  });
  return `max(${sizes.join()})`;
};

/** All status effects of a fighter in little room. */
export const StatusEffectList = observer(({ statuses, width, height, onRight = false }: ListProps) => {
  const groups = groupStatuses(statuses, (strength) => -Math.abs(strength));
  return (
    <div
      className={styles.list}
      data-right={onRight}
      style={{ '--width': width, height, '--chip': height && fittingChip(groups, width, height) }}
    >
      {groups.map((entries, group) => (
        <ChipRows key={group === 0 ? 'ungraded' : 'graded'} entries={entries} />
      ))}
    </div>
  );
});
