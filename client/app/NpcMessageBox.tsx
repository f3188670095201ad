/*
 * Lays out a name and a line of speech in one panel, with a picture in a tile after it. The
 * speaker alone settles both name and picture unless the caller brings its own.
 */
import type { ReactNode } from 'react';
import { type Speaker, speakerNames } from '../../rules/speakers.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './NpcMessageBox.module.css';

interface Props {
  speaker: Speaker;
  text: ReactNode;
  /** Shown in place of the speaker's own name and face. */
  name?: string;
  /**
   * Used as it stands, as a picture and not mirrored. Without it, `npc/${speaker}.png` shows
   * mirrored, in the style for faces.
   */
  portrait?: string;
  /** A CSS length. */
  textSize?: string;
  /**
   * A bare factor of the font size, for the text but not for the name.
   */
  lineHeight?: number;
  align?: 'left' | 'center';
}

/** What a villager says, beside their face. */
export const NpcMessageBox = ({
  speaker,
  text,
  name = speakerNames[speaker],
  portrait,
  textSize = 'min(6cqw, 3.25cqh)',
  lineHeight = 0.9,
  align = 'center',
}: Props) => (
  <div className={styles.box} style={{ '--text-size': textSize }}>
    <div className={styles.panel}>
      <OutlinedText className={styles.name} outlineColour="rgb(var(--ink-rgb) / 50%)">
        {name}
      </OutlinedText>
      <OutlinedText className={styles.text} outline={0.75} style={{ lineHeight, textAlign: align }}>
        {text}
      </OutlinedText>
    </div>
    <div className={styles.tile}>
      <div className={styles.frame}>
        <div className={portrait ? styles.picture : styles.face}>
          <GameIcon source={portrait ?? `npc/${speaker}.png`} width="17.5cqw" height="17.5cqw" mirrored={!portrait} />
        </div>
      </div>
    </div>
  </div>
);
