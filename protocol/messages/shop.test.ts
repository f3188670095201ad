/*
 * Pins the bytes of shop requests and replies in both directions.
 */
import { checkFrames } from '../testing/checkFrames.ts';
import { buyItem, fetchChestSkins, giftShards, openChest, tradeTokens } from './shop.ts';

// The value 300 exposes the byte order: requests send the low byte first (44, 1), replies the high
// byte first (1, 44).
checkFrames([
  ['shop item 300', buyItem.request, { item: 300 }, [63, 44, 1]],
  ['a discounted skin at Halloween', tradeTokens.request, { event: 1, item: 17, option: 0 }, [99, 1, 0, 17, 0, 0]],
  ['skin 300 from a chest', openChest.replies[0]!, { status: 0, skin: 300 }, [125, 0, 1, 44]],
  [
    'two skins left in chest 68',
    fetchChestSkins.replies[0]!,
    { item: 68, skins: [46, 300] },
    [126, 0, 68, 0, 2, 0, 46, 1, 44],
  ],
  ['300 Shards for Petra', giftShards.request, { amount: 300, name: 'Petra' }, [69, 44, 1, 5, 80, 101, 116, 114, 97]],
]);
