/*
 * Lets one player challenge another to an arena match of one against one. A challenge is noted in
 * the challenger's own standing, and the other side finds it through challengersOf. Accepting or
 * declining looks it up there again, so an answer to a challenge that is gone does nothing.
 * Villagers go through the same steps, with considerChallenge in place of a client's answer.
 */
import { ChallengeStatus, pushFriendlyMatch } from '../../protocol/messages/party.ts';
import { PlayerStatus } from '../../rules/enumerations.ts';
import { ARENA } from '../../rules/numbers.ts';
import { ARENA_LEVEL, hasArenaFighter, partyQuestions } from '../../rules/party.ts';
import type { Game } from '../game.ts';
import type { Asker } from '../handlers.ts';
import { displayRowOf, type Player, playerOf } from '../players/players.ts';
import { whereaboutsOf } from '../players/presence.ts';
import { follows, hasBlocked } from './invitations.ts';
import { startMatch } from './lobby.ts';
import { isFree } from './readyCheck.ts';
import { considerChallenge } from './villageCompany.ts';

/** An answer has to travel. */
const LAPSES_AFTER = partyQuestions.friendlyMatch('').time + 5_000;

/** Every villager has a hero to fight as. */
const hasFighter = (player: Player): boolean =>
  'habit' in player || hasArenaFighter(player.basicData.level, player.heroPick.hero);

/**
 * Used for the challenger, who gets one common refusal. For the other player, refusalOf checks
 * both halves separately to name the reason.
 */
const mayFight = (player: Player): boolean => player.basicData.level >= ARENA_LEVEL && hasFighter(player);

/**
 * Gives the first reason that applies, so the order decides what the challenger is told. Undefined
 * means that nothing stands in the way. The caller tests for truth, so a status given here must
 * not be 0.
 */
const refusalOf = (game: Game, challenger: Player, player: Player | undefined): ChallengeStatus | undefined => {
  // The match may go on already, when only the answer to the challenge got lost.
  if (!isFree(game, challenger.player)) return ChallengeStatus.refused;
  // Somebody who is blocked gets the same reply as for an unknown number, which doesn't give the
  // block away.
  if (!player || player === challenger || hasBlocked(player, challenger)) return ChallengeStatus.unknownPlayer;
  if (whereaboutsOf(game, player).status !== PlayerStatus.available) return ChallengeStatus.unavailable;
  // It is the challenged player who has to follow the challenger, not the other way round.
  if (!follows(player, challenger)) return ChallengeStatus.noFellow;
  if (player.basicData.level < ARENA_LEVEL) return ChallengeStatus.levelTooLow;
  if (!hasFighter(player)) return ChallengeStatus.noHero;
  return mayFight(challenger) ? undefined : ChallengeStatus.refused;
};

/** Asks somebody for a match of one against one. */
export const challenge = ({ game, account, character }: Asker, challenged: number): ChallengeStatus => {
  const player = playerOf(game, challenged);
  const refusal = refusalOf(game, character, player);
  if (refusal) return refusal;
  if (!game.mayCall(account, challenged)) return ChallengeStatus.unavailable;
  // Noted before anybody is told, since acceptChallenge finds nothing without it. There is one
  // challenge per challenger: a new one takes the place of the last.
  game.standings.change(character.player, { challenge: { player: challenged, at: game.clock.now() } });
  game.pushTo(challenged, pushFriendlyMatch, { challenger: character.player, row: displayRowOf(character) });
  // The villager's yes takes the same way as a player's, so age and freedom are checked when it
  // comes, not now.
  if (player && 'habit' in player) considerChallenge(game, () => acceptChallenge(game, challenged, character.player));
  return ChallengeStatus.done;
};

/** Whoever has said no isn't asked again on the next connection. */
export const declineChallenge = (game: Game, player: number, challenger: number): void => {
  // The challenger may have asked somebody else by now. Without this check, a late no would wipe
  // out that newer challenge.
  const isAsked = game.standings.challengersOf(player).some((one) => one.challenger === challenger);
  if (isAsked) game.standings.change(challenger, { challenge: undefined });
};

/** Begins the match, unless one of the two has something else to do by now. */
export const acceptChallenge = (game: Game, player: number, challenger: number): void => {
  const challenge = game.standings.challengersOf(player).find((one) => one.challenger === challenger);
  if (!challenge || game.clock.now() - challenge.at > LAPSES_AFTER) return;
  // Taken away before the last check, so a second yes finds nothing, even if no match could begin.
  game.standings.change(challenger, { challenge: undefined });
  // Either of them may have entered a match or a ready check since the challenge was made.
  if ([challenger, player].every((one) => playerOf(game, one) && isFree(game, one))) {
    startMatch(game, { place: ARENA, teams: [[challenger], [player]], friendly: true });
  }
};
