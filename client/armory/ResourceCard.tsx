/*
 * Describes one resource: its name, text, the amount owned and the monsters that drop it. Fixed
 * facts come from the catalogue and the amount from the store, so the card follows the player's
 * gains while it is open. Unlike the source of a piece, it leaves out the whole section when no
 * monster drops the resource.
 */
import { observer } from 'mobx-react-lite';
import { COOKING_LEVEL } from '../../rules/levels.ts';
import { MAX_RESOURCE } from '../../rules/numbers.ts';
import { openBestiaryEntry } from '../bestiary/bestiaryEntry.ts';
import { monsterAt, resourceAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { textGradient, tierColours, tierGradients } from '../views/colours.ts';
import { FittingLine } from '../views/FittingLine.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { droppedBy } from './droppedBy.ts';
import styles from './ResourceCard.module.css';

/**
 * Hidden monsters do appear here, but a tap on them does nothing, so their bestiary entry stays
 * closed.
 */
const Dropper = observer(({ monster }: { monster: number }) => {
  // Both a missing entry and a count of 0 mean unseen, which gives the grey shape and the label
  // ???.
  const seen = (dataStore.read('bestiaryData')[monster]?.seen ?? 0) > 0;
  const { name, hidden } = monsterAt(monster);
  return (
    <button
      type="button"
      aria-label={seen ? name : '???'}
      onClick={() => !hidden && openBestiaryEntry(monster, { slot: 1 })}
    >
      <GameIcon source={`monsters/${monster}.png`} width="4cqh" height="4cqh" tint={seen ? undefined : 'var(--grey)'} />
    </button>
  );
});

/** What a resource is, how many the player has, and who leaves it behind. */
export const ResourceCard = observer(({ resource }: { resource: number }) => {
  const { name, description, tier, food } = resourceAt(resource);
  // The store may have no entry for a resource yet, which reads as owning 0.
  const count = dataStore.read('resourceData')[resource]?.count ?? 0;
  const droppers = droppedBy('resources', resource);
  // A tier without colours of its own falls back to no border colour and an empty gradient instead
  // of failing. The note about food waits until the player reaches the cooking level, and the
  // amount is marked as full from `MAX_RESOURCE` on.
  return (
    <article className={styles.card} aria-label={name}>
      <h2 className={styles.title} style={{ borderColor: tierColours[tier]?.[0] }}>
        <FittingLine>
          <OutlinedText outline={2} gradient={textGradient(tierGradients[tier] ?? [], [0.2, 0.65, 1])}>
            {name}
          </OutlinedText>
        </FittingLine>
      </h2>
      <p className={styles.owned}>
        <GameIcon source={`resources/${resource}.png`} width="10cqh" height="10cqh" />
        <span>
          Owned: <b data-full={count >= MAX_RESOURCE}>{count}</b>
        </span>
      </p>
      <div className={styles.text}>
        <p>{description}</p>
        {food && currentLevel() >= COOKING_LEVEL && (
          <p className={styles.food}>
            <GameIcon source="icons/7.png" width="1.2em" height="1.2em" /> Food Resource
          </p>
        )}
      </div>
      {droppers.length > 0 && (
        <div className={styles.droppers}>
          <p>Dropped by:</p>
          <div>
            {droppers.map((monster) => (
              <Dropper key={monster} monster={monster} />
            ))}
          </div>
        </div>
      )}
    </article>
  );
});
