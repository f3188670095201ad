/*
 * Shows the label stored for a set or, when that is missing or empty, its number and floor,
 * coloured by the set's element.
 */
import { observer } from 'mobx-react-lite';
import { summarizeSet } from '../../rules/equipmentSets.ts';
import { catalogues } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { elementColours } from '../views/colours.ts';
import { floorName } from '../views/FloorLabel.tsx';
import styles from './EquipmentSetTag.module.css';

/** Names an equipment set on a piece that belongs to it. Sets count from 1. */
export const EquipmentSetTag = observer(({ set }: { set: number }) => {
  // Set 1 is at index 0 here and in the labels. The number must belong to an existing set, as no
  // fallback follows.
  const { floor, element } = summarizeSet(dataStore.read('dungEquipSet')[set - 1]!, catalogues.equipment);
  const label = dataStore.read('eqSL')[set - 1];
  const colour = elementColours[element];
  return (
    <span className={styles.tag}>
      {label ? (
        <span style={{ color: colour }}>{label}</span>
      ) : (
        <>
          Set {set} <b style={{ color: colour }}>{floorName(floor)}</b>
        </>
      )}
    </span>
  );
});
