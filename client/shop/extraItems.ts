/*
 * Holds the shop's texts and icons for the counted goods, such as sets and slots, of which a
 * player has a number. appearanceOf takes the title and icon from here for dialogs and pictures,
 * and ExtraDetails the title and description for the item's card. The record is keyed by Counted,
 * so a new counted kind doesn't compile until it has an entry. Limits named in a text are plain
 * words: the count on the card comes from counters, so the two have to be kept in step by hand.
 */
import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';
import type { Counted } from '../../rules/shop/purchases.ts';

interface ExtraItem {
  title: string;
  slogan: string;
  /**
   * The card of a name change shows an entry field in its place while the player holds one.
   */
  description: string;
  /**
   * A picture path as GameIcon takes it.
   */
  icon: string;
}

/** What the shop says about goods that have no row in another catalogue. */
export const extraItems: Readonly<Record<Counted, ExtraItem>> = {
  [ShopItemTypes.eqSet]: {
    title: 'Equipment Set',
    slogan: 'Always wear the best equipment for the toughest dungeons.',
    description:
      'Purchasing an Equipment Set increases the number of available sets by 1, up to a maximum of 9.\n\nYou can choose a unique name for each Equipment set in the Character Menu.',
    icon: 'icons/41.png',
  },
  [ShopItemTypes.beastMaster]: {
    title: 'BeastMaster Mode',
    slogan: 'Become a true master.',
    description:
      'Unlock 5 additional PMD Maker sets (only one can be published at a time).\n\nGain the ability to place two of the same monster in your dungeons, as well as seeing in the bestiary all drops of any monster you have met, even before capturing it.',
    icon: 'icons/66.png',
  },
  [ShopItemTypes.masteryReset]: {
    title: 'Mastery Reset',
    slogan: 'Use this to redefine who you are.',
    description:
      'Reset your Mastery points anytime, without losing your progress.\n\nTo activate it, go to the Mastery menu and tap on the icon in the bottom left corner.',
    icon: 'icons/65.png',
  },
  [ShopItemTypes.nameChange]: {
    title: 'Name Change',
    slogan: 'Use this and everyone will magically forget your name. Yeah, yet again.',
    description: 'Purchase this to change your name. To activate it, tap on the button below after purchasing one.',
    icon: 'icons/67.png',
  },
  [ShopItemTypes.characterSlot]: {
    title: 'Character Slot',
    slogan: 'Two adventurers are better than one!',
    description:
      'Purchasing a Character Slot increases the number of your available characters by 1, up to a maximum of 9.\n\nYou can create a new character from the Player House.',
    icon: 'icons/116.png',
  },
  [ShopItemTypes.houseExpansion]: {
    title: 'House Expansion',
    slogan: 'Take this if you feel like you need more room.',
    description:
      'Purchasing a House Expansion will allow you to select expanded layouts for your House.\n\nThere will be different layouts for each House Theme, and you will automatically unlock all those of the corresponding size upon unlocking a different Theme.',
    icon: 'icons/118.png',
  },
};
