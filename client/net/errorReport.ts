import { reportError } from '../../protocol/messages/notices.ts';
import { settings } from '../platform/settings.ts';
import { connection } from './connection.ts';

const sent = new Set<string>();

/** Sends an error's text to the server, each one once, and only while there is a connection. */
export const sendErrorReport = (error: string): void => {
  if (!connection.isReady) return;
  const text = `Error found in version ${settings.clientVersion}:${settings.clientBuild}(0)\n${navigator.userAgent} -${error}`;
  if (sent.has(text)) return;
  sent.add(text);
  connection.send(reportError.encode({ length: new TextEncoder().encode(text).length, text }));
};
