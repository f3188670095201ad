import type { GameEvent } from '../../rules/events.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './EventBadge.module.css';

/** Belongs to an event, or hides something of it. */
export const EventBadge = ({ event, enlarged = false }: { event: GameEvent; enlarged?: boolean }) => (
  <span role="img" aria-label={`${event.name} Event`} className={styles.badge} data-enlarged={enlarged}>
    <GameIcon source={event.tokenIcon} width="2.5cqh" height="2.5cqh" />
  </span>
);
