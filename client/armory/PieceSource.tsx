/*
 * Tells how a piece is obtained, in one of four ways chosen by its source. Craftable pieces list
 * the resources of their recipe, dropped ones the monsters that leave them, and the two others
 * name the place where they are found. Resources and monsters are buttons that lead on to their
 * own details.
 */
import { observer } from 'mobx-react-lite';
import { EquipmentSource } from '../../protocol/catalogues/records.ts';
import { LAST_PIECE_LEVEL, priceOfNext } from '../../rules/armory/forging.ts';
import { heldOf } from '../../rules/gains.ts';
import { openBestiaryEntry } from '../bestiary/bestiaryEntry.ts';
import { equipmentAt, monsterAt, resourceAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { playerValues } from '../store/playerValues.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { droppedBy } from './droppedBy.ts';
import styles from './PieceSource.module.css';
import { pieceState } from './pieces.ts';
import { showResourceInfo } from './resourceInfo.ts';

/**
 * Resources and monsters share this size, so both lists have rows with equal pictures.
 */
const PICTURE = '3.75cqh';

const Recipe = observer(({ item }: { item: number }) => {
  const { shownLevel } = pieceState(item);
  // The last level has no next price, so the recipe falls back to the resources for level 0 and
  // leaves out the counts.
  const isLast = shownLevel === LAST_PIECE_LEVEL;
  return (
    <ul className={styles.list}>
      {priceOfNext(equipmentAt(item), isLast ? 0 : shownLevel).resources.map(({ resource, count }) => {
        // Holding exactly enough isn't short: 4 of 4 passes, while 3 of 4 marks the count.
        const held = heldOf(playerValues, resource);
        return (
          <li key={resource}>
            <button type="button" onClick={() => showResourceInfo(resource)}>
              {!isLast && (
                <span className={styles.count} data-short={held < count}>
                  {held}/{count}
                </span>
              )}
              <GameIcon source={`resources/${resource}.png`} width={PICTURE} height={PICTURE} />
              <span className={styles.name}>{resourceAt(resource).name}</span>
            </button>
          </li>
        );
      })}
    </ul>
  );
});

const Droppers = observer(({ item }: { item: number }) => {
  // Hidden monsters are taken out before the list is checked for being empty. A piece that only
  // hidden ones drop therefore shows ??? and doesn't reveal them.
  const monsters = droppedBy('equipment', item).filter((monster) => !monsterAt(monster).hidden);
  return (
    <>
      <p>Dropped by:</p>
      {monsters.length === 0 && <p>???</p>}
      <ul className={styles.list}>
        {monsters.map((monster) => {
          // A monster without a bestiary entry counts as never seen, so it stays a grey shape
          // without its name.
          const seen = (dataStore.read('bestiaryData')[monster]?.seen ?? 0) > 0;
          // A tap on a monster that can't be captured does nothing. One that can be opens its
          // entry even if the player hasn't seen it.
          const { name, capturable } = monsterAt(monster);
          return (
            <li key={monster}>
              <button type="button" onClick={() => capturable && openBestiaryEntry(monster)}>
                <GameIcon
                  source={`monsters/${monster}.png`}
                  width={PICTURE}
                  height={PICTURE}
                  tint={seen ? undefined : 'var(--grey)'}
                />
                <span className={styles.name}>{seen ? name : '???'}</span>
              </button>
            </li>
          );
        })}
      </ul>
    </>
  );
});

/** Where a piece comes from, and what its next level takes. */
export const PieceSource = ({ item }: { item: number }) => {
  const { source } = equipmentAt(item);
  return (
    <div className={styles.source}>
      {source === EquipmentSource.craft && <Recipe item={item} />}
      {source === EquipmentSource.monsters && <Droppers item={item} />}
      {source === EquipmentSource.challenge && (
        <p>
          Found in:
          <br />
          Dungeon Challenge
        </p>
      )}
      {source === EquipmentSource.memory && (
        <p>
          Found in:
          <br />
          Armory Memory
        </p>
      )}
    </div>
  );
};
