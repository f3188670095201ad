/*
 * Draws the bar above the login page, with sound, settings and, for unknown players, help. The
 * sound button reads and sets the shared players' volumes, and the help button lights up while the
 * shared reminder is on.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { musicPlayer } from '../app/music.ts';
import { openPanel } from '../app/overlays.ts';
import { soundEffectPlayer } from '../app/soundEffects.ts';
import { SettingsButton } from '../settings/SettingsButton.tsx';
import { HelpGlyph, MutedGlyph, SoundGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { helpReminder } from './helpReminder.ts';
import styles from './LoginTopBar.module.css';

/**
 * Adds the help panel to the names that openPanel accepts, by merging into the interface of the
 * panels module. The panel needs no values, hence the plain object.
 */
declare module '../app/panels.tsx' {
  interface PanelValues {
    loginHelp: object;
  }
}

/**
 * The music's volume alone decides the direction. From 0 the music goes to 0.1 and the effects to
 * 0.2; from 0.7, say, both go to 0. Earlier volumes aren't remembered here.
 */
const toggleSound = (): void => {
  const isSilent = musicPlayer.volume === 0;
  musicPlayer.setVolume(isSilent ? 0.1 : 0);
  soundEffectPlayer.setVolume(isSilent ? 0.2 : 0);
};

/**
 * Follows the volume itself instead of a flag, so a change made elsewhere shows here too.
 */
const SoundToggle = observer(() => {
  const hasSound = musicPlayer.volume > 0;
  return (
    <button type="button" aria-label="Sound" aria-pressed={hasSound} className={styles.button} onClick={toggleSound}>
      {hasSound ? <SoundGlyph /> : <MutedGlyph color="var(--red)" />}
    </button>
  );
});

const Help = observer(() => {
  // Hands hide to React as the cleanup, without calling it: the reminder ends when the button
  // leaves the page, not when it appears.
  useEffect(() => helpReminder.hide, []);
  return (
    <button
      type="button"
      aria-label="Help"
      className={`${styles.button} ${helpReminder.isShown ? styles.reminding : ''}`}
      onClick={() => openPanel('loginHelp', {})}
    >
      <OutlinedText className={styles.word}>Help</OutlinedText>
      <HelpGlyph />
    </button>
  );
});

/** Who is known here has found the way already and needs no help. */
export const LoginTopBar = ({ offersHelp }: { offersHelp: boolean }) => (
  <header className={styles.bar}>
    <SoundToggle />
    <SettingsButton />
    {offersHelp && <Help />}
  </header>
);
