import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { CollectStatus, collectDungeon, PublishStatus, publishSet } from '../../protocol/messages/maker.ts';
import { ShopItem } from '../../rules/enumerations.ts';
import { gainCoins } from '../../rules/gains.ts';
import { closeDungeon, collectStatus, isComplete, makerSetCount } from '../../rules/maker/sets.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import type { PublishedDungeon } from '../../rules/values.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { BusyFlag, playerAction, refusal } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { offerShopItem } from '../app/shopOffer.ts';
import { beastTamer, undelivered } from '../app/speakers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { serverNow } from '../net/serverClock.ts';
import { dataStore } from '../store/dataStore.ts';
import { valuesIn } from '../store/playerValues.ts';
import { storeRefresh } from '../store/synchronisation.ts';

/** What the player sees of the dungeon maker. */
export const pmdMakerModel = screenState(() => ({
  /** 0 until the player chooses one. */
  chosen: 0,
  /** Whose monsters are offered for a room, 0 for those of all floors. */
  monsterFloor: 0 as FloorNumber | 0,
  /** 1 to 6: at first the one that is out. Another character may have fewer. */
  get selectedSet(): number {
    const wanted = this.chosen || dataStore.read('pmdMaker').published.set;
    return wanted >= 1 && wanted <= makerSetCount(dataStore.read('purchaseData')) ? wanted : 1;
  },
  /** By room, ten of them. */
  get rooms(): number[] {
    return dataStore.read('pmdMaker').sets[this.selectedSet]!.rooms;
  },
  get isPublished(): boolean {
    return dataStore.read('pmdMaker').published.set === this.selectedSet;
  },
}));

/** Whether the selected set can be published or collected now. */
export const isMakerReady = (): boolean => {
  const { published, sets } = dataStore.read('pmdMaker');
  const { selectedSet, isPublished } = pmdMakerModel;
  if (published.set === 0) return isComplete(sets[selectedSet]!, catalogues.monsters);
  return isPublished && collectStatus(published, serverNow()) === CollectStatus.collected;
};

/** Only beast masters have more sets than one. */
export const selectMakerSet = async (set: number): Promise<void> => {
  if (set <= makerSetCount(dataStore.read('purchaseData'))) pmdMakerModel.put({ chosen: set });
  else await offerShopItem(ShopItem.beastMaster, beastTamer("You'll need to be a Beast Master to have more sets.", 2));
};

const roomsEmpty = { ...beastTamer('Place a monster in each room for the dungeon to be valid'), givesWay: true };
/** Publishing and collecting are one button. */
const busy = new BusyFlag();

const publish = playerAction({
  exchange: publishSet,
  busy,
  request: (set: number) => ({ place: set - 1 }),
  check: () => !isMakerReady() && { say: roomsEmpty },
  ask: () => ({
    message: "Are you sure you want to publish this dungeon?\n\nYou won't be able to collect it for 6 hours.",
    icon: 'icons/51.png',
    button: 'Publish',
    binding: true,
  }),
  answers: {
    [PublishStatus.published]: {
      say: beastTamer('Your dungeon has been published for other adventurers to try out!'),
      refresh: ['pmdPublishedDung'],
    },
    [PublishStatus.refused]: { say: undelivered() },
    [PublishStatus.onlyOne]: {
      say: beastTamer('It seems you have already published a dungeon'),
      refresh: ['pmdMaker', 'pmdPublishedDung'],
    },
    [PublishStatus.roomsEmpty]: { say: roomsEmpty },
  },
  otherwise: {},
  lost: {
    in: ['pmdPublishedDung'],
    answer: (set) => dataStore.read('pmdMaker').published.set === set && { status: PublishStatus.published },
  },
});

const tellCollected = async (coins: number, { challengers, completions }: PublishedDungeon): Promise<void> => {
  await showConfirmDialog({
    title: 'Dungeon collected',
    message: `You gained ${coins} coins!\n\nYour dungeon was completed by ${completions} of ${challengers} players that challenged it.`,
    icon: 'icons/51.png',
    button: 'Yay!',
  });
  await dataStore.updateMany((read) => closeDungeon(valuesIn(read)));
};

const collect = playerAction({
  exchange: collectDungeon,
  busy,
  request: (_set: number) => ({}),
  check: () => {
    if (!pmdMakerModel.isPublished) {
      return refusal(beastTamer('You already have a published dungeon. Collect that first'));
    }
    return (
      !isMakerReady() && refusal(beastTamer("You have to wait some time before you can collect your dungeon's loot"))
    );
  },
  sound: MenuSound.tap,
  ask: () => {
    // Somebody may have tried it a moment ago. The news is here by the time that the player has read this.
    storeRefresh('pmdPublishedDung', { show: false });
    return {
      title: 'Collect and Close',
      message: 'Are you sure you want to collect the loot and close the dungeon now?',
      icon: 'icons/51.png',
      greyscale: true,
      button: 'Collect',
      binding: true,
    };
  },
  answers: {
    [CollectStatus.collected]: {
      store: ({ read }, { coins = 0 }) => gainCoins(valuesIn(read), coins),
      // Once the server has said that no dungeon is out, only the values from before know how it did.
      after: ({ coins = 0 }, set, before) => {
        pmdMakerModel.put({ chosen: set });
        return tellCollected(coins, (before?.pmdMaker ?? dataStore.read('pmdMaker')).published);
      },
    },
    [CollectStatus.refused]: { say: undelivered() },
    [CollectStatus.noDungeon]: {
      say: beastTamer("It seems you don't have any published dungeon"),
      refresh: ['pmdPublishedDung'],
    },
    [CollectStatus.tooEarly]: {
      say: beastTamer("Your dungeon can't be collected just yet"),
      refresh: ['pmdPublishedDung'],
    },
  },
  otherwise: {},
  lost: {
    in: ['basicData', 'pmdPublishedDung'],
    answer: (_set, { basicData }) =>
      dataStore.read('pmdMaker').published.set === 0 && {
        status: CollectStatus.collected,
        coins: dataStore.read('basicData').coins - basicData.coins,
      },
  },
});

/** Lets others into the selected set, or closes the dungeon that is out and brings its coins. */
export const publishOrCollect = () => {
  const act = dataStore.read('pmdMaker').published.set === 0 ? publish : collect;
  return act(pmdMakerModel.selectedSet);
};
