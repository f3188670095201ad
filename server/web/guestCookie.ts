import type { IncomingMessage, ServerResponse } from 'node:http';
import { isOwnPage } from './isOwnPage.ts';
import { readJson } from './readJson.ts';

export const GUEST_PATH = '/guest';

const LONGEST = 300;
const YEAR = 365 * 24 * 60 * 60;

/** Whose question it is. Browsers leave the origin out when the page only wants to read. */
const pageOf = ({ headers }: IncomingMessage): string | undefined => headers.origin ?? headers.referer;

/** Browsers say it themselves, but not over a connection that anybody could listen to. */
const isFromGame = (request: IncomingMessage): boolean => {
  const site = request.headers['sec-fetch-site'];
  return site === undefined ? isOwnPage(request, pageOf(request)) : site === 'same-origin';
};

/** The page knows best how players reached it, whatever stands between them and this server. */
const isEncrypted = (request: IncomingMessage): boolean => !pageOf(request)?.startsWith('http:');

/**
 * Browsers don't tell the ports of a machine apart, and it may run more than one game. With the prefix, they take the
 * cookie over an encrypted connection only. Else anybody on the way could put in a guest of their own for a newcomer to
 * play.
 */
const cookieName = (request: IncomingMessage): string =>
  `${isEncrypted(request) ? '__Secure-' : ''}guest${/\d*$/.exec(request.headers.host ?? '')}`;

const readCookie = (request: IncomingMessage): string => {
  const cookies = (request.headers.cookie ?? '').split(/;\s*/).map((cookie) => cookie.split('='));
  const [, value = ''] = cookies.find(([name]) => name === cookieName(request)) ?? [];
  return Buffer.from(value, 'base64url').toString() || 'null';
};

const writeCookie = (request: IncomingMessage, guest: unknown): string => {
  const value = guest ? Buffer.from(JSON.stringify(guest)).toString('base64url') : '';
  const rules = `Path=${GUEST_PATH}; Max-Age=${guest ? YEAR : 0}; HttpOnly; SameSite=Strict`;
  return `${cookieName(request)}=${value}; ${rules}${isEncrypted(request) ? '; Secure' : ''}`;
};

/**
 * Browsers clear what a page has stored, some after a week without a visit, but spare what a server has set. So the page
 * leaves here what a guest needs to come back, and asks for it on a device that knows nobody. Nobody else gets an answer.
 */
export const answerGuest = async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
  response.setHeader('Cache-Control', 'no-store');
  if (!isFromGame(request)) return void response.writeHead(403).end();
  if (request.method !== 'POST') {
    return void response.writeHead(200, { 'Content-Type': 'application/json' }).end(readCookie(request));
  }
  const guest = await readJson(request, LONGEST);
  if (guest === undefined) return void response.writeHead(400).end();
  response.writeHead(204, { 'Set-Cookie': writeCookie(request, guest) }).end();
};
