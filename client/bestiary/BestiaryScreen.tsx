/*
 * Draws the bestiary: counts in the header, the list of monsters by floor, and the filters in the
 * corners. The corner controls change bestiaryModel through filterMonsters, and the list, which
 * observes the model, follows. The header counts listedMonsters instead of the model's list. What
 * a card reveals depends on the player's bestiaryData, where a monster without an entry counts as
 * never seen.
 */
import { observer } from 'mobx-react-lite';
import { dungeonTable } from '../../rules/dungeons.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import { screenEntered } from '../app/places.ts';
import { monsterAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { CollectionCounts } from '../views/CollectionCounts.tsx';
import { CornerPopupButton } from '../views/CornerPopupButton.tsx';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { elementGradients, textGradient } from '../views/colours.ts';
import { Dropdown, type Option } from '../views/Dropdown.tsx';
import { allOption, FloorFilterDropdown } from '../views/filters.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { CheckGlyph } from '../views/glyphs.ts';
import { ListByFloors } from '../views/ListByFloors.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { GatedArea } from '../village/GatedArea.tsx';
import styles from './BestiaryScreen.module.css';
import { openBestiaryEntry } from './bestiaryEntry.ts';
import { bestiaryModel, CaptureFilter, filterMonsters, listedMonsters } from './bestiaryModel.ts';

/**
 * Starts with the option that stands for no filter; the other two show the same check mark and
 * differ in colour, so their names carry the meaning for those who can't see it.
 */
const captureOptions: Option<CaptureFilter>[] = [
  allOption,
  ...(
    [
      [CaptureFilter.missing, 'Not captured', 'var(--white)'],
      [CaptureFilter.captured, 'Captured', 'var(--green)'],
    ] as const
  ).map(([value, name, color]) => ({
    value,
    name,
    view: (
      <span className={styles.option} style={{ color }}>
        <CheckGlyph />
      </span>
    ),
  })),
];

/**
 * Two ratios with different totals: seen out of all listed monsters, captured out of those that
 * can be captured. With 40 listed, 30 of them capturable, the gold count ends at 30, so it can be
 * completed.
 */
const Counts = observer(() => {
  const known = dataStore.read('bestiaryData');
  const monsters = listedMonsters();
  // A missing entry and a count of 0 both drop out here.
  const seen = monsters.filter((monster) => known[monster]?.seen);
  const capturable = monsters.filter((monster) => monsterAt(monster).capturable);
  const captured = capturable.filter((monster) => known[monster]?.captured);
  return (
    <CollectionCounts
      icon="icons/50.png"
      silver={{ name: 'Seen', count: seen.length, total: monsters.length }}
      gold={{ name: 'Captured', count: captured.length, total: capturable.length }}
    />
  );
});

/** Where it was met: the number of the dungeon, in the colours of its floor. */
const DungeonNumber = ({ monster }: { monster: number }) => {
  const { dungeon, floor } = monsterAt(monster);
  // Floors count from 1 and the array from 0, so floor 3 is at index 2. A monster whose dungeon or
  // floor isn't in the table gets no number.
  const place = dungeonTable[dungeon]?.floors[floor - 1];
  if (!place) return null;
  // toReversed makes a copy; reversing in place would turn the shared gradient around for everyone
  // who uses it.
  const gradient = textGradient(elementGradients[place.element]!.toReversed(), [0.2, 0.75, 1]);
  return (
    <OutlinedText className={styles.dungeon} outline={2} gradient={gradient}>
      {`D${dungeon}`}
    </OutlinedText>
  );
};

/**
 * One tile of the list. Its picture is a grey shadow and its label '???' until the monster is seen
 * or captured.
 */
const MonsterCard = observer(({ monster }: { monster: number }) => {
  const { seen = 0, captured = false } = dataStore.read('bestiaryData')[monster] ?? {};
  // Either sign is enough to reveal the monster. One that is captured with a seen count of 0 shows
  // its picture and check mark, but no dungeon number, which needs a sighting.
  const unknown = seen === 0 && !captured;
  // Closing the entry reports the bestiary as entered again, since the player is back on this
  // screen.
  const open = () => openBestiaryEntry(monster, { onClose: () => screenEntered(TutorialPlace.bestiary) });
  return (
    <button type="button" className={styles.card} aria-label={unknown ? '???' : monsterAt(monster).name} onClick={open}>
      <GameIcon
        source={`monsters/${monster}.png`}
        width="100%"
        height="100%"
        tint={unknown ? 'var(--grey)' : undefined}
      />
      {seen > 0 && <DungeonNumber monster={monster} />}
      {captured && (
        <span className={styles.captured} role="img" aria-label="Captured">
          <CheckGlyph />
        </span>
      )}
    </button>
  );
});

/**
 * The key is made of all three filters, so a change to one of them mounts a new list instead of
 * keeping the state of the old one. The place comes from the model and therefore outlives the
 * list.
 */
const MonsterList = observer(() => {
  const { monsters, place, floorFilter, captureFilter, bossesOnly } = bestiaryModel;
  return (
    <ListByFloors
      key={`${floorFilter} ${captureFilter} ${bossesOnly}`}
      label="Monsters"
      nothing="There are no monsters matching these criteria."
      className={styles.list}
      place={place}
      things={monsters}
      floorOf={(monster) => monsterAt(monster).floor}
      columns={4}
      rowHeight="24cqw"
    >
      {(monster) => <MonsterCard monster={monster} />}
    </ListByFloors>
  );
});

/**
 * The controls hold no state of their own: they show the model's filters and hand over only the
 * one that changes. The boss button sends the opposite of its current value.
 */
const Corners = observer(() => {
  const { floorFilter, captureFilter, bossesOnly, isFiltered } = bestiaryModel;
  return (
    <>
      <CornerToggleButton
        label="Only bosses"
        side="right"
        on={bossesOnly}
        onClick={() => filterMonsters({ bossesOnly: !bossesOnly })}
      >
        <GameIcon source="icons/73.png" width="5cqh" height="5cqh" />
      </CornerToggleButton>
      <CornerPopupButton label="Filters" highlighted={isFiltered} panelWidth="35cqw">
        <FloorFilterDropdown
          value={floorFilter}
          count={floorsForLevel(currentLevel()) + 1}
          onChange={(floor) => filterMonsters({ floorFilter: floor })}
        />
        <Dropdown
          label="Captured"
          options={captureOptions}
          selected={captureFilter}
          onChange={(filter) => filterMonsters({ captureFilter: filter })}
        />
      </CornerPopupButton>
    </>
  );
});

/** Everything that is known of the monsters on open floors. */
export const BestiaryScreen = () => (
  <GatedArea area={MapAreas.bestiary}>
    <header className={styles.header}>
      <Counts />
    </header>
    <div className={styles.monsters}>
      <MonsterList />
    </div>
    <Corners />
  </GatedArea>
);
