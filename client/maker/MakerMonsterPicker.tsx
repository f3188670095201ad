/*
 * Lists the captured monsters handed to the panel and puts the tapped one into one room of one
 * dungeon set. The floor filter lives in `pmdMakerModel`, the room's present monster in the data
 * store; as an observer the page follows both. A tap goes straight to `setRoomMonster`, and the
 * page doesn't close itself.
 */
import { observer } from 'mobx-react-lite';
import { floorsForLevel } from '../../rules/levels.ts';
import { FLOOR_COUNT } from '../../rules/numbers.ts';
import type { PanelValues } from '../app/panels.tsx';
import { MonsterPickerEntry } from '../bestiary/MonsterPickerEntry.tsx';
import { MonsterRatings } from '../bestiary/MonsterRatings.tsx';
import { monsterAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { CornerTab } from '../views/CornerTab.tsx';
import { FloorLabel } from '../views/FloorLabel.tsx';
import { FloorFilterDropdown } from '../views/filters.tsx';
import { PickerPage } from '../views/PickerPage.tsx';
import { setRoomMonster } from './makerRooms.ts';
import { pmdMakerModel } from './pmdMaker.ts';

/** Which of the captured monsters lives in a room of the player's dungeon. */
export const MakerMonsterPicker = observer(({ set, room, monsters }: PanelValues['pmdMaker']) => {
  // 0 stands for all floors; other values are compared directly with a monster's own floor. Since
  // it is kept in the model, the filter isn't lost merely because the picker is unmounted.
  const floor = pmdMakerModel.monsterFloor;
  // The set and the room must exist in the store, or the rendering fails here.
  const present = dataStore.read('pmdMaker').sets[set]!.rooms[room]!;
  // The filter offers "all" and the floors open at the player's level, up to the last floor: if
  // the level opens 3, that makes 4 choices. A tap on the monster that already lives in the room
  // sends 0 in its place, so the same entry serves to choose and to take back.
  return (
    <PickerPage
      entries={monsters.filter((monster) => floor === 0 || monsterAt(monster).floor === floor)}
      keyOf={(monster) => monster}
      entryHeight="14cqh"
      ordered
      corners={
        <CornerTab highlighted={floor > 0} bottom="2.5cqh">
          <FloorFilterDropdown
            value={floor}
            count={1 + Math.min(FLOOR_COUNT, floorsForLevel(currentLevel()))}
            onChange={(monsterFloor) => pmdMakerModel.put({ monsterFloor })}
          />
        </CornerTab>
      }
    >
      {(monster) => (
        <MonsterPickerEntry
          monster={monster}
          chosen={monster === present}
          badge={<FloorLabel floor={monsterAt(monster).floor} />}
          onClick={() => setRoomMonster({ set, room, monster: monster === present ? 0 : monster })}
        >
          <MonsterRatings ratings={monsterAt(monster).ratings} width="30cqw" height="2cqh" />
        </MonsterPickerEntry>
      )}
    </PickerPage>
  );
});
