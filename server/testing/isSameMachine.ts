import type { IncomingMessage } from 'node:http';
import { isOwnPage } from '../web/isOwnPage.ts';

const LOOPBACK = /^(127\.[\d.]+|::1|::ffff:127\.[\d.]+)$/;
const OWN_HOST = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/**
 * Whether a request comes from this machine and was meant for it. A browser here also sends what other sites want, but
 * then the origin is theirs, or the host when they let their name lead here.
 */
export const isSameMachine = (request: IncomingMessage): boolean => {
  const { host = '', origin } = request.headers;
  if (!LOOPBACK.test(request.socket.remoteAddress ?? '') || !OWN_HOST.test(host)) return false;
  return origin === undefined || isOwnPage(request, origin);
};
