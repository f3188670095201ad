import { GameIcon } from './GameIcon.tsx';
import { LoadingSquares } from './LoadingSquares.tsx';
import styles from './WaitingView.module.css';

/** What players see while they have to wait. */
export const WaitingView = () => (
  <div className={styles.view} role="status" aria-label="Loading">
    <GameIcon source="icons/logo.png" width="min(100cqw, 42cqh)" height="min(66cqw, 28cqh)" />
    <LoadingSquares size="150px" ringWidth="6px" />
  </div>
);
