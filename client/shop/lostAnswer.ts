import { showNpcMessage } from '../app/npcMessages.ts';
import { undelivered } from '../app/speakers.ts';
import { storeRefresh } from '../store/synchronisation.ts';

/**
 * When the answer to a purchase got lost, only the server knows whether it took place. Fetches the values that tell, and
 * says that all went well if there is more than before. Nobody can buy again until that is known.
 */
export const lookWhetherItCame = async (
  keys: readonly Parameters<typeof storeRefresh>[0][],
  count: () => number,
  tellSuccess: () => unknown,
): Promise<void> => {
  const before = count();
  await Promise.all(keys.map((key) => storeRefresh(key)));
  if (count() > before) await tellSuccess();
  else showNpcMessage(undelivered());
};
