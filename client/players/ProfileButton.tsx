import { observer } from 'mobx-react-lite';
import type { CSSProperties, ReactNode } from 'react';
import { displayRowOf } from '../store/playerRows.ts';
import { openPlayerProfile } from './profileCard.ts';

interface Props {
  player: number;
  className?: string;
  style?: CSSProperties;
  /** An avatar, or a whole row. */
  children: ReactNode;
}

/** Whoever sees another player taps there to learn more. */
export const ProfileButton = observer(({ player, className, style, children }: Props) => (
  <button
    type="button"
    aria-label={`Profile of ${displayRowOf(player).name}`}
    className={className}
    style={style}
    onClick={() => openPlayerProfile(player)}
  >
    {children}
  </button>
));
