import type { ReactNode } from 'react';
import { stepWith } from './arrowKeys.ts';
import styles from './SlidingTabBar.module.css';

interface SlidingTab {
  name: string;
  /** Shows in place of the name. */
  label?: ReactNode;
  /** A CSS length. */
  width: string;
  /** A CSS background for the tab while it is selected. */
  gradient: string;
}

interface Props {
  label: string;
  tabs: readonly SlidingTab[];
  /** None is lit below 0. */
  selected: number;
  onChange: (selected: number) => void;
  /** CSS lengths. */
  height: string;
  /** On both sides of each tab. */
  spacing?: string;
  radius?: string;
  background?: string;
  /** Any tap goes on to the next tab. */
  cycles?: boolean;
}

const step = stepWith('ArrowLeft', 'ArrowRight');

/** A row of tabs whose light slides to the one that is chosen. */
export const SlidingTabBar = ({
  label,
  tabs,
  selected,
  onChange,
  height,
  spacing = '10px',
  radius = '25px',
  background = '#2f2f2f',
  cycles,
}: Props) => {
  if (selected >= tabs.length) return null;
  const widthOf = ({ width }: SlidingTab) => `(${width} + 2 * ${spacing})`;
  const light = tabs[selected];
  const choose = (tab: number) => {
    const next = cycles ? (selected + 1) % tabs.length : tab;
    if (next !== selected) onChange(next);
  };
  return (
    <div
      role="tablist"
      aria-label={label}
      className={styles.bar}
      style={{ height, borderRadius: radius, background }}
      onKeyDown={step}
    >
      {light && (
        <div
          className={styles.light}
          style={{
            left: `calc(${['0px', ...tabs.slice(0, selected).map(widthOf)].join(' + ')})`,
            width: `calc(${widthOf(light)})`,
            borderRadius: radius,
            background: light.gradient,
          }}
        />
      )}
      {tabs.map((tab, place) => (
        <button
          key={tab.name}
          type="button"
          role="tab"
          aria-label={tab.name}
          aria-selected={place === selected}
          onClick={() => choose(place)}
          className={styles.tab}
          style={{ width: `calc(${widthOf(tab)})` }}
        >
          {tab.label ?? tab.name}
        </button>
      ))}
    </div>
  );
};
