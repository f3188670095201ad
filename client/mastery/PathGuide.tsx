/*
 * Lets the player try out base paths before choosing one. The picked path lives in local state:
 * `PathChoiceScreen` sets it through `onPick` and gets it back as `path`. Until the first pick a
 * hint fills the second half; afterwards `MasteryTree` shows what the path leads to, joined by
 * `PathHeroes` once the level reaches `ARENA_LEVEL`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ARENA_LEVEL } from '../../rules/party.ts';
import type { BasePath } from '../../rules/stats/masteryPaths.ts';
import { closeOverlaySlot } from '../app/overlays.ts';
import { PathHeroes } from '../arena/PathHeroes.tsx';
import { PathChoiceScreen } from '../character/PathChoiceScreen.tsx';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { PanelCloseButton } from '../views/PanelCloseButton.tsx';
import { MasteryTree } from './MasteryTree.tsx';
import styles from './PathGuide.module.css';

/** Where each path leads, for those who have to choose. */
export const PathGuide = observer(() => {
  // A base path is an index that can be 0, so the choice below compares with undefined; a plain
  // truth test would keep showing the hint for path 0.
  const [path, setPath] = useState<BasePath>();
  return (
    <div className={styles.guide} role="dialog" aria-label="Path Guide">
      <div className={styles.pages}>
        <PathChoiceScreen title="Path Guide" path={path} colour={dataStore.read('basicData').colour} onPick={setPath} />
        {path === undefined ? (
          <p className={styles.hint}>
            It's only possible to have one Final Path, so it is very important to pick one that fits your style well.
          </p>
        ) : (
          <div className={styles.paths}>
            <MasteryTree path={path} />
            {currentLevel() >= ARENA_LEVEL && <PathHeroes path={path} />}
          </div>
        )}
      </div>
      <div className={styles.close}>
        <PanelCloseButton onClick={() => closeOverlaySlot()} />
      </div>
    </div>
  );
});
