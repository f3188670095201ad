import { useEffect, useEffectEvent, useState } from 'react';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import type { FightRewards } from '../../player/fightRewards.ts';
import { groupDigits } from '../../views/numbers.ts';
import styles from './XpGainBar.module.css';

type Experience = FightRewards['experience'];

const DELAY = 1_000;
const SHORT = 750;
const LONG = 1_500;
/** From so many percent on, players want to watch. */
const MUCH = 11;
const MOST_TICKS = 15;

/** How many percent the bar runs through: to the end of the level, if there was a new one. */
const percentGained = ({ progressBefore, progressAfter, levelsGained }: Experience): number => {
  if (levelsGained === 0) return progressAfter - progressBefore;
  return progressAfter === progressBefore ? 100 : 100 - progressBefore;
};

/** Counts from 0 to the gain, once. */
const useCount = (gain: number, experience: Experience, isShown: () => boolean): number => {
  const [count, setCount] = useState(0);
  const { gained, progressBefore } = experience;
  const begin = useEffectEvent(() =>
    playSoundEffect(MenuSound.counting, { times: Math.min(gain, MOST_TICKS), until: () => !isShown() }),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: other rewards count anew
  useEffect(() => {
    setCount(0);
    if (gain < 1) return;
    const duration = gain < MUCH ? SHORT : LONG;
    const start = Date.now() + DELAY;
    let frame = 0;
    const step = () => {
      const share = Math.min(1, (Date.now() - start) / duration);
      setCount(Math.floor(gain * share));
      if (share < 1) frame = requestAnimationFrame(step);
    };
    const timer = setTimeout(() => {
      begin();
      step();
    }, DELAY);
    return () => {
      clearTimeout(timer);
      cancelAnimationFrame(frame);
    };
  }, [gain, gained, progressBefore]);
  return count;
};

interface Props {
  experience: Experience;
  /** Once this turns false, the ticking stops. */
  isShown: () => boolean;
}

/** The experience of a fight and how far it leads towards the next level. */
export const XpGainBar = ({ experience, isShown }: Props) => {
  const { gained, progressBefore } = experience;
  const gain = percentGained(experience);
  const count = useCount(gain, experience, isShown);
  const levels = Math.floor((count + progressBefore) / 100);
  const before = levels > 0 ? 0 : progressBefore;
  const fill = levels > 0 ? count + progressBefore - 100 * levels : count;
  return (
    <div className={styles.gain} style={{ '--before': before / 100, '--fill': fill / 100 }}>
      <span className={styles.amount}>
        {groupDigits(gained)}
        {gain > 0 && <b>+{count}%</b>}
        {levels > 0 && <b>+{levels}!</b>}
      </span>
      <span className={styles.label}>XP</span>
      <span className={styles.before} />
      <span className={styles.fill} />
    </div>
  );
};
