import { HOUR } from '../../rules/numbers.ts';
import type { SignIn, SignInService } from '../state/account.ts';
import { hashOf, newCode } from './secrets.ts';

/** Tokens of real services don't last long either. */
const LIFETIME = HOUR;

/**
 * Stands in for the two services that tell who a player is. It believes whoever types a name, so it hands out tokens only
 * where the server was started for trying the game out.
 */
export class SignInServices {
  private readonly tokens = new Map<string, SignIn & { until: number }>();

  constructor(
    readonly allowed: boolean,
    private readonly now: () => number,
  ) {}

  tokenFor = (service: SignInService, name: string): string => {
    if (!this.allowed) throw new Error('Nobody may sign in here by typing a name.');
    for (const [hash, { until }] of this.tokens) if (until < this.now()) this.tokens.delete(hash);
    const token = newCode(60);
    this.tokens.set(hashOf(token), { service, subject: name.toLowerCase(), until: this.now() + LIFETIME });
    return token;
  };

  whoseToken = (service: SignInService, token: string): SignIn | undefined => {
    const signIn = this.tokens.get(hashOf(token));
    if (signIn?.service !== service || signIn.until < this.now()) return undefined;
    return { service, subject: signIn.subject };
  };
}
