import type { Frame } from '../protocol/exchange.ts';
import { BUILD } from '../protocol/messages/login.ts';
import { pushKeyChanged } from '../protocol/messages/refresh.ts';
import { SUPPORT_MAIL } from '../rules/contact.ts';
import { type Milliseconds, SECOND } from '../rules/numbers.ts';
import { SignInServices, type SignInSettings } from './accounts/signInServices.ts';
import { WrongTries } from './accounts/wrongTries.ts';
import { Chance } from './chance.ts';
import { Clock } from './clock.ts';
import { CallerLimit } from './connections/callerLimit.ts';
import type { Connection } from './connections/connection.ts';
import { LostFrames } from './connections/lostFrames.ts';
import type { Log } from './log.ts';
import { MemoryLimit } from './memoryLimit.ts';
import { callIfUnheard } from './notices/calls.ts';
import { Devices } from './notices/devices.ts';
import { Standings } from './party/standing.ts';
import { NameStarts } from './players/nameStarts.ts';
import { makeVillagers, type Villager } from './players/villagers.ts';
import { Boards } from './rankings/board.ts';
import type { Account, SignIn } from './state/account.ts';
import { accounts, signInKey } from './state/accounts.ts';
import type { Character } from './state/character.ts';
import { type GameState, gameStates, newGameState } from './state/gameState.ts';
import type { Store } from './state/store.ts';

/** Somebody who plays right now. */
interface Presence {
  connection: Connection;
  character: Character;
}

interface GameSettings extends SignInSettings {
  /** The same seed brings the same villagers and the same luck. Without one, only luck differs. */
  seed?: number;
  /** The folder of the built client. */
  site?: string;
  /** What time it is at the start, if not the real one. */
  time?: Milliseconds;
  /** Whom other companies write to when something is wrong. */
  supportMail?: string;
  /** Push services beside those of the browsers, such as a test's own. */
  pushServices?: readonly string[];
}

const characterIn = (account: Account | undefined, player: number): Character | undefined =>
  account?.characters.find((character) => character?.player === player) ?? undefined;

/** The running game: what lasts, what time it is, who is there and how to reach them. */
export class Game {
  readonly clock: Clock;
  readonly chance: Chance;
  readonly wrongTries: WrongTries;
  readonly newcomerLimit: CallerLimit;
  /** The same for characters that join an account or take another's place: their ids are used up for good. */
  readonly characterLimit: CallerLimit;
  /** For what others' phones have to answer, so that nobody drowns them in it. */
  private readonly callLimit: CallerLimit;
  /** For what somebody says in a fight. Players send short lines, one after the other. */
  readonly chatLimit: CallerLimit;
  /** For lines in the log that anybody can cause, such as errors that clients report. */
  private readonly reportLimit: CallerLimit;
  readonly memoryLimit: MemoryLimit;
  readonly signInServices: SignInServices;
  /** Where players can be reached who have closed the game. */
  readonly devices: Devices;
  readonly site: string;
  /** Players whom the server plays. */
  readonly villagers: Villager[];
  /** Leaderboards, in their order. */
  readonly boards: Boards;
  /** For those who search for a name. */
  readonly nameStarts: NameStarts;
  /** Parties, invitations and queues. */
  readonly standings = new Standings();
  readonly lostFrames = new LostFrames();
  /** The oldest build of the client that may play. */
  minBuild: number = BUILD;
  maintenance = false;
  /** Villagers explain the game to those who come from now on, until they turn that off. */
  explainsItself = true;

  constructor(
    readonly store: Store,
    readonly log: Log,
    { seed, site = 'dist', time, supportMail = SUPPORT_MAIL, pushServices, ...signIn }: GameSettings = {},
  ) {
    this.site = site;
    this.clock = new Clock(this.attempt, time);
    this.chance = new Chance(seed);
    this.wrongTries = new WrongTries(this.clock);
    this.newcomerLimit = new CallerLimit(this.clock);
    this.characterLimit = new CallerLimit(this.clock);
    this.callLimit = new CallerLimit(this.clock, { atOnce: 10, oneMoreIn: 3_000 });
    this.chatLimit = new CallerLimit(this.clock, { atOnce: 20, oneMoreIn: SECOND });
    this.reportLimit = new CallerLimit(this.clock);
    this.memoryLimit = new MemoryLimit(log);
    this.signInServices = new SignInServices(signIn, this.clock.now);
    this.villagers = makeVillagers(seed ?? 1);
    this.boards = new Boards(this);
    this.nameStarts = new NameStarts(this);
    this.devices = new Devices(this, { supportMail, pushServices });
  }

  get accounts() {
    return this.store.of(accounts);
  }

  get state(): GameState {
    const states = this.store.of(gameStates);
    const [state = states.add(newGameState())] = states.values();
    return states.change(state);
  }

  /** Tells what a caller has caused, who could fill the disk with it. */
  report = (household: string, line: string): void => {
    if (this.reportLimit.takes(household)) this.log(line);
  };

  /** A mistake in one place must not end the game for everybody. */
  attempt = (act: () => void): void => {
    try {
      this.store.step(act);
    } catch (error) {
      this.log(`Something failed. ${error instanceof Error ? error.stack : error}`);
    }
  };

  /** To read and to change. What is done to it now is kept; whoever changes it later asks for it again. */
  accountOf = (player: number): Account | undefined => this.accounts.change(this.accounts.find('player', player));

  /** The same for a character, also one that doesn't play at the moment. */
  characterOf = (player: number): Character | undefined => characterIn(this.accountOf(player), player);

  /** For reading alone. Nothing has to be written afterwards. */
  lookAt = (player: number): Character | undefined => characterIn(this.accounts.find('player', player), player);

  accountOfSignIn = (signIn: SignIn): Account | undefined =>
    this.accounts.change(this.accounts.find('signIn', signInKey(signIn)));

  /** Who is connected, by account. */
  readonly online = new Map<Account, Presence>();

  private presenceOf = (player: number): Presence | undefined => {
    const account = this.accounts.find('player', player);
    const presence = account && this.online.get(account);
    return presence?.character.player === player ? presence : undefined;
  };

  plays = ({ player }: Pick<Character, 'player'>): boolean => this.presenceOf(player) !== undefined;

  /** Where somebody who plays is, as limits count it. */
  householdOf = (account: Account): string => this.online.get(account)?.connection.household ?? '';

  /** False when the household of one player has wanted too much of another just now. */
  mayCall = (caller: Account, player: number): boolean => {
    const called = this.accounts.find('player', player);
    return !called || this.callLimit.takes(`${this.householdOf(caller)} ${called.characters[0]!.player}`);
  };

  /** False when that character doesn't play at the moment. If others wait for the player, their devices are told. */
  pushTo = <V>(player: number, frame: Frame<number, V>, values: V): boolean => {
    const presence = this.presenceOf(player);
    presence?.connection.push(frame, values);
    callIfUnheard(this, player, frame, values, presence?.connection);
    return presence !== undefined;
  };

  /**
   * Lets the client fetch a value that changed without its doing, named by the request that brings it. A connection may be
   * dead without a word, so that is kept until `forgetTold`.
   */
  tellChanged = (account: Account, request: Uint8Array): void => {
    const others = account.untold.filter((other) => other.join() !== request.join());
    this.accounts.change(account).untold = [...others, [...request]];
    this.online.get(account)?.connection.push(pushKeyChanged, { request });
  };

  /** A client that was away for a moment doesn't fetch everything again, so it has to hear what it missed. */
  tellMissed = (account: Account): void => {
    for (const request of account.untold) this.tellChanged(account, Uint8Array.from(request));
  };

  /** The client has heard these. What was told again since then is another entry, and stays. */
  forgetTold = (account: Account, heard: Account['untold']): void => {
    if (heard.length === 0) return;
    this.accounts.change(account).untold = account.untold.filter((request) => !heard.includes(request));
  };
}
