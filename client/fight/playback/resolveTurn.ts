import type { TurnBlock } from '../../../protocol/records.ts';
import { type ResolvedTurn, scriptTurn } from '../../../rules/fight/playback/scriptTurn.ts';
import { catalogues, skillAt } from '../../catalogue/tables.ts';
import { type Cast, namesOf, statesOf } from './cast.ts';

/** What a turn does to stored fighters and how it looks. */
export const resolveTurn = (turn: TurnBlock, cast: Cast, options?: { brief: boolean }): ResolvedTurn =>
  scriptTurn(turn, statesOf(cast), namesOf(cast), { skillAt, statusEffects: catalogues.statusEffects }, options);
