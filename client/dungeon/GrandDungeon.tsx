/*
 * Shows the Grand Dungeon's page: its creatures, the player's records, the portal, and below it
 * either the charges or the party panel. One switch, inParty in grandDungeonState, runs through
 * nearly all of it and chooses the creatures, the records, what the portal's button is called and
 * which lower layer is there. The page only reads the stores; taps go out to touchPortal and
 * toggleParty, and the observers draw the outcome. The whole sits in a GatedArea.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FightMode, Resource } from '../../rules/enumerations.ts';
import { heldOf } from '../../rules/gains.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import { FLOOR_COUNT, GRAND_DUNGEON, GRAND_DUNGEON_PLACE, MAX_RESOURCE, MINUTE } from '../../rules/numbers.ts';
import { grandDungeonPeriod, MOST_GRAND_DUNGEON_CHARGES } from '../../rules/portals.ts';
import { openBestiaryEntry } from '../bestiary/bestiaryEntry.ts';
import { monsterAt } from '../catalogue/tables.ts';
import { ConnectedAdventurersBadge } from '../party/ConnectedAdventurersBadge.tsx';
import { PartyPanel } from '../party/PartyPanel.tsx';
import { partyState } from '../party/partyState.ts';
import { HiddenEventItem } from '../shop/HiddenEventItem.tsx';
import { dataStore } from '../store/dataStore.ts';
import { playerValues } from '../store/playerValues.ts';
import { ExpandArrowIcon } from '../views/ExpandArrowIcon.tsx';
import { showResourceDetail } from '../views/equipmentDetail.tsx';
import { EitherLayer, FadingLayer } from '../views/FadingLayer.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { AdventurersGlyph, ProfileFlareGlyph } from '../views/glyphs.ts';
import { NotificationOptInSwitch } from '../views/NotificationOptInSwitch.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { SegmentedBar } from '../views/SegmentedBar.tsx';
import { timeLeft } from '../views/timeLeft.ts';
import { GatedArea } from '../village/GatedArea.tsx';
import { EquipSetRow } from './EquipSetButton.tsx';
import styles from './GrandDungeon.module.css';
import { grandDungeonState, toggleParty, touchPortal } from './grandDungeon.ts';

const elements = ['var(--blue)', 'var(--red)', 'var(--green)', 'var(--yellow)'];

/** Creatures that only live here. Strangers are shadows. */
const Creatures = observer(() => {
  const { soloNewMonsters, partyNewMonsters } = dataStore.read('gdData');
  // Solo and party runs have separate lists of creatures, so the row changes as soon as the player
  // switches.
  const monsters = grandDungeonState.inParty ? partyNewMonsters : soloNewMonsters;
  const known = dataStore.read('bestiaryData');
  return (
    <div className={styles.creatures} data-spot="wanted">
      {monsters.map((monster) => {
        // A monster without a bestiary entry and one with an entry but no sightings are both
        // strangers. The name is then kept out of the label too, or a screen reader would give
        // away what the grey tint hides.
        const met = (known[monster]?.seen ?? 0) > 0;
        return (
          <button
            key={monster}
            type="button"
            aria-label={met ? monsterAt(monster).name : 'Unknown creature'}
            onClick={() => openBestiaryEntry(monster)}
          >
            <GameIcon
              source={`monsters/${monster}.png`}
              width="8cqh"
              height="8cqh"
              tint={met ? undefined : 'var(--grey)'}
            />
          </button>
        );
      })}
    </div>
  );
});

const Records = observer(() => {
  const { soloBest, soloWeekBest, partyBest, partyWeekBest } = dataStore.read('gdData');
  // The records follow the same switch as the creatures. A best of 0 is falsy and appears below as
  // a dash, just like one that isn't there.
  const [best, weekBest] = grandDungeonState.inParty ? [partyBest, partyWeekBest] : [soloBest, soloWeekBest];
  const tokens = heldOf(playerValues, Resource.challengeToken);
  // A React element is only a description, so the same one can stand on both sides of the number.
  const sign = <GameIcon source={`resources/${Resource.challengeToken}.png`} width="4cqh" height="4cqh" />;
  return (
    <section className={styles.records}>
      <button
        type="button"
        className={styles.tokens}
        aria-label={`${tokens} Challenge Tokens`}
        data-many={tokens >= MAX_RESOURCE}
        onClick={() => showResourceDetail(Resource.challengeToken)}
      >
        {sign}
        {tokens}
        {sign}
      </button>
      <h2>Furthest room reached</h2>
      <p>
        All time: {best || '-'}
        <br />
        This week: {weekBest || '-'}
      </p>
    </section>
  );
});

const Charges = observer(() => {
  // The period is turned into minutes because the countdown moves in whole ones, like that of the
  // floor tiles.
  const minutes = grandDungeonPeriod / MINUTE;
  // The last floor's portal has the same time.
  const passed = Math.floor(dataStore.read('dungTimerPerc')[FLOOR_COUNT - 1]! * minutes);
  // Once the fraction reaches 1, passed equals minutes and no time is written, rather than a zero.
  // With a period of 60 minutes and a fraction of 0.5, 60 - 30 = 30 minutes are shown.
  return (
    <div className={styles.charges}>
      <SegmentedBar
        label="Charges"
        value={dataStore.read('gdData').charges}
        count={MOST_GRAND_DUNGEON_CHARGES}
        width="60cqw"
        height="2.5cqh"
        colours={elements}
      />
      <p>
        <small>Next in </small>
        {minutes > passed && timeLeft((minutes - passed) * MINUTE, 'long')}
      </p>
    </div>
  );
});

const PARTICLES = 30;

/** Lights fly out of the portal as long as the party waits for the others. */
const Particles = () => {
  // The dice are thrown in the state's initializer, once for each time the lights appear. Thrown
  // while rendering, they would make every light jump whenever the component is drawn again.
  const [lights] = useState(() =>
    Array.from({ length: PARTICLES }, (_, number) => {
      // Array.from calls Math.random once for each of the five places. The cast is needed because
      // TypeScript sees an array of unknown length, whose items could be undefined.
      const [size, time, delay, x, y] = Array.from({ length: 5 }, Math.random) as [
        number,
        number,
        number,
        number,
        number,
      ];
      // Sizes below 0.45 are raised to it, so lights measure from 11.25px up to 25px: 0.2 gives
      // 11.25px, 0.8 gives 20px. Times run from 2 to 5 and delays up to 3s. The directions are
      // stretched from 0..1 to -1..1, so 0.25 becomes -0.5 and lights fly to all sides.
      return {
        number,
        style: {
          '--size': `${25 * Math.max(size, 0.45)}px`,
          '--time': 2 + 3 * time,
          '--delay': `${3 * delay}s`,
          '--x': 2 * x - 1,
          '--y': 2 * y - 1,
        },
      };
    }),
  );
  return lights.map(({ number, style }) => <span key={number} className={styles.light} style={style} />);
};

const Portal = observer(() => {
  const { inParty, touchedAt, mode } = grandDungeonState;
  // The queue only matters together with inParty. A player who has switched to solo sees "Enter"
  // and can change sets, even if the queue still lists the Grand Dungeon.
  const isQueued = dataStore.read('partyStatus').own.queues.includes(GRAND_DUNGEON);
  // Date.now is handed over uncalled and runs once, on mounting. The ring needs a touch later than
  // that, so an old touch doesn't send one out when the player comes back. Its key is the time of
  // the touch: each new touch mounts a new span, and the animation starts over.
  const [shownAt] = useState(Date.now);
  // While the party is queued, the lights fly, the equipment sets are locked and the gate's label
  // turns from "Ready" to "Cancel". The gate calls touchPortal in every case.
  return (
    <div className={styles.portal} data-party={inParty}>
      <div className={styles.sky} />
      <FadingLayer value={(inParty && isQueued) || undefined}>{() => <Particles />}</FadingLayer>
      <div className={styles.controls}>
        <EquipSetRow place={GRAND_DUNGEON} mode={mode} enabled={!(inParty && isQueued)} />
        <button
          type="button"
          className={styles.gate}
          aria-label={inParty ? (isQueued ? 'Cancel' : 'Ready') : 'Enter'}
          onClick={touchPortal}
        >
          <span className={styles.glow} />
          {touchedAt > shownAt && <span key={touchedAt} className={styles.ring} />}
        </button>
        <button type="button" className={styles.mode} aria-label="Party" aria-pressed={inParty} onClick={toggleParty}>
          <EitherLayer
            isFirst={inParty}
            first={
              <>
                <ExpandArrowIcon direction="both" size="3.5cqh" />
                <AdventurersGlyph />
              </>
            }
            second={
              <>
                <ExpandArrowIcon direction="right" size="3.5cqh" />
                <ProfileFlareGlyph />
              </>
            }
            className={styles.sign}
          />
        </button>
      </div>
      <span className={styles.token}>
        <HiddenEventItem place={GRAND_DUNGEON} mode={inParty ? 'party' : 'solo'} />
      </span>
    </div>
  );
});

const Gate = observer(() => {
  const { inParty } = grandDungeonState;
  // Of the two layers at the end, exactly one has a value, as "|| undefined" turns false into
  // undefined. The one that goes gets less time than the one that comes: 50 against 300 on the way
  // into the party, 150 against 250 on the way back. The notification switch needs the party and
  // the selected slot 0.
  return (
    <>
      <header className={styles.header}>
        <h1 data-spot="grand dungeon">
          <OutlinedText outline={2} gradient="linear-gradient(to right, #4faaff, #ff4d4d, #32fa39, #fff345)">
            Grand Dungeon
          </OutlinedText>
        </h1>
        <ConnectedAdventurersBadge place={GRAND_DUNGEON_PLACE} />
        <p>
          There have been reports of new creatures found in the depths of the Grand Dungeon
          <br />
          Be extra careful when you see them!
        </p>
        <Creatures />
      </header>
      <Records />
      <Portal />
      <FadingLayer value={!inParty || undefined} className={styles.layer} duration={inParty ? 50 : 250}>
        {() => <Charges />}
      </FadingLayer>
      <FadingLayer value={inParty || undefined} className={styles.layer} duration={inParty ? 300 : 150}>
        {() => <PartyPanel mode={FightMode.grandDungeon} />}
      </FadingLayer>
      {inParty && partyState.selectedSlot === 0 && <NotificationOptInSwitch />}
    </>
  );
});

/** A dungeon without an end, for great adventurers: alone or in a party. */
export const GrandDungeon = () => (
  <GatedArea area={MapAreas.grandDungeon} name="the Grand Dungeon">
    <Gate />
  </GatedArea>
);
