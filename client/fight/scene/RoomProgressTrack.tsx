/*
 * Draws one mark per room and sets each apart as passed, present or still ahead by comparing its
 * number with `room`; the colours and sizes come from the style sheet through data attributes and
 * CSS variables.
 */
import { GameIcon } from '../../views/GameIcon.tsx';
import styles from './RoomProgressTrack.module.css';

interface Props {
  roomCount: number;
  /** From 1. */
  room: number;
  /** A CSS length. */
  width: string;
}

/** How far a run has come through its rooms. The last one holds the boss. */
export const RoomProgressTrack = ({ roomCount, room, width }: Props) => (
  <div
    role="img"
    aria-label={`Room ${room} of ${roomCount}`}
    className={styles.track}
    style={{ '--width': width, '--count': roomCount }}
  >
    {Array.from({ length: roomCount }, (_, place) => {
      const number = place + 1;
      // With 5 rooms and `room` 3, marks 1 and 2 are passed, 3 is here, 4 and 5 are ahead. A
      // `room` above `roomCount` leaves all of them passed.
      const state = number === room ? 'here' : number < room ? 'passed' : 'ahead';
      // In a run of one room, the same mark is first and last, and its icon is outlined from the
      // start.
      const last = number === roomCount;
      return (
        <span key={number} className={styles.room} data-state={state} data-last={last}>
          {last && (
            <GameIcon
              source="icons/73.png"
              width="calc(0.85 * var(--room))"
              height="calc(0.85 * var(--room))"
              outlineColour={state === 'here' ? 'var(--red)' : undefined}
              outlineWidth={3}
            />
          )}
        </span>
      );
    })}
  </div>
);
