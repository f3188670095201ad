import { pushReadyCheck, pushReadyCheckOver } from '../../protocol/messages/party.ts';
import { fetchParty } from '../../protocol/messages/refresh.ts';
import { MINUTE } from '../../rules/numbers.ts';
import { lockQueues } from '../fight/party/locks.ts';
import type { Game } from '../game.ts';
import { leaveQueues } from './queues.ts';
import type { CheckAnswer, ReadyCheck } from './standing.ts';

/** A little longer than players have for their answer, which has to travel. */
const PATIENCE = 18_000;
const MOST_REFUSALS = 3;
const REFUSAL_LOCK = 2 * MINUTE;

interface Asked {
  /** Live ones. */
  players: readonly number[];
  mode: number;
  keeperHelp?: boolean;
}

const settle = (game: Game, player: number, answer: CheckAnswer | undefined): void => {
  const { standings } = game;
  standings.change(player, { check: undefined, ...(answer === 'ready' && { refusals: 0 }) });
  if (answer === 'ready' || answer === 'withdrawn') return;

  leaveQueues(game, player);
  const account = game.accountOf(player);
  const character = game.characterOf(player);
  if (!account || !character) return;
  const refusals = standings.of(player).refusals + 1;
  standings.change(player, { refusals });
  if (refusals >= MOST_REFUSALS) lockQueues(game, character, REFUSAL_LOCK);
  // The question may never have arrived.
  if (!answer) game.tellChanged(account, fetchParty.request.encode({}));
};

/**
 * Asks players whether they are ready for a fight, and tells once all have answered or their time is up. Whoever refuses
 * or stays silent leaves all queues. The others' questions have their end too before anything else begins. Gives back how
 * to take the question back.
 */
export const askWhetherReady = (
  game: Game,
  { players, mode, keeperHelp = false }: Asked,
  conclude: (allAreReady: boolean) => void,
): (() => void) => {
  const answers: ReadyCheck['answers'] = new Map(players.map((player) => [player, undefined]));
  const end = () => {
    stopWaiting();
    for (const player of players) settle(game, player, answers.get(player));
    conclude([...answers.values()].every((answer) => answer === 'ready'));
  };
  const stopWaiting = game.clock.after(PATIENCE, end);
  const check: ReadyCheck = { answers, mode, keeperHelp, askedAt: game.clock.now(), end };
  for (const player of players) {
    game.standings.change(player, { check });
    game.pushTo(player, pushReadyCheck, { mode, keeperHelp });
  }
  return () => {
    for (const player of players) if (game.standings.of(player).check === check) answerFor(game, player, 'withdrawn');
  };
};

/** The first answer counts. */
export const answerCheck = (game: Game, player: number, answer: CheckAnswer): void => {
  const { check } = game.standings.of(player);
  if (!check || check.answers.get(player)) return;
  check.answers.set(player, answer);
  if ([...check.answers.values()].every((given) => given !== undefined)) check.end();
};

/** The same for somebody who isn't asked any longer, whatever they would have said. */
export const answerFor = (game: Game, player: number, answer: CheckAnswer): void => {
  const { check } = game.standings.of(player);
  if (check && !check.answers.get(player)) game.pushTo(player, pushReadyCheckOver, {});
  answerCheck(game, player, answer);
};
