import { observer } from 'mobx-react-lite';
import { equipmentAt } from '../catalogue/tables.ts';
import { ListByFloors } from '../views/ListByFloors.tsx';
import { armoryScreen } from './armoryScreen.ts';
import styles from './EquipmentList.module.css';
import { EquipmentTile } from './EquipmentTile.tsx';

/** The equipment of all open floors. */
export const EquipmentList = observer(() => (
  <ListByFloors
    key={Object.values(armoryScreen.filters).join()}
    label="Equipment"
    nothing="There are no items available to craft right now."
    className={styles.list}
    place={armoryScreen.place}
    things={armoryScreen.pieces}
    floorOf={(item) => equipmentAt(item).floor}
    columns={3}
    rowHeight="31cqw"
  >
    {(item) => <EquipmentTile item={item} />}
  </ListByFloors>
));
