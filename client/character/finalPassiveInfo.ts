/*
 * Shows a dialog about a final passive, with its own name and description under the title of the
 * mastery path it belongs to.
 */
import { FinalPath } from '../../protocol/catalogues/enumerations.ts';
import { masteryPathInfos, pathOfFinal } from '../../rules/stats/masteryPaths.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { finalPassiveAt } from '../catalogue/tables.ts';

/** Tells what the end of a path teaches. Any tap closes it. */
export const showFinalPassiveInfo = (path: FinalPath): void => {
  // `none` has no passive to look up, so no dialog opens.
  if (path === FinalPath.none) return;
  const { name, description } = finalPassiveAt(path);
  showConfirmDialog({
    title: `${masteryPathInfos[pathOfFinal(path)]!.name} Final Passive`,
    message: `\n${name}\n\n${description}`,
    icon: `passives/f${path}.png`,
  });
};
