/*
 * Draws one framed hero portrait, and hands its colour, size and usability to the style sheet as
 * custom properties and a data attribute. The caller says whether the hero is selected and usable.
 */
import { observer } from 'mobx-react-lite';
import { OWN_ARENA_LEVEL } from '../../rules/party.ts';
import { heroAt } from '../catalogue/tables.ts';
import { currentLevel } from '../store/derived.ts';
import { finalPathColour } from '../views/colours.ts';
import { HeroPortrait } from './HeroPortrait.tsx';
import styles from './HeroTile.module.css';

interface Props {
  /** 0 is the player's own character. */
  hero: number;
  selected: boolean;
  usable: boolean;
  /** A CSS length. */
  size: string;
}

/** A hero to choose. */
export const HeroTile = observer(({ hero, selected, usable, size }: Props) => {
  // Selection shows as strength of colour: 85% of the final path's colour when selected, 20%
  // otherwise. Hero 0 keeps the same half-transparent white either way.
  const colour =
    hero === 0
      ? 'rgb(var(--white-rgb) / 50%)'
      : `color-mix(in srgb, ${finalPathColour(heroAt(hero).finalPath)} ${selected ? 85 : 20}%, transparent)`;
  return (
    <span
      className={styles.tile}
      data-usable={usable && (hero > 0 || currentLevel() >= OWN_ARENA_LEVEL)}
      style={{ '--size': size, '--colour': colour }}
    >
      <HeroPortrait hero={hero} size={`calc(${size} - 4px)`} scale={0.75} />
    </span>
  );
});
