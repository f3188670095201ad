import { MasteryEntry } from '../../protocol/catalogues/records.ts';
import { isCookable } from '../../rules/canteen.ts';
import { Blight, TutorialPlace } from '../../rules/enumerations.ts';
import { catalogues, monsterAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { playerValues } from '../store/playerValues.ts';

/** When it is time for some tutorials. */

/** So many tutorials of a place are done. */
export const isPast = (place: TutorialPlace, order: number): boolean => progressAt(place) >= order;

/** The order of the tutorial that a place has next. */
export const progressAt = (place: TutorialPlace): number => dataStore.read('tutorialData')[place - 1] ?? 0;

export const canCook = (): boolean =>
  catalogues.foodRecipes.slice(1).some((recipe) => isCookable(playerValues, recipe));

const ELEMENTAL_SKILLS_FROM = 5;

/** The enemy wears a blight, and the player has learnt to use elements. */
export const canBurst = (): boolean => {
  const points = dataStore.read('masteryData');
  return (
    [MasteryEntry.rogue, MasteryEntry.warrior, MasteryEntry.mage].some(
      (entry) => points[entry]! >= ELEMENTAL_SKILLS_FROM,
    ) && dataStore.read('dungFightData').monster.vitals.blight !== Blight.none
  );
};

export const canCapture = (): boolean => {
  const { id } = dataStore.read('dungFightData').monster;
  return monsterAt(id).capturable && dataStore.read('bestiaryData')[id]?.captured === false;
};

const CAPTURING = 4;

/** The Portal Keeper has told of captures. */
export const knowsCapturing = (): boolean => isPast(TutorialPlace.soloFight, CAPTURING + 1);
