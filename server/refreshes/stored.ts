/*
 * Answers a client's requests for data that the account or its character already holds, mostly by
 * handing the state over as it is. Empty character slots and monsters without a record get shared
 * default values instead. Portal charges first go through rechargePortals, so that they are right
 * for the moment of asking. Saving options is the one handler here that assigns to the account
 * itself.
 */
import { fetchCharacters, fetchSlotData, SlotDataSort, saveOptions } from '../../protocol/messages/accounts.ts';
import { fetchMonsterCounts } from '../../protocol/messages/bestiary.ts';
import { fetchHouse, fetchMastery, fetchMeals, fetchOptions, fetchRecipes } from '../../protocol/messages/refresh.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { dayOf, startOfDay } from '../calendar.ts';
import { answer, atNewDay, receive } from '../handlers.ts';
import { rechargePortals } from './portals.ts';

const noCharges = { at: 0, floors: Array<number>(8).fill(0), grandDungeon: 0 };
const noCounts = { seen: 0, killed: 0, captured: false };
const noPoints = newCharacterValues.masteryData();

/** What the client keeps a copy of and fetches as it is. */
export const stored = [
  answer(fetchCharacters, ({ account }) => ({
    slots: account.characters.map((character, slot) =>
      character ? { slot, player: character.player, character: character.basicData } : { slot, player: 0 },
    ),
  })),

  answer(fetchSlotData, ({ game, account }, { sort, slot }) => {
    const character = account.characters[slot];
    // Mastery returns before the clock is read, so asking for it never recharges portals.
    if (sort === SlotDataSort.mastery) return { sort, slot, points: character?.masteryData ?? noPoints };
    const now = game.clock.now();
    const { floors, grandDungeon } = character ? rechargePortals(character, now) : noCharges;
    // The day's start is in milliseconds and goes out in seconds. It comes from the same reading
    // of the clock as the charges.
    return { sort, slot, dayStart: startOfDay(dayOf(now)) / 1000, charges: floors, grandDungeonCharges: grandDungeon };
  }),
  atNewDay([fetchSlotData.request.encode({ sort: SlotDataSort.charges, slot: 0 })]),

  answer(fetchMastery, ({ character }) => ({ points: character.masteryData })),
  answer(fetchMeals, ({ character }) => ({ meals: character.meals })),
  answer(fetchRecipes, ({ character }) => ({ discovered: character.recipeData.slice(1) })),

  answer(fetchMonsterCounts, ({ character }, { monster }) => character.bestiaryData[monster] ?? noCounts),

  answer(fetchHouse, ({ account }) => account.playerHouseData),

  answer(fetchOptions, ({ account }) => ({ options: account.optionData })),
  receive(saveOptions, ({ account }, { options }) => {
    // Mapping over the stored options keeps their number: places left out keep their value, and
    // surplus ones are dropped. Stored [1, 2, 3] with [0] sent becomes [0, 2, 3], since ?? lets a
    // 0 through.
    account.optionData = account.optionData.map((option, place) => options[place] ?? option);
  }),
];
