/*
 * Encodes armory requests and compares them with literal bytes; nothing is decoded here. Each
 * frame begins with its message number, and item 258 goes out as 2, 1, low byte first.
 */
import { expect, it } from 'vitest';
import { clearSet, craftItem, equipItem, renameSet, savePreset, upgradeItem } from './armory.ts';

// Frames are encoded while this table is built, so an encoder that throws stops the whole file and
// not one row. Level 2 is the present one counted from 0, hence "to the fourth".
it.each([
  ['item 258 crafted', craftItem.request.encode({ item: 258 }), [53, 2, 1]],
  ['item 258 brought to the fourth level', upgradeItem.request.encode({ item: 258, level: 2 }), [54, 2, 1, 2]],
  ['item 258 worn', equipItem.request.encode({ set: 3, item: 258, levelOrSlot: 4 }), [27, 3, 2, 1, 4]],
  ['a set renamed', renameSet.request.encode({ set: 3, label: 'Ana' }), [59, 3, 3, 65, 110, 97]],
  ['a set cleared', clearSet.request.encode({ set: 3 }), [123, 3]],
  ['set 3 for helpers on the first floor', savePreset.encode({ mode: 2, place: 0, set: 3 }), [24, 2, 0, 3]],
])('%s', (_, frame, bytes) => {
  expect([...frame]).toEqual(bytes);
});
