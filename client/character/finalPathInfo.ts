/*
 * Opens a dialog about a mastery path whose header and body are registered panels, not plain text.
 */
import type { Colour } from '../../rules/numbers.ts';
import { masteryPathInfos, type PathIndex } from '../../rules/stats/masteryPaths.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { panel } from '../app/panels.tsx';

declare module '../app/panels.tsx' {
  interface PanelValues {
    finalPathLook: { path: PathIndex; colour: Colour };
    finalPathInfo: { path: PathIndex };
  }
}

/** Tells all about a final path. Any tap closes it. */
export const showFinalPathInfo = (path: PathIndex, colour: Colour): void => {
  // The colour goes to the header alone; the body needs just the path. The title comes from the
  // same path index.
  showConfirmDialog({
    title: masteryPathInfos[path]!.name,
    header: panel('finalPathLook', { path, colour }),
    body: panel('finalPathInfo', { path }),
  });
};
