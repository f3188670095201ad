import { fetchCharacters } from '../../protocol/messages/accounts.ts';
import { serverRequest } from '../net/request.ts';
import { dataStore, type SlotValue } from './dataStore.ts';
import { isSlot } from './keys.ts';

const isOther = (known: number, player: number): boolean => known !== 0 && known !== player;

/** Fetches who stands in each of the account's character slots. */
export const fetchCharacterList = async ({ show = true } = {}): Promise<boolean> => {
  const answer = await serverRequest(fetchCharacters, {}, { show });
  if (!answer) return false;
  const mainId = answer.slots.find(({ slot }) => slot === 0)?.player ?? 0;
  // Nothing of a character who left may show on the one who came.
  const left = answer.slots.filter(
    ({ slot, player }) => isSlot(slot) && isOther(dataStore.playerIdOfSlot(slot), player),
  );
  for (const { slot } of left) await dataStore.clearSlot(slot);
  await dataStore.setInSlots(
    answer.slots
      .filter(({ slot }) => isSlot(slot))
      .flatMap(({ slot, player, character }): SlotValue[] => [
        { slot, key: 'playerID', value: { mainId, ownId: player } },
        { slot, key: 'basicData', value: character },
      ]),
  );
  return true;
};
