import { makeAutoObservable } from 'mobx';
import type { StatId } from '../../protocol/catalogues/enumerations.ts';
import { isCookable } from '../../rules/canteen.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { catalogues, foodRecipeAt } from '../catalogue/tables.ts';
import { gameModelsReset } from '../net/accountData.ts';
import { dataStore } from '../store/dataStore.ts';
import { playerValues } from '../store/playerValues.ts';

/** The player has eaten it once and knows what is in it. */
export const isKnown = (recipe: number): boolean => (dataStore.read('recipeData')[recipe] ?? 0) > 0;

export const canCook = (recipe: number): boolean => isCookable(playerValues, foodRecipeAt(recipe));

export const isEaten = (recipe: number): boolean => dataStore.read('dungItems').meals.includes(recipe);

/** Among what the player had in the last run. */
export const wasEatenLast = (recipe: number): boolean => dataStore.read('lastMeal').includes(recipe);

/** What the player looks at in the canteen. */
class CanteenModel {
  /** 0 for none. */
  selected = 0;
  /** Only recipes that raise this stat; 0 for all. */
  stat: StatId | 0 = 0;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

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
  }

  /** What the filter lets through. Nobody knows what an unknown recipe is good for. */
  get recipes(): number[] {
    if (this.stat === 0) return this.menu;
    return this.menu.filter(
      (recipe) => isKnown(recipe) && foodRecipeAt(recipe).effects.some(({ stat }) => stat === this.stat),
    );
  }

  select(recipe: number): void {
    if (recipe === this.selected) return;
    this.selected = recipe;
    playSoundEffect(MenuSound.tap);
  }

  clearSelection(): void {
    this.selected = 0;
  }

  filter(stat: StatId | 0): void {
    if (stat === this.stat) return;
    this.stat = stat;
    this.selected = 0;
  }
}

export const canteenModel = new CanteenModel();

gameModelsReset.listen(() => {
  canteenModel.filter(0);
  canteenModel.clearSelection();
});
