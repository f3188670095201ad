/*
 * Checks when effects start, stop or are dropped, with a faked clock and a fake output that keeps
 * the numbers of the sounds now playing. The player's module is imported anew for each test,
 * because its count of playing sounds and its times of fight sounds live as long as the module.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { MenuSound } from '../../rules/sound/menuSounds.ts';

const heard = vi.hoisted(() => ({ playing: new Set<number>() }));

vi.mock('../platform/secureStorage.ts', () => ({ secureStorageRead: async () => '', secureStorageWrite: vi.fn() }));
// A loaded sound is just its number here, which is what `playing` lists.
vi.mock('../platform/sounds.ts', () => ({ loadSound: async (_kind: string, number: number) => number }));
vi.mock('../platform/soundOutput.ts', () => ({
  SoundOutput: class {
    setVolume() {}
    play(sound: unknown) {
      heard.playing.add(Number(sound));
      return () => heard.playing.delete(Number(sound));
    }
  },
}));

let sounds: typeof import('./soundEffects.ts');
const wait = (time: number) => vi.advanceTimersByTimeAsync(time);
const playing = () => [...heard.playing];

beforeEach(async () => {
  vi.useFakeTimers();
  vi.resetModules();
  heard.playing.clear();
  // Unknown memory counts as 0 gigabytes, which allows two sounds at once.
  vi.stubGlobal('navigator', { deviceMemory: undefined });
  sounds = await import('./soundEffects.ts');
  await sounds.soundEffectPlayer.open();
  // The player starts out silent and would drop everything.
  sounds.soundEffectPlayer.setSilent(false);
});

it('plays each sound for its length, and drops those that are too many', async () => {
  const first = sounds.playSoundEffect(14);
  sounds.playSoundEffect(12);
  // Two sounds are already playing, so the third is dropped, not queued.
  expect(await sounds.playSoundEffect(5)).toBe(false);
  await wait(349);
  expect(playing()).toEqual([14, 12]);
  await wait(1);
  expect(playing()).toEqual([12]);
  expect(await first).toBe(true);
});

it('plays more at once on a larger device', async () => {
  // 8 gigabytes allow 2 + floor(9 / 2) = 6 sounds, so the seventh is dropped.
  vi.stubGlobal('navigator', { deviceMemory: 8 });
  for (let number = 1; number <= 7; number++) sounds.playSoundEffect(number as MenuSound);
  await wait(0);
  expect(playing()).toEqual([1, 2, 3, 4, 5, 6]);
});

it.each([0, 18, -1])('knows no sound %i', async (number) => {
  expect(await sounds.playSoundEffect(number as MenuSound)).toBe(false);
});

it('repeats a tick until the number stands still', async () => {
  let counting = true;
  sounds.playSoundEffect(17, { times: 15, until: () => !counting });
  await wait(1_200);
  expect(playing()).toEqual([17]);
  counting = false;
  // `until` is asked every 5 milliseconds, so one such pause is enough to end the sound.
  await wait(5);
  expect(playing()).toEqual([]);
  // Here `until` never ends it, and the 15 repetitions run out by themselves.
  sounds.playSoundEffect(17, { times: 15, until: () => false });
  await wait(1_500);
  expect(playing()).toEqual([]);
});

it("doesn't start a fight sound again while it is heard", async () => {
  sounds.playFightSound(3);
  expect(await sounds.playFightSound(3)).toBe(false);
  sounds.playFightSound(4);
  await wait(350);
  sounds.playFightSound(3);
  await wait(0);
  expect(playing()).toEqual([3]);
});

it('is silent in the background, and the slider rests', async () => {
  sounds.soundEffectPlayer.setSilent(true);
  expect(await sounds.playSoundEffect(14)).toBe(false);
  // While silent, `setVolume` returns before it stores anything, so the usual 0.5 stays.
  sounds.soundEffectPlayer.setVolume(1);
  expect(sounds.soundEffectPlayer.volume).toBe(0.5);
});
