import { when } from 'mobx';
import { watchTheGate } from './accounts/gate.ts';
import { isServerConnected } from './net/login.ts';
import { prepareRooms } from './pages.tsx';
import { loadUntilThere } from './platform/pause.ts';

/** What matters only to somebody who plays needn't come with the first page. */
const followPlayer = async () => {
  await when(isServerConnected);
  const { watchers } = await loadUntilThere(() => import('./behindLogin.ts'));
  for (const watch of watchers) watch();
};

/** What the rooms of the game listen to from the start, whichever page is shown. */
export const watchers: readonly (() => unknown)[] = [watchTheGate, prepareRooms, followPlayer];
