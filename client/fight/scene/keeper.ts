/*
 * Tells whether a shown fighter is a keeper, asking isKeeper about monsters only, since it goes by
 * id.
 */
import { FighterKind } from '../../../rules/enumerations.ts';
import { isKeeper } from '../monsterFighter.ts';
import type { ShownFighter } from '../playback/shownFighter.ts';

export const isKeeperShown = ({ fighter: { kind, id } }: ShownFighter): boolean =>
  kind === FighterKind.monster && isKeeper(id);
