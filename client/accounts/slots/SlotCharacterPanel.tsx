/*
 * Wraps the creation screen for one slot and closes itself when the store shows another player id
 * there. Success is thus read from the store and not from the answer to the request.
 */
import { when } from 'mobx';
import { useEffect, useState } from 'react';
import type { CharacterSlot } from '../../../rules/numbers.ts';
import { closeOverlaySlot } from '../../app/overlays.ts';
import { dataStore } from '../../store/dataStore.ts';
import { CharacterCreationScreen } from '../CharacterCreationScreen.tsx';
import styles from './SlotCharacterPanel.module.css';
import { createCharacterInSlot, resetWithNewCharacter } from './slotActions.ts';

/** Where a character for one of the account's slots is made. */
export const SlotCharacterPanel = ({ slot, inPlace }: { slot: CharacterSlot; inPlace: boolean }) => {
  // The function runs on the first render only, so this stays the id from before the creation: 0
  // for a free slot, or the old inhabitant's. Reading it anew on each render would hide the change
  // that closes the panel.
  const [before] = useState(() => dataStore.playerIdOfSlot(slot));
  // The answer may get lost, and still somebody has moved in.
  useEffect(
    () =>
      when(
        () => dataStore.playerIdOfSlot(slot) !== before,
        () => closeOverlaySlot(),
      ),
    [slot, before],
  );
  return (
    <div className={styles.panel}>
      <CharacterCreationScreen
        title="New Base Path"
        onCreate={async (path, colour, name) => {
          // The same choices go to either action; inPlace decides whether the present inhabitant
          // is replaced.
          const wanted = { slot, path, colour, name };
          await (inPlace ? resetWithNewCharacter(wanted) : createCharacterInSlot(wanted));
        }}
        onBack={closeOverlaySlot}
      />
    </div>
  );
};
