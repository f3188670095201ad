import { ChestStatus, openChest } from '../../protocol/messages/shop.ts';
import { takeFromChest } from '../../rules/shop/chests.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { playerAction } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { shopItemAt, skinAt } from '../catalogue/tables.ts';
import { pause } from '../platform/pause.ts';
import { dataStore } from '../store/dataStore.ts';
import { changesOf, valuesIn } from '../store/playerValues.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { motion } from '../views/motion.ts';
import { emptyChest, openingChest } from './chestSkins.ts';
import { closeItem } from './openItem.ts';

/** Until the lid goes up, and until the player has seen what comes out. */
const ROCKING = 1_000;
const RISING = 900;

/** The skin that is coming out of the open chest, 0 for none. */
export const foundSkin = screenState(() => ({ skin: 0 }));

const playOpening = async (skin: number): Promise<void> => {
  if (motion() === 'still') return;
  foundSkin.put({ skin });
  await pause(ROCKING);
  playSoundEffect(MenuSound.prize);
  await pause(RISING);
};

const tellWhatWasFound = (item: number, skin: number): Promise<boolean> =>
  showConfirmDialog({
    title: 'New Skin',
    message: `\nYou opened the ${shopItemAt(item).name} and found ${skinAt(skin).name}!`,
    icon: `skins/${skin}.png`,
    button: 'Great!',
  });

const open = playerAction({
  exchange: openChest,
  busy: openingChest,
  request: ({ item }: { item: number }) => ({ item }),
  check: ({ item }) => !dataStore.read('purchaseData').chests.includes(item) && { refresh: ['purchaseData'] },
  answers: {
    [ChestStatus.opened]: {
      store: ({ read }, { skin }, { item }) => {
        // Skins are fetched, so that the new one is marked as new.
        const { purchaseData } = changesOf(takeFromChest(valuesIn(read), item, skin!));
        return purchaseData ? { purchaseData } : {};
      },
      after: async ({ skin }, { item }) => {
        await playOpening(skin!);
        // Not before, since what is left in the chest is shown below it.
        const refreshed = storeRefresh('skins', { show: false });
        await tellWhatWasFound(item, skin!);
        foundSkin.put({ skin: 0 });
        await refreshed;
      },
    },
    [ChestStatus.empty]: {
      say: emptyChest,
      refresh: ['purchaseData', 'skins'],
    },
  },
  lost: {
    in: ['purchaseData', 'skins'],
    answer: (_given, { skins }) => {
      const skin = dataStore.read('skins').find((skin) => !skins.includes(skin));
      return skin !== undefined && { status: ChestStatus.opened, skin };
    },
  },
});

/** Opens a chest that the player has bought, and shows what comes out. */
export const openBoughtChest = async (item: number): Promise<void> => {
  const answer = await open({ item });
  if (answer?.status === ChestStatus.opened) closeItem();
};
