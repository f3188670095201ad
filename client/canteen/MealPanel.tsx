/*
 * Shows the meals of the coming run: a row of slots, a bar, the buttons for eating and the filter
 * for the recipe list. The bar has two layers, the open slots behind and the meals eaten in front.
 * Slots and room follow from the player's level and from dungItems, while the selected recipe and
 * the filter live in canteenModel. Taps go to the functions of eating.ts, whose changes come back
 * through the store.
 */
import { observer } from 'mobx-react-lite';
import { MEAL_SLOTS, mealSlotLevels, mealSlotsAt, mealsEaten } from '../../rules/canteen.ts';
import { foodRecipeAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { CornerTab } from '../views/CornerTab.tsx';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { StatFilterDropdown } from '../views/filters.tsx';
import { GameButton } from '../views/GameButton.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { SegmentedBar } from '../views/SegmentedBar.tsx';
import { StatGainChip } from '../views/StatGainChip.tsx';
import { canCook, canteenModel, filterRecipes, isEaten } from './canteenModel.ts';
import { canEatAgain, eatAgain, eatRecipe } from './eating.ts';
import styles from './MealPanel.module.css';

const MealSlot = observer(({ place }: { place: number }) => {
  // 0 stands for an empty slot, and a missing place is treated the same.
  const meal = dataStore.read('dungItems').meals[place] ?? 0;
  // Places count from 0, so with two slots open, places 0 and 1 are open and place 2 names the
  // level it needs.
  const isOpen = place < mealSlotsAt(currentLevel());
  // A meal is looked for first, so a filled slot shows its gains whatever the level says.
  return (
    <li className={styles.slot} data-state={meal > 0 ? 'full' : isOpen ? 'empty' : 'closed'}>
      {meal > 0 ? (
        foodRecipeAt(meal).effects.map((gain) => <StatGainChip key={gain.stat} {...gain} />)
      ) : (
        <OutlinedText>{isOpen ? 'Eat up!' : `Level ${mealSlotLevels[place]}+`}</OutlinedText>
      )}
    </li>
  );
});

const EatButton = observer(() => {
  const { selected } = canteenModel;
  const look = { width: '30cqw', height: '6.5cqh', fontSize: '2.75cqh' };
  // Strictly fewer: with 2 slots open and 2 meals eaten there is no room, and Eat is disabled.
  const hasRoom = mealsEaten(dataStore.read('dungItems')).length < mealSlotsAt(currentLevel());
  // The two buttons exclude each other by selection. Eat Again needs no recipe selected, and Eat
  // gets its recipe from the layer, which receives undefined instead of 0 when nothing is
  // selected.
  return (
    <div className={styles.eat}>
      {selected === 0 && canEatAgain() && <GameButton label="Eat Again" onClick={eatAgain} {...look} />}
      <FadingLayer value={selected || undefined} duration={150}>
        {(recipe) => (
          <GameButton
            label="Eat"
            enabled={canCook(recipe) && hasRoom && !isEaten(recipe)}
            onClick={() => eatRecipe(recipe)}
            {...look}
          />
        )}
      </FadingLayer>
    </div>
  );
});

/** What the player has eaten, and room for more. */
export const MealPanel = observer(() => (
  <section className={styles.panel} aria-label="Meals">
    <span className={styles.cook}>
      <GameIcon source="icons/49.png" width="9cqh" height="9cqh" />
    </span>
    <ol className={styles.slots}>
      {Array.from({ length: MEAL_SLOTS }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: slots are known by their place
        <MealSlot key={place} place={place} />
      ))}
    </ol>
    <div className={styles.bar}>
      <SegmentedBar
        label="Meals eaten"
        value={mealSlotsAt(currentLevel())}
        count={MEAL_SLOTS}
        width="42cqh"
        height="1.25cqh"
        colours={['rgb(196 141 12 / 65%)', 'rgb(245 196 0 / 65%)']}
        second={{ value: mealsEaten(dataStore.read('dungItems')).length, colours: ['#f5c400', '#f5c400'] }}
        divider="#161616"
      />
    </div>
    <span className={styles.table}>
      <GameIcon source="icons/48.png" width="7cqh" height="7cqh" />
    </span>
    <EatButton />
    <CornerTab highlighted={canteenModel.stat > 0}>
      <StatFilterDropdown value={canteenModel.stat} onChange={filterRecipes} />
    </CornerTab>
  </section>
));
