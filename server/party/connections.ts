import type { Frame } from '../../protocol/exchange.ts';
import { PARTY_NOTIFICATION } from '../../protocol/messages/notices.ts';
import { pushFriendlyMatch, pushInvitation, pushReadyCheck } from '../../protocol/messages/party.ts';
import { MINUTE, type Milliseconds } from '../../rules/numbers.ts';
import { partyQuestions } from '../../rules/party.ts';
import type { Game } from '../game.ts';
import { type Asker, whenComing, whenLeaving } from '../handlers.ts';
import { notify } from '../notices/notifications.ts';
import { displayRowOf, playerOf, villagerOf } from '../players/players.ts';
import { parties } from './keptParties.ts';
import { leaveOthers, seat, tellCompanions } from './members.ts';

/** Players may look into other applications while they are queued. */
const AWAY = 2 * MINUTE;

interface OpenQuestion {
  frame: Uint8Array;
  title: string;
  message: string;
  time: Milliseconds;
  askedAt: Milliseconds;
}

/** What a player was asked and hasn't answered yet. */
const openQuestions = (game: Game, player: number): OpenQuestion[] => {
  const { standings } = game;
  const asked = <V>(frame: Frame<number, V>, values: V) => ({ frame: frame.encode(values) });
  const rowOf = (other: number) => displayRowOf(playerOf(game, other));
  const { check } = standings.of(player);
  return [
    ...standings.invitersOf(player).map(({ inviter, at }) => ({
      ...asked(pushInvitation, { inviter, row: rowOf(inviter) }),
      ...partyQuestions.invitation(rowOf(inviter).name),
      askedAt: at,
    })),
    ...standings.challengersOf(player).map(({ challenger, at }) => ({
      ...asked(pushFriendlyMatch, { challenger, row: rowOf(challenger) }),
      ...partyQuestions.friendlyMatch(rowOf(challenger).name),
      askedAt: at,
    })),
    ...(check && !check.answers.get(player)
      ? [{ ...asked(pushReadyCheck, check), ...partyQuestions.ready(check.mode, check.keeperHelp), ...check }]
      : []),
  ];
};

/** Ends parties, queues and invitations of a character that nobody plays any more. */
export const leaveForGood = (game: Game, player: number): void => {
  game.standings.of(player).stay?.();
  leaveOthers(game, player);
  game.standings.forget(player);
};

/** A question may have come while the player had no network. It comes again with the time that is left. */
const comeBack = ({ game, account, character: { player } }: Asker): void => {
  game.standings.of(player).stay?.();
  tellCompanions(game, player);
  const questions = openQuestions(game, player).map(({ frame, title, message, time, askedAt }) => ({
    kind: PARTY_NOTIFICATION,
    data: [...frame.slice(1)],
    title,
    text: message,
    system: true,
    expires: askedAt + time,
  }));
  notify(game, account, ...questions);
};

/** Somebody may come back soon. */
const awaitReturn = (game: Game, player: number): void => {
  game.standings.change(player, { stay: game.clock.after(AWAY, () => leaveForGood(game, player)) });
};

const goAway = ({ game, character: { player } }: Asker): void => {
  tellCompanions(game, player);
  awaitReturn(game, player);
};

/** After a start of the server, those who were together are together again, if they come back. */
export const resumeParties = (game: Game): void => {
  for (const { players } of [...game.store.of(parties).values()]) {
    for (const player of players) {
      for (const other of players) if (other !== player) seat(game, player, other);
      if (!villagerOf(game, player)) awaitReturn(game, player);
    }
  }
};

export const partyConnections = [whenComing(comeBack), whenLeaving(goAway)];
