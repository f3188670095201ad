/*
 * Turns the player's equipment sets into options of a dropdown, with one more entry for getting
 * another set while there is room. Sets go by their index from 0, and that extra entry takes the
 * index just past the last set. A choice therefore comes back as a number, which decides between
 * `onSelect` and `onAdd`.
 */
import { MOST_EQUIPMENT_SETS, type SetSummary } from '../../rules/equipmentSets.ts';
import { elementColours } from './colours.ts';
import { Dropdown } from './Dropdown.tsx';
import styles from './EquipmentSetSelector.module.css';
import { FittingLine } from './FittingLine.tsx';
import { floorName } from './FloorLabel.tsx';
import { GameIcon } from './GameIcon.tsx';
import { OutlinedText } from './OutlinedText.tsx';

interface Props {
  /** From 0. */
  selected: number;
  /**
   * Gets the index from 0. It also runs when the player picks the set that is already selected.
   */
  onSelect: (set: number) => void;
  /** Leads to the shop, where players get another set. */
  onAdd: () => void;
  /** How many sets the player has. */
  count: number;
  /** By set. */
  summaries: readonly SetSummary[];
  /** By set; empty for one without a name. */
  names: readonly string[];
  /** Sets from higher floors are crossed out. */
  floorLimit?: number;
  showIcon?: boolean;
  enabled?: boolean;
}

/** The player's equipment sets, each with the floor and element that it is good for. */
export const EquipmentSetSelector = ({
  selected,
  onSelect,
  onAdd,
  count,
  summaries,
  names,
  floorLimit = Number.POSITIVE_INFINITY,
  showIcon,
  enabled,
}: Props) => {
  // A set without a name shows its number from 1 and then its floor: index 0 becomes "Set1 ",
  // where the space parts the two. A named set shows the name alone, in the colour of its element.
  // The spoken name holds the floor in both cases.
  const optionOf = (set: number) => {
    // A set without a summary counts as floor 1 and neutral.
    const { floor, element } = summaries[set] ?? { floor: 1, element: 4 };
    const name = names[set];
    const label = name || `Set${set + 1} `;
    return {
      value: set,
      name: `${label.trim()}, ${floorName(floor)}`,
      view: (
        <FittingLine>
          <OutlinedText
            outline={1.75}
            className={floor > floorLimit ? styles.beyond : undefined}
            style={{
              color: name && elementColours[element],
              fontSize: `${name || floor > floorLimit ? 1.14 : 1}em`,
            }}
          >
            {label}
          </OutlinedText>
          {!name && (
            <OutlinedText
              className={floor > floorLimit + 1 ? styles.beyond : undefined}
              style={{ color: elementColours[element] }}
            >
              {floorName(floor)}
            </OutlinedText>
          )}
        </FittingLine>
      ),
    };
  };

  // With 3 sets, they have the values 0 to 2 and this entry has 3, so the two can't collide.
  // `selected` is capped at `count - 1`, which keeps this entry from showing as the chosen one.
  const add = { value: count, name: 'Add', view: <OutlinedText outline={1.75}>Add +</OutlinedText> };
  return (
    <div className={styles.selector}>
      <Dropdown
        label="Equipment set"
        selected={Math.min(selected, count - 1)}
        onChange={(set) => (set === count ? onAdd() : onSelect(set))}
        enabled={enabled}
        icon={showIcon && <GameIcon source="icons/41.png" width="4cqh" height="4cqh" />}
        options={[
          ...Array.from({ length: count }, (_, set) => optionOf(set)),
          ...(count < MOST_EQUIPMENT_SETS ? [add] : []),
        ]}
      />
    </div>
  );
};
