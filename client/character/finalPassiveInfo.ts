import { FinalPath } from '../../protocol/catalogues/enumerations.ts';
import { masteryPathInfos } from '../../rules/stats/masteryPaths.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { finalPassiveAt } from '../catalogue/tables.ts';

/** Final paths stand behind the three base paths. */
const pathNameOf = (path: FinalPath): string => masteryPathInfos[path + 2]!.name;

/** Tells what the end of a path teaches. Any tap closes it. */
export const showFinalPassiveInfo = (path: FinalPath): void => {
  if (path === FinalPath.none) return;
  const { name, description } = finalPassiveAt(path);
  showConfirmDialog({
    title: `${pathNameOf(path)} Final Passive`,
    message: `\n${name}\n\n${description}`,
    icon: `passives/f${path}.png`,
  });
};
