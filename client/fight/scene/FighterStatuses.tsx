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
  /** CSS lengths. */
  width: string;
  height: string;
}

/** All status effects of a fighter in little room. */
export const StatusEffectList = observer(({ statuses, width, height, onRight = false }: ListProps) => (
  <div className={styles.list} data-right={onRight} style={{ '--width': width, height }}>
    {groupStatuses(statuses, (strength) => -Math.abs(strength)).map((entries, group) => (
      <ChipRows key={group === 0 ? 'ungraded' : 'graded'} entries={entries} />
    ))}
  </div>
));
