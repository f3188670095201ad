/*
 * Draws one person as a PlayerRow: a status light with the minutes since they were seen on the
 * left, and on the right a status text, a follow star or a friendly match button, as `shows` asks.
 * The status comes from shownStatus, and the minutes then decide how faint the light is and what
 * is written. Taps go to the invitation functions with the same acquaintance.
 */
import { observer } from 'mobx-react-lite';
import { PlayerStatus } from '../../rules/enumerations.ts';
import { ARENA_LEVEL } from '../../rules/party.ts';
import { FollowStar } from '../players/FollowStar.tsx';
import { PlayerRow } from '../players/PlayerRow.tsx';
import { displayRowOf } from '../store/playerRows.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './FellowRow.module.css';
import { type Acquaintance, inviteToFriendlyMatch, inviteToParty, shownStatus } from './invitations.ts';
import { PlayerStatusDot, statusNames } from './PlayerStatusDot.tsx';

/** Nobody knows when they were last seen. */
const LONG_AGO = 250;
/**
 * From 16 minutes on the light is faint, unless the player is offline anyway.
 */
const A_WHILE_AGO = 16;
/**
 * Up to 2 minutes the light stands alone; from 3 on the minutes are written beside it.
 */
const JUST_NOW = 2;

const { offline, available } = PlayerStatus;

const FriendlyMatchButton = observer(({ player, status }: Acquaintance) => {
  // This only turns the icon grey. The button stays enabled, and a tap calls inviteToFriendlyMatch
  // in either case.
  const canFight = status === available && displayRowOf(player).level >= ARENA_LEVEL;
  return (
    <button type="button" aria-label="Friendly Match" onClick={() => inviteToFriendlyMatch({ player, status })}>
      <GameIcon source="icons/103.png" width="9cqw" height="9cqw" greyscale={!canFight} />
    </button>
  );
});

interface Props extends Acquaintance {
  /** What stands beside the player. */
  shows: 'status' | 'follow' | 'friendlyMatch';
  /** The player can't invite their own characters. */
  isOwn?: boolean;
}

/** Somebody to be invited, with what they are doing and when they were last seen. */
export const FellowRow = observer(({ shows, isOwn = false, ...acquaintance }: Props) => {
  const { player, minutes } = acquaintance;
  const status = shownStatus(acquaintance);
  // Changes the written status alone: at 251 minutes an available player is called offline, while
  // the light keeps the available status.
  const told = status !== offline && minutes > LONG_AGO ? offline : status;
  return (
    <PlayerRow
      player={player}
      action={isOwn ? undefined : { label: 'Invite', act: () => inviteToParty(acquaintance) }}
      left={
        <span className={styles.light} data-faint={status !== offline && minutes >= A_WHILE_AGO}>
          <PlayerStatusDot status={status} size="7cqw" />
          {minutes > JUST_NOW && (
            <OutlinedText className={styles.minutes}>{minutes >= LONG_AGO ? '31m+' : `${minutes}m`}</OutlinedText>
          )}
        </span>
      }
      right={
        shows === 'status' ? (
          <span className={styles.status} data-status={told}>
            {statusNames[told]}
          </span>
        ) : shows === 'follow' ? (
          <FollowStar player={player} size="10cqw" />
        ) : (
          <FriendlyMatchButton {...acquaintance} />
        )
      }
    />
  );
});
