/*
 * Counts refused invitations in two separate ways, over all players and for each player, and asks
 * whether to do something about them once there are many. `countRefusal` waits for the first offer
 * to be settled before it counts for the single player, so one refusal doesn't open both dialogs
 * at once. The counts live in this module's memory and start anew with the page.
 */
import type { Milliseconds } from '../../rules/numbers.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { pictureOf, setPlayerBlocked } from '../players/blocking.ts';
import { dataStore } from '../store/dataStore.ts';
import { displayRowOf } from '../store/playerRows.ts';
import { turnInvitationsOff } from './ownStatus.ts';
import { takeAllQuestionsBack } from './partyQuestions.ts';
import { partyState } from './partyState.ts';

type InvitationKind = 'party' | 'friendlyMatch';

/**
 * `keptAway` ends with "and" because the sentence in the block dialog goes on right after it.
 */
const what: Record<InvitationKind, { invites: string; keptAway: string }> = {
  party: { invites: 'party invites', keptAway: 'party invites, and' },
  friendlyMatch: { invites: 'Friendly Match invites', keptAway: 'party and friendly match invites and' },
};

/** Refusals so close to one another count together. */
const CLOSE: Milliseconds = 150_000;
/**
 * Runs from the first refusal of a series, while `CLOSE` runs from the latest one.
 */
const CLOSE_BY_ONE: Milliseconds = 299_999;
const MANY = 2;
const MANY_BY_ONE = 3;

/**
 * With `at` at 0, the first refusal is far from any other and starts the count at 1.
 */
const refusals = { count: 0, at: 0 };
/** By who invited. */
const byPlayer = new Map<number, { count: number; since: Milliseconds }>();

/** The offer may stand in line behind more invitations, which are refused meanwhile. */
const offering = new BusyFlag();

const offerPeace = async (kind: InvitationKind): Promise<void> => {
  // Each refusal extends the series: at 0, 140 and 280 seconds they count 1, 2, 3, though the last
  // is more than 150 seconds after the first.
  refusals.count = refusals.at < Date.now() - CLOSE ? 1 : refusals.count + 1;
  refusals.at = Date.now();
  // Nothing to offer if invitations are off already or the player waits in a queue. The refusal
  // has been counted all the same.
  const isAvailable = partyState.availability > 0 && dataStore.read('partyStatus').own.queues.length === 0;
  if (refusals.count < MANY || !isAvailable) return;
  await offering.during(async () => {
    const isAnnoyed = await showConfirmDialog({
      title: 'Change Availability',
      message: `Would you like to turn off Availability, and no longer receive ${what[kind].invites} until you turn it back on?`,
      icon: 'icons/43.png',
      button: 'Turn Off',
    });
    // Whatever the player chose, it takes two more refusals until the next offer.
    refusals.count = 0;
    if (!isAnnoyed) return;
    takeAllQuestionsBack();
    await turnInvitationsOff();
  });
};

const offerBlock = async (player: number, kind: InvitationKind): Promise<void> => {
  const known = byPlayer.get(player);
  // A known series keeps its `since`. Refusals at 0, 2 and 4 minutes reach 3 and bring the offer;
  // had the third come at 6 minutes, it would start again at 1.
  const own = known && Date.now() - known.since <= CLOSE_BY_ONE ? known : { count: 0, since: Date.now() };
  byPlayer.set(player, own);
  own.count++;
  if (own.count < MANY_BY_ONE) return;
  const isAnnoyed = await showConfirmDialog({
    title: 'Block Player',
    message: `You refused many invites from ${displayRowOf(player).name}. Would you like to block this player?\nBlocking will prevent them from sending you ${what[kind].keptAway} you will not read their chat messages anymore.`,
    ...pictureOf(player),
    greyscale: true,
    button: 'Block',
  });
  if (isAnnoyed) await setPlayerBlocked({ player, block: true, agreed: true });
  // Starts over after either choice, from the moment the dialog and a possible block are done.
  byPlayer.set(player, { count: 0, since: Date.now() });
};

/** Whoever keeps refusing is offered some peace: from everybody, or from one player. */
export const countRefusal = async (player: number, kind: InvitationKind): Promise<void> => {
  await offerPeace(kind);
  await offerBlock(player, kind);
};
