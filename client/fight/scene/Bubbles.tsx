import type { ReactNode } from 'react';
import type { Colour, OwnFirstSlot } from '../../../rules/numbers.ts';
import { clipShapes } from '../../views/clipShapes.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import styles from './Bubbles.module.css';
import { ChoiceRow } from './ChoiceRow.tsx';
import { FighterIcon } from './FighterIcon.tsx';

interface SizeProps {
  /** CSS lengths. */
  width: string;
  height: string;
}

/** Something that a fighter, or the game, says at the place to its left. */
export const SpeechBubble = ({ width, height, children }: SizeProps & { children: ReactNode }) => (
  <div className={styles.speech} style={{ '--width': width, '--height': height }}>
    <div className={styles.pointer} style={{ clipPath: clipShapes.leftPointer }} />
    <div className={styles.body}>{children}</div>
  </div>
);

/** A message of the quick chat beside whoever sent it. */
export const ChatBubble = ({
  icons,
  colour,
  width,
  height,
}: SizeProps & { icons: readonly number[]; colour: Colour }) => (
  <div
    className={styles.chat}
    style={{ '--width': width, '--height': `calc(0.8 * ${height})`, '--count': icons.length }}
  >
    <div className={styles.pointer} style={{ clipPath: clipShapes.leftPointer }} />
    <div className={styles.body}>
      <ChoiceRow icons={icons} colour={colour} size="var(--icon)" outlineColour="var(--ink)" shadowless />
    </div>
  </div>
);

interface PortraitProps {
  slot: OwnFirstSlot;
  /** Nothing shows without one. */
  picture: string;
  colour: Colour;
  /** A CSS length. */
  size: string;
}

/** The face of a party member, with its place in the fight. */
export const ChatPortrait = ({ slot, picture, colour, size }: PortraitProps) =>
  picture !== '' && (
    <div className={styles.portrait} style={{ '--size': size }}>
      <span className={styles.face}>
        <GameIcon source={picture} width="100%" height="100%" recolour={colour} mirrored />
      </span>
      <span className={styles.place}>
        <FighterIcon slot={slot} size="calc(0.4 * var(--size))" lineHeight={0.85} outline={1.25} />
      </span>
    </div>
  );
