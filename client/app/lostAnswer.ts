import { storeRefresh } from '../store/synchronisation.ts';
import { showNpcMessage } from './npcMessages.ts';
import { undelivered } from './speakers.ts';

/**
 * When an answer got lost, only the server knows whether it did what the player wanted. Fetches the values that tell, and
 * says that all went well if there is more than before. Nobody can ask for it again until that is known.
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
