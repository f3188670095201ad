import { DAY, MINUTE, type Milliseconds } from '../../rules/numbers.ts';
import { hashOf } from '../accounts/secrets.ts';
import { CallerLimit } from '../connections/callerLimit.ts';
import type { Game } from '../game.ts';
import type { Account, Notification, PushAddress } from '../state/account.ts';
import { PushServices } from './pushServices.ts';

const CLAIMED_WITHIN = 5 * MINUTE;
const MOST_UNCLAIMED = 10_000;

const isTimeZone = (name: string): boolean => {
  try {
    return Boolean(new Intl.DateTimeFormat('en', { timeZone: name }));
  } catch {
    return false;
  }
};

/** What a browser tells of its subscription, and the game of the time there. Undefined for anything else. */
const readAddress = (letter: unknown): PushAddress | undefined => {
  const { endpoint, keys, timeZone } = (letter ?? {}) as Record<string, unknown>;
  const { p256dh, auth } = (keys ?? {}) as Record<string, unknown>;
  const texts = [endpoint, p256dh, auth, timeZone];
  if (!texts.every((text) => typeof text === 'string')) return undefined;
  const [address, key, secret, zone] = texts as [string, string, string, string];
  return {
    token: hashOf(JSON.stringify([address, key, secret])),
    endpoint: address,
    p256dh: key,
    auth: secret,
    timeZone: isTimeZone(zone) ? zone : 'UTC',
  };
};

/** What a closed game is told. */
type Message = Pick<Notification, 'title' | 'text'> &
  Partial<Pick<Notification, 'expires' | 'kind' | 'data' | 'sprite'>> & {
    /** Of several about the same, one calls at a time. Usually that is its text. */
    about?: string;
  };

const ringOf = ({ characters }: Account, about: string): string => `${characters[0]!.player} ${about}`;

/** Where players can be reached while the game is closed. */
export class Devices {
  private readonly services: PushServices;
  private readonly limit: CallerLimit;
  /** Those that no account has named yet, the oldest first. */
  private readonly unclaimed = new Map<string, { address: PushAddress; until: Milliseconds }>();

  /** What calls somebody right now, and until when. */
  private readonly ringing = new Map<string, Milliseconds>();

  constructor(
    private readonly game: Game,
    { supportMail, pushServices = [] }: { supportMail: string; pushServices?: readonly string[] | undefined },
  ) {
    this.limit = new CallerLimit(game.clock);
    this.services = new PushServices({
      supportMail,
      more: pushServices,
      keys: () => game.state.pushKeys,
      log: game.log,
    });
  }

  get publicKey(): string {
    return this.game.state.pushKeys.publicKey;
  }

  /** The login of the device that has this address. */
  private loginAt(token: string) {
    const account = this.game.accounts.change(this.game.accounts.find('pushToken', token));
    return account?.devices.find(({ push }) => push?.token === token);
  }

  /** Keeps an address for a while, until an account names its token. Gives that back, or undefined for a refusal. */
  leave = (letter: unknown, caller: string): string | undefined => {
    const address = readAddress(letter);
    if (!address) return undefined;
    const { token } = address;
    const login = this.loginAt(token);
    if (login) {
      // Players travel.
      login.push = address;
      return token;
    }
    if (!this.services.isPossible(address) || !this.limit.takes(caller)) return undefined;
    const now = this.game.clock.now();
    this.unclaimed.delete(token);
    this.unclaimed.set(token, { address, until: now + CLAIMED_WITHIN });
    for (const [oldest, { until }] of this.unclaimed) {
      if (until >= now && this.unclaimed.size <= MOST_UNCLAIMED) break;
      this.unclaimed.delete(oldest);
    }
    return token;
  };

  /** The device that an account plays on belongs to it from now on, and to no other. False when nobody knows the token. */
  claim = (account: Account, token: string): boolean => {
    const login = this.loginAt(token);
    const left = this.unclaimed.get(token);
    const address = left && left.until >= this.game.clock.now() ? left.address : login?.push;
    const device = account.devices.find(({ id }) => id === account.lastDevice);
    if (!address || !device) return false;
    this.unclaimed.delete(token);
    if (login) login.push = undefined;
    device.push = address;
    return true;
  };

  canReach = ({ devices, blocked }: Account): boolean => !blocked && devices.some(({ push }) => push);

  /** Tells a player something on their devices, or on some of them. The game never waits for the end of it. */
  tell = async (
    account: Account,
    { title, text, about = text, expires = 0, kind = 0, data = [], sprite = '' }: Message,
    isMeant: (address: PushAddress) => boolean = () => true,
  ): Promise<void> => {
    const now = this.game.clock.now();
    if (!this.canReach(account) || (expires > 0 && expires <= now)) return;
    // Also when what rang was withdrawn, or some could take turns at it. Whoever comes finds all that is open.
    const ring = ringOf(account, about);
    if (this.ringing.has(ring)) return;
    if (expires > 0) {
      this.ringing.set(ring, expires);
      this.game.clock.at(expires, () => {
        if (this.ringing.get(ring) === expires) this.ringing.delete(ring);
      });
    }
    const seconds = Math.ceil((expires - now) / 1000);
    const message = {
      data: {
        nID: String(this.game.state.nextNotification++),
        nC: String(kind),
        nData: `[${data}]`,
        nSprite: sprite,
        sentAt: String(Math.floor(now / 1000)),
        expirationS: String(Math.max(0, seconds)),
        targetIDs: String(account.characters[account.slot]?.player ?? ''),
      },
      notification: { title, body: text },
    };
    const letter = { message, seconds: expires > 0 ? seconds : DAY / 1000, urgent: expires > 0 };
    const addresses = account.devices.flatMap(({ push }) => (push && isMeant(push) ? [push] : []));
    await Promise.all(
      addresses.map(async (address) => {
        if (await this.services.post(address, letter)) return;
        this.game.attempt(() => {
          const login = this.loginAt(address.token);
          if (login) login.push = undefined;
        });
      }),
    );
  };

  /** The player has answered, so the next one may call them. */
  stopRinging = (account: Account, about: string): void => {
    this.ringing.delete(ringOf(account, about));
  };

  get isClosed(): boolean {
    return this.services.isClosed;
  }

  close = (): void => this.services.close();
}
