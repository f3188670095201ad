import { makeSound, type SoundKind } from '../../rules/sound/sounds.ts';

/** Makes sounds beside the screen's thread, which would stand still meanwhile. */
self.addEventListener('message', ({ data, ports }: MessageEvent<[kind: SoundKind, number: number]>) => {
  const channels = makeSound(...data);
  const transfer = channels.map(({ buffer }) => buffer);
  ports[0]!.postMessage(channels, transfer);
});
