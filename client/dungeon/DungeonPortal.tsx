/*
 * Builds the dungeon screen from three parts that share `dungeonMenuModel`: pages of floors, a
 * header with tabs and a bar for going in. Swiping a page and tapping a tab both call
 * `selectDungeon`, so pager and tabs follow the same value. Choosing a floor brings up the bar,
 * which enters the current dungeon at that floor.
 */
import { observer } from 'mobx-react-lite';
import { dungeonTable } from '../../rules/dungeons.ts';
import { elementGradients, textGradient } from '../views/colours.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { Pager } from '../views/Pager.tsx';
import { SlidingTabBar } from '../views/SlidingTabBar.tsx';
import { TitleBar } from '../views/TitleBar.tsx';
import styles from './DungeonPortal.module.css';
import { closeFloor, dungeonMenuModel, entering, selectDungeon } from './dungeonMenu.ts';
import { EnterButton } from './EnterButton.tsx';
import { enterDungeonFloor } from './enterDungeonFloor.ts';
import { FloorList } from './FloorList.tsx';
import { FloorTile } from './FloorTile.tsx';

/**
 * The first entry of the table is skipped and dungeons count from 1, so `number` is also the index
 * in `dungeonTable`.
 */
const dungeons = dungeonTable.slice(1).map((dungeon, place) => ({ ...dungeon, number: place + 1 }));

/** As wide as the guide in the corner of the screen allows. */
const TAB = 'calc(min(40cqw, 49cqw - 5.5cqh) - 20px)';

const tabs = dungeons.map(({ number, element }) => ({
  name: `Dungeon ${number}`,
  width: TAB,
  gradient: `linear-gradient(to right, ${elementGradients[element]!.join()})`,
}));

const Header = observer(() => {
  // Reads the full table, where `currentDungeon` fits as it is. The tabs come from the shortened
  // list, hence the 1 taken off and added again.
  const { name, element } = dungeonTable[dungeonMenuModel.currentDungeon]!;
  return (
    <TitleBar height="15cqh" titleSize="5.25cqh" spot="destination">
      <SlidingTabBar
        label="Dungeon"
        tabs={tabs}
        selected={dungeonMenuModel.currentDungeon - 1}
        onChange={(tab) => selectDungeon(tab + 1)}
        height="5cqh"
      />
      <h1>
        <OutlinedText outline={2} gradient={textGradient(elementGradients[element]!, [0.2, 0.65, 1])}>
          {name}
        </OutlinedText>
      </h1>
    </TitleBar>
  );
});

const DungeonPages = observer(() => {
  // Floors count from 0 and a negative one means that none is chosen, so `hasBar` is true for
  // floor 0 as well.
  const { currentDungeon, selectedFloor, offsets } = dungeonMenuModel;
  return (
    <div className={styles.pages}>
      <Pager
        pages={dungeons.map(({ number, floors }) => () => (
          <FloorList offsets={offsets} list={number} hasBar={selectedFloor >= 0} chosen={selectedFloor}>
            {(floor) => <FloorTile key={floors[floor]!.name} dungeon={number} floor={floor} />}
          </FloorList>
        ))}
        page={currentDungeon - 1}
        onChange={(page) => selectDungeon(page + 1)}
        fixed={entering.isUp}
      />
    </div>
  );
});

/**
 * The dungeon and floor are those of the current render. While `entering` is up, `enabled` is
 * false here and the pager is fixed, so neither the set nor the page is meant to change on the way
 * in.
 */
const EntryBar = observer(() => {
  const { selectedFloor, currentDungeon, entryStamp } = dungeonMenuModel;
  return (
    <EnterButton
      label="Enter"
      place={selectedFloor}
      entryStamp={entryStamp}
      enabled={!entering.isUp}
      onEnter={() => enterDungeonFloor({ dungeon: currentDungeon, floor: selectedFloor })}
      onClose={closeFloor}
    />
  );
});

/** Where players choose a dungeon and a floor, and go in. */
export const DungeonPortal = () => (
  <>
    <DungeonPages />
    <Header />
    <EntryBar />
  </>
);
