/*
 * Finds players by id or name and turns them into what others get to see. Characters and villagers
 * share one type and mostly the same fields, so callers needn't tell them apart; where they
 * differ, a field that only villagers have decides. Lookups try the accounts first and the
 * villagers after them. The display row and the profile are built anew from the player's current
 * data at each call.
 */
import { catalogues } from '../../content/catalogues.ts';
import type { AnswerOf } from '../../protocol/exchange.ts';
import type { fetchProfile } from '../../protocol/messages/players.ts';
import type { DisplayRow } from '../../protocol/records.ts';
import { arenaSubRank } from '../../rules/arena.ts';
import { completedFinalPath } from '../../rules/mastery/points.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import { arenaRankOf } from '../arena/standing.ts';
import type { Game } from '../game.ts';
import { nameKey } from '../state/accounts.ts';
import type { Character } from '../state/character.ts';
import { type Villager, villagerAmong } from './villagers.ts';

type Profile = NonNullable<AnswerOf<typeof fetchProfile>['profile']>;

/** Anybody with a player id: a character of an account, or a villager. */
export type Player = Character | Villager;

export const villagerOf = ({ villagers }: Game, player: number): Villager | undefined =>
  villagerAmong(villagers, player);

/** To read what others see of somebody. `game.characterOf` is for changes. */
export const playerOf = (game: Game, player: number): Player | undefined =>
  game.lookAt(player) ?? villagerOf(game, player);

export const everybody = (game: Game): Player[] => [
  ...[...game.accounts.values()].flatMap(({ characters }) => characters.filter((character) => character !== null)),
  ...game.villagers,
];

/** By the exact name, but for capitals. */
export const playerNamed = (game: Game, name: string): Player | undefined => {
  // The accounts find a whole account by the key of a name. The character must then be picked out
  // of its slots, some of which may be null.
  const account = game.accounts.find('name', nameKey(name));
  const isNamed = (player: Player | null) => player && nameKey(player.basicData.name) === nameKey(name);
  return account?.characters.find(isNamed) ?? game.villagers.find(isNamed);
};

/** Whether somebody has that name already. A character that is about to take it may have it. */
export const isNameTaken = (game: Game, name: string, by?: Character): boolean => {
  const namesake = playerNamed(game, name);
  // Without a namesake the accounts still have a say, as they may hold a name that no character
  // bears.
  return namesake ? namesake !== by : game.accounts.isTaken('name', nameKey(name));
};

/**
 * Stands in for ids that belong to nobody, so that a list of rows keeps its length and order.
 */
const nobody: DisplayRow = { name: '', skin: 1, colour: 0, level: 1, finalPath: 0, rankingFlare: 0, profileFlare: 0 };

/** How others see a player. */
export const displayRowOf = (player: Player | undefined): DisplayRow => {
  if (!player) return nobody;
  const { name, skin, colour, level, rankingFlare, profileFlare } = player.basicData;
  const finalPath = completedFinalPath(player.masteryData);
  return { name, skin, colour, level, finalPath, rankingFlare, profileFlare };
};

/**
 * Rounded down, so 199 of 200 gives 99 and only a complete collection shows 100. An empty whole
 * gives 0 instead of a division by zero.
 */
const percent = (part: number, whole: number): number => (whole > 0 ? Math.floor((100 * part) / whole) : 0);

const collectedBy = ({ equipData, bestiaryData }: Character): Villager['collected'] => {
  // Gathers the positions in the catalogue, not the entries, because equipData is read by the same
  // numbers. Hidden pieces count neither as found nor as missing.
  const pieces = catalogues.equipment.flatMap(({ hidden }, item) => (hidden ? [] : [item]));
  const monsters = catalogues.monsters.flatMap(({ capturable }, monster) => (capturable ? [monster] : []));
  return {
    equipment: percent(pieces.filter((item) => equipData[item]!.shownLevel > 0).length, pieces.length),
    bestiary: percent(monsters.filter((monster) => bestiaryData[monster]!.captured).length, monsters.length),
  };
};

/** What is on a player's profile card, seen by somebody who may have blocked them. */
export const profileOf = (player: Player, now: Milliseconds, blocked: boolean): Profile => {
  const { basicData, masteryData } = player;
  const pvpRanking = arenaRankOf(player, now);
  // Villagers carry their percentages ready-made; for a character they are counted afresh from its
  // collections.
  const { equipment, bestiary } = 'collected' in player ? player.collected : collectedBy(player);
  // Only calendar years in UTC are compared below: somebody who began in December has one year in
  // January. The lower limit of 0 covers a first day that lies ahead of the clock.
  const firstPlayed = new Date(player.firstPlayed);
  // Goes into the tens of the rank, with the tier in the ones: 45 tier points give division 2,
  // which with tier 2 makes rank 22.
  const division = arenaSubRank(pvpRanking.tierPoints) - 1;
  return {
    profileFlare: basicData.profileFlare,
    title: basicData.title,
    years: Math.max(0, new Date(now).getUTCFullYear() - firstPlayed.getUTCFullYear()),
    month: firstPlayed.getUTCMonth() + 1,
    equipmentPercent: equipment,
    bestiaryPercent: bestiary,
    rankPoints: pvpRanking.points,
    fights: pvpRanking.fights,
    rank: pvpRanking.tier + 10 * division,
    record: 0,
    mastery: masteryData.flatMap((points, entry) => (points > 0 ? [{ entry, points }] : [])),
    blocked,
    badge: basicData.communityBadge,
  };
};
