import { observer } from 'mobx-react-lite';
import { characterSlots } from '../accounts/slots/characterSlots.ts';
import { SlotCard } from '../accounts/slots/SlotCard.tsx';
import { dataStore } from '../store/dataStore.ts';
import styles from './HousePage.module.css';
import { HouseTitle } from './HouseTitle.tsx';

/** The player's own house, and who lives there. */
export const HousePage = observer(() => (
  <div className={styles.page}>
    <header className={styles.header}>
      <HouseTitle owner={dataStore.readForSlot('basicData', 0).name} />
      <div className={styles.slots} data-spot="character slots">
        <div>
          {characterSlots.map((slot) => (
            <SlotCard key={slot} slot={slot} size="10cqh" />
          ))}
        </div>
      </div>
    </header>
  </div>
));
