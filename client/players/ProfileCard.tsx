/*
 * Shows who a player is: look, title, collections, mastery and records, with buttons to visit,
 * block, report or follow. Name and level come from the display row, the rest from the profile
 * row. That one may be absent, so a fresh row stands in and the card can draw at once, while
 * missingProfileOf tells why nothing is there. The card doesn't fetch on opening: its reaction
 * runs just when the connection changes, and calls fetchCard if there is one again. The first
 * request therefore has to come from whoever opens the card.
 */
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect } from 'react';
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { dungeonTable } from '../../rules/dungeons.ts';
import { catalogues } from '../catalogue/tables.ts';
import { visitPlayerHouse } from '../house/visiting.ts';
import { isServerConnected } from '../net/login.ts';
import { settings } from '../platform/settings.ts';
import { dataStore } from '../store/dataStore.ts';
import { displayRowOf, newProfileRow, profileRowOf } from '../store/playerRows.ts';
import type { ProfileRow } from '../store/values.ts';
import { elementColours, levelColours } from '../views/colours.ts';
import { floorName } from '../views/FloorLabel.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { BlockGlyph, ReportGlyph } from '../views/glyphs.ts';
import { ordinalSuffix } from '../views/numbers.ts';
import { StatRingChart } from '../views/StatRingChart.tsx';
import { TitledCard } from '../views/TitledCard.tsx';
import { ArenaRankBadge } from './ArenaRankBadge.tsx';
import { setPlayerBlocked } from './blocking.ts';
import { FlareFrame, PlayerFlareFrame } from './FlareFrame.tsx';
import { FollowStar } from './FollowStar.tsx';
import { PlayerAvatar } from './PlayerAvatar.tsx';
import styles from './ProfileCard.module.css';
import { reportPlayerName, showCommunityInvite } from './profileActions.ts';
import { fetchCard, missingProfileOf } from './profileCard.ts';

/**
 * The time zone has to match the Date.UTC in firstPlayText. In a zone behind UTC, midnight on the
 * first of March would be formatted as February.
 */
const months = new Intl.DateTimeFormat('en-US', { month: 'long', timeZone: 'UTC' });
/**
 * The record.kind that gets its own gradient in floorLook. Kind 0 means that there is no record.
 */
const PARTY_RECORD = 2;

/**
 * With pathLength at 100 the circle counts as 100 units whatever its radius, so the percentage can
 * be the length of the dash: 37 gives "37 100", an arc of 37 units and a gap long enough that no
 * second dash begins. At exactly 100 the ring closes and changes its colour.
 */
const CollectionRing = ({ label, percent, icon }: { label: string; percent: number; icon: string }) => (
  <span role="img" aria-label={`${label}: ${percent} %`} className={styles.collection}>
    <svg viewBox="0 0 100 100" aria-hidden="true">
      <circle cx="50" cy="50" r="44" stroke="rgb(213 232 231 / 30%)" strokeWidth="7" />
      <circle
        cx="50"
        cy="50"
        r="44"
        pathLength="100"
        stroke={percent === 100 ? '#f5c400' : '#d5e8e7'}
        strokeWidth="11"
        strokeDasharray={`${percent} 100`}
      />
    </svg>
    <GameIcon source={icon} width="60%" height="60%" />
  </span>
);

/** The Grand Dungeon has no floors of its own and all colours. */
const floorLook = ({ kind, floor }: ProfileRow['record']) => {
  // Looks for the same floor in each dungeon after the first entry of the table. A dungeon without
  // that floor yields undefined instead of failing.
  const elements = dungeonTable.slice(1).map(({ floors }) => floors[floor]?.element);
  const [first, second] = elements;
  // Both elements are needed for the gradient. The comparison with undefined, rather than a test
  // for truth, lets an element numbered 0 count as well.
  const isFloor = first !== undefined && second !== undefined;
  // Each text holds a direction and its colours, ready to be put between the brackets of
  // linear-gradient.
  const colours = isFloor
    ? `to right, ${elementColours[first]}, ${elementColours[second]}`
    : 'to top right, #fff345, #4faaff, #32fa39, #ff4d4d';
  // Stored floors count from 0 and names from 1, so floor 2 asks for the name of 3; without a
  // floor in both dungeons, 9 is asked for. A party record changes just the gradient and keeps the
  // name.
  return {
    name: floorName((isFloor ? floor + 1 : 9) as FloorNumber),
    gradient: `linear-gradient(${kind === PARTY_RECORD ? 'to top, #8b14e0, #6e07b8' : colours})`,
  };
};

const WeekRecord = ({ record }: { record: ProfileRow['record'] }) => {
  // Has to come before the rest: without a record, a position of 0 would be shown as first place.
  if (record.kind === 0) return <strong className={styles.noRecord}>-</strong>;
  const { name, gradient } = floorLook(record);
  // Positions are stored from 0, so 0 shows as 1. The suffix has to be taken from this raised
  // number, not from the stored one.
  const position = record.position + 1;
  return (
    <>
      <span className={styles.place}>
        <strong>
          {position}
          <sup>{ordinalSuffix(position)}</sup>
        </strong>
        {' - '}
        <strong className={styles.painted} style={{ backgroundImage: gradient }}>
          {name}
        </strong>
      </span>
      <strong className={styles.score}>
        <GameIcon source="icons/100.png" width="1em" height="1em" />
        {record.score}
      </strong>
    </>
  );
};

/**
 * No points means no rank, whatever tier the row holds. The badge then gets undefined, because a
 * tier of 0 would be looked up as the first tier name, and the numbers are left out.
 */
const ArenaRecord = ({ points, fights, tier, division }: ProfileRow['arena']) => (
  <>
    <ArenaRankBadge size="calc(0.1 * var(--high))" tier={points === 0 ? undefined : tier} division={division} />
    {points > 0 && (
      <dl className={styles.numbers}>
        <dt>RP:</dt>
        <dd>{points}</dd>
        <dt>Played:</dt>
        <dd>{fights}</dd>
      </dl>
    )}
  </>
);

/** Nobody blocks, reports or follows themselves. */
const ActionBar = observer(({ player, blocked }: { player: number; blocked: boolean }) => (
  <div className={styles.actions} inert={dataStore.playerIdsOfSlots().includes(player)}>
    <button
      type="button"
      aria-label="Block"
      aria-pressed={blocked}
      className={styles.block}
      onClick={() => setPlayerBlocked({ player, block: !blocked })}
    >
      <BlockGlyph />
    </button>
    <button type="button" aria-label="Report" className={styles.report} onClick={() => reportPlayerName(player)}>
      <ReportGlyph />
    </button>
    <FollowStar player={player} size="6cqh" />
  </div>
));

const firstPlayText = (player: number): ReactNode => {
  // The month counts from 1 but Date.UTC counts from 0, so 3 is passed as 2 and reads March. The
  // year 2000 merely completes the date; the player's own year is printed beside the month.
  const firstPlay = profileRowOf(player)?.firstPlay;
  const missing = missingProfileOf(player);
  // Checked first, so that somebody who has left is shown as such even while an older row with a
  // first play is still stored.
  if (missing === 'gone') return 'This adventurer has left';
  // Without a first play, the text depends on whether a reason is known: with one it says that the
  // profile isn't available, otherwise the paragraph stays empty.
  if (!firstPlay) return missing && 'Profile not available';
  return (
    <>
      Adventurer since
      <br />
      {months.format(Date.UTC(2000, firstPlay.month - 1))} {firstPlay.year}
    </>
  );
};

/**
 * With flare left out or 0, the card shows the frame that the player wears; from 1 up it shows the
 * given one instead, and nothing is stored.
 */
interface Props {
  player: number;
  /** A flare to try on. */
  flare?: number;
}

/** Who a player is, for everybody to see. */
export const ProfileCard = observer(({ player, flare = 0 }: Props) => {
  const { name, level } = displayRowOf(player);
  // The fresh row gives the fields below something to read while no profile is stored.
  const profile = profileRowOf(player) ?? newProfileRow();
  const { collected, arena, record, mastery, communityBadge, blocked } = profile;
  // A title number that the table doesn't have falls back to the first title.
  const title = catalogues.titles[profile.title] ?? catalogues.titles[0];
  // What didn't come without a network fills in as soon as there is one.
  useEffect(() => reaction(isServerConnected, (connected) => connected && fetchCard(player)), [player]);
  // The avatar gets an empty name because the heading already shows it. The house button is
  // missing just for players known to be gone, so it is there even before the profile has come.
  return (
    <TitledCard label={`Profile of ${name}`} heading={name} colours={levelColours(level)}>
      <p className={styles.title}>{title?.name}</p>
      <div className={styles.places}>
        {missingProfileOf(player) !== 'gone' && (
          <button type="button" aria-label={`House of ${name}`} onClick={() => visitPlayerHouse(player)}>
            <GameIcon source="background/map/sprite/4.png" width="4cqh" height="4cqh" />
          </button>
        )}
        {communityBadge && settings.communityInviteUri && (
          <button type="button" aria-label="Discord Community" onClick={showCommunityInvite}>
            <GameIcon source="icons/discord.svg" width="4cqh" height="4cqh" tint="#7289da" />
          </button>
        )}
      </div>
      <p className={styles.since}>{firstPlayText(player)}</p>
      <div className={styles.look}>
        <CollectionRing label="Equipment" percent={collected.equipment} icon="icons/6.png" />
        <PlayerAvatar player={player} width="calc(0.7 * var(--wide))" name="" />
        <CollectionRing label="Bestiary" percent={collected.bestiary} icon="icons/50.png" />
      </div>
      <div className={styles.mastery}>
        <StatRingChart points={mastery} />
      </div>
      <div className={styles.records}>
        <div>
          <span className={styles.label}>Week Record:</span>
          <WeekRecord record={record} />
        </div>
        <div>
          <ArenaRecord {...arena} />
        </div>
      </div>
      <ActionBar player={player} blocked={blocked} />
      <span className={styles.flare}>
        {flare > 0 ? (
          <FlareFrame kind="profile" flare={flare} width="calc(1.27 * var(--wide))" />
        ) : (
          <PlayerFlareFrame kind="profile" player={player} width="calc(1.27 * var(--wide))" />
        )}
      </span>
    </TitledCard>
  );
});
