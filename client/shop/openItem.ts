import { type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { closeAllPopups, openPanel } from '../app/overlays.ts';
import { screenEntered } from '../app/places.ts';
import { chief } from '../app/speakers.ts';
import { logViewItem } from './analytics.ts';
import { lookInto, openingChest } from './chestSkins.ts';
import { offers } from './offers.ts';
import { goToShelfOf } from './shopState.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    shopItem: { item: number };
  }
}

export const notAvailable = chief('This is not available right now');

const looks: readonly ShopItemTypes[] = [
  ShopItemTypes.skin,
  ShopItemTypes.flareHP,
  ShopItemTypes.flareProfile,
  ShopItemTypes.flareRanking,
];

const open = (item: number, { kind, target }: ShopItemRecord): void => {
  const onClose = () => screenEntered(TutorialPlace.shop);
  if (kind === ShopItemTypes.hero) openPanel('heroDetail', { hero: target }, { onClose });
  else openPanel('shopItem', { item }, { onClose });
};

/** Shows everything about an item of the shop, and how to get it. False when it can't be had. */
export const openItem = (item: number): boolean => {
  const offer = offers.at(item);
  if (!offer?.available) {
    if (offer && looks.includes(offer.record.kind)) showNpcMessage(notAvailable);
    return false;
  }
  const { record } = offer;
  if (record.kind === ShopItemTypes.skinChest) lookInto(item);
  goToShelfOf(record.kind);
  open(item, record);
  logViewItem(record);
  return true;
};

/** Leaves the item for the shelves, but nobody misses what comes out of a chest. */
export const closeItem = (): void => {
  if (openingChest.isUp) return;
  closeAllPopups();
  screenEntered(TutorialPlace.shop);
};
