/*
 * Turns the playback state of one fighter into layered pictures and wraps them in the view that
 * plays the skill effect on it. Glow and shadow hang on the HP alone and go as soon as it is 0.
 * Greying, fading and the loss of the second picture wait for `useIsDown`, which holds them back
 * while the effect that felled the fighter still plays.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FighterKind } from '../../../rules/enumerations.ts';
import { SkillEffectView } from '../../effects/SkillEffectView.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import type { ShownFighter } from '../playback/shownFighter.ts';
import { blightColours } from './blightColours.ts';
import styles from './FighterSprite.module.css';

const full = { width: '100%', height: '100%' };

/** A fighter that falls keeps its colours until the blow is over. */
const useIsDown = ({ currentHp, slotEffect, effectsPlayed }: ShownFighter): boolean => {
  const alive = currentHp > 0;
  const [seen, setSeen] = useState({ alive, fellDuring: 0 });
  // Setting state during render makes React render again at once, before the children, so
  // `fellDuring` holds the count at which `alive` flipped.
  if (seen.alive !== alive) setSeen({ alive, fellDuring: effectsPlayed });
  // If HP reaches 0 while effect 4 plays, `fellDuring` is 4 and the fighter still counts as
  // standing. It is down once the slot's effect is back to 0 or the count reaches 5. With HP above
  // 0 it is never down.
  return !alive && (slotEffect.effect === 0 || effectsPlayed !== seen.fellDuring);
};

interface Props {
  shown: ShownFighter;
  /** Side of the square for images of skills, as a share of the sprite's. */
  effectShare?: number;
}

/** A fighter in its square: it breathes, glows in its blight, suffers skills and falls. */
export const FighterSprite = observer(({ shown, effectShare }: Props) => {
  const { fighter, currentHp, blight, slotEffect, effectsPlayed } = shown;
  const { kind, looks } = fighter;
  const down = useIsDown(shown);
  // Stands below `useIsDown` because hooks must run in the same order on every render, also for an
  // empty place.
  if (kind === FighterKind.empty) return null;

  const monster = kind === FighterKind.monster;
  const path = `${monster ? 'monsters' : 'skins'}/${looks.sprite}`;
  const margin = looks.sizeClass === 0 ? 3.5 : 2;
  // The tinted copy fills the square and the body is inset by `margin` pixels, so the tint can
  // show around its edge. Monsters get no `recolour`.
  const pose = (source: string, className: string | undefined) => (
    <div className={className}>
      {blight > 0 && currentHp > 0 && <GameIcon {...full} source={source} tint={blightColours[blight]} />}
      <div className={styles.body} style={{ inset: margin }}>
        <GameIcon {...full} source={source} greyscale={down} recolour={monster ? undefined : looks.colour} />
      </div>
    </div>
  );
  return (
    <SkillEffectView effect={slotEffect.effect} part={slotEffect.part} played={effectsPlayed} boxShare={effectShare}>
      <div className={styles.fighter} style={{ '--opacity': down ? 0.55 : 1 }}>
        {currentHp > 0 && (
          <div className={styles.shadow}>
            <GameIcon {...full} source="fx/shadow.png" />
          </div>
        )}
        {pose(`${path}.png`, down ? styles.pose : styles.resting)}
        {!down && pose(`${path}b.png`, styles.moving)}
      </div>
    </SkillEffectView>
  );
});
