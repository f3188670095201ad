import { settings } from '../platform/settings.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './AboutPanel.module.css';

export const AboutPanel = () => (
  <section className={styles.panel}>
    <GameIcon source="icons/logo.png" width="60cqw" height="40cqw" />
    <h1>Emberholt</h1>
    <p>
      Release {settings.clientVersion}:{settings.clientBuild}
    </p>
  </section>
);
