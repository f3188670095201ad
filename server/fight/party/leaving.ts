import { FightOutcome, pushFightEnd } from '../../../protocol/messages/partyFight.ts';
import type { Game } from '../../game.ts';
import type { Asker } from '../../handlers.ts';
import { settleArenaEnd } from './arenaResults.ts';
import { loseDungeon } from './dungeonResults.ts';
import { goOn, isHere } from './fightClock.ts';
import { deadlineAt, packNews, turnByte } from './fightFrames.ts';
import { FIGHT_LOCK, lockQueues } from './locks.ts';
import { isInArena, isPlayer, type PartyFight, teamIn, teamOf } from './partyFight.ts';
import type { Part } from './runningFights.ts';
import { askerFor } from './settlePartyTurn.ts';

/**
 * In a dungeon nobody minds when the last one standing goes, or the last one who is there. A friendly match can be ended
 * at any time.
 */
const abandonsOthers = (game: Game, { fight, number, own }: Part): boolean => {
  if (fight.friendly) return false;
  const team = teamIn(fight, teamOf(number)).filter(isPlayer);
  const living = team.filter(({ state }) => state.hp > 0).length;
  return isInArena(fight) || (living >= 2 && team.some((ally) => ally !== own && isHere(game, ally)));
};

const noEffects = { entries: [], statuses: [] };
const noTurn = { frenzy: false, actions: [], before: noEffects, after: noEffects };

/** An arena fight whose one side has gone. Whoever misses the news gets it as a turn in which nothing happened. */
const endArenaFight = (game: Game, fight: PartyFight, winner: 0 | 1): void => {
  fight.over = true;
  fight.turn += 1;
  const turn = turnByte(fight);
  const outcome = winner === 0 ? FightOutcome.firstTeamWon : FightOutcome.secondTeamWon;
  for (const player of teamIn(fight, winner).filter(isPlayer)) {
    if (player.isVillager || player.hasLeft) continue;
    const asker = askerFor(game, player.player);
    if (!asker) continue;
    const end = settleArenaEnd(asker, fight, player, winner);
    const { mode } = fight;
    player.news = packNews(mode, { turn, deadline: deadlineAt(fight.deadline), outcome, block: noTurn, ...end });
    game.pushTo(player.player, pushFightEnd, { mode, turn, outcome, result: end.result });
  }
};

/** Somebody goes before the end. Once all live players of a side have gone, that side has lost. */
export const leave = (asker: Asker, part: Part): void => {
  const { game, character } = asker;
  const { fight, number, own } = part;
  const team = teamOf(number);
  if (abandonsOthers(game, part)) lockQueues(game, character, FIGHT_LOCK);
  // Whoever goes before the end has no share in what it brings.
  own.hasLeft = true;
  if (isInArena(fight)) settleArenaEnd(asker, fight, own, team === 0 ? 1 : 0);
  else loseDungeon(asker, own, fight);
  own.choice = null;
  own.news = null;
  const livesOn = teamIn(fight, team).some((ally) => isPlayer(ally) && !ally.isVillager && !ally.hasLeft);
  if (!livesOn && isInArena(fight)) endArenaFight(game, fight, team === 0 ? 1 : 0);
  else if (!livesOn) fight.over = true;
  goOn(game, fight);
};
