/*
 * Draws a slot as a square button in one of three states: locked, empty or inhabited. Ownership
 * and inhabitant are read from the store while rendering, so the card changes when a slot is
 * bought or somebody moves in. A click goes to openCharacterSlot whatever the state, and that
 * function decides what opens.
 */
import { observer } from 'mobx-react-lite';
import { LAST_LEVEL } from '../../../rules/levels.ts';
import type { CharacterSlot } from '../../../rules/numbers.ts';
import { dataStore } from '../../store/dataStore.ts';
import { levelColours } from '../../views/colours.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import { LockGlyph, PlusGlyph } from '../../views/glyphs.ts';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import { holdsCharacter, isSlotOwned, openCharacterSlot } from './characterSlots.ts';
import styles from './SlotCard.module.css';

const Inhabitant = observer(({ slot }: { slot: CharacterSlot }) => {
  const { skin, colour, level, levelProgress } = dataStore.readForSlot('basicData', slot);
  const [light, dark] = levelColours(level);
  // At the last level there is no progress to show, so the bar is full and the number is left out.
  // Below it levelProgress serves directly as a percentage: 40 fills 40% of the bar.
  const isLast = level >= LAST_LEVEL;
  return (
    <>
      <GameIcon source={`skins/${skin}.png`} recolour={colour} width="67.5%" height="67.5%" />
      <span className={styles.level}>
        <i
          style={{
            width: `${isLast ? 100 : levelProgress}%`,
            background: `linear-gradient(${light} 35%, ${dark})`,
          }}
        />
        {!isLast && <OutlinedText>{level}</OutlinedText>}
      </span>
    </>
  );
});

/**
 * Ownership is checked first, because a slot that isn't owned has no inhabitant either and would
 * otherwise be read out as empty.
 */
const labelOf = (slot: CharacterSlot): string => {
  if (!isSlotOwned(slot)) return 'Locked';
  return holdsCharacter(slot) ? dataStore.readForSlot('basicData', slot).name : 'Empty';
};

/** One of the places for characters of the account: who lives there, or what it takes to move in. */
export const SlotCard = observer(({ slot, size }: { slot: CharacterSlot; size: string }) => {
  const isOwned = isSlotOwned(slot);
  // True only for an owned slot, so testing this before isOwned is enough to tell the three states
  // apart.
  const isInhabited = holdsCharacter(slot);
  return (
    <button
      type="button"
      aria-label={`Character Slot ${slot + 1}: ${labelOf(slot)}`}
      aria-current={dataStore.currentSlot === slot}
      className={styles.card}
      data-state={isInhabited ? 'inhabited' : isOwned ? 'empty' : 'locked'}
      style={{ '--card': size }}
      onClick={() => openCharacterSlot(slot)}
    >
      {isInhabited ? <Inhabitant slot={slot} /> : isOwned ? <PlusGlyph /> : <LockGlyph />}
    </button>
  );
});
