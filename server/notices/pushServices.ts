import { generateRequestDetails } from 'web-push';
import type { Log } from '../log.ts';
import type { PushAddress } from '../state/account.ts';

/** Those of the browsers, with a dot where many names stand before it. The server calls nobody else. */
const services = ['fcm.googleapis.com', '.push.services.mozilla.com', '.push.apple.com', '.notify.windows.com'];

const PATIENCE = 10_000;
/** Answers for an address that leads nowhere any more. */
const GONE = [404, 410];

interface Letter {
  /** JSON, sealed for the device alone. */
  message: object;
  /** How long the service keeps it for a device that can't be reached. */
  seconds: number;
  urgent: boolean;
}

interface PushSettings {
  /** Whom the services write to when something is wrong. */
  supportMail: string;
  /** Further services, such as a test's own: "http://127.0.0.1:8179". */
  more: readonly string[];
  /** The services let only those with both keys send anything to a device that was given the public one. */
  keys: () => { publicKey: string; privateKey: string };
  log: Log;
}

/** Brings messages to browsers, also when the game is closed there. */
export class PushServices {
  private readonly closing = new AbortController();
  private readonly told = new Set<string>();

  constructor(private readonly settings: PushSettings) {}

  /** The service at which an address is. Undefined for addresses that no browser would have. */
  private serviceOf(endpoint: string): string | undefined {
    const { origin, protocol, hostname, port, username, password } = new URL(endpoint);
    if (this.settings.more.includes(origin)) return origin;
    if (protocol !== 'https:' || port + username + password !== '') return undefined;
    return services.find((name) => (name.startsWith('.') ? hostname.endsWith(name) : hostname === name));
  }

  private seal = ({ endpoint, p256dh, auth }: PushAddress, { message, seconds, urgent }: Letter) =>
    generateRequestDetails({ endpoint, keys: { p256dh, auth } }, JSON.stringify(message), {
      vapidDetails: { subject: `mailto:${this.settings.supportMail}`, ...this.settings.keys() },
      TTL: seconds,
      urgency: urgent ? 'high' : 'normal',
    });

  /** Whether something could be sent there at all. */
  isPossible = (address: PushAddress): boolean => {
    try {
      return Boolean(
        this.serviceOf(address.endpoint) && this.seal(address, { message: {}, seconds: 0, urgent: false }),
      );
    } catch {
      return false;
    }
  };

  /** Ends when the service has the letter or can't be had. False when the address leads nowhere any more. */
  post = async (address: PushAddress, letter: Letter): Promise<boolean> => {
    const service = this.serviceOf(address.endpoint);
    // The list may have been longer once.
    if (!service) return false;
    try {
      const { endpoint, method, headers, body } = this.seal(address, letter);
      const signal = AbortSignal.any([this.closing.signal, AbortSignal.timeout(PATIENCE)]);
      // A service that sends us elsewhere isn't followed there.
      const answer = await fetch(endpoint, { method, headers, body: new Uint8Array(body), signal, redirect: 'manual' });
      await answer.body?.cancel();
      if (GONE.includes(answer.status)) return false;
      if (!answer.ok) this.tell(`${service} answers ${answer.status}`);
    } catch (error) {
      if (!this.isClosed) this.tell(`${service} can't be had (${(error as Error).name})`);
    }
    return true;
  };

  /** Each trouble once, and never the whole address, which is as good as a key. */
  private tell(trouble: string): void {
    if (!this.told.has(trouble)) this.settings.log(`Push messages don't arrive: ${trouble}.`);
    this.told.add(trouble);
  }

  get isClosed(): boolean {
    return this.closing.signal.aborted;
  }

  close = (): void => this.closing.abort();
}
