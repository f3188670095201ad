/*
 * Leads one socket from its first query to its end. `welcome` admits a known account straight to
 * `enter`, keeps a newcomer waiting for a sign-up frame, or refuses. After that `receive` passes
 * each frame to the dispatch or, as long as there is no player, to `signUp`, which ends in `enter`
 * as well. `game.online` tells which connection an account plays on, and a session that was
 * replaced there must not clear it.
 */
import type { WebSocket } from 'ws';
import { ShortFrameError } from '../../protocol/bytes.ts';
import { LoginStatus, loginReply, SignUpStatus, signUp } from '../../protocol/messages/login.ts';
import { admit, type LoginCodes, type Newcomer } from '../accounts/login.ts';
import { openAccount } from '../accounts/signUp.ts';
import { packedCataloguesAt } from '../catalogues.ts';
import { type Dispatch, describeFailure } from '../dispatch.ts';
import type { Game } from '../game.ts';
import type { Asker } from '../handlers.ts';
import { pushNotifications } from '../notices/notifications.ts';
import type { Account } from '../state/account.ts';
import { Closing, Connection } from './connection.ts';
import { greet, greeting } from './greeting.ts';

/** One client, from the moment it connects: first somebody unknown, perhaps a newcomer, then a player. */
export class Session {
  private readonly connection: Connection;
  /**
   * Set only when `admit` finds no character, and gone once `enter` has succeeded. Without it, a
   * sign-up frame does nothing.
   */
  private newcomer: Newcomer | undefined;
  private player: Asker | undefined;

  constructor(
    private readonly game: Game,
    private readonly dispatch: Dispatch,
    private readonly socket: WebSocket,
  ) {
    this.connection = new Connection(socket, game.lostFrames, game.store.whenSafe);
    socket.on('message', (data, isBinary) => this.receive(data as Buffer, isBinary));
    socket.on('close', this.leave);
    // A damaged frame closes the socket, and that is all there is to do.
    socket.on('error', () => undefined);
  }

  ping = (): void => {
    const { game, connection, player } = this;
    // Noted before the ping goes out, since its answer vouches only for what was told until then.
    // Later changes wait for the next ping.
    const told = player?.account.untold ?? [];
    connection.ping(() => {
      if (player) game.attempt(() => game.forgetTold(player.account, told));
    });
    if (player) pushNotifications(game, player.account);
  };

  /** Looks at what the client came with. Whoever guesses waits for the refusal, and nobody else does. */
  welcome = (query: URLSearchParams, household: string) => {
    const { game, connection } = this;
    // `turnAway` sends at once, whereas `greet` would go through `whenSafe`. It also marks the
    // connection as closing, so `receive` ignores whatever follows and needs no household.
    if (game.store.isStuck) return connection.turnAway(greeting(game, LoginStatus.maintenance));
    connection.household = household;
    const admission = admit(game, query);
    if (admission.status === LoginStatus.loggedIn) return this.enter(admission.account, admission.codes);
    if (admission.status === LoginStatus.noCharacter) this.newcomer = admission.newcomer;
    const refuse = () => greet(game, connection, admission.status);
    if (admission.status !== LoginStatus.unknownCredentials) return refuse();
    // Asked before this try is counted, so that the delay comes from earlier ones. Undefined
    // closes the connection without a greeting, and 0 refuses at once.
    const wait = game.wrongTries.wait(household);
    game.wrongTries.wrong(household);
    if (wait === undefined) connection.close(Closing.later);
    else if (wait > 0) game.clock.after(wait, refuse);
    else refuse();
  };

  private enter(account: Account, codes: LoginCodes): void {
    const { game, connection } = this;
    // A connection that is about to end must not push out the one that is playing.
    if (!this.connection.isOpen) return;
    const before = game.online.get(account);
    // This closes the other connection too. By the time its `leave` runs, `online` holds the new
    // one, so it does nothing there.
    if (before) greet(game, before.connection, LoginStatus.loggedInElsewhere);

    game.accounts.change(account);
    // The account has to be in the present day before the reply describes it and the `come`
    // handlers see it.
    this.dispatch.beginDay(account);
    this.newcomer = undefined;
    const player = this.play(account);
    const { character } = player;
    connection.push(loginReply, {
      status: LoginStatus.loggedIn,
      minBuild: game.minBuild,
      time: Math.floor(game.clock.now() / 1000),
      login: {
        slot: account.slot,
        player: character.player,
        mainPlayer: account.characters[0]!.player,
        guest: account.signIns.length === 0,
        ...codes,
        catalogueVersions: packedCataloguesAt(game.clock.now()).map(({ version }) => version),
      },
    });
    game.tellMissed(account);
    pushNotifications(game, account);
    this.dispatch.come(player);
  }

  /** Lets somebody play the character that their account has chosen. */
  private play(account: Account): Asker {
    const { game, connection } = this;
    // The chosen slot may be empty by now. The first one never may: the next line relies on a
    // character there.
    if (!account.characters[account.slot]) account.slot = 0;
    const character = account.characters[account.slot]!;
    game.online.set(account, { connection, character });
    this.player = { game, account, character };
    return this.player;
  }

  /** A character that was deleted or began anew does nothing any more, even if the client hasn't connected again. */
  private whoAsks(): Asker | undefined {
    const { player } = this;
    // Compares the object itself, so a new character in the same slot does not pass for the old
    // one.
    const isGone = player && !player.account.characters.includes(player.character);
    return isGone ? this.play(player.account) : player;
  }

  private receive(frame: Uint8Array, isBinary: boolean) {
    // Frames can still arrive after a close or a cut. They are neither counted nor handled, so a
    // flood is reported once per connection.
    if (!this.connection.isOpen) return;
    if (!isBinary) return this.connection.close(Closing.noBytes);
    // Each call uses up one frame of the allowance, so it may run only once per frame. Without a
    // pause, the 300th leaves 0 and passes, and the 301st leaves -1.
    if (!this.connection.takesAnother()) {
      this.game.report(this.connection.household, 'A client sent too many frames and was cut off.');
      return this.socket.terminate();
    }
    try {
      // `whoAsks` belongs inside the step because `play` may change the account's slot. If
      // anything throws, no answer is sent.
      const answer = this.game.store.step(() => {
        const asker = this.whoAsks();
        return asker ? this.dispatch.handle(asker, frame) : this.signUp(frame);
      });
      if (answer) this.connection.send(answer);
    } catch (error) {
      // The client's request ends with the connection. Otherwise it would wait for an answer that never comes.
      const failure = describeFailure(frame, error);
      // Anybody can cut a frame short. Whatever else fails is a mistake of ours.
      if (error instanceof ShortFrameError) this.game.report(this.connection.household, failure);
      else this.game.log(failure);
      this.connection.close(Closing.mistake);
    }
  }

  private refusal() {
    const { memoryLimit, newcomerLimit } = this.game;
    if (memoryLimit.isNear) return { status: SignUpStatus.villageFull };
    // Only looks. `signUp` counts after an account was opened, so failed tries take nothing from
    // the household's measure.
    return newcomerLimit.isReached(this.connection.household) ? { status: SignUpStatus.tooMany } : undefined;
  }

  /**
   * Pushes its reply instead of returning it, because the reply has to go out before the
   * `loginReply` that `enter` pushes. After a refusal the newcomer stays and may try again.
   */
  private signUp(frame: Uint8Array): undefined {
    if (!this.newcomer || frame[0] !== signUp.request.kind) return;
    // Whoever came before the game was closed may only be ready now.
    if (this.game.maintenance) {
      greet(this.game, this.connection, LoginStatus.maintenance);
      return;
    }
    const outcome = this.refusal() ?? openAccount(this.game, this.newcomer, signUp.request.decode(frame));
    this.connection.push(signUp.replies[0]!, { status: outcome.status });
    if (outcome.status !== SignUpStatus.accepted) return;
    this.game.newcomerLimit.count(this.connection.household);
    this.enter(outcome.account, outcome.codes);
  }

  private leave = (): void => {
    // Does nothing for somebody who never played, or whose account is played on another connection
    // by now.
    if (!this.player || this.game.online.get(this.player.account)?.connection !== this.connection) return;
    // Comes first, so that the `leave` handlers find the account offline.
    this.game.online.delete(this.player.account);
    this.dispatch.leave(this.player);
  };
}
