/*
 * Shows the logo, the release as version and build, and the licences, which are fetched from a
 * packed text file once when the panel appears.
 */
import { useEffect, useState } from 'react';
import { packedFile } from '../platform/packedFiles.ts';
import { settings } from '../platform/settings.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './AboutPanel.module.css';

const readLicences = async (): Promise<string> => {
  const answer = await fetch(packedFile('app/licences.txt'));
  // An answer with an error status counts as empty text, so that an error page isn't shown as
  // licences.
  return answer.ok ? answer.text() : '';
};

/** Which release this is, and whose work it stands on. */
export const AboutPanel = () => {
  const [licences, setLicences] = useState('');
  useEffect(() => {
    // A fetch that fails altogether leaves the empty text standing; the rest of the panel shows
    // regardless.
    readLicences().then(setLicences, () => undefined);
  }, []);

  return (
    <section className={styles.panel} aria-label="About Emberholt">
      <GameIcon source="icons/logo.png" width="48cqw" height="32cqw" />
      <p>
        Release {settings.clientVersion}:{settings.clientBuild}
      </p>
      <p>Thank you for playing! Music and sounds are the game's own, and these works are part of it:</p>
      <pre className={styles.licences}>{licences}</pre>
    </section>
  );
};
