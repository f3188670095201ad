/*
 * Counts the owned and the fully levelled pieces on the floors open at the player's level, and
 * leaves the drawing to a shared view.
 */
import { observer } from 'mobx-react-lite';
import { LAST_PIECE_LEVEL } from '../../rules/armory/forging.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { equipmentAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { CollectionCounts } from '../views/CollectionCounts.tsx';
import { allPieces } from './pieces.ts';

/** How much of the open floors' equipment the player has. */
export const EquipmentCounts = observer(() => {
  const open = floorsForLevel(currentLevel());
  const pieces = allPieces().filter((item) => equipmentAt(item).floor <= open);
  // A piece without a record gets level 0, so it adds to the total but to neither count. A maxed
  // piece is in both.
  const levels = pieces.map((item) => dataStore.read('equipData')[item]?.shownLevel ?? 0);
  const total = pieces.length;
  return (
    <CollectionCounts
      icon="icons/6.png"
      silver={{ name: 'Owned', count: levels.filter((level) => level > 0).length, total }}
      gold={{ name: 'Maxed', count: levels.filter((level) => level === LAST_PIECE_LEVEL).length, total }}
    />
  );
});
