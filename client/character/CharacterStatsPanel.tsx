/*
 * Draws the portrait, the level and the stats of the character, mirrored around the middle. Stat
 * is the common piece: it gets its numbers from shownStat and opens the explanation on a tap.
 * StatRows and ElementRows place such pieces by the top values of statRows and elementRows, and
 * reachOf needs both lists together to share out the space between neighbouring rows. Wings and
 * LevelRing read the level from basicData by themselves.
 */
import { observer } from 'mobx-react-lite';
import { Element, StatId } from '../../protocol/catalogues/enumerations.ts';
import { LAST_LEVEL } from '../../rules/levels.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { elder } from '../app/speakers.ts';
import { statusEffectAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { clipShapes } from '../views/clipShapes.ts';
import { levelColours } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { showStatInfo } from '../views/statInfo.ts';
import { CharacterPortrait } from './CharacterPortrait.tsx';
import styles from './CharacterStatsPanel.module.css';
import { shownStat, statRows } from './statValues.ts';

type Side = 'left' | 'right';

/** What the equipment adds always has a sign, and stands away from the value. */
const EquipmentPart = ({ value }: { value: number | undefined }) =>
  value !== undefined && (
    <small>
      {value < 0 ? '-' : '+'}
      {Math.abs(value)}
    </small>
  );

/**
 * Being an observer, each stat redraws alone. Its label comes from the statusEffects catalogue and
 * reads ??? until that is loaded.
 */
const Stat = observer(({ stat, icon }: { stat: StatId; icon: string }) => {
  // When equipment is undefined no second number appears; a 0 does appear, as +0.
  const { value, equipment } = shownStat(stat);
  return (
    <button
      type="button"
      aria-label={`${statusEffectAt(stat).name}: ${value}`}
      className={styles.stat}
      onClick={() => showStatInfo(stat)}
    >
      <GameIcon source={icon} width="2.5cqh" height="2.5cqh" />
      {value}
      <EquipmentPart value={equipment} />
    </button>
  );
});

const sides = ['left', 'right'] as const;

const { water, fire, earth, air } = Element;

/**
 * Has to stay sorted by top and below all of statRows, since reachOf takes the entries before and
 * after a row as its neighbours. The band holds the two middle colours of a gradient.
 */
const elementRows: readonly { elements: Record<Side, Element>; band: string; top: string; width: string }[] = [
  { elements: { left: fire, right: water }, band: 'var(--red), var(--blue)', top: '17.75cqh', width: '45cqw' },
  { elements: { left: earth, right: air }, band: 'var(--green), var(--yellow)', top: '21.55cqh', width: '48.5cqw' },
];

/** How far a row takes taps beyond itself: up to the next one. */
const reachOf = (top: string) => {
  // The first and last entries are limits, not rows; they give the outermost rows a neighbour too.
  // The search compares strings, so each top must occur once and be passed exactly as it is
  // written in the lists.
  const tops = ['-2.75cqh', ...[...statRows, ...elementRows].map((row) => row.top), '25cqh'];
  const place = tops.indexOf(top);
  // A row counts as 2.75cqh high, and half the gap to each neighbour goes to it as a negative
  // offset. For the row at 21.55cqh, above is (17.75 + 2.75 - 21.55) / 2 = -0.525cqh and below is
  // (21.55 + 2.75 - 25) / 2 = -0.35cqh. The row above gets -0.525cqh below, so the two areas meet
  // without overlapping.
  return {
    '--above': `calc((${tops[place - 1]} + 2.75cqh - ${top}) / 2)`,
    '--below': `calc((${top} + 2.75cqh - ${tops[place + 1]}) / 2)`,
  };
};

/**
 * Each entry makes two rows. The left one is fixed by its right edge and the right one by its left
 * edge, both at the distance inner from the middle, which mirrors them.
 */
const StatRows = () =>
  statRows.flatMap(({ inner, top, width, ...row }) =>
    sides.map((side) => (
      <div
        key={row[side].stat}
        className={styles.row}
        data-side={side}
        style={{ top, width, [side === 'left' ? 'right' : 'left']: `calc(50% + ${inner})`, ...reachOf(top) }}
      >
        <Stat {...row[side]} />
      </div>
    )),
  );

/**
 * Adds the element's number to the id of the water stat, which needs the power ids, and likewise
 * the resistance ids, to follow each other in the order of Element with water at 0. Unlike the
 * rows above, these are fixed to the outer edges.
 */
const ElementRows = () =>
  elementRows.map(({ elements, band, top, width }, row) => (
    <div key={top}>
      <div
        className={styles.band}
        style={{
          top: `calc(${top} - 0.25cqh)`,
          background: `linear-gradient(to right, transparent, ${band}, transparent)`,
        }}
        data-notched={row === 0}
      />
      {sides.map((side) => (
        <div key={side} className={styles.elements} data-side={side} style={{ top, width, [side]: 0, ...reachOf(top) }}>
          <Stat stat={(StatId.waterPower + elements[side]) as StatId} icon={`icons/14.${elements[side]}.png`} />
          <Stat stat={(StatId.waterResistance + elements[side]) as StatId} icon={`icons/16.${elements[side]}.png`} />
        </div>
      ))}
    </div>
  ));

/**
 * Crosswise: a wing on the left takes the shape named for the right, and the other way round.
 */
const wingShapes = {
  upper: { left: clipShapes.rightCurve, right: clipShapes.leftCurve },
  lower: { left: clipShapes.rightSweep, right: clipShapes.leftSweep },
} as const;

/** The colours of the level spread from the portrait. */
const Wings = observer(() => {
  const { level } = dataStore.read('basicData');
  // On the last level violet replaces the dark colour; the light one stays.
  const [light, dark] = levelColours(level);
  // Two halves by two sides make four wings, so the key needs both parts to be unique.
  return (['upper', 'lower'] as const).flatMap((half) =>
    sides.map((side) => (
      <div
        key={`${half} ${side}`}
        className={styles.wing}
        data-half={half}
        data-side={side}
        style={{ '--light': light, '--dark': level === LAST_LEVEL ? 'var(--violet)' : dark }}
      >
        <span className={styles.tip} style={{ clipPath: wingShapes[half][side] }} />
        <span className={styles.span} />
      </div>
    )),
  );
});

const LevelRing = observer(() => {
  const { level, levelProgress } = dataStore.read('basicData');
  // On the last level there is nothing left to progress towards, so the ring is left out.
  const isLast = level >= LAST_LEVEL;
  // On the last level the expression stops at isLast, and a tap says nothing. Otherwise level 12
  // with a progress of 40 gives "40% towards level 13".
  const tell = () => isLast || showNpcMessage(elder(`${levelProgress}% towards level ${level + 1}`));
  // The pathLength of 100 lets the dash be given in percent: at 40 the dash covers 40% of the
  // circle, and the gap of 100 hides the rest. Circles start at the right, so the turn by -90
  // degrees moves the start to the top.
  return (
    <button type="button" aria-label={`Level ${level}`} className={styles.level} data-last={isLast} onClick={tell}>
      {!isLast && (
        <svg viewBox="0 0 100 100" fill="none" strokeWidth="16" aria-hidden="true">
          <circle cx="50" cy="50" r="42" stroke="rgb(var(--grey-rgb) / 50%)" />
          <circle
            cx="50"
            cy="50"
            r="42"
            pathLength="100"
            stroke="var(--white)"
            strokeDasharray={`${levelProgress} 100`}
            transform="rotate(-90 50 50)"
          />
        </svg>
      )}
      <span>{level}</span>
    </button>
  );
});

/** Look, level and stats of the character in the equipment set that the menu shows. */
export const CharacterStatsPanel = () => (
  <div className={styles.panel} data-spot="stats">
    <Wings />
    <CharacterPortrait />
    <LevelRing />
    <StatRows />
    <ElementRows />
    <div className={styles.divider} />
  </div>
);
