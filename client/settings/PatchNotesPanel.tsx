/*
 * Lists the patch notes in the order of their array; versions, and the texts within one version,
 * serve as keys and so mustn't repeat.
 */
import styles from './PatchNotesPanel.module.css';
import { patchNotes } from './patchNotes.ts';

export const PatchNotesPanel = () => (
  <div className={styles.notes} role="dialog" aria-label="Patch notes">
    {patchNotes.map(({ version, news }) => (
      <section key={version} className={styles.note}>
        <h2>{version}</h2>
        {news.map((text) => (
          <p key={text}>{text}</p>
        ))}
      </section>
    ))}
  </div>
);
