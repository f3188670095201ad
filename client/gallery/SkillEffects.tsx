/*
 * Plays skill effects on two sprites, picked from a list or one after another. Buttons and timer
 * both go through show, which sets the effect and raises the turn. The new turn remounts the two
 * views through their key, then the layout effect sets the speed of their animations, and in a row
 * the second effect starts the timer for the next one.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { skills } from '../../content/skills.ts';
import { skillEffects, timelineDuration } from '../../rules/skillEffects/index.ts';
import { SkillEffectView } from '../effects/SkillEffectView.tsx';
import { pictureUrl } from '../pictures/pictures.ts';
import styles from './gallery.module.css';

/**
 * Milliseconds of rest between two effects in a row. It is added after the division by the speed,
 * so slow playback does not stretch it.
 */
const PAUSE = 350;

/**
 * An effect is known by its index in skillEffects, and several skills may share one; their names
 * are joined with commas.
 */
const skillsWith = (effect: number): string =>
  skills
    .filter((skill) => skill.effect === effect)
    .map(({ name }) => name)
    .join(', ');

/** Two fighters on which any effect can be seen, one by one or all in a row, also slowed down. */
export const SkillEffects = observer(() => {
  const [effect, setEffect] = useState(0);
  const [inRow, setInRow] = useState(false);
  const [speed, setSpeed] = useState(1);
  // Counts starts, not effects. Choosing the same effect again leaves the effect number as it was,
  // and only the changed turn makes React mount fresh views that play from the beginning.
  const [turn, setTurn] = useState(0);
  const stage = useRef<HTMLDivElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each turn starts new animations
  useLayoutEffect(() => {
    // A layout effect runs before the browser paints, so a slowed effect does not flash by at full
    // speed first. The subtree option is needed because the animations run on elements inside the
    // stage. A change of speed alone also reaches animations already running.
    for (const animation of stage.current!.getAnimations({ subtree: true })) animation.playbackRate = speed;
  }, [speed, turn]);

  const show = (next: number) => {
    setEffect(next);
    setTurn((before) => before + 1);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: each turn is followed by the next
  useEffect(() => {
    if (!inRow) return;
    // The longest timeline decides. The leading 0 covers an effect without timelines, for which
    // Math.max would otherwise give minus infinity.
    const length = Math.max(0, ...skillEffects[effect]!.timelines.map(timelineDuration));
    // With a length of 1000 at speed 0.2 the next effect starts after 5000 + 350 = 5350 ms. The
    // remainder leads from the last effect back to number 0.
    const timer = setTimeout(() => show((effect + 1) % skillEffects.length), length / speed + PAUSE);
    // Without this, picking an effect by hand or changing the speed would leave the old timer
    // running beside the new one, and two chains would advance the effects.
    return () => clearTimeout(timer);
  }, [inRow, turn, speed]);

  return (
    <>
      <div ref={stage} className={styles.stage}>
        {['skins/2.png', 'monsters/2.png'].map((sprite, part) => (
          <div key={sprite} className={part === 0 ? styles.user : undefined}>
            <SkillEffectView key={turn} effect={effect} part={part}>
              <img src={pictureUrl(sprite)} width="100%" alt="" />
            </SkillEffectView>
          </div>
        ))}
      </div>
      <p className={styles.sounds}>
        <button type="button" onClick={() => setInRow(!inRow)}>
          {inRow ? 'Stop' : 'Play all'}
        </button>
        <label>
          <input type="checkbox" checked={speed < 1} onChange={() => setSpeed(speed < 1 ? 1 : 0.2)} />
          slowly
        </label>
        {effect}: {skillEffects[effect]!.looks}
      </p>
      <details>
        <summary>Effects ({skillEffects.length})</summary>
        <div className={styles.sounds}>
          {skillEffects.map(({ looks, soundNumber }, number) => (
            <button key={looks} type="button" onClick={() => show(number)}>
              {number} {looks} <small>sound {soundNumber}</small> <small>{skillsWith(number)}</small>
            </button>
          ))}
        </div>
      </details>
    </>
  );
});
