import { arenaTierNames } from '../../rules/arena.ts';
import { Resource } from '../../rules/enumerations.ts';
import { gainResources, heldOf } from '../../rules/gains.ts';
import type { Game } from '../game.ts';
import { notify } from '../notices/notifications.ts';
import type { Player } from '../players/players.ts';
import { arenaOrder } from '../rankings/boards.ts';
import { Ranking } from '../rankings/ranking.ts';
import type { Account } from '../state/account.ts';
import type { Character } from '../state/character.ts';
import { SEASON_WEEKS, seasonAt } from './season.ts';
import { villagerRank } from './standing.ts';

/** Dragon Badges by tier. The best players get them twice. */
const badgesForTier = [4, 8, 12, 18, 25, 35];
const BEST = 100;

/**
 * The best players of a season that is over. They are looked for when the first account leaves it, while all others are as
 * they were in the end.
 */
const bestOf = (game: Game, season: number, leaving: Account): number[] => {
  const known = game.state.arenaSeasons.find((one) => one.season === season);
  if (known) return known.best;
  const accounts = [...game.accounts.values()];
  const characters = accounts
    .filter((account) => account === leaving || seasonAt(account.day).season === season)
    .flatMap((account) => account.characters.filter((character) => character !== null));
  const row = ({ player }: Player, { points, fights }: { points: number; fights: number }) =>
    fights > 0 ? [{ player, rankPoints: points, played: fights }] : [];
  const rows = [
    ...characters.flatMap((character) => row(character, character.pvpRanking)),
    ...game.villagers.flatMap((one) => row(one, villagerRank(one, { season, week: SEASON_WEEKS - 1 }))),
  ];
  const best = new Ranking(arenaOrder, rows).part(0, BEST).map(({ player }) => player);
  game.state.arenaSeasons.push({ season, best });
  return best;
};

/** Pays a character for a season and lets the next one begin. */
const payFor = (game: Game, account: Account, character: Character, season: number, isBest: boolean): void => {
  const { tier } = character.pvpRanking;
  const before = heldOf(character, Resource.dragonBadge);
  const count = badgesForTier[tier]! * (isBest ? 2 : 1);
  Object.assign(character, gainResources(character, [{ resource: Resource.dragonBadge, count }]));
  const gained = heldOf(character, Resource.dragonBadge) - before;
  const place = isBest ? ` and among the best ${BEST} of all` : '';
  const room = gained < count ? ' More than that you could not carry.' : '';
  notify(game, account, {
    title: `Arena Season ${season}`,
    text: `The season is over! ${character.basicData.name} finished it in ${arenaTierNames[tier]}${place}.\n\nYou received ${gained} Dragon Badges.${room}`,
    sprite: `resources/${Resource.dragonBadge}.png`,
  });
};

/** Ends the season in which an account played last. */
export const endSeason = (game: Game, account: Account, season: number): void => {
  const ranked = account.characters.filter((character) => character && character.pvpRanking.fights > 0);
  const best = bestOf(game, season, account);
  for (const character of ranked) payFor(game, account, character!, season, best.includes(character!.player));
};
