/*
 * Shows a button for each sound, grouped by kind, and plays the one clicked. The position on its
 * shelf plus one is the number given to loadSound, so the order of the lists matters. One audio
 * context and the latest source are kept in refs, since nothing on screen depends on them.
 */
import { useRef } from 'react';
import { fightEffects } from '../../rules/sound/effects/fight.ts';
import { menuEffects } from '../../rules/sound/effects/menu.ts';
import { MusicPiece } from '../../rules/sound/musicPieces.ts';
import type { SoundKind } from '../../rules/sound/sounds.ts';
import { loadSound } from '../platform/sounds.ts';
import styles from './gallery.module.css';

/** In the order of their numbers, from 1. */
const shelves: { kind: SoundKind; sounds: string[] }[] = [
  { kind: 'menu', sounds: menuEffects.map(({ means }) => means) },
  { kind: 'fight', sounds: fightEffects.map(({ means }) => means) },
  { kind: 'soundtrack', sounds: Object.keys(MusicPiece) },
];

/** Plays any sound; the next one ends the one before. */
export const SoundBoard = () => {
  const playing = useRef<AudioBufferSourceNode>(undefined);
  const context = useRef<AudioContext>(undefined);

  const play = async (kind: SoundKind, number: number) => {
    // Made at the first click and then reused. Browsers tend to hold back audio that does not
    // start from a user's gesture.
    context.current ??= new AudioContext();
    // A source node can be started only once, so each click needs a new one. The old sound goes on
    // while this one loads; if two loads overlap, the one that finishes last is heard.
    const source = new AudioBufferSourceNode(context.current, { buffer: await loadSound(kind, number) });
    // Nothing is awaited from here to start, so the stored source has been started by the time
    // another click or Silence stops it.
    playing.current?.stop();
    playing.current = source;
    source.connect(context.current.destination);
    source.start();
  };

  return (
    <>
      {shelves.map(({ kind, sounds }) => (
        <p key={kind} className={styles.sounds}>
          {kind}
          {sounds.map((means, place) => (
            <button key={means} type="button" onClick={() => play(kind, place + 1)}>
              {place + 1} {means}
            </button>
          ))}
        </p>
      ))}
      <button type="button" onClick={() => playing.current?.stop()}>
        Silence
      </button>
    </>
  );
};
