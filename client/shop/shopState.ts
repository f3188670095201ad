import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import type { Colour } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { closeAllPopups } from '../app/overlays.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { travelToArea } from '../village/villageMap.ts';

/** The shelves of the shop. The first one has two: skins and flares. */
const shelves = ['look', 'extra', 'hero'] as const;
export type Shelf = (typeof shelves)[number];
type Looks = 'skins' | 'flares';

/** Where the player is in the shop. It is the same when they come back. */
export const shopState = screenState(() => ({
  shelf: 'look' as Shelf,
  looks: 'skins' as Looks,
  /** A `PathCode`; 0 for all. */
  skinFilter: 0,
  /** Base paths 1 to 3; 0 for all. */
  heroFilter: 0,
  /** In which skins are shown; undefined for their own. */
  colour: undefined as Colour | undefined,
  /** What brings Shards covers the shelves. */
  shardsShown: false,
  giftOpen: false,
  skinsPlace: { top: 0 },
  heroesPlace: { top: 0 },
  /** As tutorials count them. */
  get screen(): number {
    return this.shardsShown ? 2 : 0;
  },
}));

export const chooseShelf = (shelf: Shelf): void => {
  shopState.put({ shelf });
  playSoundEffect(MenuSound.click);
};

export const chooseLooks = (looks: Looks): void => {
  shopState.put({ looks });
  playSoundEffect(MenuSound.click);
};

const { flareHP, flareProfile, flareRanking, hero, skin, skinChest } = ShopItemTypes;

/** Shows the shelf on which a kind of goods lies. */
export const goToShelfOf = (kind: ShopItemTypes): void => {
  const isFlare = ([flareHP, flareProfile, flareRanking] as ShopItemTypes[]).includes(kind);
  const isLook = isFlare || kind === skin || kind === skinChest;
  const shelf = kind === hero ? 'hero' : isLook ? 'look' : 'extra';
  shopState.put({ shelf, shardsShown: false, ...(isLook && { looks: isFlare ? 'flares' : 'skins' }) });
};

/** Leads players from anywhere in the village to what brings Shards, or back to the shelves. */
export const showShards = (shardsShown = !shopState.shardsShown): void => {
  closeAllPopups();
  shopState.put({ shardsShown });
  travelToArea(MapAreas.shop);
};
