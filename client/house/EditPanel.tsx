/*
 * Draws the controls of the house's edit mode: instructions with a layout button, a strip of
 * object cards, and two corner buttons. A card can be dragged into the house or clicked to open
 * its object. The panel keeps no state of its own but observes `houseState`, where `hasChanges`
 * decides whether the right button reads as Save or as Leave Edit Mode, and whether Discard is
 * shown. The right button calls `saveHouseEdits` in both cases.
 */
import { observer } from 'mobx-react-lite';
import { HouseObtainedVia, Tiles } from '../../protocol/catalogues/records.ts';
import { openSidePanel } from '../app/sidePanel.ts';
import { houseLayoutAt, houseObjectAt } from '../catalogue/tables.ts';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { FittingLine } from '../views/FittingLine.tsx';
import { CheckGlyph, CloseGlyph, EditGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { useCarrying } from './carrying.ts';
import styles from './EditPanel.module.css';
import { FittedHouseObject } from './HouseObjectImage.tsx';
import { HouseHeading } from './HouseTitle.tsx';
import { discardHouseEdits, isUnlocked, listedObjects, openHouseObject, saveHouseEdits } from './houseActions.ts';
import { houseState } from './houseState.ts';

/**
 * The card puts the result into `data-kind`, but for unlocked objects only; others get 'locked'
 * there, whatever their kind.
 */
const kindOf = (object: number): string => {
  const { obtainedVia, requiredTile } = houseObjectAt(object);
  // Tested before the tile, so an object that comes with a character slot counts as 'character'
  // wherever it has to stand.
  if (obtainedVia === HouseObtainedVia.characterSlot) return 'character';
  // Any tile other than a usable wall counts as floor, including kinds that may be added later.
  return requiredTile === Tiles.usableWall ? 'wall' : 'floor';
};

/** Something to put into the house, or to get first. */
const ObjectCard = observer(({ object }: { object: number }) => {
  const { name } = houseObjectAt(object);
  const unlocked = isUnlocked(object);
  // The callback asks `isUnlocked` again instead of using the value from the render, so the answer
  // is current whenever it is called. Undefined means that there is nothing to carry. The handlers
  // returned here are spread after `onClick` on the button, so one with the same name would
  // replace it.
  const carrying = useCarrying<HTMLButtonElement>(() => (isUnlocked(object) ? { object, flipped: false } : undefined));
  return (
    <button
      type="button"
      aria-label={name}
      className={styles.card}
      data-kind={unlocked ? kindOf(object) : 'locked'}
      onClick={() => openHouseObject(object)}
      {...carrying}
    >
      <FittedHouseObject object={object} width="26cqw" height="10.5cqw" />
      <span className={styles.name}>
        <FittingLine>
          <OutlinedText>{name}</OutlinedText>
        </FittingLine>
      </span>
    </button>
  );
});

/**
 * The object number is the key, so `listedObjects` must not name an object twice. Being an
 * observer of its own, the list can change without rendering the whole panel again.
 */
const ObjectList = observer(() => (
  <div className={styles.list}>
    {listedObjects().map((object) => (
      <ObjectCard key={object} object={object} />
    ))}
  </div>
));

/** What players need to rearrange their house. */
export const EditPanel = observer(() => {
  // Read during the render of an observer, so a change to either property renders the panel again.
  const { hasChanges, house } = houseState;
  return (
    <>
      <header className={styles.header}>
        <HouseHeading lines={['House Edit Mode']} />
        <p>
          Long press and drag objects to position them in the House.
          <br />
          Tap placed objects to rotate or remove them.
        </p>
        <button type="button" className={styles.layout} onClick={() => openSidePanel('houseLayout', {})}>
          Layout:
          <strong>{houseLayoutAt(house.layout).name}</strong>
        </button>
      </header>
      <footer className={styles.strip}>
        <ObjectList />
      </footer>
      <CornerToggleButton
        label={hasChanges ? 'Save' : 'Leave Edit Mode'}
        side="right"
        on={hasChanges}
        colours={['var(--green)', '#0d8012']}
        childrenOn={<CheckGlyph className={styles.sign} />}
        onClick={saveHouseEdits}
      >
        <EditGlyph className={styles.sign} />
      </CornerToggleButton>
      <CornerToggleButton
        label="Discard"
        on
        shown={hasChanges}
        colours={['var(--red)', '#960e0e']}
        onClick={discardHouseEdits}
      >
        <CloseGlyph className={styles.sign} />
      </CornerToggleButton>
    </>
  );
});
