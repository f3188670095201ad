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

/** Too many for a share of the loot. */
export const skippedTooMany = ({ idle }: PlayerFighter, turns: number): boolean =>
  idle.inRoom >= 2 && idle.inRoom * 2 >= turns;

export const nothingGained = ({ basicData: { level, levelProgress } }: Character): Rewards => ({
  level,
  levelProgress,
  experience: 0,
  coins: 0,
  resources: [],
  equipment: [],
});
