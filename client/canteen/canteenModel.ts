import type { StatId } from '../../protocol/catalogues/enumerations.ts';
import { isCookable } from '../../rules/canteen.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { catalogues, foodRecipeAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { playerValues } from '../store/playerValues.ts';

/** The player has eaten it once and knows what is in it. */
export const isKnown = (recipe: number): boolean => (dataStore.read('recipeData')[recipe] ?? 0) > 0;

export const canCook = (recipe: number): boolean => isCookable(playerValues, foodRecipeAt(recipe));

export const isEaten = (recipe: number): boolean => dataStore.read('dungItems').meals.includes(recipe);

/** Among what the player had in the last run. */
export const wasEatenLast = (recipe: number): boolean => dataStore.read('lastMeal').includes(recipe);

/** What the player looks at in the canteen. */
export const canteenModel = screenState(() => ({
  /** 0 for none. */
  selected: 0,
  /** Only recipes that raise this stat; 0 for all. */
  stat: 0 as StatId | 0,

  /** Everything that is known, or that the Cook can make now. The last meal comes first. */
  get menu(): number[] {
    const rank = (recipe: number): number[] => [
      Number(wasEatenLast(recipe)),
      Number(canCook(recipe)),
      Number(isKnown(recipe)),
      foodRecipeAt(recipe).tier,
    ];
    return catalogues.foodRecipes
      .flatMap((_, recipe) =>
        recipe > 0 && (isKnown(recipe) || canCook(recipe)) ? [{ recipe, rank: rank(recipe) }] : [],
      )
      .sort((one, other) => other.rank.map((value, place) => value - one.rank[place]!).find(Boolean) ?? 0)
      .map(({ recipe }) => recipe);
  },

  /** What the filter lets through. Nobody knows what an unknown recipe is good for. */
  get recipes(): number[] {
    if (this.stat === 0) return this.menu;
    return this.menu.filter(
      (recipe) => isKnown(recipe) && foodRecipeAt(recipe).effects.some(({ stat }) => stat === this.stat),
    );
  },
}));

export const selectRecipe = (recipe: number): void => {
  if (recipe === canteenModel.selected) return;
  canteenModel.put({ selected: recipe });
  playSoundEffect(MenuSound.tap);
};

export const closeRecipe = (): void => canteenModel.put({ selected: 0 });

export const filterRecipes = (stat: StatId | 0): void => {
  if (stat !== canteenModel.stat) canteenModel.put({ stat, selected: 0 });
};
