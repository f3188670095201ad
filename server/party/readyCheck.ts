import { pushReadyCheck, pushReadyCheckOver } from '../../protocol/messages/party.ts';
import { fetchParty } from '../../protocol/messages/refresh.ts';
import type { Place } from '../../rules/numbers.ts';
import { fightModeAt } from '../../rules/party.ts';
import { isFighting } from '../fight/party/runningFights.ts';
import type { Game } from '../game.ts';
import { villagerOf } from '../players/players.ts';
import { leaveQueues, type QueueWish, queueUp } from './queues.ts';
import { countRefusal, forgetRefusals } from './refusals.ts';
import type { CheckAnswer, ReadyCheck } from './standing.ts';

/** A little longer than players have for their answer, which has to travel. */
const PATIENCE = 18_000;

interface Asked {
  /** Villagers are always ready. They have no time for anybody else until all have answered. */
  players: readonly number[];
  /** Where they wait: a place of the match queue, or the floor where somebody calls for help. */
  place: Place;
  keeperHelp?: boolean;
}

/** Nobody waits for an answer, and no fight goes on. */
export const isFree = (game: Game, player: number): boolean =>
  !game.standings.of(player).check && !isFighting(game, player);

const missQuestion = (game: Game, player: number): void => {
  leaveQueues(game, player);
  countRefusal(game, player);
  // The question may never have arrived.
  const account = game.accountOf(player);
  if (account) game.tellChanged(account, fetchParty.request.encode({}));
};

/**
 * Asks players whether they are ready for a fight, and tells who is once all have answered or their time is up. Whoever
 * refuses or stays silent leaves all queues. `conclude` begins the fight if it can. Gives back how to take the question
 * back.
 */
export const askWhetherReady = (
  game: Game,
  { players, place, keeperHelp = false }: Asked,
  conclude: (ready: readonly number[]) => void,
): (() => void) => {
  const mode = fightModeAt(place);
  const answers: ReadyCheck['answers'] = new Map(
    players.map((player) => [player, villagerOf(game, player) && 'ready']),
  );
  const end = () => {
    stopWaiting();
    const ready = players.filter((player) => answers.get(player) === 'ready');
    const silent = players.filter((player) => !answers.get(player));
    for (const player of [...ready, ...silent]) game.standings.change(player, { check: undefined });
    for (const player of silent) missQuestion(game, player);
    conclude(ready);
    for (const player of ready) {
      // A yes alone is no match for those who wait.
      if (isFighting(game, player)) forgetRefusals(game, player);
      // A device repeats its last yes when it is asked again, which would be about another match.
      else game.pushTo(player, pushReadyCheckOver, {});
    }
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
 * Somebody waits at these places from now on. If that of the match for which they are asked isn't among them, they have
 * refused it.
 */
export const chooseQueues = (game: Game, player: number, wish: QueueWish): void => {
  queueUp(game, player, wish);
  const { check, queues, helpQueues } = game.standings.of(player);
  if (!check) return;
  const chosen: readonly Place[] = check.keeperHelp ? helpQueues : queues.map(({ place }) => place);
  if (!chosen.includes(check.place)) answerFor(game, player, 'refused');
};
