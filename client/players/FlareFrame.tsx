import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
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

/** When one picture of a flare shows: in its turns, and the first one also while the flare rests. */
const appearances = ({ frameSequence, activeFraction }: FlareAnimation, frame: number): Keyframe[] => [
  ...frameSequence.map((shown, turn) => ({
    offset: (activeFraction * turn) / frameSequence.length,
    opacity: shown === frame ? 1 : 0,
    easing: 'step-end',
  })),
  { offset: activeFraction, opacity: frame === 0 ? 1 : 0, easing: 'step-end' },
  { offset: 1, opacity: frame === 0 ? 1 : 0 },
];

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
  const moving = motion() === 'full';
  const frame = useRef<HTMLSpanElement>(null);

  useEffect(() => {
    if (!moving) return;
    const timing = { duration: animation.durationMs, iterations: Number.POSITIVE_INFINITY };
    const playing = [...frame.current!.children].map((picture, place) =>
      picture.animate(appearances(animation, place), timing),
    );
    return () => {
      for (const animation of playing) animation.cancel();
    };
  }, [animation, moving]);

  return (
    <span ref={frame} className={styles.flare} style={{ width, aspectRatio: aspect }}>
      {Array.from({ length: animation.frameCount }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pictures keep their numbers
        <span key={place}>
          <GameIcon source={`${folder}/${number}.${place}.png`} width="100%" height="100%" />
        </span>
      ))}
    </span>
  );
});

/** The flare that a player wears. */
export const PlayerFlareFrame = observer(({ kind, player, width }: Omit<Props, 'flare'> & { player: number }) => {
  const { rankingFlare, profileFlare } = displayRowOf(player);
  const flare = kind === 'ranking' ? rankingFlare : (profileRowOf(player)?.profileFlare ?? profileFlare);
  return <FlareFrame kind={kind} flare={flare} width={width} />;
});
