import type { FightResult } from '../../../protocol/messages/partyFight.ts';
import type { Rewards } from '../../../protocol/records.ts';
import type { Character } from '../../state/character.ts';
import type { PlayerFighter } from './partyFight.ts';

/** How a turn ended for one player, as far as the turn itself doesn't tell. */
export interface PlayersEnd {
  result?: FightResult;
  newRecord?: boolean;
  score?: number;
}

/** Too many for a share of the loot. One is forgiven, but not to those who fell without having done anything. */
export const skippedTooMany = ({ idle: { inRoom, chances }, state }: PlayerFighter): boolean =>
  inRoom * 2 >= chances && inRoom >= (state.hp === 0 && inRoom === chances ? 1 : 2);

export const nothingGained = ({ basicData: { level, levelProgress } }: Character): Rewards => ({
  level,
  levelProgress,
  experience: 0,
  coins: 0,
  resources: [],
  equipment: [],
});
