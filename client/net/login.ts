import { type Login, LoginKind, LoginStatus, loginReply } from '../../protocol/messages/login.ts';
import { MINUTE, type Milliseconds } from '../../rules/numbers.ts';
import { markCatalogues } from '../catalogue/offered.ts';
import { unseenFor } from '../platform/foreground.ts';
import { askForLastingStorage } from '../platform/lastingStorage.ts';
import { pause } from '../platform/pause.ts';
import { type SecureKey, secureStorageWrite } from '../platform/secureStorage.ts';
import { dataStore } from '../store/dataStore.ts';
import { learnRefreshes, refreshAtLogin } from '../store/synchronisation.ts';
import { resetGameModels, wipeLocalAccountData } from './accountData.ts';
import { announcement } from './announcement.ts';
import { connection, onServerPush } from './connection.ts';
import {
  type Credentials,
  connectionAddress,
  eraseCredentials,
  eraseGuestCode,
  keepGuestInCookie,
  storedCredentials,
} from './credentials.ts';
import { lines, type NpcLine, npcLines, tellStoreTrouble } from './npcLines.ts';
import { whyUnreachable } from './reachability.ts';
import { serverNow, setServerClock } from './serverClock.ts';

/** How a try to log in ended. */
export type LoginOutcome =
  | 'loggedIn'
  /** The connection takes a first character now. */
  | 'noCharacter'
  /** The server doesn't want this login, or nobody now. */
  | 'refused'
  | 'unreachable'
  | 'noCredentials';

export type LoginChange =
  /** With the kind of login, if the player chose one just now. */
  | { state: 'loggedIn'; player: number; chosenKind: LoginKind | undefined }
  | { state: 'noCharacter' }
  /** Shows the login page. The line is told already; an update that is required has a dialog of its own. */
  | { state: 'refused'; status: LoginStatus };

/** Who is logged in has changed. */
export const loginChanged = announcement<LoginChange>();

const refusals: Partial<Record<LoginStatus, NpcLine>> = {
  [LoginStatus.unknownCredentials]: lines.unknownAdventurer,
  [LoginStatus.blocked]: lines.unknownAdventurer,
  [LoginStatus.maintenance]: lines.maintenance,
  [LoginStatus.loggedInElsewhere]: lines.loggedInElsewhere,
  [LoginStatus.tryLater]: lines.tryLater,
};

/** For a server that takes the connection and says nothing. */
const PATIENCE = 15_000;
/** Where nothing answers, a player is told so soon. The try goes on meanwhile. */
const PATIENCE_OF_PLAYERS = 8_000;
/** After this time, a try for which a player waits makes way for another. On a new network, that one gets through. */
const HANGS_AFTER = 3_000;

/** Until then, whoever looks elsewhere may still come back for others. */
const LEFT_AFTER = 10 * MINUTE;

/** What the player chose to log in with, until that has become a login that the device keeps. */
let chosen: Credentials | undefined;
let shown: Credentials | undefined;
let connecting: Promise<LoginOutcome> | undefined;
/** The present try to log in. */
let attempt: { since: Milliseconds } = { since: 0 };
/** Twice as long after each try that made way, or nobody would ever get in on a slow line. */
let hangsAfter = HANGS_AFTER;
let triesAgain = false;
let signingUp = false;
/** Before the first login, and after a refusal or a logout, only the player connects. */
let mayReconnect = false;
/** Somebody else plays now, so what this page knows gets old. It may be another page on the same device. */
let wasSentAway = false;
let settle: (outcome: LoginOutcome) => void = () => {};

/** How the login reply that comes next turns out. */
export const nextLogin = (): Promise<LoginOutcome> =>
  new Promise((resolve) => {
    settle = resolve;
  });

/** Closes the connection. The next request or `connectToServer` opens another one. */
export const closeServerSocket = (): void => {
  connection.close();
  settle('unreachable');
};

/** Gives up a connection on which no login reply comes. */
export const inTime = async (login: Promise<LoginOutcome>): Promise<LoginOutcome> => {
  const timer = setTimeout(closeServerSocket, PATIENCE);
  const outcome = await login;
  clearTimeout(timer);
  return outcome;
};

export const isSigningUp = (): boolean => signingUp && connection.isOpen;

/** Nobody knows the player yet, not even a sign-in service. */
export const isNewGuest = (): boolean => chosen?.kind === LoginKind.guestCode && chosen.key === '';

/** Whether the player is logged in. Observers follow it. */
export const isServerConnected = (): boolean => connection.isReady;

const tryToLogIn = async (): Promise<LoginOutcome> => {
  await dataStore.open();
  const credentials = chosen ?? (await storedCredentials());
  if (!credentials) return 'noCredentials';
  shown = credentials;
  signingUp = false;
  learnRefreshes();
  const login = nextLogin();
  // By the time that a socket is given up, somebody else may be logging in.
  const settleThis = settle;
  connection.open(connectionAddress(credentials)).then(
    (open) => open || settleThis('unreachable'),
    () => settleThis('unreachable'),
  );
  return inTime(login);
};

const tryUntilAnswered = async (): Promise<LoginOutcome> => {
  let outcome: LoginOutcome;
  do {
    triesAgain = false;
    attempt = { since: Date.now() };
    outcome = await tryToLogIn();
  } while (triesAgain && outcome === 'unreachable');
  if (outcome !== 'unreachable') hangsAfter = HANGS_AFTER;
  return outcome;
};

/** Begins the present try anew if no connection opens, now or after a while. A server that is only busy has taken it. */
export const hurryLogin = (): void => {
  const hurried = attempt;
  const beginAnew = () => {
    if (!connecting || attempt !== hurried || connection.isOpen) return;
    hangsAfter *= 2;
    triesAgain = true;
    closeServerSocket();
  };
  setTimeout(beginAnew, hurried.since + hangsAfter - Date.now());
};

interface Manner {
  /** The player is told when the server can't be reached. */
  show: boolean;
  /** The player waits for it. */
  awaited: boolean;
}

/** Several calls share one try. */
const logIn = async ({ show, awaited }: Manner): Promise<LoginOutcome> => {
  connecting ??= tryUntilAnswered().finally(() => {
    connecting = undefined;
  });
  const trying = connecting;
  const giveUp = async () => {
    await pause(PATIENCE_OF_PLAYERS);
    return connection.isOpen ? trying : 'unreachable';
  };
  if (awaited) hurryLogin();
  const outcome = await (awaited ? Promise.race([trying, giveUp()]) : trying);
  if (outcome === 'unreachable' && show) npcLines.announce(await whyUnreachable());
  return outcome;
};

/**
 * Connects and logs in, with what the player chose or else with what the device holds. With `show`, the player is told
 * when the server can't be reached.
 */
export const connectToServer = async (given?: Credentials, { show = true } = {}): Promise<LoginOutcome> => {
  if (given) {
    await connecting;
    chosen = given;
  }
  return logIn({ show, awaited: true });
};

/**
 * Connects again by itself, unless the player has to decide first. A page that was left long ago waits until somebody looks
 * at it: the player may be in the game on another device by now.
 */
export const serverReconnect = async (manner: Manner): Promise<LoginOutcome> => {
  if (connection.isReady) return 'loggedIn';
  if (!mayReconnect || isSigningUp()) return 'refused';
  return unseenFor() < LEFT_AFTER ? logIn(manner) : 'unreachable';
};

/** After this, only the player connects again. */
export const stayAway = (): void => {
  chosen = undefined;
  mayReconnect = false;
  // Nothing is wrong with the connection of somebody who doesn't want it any more.
  settle('refused');
  closeServerSocket();
};

/**
 * Without a place for its secrets, such as over a connection that isn't encrypted, a login ends with the page. Only guests
 * come back all the same, by their cookie.
 */
const keepLogin = async ({ secureId, secureCode, guestCode, guest }: Login): Promise<void> => {
  const secrets = Object.entries({ secureID: secureId, secureCode, anonID: guestCode }).filter(([, text]) => text);
  const kept = await Promise.all(secrets.map(([name, text]) => secureStorageWrite(name as SecureKey, text)));
  askForLastingStorage();
  if (!guest) eraseGuestCode();
  const comesBack = guest && (await keepGuestInCookie());
  if (kept.includes(false) && !comesBack) tellStoreTrouble();
};

/** Stores who the player is. True when this is another character than the one before. */
const takeIn = (login: Login): boolean => {
  const { slot, player, mainPlayer, guest } = login;
  const known = dataStore.read('lastAccount');
  if (known !== 0 && known !== mainPlayer) wipeLocalAccountData();
  const before = dataStore.playerIdOfSlot(slot);
  if (before !== 0 && before !== player) dataStore.clearSlot(slot);
  const isAnother = slot !== dataStore.currentSlot || before !== player;

  dataStore.selectSlot(slot);
  dataStore.setInSlots([
    { slot: 0, key: 'playerID', value: { mainId: mainPlayer, ownId: mainPlayer } },
    { slot, key: 'playerID', value: { mainId: mainPlayer, ownId: player } },
    { slot, key: 'lastAccount', value: mainPlayer },
    { slot, key: 'isAnon', value: { guest } },
    { slot, key: 'lastConn', value: serverNow() },
    // With another login of its own, the device is a new one for the server, which can't reach it yet.
    ...(login.secureId ? [{ slot, key: 'fcmSavedTokens' as const, value: [] }] : []),
  ]);
  keepLogin(login);
  if (known !== 0 && isAnother) resetGameModels(known !== mainPlayer);
  return isAnother;
};

const enter = async (login: Login): Promise<void> => {
  const isAnother = takeIn(login);
  const everything = isAnother || login.playedElsewhere || wasSentAway;
  const chosenKind = chosen?.kind;
  wasSentAway = false;
  mayReconnect = true;
  chosen = undefined;
  signingUp = false;
  markCatalogues(login.catalogueVersions);
  connection.setLoggedIn(true);
  // Without it, the village wouldn't know the newcomer's name. `storeRefresh` could wait for one that waits for this login.
  if (!dataStore.has('basicData')) await (await learnRefreshes()).get('basicData')!.run({ show: false });
  if (!connection.isReady) return;
  refreshAtLogin({ everything });
  loginChanged.announce({ state: 'loggedIn', player: login.player, chosenKind });
  settle('loggedIn');
};

const refuse = (status: LoginStatus): void => {
  wasSentAway = status === LoginStatus.loggedInElsewhere;
  settle('refused');
  if (status === LoginStatus.unknownCredentials && shown) eraseCredentials(shown);
  const login = chosen;
  stayAway();
  // Whoever makes a first character goes on when the server is back.
  if (status === LoginStatus.maintenance) chosen = login;
  const line = refusals[status];
  if (line) npcLines.announce(line);
  loginChanged.announce({ state: 'refused', status });
};

/** Handles every login reply: the first frame of a connection, the one after a sign-up, and a later dismissal. */
export const followLogins = (): (() => void) => {
  const stops = [
    connection.lost.listen(() => settle('unreachable')),
    onServerPush(loginReply, ({ status, time, login }) => {
      setServerClock(time);
      if (login) {
        enter(login);
      } else if (status === LoginStatus.noCharacter) {
        signingUp = true;
        loginChanged.announce({ state: 'noCharacter' });
        settle('noCharacter');
      } else {
        refuse(status);
      }
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
};
