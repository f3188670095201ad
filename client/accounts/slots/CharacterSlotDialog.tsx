/*
 * Shows one character slot of the account, choosing by the player id stored for it: 0 gives the
 * form for a free slot, any other id the card of the character who lives there. The card reads its
 * records from the store by slot, so it can show characters who aren't in play. Its components are
 * MobX observers and draw themselves again when the records they read change, for instance when
 * fresh charges arrive while the dialog is open. The rows of floors are worked out from the
 * character's level and not stored.
 */
import { observer } from 'mobx-react-lite';
import { dungeonTable } from '../../../rules/dungeons.ts';
import { floorsForLevel } from '../../../rules/levels.ts';
import { type CharacterSlot, FLOOR_COUNT, MAX_COINS } from '../../../rules/numbers.ts';
import { MOST_CHARGES } from '../../../rules/portals.ts';
import { catalogues } from '../../catalogue/tables.ts';
import { COINS } from '../../pictures/currencyIcons.ts';
import { FlareFrame } from '../../players/FlareFrame.tsx';
import { PlayerAvatar } from '../../players/PlayerAvatar.tsx';
import { dataStore } from '../../store/dataStore.ts';
import { elementGradients, levelColours } from '../../views/colours.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import { groupDigits } from '../../views/numbers.ts';
import { SegmentedBar } from '../../views/SegmentedBar.tsx';
import { StatRingChart } from '../../views/StatRingChart.tsx';
import { TitledCard } from '../../views/TitledCard.tsx';
import styles from './CharacterSlotDialog.module.css';
import { EmptySlot } from './EmptySlot.tsx';
import { SlotButtons } from './SlotButtons.tsx';

/**
 * The row of the Grand Dungeon counts towards these four.
 */
const ROWS = 4;
/**
 * The length of this list is also the number of segments in the bar, so adding a colour adds a
 * segment.
 */
const grandColours = ['var(--blue)', 'var(--red)', 'var(--green)', 'var(--yellow)'];

/**
 * Gives one colour for each dungeon after the first entry of the table, which is skipped. Floors
 * count from 1 and the arrays from 0, so floor 3 reads floors[2] and takes the second colour of
 * that element's gradient. A floor outside the table would throw.
 */
const floorColours = (floor: number): string[] =>
  dungeonTable.slice(1).map(({ floors }) => elementGradients[floors[floor - 1]!.element]![1]);

/** How often the character can enter each of its highest floors. */
const FloorCharges = observer(({ slot }: { slot: CharacterSlot }) => {
  // This can exceed FLOOR_COUNT, which here means that the Grand Dungeon is open as well.
  const unlocked = floorsForLevel(dataStore.readForSlot('basicData', slot).level);
  const { charges } = dataStore.readForSlot('dungTimers', slot);
  // Capped, because the rows count down from here and there are no charges or colours for a floor
  // above FLOOR_COUNT.
  const top = Math.min(unlocked, FLOOR_COUNT);
  const hasGrandDungeon = unlocked > FLOOR_COUNT;
  // With 2 floors unlocked the rows are F2 and F1, with 6 (if that many exist) F6 to F3. With the
  // Grand Dungeon open, its row is followed by the three highest floors.
  const count = hasGrandDungeon ? ROWS - 1 : Math.min(top, ROWS);
  return (
    <div className={styles.floors}>
      {hasGrandDungeon && (
        <div>
          <b>GD</b>
          <SegmentedBar
            label="Grand Dungeon"
            value={dataStore.readForSlot('gdData', slot).charges}
            count={grandColours.length}
            colours={grandColours}
            width="calc(0.285 * var(--high))"
            height="calc(0.023 * var(--high))"
          />
        </div>
      )}
      {Array.from({ length: count }, (_, row) => top - row).map((floor) => (
        <div key={floor}>
          <b>F{floor}</b>
          <SegmentedBar
            label={`Floor ${floor}`}
            value={charges[floor - 1] ?? 0}
            count={MOST_CHARGES}
            colours={floorColours(floor)}
            width="calc(0.3 * var(--high))"
            height="calc(0.025 * var(--high))"
          />
        </div>
      ))}
    </div>
  );
});

/**
 * Rendered just for slots with a player id. A title that the catalogue doesn't know falls back to
 * the first one.
 */
const Inhabitant = observer(({ slot }: { slot: CharacterSlot }) => {
  const { name, level, title, coins, profileFlare } = dataStore.readForSlot('basicData', slot);
  // The cap makes the comparison below work: whoever has more than MAX_COINS shows exactly that
  // amount and is marked as full.
  const purse = Math.min(coins, MAX_COINS);
  return (
    <TitledCard heading={name} colours={levelColours(level)}>
      <p className={styles.title}>{(catalogues.titles[title] ?? catalogues.titles[0])?.name}</p>
      <div className={styles.look}>
        <PlayerAvatar player={dataStore.playerIdOfSlot(slot)} width="calc(0.75 * var(--wide))" name="" />
      </div>
      <div className={styles.mastery}>
        <StatRingChart points={dataStore.readForSlot('masteryData', slot)} size="calc(0.36 * var(--wide))" />
      </div>
      <p className={styles.coins} data-full={purse === MAX_COINS}>
        {groupDigits(purse)}
        <GameIcon source={COINS} label="Coins" width="1em" height="1em" />
      </p>
      <FloorCharges slot={slot} />
      <SlotButtons slot={slot} />
      <span className={styles.flare}>
        <FlareFrame kind="profile" flare={profileFlare} width="calc(1.27 * var(--wide))" />
      </span>
    </TitledCard>
  );
});

/** Who lives in a character slot. */
export const CharacterSlotDialog = observer(({ slot }: { slot: CharacterSlot }) =>
  dataStore.playerIdOfSlot(slot) === 0 ? <EmptySlot slot={slot} /> : <Inhabitant slot={slot} />,
);
