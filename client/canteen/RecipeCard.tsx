/*
 * Draws one recipe as a card, in a short form with pictures or, when selected, with rows of
 * details. The ingredients are shown in both forms, but name and bonuses stay secret until the
 * recipe is known. Amounts held are read from the player's values inside observers, so a card
 * follows what is cooked or gained. Tapping the card selects it through canteenModel, while the
 * rows open information about a resource or a stat.
 */
import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import type { ResourceAmount } from '../../protocol/catalogues/records.ts';
import { heldOf } from '../../rules/gains.ts';
import { showResourceInfo } from '../armory/resourceInfo.ts';
import { foodRecipeAt, resourceAt, statusEffectAt } from '../catalogue/tables.ts';
import { playerValues } from '../store/playerValues.ts';
import { textGradient, tierGradients } from '../views/colours.ts';
import { FittingLine } from '../views/FittingLine.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { showStatInfo } from '../views/statInfo.ts';
import { canCook, canteenModel, isEaten, isKnown, selectRecipe, wasEatenLast } from './canteenModel.ts';
import styles from './RecipeCard.module.css';

/** From there on, stats are in percent. */
const FIRST_ELEMENT_STAT = 13;

/** Two tiers share a colour. */
const titleGradient = (tier: number): string => textGradient(tierGradients[Math.min(4, tier >> 1)]!, [0.1, 0.75, 1]);

/**
 * The short form, joined by plus signs from the second ingredient on. With an amount of 2, holding
 * 1 marks the picture as missing and holding 2 doesn't.
 */
const Ingredients = observer(({ ingredients }: { ingredients: readonly ResourceAmount[] }) => (
  <span className={styles.row}>
    {ingredients.map(({ resource, amount }, place) => (
      <Fragment key={resource}>
        {place > 0 && ' + '}
        <span className={styles.picture} data-missing={heldOf(playerValues, resource) < amount}>
          <GameIcon source={`resources/${resource}.png`} width="3.5cqh" height="3.5cqh" />
        </span>
      </Fragment>
    ))}
  </span>
));

/**
 * The long form for a selected card. An ingredient that is missing can still be tapped, as its
 * information may be just what the player wants.
 */
const IngredientRows = observer(({ ingredients }: { ingredients: readonly ResourceAmount[] }) => (
  <div className={styles.details}>
    {ingredients.map(({ resource, amount }) => {
      const held = heldOf(playerValues, resource);
      return (
        <button key={resource} type="button" className={styles.detail} onClick={() => showResourceInfo(resource)}>
          <span className={styles.count} data-missing={held < amount}>
            {held}/{amount}
          </span>
          <GameIcon source={`resources/${resource}.png`} width="4cqh" height="4cqh" />
          <span className={styles.name}>{resourceAt(resource).name}</span>
        </button>
      );
    })}
  </div>
));

/**
 * Needs no observer, because it reads nothing but the catalogue. The caller decides whether the
 * player may see it.
 */
const Bonuses = ({ recipe }: { recipe: number }) => (
  <span className={styles.row}>
    {foodRecipeAt(recipe).effects.map(({ stat }) => (
      <GameIcon key={stat} source={`se/${stat}.png`} label={statusEffectAt(stat).name} width="3cqh" height="3cqh" />
    ))}
  </span>
);

/**
 * Shows the amounts too. A value of 5 reads +5 for stat 12 and +5% for stat 13.
 */
const BonusRows = ({ recipe }: { recipe: number }) => (
  <div className={styles.details}>
    <span className={styles.heading}>Bonus:</span>
    <div className={styles.bonuses}>
      {foodRecipeAt(recipe).effects.map(({ stat, value }) => (
        <button
          key={stat}
          type="button"
          aria-label={`${statusEffectAt(stat).name} +${value}`}
          className={styles.detail}
          onClick={() => showStatInfo(stat)}
        >
          <GameIcon source={`se/${stat}.png`} width="4cqh" height="4cqh" />
          <OutlinedText>
            +{value}
            {stat >= FIRST_ELEMENT_STAT && '%'}
          </OutlinedText>
        </button>
      ))}
    </div>
  </div>
);

/** A meal as the player knows it. Looked at closely, it tells what it takes and what it is good for. */
export const RecipeCard = observer(({ recipe }: { recipe: number }) => {
  const { name, tier, ingredients } = foodRecipeAt(recipe);
  const known = isKnown(recipe);
  const isSelected = canteenModel.selected === recipe;
  // The button's label uses this as well, so a screen reader doesn't give an unknown name away.
  const title = known ? name : '???';
  // The button that selects is a sibling of the details, not a wrapper around them: they contain
  // buttons, and HTML allows none inside another. A recipe that is eaten now is marked as eaten
  // even if it was also among the last meals.
  return (
    <article
      className={styles.card}
      data-selected={isSelected}
      data-cookable={canCook(recipe)}
      data-mark={isEaten(recipe) ? 'eaten' : wasEatenLast(recipe) ? 'before' : undefined}
    >
      <button
        type="button"
        aria-label={title}
        aria-pressed={isSelected}
        className={styles.face}
        onClick={() => selectRecipe(recipe)}
      />
      <h3 className={styles.title}>
        <FittingLine>
          <OutlinedText outline={2} gradient={titleGradient(tier)}>
            {title}
          </OutlinedText>
        </FittingLine>
      </h3>
      {isSelected ? (
        <>
          <IngredientRows ingredients={ingredients} />
          {known && <BonusRows recipe={recipe} />}
        </>
      ) : (
        <div className={styles.summary}>
          <Ingredients ingredients={ingredients} />
          {known && <Bonuses recipe={recipe} />}
        </div>
      )}
    </article>
  );
});
