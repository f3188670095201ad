/*
 * Shows the four affinities as tiles of a diamond and unfolds the selected one into a panel where
 * points are spent on it. A tap on a tile sets the selection in the shared chamber state; the
 * chamber reads it back and passes the affinity and whether it is open to the parts. The last
 * affinity is remembered after it is deselected, so the parts still have something to draw while
 * they close. Whatever is covered or closed is made inert, so keyboard and pointer can't reach it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { mostPoints } from '../../rules/mastery/points.ts';
import { affinityGains } from '../../rules/stats/masteryGains.ts';
import { dataStore } from '../store/dataStore.ts';
import { masteryPointsLeft } from '../store/derived.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { StatGainChip } from '../views/StatGainChip.tsx';
import styles from './AffinityChamber.module.css';
import { type Affinity, affinities } from './affinities.ts';
import { clearSelection, masteryChamberState, select, toggleAffinityChamber } from './masteryChamber.ts';
import { SpendButton } from './SpendButton.tsx';
import { putPoints } from './spending.ts';
import { useKeyFocus } from './useKeyFocus.ts';
import { useOpening } from './useOpening.ts';

/**
 * These names rest on the order of the affinities list. The cast only satisfies the type checker:
 * a changed order would give tiles and signs to the wrong affinity without an error.
 */
const [will, strength, endurance, dexterity] = affinities as [Affinity, Affinity, Affinity, Affinity];
/** As they lie in the diamond before it is turned, row by row. */
const tiles = [will, endurance, dexterity, strength];

/** Three signs beside each tile, from the middle of the screen in parts of its width. They appear one after the other. */
const signs: readonly [Affinity, ...[x: number, y: number][]][] = [
  [will, [-0.1, -0.5], [0.2, -0.35], [0.15, -0.7]],
  [endurance, [0.4, -0.18], [0.425, 0.425], [0.38, 0.33]],
  [strength, [0.2, 0.6], [-0.2, 0.5], [0, 0.8]],
  [dexterity, [-0.425, -0.4], [-0.35, -0.15], [-0.4, 0.37]],
];

/**
 * The entry is a place in masteryData, and the same number finds the limit in mostPoints and the
 * gains in affinityGains. Components that call this must be observers to follow the points.
 */
const pointsIn = ({ entry }: Affinity): number => dataStore.read('masteryData')[entry]!;

/**
 * Both offsets are parts of the width, so the pattern keeps its shape on screens of any height:
 * -0.1 and -0.5 put a sign at 40cqw from the left and 50cqw above the middle. The key is made of
 * the place, so no two signs may share one. Each sign also holds the icon of the chosen affinity,
 * on top of its own.
 */
const Signs = ({ chosen, isOpen }: { chosen: Affinity | undefined; isOpen: boolean }) => (
  <div className={styles.signs} data-open={isOpen}>
    {signs.flatMap(([affinity, ...places]) =>
      places.map(([x, y], turn) => (
        <div
          key={`${x} ${y}`}
          className={styles.sign}
          data-turn={turn}
          style={{ left: `${50 + 100 * x}cqw`, top: `calc(50% + ${100 * y}cqw)` }}
        >
          <GameIcon source={`icons/${affinity.icon}.png`} width="100%" height="100%" />
          {chosen && <GameIcon source={`icons/${chosen.icon}.png`} width="100%" height="100%" />}
        </div>
      )),
    )}
  </div>
);

const Tiles = ({ isOpen }: { isOpen: boolean }) => (
  <div className={styles.tiles} inert={isOpen}>
    {tiles.map((affinity) => {
      const { name, icon, colours } = affinity;
      return (
        <button
          key={name}
          type="button"
          aria-label={name}
          className={styles.tile}
          style={{ '--inner': colours[0], '--outer': colours[1] }}
          onClick={() => select({ affinity })}
        >
          <span className={styles.tileIcon} data-track="tileIcon">
            <GameIcon source={`icons/${icon}.0.png`} width="100%" height="100%" greyscale />
          </span>
        </button>
      );
    })}
  </div>
);

/** Leads back to the circle, and shows how the points are spread. */
const Emblem = observer(({ isOpen }: { isOpen: boolean }) => (
  <button
    type="button"
    aria-label="Mastery Circle"
    inert={isOpen}
    className={styles.emblem}
    data-track="emblem"
    onClick={toggleAffinityChamber}
  >
    <span className={styles.emblemIcon}>
      <GameIcon source="icons/11.png" width="100%" height="100%" />
    </span>
    <OutlinedText className={styles.left} outline={3}>
      {masteryPointsLeft().affinityPoints}
    </OutlinedText>
    {affinities.map((affinity) => (
      <OutlinedText key={affinity.name} className={styles.spent} outline={2}>
        {pointsIn(affinity)}
      </OutlinedText>
    ))}
  </button>
));

/**
 * Spends points on one affinity. The single point button stays in view and is only disabled when
 * nothing is left or the limit is reached, while the one for five disappears unless all five can
 * be paid and still fit. With a limit of 20, five fit at 15 points but not at 16.
 */
const Details = observer(({ affinity, isOpen }: { affinity: Affinity; isOpen: boolean }) => {
  const { name, description, entry } = affinity;
  const { affinityPoints } = masteryPointsLeft();
  const points = pointsIn(affinity);
  const most = mostPoints[entry]!;
  // The points here are the number to add and hide the outer ones, which are those already spent.
  const spend = (points: number) => putPoints({ entry, points });
  // Gets the affinity itself while open and false while closed, so the value also changes when one
  // affinity directly follows another. The section's tabIndex of -1 lets it take focus from code
  // without being a stop for the Tab key.
  const panel = useKeyFocus<HTMLElement>(isOpen && affinity);
  return (
    <section
      ref={panel}
      tabIndex={-1}
      aria-label={name}
      inert={!isOpen}
      className={styles.details}
      data-track="details"
    >
      <p>
        {points}/{most}
      </p>
      <h2>{name}</h2>
      <p>Each point will grant you:</p>
      <div className={styles.gains}>
        {affinityGains[entry]!.map((gain) => (
          <StatGainChip key={gain.stat} {...gain} />
        ))}
      </div>
      <p className={styles.description}>{description}</p>
      <SpendButton shown enabled={affinityPoints > 0 && points < most} points={1} place={styles.one!} onSpend={spend} />
      <SpendButton shown={affinityPoints >= 5 && points <= most - 5} points={5} place={styles.five!} onSpend={spend} />
    </section>
  );
});

/** Where players strengthen what they are good at. One affinity at a time unfolds over the others. */
export const AffinityChamber = observer(() => {
  const { affinity } = masteryChamberState.selection;
  const [shown, setShown] = useState(affinity);
  // Setting state while rendering makes React start over at once, before the children are drawn
  // with an old affinity. The comparison ends this after one more round.
  if (affinity && affinity !== shown) setShown(affinity);
  const isOpen = affinity !== undefined;
  // After deselecting, this is still the last affinity, so colours and text don't vanish at the
  // start of the closing. It is undefined only until the first selection, and then there are no
  // details to draw.
  const chosen = affinity ?? shown;
  const stage = useOpening(isOpen);
  // The place in the diamond, row by row: the remainder by 2 gives the column and above 1 means
  // the lower row. Dexterity is 2, so it gets -1 aside and 1 down. The search compares objects, so
  // the selection must hold the very ones from the affinities list.
  const corner = chosen ? tiles.indexOf(chosen) : 0;
  return (
    <div ref={stage} className={styles.chamber}>
      <button
        type="button"
        aria-label="Deselect"
        tabIndex={isOpen ? 0 : -1}
        className={styles.ground}
        onClick={clearSelection}
      />
      <Signs chosen={chosen} isOpen={isOpen} />
      <div className={styles.diamond}>
        <Tiles isOpen={isOpen} />
        <div
          className={styles.panel}
          data-track="panel"
          style={{
            '--inner': chosen?.colours[0],
            '--outer': chosen?.colours[1],
            '--aside': corner % 2 ? 1 : -1,
            '--down': corner > 1 ? 1 : -1,
          }}
        >
          {chosen && <div className={styles.backdrop} data-track="backdrop" />}
        </div>
      </div>
      <div className={styles.upright}>
        <Emblem isOpen={isOpen} />
        {chosen && <Details affinity={chosen} isOpen={isOpen} />}
      </div>
    </div>
  );
});
