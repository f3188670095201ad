/*
 * Answers what the slots of an account hold, and the mastery points or portal charges of one slot.
 * Empty slots get an answer too: player 0 in the list, and shared default values in place of a
 * character's own.
 */
import { fetchCharacters, fetchSlotData, SlotDataSort } from '../../protocol/messages/accounts.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { dayOf, startOfDay } from '../calendar.ts';
import { rechargePortals } from '../dungeon/portals.ts';
import { answer, atNewDay } from '../handlers.ts';

const noCharges = { at: 0, floors: Array<number>(8).fill(0), grandDungeon: 0 };
const noPoints = newCharacterValues.masteryData();

/** Who stands in the slots of an account, and what is known of them while another one plays. */
export const slots = [
  answer(fetchCharacters, ({ account }) => ({
    slots: account.characters.map((character, slot) =>
      character ? { slot, player: character.player, character: character.basicData } : { slot, player: 0 },
    ),
  })),

  answer(fetchSlotData, ({ game, account }, { sort, slot }) => {
    // Undefined for an empty slot or one beyond the list. Both then get the defaults.
    const character = account.characters[slot];
    if (sort === SlotDataSort.mastery) return { sort, slot, points: character?.masteryData ?? noPoints };
    const now = game.clock.now();
    const { floors, grandDungeon } = character ? rechargePortals(character, now) : noCharges;
    // The clock counts milliseconds, the message seconds: 86,400,000 is sent as 86,400.
    return { sort, slot, dayStart: startOfDay(dayOf(now)) / 1000, charges: floors, grandDungeonCharges: grandDungeon };
  }),

  atNewDay([fetchSlotData.request.encode({ sort: SlotDataSort.charges, slot: 0 })]),
];
