import { pushMemberJoined, pushSlotEmptied } from '../../protocol/messages/party.ts';
import { TEAM_SIZE } from '../../protocol/messages/partyFight.ts';
import { fetchParty } from '../../protocol/messages/refresh.ts';
import { MemberState } from '../../rules/enumerations.ts';
import type { Game } from '../game.ts';
import { displayRowOf, playerOf } from '../players/players.ts';
import { keepParty } from './keptParties.ts';
import { answerFor } from './readyCheck.ts';
import { freeSlot } from './standing.ts';

/** The player and everybody who is with them. */
export const partyOf = ({ standings }: Game, player: number): number[] => [player, ...standings.companionsOf(player)];

/** Somebody comes or goes, or has time again: the others of their party look anew. */
export const tellCompanions = (game: Game, player: number): void => {
  for (const other of game.standings.companionsOf(player)) {
    const account = game.accountOf(other);
    if (account) game.tellChanged(account, fetchParty.request.encode({}));
  }
};

export const hasRoom = (game: Game, player: number): boolean => partyOf(game, player).length < TEAM_SIZE;

export const isInvitedBy = ({ standings }: Game, player: number, inviter: number): boolean =>
  standings.invitersOf(player).some((invitation) => invitation.inviter === inviter);

/** Frees the place that somebody has, or was offered, in the party of another. */
export const vacate = ({ standings, pushTo }: Game, owner: number, player: number): void => {
  const place = standings.of(owner).slots.findIndex((slot) => slot.player === player);
  if (place < 0) return;
  standings.fill(owner, place, freeSlot());
  pushTo(owner, pushSlotEmptied, { player });
};

/** Gives somebody a place in the view of another. An invitation that is in the way lapses. */
export const seat = (game: Game, owner: number, player: number): number => {
  const { slots } = game.standings.of(owner);
  const isTheirs = slots.findIndex((slot) => slot.player === player);
  const isFree = slots.findIndex(({ state }) => state === MemberState.free);
  const isOffered = slots.findIndex(({ state }) => state === MemberState.invited);
  const place = [isTheirs, isFree, isOffered].find((place) => place >= 0)!;
  if (place === isOffered && place !== isTheirs) vacate(game, owner, slots[place]!.player);
  game.standings.fill(owner, place, { ...freeSlot(), state: MemberState.member, player });
  return place;
};

/** Brings somebody into the party of another. Whoever is in a party helps nobody else. */
export const join = (game: Game, inviter: number, newcomer: number): void => {
  for (const other of game.standings.invitersOf(newcomer)) {
    if (other.inviter !== inviter) vacate(game, other.inviter, newcomer);
  }
  const row = displayRowOf(playerOf(game, newcomer));
  for (const member of partyOf(game, inviter)) {
    const place = seat(game, member, newcomer);
    seat(game, newcomer, member);
    game.standings.change(member, { helpQueues: [] });
    game.pushTo(member, pushMemberJoined, { slot: place + 1, player: newcomer, row });
  }
  game.standings.change(newcomer, { helpQueues: [] });
  keepParty(game, partyOf(game, newcomer));
};

/** Ends whatever somebody does with others: party, queues, and invitations in both directions. */
export const leaveOthers = (game: Game, player: number): void => {
  answerFor(game, player, 'refused');
  const companions = game.standings.companionsOf(player);
  const waiting = game.standings.invitersOf(player).map(({ inviter }) => inviter);
  for (const other of [...companions, ...waiting]) vacate(game, other, player);
  if (companions.length > 0) keepParty(game, [player]);
  if (companions.length > 1) keepParty(game, companions);
  const slots = [freeSlot(), freeSlot()] as const;
  game.standings.change(player, { slots, queues: [], lastQueues: [], helpQueues: [], challenge: undefined });
};
