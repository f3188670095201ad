import { LoginStatus, loginReply } from '../../protocol/messages/login.ts';
import type { Game } from '../game.ts';
import { Closing, type Connection } from './connection.ts';

/** Says how a login stands that isn't one. Only somebody who still has to sign up may stay. */
export const greet = (game: Game, connection: Connection, status: Exclude<LoginStatus, 0>): void => {
  const time = Math.floor(game.clock.now() / 1000);
  connection.push(loginReply, { status, minBuild: game.minBuild, time });
  if (status !== LoginStatus.noCharacter) connection.close(Closing.done);
};
