import { useRef } from 'react';
import { fightSoundLengths, menuSoundLengths, soundtrackClips } from '../../rules/sound/lengths.ts';
import type { SoundKind } from '../../rules/sound/sounds.ts';
import { loadSound } from '../platform/sounds.ts';
import styles from './gallery.module.css';

const shelves: { kind: SoundKind; labels: string[] }[] = [
  { kind: 'menu', labels: menuSoundLengths.map((length) => `${length} ms`) },
  { kind: 'fight', labels: fightSoundLengths.map((length) => `${length} ms`) },
  { kind: 'soundtrack', labels: soundtrackClips.map((clips) => `${Math.round(clips.at(-1)?.[1] ?? 0)} s`) },
];

/** Plays any sound; the next one ends the one before. */
export const SoundBoard = () => {
  const playing = useRef<AudioBufferSourceNode>(undefined);
  const context = useRef<AudioContext>(undefined);

  const play = async (kind: SoundKind, number: number) => {
    context.current ??= new AudioContext();
    const source = new AudioBufferSourceNode(context.current, { buffer: await loadSound(kind, number) });
    playing.current?.stop();
    playing.current = source;
    source.connect(context.current.destination);
    source.start();
  };

  return (
    <>
      {shelves.map(({ kind, labels }) => (
        <p key={kind} className={styles.sounds}>
          {kind}
          {labels.map(
            (label, number) =>
              number > 0 && (
                // biome-ignore lint/suspicious/noArrayIndexKey: the place of a sound is its number
                <button key={number} type="button" onClick={() => play(kind, number)}>
                  {number} <small>{label}</small>
                </button>
              ),
          )}
        </p>
      ))}
      <button type="button" onClick={() => playing.current?.stop()}>
        Silence
      </button>
    </>
  );
};
