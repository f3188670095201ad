/*
 * Offers dropdowns that narrow lists by floor, element, stat or path. Small builders wrap a value,
 * a name and a view into an option, and each dropdown puts the shared "All" option in front of its
 * own. The chosen value lives with the caller and comes in through `value`, while choices go out
 * through `onChange`. Since 0 means "All", elements and paths are offered as their position plus
 * one.
 */
import { type ReactNode, useState } from 'react';
import { Element, StatId } from '../../protocol/catalogues/enumerations.ts';
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { masteryPathInfos } from '../../rules/stats/masteryPaths.ts';
import { statusEffectAt } from '../catalogue/tables.ts';
import { Dropdown, type Option } from './Dropdown.tsx';
import { elementIcon } from './ElementBadge.tsx';
import { FloorLabel, floorName } from './FloorLabel.tsx';
import styles from './filters.module.css';
import { GameIcon } from './GameIcon.tsx';
import { OutlinedText } from './OutlinedText.tsx';

/** Filters of lists. Each offers "All" first, which is 0. */
interface Filter<T extends number> {
  value: T;
  onChange: (value: T) => void;
}

const OUTLINE = '0.45cqw';
const PICTURE = 'min(8cqh, 10cqw)';

/** An option with any view. */
export const optionOf = <T extends number>(value: T, name: string, view: ReactNode): Option<T> => ({
  value,
  name,
  view: <span className={styles.entry}>{view}</span>,
});

/**
 * The text serves both as the name of the option and as its view.
 */
export const textOption = <T extends number>(value: T, text: string): Option<T> =>
  optionOf(
    value,
    text,
    <OutlinedText outline={OUTLINE} className={styles.all}>
      {text}
    </OutlinedText>,
  );

/**
 * One option serves all the dropdowns, because 0 belongs to the values of each filter.
 */
export const allOption = textOption(0, 'All');

export const pictureOption = <T extends number>(value: T, name: string, source: string): Option<T> =>
  optionOf(value, name, <GameIcon source={source} width={PICTURE} height={PICTURE} />);

export const floorOption = (floor: FloorNumber): Option<FloorNumber> =>
  optionOf(floor, floorName(floor), <FloorLabel floor={floor} fontSize="9cqw" outline={OUTLINE} />);

/**
 * The dropdown takes the first `count - 1` of these, as "All" uses up one place. With a `count` of
 * 4 it offers "All" and floors 1 to 3; with 10 it takes the whole list.
 */
const floors: readonly FloorNumber[] = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** `count` counts "All" too; 10 offers every floor and the Grand Dungeon. */
export const FloorFilterDropdown = ({ value, onChange, count = 10 }: Filter<FloorNumber | 0> & { count?: number }) => (
  <Dropdown
    label="Floor"
    selected={value}
    onChange={onChange}
    options={[allOption, ...floors.slice(0, count - 1).map(floorOption)]}
  />
);

/**
 * The keys are the names of the options, and their order here is the order in the list.
 */
const elements = { Water: Element.water, Fire: Element.fire, Earth: Element.earth, Air: Element.air };

/** An element's number + 1. */
export const ElementFilterDropdown = ({ value, onChange }: Filter<number>) => (
  <Dropdown
    label="Element"
    selected={value}
    onChange={onChange}
    options={[
      allOption,
      ...Object.entries(elements).map(([name, element]) => pictureOption(element + 1, name, elementIcon(element))),
    ]}
  />
);

/**
 * Keeps two stats out of the filter, whose options are drawn from "se/" pictures.
 */
const hasPicture = (stat: StatId): boolean => stat !== StatId.neutralPower && stat !== StatId.neutralResistance;

/**
 * Stats keep their own numbers, without the shift by one that elements and paths need. No stat on
 * offer may therefore be 0, or it would be taken for "All".
 */
export const StatFilterDropdown = ({ value, onChange }: Filter<StatId | 0>) => (
  <Dropdown
    label="Stat"
    selected={value}
    onChange={onChange}
    options={[
      allOption,
      ...Object.values(StatId)
        .filter(hasPicture)
        .map((stat) => pictureOption(stat, statusEffectAt(stat).name, `se/${stat}.png`)),
    ]}
  />
);

/** By path, as a `PathCode`. Where `offered` is given, only these. */
export const FilterDropdown = ({ value, onChange, offered }: Filter<number> & { offered?: readonly number[] }) => {
  // Picks one of the first two skins of each path at random. The function runs once, when the
  // dropdown is first shown; picking during every rendering would make the pictures flicker
  // between skins.
  const [looks] = useState(() => masteryPathInfos.map(({ skins }) => skins[Math.floor(Math.random() * 2)]!));
  // The paths are numbered before the ones not offered are dropped, so value and picture keep to
  // the position in `masteryPathInfos`. With only path 3 offered, its value stays 3 and its
  // picture is `looks[2]`.
  return (
    <Dropdown
      label="Path"
      selected={value}
      onChange={onChange}
      options={[
        allOption,
        ...masteryPathInfos
          .map(({ name }, path) => ({
            value: path + 1,
            name,
            view: (
              <span className={styles.entry}>
                <GameIcon source={`skins/${looks[path]}.png`} width="4.25cqh" height="4.25cqh" mirrored />
              </span>
            ),
          }))
          .filter((path) => !offered || offered.includes(path.value)),
      ]}
    />
  );
};
