import { openLink } from '../platform/links.ts';
import { settings } from '../platform/settings.ts';
import styles from './CommunityInvite.module.css';

/** Where players find others to play with, outside of the game. */
export const CommunityInvite = () => (
  <div className={styles.panel}>
    <section className={styles.card} role="dialog" aria-label="Discord Community">
      <h2>Discord Community</h2>
      <p>
        Emberholt has an active and friendly community on Discord.{'\n'}Join to find many players to play with and
        better coordinate during runs!
      </p>
      <p className={styles.question}>Are you ready to bring it to the next level?</p>
    </section>
    <button type="button" className={styles.button} onClick={() => openLink(settings.communityInviteUri)}>
      Let's go!
    </button>
  </div>
);
