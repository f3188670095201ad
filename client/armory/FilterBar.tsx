/*
 * Lays out the five dropdowns that narrow the armory's list. The bar keeps no state of its own:
 * each dropdown shows a value from `armoryScreen.filters` and hands a new choice to `setFilter`,
 * which also sends the list back to its top. The options for slots and sources are built once,
 * when the module loads.
 */
import { observer } from 'mobx-react-lite';
import type { SlotKind } from '../../protocol/catalogues/records.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { currentLevel } from '../store/derived.ts';
import { Dropdown } from '../views/Dropdown.tsx';
import {
  allOption,
  ElementFilterDropdown,
  FloorFilterDropdown,
  pictureOption,
  StatFilterDropdown,
} from '../views/filters.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { armoryScreen, SourceFilter, setFilter } from './armoryScreen.ts';
import styles from './FilterBar.module.css';
import { slots } from './slots.ts';

/**
 * Object.entries gives its keys as strings. They are turned back into numbers because the filter
 * compares slot kinds strictly, and '5' would match no piece.
 */
const slotOptions = [
  ...Object.entries(slots).map(([kind, { name, icon }]) => pictureOption(Number(kind) as SlotKind, name, icon)),
  allOption,
];

/**
 * `as const` keeps each row a tuple with its exact value, so that the choice still fits the type
 * that `setFilter` expects for a source.
 */
const sources = [
  [SourceFilter.equipped, 'Equip', 'var(--red)'],
  [SourceFilter.drop, 'Drop', '#7d3dff'],
  [SourceFilter.craft, 'Craft', 'var(--gold)'],
] as const;

const sourceOptions = [
  ...sources.map(([value, name, colour]) => ({
    value,
    name,
    view: (
      <OutlinedText className={styles.source} style={{ color: colour }}>
        {name}
      </OutlinedText>
    ),
  })),
  allOption,
];

/** Narrows the list of equipment. */
export const FilterBar = observer(() => {
  // `setFilter` puts a new filters object in place instead of changing this one, so it is read
  // afresh on each render.
  const { filters } = armoryScreen;
  return (
    <>
      <FloorFilterDropdown
        value={filters.floor}
        count={floorsForLevel(currentLevel()) + 1}
        onChange={(floor) => setFilter('floor', floor)}
      />
      <Dropdown
        label="Slot"
        options={slotOptions}
        selected={filters.slotKind}
        onChange={(kind) => setFilter('slotKind', kind)}
      />
      <ElementFilterDropdown value={filters.element} onChange={(element) => setFilter('element', element)} />
      <StatFilterDropdown value={filters.stat} onChange={(stat) => setFilter('stat', stat)} />
      <Dropdown
        label="Source"
        options={sourceOptions}
        selected={filters.source}
        onChange={(source) => setFilter('source', source)}
      />
    </>
  );
});
