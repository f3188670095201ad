import { type RefObject, useEffect, useRef } from 'react';
import { motion } from '../views/motion.ts';

const LENGTH = 900;

/** What happens between two moments, in milliseconds. Before and after it, things stay as they are. */
const between = (start: number, end: number, from: Keyframe, to: Keyframe): Keyframe[] => [
  { ...from, offset: 0 },
  { ...from, offset: start / LENGTH },
  { ...to, offset: end / LENGTH },
  { ...to, offset: 1 },
];

/**
 * How an affinity opens: the numbers vanish, its colour slides in from its corner, the panel turns and grows over the whole
 * diamond, and at last the words appear.
 */
const tracks: Record<string, Keyframe[][]> = {
  emblem: [between(0, 100, { opacity: 1 }, { opacity: 0 })],
  panel: [
    between(0, 200, { borderRadius: '30px' }, { borderRadius: '0' }),
    between(100, 300, { backgroundColor: 'rgb(var(--white-rgb) / 60%)' }, { backgroundColor: 'var(--white)' }),
    between(300, 600, { scale: '0.5', rotate: '0deg' }, { scale: '1', rotate: '180deg' }),
  ],
  backdrop: [
    between(0, 300, { translate: 'calc(var(--aside) * 100cqw) calc(var(--down) * 100cqw)' }, { translate: '0 0' }),
  ],
  details: [between(600, 900, { opacity: 0 }, { opacity: 1 })],
  tileIcon: [between(600, 900, { opacity: 1 }, { opacity: 0 })],
};

/** Plays the opening forward while something is open and else back, from wherever it stands. */
export const useOpening = (isOpen: boolean): RefObject<HTMLDivElement | null> => {
  const stage = useRef<HTMLDivElement>(null);
  const position = useRef(0);

  useEffect(() => {
    const animations = [...stage.current!.querySelectorAll<HTMLElement>('[data-track]')].flatMap((element) =>
      tracks[element.dataset.track!]!.map((frames) => element.animate(frames, { duration: LENGTH, fill: 'both' })),
    );
    const target = isOpen ? LENGTH : 0;
    const isStill = motion() === 'still' || position.current === target;
    for (const animation of animations) {
      animation.playbackRate = isOpen ? 1 : -1;
      animation.currentTime = isStill ? target : position.current;
      if (isStill) animation.pause();
    }
    return () => {
      position.current = Number(animations[0]?.currentTime ?? target);
      for (const animation of animations) animation.cancel();
    };
  }, [isOpen]);

  return stage;
};
