/*
 * Shows filters, set selectors, a switch, a long list, a popping number, a described text and the
 * clip shapes, with most of the inputs wired together. Nearly all of them write to one number,
 * `value`, which the popping number displays, so a choice in a dropdown can be seen at once. The
 * set selectors share a second number, so choosing in one of them is passed to the other two as
 * well.
 */
import { useState } from 'react';
import { RecentChangePop } from '../../views/appearing.tsx';
import { clipShapes } from '../../views/clipShapes.ts';
import { Description } from '../../views/Description.tsx';
import { EquipmentSetSelector } from '../../views/EquipmentSetSelector.tsx';
import {
  ElementFilterDropdown,
  FilterDropdown,
  FloorFilterDropdown,
  StatFilterDropdown,
} from '../../views/filters.tsx';
import { LongList } from '../../views/LongList.tsx';
import { SwitchRow } from '../../views/SwitchRow.tsx';
import styles from '../ViewKit.module.css';

/**
 * There are three entries, as many as the `count` given to the selectors and as the names in each
 * `names` list; change them together.
 */
const summaries = [
  { floor: 3, element: 0 },
  { floor: 7, element: 1 },
  { floor: 9, element: 3 },
] as const;

/**
 * Kept outside the component so that each render passes the same object. Written inline, it would
 * be a new object every time, which looks like a change to anything that compares by identity.
 */
const middle = { entry: 500 };
/**
 * The numbers run from 1 to 1000 without duplicates, so each row can serve as its own key.
 */
const rows = Array.from({ length: 1_000 }, (_, row) => row + 1);

export const ListsPage = () => {
  // The switch reads this as on when it is above 0, but writes back just 1 or 0: with 3 chosen,
  // switching off gives 0 and switching on again gives 1, not 3.
  const [value, setValue] = useState(0);
  const [set, setSet] = useState(0);
  // Spread into the dropdowns that follow the shared number. The floor and stat dropdowns write to
  // it too, but are given a constant 0.
  const filter = { value, onChange: setValue };
  const sets = { selected: set, onSelect: setSet, onAdd: () => {}, count: 3, summaries };
  return (
    <div className={styles.column}>
      <div className={styles.row}>
        <FloorFilterDropdown value={0} onChange={setValue} />
        <ElementFilterDropdown {...filter} />
        <StatFilterDropdown value={0} onChange={setValue} />
        <FilterDropdown {...filter} />
      </div>
      <div className={styles.row}>
        <EquipmentSetSelector {...sets} names={['', 'Boss', '']} showIcon />
        <EquipmentSetSelector {...sets} names={['', '', '']} floorLimit={2} />
        <EquipmentSetSelector {...sets} names={['', '', '']} enabled={false} />
      </div>
      <div style={{ width: '80cqw' }}>
        <SwitchRow label="On or off" on={value > 0} onChange={(on) => setValue(Number(on))} />
      </div>
      <div style={{ height: '15cqh', width: '80cqw' }}>
        <LongList items={rows} keyOf={(row) => row} entryHeight="4cqh" columns={3} focus={middle}>
          {(row) => <span style={{ height: '4cqh' }}>{row}</span>}
        </LongList>
      </div>
      <RecentChangePop value={value}>
        <span style={{ fontSize: 40 }}>{value}</span>
      </RecentChangePop>
      <p style={{ fontSize: '2.75cqh', lineHeight: 1.1, margin: 0 }}>
        <Description
          text={
            'Deals physical damage to an enemy and has a chance to give it Defense-2 and Poison-1 for three turns.\nThen Heals you with water, fire and a water-heal. The next strike is piercing Focused'
          }
        />
      </p>
      <div className={styles.row}>
        {Object.entries(clipShapes).map(([name, shape]) => (
          <div key={name} style={{ width: 90, fontSize: 11, textAlign: 'center' }}>
            <div style={{ height: 45, background: 'var(--teal)', clipPath: shape }} />
            {name}
          </div>
        ))}
      </div>
    </div>
  );
};
