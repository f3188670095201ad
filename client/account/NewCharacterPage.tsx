import { returnToAccountSelection } from '../app/backButton.ts';
import { CharacterCreationScreen } from './CharacterCreationScreen.tsx';
import { confirmCreateCharacter } from './newCharacter.ts';

/** The first character of an account. */
export const NewCharacterPage = () => (
  <CharacterCreationScreen title="New Character" onCreate={confirmCreateCharacter} onBack={returnToAccountSelection} />
);
