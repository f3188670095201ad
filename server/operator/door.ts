import { lstatSync, rmSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { join } from 'node:path';
import type { Game } from '../game.ts';
import { reasonOf } from '../state/database.ts';
import { readJson } from '../web/readJson.ts';
import { understand } from './orders.ts';

/** In bytes, on every system. Node.js may cut a longer one short, and open the door elsewhere. */
const LONGEST_PATH = 103;
const LONGEST_ORDER = 10_000;

const answer = async (game: Game, request: IncomingMessage, response: ServerResponse): Promise<void> => {
  const reply = (status: number, text: string) =>
    response.writeHead(status, { 'Content-Type': 'text/plain; charset=utf-8' }).end(`${text}\n`);
  const wanted = await readJson(request, LONGEST_ORDER);
  let act: () => string;
  try {
    act = understand(game, wanted);
  } catch (error) {
    reply(400, `Nothing was done. ${(error as Error).message}`);
    return;
  }
  const outcome = game.store.step(act);
  await new Promise<void>(game.store.whenSafe);
  reply(200, outcome);
};

/**
 * Opens the operator's door: a socket in the game's folder that takes orders while the game goes on. Only the server's own
 * user gets through. Whoever calls this has the folder's game open, so a socket that is there already leads nowhere.
 */
export const openDoor = (game: Game, folder: string): Server => {
  const path = join(folder, 'operator');
  const door = createServer((request, response) => {
    answer(game, request, response).catch((error) => {
      game.log(`The operator got no answer. ${error}`);
      response.destroy();
    });
  });
  const tellTrouble = (reason: string) => game.log(`The operator's door ${path} can't be opened: ${reason}.`);
  door.on('error', (error) => tellTrouble(reasonOf(error)));
  if (Buffer.byteLength(path) > LONGEST_PATH) {
    tellTrouble(`its path is longer than ${LONGEST_PATH} bytes`);
    return door;
  }
  // The socket is made at once, and nobody else may open it even for a moment.
  const mask = process.umask(0o177);
  try {
    if (lstatSync(path, { throwIfNoEntry: false })?.isSocket()) rmSync(path);
    door.listen(path);
  } catch (error) {
    tellTrouble(reasonOf(error));
  } finally {
    process.umask(mask);
  }
  return door;
};
