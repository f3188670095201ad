import { createRemoteJWKSet, errors, jwtVerify } from 'jose';
import { DAY, HOUR } from '../../rules/numbers.ts';
import type { SignIn, SignInService } from '../state/account.ts';
import { signInKey } from '../state/accounts.ts';
import { hashOf, newCode } from './secrets.ts';

/** Tokens of the services don't last long either. */
const LIFETIME = HOUR;
/** In seconds, by which the services' clocks may differ from this one. */
const SAME_TIME = 60;

interface PublishedBy {
  issuer: string[];
  /** Where the keys are with which it signs. */
  keys: string;
}

const publishers: Record<SignInService, PublishedBy> = {
  google: {
    issuer: ['https://accounts.google.com', 'accounts.google.com'],
    keys: 'https://www.googleapis.com/oauth2/v3/certs',
  },
  apple: { issuer: ['https://appleid.apple.com'], keys: 'https://appleid.apple.com/auth/keys' },
};

export interface SignInSettings {
  /** Under which each service knows this game. One without an id isn't offered. */
  clientIds?: Partial<Record<SignInService, string>>;
  /** Players may sign in by typing a name, as long as no service has an id. */
  signInByName?: boolean;
  /** Where the keys of all services are, for a test with keys of its own. */
  signInKeys?: string;
}

/** What a service's own failures are called. Everything else is wrong with the token. */
const keysAreAway = (error: unknown): boolean =>
  !(error instanceof errors.JOSEError) ||
  ['ERR_JOSE_GENERIC', 'ERR_JWKS_TIMEOUT', 'ERR_JWKS_INVALID'].includes(error.code);

/**
 * Knows players by what Google or Apple say of them, and hands out tokens of the game's own for that. Where the game is
 * tried out it believes whoever types a name.
 */
export class SignInServices {
  private readonly tokens = new Map<string, SignIn & { until: number }>();
  private readonly keys: Record<SignInService, ReturnType<typeof createRemoteJWKSet>>;
  readonly takesNames: boolean;

  constructor(
    private readonly settings: SignInSettings,
    private readonly now: () => number,
  ) {
    const keysOf = (service: SignInService) =>
      createRemoteJWKSet(new URL(settings.signInKeys ?? publishers[service].keys), { cacheMaxAge: DAY });
    this.keys = { google: keysOf('google'), apple: keysOf('apple') };
    this.takesNames = Boolean(settings.signInByName) && !Object.values(settings.clientIds ?? {}).some(Boolean);
  }

  private tokenFor(signIn: SignIn): string {
    for (const [hash, { until, ...other }] of this.tokens) {
      if (until < this.now() || signInKey(other) === signInKey(signIn)) this.tokens.delete(hash);
    }
    const token = newCode(60);
    this.tokens.set(hashOf(token), { ...signIn, until: this.now() + LIFETIME });
    return token;
  }

  tokenForName = (service: SignInService, name: string): string | undefined =>
    this.takesNames ? this.tokenFor({ service, subject: name.toLowerCase() }) : undefined;

  /** Takes the id token of a service. Undefined when it isn't one for this game. Throws when its keys can't be had. */
  tokenForIdToken = async (service: SignInService, idToken: string): Promise<string | undefined> => {
    const clientId = this.settings.clientIds?.[service];
    if (!clientId) return undefined;
    try {
      const { payload } = await jwtVerify(idToken, this.keys[service], {
        issuer: publishers[service].issuer,
        audience: clientId,
        algorithms: ['RS256'],
        requiredClaims: ['sub', 'exp'],
        clockTolerance: SAME_TIME,
      });
      return payload.sub ? this.tokenFor({ service, subject: payload.sub, checked: true }) : undefined;
    } catch (error) {
      if (keysAreAway(error)) throw new Error(`The keys of ${service} can't be had`);
      return undefined;
    }
  };

  whoseToken = (service: SignInService, token: string): SignIn | undefined => {
    const known = this.tokens.get(hashOf(token));
    if (known?.service !== service || known.until < this.now()) return undefined;
    const { until, ...signIn } = known;
    return signIn;
  };
}
