import { ChestStatus } from '../../protocol/messages/shop.ts';
import { gainLinkedShards } from '../gains.ts';
import type { PlayerValues } from '../values.ts';

type Values = Pick<PlayerValues, 'purchaseData' | 'skins'>;

const without = (chests: readonly number[], item: number): number[] => chests.toSpliced(chests.indexOf(item), 1);

/** Opens a chest that was bought, with the skin that is in it. */
export const takeFromChest = (values: Values, item: number, skin: number): Values | ChestStatus => {
  const { purchaseData, skins } = values;
  if (!purchaseData.chests.includes(item)) return ChestStatus.refused;
  return {
    purchaseData: { ...purchaseData, chests: without(purchaseData.chests, item) },
    skins: [...skins, skin],
  };
};

/** The player has found everything by now that could be in it, so the chest goes back for the Shards that were paid. */
export const giveChestBack = (
  { purchaseData }: Pick<Values, 'purchaseData'>,
  item: number,
  shards: number,
): Pick<Values, 'purchaseData'> =>
  gainLinkedShards({ purchaseData: { ...purchaseData, chests: without(purchaseData.chests, item) } }, shards);
