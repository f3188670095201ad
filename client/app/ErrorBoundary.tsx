import { Component, type ReactNode } from 'react';
import { GameButton } from '../views/GameButton.tsx';
import styles from './ErrorBoundary.module.css';

interface Props {
  children: ReactNode;
  /** Nothing shows after a fault, since the game can be played without it. */
  dispensable?: boolean;
}

/** A fault in one view takes nothing else of the game with it. */
export class ErrorBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override render(): ReactNode {
    if (!this.state.failed) return this.props.children;
    if (this.props.dispensable) return null;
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
