/*
 * Answers requests about equipment: forging pieces, wearing them, and naming or clearing sets. For
 * a change, a rule works out the outcome from the asker's values, and keep turns it into the
 * status that is sent back. The two fetches at the end read straight from the character.
 */
import { catalogues } from '../../content/catalogues.ts';
import {
  clearSet,
  craftItem,
  equipItem,
  ForgeStatus,
  renameSet,
  savePreset,
  upgradeItem,
} from '../../protocol/messages/armory.ts';
import { fetchEquipmentSets, fetchSetLabels } from '../../protocol/messages/refresh.ts';
import { forge } from '../../rules/armory/forging.ts';
import { clearedSet, labelSet, takeOff, wear, withPreset } from '../../rules/equipmentSets.ts';
import { countPieces } from '../gains.ts';
import { type Asker, answer, receive } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';

/**
 * `shownLevel` is the level that the piece is to have afterwards: 0 for a new one, 1 when a piece
 * of level 0 is upgraded. Numbers without a catalogue row are refused before the forge is asked,
 * and only a success is counted.
 */
const make = (asker: Asker, item: number, shownLevel: number): { status: ForgeStatus } => {
  const piece = catalogues.equipment[item];
  const status = piece ? keep(asker, forge(valuesOf(asker), { item, shownLevel }, piece)) : ForgeStatus.refused;
  if (status === ForgeStatus.done) countPieces(asker);
  return { status };
};

/** Equipment: what the smith makes, and what is worn where. */
export const armory = [
  answer(craftItem, (asker, { item }) => make(asker, item, 0)),
  answer(upgradeItem, (asker, { item, level }) => make(asker, item, level + 1)),

  answer(equipItem, (asker, { set, item, levelOrSlot }) => {
    const values = valuesOf(asker);
    // The meaning of `levelOrSlot` hangs on the item: with item 0 it names the slot to empty,
    // otherwise the level of the piece to wear.
    const outcome =
      item === 0
        ? takeOff(values, { set, slotKind: levelOrSlot })
        : wear(values, { set, item, level: levelOrSlot }, catalogues.equipment);
    return { status: keep(asker, outcome) };
  }),
  answer(renameSet, (asker, wish) => ({ status: keep(asker, labelSet(valuesOf(asker), wish)) })),
  answer(clearSet, (asker, wish) => ({ status: keep(asker, clearedSet(valuesOf(asker), wish)) })),
  receive(savePreset, (asker, choice) => {
    keep(asker, withPreset(valuesOf(asker), choice));
  }),

  answer(fetchEquipmentSets, ({ character }) => ({ sets: character.dungEquipSet })),
  answer(fetchSetLabels, ({ character }) => ({ labels: character.eqSL })),
];
