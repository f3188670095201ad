/*
 * Shows the maker's screen: the floor and ratings of the dungeon, the progress over its rooms, the
 * rooms themselves and a foot with set, button and expiry. While building, the parts read the
 * rooms from `pmdMakerModel`, and a press on a room opens the picker for it. Once the chosen set
 * is published, the rooms become inert, `Standing` fades in with figures from the stored
 * `pmdMaker` value, and the button collects instead of publishing.
 */
import { observer } from 'mobx-react-lite';
import { floorOfRooms, makerSetCount, openRooms, ratingsOfRooms, TIME_OUT } from '../../rules/maker/sets.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import { DAY, HOUR, MINUTE, type Milliseconds } from '../../rules/numbers.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { MonsterRatings } from '../bestiary/MonsterRatings.tsx';
import { catalogues, monsterAt } from '../catalogue/tables.ts';
import { COINS } from '../pictures/currencyIcons.ts';
import { dataStore } from '../store/dataStore.ts';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { Dropdown } from '../views/Dropdown.tsx';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { GameButton } from '../views/GameButton.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { groupDigits } from '../views/numbers.ts';
import { useNow } from '../views/timeLeft.ts';
import { GatedArea } from '../village/GatedArea.tsx';
import { openRoomPicker } from './makerRooms.ts';
import styles from './PmdMakerScreen.module.css';
import { isMakerReady, pmdMakerModel, publishOrCollect, selectMakerSet } from './pmdMaker.ts';

const BOSS_SIGN = 'icons/73.png';

const Header = observer(() => {
  // Floor and ratings are worked out from the rooms on each render, so they follow every change of
  // a monster without being stored themselves.
  const { rooms } = pmdMakerModel;
  return (
    <header className={styles.header}>
      <h1>Dungeon F{floorOfRooms(rooms, catalogues.monsters)}</h1>
      <div className={styles.ratings}>
        <MonsterRatings ratings={ratingsOfRooms(rooms, catalogues.monsters)} width="50cqw" height="2.75cqh" />
      </div>
    </header>
  );
});

/** The rooms that belong to the dungeon, as long as its floor is. */
const roomsNow = (): number[] => openRooms({ rooms: pmdMakerModel.rooms, extra: 0 }, catalogues.monsters);

/** Which rooms are done, up to the boss's. */
const Progress = observer(() => {
  const rooms = roomsNow();
  // One colour for each room, handed to the stylesheet as a single comma-separated list. Rooms [5,
  // 0, 7] give green, white, green, with a `--count` of 3. A room holding 0 is empty.
  const colours = rooms.map((monster) => (monster > 0 ? 'var(--green)' : 'var(--white)'));
  const filled = rooms.filter((monster) => monster > 0).length;
  // The bar is one image to assistive technology, so its label has to carry the state in words,
  // such as "2 of 3 rooms". The boss's room counts in both numbers, although it is drawn as an
  // icon instead of a mark.
  return (
    <div
      role="img"
      aria-label={`${filled} of ${rooms.length} rooms`}
      className={styles.progress}
      style={{ '--colours': colours.join(), '--count': rooms.length }}
    >
      {rooms.slice(0, -1).map((monster, room) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a room is its place
        <i key={room} data-filled={monster > 0} />
      ))}
      <GameIcon source={BOSS_SIGN} width="var(--mark)" height="var(--mark)" greyscale={!rooms.at(-1)} />
    </div>
  );
});

/** Rooms wind upwards, three to a row. */
const PLACES = 9;
/**
 * Even rows run left to right and odd ones right to left, so each room touches the one before.
 * Room 2 lies in grid row 3, column 3; room 3 is right above it in row 2, column 3; room 5 ends
 * that row in column 1, and room 6 follows above it in row 1, column 1.
 */
const placeOf = (room: number) => {
  const row = Math.floor(room / 3);
  return { gridRow: 3 - row, gridColumn: row % 2 === 0 ? 1 + (room % 3) : 3 - (room % 3) };
};

const Rooms = observer(() => {
  const rooms = roomsNow();
  return (
    <div className={styles.rooms} inert={pmdMakerModel.isPublished}>
      {Array.from({ length: PLACES }, (_, room) => {
        // All nine places are drawn even when the dungeon is shorter. Those past its end read as 0
        // here and are made inert below, so the picker can't be opened for them.
        const monster = rooms[room] ?? 0;
        // The boss has no fixed place: it moves whenever the number of open rooms changes.
        const isBoss = room === rooms.length - 1;
        // Rooms 3 and 6 begin a new row and are reached from below, hence 'up'. The others follow
        // the direction of their row: rooms 1 and 2 get 'left', rooms 4 and 5 get 'right'. Room 0
        // has nothing before it, so its 'none' must be tested before the turn, as 0 % 3 is 0 too.
        const turns = room % 3 === 0;
        return (
          <button
            // biome-ignore lint/suspicious/noArrayIndexKey: a room is its place
            key={room}
            type="button"
            aria-label={`${isBoss ? 'Boss room' : `Room ${room + 1}`}: ${monster > 0 ? monsterAt(monster).name : 'empty'}`}
            className={styles.room}
            style={placeOf(room)}
            data-boss={isBoss}
            data-way={room === 0 ? 'none' : turns ? 'up' : Math.floor(room / 3) % 2 === 0 ? 'left' : 'right'}
            inert={room >= rooms.length}
            onClick={() => openRoomPicker(room)}
          >
            {monster > 0 && <GameIcon source={`monsters/${monster}.png`} width="100%" height="100%" />}
            {isBoss && (
              <span className={styles.bossSign}>
                <GameIcon source={BOSS_SIGN} width="3cqh" height="3cqh" />
              </span>
            )}
          </button>
        );
      })}
    </div>
  );
});

/** How the dungeon does that others can challenge. It covers the rooms, which can't change meanwhile. */
const Standing = observer(() => {
  // The figures are those of the published dungeon, whichever set is chosen; the layer in `Maker`
  // shows them only while the chosen set is the published one.
  const { bonus, loot, challengers, completions } = dataStore.read('pmdMaker').published;
  return (
    <dl className={styles.standing}>
      <div>
        <dt>Bonus:</dt>
        <dd>{bonus}%</dd>
      </div>
      <div>
        <dt>Completed:</dt>
        <dd>
          {completions}/{challengers}
        </dd>
      </div>
      <div>
        <dt>Loot:</dt>
        <dd>
          {groupDigits(loot)}
          <GameIcon source={COINS} width="4.5cqh" height="4.5cqh" label="coins" />
        </dd>
      </div>
    </dl>
  );
});

const SetList = observer(() => {
  const sets = makerSetCount(dataStore.read('purchaseData'));
  // Whoever has only one set sees that there are more.
  const names = sets > 1 ? Array.from({ length: sets }, (_, set) => `Set ${set + 1}`) : ['Set 1', 'Add +'];
  // Options count from 1, so "Set 1" has the value 1. With a single set, "Add +" stands in second
  // place and reaches `selectMakerSet` as 2, just as a real second set would.
  return (
    <div className={styles.sets}>
      <Dropdown
        label="Set"
        selected={pmdMakerModel.selectedSet}
        onChange={selectMakerSet}
        options={names.map((name, place) => ({
          value: place + 1,
          name,
          view: <span className={styles.set}>{name}</span>,
        }))}
      />
    </div>
  );
});

/**
 * Each unit takes what the larger one leaves over, and fractions are dropped: 1 day, 2 hours and
 * 90 seconds become 1, 2 and 1. Anything below a minute gives three zeros.
 */
const partsOf = (time: Milliseconds) => ({
  days: Math.floor(time / DAY),
  hours: Math.floor((time % DAY) / HOUR),
  minutes: Math.floor((time % HOUR) / MINUTE),
});

/**
 * The text is fixed at the moment of the press; an open dialog doesn't count down. A `left` of 0
 * chooses the text about an expired dungeon.
 */
const tellExpiry = (left: Milliseconds) => {
  const { days, hours, minutes } = partsOf(left);
  const rule = 'Dungeons expire after 3 days of being published.\n';
  return showConfirmDialog(
    left > 0
      ? {
          title: 'Dungeon Expiry',
          message: `${rule}The longer your dungeon stays out, the more money you gain for each attempt.\n\nThis Dungeon will expire in ${days} days, ${hours} hours and ${minutes} minutes.`,
          icon: 'icons/51.png',
        }
      : {
          title: 'Dungeon Expired',
          message: `${rule}\nSince this Dungeon expired, it is no longer visible to other players.\nCollect it to place a new one.`,
          icon: 'icons/51.png',
          greyscale: true,
        },
  );
};

/** How long others still see the dungeon. */
const Expiry = observer(() => {
  // The time is what makes this render again, as nothing in the store changes while a dungeon runs
  // out. Half a minute is often enough for a display in minutes.
  const now = useNow(MINUTE / 2);
  // Held at 0 from below, since a dungeon may lie uncollected long after its time, and negative
  // parts would make no sense.
  const left = Math.max(0, dataStore.read('pmdMaker').published.at + TIME_OUT - now);
  const { days, hours, minutes } = partsOf(left);
  const isOver = left < 1_000;
  // Above a day only the days are told, so 2 days and 5 hours read "2d". Below that it is hours
  // and minutes, with the minutes padded: 5 hours and 7 minutes read "5:07".
  return (
    <button type="button" className={styles.expiry} data-over={isOver} onClick={() => tellExpiry(left)}>
      {isOver ? 'Expired' : days > 0 ? `${days}d` : `${hours}:${String(minutes).padStart(2, '0')}`}
      {!isOver && <GameIcon source="icons/25.png" width="3.5cqh" height="3.5cqh" />}
    </button>
  );
});

const Foot = observer(() => {
  // Label, press and expiry all hang on whether the chosen set is the published one;
  // `publishOrCollect` is the same handler for both labels.
  const { isPublished } = pmdMakerModel;
  // A published dungeon can be collected once its time has come.
  useNow(MINUTE / 2);
  return (
    <div className={styles.foot}>
      <SetList />
      <GameButton
        label={isPublished ? 'Collect' : 'Publish'}
        enabled={isMakerReady()}
        onClick={publishOrCollect}
        width="min(30cqw, 20cqh)"
        height="7cqh"
        fontSize="3.75cqh"
      />
      <div className={styles.side}>{isPublished && <Expiry />}</div>
    </div>
  );
});

/** Leads back to the dungeon that is out. */
const WayToPublished = observer(() => {
  // A `set` of 0 means that nothing is out, and then there is nowhere to lead. Otherwise the
  // button shows only while another set is chosen, and pressing it chooses the published one,
  // which hides it again.
  const { set } = dataStore.read('pmdMaker').published;
  return (
    <CornerToggleButton
      label="Published dungeon"
      side="right"
      fade={250}
      shown={set > 0 && !pmdMakerModel.isPublished}
      onClick={() => pmdMakerModel.put({ chosen: set })}
    >
      <GameIcon source="icons/25.png" width="4cqh" height="4cqh" />
    </CornerToggleButton>
  );
});

/**
 * `FadingLayer` gets `undefined` rather than false when the set isn't published, so that there is
 * no value to show `Standing` for.
 */
const Maker = observer(() => (
  <div className={styles.maker}>
    <Header />
    <Progress />
    <div className={styles.ground}>
      <Rooms />
      <FadingLayer value={pmdMakerModel.isPublished || undefined} duration={300}>
        {() => <Standing />}
      </FadingLayer>
    </div>
    <Foot />
    <WayToPublished />
  </div>
));

/** Where players build dungeons from the monsters that they have captured, and let others try them. */
export const PmdMakerScreen = () => (
  <GatedArea area={MapAreas.pmdMaker}>
    <Maker />
  </GatedArea>
);
