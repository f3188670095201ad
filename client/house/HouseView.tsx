/*
 * Draws the player's own house from `houseState` and turns taps, keys and drags on its objects
 * into calls of the functions there. Every placed object becomes a button inside the canvas,
 * followed by the preview of what is being carried and the buttons for the selected object. The
 * handlers from `useCarrying` change `houseState`, and the observers draw again from it. Two ref
 * callbacks hand the house element and the carried picture to `carryingStage`, where the drag code
 * measures the one and moves the other without a render.
 */
import { observer } from 'mobx-react-lite';
import { type KeyboardEvent, useEffect } from 'react';
import type { HouseObject } from '../../protocol/records.ts';
import { openCharacterSlot } from '../accounts/slots/characterSlots.ts';
import { catalogues, houseObjectAt } from '../catalogue/tables.ts';
import { CloseGlyph, FlipGlyph } from '../views/glyphs.ts';
import { carryingStage, useCarrying } from './carrying.ts';
import { HouseCanvas, placeOf } from './HouseCanvas.tsx';
import { HouseObjectImage, isStatue, slotOfStatue } from './HouseObjectImage.tsx';
import styles from './HouseView.module.css';
import { flipSelected, houseState, isSamePlace, removeSelected, selectObject } from './houseState.ts';

const tapObject = (placed: HouseObject): void => {
  // The same tap means two things: in edit mode it selects, and outside it a statue opens the slot
  // of its character. Other objects ignore taps outside edit mode.
  if (houseState.editing) selectObject(placed);
  else if (isStatue(placed.object)) openCharacterSlot(slotOfStatue(placed.object));
};

/**
 * Doesn't look at which object has the focus, because `removeSelected` takes none. The caller has
 * to check that its own object is the selected one.
 */
const removeWithKey = ({ key }: KeyboardEvent): void => {
  if (key === 'Delete' || key === 'Backspace') removeSelected();
};

const PlacedObject = observer(({ placed }: { placed: HouseObject }) => {
  const { editing, selected, carriedObject, carriedFrom } = houseState;
  const isSelected = isSamePlace(selected, placed);
  // `useCarrying` calls this function when a pointer or key arrives. Undefined outside edit mode
  // keeps the object where it is, and `from` marks the carrying as a move of this object instead
  // of a new one.
  const { ref, onKeyDown, ...carrying } = useCarrying<HTMLButtonElement>(() =>
    editing ? { object: placed.object, flipped: placed.flipped, from: placed } : undefined,
  );
  // An object that the keyboard has put down stands in another place, and the keyboard stays with it.
  useEffect(() => {
    // The key from `keyed` contains the cell, so a moved object gets a new button and the focus of
    // the old one falls back to the body. Testing for the body avoids taking the focus from
    // another control.
    if (isSelected && document.activeElement === document.body) ref.current?.focus();
  }, [isSelected, ref]);
  const { name, layer } = houseObjectAt(placed.object);
  return (
    <button
      ref={ref}
      type="button"
      aria-label={name}
      aria-pressed={editing ? isSelected : undefined}
      className={styles.object}
      data-still={!editing && !isStatue(placed.object)}
      data-away={carriedObject !== undefined && houseObjectAt(carriedObject).layer !== layer}
      data-carried={isSamePlace(carriedFrom, placed)}
      style={placeOf(placed)}
      onClick={() => tapObject(placed)}
      onKeyDown={(event) => {
        // Carrying gets the event first, for arrows, Enter and Escape. `onKeyDown` is taken out of
        // the spread below, which would otherwise replace this combined handler.
        onKeyDown(event);
        if (isSelected) removeWithKey(event);
      }}
      {...carrying}
    >
      <HouseObjectImage object={placed.object} cell="var(--cell)" flipped={placed.flipped} />
    </button>
  );
});

/** Where something would come to stand, and whether it may. */
const Preview = observer(() => {
  const { carried, carriedFits } = houseState;
  // Something can be carried before it has a cell, and then there is no place to preview.
  if (!carried?.cell) return null;
  return (
    <div className={styles.preview} data-fits={carriedFits} style={placeOf(carried.cell)}>
      <HouseObjectImage object={carried.object} cell="var(--cell)" flipped={carried.flipped} misplaced={!carriedFits} />
    </div>
  );
});

const SelectedButtons = observer(() => {
  const { selected } = houseState;
  if (!selected) return null;
  // The buttons start in the row under the object and are as wide as it is: at y 3 with 2
  // footprint rows, they stand at y 5.
  const { footprintColumns, footprintRows, flippable } = houseObjectAt(selected.object);
  return (
    <div
      className={styles.buttons}
      style={{
        ...placeOf({ x: selected.x, y: selected.y + footprintRows }),
        width: `calc(${footprintColumns} * var(--cell))`,
      }}
    >
      <button type="button" aria-label="Remove" onClick={removeSelected}>
        <CloseGlyph />
      </button>
      {flippable && (
        <button type="button" aria-label="Flip" onClick={flipSelected}>
          <FlipGlyph />
        </button>
      )}
    </div>
  );
});

/** Objects keep their keys while others come and go. */
const keyed = (objects: readonly HouseObject[]) =>
  objects.map((placed) => ({ placed, key: `${placed.object} ${placed.x} ${placed.y}` }));

/**
 * Defined outside the component so that the ref stays the same function. React would call a new
 * one with null and then the element after every render. On unmounting it gets null, which clears
 * the stage.
 */
const keepHouse = (element: HTMLElement | null): void => {
  carryingStage.house = element;
};

/** The player's house with everything in it. */
export const HouseView = observer(() => {
  const { house, isKnown } = houseState;
  if (!isKnown || catalogues.houseLayouts.length === 0) return null;
  return (
    <HouseCanvas label="House" layout={house.layout} leastScale={0.15} house={keepHouse}>
      <button
        type="button"
        aria-label="Select nothing"
        tabIndex={-1}
        className={styles.ground}
        onClick={() => selectObject(undefined)}
      />
      {keyed(house.objects).map(({ placed, key }) => (
        <PlacedObject key={key} placed={placed} />
      ))}
      <Preview />
      <SelectedButtons />
    </HouseCanvas>
  );
});

const keepPicture = (element: HTMLElement | null): void => {
  carryingStage.picture = element;
};

/** What the finger carries, above everything else. */
export const CarriedPicture = observer(() => {
  // Something taken from the list has no `carriedFrom`, so its picture is drawn without a flip.
  const { carriedObject, carriedFrom } = houseState;
  if (carriedObject === undefined) return null;
  return (
    <div ref={keepPicture} className={styles.carried}>
      <HouseObjectImage object={carriedObject} cell="var(--cell)" flipped={carriedFrom?.flipped} />
    </div>
  );
});
