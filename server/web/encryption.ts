import { readFileSync } from 'node:fs';
import type { RequestListener } from 'node:http';
import { createServer, type Server } from 'node:https';
import { createSecureContext } from 'node:tls';
import { HOUR } from '../../rules/numbers.ts';
import type { Log } from '../log.ts';

/** Names of the files with a certificate and its key. */
export interface Encryption {
  certificate: string;
  key: string;
}

/** These files allow no encrypted connection. The message is for whoever runs the server. */
export class CertificateError extends Error {
  override name = 'CertificateError';
}

const reasons: Record<string, string> = {
  ENOENT: 'there is no such file',
  EACCES: 'this user has no right to',
  EISDIR: 'it is a folder',
};

const read = (file: string): Buffer => {
  try {
    return readFileSync(file);
  } catch (error) {
    const { code = '', message } = error as NodeJS.ErrnoException;
    throw new CertificateError(`${file} can't be read: ${reasons[code] ?? message}.`);
  }
};

const readCertificate = (files: Encryption) => {
  const [cert, key] = [read(files.certificate), read(files.key)];
  const parts = [
    [{ cert }, `${files.certificate} holds no certificate.`],
    [{ key }, `${files.key} holds no key, or one with a password.`],
    [{ cert, key }, `${files.key} is not the key of the certificate in ${files.certificate}.`],
  ] as const;
  for (const [part, trouble] of parts) {
    try {
      createSecureContext(part);
    } catch {
      throw new CertificateError(trouble);
    }
  }
  return { cert, key };
};

/** Free certificates last for a few weeks. Whoever renews one needs no restart, and nobody is cut off. */
export const createEncryptedServer = (files: Encryption, answer: RequestListener, log: Log): Server => {
  const web = createServer(readCertificate(files), answer);
  const renewals = setInterval(() => {
    try {
      web.setSecureContext(readCertificate(files));
    } catch (error) {
      log(`The certificate can't be renewed. ${(error as Error).message}`);
    }
  }, HOUR);
  web.on('close', () => clearInterval(renewals));
  return web;
};
