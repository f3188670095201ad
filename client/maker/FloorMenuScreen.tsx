/*
 * Shows the tiles of all floors and of the fellows' list, and over them the panel of the chosen
 * one with its dungeons, filters and skills button. Everything hangs on `floorMenuState`: tiles,
 * filters and buttons change it through the functions of `floorMenu.ts`, and the observers here
 * draw themselves again. A chosen floor opens the panel, and a chosen dungeon in it locks the
 * filters, hides the way back and offers the entry bar. The bar and the hardcore panel stand
 * beside the floor panel, not in it.
 */
import { observer } from 'mobx-react-lite';
import { DungeonOrder } from '../../protocol/messages/maker.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import { FELLOWS, FLOOR_COUNT, type FloorIndex } from '../../rules/numbers.ts';
import { dungeonMenuModel, entering } from '../dungeon/dungeonMenu.ts';
import { EnterButton } from '../dungeon/EnterButton.tsx';
import { dataStore } from '../store/dataStore.ts';
import { CornerPopupButton } from '../views/CornerPopupButton.tsx';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { Dropdown } from '../views/Dropdown.tsx';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { BackGlyph } from '../views/glyphs.ts';
import { LongList } from '../views/LongList.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { SegmentedBar } from '../views/SegmentedBar.tsx';
import { GatedArea } from '../village/GatedArea.tsx';
import { challengeDungeon } from './enterChallenge.ts';
import styles from './FloorMenuScreen.module.css';
import { closePmdFloor, floorMenuState, openHardcorePanel, selectPmdEntry, setPmdListOrder } from './floorMenu.ts';
import { HardcorePanel } from './HardcorePanel.tsx';
import { openPmdMonsterFilter } from './monsterFilter.ts';
import { PmdFloorTile, PmdFloorTitle } from './PmdFloorTile.tsx';
import { PmdListItem } from './PmdListItem.tsx';

/**
 * Fellows come first, then the floors counted from 0. These values serve as React keys and as the
 * indices by which the tiles read the store.
 */
const lists = [FELLOWS, ...Array.from({ length: FLOOR_COUNT }, (_, floor) => floor)];

/** How often the player can still challenge dungeons of strangers there. */
const PassCountBadge = ({ count }: { count: number }) => (
  <span className={styles.passes} role="img" aria-label={`${count} passes`}>
    <SegmentedBar label="Passes" value={1} count={1} width="45px" height="15px" />
    <OutlinedText outline={2}>{count}</OutlinedText>
  </span>
);

/**
 * Shows how many skills are picked for the floor at hand. In the fellows' list that floor is the
 * one of the chosen dungeon, as the list itself belongs to no single floor.
 */
const HardcoreButton = observer(({ shown }: { shown: FloorIndex }) => {
  const { selected, challengeFloor } = floorMenuState;
  // A floor without an entry in the store counts as 0 skills, which also covers the fellows' list
  // while no dungeon is chosen.
  const count = dataStore.read('hardcoreSkills')[shown === FELLOWS ? challengeFloor : shown]?.length ?? 0;
  // Among fellows' dungeons it stays grey until one is chosen, and opens the first floor's skills all the same.
  const isAvailable = shown !== FELLOWS || selected !== undefined;
  // The tint has three states: grey while not available, red when available with no skill picked,
  // and the icon's own colours from the first skill on. The button is never disabled, so a grey
  // one still opens the panel.
  return (
    <button
      type="button"
      aria-label="Hardcore Mode"
      className={styles.hardcore}
      data-picked={count > 0}
      onClick={openHardcorePanel}
    >
      <GameIcon
        source="icons/54.png"
        width="6cqh"
        height="6cqh"
        tint={!isAvailable ? 'var(--grey)' : count === 0 ? '#ba1313' : undefined}
        tintMode="multiply"
      />
      {isAvailable && <span>Skills: {count}</span>}
    </button>
  );
});

/**
 * Each order with its label, in the sequence of the dropdown.
 */
const orders = [
  [DungeonOrder.hard, 'Hard'],
  [DungeonOrder.easy, 'Easy'],
  [DungeonOrder.new, 'New'],
] as const;

/**
 * Sets the order of the list and the monster that its dungeons are filtered by. Both are numbers
 * in which 0 leaves the button unhighlighted; for the monster it means all.
 */
const Filters = observer(() => {
  const { order, monsterFilter, selectedMaker } = floorMenuState;
  // Only a stored count of exactly 0 makes the picture grey. A monster without a bestiary entry
  // gives undefined here and keeps its colours.
  const isUnknown = monsterFilter > 0 && dataStore.read('bestiaryData')[monsterFilter]?.seen === 0;
  // While a maker is selected the corner is inert, so order and filter can't change the list under
  // the chosen dungeon.
  return (
    <div className={styles.corner} inert={selectedMaker > 0}>
      <CornerPopupButton label="Filters" highlighted={order > 0 || monsterFilter > 0} panelWidth="50cqw">
        <Dropdown
          label="Order"
          selected={order}
          onChange={setPmdListOrder}
          options={orders.map(([value, name]) => ({
            value,
            name,
            view: <span className={styles.order}>{name}</span>,
          }))}
        />
        <button
          type="button"
          aria-label="Monster"
          data-caption="Monster"
          className={styles.monster}
          onClick={openPmdMonsterFilter}
        >
          {monsterFilter > 0 ? (
            <GameIcon
              source={`monsters/${monsterFilter}.png`}
              width="min(8cqh, 10cqw)"
              height="min(8cqh, 10cqw)"
              greyscale={isUnknown}
            />
          ) : (
            'All'
          )}
        </button>
      </CornerPopupButton>
    </div>
  );
});

/** The dungeons of a floor. */
const FloorPanel = observer(({ floor }: { floor: FloorIndex }) => {
  // `selectedMaker` is 0 while no entry is chosen. Above 0 it marks the list as selecting and
  // takes away the button back to all floors, so the entry has to be closed first.
  const { dungeons, selectedMaker } = floorMenuState;
  // The list is keyed by maker, which relies on each maker appearing in it once. The pass count is
  // left out for fellows, whose dungeons lie on various floors.
  return (
    <section className={styles.panel} aria-label="Player-Made Dungeons">
      <header className={styles.header}>
        <h1>Player-Made Dungeons</h1>
        <div className={styles.about}>
          <span className={styles.title} data-wide={floor === FELLOWS}>
            <PmdFloorTitle floor={floor} />
          </span>
          <HardcoreButton shown={floor} />
          {floor !== FELLOWS && <PassCountBadge count={dataStore.read('challengeData')[floor]!} />}
        </div>
      </header>
      <div className={styles.list} data-selecting={selectedMaker > 0}>
        <LongList
          items={dungeons}
          keyOf={({ maker }) => maker}
          entryHeight="calc(95cqw / 3.5 + 1cqh)"
          part={8}
          className={styles.dungeons}
        >
          {(dungeon) => <PmdListItem dungeon={dungeon} isOfFellows={floor === FELLOWS} />}
        </LongList>
      </div>
      <Filters />
      <CornerToggleButton
        label="All floors"
        side="right"
        fade={250}
        shown={selectedMaker === 0}
        onClick={closePmdFloor}
      >
        <BackGlyph className={styles.back} />
      </CornerToggleButton>
    </section>
  );
});

/**
 * Kept outside the component, so that `EnterButton` gets the same array on each render.
 */
const goldenLights = ['#fff673', 'var(--gold)', 'var(--amber)'];

/**
 * Stays mounted all the time and tells `EnterButton` by `place` whether there is something to
 * enter: the dungeon's floor, or -1 while none is chosen. Closing it selects maker 0, which is the
 * state without a choice.
 */
const EntryBar = observer(() => {
  const { selected, challengeFloor } = floorMenuState;
  const { entryStamp } = dungeonMenuModel;
  // The button is disabled while an entry is under way. `onEnter` checks the selection again,
  // since `selected` may be undefined while the bar is still mounted.
  return (
    <EnterButton
      label="Enter"
      place={selected ? challengeFloor : -1}
      lights={goldenLights}
      entryStamp={entryStamp}
      enabled={!entering.isUp}
      onEnter={() => selected && challengeDungeon(selected)}
      onClose={() => selectPmdEntry(0)}
    />
  );
});

/**
 * A negative `selectedFloor` means that no panel is open. It has to be compared with 0 and not
 * tested for truth, because 0 is the first floor. The panel draws the floor that `FadingLayer`
 * hands to it rather than reading the state itself.
 */
const FloorMenu = observer(() => {
  const { selectedFloor } = floorMenuState;
  return (
    <>
      <div className={styles.floors}>
        {lists.map((floor) => (
          <PmdFloorTile key={floor} floor={floor} />
        ))}
      </div>
      <FadingLayer value={selectedFloor < 0 ? undefined : selectedFloor} duration={300}>
        {(floor) => <FloorPanel floor={floor} />}
      </FadingLayer>
      <EntryBar />
      <HardcorePanel />
    </>
  );
});

/** Where players find the dungeons that others have built. */
export const FloorMenuScreen = () => (
  <GatedArea area={MapAreas.pmdChallenge}>
    <FloorMenu />
  </GatedArea>
);
