import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import type { FlareAnimation } from '../../protocol/catalogues/records.ts';
import { catalogues, profileFlareAt, rankingFlareAt } from '../catalogue/tables.ts';
import { displayRowOf, profileRowOf } from '../store/playerRows.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { motion } from '../views/motion.ts';
import styles from './FlareFrame.module.css';

const kinds = {
  /** Around a profile card. */
  profile: { folder: 'flaresProfile', table: 'profileFlares', at: profileFlareAt, aspect: 45 / 79 },
  /** Around a player's row in a list. */
  ranking: { folder: 'flaresRanking', table: 'rankingFlares', at: rankingFlareAt, aspect: 135 / 34 },
} as const;
type FlareKind = keyof typeof kinds;

/** Flares that only fly by in a list don't begin to move. */
const SETTLES_AFTER = 400;

/** A little room between the pictures keeps the edge of one from showing beside the other. */
const STEP = 110;

/** Moves the strip of pictures so that each shows in its turns, and the first one also while the flare rests. */
const turns = ({ frameSequence, activeFraction }: FlareAnimation): Keyframe[] => {
  const show = (frame: number) => ({ transform: `translateY(${-STEP * frame}%)`, easing: 'step-end' });
  return [
    ...frameSequence.map((frame, turn) => ({
      offset: (activeFraction * turn) / frameSequence.length,
      ...show(frame),
    })),
    { offset: activeFraction, ...show(0) },
    { offset: 1, ...show(0) },
  ];
};

interface Props {
  kind: FlareKind;
  flare: number;
  /** A CSS length. */
  width: string;
}

/** A frame that players collect and wear. Taps go through it. */
export const FlareFrame = observer(({ kind, flare, width }: Props) => {
  const { folder, table, at, aspect } = kinds[kind];
  const number = flare < catalogues[table].length ? flare : 0;
  const { animation } = at(number);
  const [isSettled, setIsSettled] = useState(false);
  const moving = isSettled && motion() !== 'still';
  // Performance mode has less to draw.
  const slowness = motion() === 'calm' ? 2 : 1;
  const strip = useRef<HTMLSpanElement>(null);

  useEffect(() => {
    const timer = setTimeout(setIsSettled, SETTLES_AFTER, true);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (!moving) return;
    const timing = { duration: slowness * animation.durationMs, iterations: Number.POSITIVE_INFINITY };
    const playing = strip.current!.animate(turns(animation), timing);
    return () => playing.cancel();
  }, [animation, moving, slowness]);

  return (
    <span className={styles.flare} style={{ width, aspectRatio: aspect }}>
      <span ref={strip} className={styles.strip}>
        {Array.from({ length: moving ? animation.frameCount : 1 }, (_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: pictures keep their numbers
          <span key={place} className={styles.picture} style={{ top: `${STEP * place}%` }}>
            <GameIcon source={`${folder}/${number}.${place}.png`} width="100%" height="100%" />
          </span>
        ))}
      </span>
    </span>
  );
});

/** The flare that a player wears. */
export const PlayerFlareFrame = observer(({ kind, player, width }: Omit<Props, 'flare'> & { player: number }) => {
  const { rankingFlare, profileFlare } = displayRowOf(player);
  const flare = kind === 'ranking' ? rankingFlare : (profileRowOf(player)?.profileFlare ?? profileFlare);
  return <FlareFrame kind={kind} flare={flare} width={width} />;
});
