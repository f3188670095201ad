/*
 * Carries an account's characters over into a new arena week and, when the season has changed too,
 * into a new season. The steps depend on their order: the season is paid from the old ranking,
 * kept heroes are chosen from the week's fights, recordWeek then files those fights and empties
 * the list, and only after that may beginSeason wipe the records. At the end, a picked hero who is
 * neither bought, in rotation nor kept is dismissed.
 */
import { fetchArenaRank, fetchParty } from '../../protocol/messages/refresh.ts';
import { arenaRank } from '../../rules/arena.ts';
import { weekOf } from '../calendar.ts';
import type { Game } from '../game.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import type { Account } from '../state/account.ts';
import type { Character } from '../state/character.ts';
import { dismissHero } from './heroes.ts';
import { FIGHTS_TO_KEEP, heroesInRotation, seasonAt } from './season.ts';
import { endSeason } from './seasonEnd.ts';

/** The last day that an account has seen, and the one that begins. */
interface Days {
  before: number;
  day: number;
}

/** Heroes who were lent and fought often stay for the next week. */
const keepHeroes = (character: Character, { before, day }: Days): void => {
  const lastWeek = weekOf(day) - 1;
  // Only somebody seen in the week just before can keep heroes. With a last visit in week 100 and
  // a return in week 102, lastWeek is 101, so the list is empty and earlier kept heroes go too.
  const lent = weekOf(before) === lastWeek ? [...heroesInRotation(lastWeek), ...character.keptHeroes] : [];
  character.lentBefore = lent;
  character.keptHeroes = character.arenaHeroes
    .filter(({ hero, fights }) => fights >= FIGHTS_TO_KEEP && lent.includes(hero))
    .map(({ hero }) => hero);
};

/** What the leaderboards still tell of a week that is over. */
const recordWeek = (character: Character, { before }: Days): void => {
  const { points, fights } = character.pvpRanking;
  // These are the season's running totals, not one week's share, while the fights per hero below
  // are added up week by week. The pause is filed as week -1.
  if (fights > 0) character.arenaWeeks.push({ week: seasonAt(before).week, points, fights });
  for (const { hero, fights } of character.arenaHeroes) {
    const known = character.seasonHeroes.find((one) => one.hero === hero);
    if (known) known.fights += fights;
    else character.seasonHeroes.push({ hero, fights });
  }
  character.arenaHeroes = [];
};

/** Half of the rank points is left for the next season. */
const beginSeason = (character: Character): void => {
  const points = Math.trunc(character.pvpRanking.points / 2);
  // 1501 points leave 750. With 0 fights, the character gets no pay for the new season until it
  // fights.
  character.pvpRanking = { points, fights: 0, wins: 0, ...arenaRank(points) };
  character.arenaWeeks = [];
  character.seasonHeroes = [];
};

export const beginArenaWeek = (game: Game, account: Account, days: Days): void => {
  const { season } = seasonAt(days.before);
  const isOver = season !== seasonAt(days.day).season;
  // Has to come before the loop, as beginSeason sets the fights to 0 and endSeason passes over
  // characters without any.
  if (isOver) endSeason(game, account, season);
  const inRotation = heroesInRotation(weekOf(days.day));
  for (const character of account.characters) {
    if (!character) continue;
    keepHeroes(character, days);
    recordWeek(character, days);
    if (isOver) beginSeason(character);
    const { hero } = character.heroPick;
    if (hero > 0 && ![...account.heroes, ...inRotation, ...character.keptHeroes].includes(hero)) {
      dismissHero(game, character);
      game.tellChanged(account, fetchParty.request.encode({}));
    }
  }
  if (isOver) {
    for (const request of [fetchArenaRank.request.encode({}), keyRequest('resourceData')]) {
      game.tellChanged(account, request);
    }
  }
};
