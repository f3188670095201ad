import { observer } from 'mobx-react-lite';
import styles from './GuestLogout.module.css';
import type { GuestNote } from './leaving.ts';

/** What guests have to keep before they leave. */
export const GuestLogout = observer(({ note }: { note: GuestNote }) => (
  <div className={styles.notice}>
    <h2>{note.leaving.title}</h2>
    <p>This code is the only way back to {note.leaving.name}. Tap on it to copy it and paste it somewhere safe.</p>
    <button type="button" className={styles.code} onClick={note.copy}>
      {note.code}
    </button>
    <p role="status" className={styles.answer}>
      {note.answer}
    </p>
  </div>
));
