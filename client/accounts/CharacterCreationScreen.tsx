/*
 * Collects a path, a colour and a name, and hands them to the caller's onCreate once they pass the
 * checks. The three live in this component's state and are lost when it unmounts. The Create
 * button can be tapped at any time: a tap with something missing leads to a spoken hint instead of
 * a creation.
 */
import { useState } from 'react';
import { LONGEST_NAME } from '../../rules/characterName.ts';
import { type Colour, DEFAULT_COLOUR } from '../../rules/numbers.ts';
import type { BasePath } from '../../rules/stats/masteryPaths.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { villageGuard } from '../app/speakers.ts';
import { PathChoiceScreen } from '../character/PathChoiceScreen.tsx';
import { BackGlyph } from '../views/glyphs.ts';
import { LabelButton } from '../views/LabelButton.tsx';
import { TextInputBox } from '../views/TextInputBox.tsx';
import styles from './CharacterCreationScreen.module.css';
import { checkCharacterName } from './characterName.ts';

interface Props {
  title: string;
  onCreate: (path: BasePath, colour: Colour, name: string) => Promise<void>;
  onBack: () => void;
}

/** Where every character is made: a path, a colour and a name. What becomes of them is up to the caller. */
export const CharacterCreationScreen = ({ title, onCreate, onBack }: Props) => {
  // Undefined until the player picks, which is what the check in create relies on.
  const [path, setPath] = useState<BasePath>();
  const [colour, setColour] = useState(DEFAULT_COLOUR);
  const [name, setName] = useState('');
  // The initialiser keeps one flag for the life of the screen; a new one in each render would
  // forget that a creation is running.
  const [busy] = useState(() => new BusyFlag());
  // Changes only the look of the button. A name such as "A b" counts as complete here and is
  // turned down on the tap.
  const complete = path !== undefined && name !== '';

  const create = () =>
    busy.during(async () => {
      // The path is checked first, so without one the name isn't looked at yet. Awaiting onCreate
      // keeps the flag busy until the caller is done, which makes a double tap create once.
      if (path === undefined) {
        showNpcMessage({ ...villageGuard('Not so fast! Pick your starting Path first'), givesWay: true });
      } else if (checkCharacterName(name)) await onCreate(path, colour, name);
    });

  return (
    <div className={styles.screen}>
      <PathChoiceScreen title={title} path={path} colour={colour} onPick={setPath} onColour={setColour} />
      <div className={styles.name}>
        <TextInputBox
          value={name}
          onChange={setName}
          hint="Character Name"
          maxLength={LONGEST_NAME}
          underline="var(--teal)"
        />
        <div className={complete ? styles.complete : styles.incomplete}>
          <LabelButton
            label="Create"
            colour={complete ? 'var(--teal)' : '#1bc49e'}
            width="30cqw"
            height="6cqh"
            radius="0 0 1.5cqh 1.5cqh"
            onClick={create}
          />
        </div>
      </div>
      <button type="button" aria-label="Back" className={styles.back} onClick={onBack}>
        <BackGlyph />
      </button>
    </div>
  );
};
