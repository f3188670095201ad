/*
 * Draws the round-up of a fighter in one small picture: the skin, with marks for rotation,
 * ownership and a badge left to win. Hero 0 takes its looks from the player's own data, and any
 * other number takes them from the catalogue. Both ways end in Looks, and heroStanding decides
 * which marks lie on top.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Resource } from '../../rules/enumerations.ts';
import { OWN_ARENA_LEVEL } from '../../rules/party.ts';
import { heroAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { CheckGlyph, OfferGlyph } from '../views/glyphs.ts';
import styles from './HeroPortrait.module.css';
import { heroStanding } from './heroStanding.ts';

interface Props {
  /** 0 is the player's own character. */
  hero: number;
  /** A CSS length. */
  size: string;
  /** How much of it the hero fills. */
  scale?: number;
}

/** A hero, with how the player stands with them this week. */
export const HeroPortrait = observer(({ hero, size, scale = 0.95 }: Props) => (
  <span className={styles.portrait} style={{ '--size': size }}>
    {hero === 0 ? <OwnLooks scale={scale} /> : <HeroLooks hero={hero} scale={scale} />}
  </span>
));

const Looks = ({ skin, colour, scale, grey }: { skin: number; colour?: number; scale: number; grey?: boolean }) => {
  // Relative to the frame, whose size is set outside: the default scale of 0.95 gives 95%.
  const size = `${100 * scale}%`;
  return (
    <GameIcon source={`skins/${skin}.png`} recolour={colour} greyscale={grey} mirrored width={size} height={size} />
  );
};

/**
 * The label speaks for the picture inside, since role="img" makes the whole span one image to a
 * screen reader. The place may be undefined because a class looked up in a CSS module is typed
 * that way.
 */
const Mark = ({ label, place, children }: { label: string; place: string | undefined; children: ReactNode }) => (
  <span role="img" aria-label={label} className={`${styles.mark} ${place}`}>
    {children}
  </span>
);

const BadgeMark = () => (
  <Mark label="Dragon Badges to win" place={styles.badge}>
    <GameIcon source={`resources/${Resource.dragonBadge}.png`} width="1em" height="1em" />
  </Mark>
);

/** Only great adventurers fight as themselves. */
const OwnLooks = observer(({ scale }: { scale: number }) => {
  const { level, skin, colour } = dataStore.read('basicData');
  // Below the level the skin is grey, without the player's colour and without a badge mark, as
  // there is nothing to win in person yet.
  const isReady = level >= OWN_ARENA_LEVEL;
  return (
    <>
      <Looks skin={skin} colour={isReady ? colour : undefined} grey={!isReady} scale={scale} />
      {isReady && heroStanding(0).badgeLeft && <BadgeMark />}
    </>
  );
});

const HeroLooks = observer(({ hero, scale }: { hero: number; scale: number }) => {
  const { skin, colour } = heroAt(hero);
  // The marks aren't exclusive: an owned hero in the rotation has both the offer and the check.
  // Ownership outranks being kept in the label and colour of the check. The count of fights
  // appears just for a hero that is lent, so one that is neither owned, kept nor in rotation shows
  // none.
  const { owned, inRotation, kept, badgeLeft, fights, fightsToKeep } = heroStanding(hero);
  return (
    <>
      <Looks skin={skin} colour={colour} scale={scale} />
      {inRotation && (
        <Mark label="Free rotation" place={styles.rotation}>
          <OfferGlyph color="var(--green)" />
        </Mark>
      )}
      {(owned || kept) && (
        <Mark label={owned ? 'Owned' : 'Kept'} place={styles.owned}>
          <CheckGlyph color={owned ? 'var(--green)' : '#e8a710'} />
        </Mark>
      )}
      {badgeLeft && <BadgeMark />}
      {!owned && (inRotation || kept) && (
        <span className={styles.fights}>
          {fights}/{fightsToKeep}
        </span>
      )}
    </>
  );
});
