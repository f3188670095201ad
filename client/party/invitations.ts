/*
 * Sends invitations to the party, takes them back, and challenges players to friendly matches.
 * Each is a `playerAction`, described by a check, a question, a request and what to say or refresh
 * for each result. The three share one busy flag, so they keep each other from overlapping.
 * `inviteToParty` picks between inviting and taking back by the state of the player's place in the
 * party. Places count from 1 here and from 0 in the requests, and 0 as `selectedSlot` means that
 * none is chosen.
 */
import { PresetMode } from '../../protocol/messages/armory.ts';
import { ChallengeStatus, challengePlayer, InviteStatus, invitePlayer } from '../../protocol/messages/party.ts';
import { MemberState, PlayerStatus } from '../../rules/enumerations.ts';
import { ARENA, LONG_UNSEEN } from '../../rules/numbers.ts';
import { ARENA_LEVEL, hasArenaFighter, PARTY_LEVEL } from '../../rules/party.ts';
import { BusyFlag, playerAction, refusal } from '../app/playerAction.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { equipmentPreset } from '../player/equipmentSets.ts';
import { pictureOf } from '../players/blocking.ts';
import { fetchPlayerInfos } from '../players/playerInfos.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { displayRowOf } from '../store/playerRows.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { quietly } from './partyNews.ts';
import { isInParty, memberAt, partyState, slotOf } from './partyState.ts';

/** Players deal with one other at a time. */
const busy = new BusyFlag();

/** Somebody as a list of players shows them. */
export interface Acquaintance {
  player: number;
  status: PlayerStatus;
  /** Since they were last seen. */
  minutes: number;
}

/** What players see of somebody's status: beginners can't be invited, so they seem to be busy. */
export const shownStatus = ({ player, status }: Pick<Acquaintance, 'player' | 'status'>): PlayerStatus => {
  // Comes before the other rule: a member of the party is shown as such whatever status the server
  // last gave, even below `PARTY_LEVEL`.
  if (isInParty(player)) return PlayerStatus.inParty;
  // Goes by the row at hand and fetches nothing, so the check of an invitation loads the player's
  // details before it looks at the level.
  return status === PlayerStatus.available && displayRowOf(player).level < PARTY_LEVEL ? PlayerStatus.busy : status;
};

const lastSeen = (minutes: number): string => {
  // Someone seen just now gets no such line in the question. With 12 minutes the text names 12,
  // and from `LONG_UNSEEN` on it says "more than 30".
  if (minutes <= 0) return '';
  return `This adventurer was last seen ${minutes >= LONG_UNSEEN ? 'more than 30' : minutes} minutes ago.`;
};

/** Where the player looks for somebody, or else the first free place. */
const slotToFill = (): 1 | 2 | undefined =>
  partyState.selectedSlot || ([1, 2] as const).find((slot) => memberAt(slot).state === MemberState.free);

const no = (text: string) => refusal(lobbyGirl(text));
const unreachable = lobbyGirl('Check your internet connection and try again!', 2);
const told = lobbyGirl("I'll let this adventurer know!");

const invite = playerAction({
  busy,
  exchange: invitePlayer,
  // Place 1 goes out as 0 and place 2 as 1. The `!` relies on the check having turned away a full
  // party.
  request: ({ player }: Acquaintance) => ({ slot: slotToFill()! - 1, player }),
  // What is known without a request is checked first, so players who are away or busy cost no
  // fetch. A result of false lets the invitation go on.
  check: async ({ player, status }) => {
    if (status === PlayerStatus.offline || status === PlayerStatus.unavailable) {
      return no('This adventurer is not available.');
    }
    // Stands before the test for busy players, because a member of this very party may have that
    // status as well and deserves the more exact message.
    if (slotOf(player)) return no('This player is already in your party!');
    if (status === PlayerStatus.busy || status === PlayerStatus.inParty) {
      return no('This adventurer is busy, either in a party or in a multiplayer dungeon.');
    }
    // The level may be unknown or old until the details have come, so this must be awaited before
    // the next test.
    await fetchPlayerInfos([player]);
    if (displayRowOf(player).level < PARTY_LEVEL) {
      return no('Only adventurers of level 5 and above can be invited.');
    }
    // Looked up only after the fetch, as the party may have changed meanwhile.
    const slot = slotToFill();
    if (!slot) return no('Your party is already full!');
    // Only a place chosen by the player can be taken, since the search for a free one skips
    // members.
    return memberAt(slot).state === MemberState.member && no("There's already someone in your party!");
  },
  ask: ({ player, minutes }) => ({
    title: 'Invite Player',
    message: `Do you want to invite ${displayRowOf(player).name} to your party?\n\n${lastSeen(minutes)}`,
    ...pictureOf(player),
    button: 'Invite',
  }),
  answers: {
    [InviteStatus.done]: {
      say: told,
      refresh: ['partyStatus'],
      // The chosen place is used up. Left as it was, it would also be the target of the next
      // invitation, instead of the first free place.
      after: () => partyState.put({ selectedSlot: 0 }),
    },
    [InviteStatus.unreachable]: {
      say: lobbyGirl("Sorry, I couldn't find that adventurer..", 4),
      refresh: ['followedAv'],
    },
    [InviteStatus.alreadyInvited]: { say: lobbyGirl('There is already an invitation pending for this player', 2) },
  },
  // The party isn't what this player thinks.
  otherwise: { refresh: ['partyStatus'] },
  unanswered: { say: unreachable, refresh: ['partyStatus'] },
});

/** Takes back an invitation that somebody hasn't answered yet. */
export const cancelPartyInvite = playerAction({
  busy,
  exchange: invitePlayer,
  // Player 0 in the place of the invited one takes the invitation back. It is the same message
  // that invites, so the results are those of `InviteStatus` too.
  request: (player: number) => ({ slot: slotOf(player)! - 1, player: 0 }),
  // Somebody may have joined or dropped out since the button was drawn. The empty object then
  // stands for a refusal with nothing to say, while false goes on to the question. It also makes
  // sure that `slotOf` finds a place for the request.
  check: (player) => {
    const slot = slotOf(player);
    return (!slot || memberAt(slot).state !== MemberState.invited) && {};
  },
  ask: (player) => ({
    title: 'Cancel Invite',
    message: `Do you want to cancel the invite you sent to ${displayRowOf(player).name}?`,
    ...pictureOf(player),
    button: 'Cancel',
  }),
  answers: {
    [InviteStatus.done]: {
      say: lobbyGirl('You cancelled the invite.'),
      // Fetches the party again so that the place shows as it now is on the server.
      after: () => quietly(() => storeRefresh('partyStatus', { show: false })),
    },
  },
  otherwise: { refresh: ['partyStatus'] },
  unanswered: { say: unreachable, refresh: ['partyStatus'] },
});

/** Invites a player into the party, or offers to take back the invitation. */
export const inviteToParty = async (acquaintance: Acquaintance): Promise<void> => {
  const slot = slotOf(acquaintance.player);
  // Only an invitation still pending is offered for taking back. A player who has already joined
  // goes to `invite`, whose check explains why that won't work.
  if (slot && memberAt(slot).state === MemberState.invited) await cancelPartyInvite(acquaintance.player);
  else await invite(acquaintance);
};

/** Challenges a player to a match of one against one. */
export const inviteToFriendlyMatch = playerAction({
  busy,
  exchange: challengePlayer,
  // The minutes aren't needed, so lists that don't know when somebody was last seen can challenge
  // too.
  request: ({ player }: Omit<Acquaintance, 'minutes'>) => ({
    player,
    preset: equipmentPreset(ARENA, PresetMode.party),
  }),
  // Follows the order of the party check: status first, then the fetch, then the level, here
  // against `ARENA_LEVEL`. Being in the same party is no obstacle in itself.
  check: async ({ player, status }) => {
    if (status === PlayerStatus.offline || status === PlayerStatus.unavailable) {
      return no('This adventurer is not available right now.');
    }
    if (status === PlayerStatus.busy || status === PlayerStatus.inParty) {
      return no('This adventurer is busy right now, either in a party or in a multiplayer dungeon.');
    }
    await fetchPlayerInfos([player]);
    if (displayRowOf(player).level < ARENA_LEVEL) {
      return no('Only adventurers of level 20 and above can be invited.');
    }
    // The last test is about the challenger, who also needs a hero fit for the arena at their
    // present level. It reads the pick after the fetch, so a hero chosen in the meantime counts.
    const { pick } = dataStore.read('partyStatus').own;
    const hasFighter = hasArenaFighter(currentLevel(), pick.hero);
    return !hasFighter && refusal({ ...lobbyGirl('Pick a Hero first'), givesWay: true });
  },
  ask: ({ player }) => ({
    title: 'Friendly Match',
    message: `Do you want to challenge ${displayRowOf(player).name} to a friendly 1v1 match?`,
    ...pictureOf(player),
    button: 'Challenge',
  }),
  answers: {
    [ChallengeStatus.done]: { say: told },
    [ChallengeStatus.unknownPlayer]: { say: lobbyGirl("Sorry, I couldn't find that adventurer..", 2) },
    [ChallengeStatus.unavailable]: { say: lobbyGirl('This adventurer is not available right now.', 2) },
    [ChallengeStatus.noFellow]: {
      say: lobbyGirl("You need to be in that adventurer's Fellows Board to challenge them to a match.", 2),
    },
    [ChallengeStatus.noHero]: { say: lobbyGirl('That adventurer has yet to pick a Hero.', 2) },
    [ChallengeStatus.levelTooLow]: { say: lobbyGirl('Only adventurers of level 20 and above can be invited.', 2) },
  },
  otherwise: {},
  unanswered: { say: unreachable },
});
