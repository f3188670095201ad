import { hpFlares, profileFlares, rankingFlares } from '../content/flares.ts';
import { titles } from '../content/titles.ts';
import { fetchOwned, OwnedSort } from '../protocol/messages/refresh.ts';
import { floorLevelGates } from '../rules/dungeons.ts';
import { gainShards } from '../rules/gains.ts';
import { LAST_LEVEL } from '../rules/levels.ts';
import type { Game } from './game.ts';
import type { Asker } from './handlers.ts';
import type { Account } from './state/account.ts';
import type { Character } from './state/character.ts';

type TitleReason = (typeof titles)[number]['reason'];

/** Gives titles by their numbers. Those that the player has already make no stir. */
export const addTitles = (game: Game, account: Account, earned: readonly number[]): void => {
  const added = earned.filter((number) => !account.titles.includes(number));
  if (added.length === 0) return;
  account.titles.push(...added);
  game.tellChanged(account, fetchOwned.request.encode({ sort: OwnedSort.titles }));
};

/** Gives the titles for something of which the player has done so much. */
export const gainTitles = (game: Game, account: Account, reason: TitleReason, amount: number): void => {
  const earned = titles.filter((title) => title.reason === reason && title.amount <= amount);
  addTitles(
    game,
    account,
    earned.map(({ number }) => number),
  );
};

/** Gives the titles for owning so many pieces of equipment. */
export const countPieces = ({ game, account, character }: Asker): void => {
  const owned = character.equipData.filter(({ shownLevel }) => shownLevel > 0);
  gainTitles(game, account, 'pieces', owned.length);
};

const flareKeys = [
  ['flaresHP', hpFlares],
  ['flaresProfile', profileFlares],
  ['flaresRanking', rankingFlares],
] as const;

/** Raises a character's level, with everything that comes with the levels on the way. */
export const reachLevel = (game: Game, account: Account, character: Character, level: number): void => {
  const { basicData } = character;
  const passes = (gate: number) => basicData.level < gate && gate <= level;
  for (const [key, flares] of flareKeys) {
    const earned = flares.filter(({ from, minLevel }) => from === 'level' && minLevel <= level);
    account[key] = [...new Set([...account[key], ...earned.map(({ number }) => number)])];
  }
  character.minigameFree.attempts += floorLevelGates.filter(passes).length;
  if (passes(LAST_LEVEL)) Object.assign(account, gainShards(account, character === account.characters[0] ? 100 : 50));
  basicData.level = level;
  gainTitles(game, account, 'level', level);
};
