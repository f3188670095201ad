/*
 * Lets the player choose the monster by which the list of player-made dungeons is filtered. It
 * offers the capturable monsters, narrowed to one floor when opened from a floor's list. From the
 * fellows' list it starts with all floors and shows a floor filter of its own. The choice goes
 * into `floorMenuState`, which also marks the chosen entry.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { FELLOWS } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import type { PanelValues } from '../app/panels.tsx';
import { closePanel } from '../app/sidePanel.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { MonsterPickerEntry } from '../bestiary/MonsterPickerEntry.tsx';
import { MonsterLoot } from '../bestiary/MonsterStatsPanel.tsx';
import { catalogues, monsterAt } from '../catalogue/tables.ts';
import { currentLevel } from '../store/derived.ts';
import { CornerPopupButton } from '../views/CornerPopupButton.tsx';
import { FloorFilterDropdown } from '../views/filters.tsx';
import { PickerPage } from '../views/PickerPage.tsx';
import { floorMenuState, setPmdMonsterFilter } from './floorMenu.ts';

/** Everything that players may have put into their dungeons. */
export const MonsterFilterPicker = observer(({ floor }: PanelValues['pmdChallMonsterFilter']) => {
  const isOfFellows = floor === FELLOWS;
  // The menu counts floors from 0 and monsters from 1, so floor 2 of the menu shows monsters of
  // floor 3. The value is only a start: a later change of the `floor` property wouldn't move it.
  const [shownFloor, setShownFloor] = useState<FloorNumber | 0>(isOfFellows ? 0 : ((floor + 1) as FloorNumber));
  // A monster is known by its index in the catalogue, so the index is collected here; a plain
  // filter would return the records and lose it.
  const monsters = catalogues.monsters.flatMap(({ capturable }, monster) =>
    capturable && (shownFloor === 0 || monsterAt(monster).floor === shownFloor) ? [monster] : [],
  );
  // Setting the filter, the sound and the closing belong to one tap. Tapping the monster already
  // chosen sets it once more and doesn't clear the filter.
  const choose = (monster: number) => {
    setPmdMonsterFilter(monster);
    playSoundEffect(MenuSound.tap);
    closePanel();
  };
  // Without the corner button `shownFloor` can't change, so a floor's own list stays with the
  // monsters of that floor.
  return (
    <PickerPage
      entries={monsters}
      keyOf={(monster) => monster}
      entryHeight="13.75cqh"
      ordered
      corners={
        isOfFellows && (
          <CornerPopupButton label="Filters" highlighted={shownFloor > 0} panelWidth="20cqw" bottom="1.75cqh">
            <FloorFilterDropdown
              value={shownFloor}
              count={floorsForLevel(currentLevel()) + 1}
              onChange={setShownFloor}
            />
          </CornerPopupButton>
        )
      }
    >
      {(monster) => (
        <MonsterPickerEntry
          monster={monster}
          chosen={monster === floorMenuState.monsterFilter}
          onClick={() => choose(monster)}
        >
          <MonsterLoot monster={monster} />
        </MonsterPickerEntry>
      )}
    </PickerPage>
  );
});
