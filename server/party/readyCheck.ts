import { pushReadyCheck, pushReadyCheckOver } from '../../protocol/messages/party.ts';
import { fetchParty } from '../../protocol/messages/refresh.ts';
import { MINUTE, type Place } from '../../rules/numbers.ts';
import { fightModeAt } from '../../rules/party.ts';
import { lockQueues } from '../fight/party/locks.ts';
import type { Game } from '../game.ts';
import { leaveQueues, type QueueWish, queueUp } from './queues.ts';
import type { CheckAnswer, ReadyCheck } from './standing.ts';

/** A little longer than players have for their answer, which has to travel. */
const PATIENCE = 18_000;
const MOST_REFUSALS = 3;
const REFUSAL_LOCK = 2 * MINUTE;

interface Asked {
  /** Live ones. */
  players: readonly number[];
  /** Where they wait: a place of the match queue, or the floor where somebody calls for help. */
  place: Place;
  keeperHelp?: boolean;
}

const countRefusal = (game: Game, player: number): void => {
  const refusals = game.standings.of(player).refusals + 1;
  game.standings.change(player, { refusals });
  const character = game.characterOf(player);
  if (character && refusals >= MOST_REFUSALS) lockQueues(game, character, REFUSAL_LOCK);
};

const missQuestion = (game: Game, player: number): void => {
  leaveQueues(game, player);
  countRefusal(game, player);
  // The question may never have arrived.
  const account = game.accountOf(player);
  if (account) game.tellChanged(account, fetchParty.request.encode({}));
};

/**
 * Asks players whether they are ready for a fight, and tells once all have answered or their time is up. Whoever refuses
 * or stays silent leaves all queues. The others' questions have their end too before anything else begins. Gives back how
 * to take the question back.
 */
export const askWhetherReady = (
  game: Game,
  { players, place, keeperHelp = false }: Asked,
  conclude: (allAreReady: boolean) => void,
): (() => void) => {
  const mode = fightModeAt(place);
  const answers: ReadyCheck['answers'] = new Map(players.map((player) => [player, undefined]));
  const end = () => {
    stopWaiting();
    const allAreReady = [...answers.values()].every((answer) => answer === 'ready');
    for (const [player, answer] of answers) {
      if (answer && answer !== 'ready') continue;
      game.standings.change(player, { check: undefined, ...(answer && { refusals: 0 }) });
      if (!answer) missQuestion(game, player);
      // A device repeats its last yes when it is asked again, which would be about another match.
      else if (!allAreReady) game.pushTo(player, pushReadyCheckOver, {});
    }
    conclude(allAreReady);
  };
  const stopWaiting = game.clock.after(PATIENCE, end);
  const check: ReadyCheck = { answers, mode, place, keeperHelp, askedAt: game.clock.now(), end };
  for (const player of players) {
    game.standings.change(player, { check });
    game.pushTo(player, pushReadyCheck, { mode, keeperHelp });
  }
  return () => {
    for (const player of players) if (game.standings.of(player).check === check) answerFor(game, player, 'withdrawn');
  };
};

/** A yes can be taken back until all have answered. Whoever says anything else has no more to do with the match. */
export const answerCheck = (game: Game, player: number, answer: CheckAnswer): void => {
  const { check } = game.standings.of(player);
  if (!check) return;
  check.answers.set(player, answer);
  if (answer !== 'ready') game.standings.change(player, { check: undefined });
  if (answer === 'refused') countRefusal(game, player);
  if ([...check.answers.values()].every((given) => given !== undefined)) check.end();
};

/** The same for somebody who isn't asked any longer, whatever they would have said. */
export const answerFor = (game: Game, player: number, answer: CheckAnswer): void => {
  if (game.standings.of(player).check) game.pushTo(player, pushReadyCheckOver, {});
  answerCheck(game, player, answer);
};

/**
 * Somebody waits at these places from now on. If that of the match for which they are asked isn't among them, they take no
 * part in it. After a yes, that is a refusal.
 */
export const chooseQueues = (game: Game, player: number, wish: QueueWish): void => {
  queueUp(game, player, wish);
  const { check, queues, helpQueues } = game.standings.of(player);
  if (!check) return;
  const chosen: readonly Place[] = check.keeperHelp ? helpQueues : queues.map(({ place }) => place);
  const hasSaidYes = check.answers.get(player) === 'ready';
  if (!chosen.includes(check.place)) answerFor(game, player, hasSaidYes ? 'refused' : 'withdrawn');
};
