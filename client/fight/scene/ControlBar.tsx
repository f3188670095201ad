import type { ReactNode } from 'react';
import { EitherLayer } from '../../views/FadingLayer.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { BackGlyph } from '../../views/glyphs.ts';
import styles from './ControlBar.module.css';

interface Props {
  /** It fades out and takes no taps. */
  away: boolean;
  /** Without it, nobody leaves. */
  leave?: { label: string; onClick: () => void };
  statusesOpen: boolean;
  /** Without it, there is nothing to choose between. */
  onSwitch?: () => void;
  /** What else there is to do or to know. */
  children?: ReactNode;
}

const sign = (icon: number) => <GameIcon source={`icons/${icon}.png`} width="4cqh" height="4cqh" />;

/** Between the fighters and the skills: the way out on the left, the way to the status effects and back on the right. */
export const ControlBar = ({ away, leave, statusesOpen, onSwitch, children }: Props) => (
  <div className={styles.bar} inert={away}>
    {leave && (
      <button type="button" className={styles.leave} aria-label={leave.label} onClick={leave.onClick}>
        <BackGlyph />
      </button>
    )}
    {children}
    <button
      type="button"
      className={styles.status}
      inert={!onSwitch}
      aria-label="Status"
      aria-pressed={statusesOpen}
      onClick={onSwitch}
    >
      <EitherLayer isFirst={statusesOpen} first={sign(35)} second={sign(42)} />
    </button>
  </div>
);
