/*
 * Draws the canteen: a header with the share of recipes discovered, and below it the meal panel
 * beside the list of recipe cards. Everything shown comes from the data store, the catalogue and
 * canteenModel, and the observer components draw themselves again when those change. While a
 * recipe is selected, a button lies on the ground of the screen and closes it.
 */
import { observer } from 'mobx-react-lite';
import { MapAreas } from '../../rules/mapAreas.ts';
import { catalogues } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { EmptyNote } from '../views/EmptyNote.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { LongList } from '../views/LongList.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { GatedArea } from '../village/GatedArea.tsx';
import styles from './CanteenScreen.module.css';
import { canteenModel, closeRecipe } from './canteenModel.ts';
import { MealPanel } from './MealPanel.tsx';
import { RecipeCard } from './RecipeCard.tsx';

const Discoveries = observer(() => {
  const discovered = dataStore.read('recipeData').reduce((sum, known) => sum + known, 0);
  // Place 0 of the catalogue is no recipe, so 2 discovered with 5 records are 2 / 4, a bar of 50%.
  // The lower bound of 1 avoids dividing by zero.
  const share = discovered / Math.max(1, catalogues.foodRecipes.length - 1);
  return (
    <header className={styles.header}>
      <GameIcon source="icons/7.png" width="7cqh" height="7cqh" />
      <div className={styles.progress}>
        <OutlinedText className={styles.discovered}>
          Discovered Recipes: <span className={styles.count}>{discovered}</span>
        </OutlinedText>
        <div className={styles.track}>
          <div className={styles.fill} style={{ width: `${100 * share}%` }} />
        </div>
      </div>
    </header>
  );
});

const Recipes = observer(() => {
  // This looks at the whole menu, not at the filtered recipes. A filter that lets nothing through
  // must leave the panel standing, since its dropdown is the way back.
  if (canteenModel.menu.length === 0) return <EmptyNote>Come back when you find some ingredients!</EmptyNote>;
  return (
    <div className={styles.recipes}>
      <MealPanel />
      <div className={styles.menu}>
        <LongList
          key={canteenModel.stat}
          label="Recipes"
          className={styles.list}
          items={canteenModel.recipes}
          keyOf={(recipe) => recipe}
          entryHeight="10.5cqh"
          part={12}
        >
          {(recipe) => <RecipeCard recipe={recipe} />}
        </LongList>
      </div>
    </div>
  );
});

const Canteen = observer(() => (
  <>
    {canteenModel.selected > 0 && (
      <button type="button" aria-label="Close recipe" className={styles.ground} onClick={closeRecipe} />
    )}
    <Discoveries />
    <Recipes />
  </>
));

/** Where the Cook turns what monsters leave behind into meals. */
export const CanteenScreen = () => (
  <GatedArea area={MapAreas.canteen} name="the canteen">
    <Canteen />
  </GatedArea>
);
