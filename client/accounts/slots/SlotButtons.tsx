/*
 * Shows the delete, switch and reset buttons under a character and hands each click to the
 * matching slot action together with the slot. It decides only what can be pressed. Being an
 * observer, it follows the store's current slot, so the switch button changes to "Active" once the
 * character is in play.
 */
import { observer } from 'mobx-react-lite';
import type { CharacterSlot } from '../../../rules/numbers.ts';
import { dataStore } from '../../store/dataStore.ts';
import { SwitchGlyph } from '../../views/glyphs.ts';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import styles from './SlotButtons.module.css';
import { deleteSlotCharacter, resetSlotCharacter, switchCharacterSlot } from './slotActions.ts';

/** What can become of a character. The first one of the account stays. */
export const SlotButtons = observer(({ slot }: { slot: CharacterSlot }) => {
  // The character in play can't be switched to, but its delete button stays usable unless it lives
  // in slot 0.
  const isActive = dataStore.currentSlot === slot;
  return (
    <div className={styles.buttons}>
      <button
        type="button"
        className={styles.delete}
        disabled={slot === 0}
        aria-label="Delete"
        onClick={() => deleteSlotCharacter(slot)}
      >
        <OutlinedText>Delete</OutlinedText>
      </button>
      <button
        type="button"
        className={styles.switch}
        disabled={isActive}
        aria-label={isActive ? 'Active' : 'Switch'}
        onClick={() => switchCharacterSlot(slot)}
      >
        {!isActive && <SwitchGlyph />}
        <OutlinedText>{isActive ? 'Active' : 'Switch'}</OutlinedText>
      </button>
      <button type="button" className={styles.reset} aria-label="Reset" onClick={() => resetSlotCharacter(slot)}>
        <OutlinedText>Reset</OutlinedText>
      </button>
    </div>
  );
});
