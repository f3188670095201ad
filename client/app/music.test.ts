/*
 * Checks the music player against a mocked sound loader and output, which write down in `heard`
 * what would be made and played. `startGame` loads a new player for each test with a given stored
 * volume, and only then takes over the clock. Until `setSilent(false)` stands in for the first
 * touch, the player just remembers what it is asked for. After that the tests move time by hand
 * through fades and slow loading.
 */
import 'fake-indexeddb/auto';
import { beforeEach, expect, it, vi } from 'vitest';

/** What a loudspeaker would do. */
const heard = vi.hoisted(() => ({
  track: 0,
  volume: 0,
  paused: false,
  started: [] as string[],
  volumes: [] as number[],
  made: [] as number[],
  makingTime: 0,
}));

vi.mock('../platform/sounds.ts', () => ({
  // The track number stands for the finished piece, so `playClips` can tell which one it got.
  // `made` is written when the work begins, not when it ends.
  loadSound: async (_kind: string, track: number) => {
    heard.made.push(track);
    await new Promise((resolve) => setTimeout(resolve, heard.makingTime));
    return track;
  },
}));
vi.mock('../platform/soundOutput.ts', () => ({
  SoundOutput: class {
    constructor(volume: number) {
      this.setVolume(volume);
    }
    setVolume(volume: number) {
      heard.volume = volume;
      heard.volumes.push(volume);
    }
    pause() {
      heard.paused = true;
    }
    resume() {
      heard.paused = false;
    }
    playClips(track: unknown) {
      heard.track = Number(track);
      heard.started.push(`${track}`);
      // Stopping sets the track to 0, so 0 means that no piece is on.
      return () => {
        heard.track = 0;
      };
    }
  },
}));

let music: typeof import('./music.ts').musicPlayer;
let storage: typeof import('../platform/secureStorage.ts');

const startGame = async (storedVolume = '') => {
  // The player is a single object of its module. Without the reset, its wish, its silencers and
  // its finished pieces would carry over into the next test.
  vi.resetModules();
  storage = await import('../platform/secureStorage.ts');
  // Has to be stored before `open` reads it.
  await storage.secureStorageWrite('musicVolume', storedVolume);
  music = (await import('./music.ts')).musicPlayer;
  vi.useFakeTimers();
  await music.open();
};

const wait = (time: number) => vi.advanceTimersByTimeAsync(time);

/** The first piece can be heard. */
const startPlaying = async () => {
  await startGame();
  music.setSilent(false);
  music.playTrack(1);
  await wait(0);
};

beforeEach(() => {
  vi.useRealTimers();
  Object.assign(heard, { track: 0, volume: 0, paused: false, started: [], volumes: [], made: [], makingTime: 0 });
});

it('is silent until the first touch, then plays what was asked for', async () => {
  await startGame();
  music.playTrack(1);
  await wait(0);
  expect(heard.track).toBe(0);
  music.setSilent(false);
  await wait(0);
  expect(heard).toMatchObject({ track: 1, volume: 0.1 });
  // Neither call may start anything: 0 has no clips and is ignored, and 1 is already playing.
  music.playTrack(0);
  music.playTrack(1);
  await wait(2_000);
  expect(heard.started).toEqual(['1']);
});

it('fades to another piece in a second, never below silence', async () => {
  await startPlaying();
  heard.volumes = [];
  music.playTrack(2);
  await wait(999);
  expect(heard.track).toBe(1);
  await wait(1);
  expect(heard.track).toBe(2);
  // From 0.1 in steps of 0.02 there are five, each lasting 200 ms, and then the new piece gets the
  // full volume. Rounded, because repeated subtraction doesn't hit these decimals exactly.
  expect(heard.volumes.map((volume) => volume.toFixed(2))).toEqual(['0.08', '0.06', '0.04', '0.02', '0.00', '0.10']);
  expect(Math.min(...heard.volumes)).toBeGreaterThanOrEqual(0);
});

it('makes the next piece once the next page has appeared, and none that nobody wants any more', async () => {
  await startPlaying();
  music.playTrack(2);
  // The next piece is made halfway through the fade, at 500 ms.
  await wait(499);
  expect(heard.made).toEqual([1]);
  await wait(1);
  expect(heard.made).toEqual([1, 2]);
  await wait(5_000);
  music.playTrack(3);
  // The fade towards 3 has begun, but at its middle 2 is wanted again, so 3 is never made.
  music.playTrack(2);
  await wait(5_000);
  expect(heard).toMatchObject({ track: 2, made: [1, 2] });
});

it('plays what was asked for last, also when that is the piece that fades', async () => {
  await startPlaying();
  music.playTrack(2);
  await wait(500);
  music.playTrack(1);
  await wait(5_000);
  // The fade runs to its end, finds the wanted piece still on and only restores the volume, so 1
  // isn't started a second time.
  expect(heard).toMatchObject({ track: 1, volume: 0.1, started: ['1'] });
  music.playTrack(2);
  await wait(500);
  music.playTrack(3);
  await wait(5_000);
  // Here the fade was for 2, which is given up before it starts. The loop then goes on to 3
  // without another fade.
  expect(heard).toMatchObject({ track: 3, volume: 0.1, started: ['1', '3'] });
});

it('changes pieces in the background without a sound', async () => {
  await startPlaying();
  music.setSilent(true);
  music.playTrack(2);
  await wait(5_000);
  // The old piece stays in place, paused; the change happens on the return, without a fade.
  expect(heard).toMatchObject({ track: 1, paused: true });
  music.setSilent(false);
  await wait(0);
  expect(heard).toMatchObject({ track: 2, paused: false, volume: 0.1 });
});

it('stays silent while an ad plays, also when the player was away meanwhile', async () => {
  await startPlaying();
  music.setSilent(true, 'ad');
  music.setSilent(true);
  // Coming back removes only the `device` silencer. The one of the ad remains until it is lifted
  // by name.
  music.setSilent(false);
  expect(heard.paused).toBe(true);
  music.setSilent(false, 'ad');
  expect(heard.paused).toBe(false);
});

it('falls silent before a fight and begins the next piece without the old one', async () => {
  await startPlaying();
  music.pause();
  expect(heard.paused).toBe(true);
  heard.volumes = [];
  music.playTrack(2);
  await wait(0);
  // A single volume shows that no fade took place: after `pause` there is nothing to hear that
  // could fade.
  expect(heard).toMatchObject({ track: 2, paused: false, volumes: [0.1] });
});

it('begins at once with a piece that was made before', async () => {
  await startPlaying();
  heard.makingTime = 2_000;
  music.prepare(2);
  await wait(2_000);
  music.pause();
  music.playTrack(2);
  await wait(0);
  // 2 appears once in `made`, so `playTrack` took the prepared piece instead of loading it again.
  expect(heard).toMatchObject({ track: 2, made: [1, 2] });
});

it('keeps a piece that was made while the one before was still being made', async () => {
  await startGame();
  music.setSilent(false);
  heard.makingTime = 1_000;
  music.playTrack(1);
  // This replaces 1 as the remembered piece while 1 is still loading. When 1 is done, the player
  // may forget only 1, or 2 would have to be made twice.
  music.prepare(2);
  await wait(2_000);
  music.pause();
  music.playTrack(2);
  await wait(0);
  expect(heard).toMatchObject({ track: 2, made: [1, 2] });
});

it('stays off while the volume is 0, and stores only the last place of the slider', async () => {
  await startGame('0');
  music.setSilent(false);
  music.playTrack(4);
  await wait(1_000);
  expect(heard.track).toBe(0);
  music.setVolume(0.3);
  await wait(200);
  music.setVolume(0.5);
  expect(heard.track).toBe(4);
  // The 400 ms count from the last change. Had 0.3 kept its own timer, it would have been stored
  // halfway through this wait.
  await wait(399);
  expect(await storage.secureStorageRead('musicVolume')).toBe('0');
  await wait(1);
  expect(await storage.secureStorageRead('musicVolume')).toBe('0.5');
  music.setVolume(-3);
  expect(heard.paused).toBe(true);
  expect(music.volume).toBe(0);
});

it('takes a damaged volume for none', async () => {
  await startGame('loud');
  expect(music.volume).toBe(0.1);
});
