/*
 * Carries out what players do with their house beyond moving things: saving or discarding edits,
 * changing the layout, and listing and unlocking objects. Edits live in `houseState` until `send`
 * has them stored on the server, and then the store takes over the same house. Saving, discarding
 * and moving run inside `saving.during`, so that the house holds still while a dialog or request
 * is open. Ownership and prices are worked out by the shared house rules from the player's values
 * and the level of the first character.
 */
import { HouseObtainedVia } from '../../protocol/catalogues/records.ts';
import { HouseStatus, saveHouse, UnlockStatus, unlockObject } from '../../protocol/messages/house.ts';
import { ShopItem } from '../../rules/enumerations.ts';
import { ownsObject, unlock } from '../../rules/house/objects.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { openCharacterSlot } from '../accounts/slots/characterSlots.ts';
import { type Question, showConfirmDialog } from '../app/confirmDialog.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { closeAllPopups, openPanel } from '../app/overlays.ts';
import { playerAction } from '../app/playerAction.ts';
import { offerShopItem } from '../app/shopOffer.ts';
import { closePanel } from '../app/sidePanel.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { chief, undelivered } from '../app/speakers.ts';
import { catalogues, houseLayoutAt, houseObjectAt } from '../catalogue/tables.ts';
import { COINS, SHARDS } from '../pictures/currencyIcons.ts';
import { dataStore } from '../store/dataStore.ts';
import { changesOf, playerValues, valuesIn } from '../store/playerValues.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import type { StoredValues } from '../store/values.ts';
import { travelToArea } from '../village/villageMap.ts';
import { discardChanges, editHouse, houseState, isSameHouse, saving } from './houseState.ts';

/**
 * Adds the two panels of the house to the type of panel values, so `openPanel` can check what it
 * is given. It has no effect at run time.
 */
declare module '../app/panels.tsx' {
  interface PanelValues {
    houseLayout: object;
    houseObject: { object: number };
  }
}

const picture = { icon: 'background/map/sprite/4.png', greyscale: true };

/**
 * Sends a whole house, never single changes. The house in the request is also what goes into the
 * store on success and what is compared after a lost answer.
 */
const send = playerAction({
  exchange: saveHouse,
  request: (house: StoredValues['playerHouseData']) => house,
  answers: {
    [HouseStatus.stored]: { store: (_draft, _answer, house) => ({ playerHouseData: house }) },
  },
  lost: {
    in: ['playerHouseData'],
    // What was changed before the player moved doesn't fit into the new house.
    load: async () => houseState.changed && houseState.changed.layout !== houseState.stored.layout && discardChanges(),
    // The stored house tells whether the lost request got through: if it equals the one sent, that
    // counts as stored. Otherwise this gives false.
    answer: (house) => isSameHouse(house, houseState.stored) && { status: HouseStatus.stored },
  },
});

/**
 * An action may end without an answer, and that counts as not stored.
 */
const isStored = (answer: { status: number } | undefined): boolean => answer?.status === HouseStatus.stored;

/** Whether the house on the server may give way to the one on the screen. */
const mayReplace = async (): Promise<boolean> => {
  const { before, stored } = houseState;
  // Compares the server's house from before the edits with the one stored now. It asks the player
  // if they differ, and goes on at once if they don't.
  if (!before || isSameHouse(before, stored)) return true;
  return showConfirmDialog({
    ...picture,
    title: 'House Changed',
    message:
      'Your House was changed on another device in the meantime.\n\nDo you want to replace it with the one you see here?',
    button: 'Replace',
  });
};

/** Saves what has changed and leaves the edit mode. */
export const saveHouseEdits = (): Promise<unknown> =>
  saving.during(async () => {
    const { changed } = houseState;
    if (!changed) return editHouse(false);
    // Has to come before the comparisons below, which need the server's present house. If loading
    // fails, the edits stay and the player gets a message.
    if (!(await storeRefresh('playerHouseData'))) return showNpcMessage(undelivered());
    // An answer may have got lost the last time.
    const isDone = isSameHouse(changed, houseState.stored);
    // The order matters: an already stored house needs neither question nor request, and nothing
    // is sent before the player agrees. Edit mode ends on success alone, so a declined or failed
    // save keeps the edits.
    if (isDone || ((await mayReplace()) && isStored(await send(changed)))) editHouse(false);
  });

export const discardHouseEdits = (): Promise<unknown> =>
  saving.during(async () => {
    const sure = await showConfirmDialog({
      ...picture,
      title: 'Discard Changes',
      message: 'Are you sure you want to discard the changes you made to your House?',
      button: 'Discard',
    });
    // Leaving edit mode is what drops the changes; after a refusal everything stays as it was.
    if (sure) editHouse(false);
  });

/** For who is about to leave. False when there is nothing to lose. */
export const askAboutHouseEdits = async (): Promise<boolean> => {
  // True means that the player was asked, not that the changes are gone. Callers who need to know
  // that have to look at `houseState` again.
  if (!houseState.hasChanges) return false;
  await discardHouseEdits();
  return true;
};

/** Moves into another house, which is empty. */
export const changeHouseLayout = async (layout: number): Promise<void> => {
  if (layout === houseState.house.layout) return;
  if (!dataStore.read('houseLayout').includes(layout)) {
    closePanel();
    // A layout's size is the number of expansions it takes. Size 2 with none bought leaves 2 and
    // the plural line; with one bought it leaves 1.
    const missing = houseLayoutAt(layout).size - dataStore.read('purchaseData').houseExpansions;
    const line = missing > 1 ? 'Two House Expansions get you' : 'A House Expansion gets you';
    await offerShopItem(ShopItem.houseExpansion, chief(`${line} the keys to this one!`));
    return;
  }
  await saving.during(async () => {
    const sure = await showConfirmDialog({
      ...picture,
      title: 'Layout Change',
      message: 'Changing the House Layout will remove all currently placed Objects.',
      button: 'Confirm',
    });
    // The new house is sent without objects, since their places belonged to the old layout.
    // Refusing or failing ends here, with the old house and its unsaved edits untouched.
    if (!sure || !isStored(await send({ layout, objects: [] }))) return;
    // Waits for the server's yes, because the edits to the old house would be lost for nothing if
    // the move failed.
    discardChanges();
    playSoundEffect(MenuSound.tap);
    closePanel();
  });
};

const { hidden, characterSlot, money, shards } = HouseObtainedVia;

/** The house belongs to the account, so its first character's level counts. */
const objects = () => ({
  furniture: catalogues.houseObjects,
  mainLevel: dataStore.readForSlot('basicData', 0).level,
});

const leadToShop = (): void => {
  closeAllPopups();
  travelToArea(MapAreas.shop);
};

/**
 * Compares the floors open at the first character's level with the floor the object needs;
 * reaching exactly that floor is enough.
 */
const isReached = (object: number): boolean =>
  floorsForLevel(objects().mainLevel) >= houseObjectAt(object).requiredFloor;

/**
 * Objects tied to a character slot skip the floor test. All others must be both reached and owned,
 * so something owned on a floor not yet reached counts as locked.
 */
export const isUnlocked = (object: number): boolean =>
  (houseObjectAt(object).obtainedVia === characterSlot || isReached(object)) &&
  ownsObject(playerValues, objects(), object);

/** What players can place or get, first what they own. */
export const listedObjects = (): number[] => {
  // Locked objects get 100 on top, which keeps them behind the unlocked ones while floors stay
  // below 100. An unlocked object of floor 3 ranks 3, a locked one of floor 1 ranks 101, and equal
  // ranks go by object number.
  const rank = (object: number) => (isUnlocked(object) ? 0 : 100) + houseObjectAt(object).requiredFloor;
  return catalogues.houseObjects
    .flatMap(({ obtainedVia }, object) => {
      // Index 0 is never listed, and neither are hidden objects. Those of a character slot appear
      // once unlocked, the others once their floor is reached, even if they aren't owned.
      if (object === 0 || obtainedVia === hidden) return [];
      return (obtainedVia === characterSlot ? isUnlocked(object) : isReached(object)) ? [object] : [];
    })
    .toSorted((one, other) => rank(one) - rank(other) || one - other);
};

/** Tells about an object and how to get it, or who stands on a pedestal. */
export const openHouseObject = (object: number): void => {
  const { obtainedVia, value } = houseObjectAt(object);
  // For these objects `value` is a slot number and not a price. Hidden objects and those not
  // reached do nothing.
  if (obtainedVia === characterSlot) openCharacterSlot(value);
  else if (obtainedVia !== hidden && isReached(object)) openPanel('houseObject', { object });
};

/**
 * Anything not bought with coins counts as Shards, so this makes sense only for objects that are
 * sold. `key` names the stored value that holds the currency.
 */
const currencyOf = (object: number) =>
  houseObjectAt(object).obtainedVia === money
    ? ({ name: 'coins', icon: COINS, key: 'basicData' } as const)
    : ({ name: 'Shards', icon: SHARDS, key: 'purchaseData' } as const);

interface Wanted {
  /**
   * Goes to the server; the picture is used on the client alone, as `request` shows.
   */
  object: number;
  /** Shows the object in the result. */
  picture: Question['header'];
}

/** Buys an object for the house. */
export const unlockHouseObject = playerAction({
  exchange: unlockObject,
  request: ({ object }: Wanted) => ({ object }),
  check: ({ object }) => {
    const { obtainedVia } = houseObjectAt(object);
    // Has to come first, because the price and currency below mean nothing for objects that aren't
    // sold.
    if (obtainedVia !== money && obtainedVia !== shards) return {};
    // `unlock` is tried on the current values just for its result: a status here means that it
    // failed, while `changesOf` below takes what it gives on success. Too little money leads to a
    // line from the chief, and with Shards also to the shop.
    if (unlock(playerValues, objects(), object) !== UnlockStatus.tooExpensive) return undefined;
    const say = chief(`You don't have enough ${currencyOf(object).name} to unlock this.`, 2);
    return { say, ...(obtainedVia === shards && { after: leadToShop }) };
  },
  ask: ({ object }) => ({
    title: 'Item Unlock',
    message: `Do you want to spend ${houseObjectAt(object).value} ${currencyOf(object).name} to unlock this?`,
    icon: currencyOf(object).icon,
    button: 'Confirm',
    binding: true,
  }),
  answers: {
    [UnlockStatus.unlocked]: {
      sound: MenuSound.purchase,
      // Works the purchase out again from the values being read for this store, not from those at
      // the time of the click, so the price comes off what is there now.
      store: ({ read }, _answer, { object }) => changesOf(unlock(valuesIn(read), objects(), object)),
      after: async (_answer, { object, picture }) => {
        const { name, value } = houseObjectAt(object);
        const currency = currencyOf(object);
        await showConfirmDialog({
          title: 'Item Unlocked',
          message: `You unlocked ${name} in exchange for ${value} ${currency.name}!`,
          header: picture,
          button: 'Great',
        });
        // Once the result dialog is closed, the objects and the currency that paid are loaded
        // again, which puts the server's values in place of those worked out here.
        storeRefresh('houseObj', { show: false });
        storeRefresh(currency.key, { show: false });
      },
    },
    [UnlockStatus.owned]: { say: chief('It seems you had already unlocked this'), refresh: ['houseObj'] },
    [UnlockStatus.tooExpensive]: {
      say: (_answer, { object }) =>
        chief(`It seems you don't have enough ${currencyOf(object).name} to unlock this.`, 2),
      refresh: ['basicData', 'purchaseData'],
    },
  },
  lost: {
    in: ['houseObj', 'basicData', 'purchaseData'],
    // The purchase went through if the object was missing from the earlier list and is in the
    // store now. One that was there before proves nothing, so it gives false.
    answer: ({ object }, { houseObj }) =>
      !houseObj.includes(object) &&
      dataStore.read('houseObj').includes(object) && { status: UnlockStatus.unlocked, object },
  },
});
