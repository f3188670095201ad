import { LoginStatus, loginReply } from '../../protocol/messages/login.ts';
import type { Game } from '../game.ts';
import { Closing, type Connection } from './connection.ts';

type NoLogin = Exclude<LoginStatus, typeof LoginStatus.loggedIn>;

export const greeting = ({ clock, minBuild }: Game, status: NoLogin): Uint8Array =>
  loginReply.encode({ status, minBuild, time: Math.floor(clock.now() / 1000) });

/** Says how a login stands that isn't one. Only somebody who still has to sign up may stay. */
export const greet = (game: Game, connection: Connection, status: NoLogin): void => {
  connection.send(greeting(game, status));
  if (status !== LoginStatus.noCharacter) connection.close(Closing.done);
};
