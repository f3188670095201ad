import { hpFlares, profileFlares, rankingFlares } from '../../content/flares.ts';
import { titles } from '../../content/titles.ts';
import { OwnedSort } from '../../protocol/messages/refresh.ts';
import type { DailyReward } from '../../protocol/messages/rewards.ts';
import { newAccountValues } from '../../rules/newPlayer.ts';
import { CHARACTER_SLOTS, type Milliseconds } from '../../rules/numbers.ts';
import type { AccountValues } from '../../rules/values.ts';
import type { Character } from './character.ts';

/** Where the push service of a browser finds a device while the game is closed. As good as a key: never log it. */
export interface PushAddress {
  /** By which the device names it. */
  token: string;
  endpoint: string;
  p256dh: string;
  auth: string;
  timeZone: string;
}

/** A device that stays logged in. */
interface DeviceLogin {
  id: string;
  codeHash: string;
  lastUsed: Milliseconds;
  push?: PushAddress | undefined;
}

export type SignInService = 'google' | 'apple';

export interface SignIn {
  service: SignInService;
  /** Who the player is for that service. */
  subject: string;
  /** The service has said so itself. Others have only typed a name, which opens no account of these. */
  checked?: boolean;
}

/** The options by which players choose what a closed game may tell them. */
export type TopicName = 'events' | 'promotions';

/** Something that the player has to be told, until the client says that it was. */
export interface Notification {
  id: number;
  /** 0 for never. */
  expires: Milliseconds;
  kind: number;
  data: number[];
  title: string;
  sprite: string;
  text: string;
  system: boolean;
  players: number[];
}

/** Tokens of the event that began on that day. */
export interface EventTokens {
  since: number;
  tokens: number;
}

/** What the server keeps of an account, under the names of the data keys. */
export interface Account extends AccountValues {
  /** Of a guest's login code, "" once the account has a sign-in. */
  guestCodeHash: string;
  signIns: SignIn[];
  devices: DeviceLogin[];
  /** Its id; a device that was away meanwhile has old data. */
  lastDevice: string;
  blocked: boolean;
  /** 0 while no deletion is wanted. */
  deletionAt: Milliseconds;
  deletionToggled: Milliseconds;
  /** Lets another account take over the main character. */
  mergeCode: { hash: string; until: Milliseconds };
  /** The last server day that began for this account. */
  day: number;
  /** The character that plays. */
  slot: number;
  /** By slot; the first one is the main character. */
  characters: (Character | null)[];
  notifications: Notification[];
  /** Requests for what changed without the player's doing, until their device has surely heard of it. */
  untold: number[][];
  /** When those things began of which a closed game was told last, and when it was told. */
  told: Record<TopicName | 'last', Milliseconds>;

  eventTokens: EventTokens;
  /** Hidden event items, over all events. */
  itemsFound: number;
  /** Closed chests that were paid in tokens, those of the earliest event first. All others were paid in Shards. */
  chestsForTokens: (EventTokens & { item: number })[];
  /** The daily chests that were opened in this cycle, and the day of the last one. */
  dailyChests: { cycle: number; opened: DailyReward[]; lastDay: number };
  adsWatched: number;
  /** The last ones that were paid, by the response of their service and the player's own count. */
  paidAds: { response: string; number: number; shards: number; watched: number }[];
  /** Villagers whose houses the player has seen, the last one first. */
  visitedVillagers: number[];
  /** Where the player has left an emoji, by the main character of each house. No more than bring a title. */
  greetedHouses: number[];
  /** When the next villager visits the house, 0 for an account that nobody has heard of yet. */
  nextCall: Milliseconds;
  /** In the order in which they travel. */
  optionData: boolean[];
}

/** Where the numbers of each collection are. */
export const collectionKeys = {
  [OwnedSort.skins]: 'skins',
  [OwnedSort.heroes]: 'heroes',
  [OwnedSort.titles]: 'titles',
  [OwnedSort.hpFlares]: 'flaresHP',
  [OwnedSort.profileFlares]: 'flaresProfile',
  [OwnedSort.rankingFlares]: 'flaresRanking',
} as const satisfies Record<OwnedSort, keyof Account>;

const fromTheStart = (flares: { number: number; from: string; minLevel: number }[]): number[] =>
  flares.filter(({ from, minLevel }) => from === 'level' && minLevel <= 1).map(({ number }) => number);

export const newAccount = (day: number): Account => ({
  guestCodeHash: '',
  signIns: [],
  devices: [],
  lastDevice: '',
  blocked: false,
  deletionAt: 0,
  deletionToggled: 0,
  mergeCode: { hash: '', until: 0 },
  day,
  slot: 0,
  characters: Array(CHARACTER_SLOTS).fill(null),
  notifications: [],
  untold: [],
  told: { events: 0, promotions: 0, last: 0 },
  purchaseData: newAccountValues.purchaseData(),
  transactionData: newAccountValues.transactionData(),
  skins: [],
  heroes: [],
  titles: titles.filter(({ reason }) => reason === 'start').map(({ number }) => number),
  flaresHP: fromTheStart(hpFlares),
  flaresProfile: fromTheStart(profileFlares),
  flaresRanking: fromTheStart(rankingFlares),
  eventTokens: { since: 0, tokens: 0 },
  itemsFound: 0,
  chestsForTokens: [],
  eventDailyPlayed: newAccountValues.eventDailyPlayed(),
  dailyChests: { cycle: 1, opened: [], lastDay: 0 },
  adsWatched: 0,
  paidAds: [],
  optionData: Object.values(newAccountValues.optionData()),
  playerHouseData: newAccountValues.playerHouseData(),
  houseObj: [],
  houseLayout: newAccountValues.houseLayout(),
  playerHouseVisits: [],
  visitedVillagers: [],
  greetedHouses: [],
  nextCall: 0,
});
