/*
 * Assembles the player's own house: the view of it, a header with the character slots, recent
 * visitors, corner buttons and the editing layer. `houseState.editing` switches between looking
 * and editing: it makes the header inert, hides the corner buttons and fills the layer. The small
 * observers read that state themselves, so the page around them needn't render again when it
 * changes.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { characterSlots } from '../accounts/slots/characterSlots.ts';
import { SlotCard } from '../accounts/slots/SlotCard.tsx';
import { openSidePanel } from '../app/sidePanel.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeGet, storeRefresh } from '../store/synchronisation.ts';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { EditGlyph } from '../views/glyphs.ts';
import { EditPanel } from './EditPanel.tsx';
import styles from './HousePage.module.css';
import { HouseTitle } from './HouseTitle.tsx';
import { CarriedPicture, HouseView } from './HouseView.tsx';
import { editHouse, houseState } from './houseState.ts';
import { RecentVisitors } from './RecentVisitors.tsx';

const House = observer(() => (
  <div className={styles.house} data-editing={houseState.editing}>
    <HouseView />
  </div>
));

/**
 * `inert` keeps clicks and keyboard focus away from the name and the slots during editing, though
 * they stay in the document.
 */
const Header = observer(() => (
  <header className={styles.header} inert={houseState.editing}>
    <HouseTitle owner={dataStore.readForSlot('basicData', 0).name} />
    <div className={styles.slots} data-spot="character slots">
      <div>
        {characterSlots.map((slot) => (
          <SlotCard key={slot} slot={slot} size="10cqh" />
        ))}
      </div>
    </div>
  </header>
));

/** Another device may have moved the furniture since. */
const startEditing = (): void => {
  // Edit mode is requested first and the refresh isn't awaited, so the panel doesn't have to wait
  // for an answer.
  editHouse(true);
  storeRefresh('playerHouseData', { show: false });
};

const Corners = observer(() => {
  // Editing is offered only once the house is known, while the resources can be opened before
  // that.
  const { editing, isKnown } = houseState;
  return (
    <>
      <CornerToggleButton label="Resources" shown={!editing} onClick={() => openSidePanel('resourceInventory', {})}>
        <GameIcon source="shopItems/1.0.png" width="5cqh" height="5cqh" />
      </CornerToggleButton>
      <CornerToggleButton label="Edit House" side="right" shown={!editing && isKnown} onClick={startEditing}>
        <EditGlyph className={styles.sign} />
      </CornerToggleButton>
    </>
  );
});

/**
 * The layer itself stays in place and is inert when unused. The panel inside exists only during
 * editing, so local state in its cards is lost on leaving.
 */
const EditLayer = observer(() => (
  <div className={styles.edit} inert={!houseState.editing}>
    {houseState.editing && <EditPanel />}
  </div>
));

/** The player's own house, and who lives there. */
export const HousePage = () => {
  useEffect(() => {
    // The braces matter: without them the effect would return the result of this call, and React
    // expects a cleanup function or nothing.
    storeGet('playerHouseData');
  }, []);
  return (
    <>
      <House />
      <Header />
      <RecentVisitors />
      <Corners />
      <EditLayer />
      <CarriedPicture />
    </>
  );
};
