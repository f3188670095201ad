import type { Frame } from '../../protocol/exchange.ts';
import { PARTY_NOTIFICATION } from '../../protocol/messages/notices.ts';
import { pushFriendlyMatch, pushInvitation, pushReadyCheck } from '../../protocol/messages/party.ts';
import { pushMatchStart } from '../../protocol/messages/partyFight.ts';
import { MINUTE, type Milliseconds } from '../../rules/numbers.ts';
import { matchBegins, partyQuestions } from '../../rules/party.ts';
import type { Connection } from '../connections/connection.ts';
import { isFighting } from '../fight/party/runningFights.ts';
import type { Game } from '../game.ts';

/** A phone in a pocket keeps its connection for a while. The game answers at once when anybody looks at it. */
const ANSWERS_WITHIN = 3_000;
/** Whoever comes later finds the fight as well, if it goes on. */
const MATCH_CALLS_FOR = MINUTE;

/** Something for which others wait. */
interface Call<V> {
  frame: Frame<number, V>;
  words: (values: V) => { title: string; message: string; time: Milliseconds };
  /** Whether they still wait. */
  isOpen: (game: Game, player: number, values: V) => boolean;
  /** The game finds out by itself when it opens. */
  withoutData?: boolean;
  /** One of them rings at a time, whoever it is from. */
  about?: string;
}

/** Somebody popular gets one after the other. */
export const INVITATIONS = 'invitations';

const call = <V>(described: Call<V>) => described as unknown as Call<unknown>;

const calls = [
  call({
    frame: pushInvitation,
    words: ({ row }) => partyQuestions.invitation(row.name),
    isOpen: ({ standings }, player, { inviter }) => standings.invitersOf(player).some((one) => one.inviter === inviter),
    about: INVITATIONS,
  }),
  call({
    frame: pushFriendlyMatch,
    words: ({ row }) => partyQuestions.friendlyMatch(row.name),
    isOpen: ({ standings }, player, { challenger }) =>
      standings.challengersOf(player).some((one) => one.challenger === challenger),
  }),
  call({
    frame: pushReadyCheck,
    words: ({ mode, keeperHelp }) => partyQuestions.ready(mode, keeperHelp),
    isOpen: ({ standings }, player) => {
      const { check } = standings.of(player);
      return check !== undefined && !check.answers.get(player);
    },
  }),
  call({
    frame: pushMatchStart,
    words: ({ mode }) => ({ ...matchBegins(mode), time: MATCH_CALLS_FOR }),
    isOpen: isFighting,
    withoutData: true,
  }),
];

/**
 * Reaches a player who is told something over the game's connection and doesn't hear it, if others wait for them. Without a
 * connection that is at once. Whoever has logged in meanwhile has heard it by that.
 */
export const callIfUnheard = <V>(
  game: Game,
  player: number,
  frame: Frame<number, V>,
  values: V,
  connection: Connection | undefined,
): void => {
  const known = calls.find((one) => one.frame === frame);
  const account = known && game.accounts.find('player', player);
  // Somebody who plays as another character has no time.
  if (!account || game.online.get(account)?.connection !== connection || !game.devices.canReach(account)) return;
  const { title, message, time } = known.words(values);
  const expires = game.clock.now() + time;
  const reach = () =>
    game.devices.tell(account, {
      title,
      text: message,
      about: known.about,
      expires,
      kind: PARTY_NOTIFICATION,
      data: known.withoutData ? [] : [...frame.encode(values).slice(1)],
    });
  if (!connection) return void reach();
  const { heard } = connection;
  game.clock.after(ANSWERS_WITHIN, () => {
    const now = game.online.get(account)?.connection;
    const isUnheard = now ? now === connection && now.heard === heard : true;
    if (isUnheard && known.isOpen(game, player, values)) reach();
  });
};
