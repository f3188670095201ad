/*
 * Answers what a player's client asks about parties, queues, invitations, ready checks and
 * friendly matches. A handler checks the request against game.standings and the player's level,
 * lock and hero, then hands the change to the queue, invitation or match functions, which report
 * back a status for the reply. Presets chosen along with a queue or a match are kept through
 * setPresets. Handlers made with answer give back a reply, the one made with respond may give
 * none, and those made with receive send nothing back.
 */
import { DeedStatus } from '../../protocol/exchange.ts';
import { PresetMode } from '../../protocol/messages/armory.ts';
import {
  acceptInvitation,
  answerFriendlyMatch,
  answerInvitation,
  answerReadyCheck,
  ChallengeStatus,
  challengePlayer,
  fetchConnected,
  InvitationAnswer,
  InviteStatus,
  invitePlayer,
  JoinResult,
  QueueStatus,
  setAvailability,
  setQueues,
} from '../../protocol/messages/party.ts';
import { playAgain } from '../../protocol/messages/partyFight.ts';
import { fetchParty } from '../../protocol/messages/refresh.ts';
import { MemberState } from '../../rules/enumerations.ts';
import { presetOf, withPreset } from '../../rules/equipmentSets.ts';
import { ARENA } from '../../rules/numbers.ts';
import { helpLevelGate, mayQueueAt } from '../../rules/party.ts';
import { lockLeft } from '../fight/party/locks.ts';
import { isFighting, isTakenUp, matchOf } from '../fight/party/runningFights.ts';
import type { Game } from '../game.ts';
import { type Asker, answer, receive, respond } from '../handlers.ts';
import { displayRowOf, playerOf, villagerOf } from '../players/players.ts';
import { keep, valuesOf } from '../playerValues.ts';
import { playersFoundAt } from './connectedPlayers.ts';
import { acceptChallenge, challenge, declineChallenge } from './friendlyMatches.ts';
import { accept, decline, invite, withdrawInvitation } from './invitations.ts';
import { leaveOthers } from './members.ts';
import { heroPickOf, leaveQueues } from './queues.ts';
import { answerCheck, chooseQueues } from './readyCheck.ts';
import type { Slot } from './standing.ts';
import { considerInvitation } from './villageCompany.ts';

const Availability = { away: 0, here: 1, busy: 2 } as const;

/**
 * Being taken up counts before anything else, so somebody in a match shows as busy even when
 * nobody plays the character just now. A number for which game.lookAt finds no character counts as
 * here, not as away.
 */
const availabilityOfMember = (game: Game, player: number): number => {
  if (isTakenUp(game, player)) return Availability.busy;
  const character = game.lookAt(player);
  return !character || game.plays(character) ? Availability.here : Availability.away;
};

/**
 * A free slot carries its state and nothing more. An invited player is described as fully as a
 * member, and state tells the two apart.
 */
const memberIn = (game: Game, { state, player }: Slot) => {
  if (state === MemberState.free) return { state };
  const found = playerOf(game, player);
  const { finalPath, skin, colour } = displayRowOf(found);
  const queues = game.standings.of(player).queues.map(({ place }) => place);
  const presence = { availability: availabilityOfMember(game, player), queues };
  return { state, member: { player, presence, pick: heroPickOf(found), finalPath, skin, colour } };
};

/**
 * Stops at the first preset that keep doesn't accept with 0; those before it stay kept. The values
 * are read anew for each preset, so that one builds on the last. An empty list gives true.
 */
const setPresets = (asker: Asker, chosen: { place: number; mode: PresetMode; set: number }[]): boolean =>
  chosen.every((preset) => keep(asker, withPreset(valuesOf(asker), preset)) === 0);

export const party = [
  answer(fetchParty, ({ game, character }) => {
    // The members are sent in the order of the slots, free ones included, because invitePlayer
    // names a slot by its index.
    const { queues, helpQueues, slots } = game.standings.of(character.player);
    return {
      own: { availability: character.available ? 1 : 0, queues: queues.map(({ place }) => place) },
      match: matchOf(game, character.player),
      helpQueues: [...helpQueues],
      pick: character.heroPick,
      members: slots.map((slot) => memberIn(game, slot)),
    };
  }),

  answer(setAvailability, ({ game, character }, { available }) => {
    character.available = available;
    // Runs for both values, so saying "available" parts the player from others just as saying
    // "away" does.
    leaveOthers(game, character.player);
    return { status: DeedStatus.done };
  }),

  answer(setQueues, (asker, { queues, helpQueues }) => {
    const { game, account, character } = asker;
    const { player, basicData, heroPick } = character;
    // It comes a moment too late: the match has begun, which ends all waiting.
    if (isFighting(game, player)) {
      // Nothing of the request is kept in this case. The reply is still "stored", and the client
      // is told that its view of the party has changed.
      game.tellChanged(account, fetchParty.request.encode({}));
      return { status: QueueStatus.stored };
    }
    const { level } = basicData;
    const places = queues.map(({ place }) => place);
    const helpFloors = helpQueues.map(({ floor }) => floor);
    // Rounded up to whole seconds, so the last millisecond of a lock still counts as one. With
    // 61,200 ms left this gives 62, sent as 1 minute and 2 seconds.
    const lock = Math.ceil(lockLeft(game, character) / 1000);
    // An empty request means leaving the queues. It gets past the lock and the checks below, as
    // every is true for an empty list.
    const isQueued = places.length + helpFloors.length > 0;
    if (isQueued && lock > 0) {
      return { status: QueueStatus.locked, lock: { minutes: Math.floor(lock / 60), seconds: lock % 60 } };
    }
    // Helping is for those without companions. Queues for a match have no such condition here.
    if (helpFloors.length > 0 && game.standings.companionsOf(player).length > 0) return { status: QueueStatus.inParty };
    const mayQueue = places.every((place) => mayQueueAt(place, { level, hero: heroPick.hero }));
    const mayHelp = helpFloors.every((floor) => level >= helpLevelGate(floor));
    const presets = [
      ...queues.map(({ place, preset }) => ({ place, mode: PresetMode.party, set: preset })),
      ...helpQueues.map(({ floor, preset }) => ({ place: floor, mode: PresetMode.keeperHelp, set: preset })),
    ];
    // setPresets has to come last, since it is the one check that writes. When a place or a floor
    // isn't allowed, no preset of the request is kept.
    if (!mayQueue || !mayHelp || !setPresets(asker, presets)) return { status: QueueStatus.refused };
    // playAgain takes its places from lastQueues, so they are emptied once the player has made a
    // new choice.
    game.standings.change(player, { lastQueues: [] });
    chooseQueues(game, player, { places, helpFloors });
    return { status: QueueStatus.stored };
  }),

  answer(playAgain, ({ game, character }) => {
    const { player, heroPick } = character;
    const { lastQueues, helpQueues } = game.standings.of(player);
    // A locked player gets no match places back, and the reply then lists no queues. The help
    // queues are passed on as they stand, because chooseQueues takes both kinds together.
    const places = lockLeft(game, character) > 0 ? [] : lastQueues;
    chooseQueues(game, player, { places, helpFloors: helpQueues });
    return {
      queues: places.map((place) => ({ queue: place, preset: presetOf(character, place, PresetMode.party) })),
      pick: heroPick,
    };
  }),

  answer(invitePlayer, (asker, { slot, player }) => {
    const { game, character } = asker;
    // Player 0 stands for nobody: the slot is to be emptied, and the invitation in it withdrawn.
    if (player === 0) return { status: withdrawInvitation(asker, slot) };
    const status = invite(asker, slot, player);
    const villager = villagerOf(game, player);
    // A villager has no client to answer with, so the invitation is put to them here. A repeated
    // call for the same slot also gives "done", and then they consider it again.
    if (status === InviteStatus.done && villager) considerInvitation(game, villager, character.player);
    return { status };
  }),

  respond(answerInvitation, (asker, { answer, inviter }) => {
    if (answer === InvitationAnswer.declined) decline(asker, inviter);
    // Anything but a yes ends without a reply. A yes is answered with the reply that belongs to
    // acceptInvitation, which is another message than the one received.
    if (answer !== InvitationAnswer.accepted) return undefined;
    const result = accept(asker, inviter) ? JoinResult.joined : JoinResult.invalid;
    return acceptInvitation.replies[0]!.encode({ result });
  }),

  receive(answerReadyCheck, ({ game, character: { player } }, { ready }) => {
    // A refusal counts for the check and also takes the player out of the queues. A yes leaves the
    // queues alone.
    answerCheck(game, player, ready ? 'ready' : 'refused');
    if (!ready) leaveQueues(game, player);
  }),

  answer(challengePlayer, (asker, { player, preset }) => {
    const status = challenge(asker, player);
    // The preset is kept when the challenge has gone out, not when it was refused. Whether keeping
    // it worked doesn't change the status.
    if (status === ChallengeStatus.done) setPresets(asker, [{ place: ARENA, mode: PresetMode.party, set: preset }]);
    return { status };
  }),

  receive(answerFriendlyMatch, (asker, { challenger, accepted, preset }) => {
    const { game, character } = asker;
    if (!accepted) return declineChallenge(game, character.player, challenger);
    // Kept before accepting, because acceptChallenge may start the match within the same call.
    setPresets(asker, [{ place: ARENA, mode: PresetMode.party, set: preset }]);
    acceptChallenge(game, character.player, challenger);
  }),

  answer(fetchConnected, (asker, { place }) => ({ players: playersFoundAt(asker, place) })),
];
