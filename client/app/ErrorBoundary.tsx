import { Component, type ReactNode } from 'react';
import { GameButton } from '../views/GameButton.tsx';
import styles from './ErrorBoundary.module.css';

/** A fault in one view takes nothing else of the game with it. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override render(): ReactNode {
    if (!this.state.failed) return this.props.children;
    return (
      <div className={styles.failed} role="alert">
        <p>Something went wrong here.</p>
        <GameButton
          label="Try again"
          onClick={() => this.setState({ failed: false })}
          width="47.5cqw"
          height="8.8cqh"
          fontSize="4cqh"
        />
      </div>
    );
  }
}
