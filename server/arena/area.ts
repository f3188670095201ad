/*
 * Answers requests about the arena: the week and its heroes, a player's rank, the choice of a hero
 * and the trade of badges for skins. The rules decide on a copy of the situation passed to them
 * and give back a status or a result, which is then stored here. When a day begins, the handler at
 * the end also starts a new arena week if one is due.
 */
import { catalogues } from '../../content/catalogues.ts';
import { PickStatus, pickHero } from '../../protocol/messages/arena.ts';
import { fetchArenaRank, fetchArenaWeek } from '../../protocol/messages/refresh.ts';
import { tradeBadges } from '../../protocol/messages/shop.ts';
import { withHero } from '../../rules/arena.ts';
import { ARENA } from '../../rules/numbers.ts';
import { tradeForSkin } from '../../rules/shop/badges.ts';
import { dayOf, dayOfWeek, weekOf } from '../calendar.ts';
import { answer, atNewDay } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';
import { shopItemsAt } from '../shop/sales.ts';
import { sendToArena } from './heroes.ts';
import { BADGES_PER_FIGHTER, FIGHTS_TO_KEEP, heroesInRotation, lentHeroes, PAUSE, seasonAt } from './season.ts';
import { beginArenaWeek } from './weeks.ts';

export const arena = [
  answer(fetchArenaWeek, ({ game, character }) => {
    const day = dayOf(game.clock.now());
    const { season, week } = seasonAt(day);
    return {
      ...(week === PAUSE ? { season: 0, week: 0 } : { season, week }),
      day: dayOfWeek(day),
      fightsToKeep: FIGHTS_TO_KEEP,
      badgesPerFighter: BADGES_PER_FIGHTER,
      inRotation: heroesInRotation(weekOf(day)),
      kept: character.keptHeroes,
      heroes: character.arenaHeroes,
    };
  }),

  answer(fetchArenaRank, ({ character }) => character.pvpRanking),

  answer(pickHero, (asker, wish) => {
    const { game, character } = asker;
    // The hero is fixed while the player queues for the arena.
    if (game.standings.isQueuedAt(character.player, ARENA)) return { status: PickStatus.refused };
    const lent = lentHeroes(character, game.clock.now());
    const { heroes, skins: skinTable } = catalogues;
    const pick = withHero(valuesOf(asker), wish, { lent, row: heroes[wish.hero], skinTable });
    // `withHero` gives a number when it refuses, and that number is the status to send. Anything
    // else is the pick itself.
    if (typeof pick === 'number') return { status: pick };
    sendToArena(game, character, pick);
    return { status: PickStatus.stored };
  }),

  answer(tradeBadges, (asker, { item }) => ({
    status: keep(asker, tradeForSkin(valuesOf(asker), shopItemsAt(asker.game.clock.now())[item])),
  })),

  atNewDay([fetchArenaWeek.request.encode({})], (account, { game, before, day }) => {
    // Compares whole weeks, not weekdays, so an account that was away over the turn of a week
    // still gets its new one.
    if (weekOf(before) !== weekOf(day)) beginArenaWeek(game, account, { before, day });
  }),
];
