import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { displayRowOf } from '../store/playerRows.ts';
import { PlayerFlareFrame } from './FlareFrame.tsx';
import { PlayerAvatar } from './PlayerAvatar.tsx';
import styles from './PlayerRow.module.css';

interface Props {
  player: number;
  /** What a tap on the row does; without it, nothing. */
  action?: { label: string; act: () => void } | undefined;
  /** On both sides of the player. Buttons there take their own taps. */
  left: ReactNode;
  right: ReactNode;
  /** A CSS length. The row is a quarter as high. */
  width?: string;
  /** Without the flare. */
  plain?: boolean;
  /** Shows in place of the player's own avatar. */
  children?: ReactNode;
}

/** Another player in a list, behind the ranking flare that they wear. */
export const PlayerRow = observer(({ player, action, left, right, width = '100cqw', plain, children }: Props) => (
  <div className={styles.row} style={{ '--row': width }}>
    {!plain && (
      <span className={styles.flare}>
        <PlayerFlareFrame kind="ranking" player={player} width={width} />
      </span>
    )}
    {action && (
      <button
        type="button"
        className={styles.action}
        aria-label={`${action.label} ${displayRowOf(player).name}`}
        onClick={action.act}
      />
    )}
    <span className={styles.side}>{left}</span>
    <span className={styles.player}>{children ?? <PlayerAvatar player={player} width="calc(0.4 * var(--row))" />}</span>
    <span className={styles.side}>{right}</span>
  </div>
));
