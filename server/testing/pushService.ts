import { createDecipheriv, createECDH, hkdfSync, randomBytes } from 'node:crypto';
import { createServer } from 'node:http';
import { importJWK, jwtVerify } from 'jose';
import type { RunningServer } from '../startServer.ts';
import { borrowPort } from './borrow.ts';

interface Received {
  data: Record<string, string>;
  notification: { title: string; body: string };
  /** In seconds, how long the service would keep it. */
  timeToLive: number;
}

const utf8 = (text: string): Buffer => Buffer.from(`${text}\0`);
const derive = (secret: Uint8Array, salt: Uint8Array, info: Uint8Array, length: number): Buffer =>
  Buffer.from(hkdfSync('sha256', secret, salt, info, length));

/** A browser that the game can reach through the service below. */
export class TestBrowser {
  private readonly keys = createECDH('prime256v1');
  private readonly auth = randomBytes(16);
  private readonly messages: Received[] = [];
  private waiting: ((message: Received) => void) | undefined;
  /** Once it has unsubscribed, the service knows it no more. */
  isGone = false;

  constructor(private readonly endpoint: string) {
    this.keys.generateKeys();
  }

  /** What a page leaves with the server. */
  subscription = (more = {}) => {
    const keys = { p256dh: this.keys.getPublicKey('base64url'), auth: this.auth.toString('base64url') };
    return { endpoint: this.endpoint, expirationTime: null, keys, timeZone: 'Europe/Rome', ...more };
  };

  /** Leaves its subscription with a server. Gives back the token that stands for it. */
  leave = async ({ url }: RunningServer, more = {}): Promise<string> => {
    const answer = await fetch(`${url}/push`, { method: 'POST', body: JSON.stringify(this.subscription(more)) });
    return answer.ok ? answer.text() : `refused with ${answer.status}`;
  };

  /** The next message, whether it is here or yet to come. */
  next = (): Promise<Received> =>
    new Promise((resolve) => {
      const message = this.messages.shift();
      if (message) resolve(message);
      else this.waiting = resolve;
    });

  receive(body: Buffer, timeToLive: number): void {
    const message = { ...JSON.parse(this.open(body)), timeToLive };
    if (this.waiting) this.waiting(message);
    else this.messages.push(message);
    this.waiting = undefined;
  }

  /** As browsers open what is sealed for them: a salt, the sender's key, and one record. */
  private open(body: Buffer): string {
    const salt = body.subarray(0, 16);
    const sender = body.subarray(21, 21 + body[20]!);
    const sealed = body.subarray(21 + body[20]!);
    const info = Buffer.concat([utf8('WebPush: info'), this.keys.getPublicKey(), sender]);
    const secret = derive(this.keys.computeSecret(sender), this.auth, info, 32);
    const key = derive(secret, salt, utf8('Content-Encoding: aes128gcm'), 16);
    const decipher = createDecipheriv('aes-128-gcm', key, derive(secret, salt, utf8('Content-Encoding: nonce'), 12));
    decipher.setAuthTag(sealed.subarray(-16));
    const opened = Buffer.concat([decipher.update(sealed.subarray(0, -16)), decipher.final()]);
    return opened.subarray(0, opened.lastIndexOf(2)).toString();
  }
}

/** Throws unless the sender has the key that the browsers were given. */
const verifySender = async (authorization: string, origin: string): Promise<void> => {
  const [, token, key] = /^vapid t=(.+), k=(.+)$/.exec(authorization)!;
  const point = Buffer.from(key!, 'base64url');
  const [x, y] = [point.subarray(1, 33), point.subarray(33)].map((half) => half.toString('base64url'));
  await jwtVerify(token!, await importJWK({ kty: 'EC', crv: 'P-256', x, y } as never, 'ES256'), { audience: origin });
};

/** A push service of a test's own, which ends with it. */
export const startPushService = async () => {
  const browsers = new Map<string, TestBrowser>();
  const service = createServer(async (request, response) => {
    const browser = browsers.get(request.url!)!;
    const chunks: Buffer[] = [];
    for await (const chunk of request) chunks.push(chunk);
    await verifySender(request.headers.authorization!, origin);
    response.writeHead(browser.isGone ? 410 : 201).end();
    if (!browser.isGone) browser.receive(Buffer.concat(chunks), Number(request.headers.ttl));
  });
  const origin = `http://127.0.0.1:${await borrowPort(service)}`;
  return {
    origin,
    newBrowser: (): TestBrowser => {
      const path = `/${browsers.size}`;
      const browser = new TestBrowser(origin + path);
      browsers.set(path, browser);
      return browser;
    },
  };
};
