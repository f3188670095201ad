import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';

const texts = new Map(Object.entries(ShopItemTypes).map(([name, kind]) => [kind, `ShopItemTypes.${name}`]));

/** How the shop and the statistics name a kind of item, such as "ShopItemTypes.skin". */
export const shopItemTypeText = (kind: ShopItemTypes): string => texts.get(kind)!;
