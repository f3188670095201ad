import type { ReactNode } from 'react';
import type { Colour } from '../../rules/numbers.ts';
import { skinAt } from '../catalogue/tables.ts';
import { pathColour } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './SkinRow.module.css';

/** A skin in a list, with its name and what else there is to say. */
export const SkinRow = ({ skin, colour, children }: { skin: number; colour: Colour; children: ReactNode }) => {
  const { name, path } = skinAt(skin);
  return (
    <>
      <GameIcon source={`skins/${skin}.png`} width="9cqh" height="9cqh" recolour={colour} mirrored />
      <span className={styles.words}>
        <strong style={{ color: pathColour(path) }}>{name}</strong>
        {children}
      </span>
    </>
  );
};
