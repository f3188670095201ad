import { pushEventToken, TokenOutcome } from '../../protocol/messages/notices.ts';
import { fetchMastery, fetchOwned, fetchParty, type OwnedSort } from '../../protocol/messages/refresh.ts';
import { gainCoins, gainLinkedShards, gainPiece, gainResources } from '../../rules/gains.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { ARENA, GRAND_DUNGEON, MINUTE, type Place } from '../../rules/numbers.ts';
import { learnOf } from '../../rules/runs.ts';
import { type Forcible, forcible } from '../chance.ts';
import { eventAt, gainEventTokens } from '../events/seasonalEvent.ts';
import { startPartyFight } from '../fight/party/startPartyFight.ts';
import { reachLevel } from '../gains.ts';
import type { Game } from '../game.ts';
import { notify } from '../notices/notifications.ts';
import { setBlocked, setMaintenance, tellNotice } from '../operator/orders.ts';
import { everybody } from '../players/players.ts';
import { keep } from '../playerValues.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import { type Account, collectionKeys, type Notification } from '../state/account.ts';
import type { Character } from '../state/character.ts';

/** Whom it concerns: a player id, or how the name begins. Without one, everybody who is connected. */
interface Concerned {
  player?: number | string;
}

/** What a test may ask for, each by its name and any number together. They happen in the order in which they stand. */
export interface TestControls {
  /** Forward, by that much or to a date such as "2027-10-20". Clients learn the time when they connect again. */
  moveClock?: { days?: number; hours?: number; minutes?: number; seconds?: number; to?: string };
  /** How things turn out the next time that chance decides them. */
  force?: Partial<Record<Forcible, number | boolean>>;
  /** The next frame to a player that begins with these bytes gets lost, or the connection ends in its place. */
  lose?: { frame: number[]; cut?: boolean };
  maintenance?: boolean;
  leastBuild?: number;
  /** Whether newcomers have tutorials turned on, as usual. */
  tutorials?: boolean;
  block?: Concerned & { blocked: boolean };
  give?: Concerned & {
    level?: number;
    coins?: number;
    shards?: number;
    /** Shards that can be given away. */
    unlinkedShards?: number;
    /** Mastery Reset potions. */
    masteryResets?: number;
    /** Mastery points by entry. */
    points?: Record<number, number>;
    resources?: Record<number, number>;
    /** Shown levels, 1 to 5, by item. */
    equipment?: Record<number, number>;
    /** Monsters that the player has captured. */
    captured?: number[];
    /** Numbers of skins, heroes and so on, by collection. */
    owned?: Partial<Record<OwnedSort, number[]>>;
    /** The arena hero that the player has picked. */
    heroPick?: { hero: number; skin: number };
  };
  notice?: Concerned & { notice: number; minutes: number };
  notification?: Concerned & Pick<Notification, 'title' | 'text'> & Partial<Notification>;
  eventToken?: Concerned & { count: number };
  /**
   * A fight of several players at once: a place from 0 to 7, 50 for the arena or 100 for the Grand Dungeon, and the names
   * of each team. "*" is any villager of fitting level.
   */
  partyFight?: { place: number; teams: string[][]; friendly?: boolean };
}

const concerned = ({ accounts, online }: Game, { player }: Concerned): Account[] => {
  if (player === undefined) return [...online.keys()].map(accounts.change);
  const isMeant = (character: Character | null) =>
    typeof player === 'number' ? character?.player === player : character?.basicData.name.startsWith(player);
  const found = [...accounts.values()].filter(({ characters }) => characters.some(isMeant)).map(accounts.change);
  if (found.length === 0) throw new Error(`Nobody is called ${player}`);
  return found;
};

const numbered = (values: Record<number, number> = {}): [number, number][] =>
  Object.entries(values).map(([number, value]) => [Number(number), value]);

const give = (game: Game, account: Account, gift: NonNullable<TestControls['give']>): void => {
  const character = account.characters[account.slot]!;
  if (gift.level) {
    reachLevel(game, account, character, gift.level);
    character.completedFloors = Math.max(character.completedFloors, floorsForLevel(gift.level) - 1);
  }
  const owner = { account, character };
  const resources = numbered(gift.resources).map(([resource, count]) => ({ resource, count }));
  keep(owner, { ...gainCoins(character, gift.coins ?? 0), ...gainResources(character, resources) });
  for (const [item, level] of numbered(gift.equipment)) keep(owner, gainPiece(character, { item, level: level - 1 }));
  keep(owner, gainLinkedShards(account, gift.shards ?? 0));
  account.purchaseData.unlinkedShards += gift.unlinkedShards ?? 0;
  account.purchaseData.masteryResets += gift.masteryResets ?? 0;
  for (const monster of gift.captured ?? []) keep(owner, learnOf(character, monster, { seen: 20, captured: true }));
  for (const [entry, points] of numbered(gift.points)) character.masteryData[entry] = points;
  character.heroPick = gift.heroPick ?? character.heroPick;
  for (const [sort, numbers] of Object.entries(gift.owned ?? {})) {
    const key = collectionKeys[Number(sort) as OwnedSort];
    account[key] = [...new Set([...account[key], ...numbers])];
  }
  const changed = ['basicData', 'purchaseData', 'resourceData', 'equipData', 'bestiaryData', 'minigameFree'] as const;
  for (const key of changed) game.tellChanged(account, keyRequest(key));
  for (const { request } of [fetchMastery, fetchParty]) game.tellChanged(account, request.encode({}));
  for (const sort of Object.keys(collectionKeys)) {
    game.tellChanged(account, fetchOwned.request.encode({ sort: Number(sort) as OwnedSort }));
  }
};

const fightersNamed = (game: Game, place: Place, teams: string[][]): number[][] => {
  const gate = place === ARENA ? 20 : place === GRAND_DUNGEON ? 80 : place * 10;
  const spare = game.villagers.filter(({ basicData: { level } }) => level >= gate + 5 && level < gate + 15);
  return teams.map((team) =>
    team.map((name) => {
      const player =
        name === '*' ? spare.shift() : everybody(game).find(({ basicData }) => basicData.name.startsWith(name));
      if (!player) throw new Error(`Nobody is called ${name}`);
      return player.player;
    }),
  );
};

const controls: { [C in keyof Required<TestControls>]: (game: Game, wanted: Required<TestControls>[C]) => void } = {
  moveClock: ({ clock }, { days = 0, hours = 0, minutes = 0, seconds = 0, to }) => {
    if (to) clock.move(Date.parse(to) - clock.now());
    clock.move(((days * 24 + hours) * 60 + minutes) * MINUTE + seconds * 1000);
  },
  force: ({ chance }, results) => {
    for (const [name, value] of Object.entries(results)) {
      if (typeof value !== forcible[name as Forcible]) {
        throw new Error(`These can be forced: ${JSON.stringify(forcible)}`);
      }
      chance.force(name as Forcible, value as never);
    }
  },
  lose: ({ lostFrames }, { frame, cut = false }) => lostFrames.lose({ start: frame, cut }),
  maintenance: setMaintenance,
  leastBuild: (game, build) => {
    game.minBuild = build;
  },
  tutorials: (game, on) => {
    game.explainsItself = on;
  },
  block: (game, { blocked, ...whom }) => {
    for (const account of concerned(game, whom)) setBlocked(game, account, blocked);
  },
  give: (game, gift) => {
    for (const account of concerned(game, gift)) give(game, account, gift);
  },
  notice: (game, { notice, minutes, ...whom }) => {
    for (const account of concerned(game, whom)) tellNotice(game, account, { notice, minutes });
  },
  notification: (game, { player, ...content }) => {
    for (const account of concerned(game, { player })) notify(game, account, content);
  },
  eventToken: (game, { count, ...whom }) => {
    for (const account of concerned(game, whom)) {
      const { found, total } = gainEventTokens(account, game.clock.now(), count);
      const outcome = found > 0 ? TokenOutcome.found : TokenOutcome.atLimit;
      const event = eventAt(game.clock.now())?.event ?? 0;
      game.online.get(account)?.connection.push(pushEventToken, { event, outcome, found, total });
    }
  },
  partyFight: (game, { place, teams, friendly = false }) => {
    startPartyFight(game, { place, friendly, teams: fightersNamed(game, place, teams) });
  },
};

/** Does what a test asks for. Throws with what is wrong about it. */
export const control = (game: Game, wanted: TestControls): void => {
  for (const [name, values] of Object.entries(wanted)) {
    const act = controls[name as keyof TestControls] as ((game: Game, values: unknown) => void) | undefined;
    if (!act) throw new Error(`There are only these controls: ${Object.keys(controls).join(', ')}`);
    act(game, values);
  }
};
