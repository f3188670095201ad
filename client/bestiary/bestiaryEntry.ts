/*
 * Opens the panel for one monster and brings its stored counts up to date in the background. The
 * panel appears at once with what the store holds, and a later answer reaches it through the
 * store. A monster is asked for again after five minutes at the earliest, unless the last request
 * brought no answer or the game models were reset.
 */
import { fetchMonsterCounts } from '../../protocol/messages/bestiary.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { MINUTE } from '../../rules/numbers.ts';
import { learnOf } from '../../rules/runs.ts';
import { type OverlaySlot, openPanel } from '../app/overlays.ts';
import { screenEntered } from '../app/places.ts';
import { catalogues } from '../catalogue/tables.ts';
import { gameModelsReset } from '../net/accountData.ts';
import { serverRequest } from '../net/request.ts';
import { seldom } from '../platform/seldom.ts';
import { dataStore } from '../store/dataStore.ts';
import { valuesIn } from '../store/playerValues.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    monster: MonsterPanelValues;
  }
}

export interface MonsterPanelValues {
  monster: number;
  /** Tries to capture it. Only the monster in a fight can be captured. */
  capture?: () => void;
}

const MONSTER_PAGE = 1;
/** Counts change with the player's own fights, which this device knows anyway. */
const ASK_AFTER = 5 * MINUTE;

const refreshCounts = seldom(ASK_AFTER, async (monster: number) => {
  const counts = await serverRequest(fetchMonsterCounts, { monster });
  // False marks the attempt as failed, so the next opening asks again without waiting five
  // minutes.
  if (!counts) return false;
  const { seen, killed, captured } = counts;
  await dataStore.updateMany((read) => learnOf(valuesIn(read), monster, { seen, killed, captured }));
  return true;
});
gameModelsReset.listen(() => refreshCounts.forget());

interface Options {
  slot?: OverlaySlot;
  onClose?: () => void;
  capture?: () => void;
}

/** Shows what the player knows about a monster. */
export const openBestiaryEntry = (monster: number, { capture, ...options }: Options = {}): void => {
  // Place 0 of the catalogue is no monster. With three records, 1 and 2 can be opened.
  if (monster < 1 || monster >= catalogues.monsters.length) return;
  openPanel('monster', { monster, capture }, options);
  screenEntered(TutorialPlace.bestiary, MONSTER_PAGE);
  refreshCounts(monster);
};
