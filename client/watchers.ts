import { watchTheGate } from './account/gate.ts';
import { prepareFight } from './pages.tsx';
import { watchPortals } from './player/portals.ts';

/** What the rooms of the game listen to from the start, whichever page is shown. */
export const watchers: readonly (() => unknown)[] = [watchTheGate, watchPortals, prepareFight];
