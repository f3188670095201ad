import { returnToAccountSelection } from '../app/backButton.ts';
import { CharacterCreationScreen } from './CharacterCreationScreen.tsx';
import { confirmCreateCharacter } from './newCharacter.ts';
import { VillageAtDusk } from './VillageAtDusk.tsx';

/** The first character of an account. */
export const NewCharacterPage = () => (
  <>
    <VillageAtDusk darkness={0.8} />
    <CharacterCreationScreen
      title="New Character"
      onCreate={confirmCreateCharacter}
      onBack={returnToAccountSelection}
    />
  </>
);
