/*
 * Lists the resources in rows of four, grouped by floor, with a filter for the floor in the
 * corner. `resourceModel` supplies the resources, the chosen floor and the place in the list, and
 * `filterResources` takes a new choice. Each cell reads its own count from the store, so a change
 * in one amount doesn't depend on the list being built again.
 */
import { observer } from 'mobx-react-lite';
import { COOKING_LEVEL, floorsForLevel } from '../../rules/levels.ts';
import { MAX_RESOURCE } from '../../rules/numbers.ts';
import { resourceAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { CornerTab } from '../views/CornerTab.tsx';
import { CoinsBadge } from '../views/CurrencyBadge.tsx';
import { FloorFilterDropdown } from '../views/filters.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { ListByFloors } from '../views/ListByFloors.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { PickerFrame } from '../views/PickerPage.tsx';
import styles from './ResourceInventory.module.css';
import { showResourceInfo } from './resourceInfo.ts';
import { filterResources, resourceModel } from './resourceInventory.ts';

const Cell = observer(({ resource }: { resource: number }) => {
  const { name, food } = resourceAt(resource);
  // A resource without an entry counts as unseen, not as used up. The two look different: unseen
  // is a grey shape named ??? without a number, while seen with none left shows 0 and is marked
  // empty.
  const { count, seen } = dataStore.read('resourceData')[resource] ?? { count: 0, seen: false };
  // Unseen cells can be tapped too. `showResourceInfo` decides whether there is anything to tell,
  // and refuses a resource that the player has never had.
  return (
    <button
      type="button"
      aria-label={seen ? `${name}: ${count}` : '???'}
      className={styles.cell}
      data-empty={seen && count === 0}
      onClick={() => showResourceInfo(resource)}
    >
      <GameIcon
        source={`resources/${resource}.png`}
        width="14cqw"
        height="14cqw"
        tint={seen ? undefined : 'var(--grey)'}
      />
      {seen && (
        <OutlinedText style={{ color: count >= MAX_RESOURCE ? 'var(--gold)' : undefined }}>{count}</OutlinedText>
      )}
      {seen && food && currentLevel() >= COOKING_LEVEL && (
        <span className={styles.food}>
          <GameIcon source="icons/7.png" width="4cqw" height="4cqw" />
        </span>
      )}
    </button>
  );
});

/** Everything that players gather, and how much of it they have. */
export const ResourceInventory = observer(() => {
  const { resources, floor, place } = resourceModel;
  // The floor is the list's key, so another choice mounts a new list instead of keeping the inner
  // state of the old one. The corner tab is highlighted for any floor above 0, since 0 means no
  // filter.
  return (
    <PickerFrame
      header={<CoinsBadge height="6cqh" />}
      corners={
        <CornerTab highlighted={floor > 0} bottom="2.5cqh">
          <FloorFilterDropdown value={floor} count={floorsForLevel(currentLevel()) + 1} onChange={filterResources} />
        </CornerTab>
      }
    >
      <ListByFloors
        key={floor}
        label="Resources"
        nothing="There are no items matching these criteria."
        className={styles.list}
        place={place}
        things={resources}
        floorOf={(resource) => resourceAt(resource).floor}
        columns={4}
        rowHeight="25cqw"
      >
        {(resource) => <Cell resource={resource} />}
      </ListByFloors>
    </PickerFrame>
  );
});
