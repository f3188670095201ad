/*
 * Answers each HTTP request by its path and method, with one handler made per game. The routes
 * that take a POST come first, since what is left of other methods than GET and HEAD is then
 * refused as a whole. The built files come last, because they are looked up under whatever path
 * remains. Bodies are read through readJson, which gives undefined for what is too long or no
 * JSON, and each route turns that into its own answer.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { addressOf, householdOf } from '../connections/addressOf.ts';
import type { Game } from '../game.ts';
import { control, type TestControls } from '../testing/controls.ts';
import { isSameMachine } from '../testing/isSameMachine.ts';
import { answerGuest, GUEST_PATH } from './guestCookie.ts';
import { readJson } from './readJson.ts';
import { Site } from './site.ts';

const sendJson = (response: ServerResponse, status: number, value: unknown): void => {
  response.writeHead(status, { 'Content-Type': 'application/json', 'Cache-Control': 'no-store' });
  response.end(JSON.stringify(value));
};

/** Clients ask from other places too, such as a phone's own copy of the game. */
const sendText = (response: ServerResponse, status: number, text: string): void => {
  // Without the last header, browsers would keep the answer from a page of another origin.
  const headers = { 'Content-Type': 'text/plain', 'Cache-Control': 'no-store', 'Access-Control-Allow-Origin': '*' };
  response.writeHead(status, headers).end(text);
};

const LONGEST_ID_TOKEN = 16_000;

/** Gives a token with which the game lets in whoever a service knows, or whoever has typed a name. */
const signIn = async ({ signInServices, log }: Game, request: IncomingMessage, response: ServerResponse) => {
  // A body that is too long, broken or null becomes an empty object, so it ends in the 400 below
  // instead of an exception. The fields can still be of any type.
  const { service, token, name } = ((await readJson(request, LONGEST_ID_TOKEN)) ?? {}) as Record<string, unknown>;
  if (service !== 'google' && service !== 'apple') return sendText(response, 400, 'Name a service.');
  try {
    // A token goes before a name: when both come, the name is not tried, even if the token is
    // refused. The name "  Mara " counts as "Mara", and one of spaces alone gets the 403.
    const own =
      typeof token === 'string'
        ? await signInServices.tokenForIdToken(service, token)
        : typeof name === 'string' && name.trim() !== ''
          ? signInServices.tokenForName(service, name.trim())
          : undefined;
    if (own) sendText(response, 200, own);
    else sendText(response, 403, 'Nobody gets in with that.');
  } catch (error) {
    // The reason goes to the log, while the caller hears only that it failed. A refusal is a 403
    // and leaves no line here.
    log(`Nobody can sign in. ${(error as Error).message}.`);
    sendText(response, 503, 'Please try again later.');
  }
};

const controlTest = async (game: Game, request: IncomingMessage, response: ServerResponse) => {
  try {
    control(game, ((await readJson(request)) ?? {}) as TestControls);
    // Waits until the store calls back, so the players listed below are read after that and not
    // before.
    await new Promise<void>(game.store.whenSafe);
    const players = [...game.online.values()].map(({ character: { player, basicData } }) => ({ player, ...basicData }));
    sendJson(response, 200, { now: game.clock.now(), players });
  } catch (error) {
    sendJson(response, 400, { error: String(error) });
  }
};

const LONGEST_SUBSCRIPTION = 1_000;

/** Takes where a device can be reached, and tells the token that stands for it. */
const leaveSubscription = async (game: Game, request: IncomingMessage, response: ServerResponse, caller: string) => {
  const subscription = await readJson(request, LONGEST_SUBSCRIPTION);
  // The body is read before the step, since the step's function runs through without waiting.
  const token = game.store.step(() => game.devices.leave(subscription, caller));
  if (token) sendText(response, 200, token);
  else sendText(response, 400, 'This is no subscription of a browser, or there were too many.');
};

interface PageOptions {
  testControls: boolean;
  proxies?: readonly string[] | undefined;
}

/** Everything that the server answers beside the game's own connection. */
export const pages = (game: Game, { testControls, proxies }: PageOptions) => {
  // Shared by all requests, because it keeps the files that it has read and compressed.
  const site = new Site(game.site);

  return async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
    // `/?from=home` becomes `/`. A split gives at least one part, which the cast tells the
    // compiler.
    const [path] = (request.url ?? '/').split('?') as [string];
    const isPost = request.method === 'POST';
    if (path === '/sign-in' && isPost) return signIn(game, request, response);
    if (path === '/push' && isPost) {
      return leaveSubscription(game, request, response, householdOf(addressOf(request, proxies)));
    }
    // A HEAD request is not taken here and goes on to the built files.
    if (path === GUEST_PATH && (isPost || request.method === 'GET')) return answerGuest(request, response);
    // If any of these conditions fails, the POST falls through to the 405, as if there were no
    // such path.
    if (path === '/test' && isPost && testControls && isSameMachine(request)) {
      return controlTest(game, request, response);
    }
    if (request.method !== 'GET' && request.method !== 'HEAD') {
      response.writeHead(405, { Allow: 'GET, HEAD' }).end();
    } else if (path === '/status') {
      sendText(response, 200, game.maintenance || game.store.isStuck ? 'maintenance' : 'ok');
    } else if (path === '/push') {
      sendText(response, 200, game.devices.publicKey);
    } else if (!(await site.answer(request, response, path))) {
      // The site has written nothing when it returns false, so status and headers can still be
      // set.
      response.writeHead(404, { 'Content-Type': 'text/plain' }).end('There is nothing here.');
    }
  };
};
