/*
 * Lets a fighter in the Grand Dungeon pay for a break that brings back HP and skill uses. The
 * checks come before any change, so a refusal costs nothing. Once a turn is played in the room,
 * `roomTurns` is above 0 and the chance has passed.
 */
import { pushAllyRested, RestStatus, TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import { FightMode, Resource } from '../../../rules/enumerations.ts';
import { recoveredByRest } from '../../../rules/fight/rest.ts';
import { holdsResources, payResources } from '../../../rules/gains.ts';
import type { Asker } from '../../handlers.ts';
import { grandDungeonParty } from '../balanceTable.ts';
import type { SkillUses } from '../skillUses.ts';
import { restPriceAt } from './dungeonResults.ts';
import { isPlayer, type PartyFight } from './partyFight.ts';
import type { Part } from './runningFights.ts';

/** Between a boss and the next fight. */
export const isAtCheckpoint = ({ mode, room, roomTurns }: PartyFight): boolean =>
  mode === FightMode.grandDungeon &&
  roomTurns === 0 &&
  room > 1 &&
  (room - 1) % grandDungeonParty.checkpointEvery === 0;

/**
 * Gives back one use of each skill: 2 becomes 1, and 0 stays 0.
 */
const usesAfterRest = (uses: SkillUses): SkillUses =>
  Object.fromEntries(Object.entries(uses).map(([skill, count]) => [skill, Math.max(0, count - 1)]));

/** Spends Challenge Tokens on a break. */
export const rest = ({ game, character }: Asker, { fight, number, own }: Part): RestStatus => {
  // Priced by the rooms already won, one fewer than the present number.
  const price = [{ resource: Resource.challengeToken, count: restPriceAt(fight.room - 1) }];
  if (!isAtCheckpoint(fight) || own.state.hp === 0) return RestStatus.refused;
  if (!holdsResources(character, price)) return RestStatus.noTokens;
  Object.assign(character, payResources(character, price));
  own.state = { ...own.state, hp: own.state.hp + recoveredByRest(own.state) };
  own.uses = usesAfterRest(own.uses);
  // The first `TEAM_SIZE` places are the adventurers' side.
  for (const ally of fight.fighters.slice(0, TEAM_SIZE)) {
    if (!isPlayer(ally) || ally === own || ally.hasLeft) continue;
    // The slot is that of whoever rested, and the HP is already the recovered one.
    game.pushTo(ally.player, pushAllyRested, { slot: number, hp: own.state.hp });
  }
  return RestStatus.rested;
};
