/*
 * Orders meals from the server, one chosen recipe or the whole last meal again. The rules in eat
 * work out the changes from the player's values: first as a check before ordering, then again on
 * the values at the time of the answer. A single order speaks for itself, whereas a repeated meal
 * sends its orders silently, one after another, and reports once at the end. If an answer gets
 * lost, the player's meals tell whether the order succeeded.
 */
import { eatMeal, MealStatus } from '../../protocol/messages/canteen.ts';
import { eat, mealsEaten } from '../../rules/canteen.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { BusyFlag, playerAction, refusal } from '../app/playerAction.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { cook, undelivered } from '../app/speakers.ts';
import { foodRecipeAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import type { Read } from '../store/keys.ts';
import type { StoredValues } from '../store/values.ts';
import { canteenModel, closeRecipe, isEaten } from './canteenModel.ts';

/**
 * Shared by eatRecipe and eatAgain, so that they don't overlap. eatNext goes without it, because
 * it runs while eatAgain holds it.
 */
const busy = new BusyFlag();

/**
 * Works out the changes without storing them. The reader is a parameter so that cookableTogether
 * can pass in values that aren't stored.
 */
const serve = (read: Read, recipe: number): Partial<StoredValues> | MealStatus => {
  // The other fields are set aside and put back below, because dungItems is returned as a whole
  // and would lose them otherwise.
  const { meals, ...others } = read('dungItems');
  const [basicData, resourceData, recipeData] = [read('basicData'), read('resourceData'), read('recipeData')];
  const outcome = eat({ basicData, resourceData, recipeData, meals }, recipe, foodRecipeAt(recipe));
  // A number is the status that stands in the way; an object holds the changes.
  if (typeof outcome === 'number') return outcome;
  const { meals: eaten, ...changes } = outcome;
  return { ...changes, dungItems: { ...others, meals: eaten } };
};

/** Nothing when the values have heard of it already. */
const served = (read: Read, recipe: number): Partial<StoredValues> => {
  // After a refresh the meal may be among the values already. The rules then return a status, and
  // the ingredients aren't taken a second time.
  const outcome = serve(read, recipe);
  return typeof outcome === 'number' ? {} : outcome;
};

const tooMuch = cook('Trust me, eating this now would be too much for you');
const again = cook('You already ate that. Remember: a varied diet is important for your health!', 4);

/**
 * A status without an entry here doesn't stop the order, and the server decides.
 */
const refusals: Partial<Record<MealStatus, ReturnType<typeof refusal>>> = {
  [MealStatus.ingredientsMissing]: refusal(cook("You don't have the ingredients to cook this now")),
  [MealStatus.full]: refusal(tooMuch),
  [MealStatus.alreadyEaten]: refusal(again),
};

const lost = {
  in: ['dungItems', 'resourceData', 'recipeData'],
  // False when the meal isn't there, and the order then counts as unanswered.
  answer: (recipe: number) => isEaten(recipe) && { status: MealStatus.eaten },
} as const;

/** The Cook makes a meal, which lasts for one run. */
export const eatRecipe = playerAction({
  exchange: eatMeal,
  request: (recipe: number) => ({ recipe }),
  check: (recipe) => {
    // A trial run on the stored values, whose changes are thrown away.
    const outcome = serve(dataStore.read, recipe);
    return typeof outcome === 'number' && refusals[outcome];
  },
  sound: MenuSound.tap,
  answers: {
    [MealStatus.eaten]: {
      store: ({ read }, _answer, recipe) => served(read, recipe),
      say: (_answer, recipe) => cook(`Here's your ${foodRecipeAt(recipe).name}! Wash your hands first!`),
      after: closeRecipe,
    },
    [MealStatus.refused]: { say: undelivered(4) },
    [MealStatus.full]: { say: tooMuch, refresh: ['dungItems'] },
    [MealStatus.ingredientsMissing]: { say: undelivered(4), refresh: ['resourceData'] },
    [MealStatus.alreadyEaten]: { say: again, refresh: ['dungItems'] },
  },
  otherwise: {},
  unanswered: { say: undelivered(4) },
  lost,
  busy,
});

/** One of several, of which the player hears together. */
const eatNext = playerAction({
  exchange: eatMeal,
  request: (recipe: number) => ({ recipe }),
  answers: {
    [MealStatus.eaten]: { store: ({ read }, _answer, recipe) => served(read, recipe) },
    [MealStatus.full]: { refresh: ['dungItems'] },
    [MealStatus.ingredientsMissing]: { refresh: ['resourceData'] },
    [MealStatus.alreadyEaten]: { refresh: ['dungItems'] },
  },
  otherwise: {},
  unanswered: {},
  // The others may still have to be ordered.
  lost: { ...lost, say: (recipe) => cook(`You did get your ${foodRecipeAt(recipe).name}!`) },
});

const previousMeals = (): number[] => dataStore.read('lastMeal').filter((recipe) => recipe > 0);

/** The player has eaten nothing since the last run, and had something then. */
export const canEatAgain = (): boolean =>
  mealsEaten(dataStore.read('dungItems')).length === 0 && previousMeals().length > 0;

/** As many of these as there are ingredients for. */
const cookableTogether = (recipes: readonly number[]): number[] => {
  // The changes of the meals accepted so far. They lie over the stored values, so each recipe is
  // tried with what the ones before it left.
  let values: Partial<StoredValues> = {};
  return recipes.filter((recipe) => {
    const outcome = serve((key) => (values[key] as StoredValues[typeof key]) ?? dataStore.read(key), recipe);
    // A recipe that fails leaves the values alone, and later ones still get their chance. With 3
    // of a resource and two meals that take 2 each, the first passes, 1 is left and the second
    // drops out.
    if (typeof outcome !== 'number') values = { ...values, ...outcome };
    return typeof outcome !== 'number';
  });
};

const words = new Intl.ListFormat('en-GB');
const namesOf = (recipes: readonly number[]): string =>
  words.format(recipes.map((recipe) => foodRecipeAt(recipe).name));

const ask = (meals: readonly number[], isAll: boolean): Promise<boolean> =>
  showConfirmDialog({
    ...(isAll
      ? { title: 'Eat Again', message: `You will eat ${namesOf(meals)}.` }
      : {
          title: 'Partial Meal',
          message: `Not all you ate previously is currently cookable.\n\nYou will only eat ${namesOf(meals)}.`,
          greyscale: true,
        }),
    icon: 'icons/7.png',
    button: 'Confirm',
  });

/** Orders what the player had before the last run. */
export const eatAgain = () =>
  busy.during(async () => {
    // Tested here as well as for the button, since things may have changed by the time of the tap.
    if (canteenModel.selected > 0 || !canEatAgain()) return;
    const previous = previousMeals();
    const meals = cookableTogether(previous);
    if (meals.length === 0) {
      showNpcMessage(cook("You don't have the ingredients to cook any of the previously eaten meals"));
      playSoundEffect(MenuSound.refusal);
      return;
    }
    // The cookable meals are a selection from the previous ones, so equal lengths mean that none
    // is left out.
    if (!(await ask(meals, meals.length === previous.length))) return;

    // One at a time, so each order is settled in the store before the next goes out.
    for (const recipe of meals) await eatNext(recipe);
    // Read from the store rather than from the answers, so a meal whose answer got lost is named
    // too.
    const eaten = meals.filter(isEaten);
    if (eaten.length < meals.length) showNpcMessage(undelivered(4));
    if (eaten.length > 0) {
      // Not awaited: the meal is finished, and the flag needn't stay taken until the player closes
      // the dialog.
      showConfirmDialog({ title: 'Eat Again', message: `You ate ${namesOf(eaten)}.`, icon: 'icons/7.png' });
    }
  });
