/*
 * Lists all house layouts of the catalogue and lets the player choose one. A layout is known by
 * its index there, which also names its picture. The stored `houseLayout` list decides what is
 * dimmed and comes last, while `houseState` tells which layout is current. A choice goes to
 * `changeHouseLayout`, which handles the layouts that the player doesn't own too.
 */
import { observer } from 'mobx-react-lite';
import { catalogues, houseLayoutAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { PickerEntry, PickerPage } from '../views/PickerPage.tsx';
import { usePickerEntries } from '../views/pickerEntries.ts';
import { changeHouseLayout } from './houseActions.ts';
import { houseState } from './houseState.ts';
import styles from './LayoutPicker.module.css';

/** Those that the player owns first, then the smaller ones, then the newer ones. */
const layouts = (): number[] => {
  const owned = dataStore.read('houseLayout');
  // Adding 100 puts what isn't owned behind what is, as long as sizes stay below 100. An owned
  // layout of size 2 ranks 2, and a missing one of size 0 ranks 100.
  const rank = (layout: number) => (owned.includes(layout) ? 0 : 100) + houseLayoutAt(layout).size;
  // The index is the layout's identity, so it is taken before sorting. With equal ranks the higher
  // index wins, so 5 comes before 3.
  return catalogues.houseLayouts
    .map((_, layout) => layout)
    .toSorted((one, other) => rank(one) - rank(other) || other - one);
};

/** Which house the player lives in. */
export const LayoutPicker = observer(() => {
  const entries = usePickerEntries(['houseLayout'], layouts);
  const owned = dataStore.read('houseLayout');
  const { layout: current } = houseState.house;
  return (
    <PickerPage
      header={
        <>
          <h1>House Layout</h1>
          <p>
            Unlocked: {owned.length}/{catalogues.houseLayouts.length}
          </p>
        </>
      }
      entries={entries}
      keyOf={(layout) => layout}
      entryHeight="13cqh"
      ordered
    >
      {(layout) => {
        // Sizes count from 0 in the catalogue and from 1 on the screen, so size 0 reads "Size: 1".
        // A dimmed entry can still be clicked.
        const { name, description, size } = houseLayoutAt(layout);
        return (
          <PickerEntry
            label={name}
            chosen={layout === current}
            dimmed={!owned.includes(layout)}
            onClick={() => changeHouseLayout(layout)}
          >
            <GameIcon source={`buildings/house/base/${layout}.png`} width="10cqh" height="10cqh" />
            <span className={styles.text}>
              <strong>{name}</strong>
              <b>Size: {size + 1}</b>
              <span>{description}</span>
            </span>
          </PickerEntry>
        );
      }}
    </PickerPage>
  );
});
