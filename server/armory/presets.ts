import { savePreset } from '../../protocol/messages/soloFight.ts';
import { ARENA, FLOOR_COUNT, GRAND_DUNGEON } from '../../rules/numbers.ts';
import { receive } from '../handlers.ts';
import type { Account } from '../state/account.ts';
import type { Character } from '../state/character.ts';

/** Everybody has two. */
const lastSetOf = ({ purchaseData }: Account): number => purchaseData.equipmentSets + 1;

/** By mode: runs alone, party fights, help against Dungeon Keepers. */
const presetsOf = ({ dungEquipPresets, multiEquipPresets }: Character) => [
  dungEquipPresets,
  multiEquipPresets,
  { floors: multiEquipPresets.helpFloors },
];

/** Which equipment set is worn where. */
export const presets = [
  receive(savePreset, ({ account, character }, { mode, place, set }) => {
    const kept: { floors: number[]; grandDungeon?: number; arena?: number } | undefined = presetsOf(character)[mode];
    if (!kept || set > lastSetOf(account)) return;
    if (place < FLOOR_COUNT) kept.floors[place] = set;
    if (place === GRAND_DUNGEON && kept.grandDungeon !== undefined) kept.grandDungeon = set;
    if (place === ARENA && kept.arena !== undefined) kept.arena = set;
  }),
];
