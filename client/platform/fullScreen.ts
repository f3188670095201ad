import { firstTouch } from './firstTouch.ts';

const isPhone = (): boolean => matchMedia('(pointer: coarse) and (max-width: 600px)').matches;
/** The game has a window of its own, without the signs of a browser. */
export const isInstalled = (): boolean => matchMedia('(display-mode: fullscreen), (display-mode: standalone)').matches;

/** Phones show the game on the whole screen, upright. A player who leaves that view is left in peace. */
export const enterFullScreen = async (): Promise<void> => {
  await firstTouch;
  if (!isPhone() || isInstalled()) return;
  try {
    await document.documentElement.requestFullscreen({ navigationUI: 'hide' });
    await (screen.orientation as ScreenOrientation & { lock(way: string): Promise<void> }).lock('portrait');
  } catch {
    // The game fits any window.
  }
};
