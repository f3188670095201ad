/*
 * Offers the two ways to fill a free character slot: making a new character, which opens the
 * creation panel for this slot, or merging one from another account. A local flag switches between
 * the choice and the merge form, and the buttons call the slot actions, which do the work. The
 * name and the code live in this component, so going back and returning to the form keeps what was
 * typed.
 */
import { useState } from 'react';
import { LONGEST_NAME } from '../../../rules/characterName.ts';
import type { CharacterSlot } from '../../../rules/numbers.ts';
import { showConfirmDialog } from '../../app/confirmDialog.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import { LabelButton } from '../../views/LabelButton.tsx';
import { TextInputBox } from '../../views/TextInputBox.tsx';
import { TitledCard } from '../../views/TitledCard.tsx';
import { openCharacterCreation } from './characterSlots.ts';
import styles from './EmptySlot.module.css';
import { mergeCharacterIntoSlot } from './slotActions.ts';

/**
 * Limits what can be typed or pasted into the field. Whether the code is right is for the merge to
 * find out.
 */
const LONGEST_CODE = 50;
const WIDTH = 'calc(0.85 * var(--wide))';

/**
 * The promise settles when the dialog is answered, which lets the caller hold the form back until
 * then.
 */
const explainMerging = (): Promise<boolean> =>
  showConfirmDialog({
    title: 'Merge Account',
    message:
      "You can choose to merge another account into this Character Slot.\n\nYou'll need a special code that can only be obtained from the Options overlay's Danger Zone of the account you wish to merge.",
    icon: 'icons/10.png',
  });

/** Who may move into a free character slot: somebody new, or the character of another account. */
export const EmptySlot = ({ slot }: { slot: CharacterSlot }) => {
  // Kept apart from the two texts, so that switching the view doesn't touch them.
  const [merging, setMerging] = useState(false);
  const [name, setName] = useState('');
  const [code, setCode] = useState('');

  // The form appears after the explanation is closed. The answer itself isn't looked at, since
  // nothing is merged before the form is filled in and its button pressed.
  const startMerging = async () => {
    await explainMerging();
    setMerging(true);
  };
  // A wrong name or code empties that field alone, so the player needn't type the other one again.
  // Emptying it also takes away the mark of a complete form, which needs both texts.
  const merge = () =>
    mergeCharacterIntoSlot({ slot, name, code, onWrong: (field) => (field === 'name' ? setName('') : setCode('')) });

  // Slots count from 0 in the code and from 1 for the player, so slot 1 is headed "Character Slot
  // 2".
  return (
    <TitledCard heading={`Character Slot ${slot + 1}`} colours={['#f5c400', '#635000']}>
      <span className={styles.pedestal}>
        <GameIcon source="icons/116.png" width="10cqh" height="10cqh" />
      </span>
      <p className={styles.text}>
        {merging
          ? 'You will need to specify both the name and the Merge Code of the Character you want to link.'
          : 'You can either create a new Character, or merge a Character from another account into this Character Slot.'}
      </p>
      {merging ? (
        <div className={styles.ways}>
          <TextInputBox value={name} onChange={setName} hint="Character Name" maxLength={LONGEST_NAME} width={WIDTH} />
          <TextInputBox value={code} onChange={setCode} hint="Merge Code" maxLength={LONGEST_CODE} width={WIDTH} />
          <span className={styles.merge} data-complete={name !== '' && code !== ''}>
            <LabelButton label="Merge Account" colour="#2db7f7" width="45cqw" onClick={merge} />
          </span>
          <LabelButton
            label="Back"
            colour="rgb(var(--amber-rgb) / 75%)"
            width="25cqw"
            onClick={() => setMerging(false)}
          />
        </div>
      ) : (
        <div className={styles.ways}>
          <LabelButton
            label="New Character"
            colour="#1bc49e"
            width="45cqw"
            onClick={() => openCharacterCreation(slot, false)}
          />
          <span className={styles.or}>OR</span>
          <LabelButton label="Merge Account" colour="#2db7f7" width="45cqw" onClick={startMerging} />
        </div>
      )}
    </TitledCard>
  );
};
