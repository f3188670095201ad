/*
 * Shows three pictures in a row and reports a tap as its index there. The parent owns the choice:
 * `onSelect` asks for a change, and the picture lights up once `selected` comes back with it. A
 * tap on the picture already selected goes on to `onChangeColour` instead, and a message teaches
 * that second tap.
 */
import { useRef } from 'react';
import type { Colour } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { masteryPathInfos } from '../../rules/stats/masteryPaths.ts';
import { dropHint, showNpcMessage } from '../app/npcMessages.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { villageGuard } from '../app/speakers.ts';
import { GameIcon } from './GameIcon.tsx';
import styles from './PathSkinSelector.module.css';

/**
 * An index here equals the one in `masteryPathInfos` because the slice starts at its head;
 * `selected` and `onSelect` count on that.
 */
const basePaths = masteryPathInfos.slice(0, 3);

interface Props {
  /** -1 for none. */
  selected: number;
  colour: Colour;
  onSelect: (path: number) => void;
  /** Another tap on the chosen one leads to its colours. */
  onChangeColour?: () => void;
}

/** The three base paths to choose from. The chosen one stands in front, in the player's colour. */
export const PathSkinSelector = ({ selected, colour, onSelect, onChangeColour }: Props) => {
  // Nothing drawn depends on it, so a ref spares a render. A new mount starts at false again.
  const hinted = useRef(false);
  const tap = (path: number) => {
    if (path === selected) {
      dropHint();
      onChangeColour?.();
      return;
    }
    onSelect(path);
    playSoundEffect(MenuSound.click);
    // Without `onChangeColour` a second tap leads nowhere, so the hint would mislead.
    if (!onChangeColour || hinted.current) return;
    hinted.current = true;
    showNpcMessage({ ...villageGuard('Tap on the sprite again to change its color.', 4), givesWay: true });
  };
  return (
    <div className={styles.row} data-chosen={selected >= 0}>
      {basePaths.map(({ name, skins: [skin] }, path) => (
        <button
          key={name}
          type="button"
          aria-label={name}
          aria-pressed={path === selected}
          className={styles.skin}
          onClick={() => tap(path)}
        >
          <GameIcon
            source={`skins/${skin}.png`}
            width="min(25cqw, 17.5cqh)"
            height="min(25cqw, 17.5cqh)"
            recolour={colour}
            greyscale={path !== selected}
            mirrored
          />
        </button>
      ))}
    </div>
  );
};
