/*
 * Lists the skins that the picked hero can wear and puts on the one that is tapped. The mark for
 * the chosen entry comes from the current pick, not from state kept here, so it moves once
 * pickHeroSkin has changed that pick.
 */
import { observer } from 'mobx-react-lite';
import { heroAt, skinAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { PickerEntry, PickerPage } from '../views/PickerPage.tsx';
import { usePickerEntries } from '../views/pickerEntries.ts';
import { ownPick } from './arenaModel.ts';
import { heroSkinChoices, pickHeroSkin } from './heroSkins.ts';
import { SkinRow } from './SkinRow.tsx';

/** What the player's hero wears in the arena. In another skin than its own it takes the player's colour. */
export const HeroSkinPicker = observer(() => {
  const skins = usePickerEntries(['skins', 'partyStatus'], heroSkinChoices);
  const { hero, skin: worn } = ownPick();
  // The usual skin is the one from the catalogue, which may differ from the worn one. It decides
  // the colour of a row, while the worn skin decides which row is marked.
  const { skin: usual, colour } = heroAt(hero);
  return (
    <PickerPage entries={skins} keyOf={(skin) => skin} entryHeight="13.25cqh" ordered>
      {(skin) => (
        <PickerEntry label={skinAt(skin).name} chosen={skin === worn} onClick={() => pickHeroSkin(skin)}>
          <SkinRow skin={skin} colour={skin === usual ? colour : dataStore.read('basicData').colour}>
            <span>{skinAt(skin).description}</span>
          </SkinRow>
        </PickerEntry>
      )}
    </PickerPage>
  );
});
