/*
 * Settles a finished arena fight for one player: rank points, counts of fights and wins, the
 * hero's record, tokens and loot, and returns what to show of it. A friendly fight returns before
 * any of that is written. Otherwise each call changes the character, so it must run once per
 * player and fight.
 */
import { arenaRank, rankChange } from '../../../rules/arena.ts';
import { Resource } from '../../../rules/enumerations.ts';
import { ARENA, type Milliseconds } from '../../../rules/numbers.ts';
import { BADGES_PER_FIGHTER } from '../../arena/season.ts';
import { huntTokens } from '../../events/tokenHunt.ts';
import { gainTitles } from '../../gains.ts';
import type { Asker } from '../../handlers.ts';
import type { Character } from '../../state/character.ts';
import { rewards as bounty } from '../balanceTable.ts';
import { experienceFrom } from '../experience.ts';
import { noLoot } from '../loot.ts';
import { payOut } from '../payOut.ts';
import { isPlayer, type PartyFight, type PlayerFighter, teamIn, teamOf } from './partyFight.ts';
import { nothingGained, type PlayersEnd, skippedTooMany } from './playersEnd.ts';

/** By how much the other team is ranked higher on average. */
const aheadOf = (fight: PartyFight, team: 0 | 1): number => {
  // A side without players averages 0, as dividing by at least 1 avoids NaN.
  const average = (side: 0 | 1) => {
    const points = teamIn(fight, side)
      .filter(isPlayer)
      .map(({ rankPoints }) => rankPoints);
    return points.reduce((sum, one) => sum + one, 0) / Math.max(1, points.length);
  };
  // With averages of 1000 here and 1200 over there this gives 200; it is negative when the own
  // team is ranked higher.
  return average(team === 0 ? 1 : 0) - average(team);
};

/** Counts travel in two bytes. */
const atMost = (count: number): number => Math.min(65_535, count);

/** Counts a fight for the hero who fought it. True when a badge is due. */
const countHero = (character: Character, hero: number, won: boolean): boolean => {
  const known = character.arenaHeroes.find((one) => one.hero === hero) ?? { hero, fights: 0, badges: 0 };
  const badge = won && known.badges < BADGES_PER_FIGHTER;
  const counted = { hero, fights: known.fights + 1, badges: known.badges + (badge ? 1 : 0) };
  // The old entry is dropped by identity. For a new hero the fallback isn't in the list, so
  // nothing is dropped and the entry is just added.
  character.arenaHeroes = [...character.arenaHeroes.filter((one) => one !== known), counted];
  return badge;
};

/** What the end of an arena fight brings to one player. `lastTurn` is how long that one plays, if there was one. */
export const settleArenaEnd = (
  asker: Asker,
  fight: PartyFight,
  fighter: PlayerFighter,
  winner: 0 | 1,
  lastTurn: Milliseconds = 0,
): PlayersEnd => {
  const { game, account, character } = asker;
  const { pvpRanking } = character;
  const idle = fighter.hasLeft || skippedTooMany(fighter);
  if (fight.friendly) {
    const { points, tier, tierPoints } = pvpRanking;
    const rank = { change: 0, points, tier, tierPoints };
    return { result: { skippedTooMany: idle, rewards: nothingGained(character), rank } };
  }
  const team = teamOf(fight.fighters.indexOf(fighter));
  const won = team === winner;
  const moved = rankChange(won, aheadOf(fight, team));
  // Those who left or skipped too much can lose points but not gain them: a change of 12 becomes
  // 0, one of -8 stays.
  const change = idle ? Math.min(0, moved) : moved;
  const points = pvpRanking.points + change;
  const rank = { points, ...arenaRank(points) };
  // The win counts even for an idle player of the winning team; points gained, tokens, badge and
  // loot are what idleness costs. At 65,535 the counts stop rising.
  character.pvpRanking = {
    ...rank,
    fights: atMost(pvpRanking.fights + 1),
    wins: atMost(pvpRanking.wins + (won ? 1 : 0)),
  };
  if (won) {
    character.arenaWins += 1;
    gainTitles(game, account, 'arenaWins', character.arenaWins);
  }
  if (!idle) huntTokens(asker, ARENA, 'party', lastTurn);
  // An idle player's fight still counts for the hero, but passing false for the win keeps the
  // badge back.
  const badge = countHero(character, fighter.hero, won && !idle);
  const { level } = character.basicData;
  const loot = {
    ...noLoot(),
    experience: Math.round(experienceFrom(level) * (won ? bounty.arenaWin : bounty.arenaDefeat)),
    resources: badge ? [{ resource: Resource.dragonBadge, count: 1 }] : [],
  };
  // payOut is called only for those who took part, so the loot worked out above goes unused for
  // the idle.
  return {
    result: {
      skippedTooMany: idle,
      rewards: idle ? nothingGained(character) : payOut(asker, loot),
      rank: { change, ...rank },
    },
  };
};
