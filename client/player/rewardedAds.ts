import { makeAutoObservable } from 'mobx';
import { AdClaimStatus, claimAd, LONGEST_AD_RESPONSE } from '../../protocol/messages/rewards.ts';
import { gainLinkedShards } from '../../rules/gains.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { logAdImpression, logEarnShards } from '../app/analyticsEvents.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { musicPlayer } from '../app/music.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { BusyFlag, playerAction } from '../app/playerAction.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { chief, messenger } from '../app/speakers.ts';
import { undisturbedWhile } from '../app/undisturbed.ts';
import { waitOverlay } from '../app/waitOverlay.ts';
import { gameModelsReset } from '../net/accountData.ts';
import { sendErrorReport } from '../net/errorReport.ts';
import { loginChanged } from '../net/login.ts';
import { SHARDS } from '../pictures/currencyIcons.ts';
import { type AdRequest, adPersonalizationAllowed, loadRewardedAd, type RewardedAd } from '../platform/ads.ts';
import { logAnalyticsEvent, setAnalyticsUserProperty } from '../platform/analytics.ts';
import { pause } from '../platform/pause.ts';
import { settings } from '../platform/settings.ts';
import { dataStore } from '../store/dataStore.ts';
import { valuesIn } from '../store/playerValues.ts';
import { storeRefresh } from '../store/synchronisation.ts';

const PATIENCE = 5_000;
/** An ad that is there already needs no sign of waiting. */
const AT_ONCE = 50;
/** Players who try the switch out load no ad for each turn of it. */
const SETTLED_AFTER = 400;

export const enoughAds = chief('You have watched enough Ads!\nCheck back later!');

/** An ad that was watched to its end, and how it is claimed. */
interface WatchedAd {
  /** Whose reward it is, by the main character. */
  account: number;
  personalized: boolean;
  response: string;
  /** Which one of the day it is. It stays the same when the claim is repeated. */
  number: number;
  /** The server may have paid it already, though nobody heard of it. */
  mayBePaid: boolean;
}

class RewardedAds {
  personalized = false;
  /** Its reward hasn't come yet. */
  unpaid: WatchedAd | undefined;

  constructor() {
    makeAutoObservable(this);
  }

  put(values: Partial<Pick<RewardedAds, 'personalized' | 'unpaid'>>): void {
    Object.assign(this, values);
  }
}

export const rewardedAds = new RewardedAds();

const ownAccount = (): number => dataStore.read('playerID').mainId;

loginChanged.listen(({ state }) => {
  const isOthers = rewardedAds.unpaid?.account !== ownAccount();
  if (state === 'loggedIn' && isOthers) rewardedAds.put({ unpaid: undefined });
});

const compareWithDevice = async (): Promise<void> => {
  await dataStore.open();
  const { on } = dataStore.read('personalizedAds');
  const personalized = on && (await adPersonalizationAllowed());
  if (on && !personalized) await dataStore.set('personalizedAds', { on: false });
  rewardedAds.put({ personalized });
};

let compared: Promise<void> | undefined;

/** Takes up each player's choice, once, unless the device forbids it by now. */
export const syncPersonalizedAds = (): Promise<void> => {
  compared ??= compareWithDevice();
  return compared;
};

// What one player allows counts for nobody else.
gameModelsReset.listen(() => {
  compared = undefined;
  rewardedAds.put({ personalized: false });
});

/** Undefined when there is none. */
const loadAd = async (request: AdRequest): Promise<RewardedAd | undefined> => {
  try {
    return await loadRewardedAd(request);
  } catch (error) {
    sendErrorReport(`Failed to load a rewarded ad\n${error instanceof Error ? error.message : error}`);
    return undefined;
  }
};

const waitFor = async (ad: Promise<RewardedAd | undefined>): Promise<RewardedAd | undefined> => {
  const isThere = await Promise.race([ad.then(() => true), pause(AT_ONCE)]);
  if (isThere) return ad;
  waitOverlay.show(0.7);
  try {
    return (await Promise.race([ad, pause(PATIENCE - AT_ONCE)])) ?? undefined;
  } finally {
    waitOverlay.hide();
  }
};

/** An ad that lasts longer has been left. */
const LONGEST_AD = 30_000;
let playsSince: Milliseconds = 0;
undisturbedWhile(() => Date.now() - playsSince < LONGEST_AD);

/** Plays an ad in place of the game's music. Gives the response to `onReward` when the player has earned the reward. */
const play = async (ad: RewardedAd, unitId: string, onReward: (response: string) => void): Promise<void> => {
  const { volume } = musicPlayer;
  musicPlayer.setSilent(true, 'ad');
  playsSince = Date.now();
  try {
    await ad.show({
      volume,
      onReward: (response) => onReward(response.slice(0, LONGEST_AD_RESPONSE)),
      onPaid: (value, currency) => logAdImpression(unitId, currency, value),
    });
  } finally {
    playsSince = 0;
    musicPlayer.setSilent(false, 'ad');
  }
};

const noAd = (): void => {
  showNpcMessage(messenger('There was an error loading the Ad.\nPlease try again later'));
};

/**
 * Shows an ad that pays for a call for help against a Dungeon Keeper. `onReward` gets what that call has to carry, as soon
 * as the player has earned it. False when there was no ad.
 */
export const showHelpAd = async (
  onReward: (ad: { personalized: boolean; response: string }) => void,
): Promise<boolean> => {
  await syncPersonalizedAds();
  const { personalized } = rewardedAds;
  const unitId = settings.helpAdUnitId;
  const ad = await waitFor(loadAd({ unitId, personalized }));
  if (!ad) {
    noAd();
    return false;
  }
  logAnalyticsEvent('dk_ask_for_help_ad_shown', { personalized: String(personalized) });
  await play(ad, unitId, (response) => onReward({ personalized, response }));
  return true;
};

/** The next ad for Shards loads while the player is busy with something else. */
let next: { personalized: boolean; ad: Promise<RewardedAd | undefined> } | undefined;

const nextAd = async (): Promise<RewardedAd | undefined> => {
  await syncPersonalizedAds();
  const { personalized } = rewardedAds;
  if (next?.personalized !== personalized) {
    const loading = { personalized, ad: loadAd({ unitId: settings.adUnitId, personalized }) };
    next = loading;
    loading.ad.then((ad) => {
      if (!ad && next === loading) next = undefined;
    });
  }
  return next.ad;
};

interface Claim {
  ad: WatchedAd;
  /** Right behind the ad, a dialog tells what came; later a villager does. */
  afterAd: boolean;
}

const thanks = (shards: number, gap: string): string =>
  `You found ${shards} Shard${shards === 1 ? '' : 's'}!${gap}Thank you for your support!`;

const claimReward = playerAction({
  exchange: claimAd,
  request: ({ ad: { personalized, number, response } }: Claim) => ({ personalized, number, response }),
  // The Shards of the first one may be stored by then, and would be added again.
  repeatable: false,
  answers: {
    [AdClaimStatus.paid]: {
      store: ({ read }, { shards, watched }, { ad }) =>
        ad.mayBePaid
          ? {}
          : { rewardedAd: { ...read('rewardedAd'), watched }, ...gainLinkedShards(valuesIn(read), shards) },
      after: async ({ shards, watched }, { ad: { personalized, response, mayBePaid }, afterAd }) => {
        rewardedAds.put({ unpaid: undefined });
        if (afterAd) {
          showConfirmDialog({ title: 'Shard Reward', message: thanks(shards, '\n\n'), icon: SHARDS, button: 'Yay!' });
        } else showNpcMessage({ ...chief(thanks(shards, '\n'), 4), portrait: SHARDS });
        logAnalyticsEvent('ad_reward_earned', {
          personalized: String(personalized),
          earnedShards: shards,
          ADresponseID: response,
          totalSeen: String(watched),
        });
        logEarnShards(shards);
        if (mayBePaid) await Promise.all([storeRefresh('purchaseData'), storeRefresh('rewardedAd')]);
      },
    },
    [AdClaimStatus.refused]: { say: messenger('Something went wrong.\nCheck your connection and try again') },
    [AdClaimStatus.limitReached]: {
      store: ({ read }, { watched }) => ({ rewardedAd: { ...read('rewardedAd'), watched } }),
      say: enoughAds,
      after: () => rewardedAds.put({ unpaid: undefined }),
    },
  },
  // The connection's own words are enough, and the button now says what to do.
  unanswered: { after: (_answer, { ad }) => rewardedAds.put({ unpaid: { ...ad, mayBePaid: true } }) },
});

/** Asks again for a reward that didn't come. */
export const claimUnpaidAd = async (): Promise<void> => {
  if (rewardedAds.unpaid) await claimReward({ ad: rewardedAds.unpaid, afterAd: false });
};

const watching = new BusyFlag();

/** Shows an ad for Shards. */
export const watchAd = (): Promise<void> =>
  watching.during(async () => {
    playSoundEffect(MenuSound.tap);
    const ad = await waitFor(nextAd());
    if (!ad) return noAd();
    const { personalized } = rewardedAds;
    logAnalyticsEvent('ad_shown', { personalized: String(personalized) });
    await play(ad, settings.adUnitId, (response) => {
      const number = dataStore.read('rewardedAd').watched + 1;
      const watched = { account: ownAccount(), personalized, response, number, mayBePaid: false };
      rewardedAds.put({ unpaid: watched });
      claimReward({ ad: watched, afterAd: true });
    });
    next = undefined;
    nextAd();
  });

const wantsPersonalizedAds = async (): Promise<boolean> => {
  const agreed = await showConfirmDialog({
    title: 'Personalized Ads',
    message:
      'Personalized Ads are more relevant to your interests, and may be based on Ads you watched in the past.\n\nBy enabling them you can further support the development of Emberholt!',
    icon: SHARDS,
    button: 'Continue',
  });
  if (!agreed) return false;
  if (await adPersonalizationAllowed()) return true;
  showConfirmDialog({
    message:
      "Ads Personalization is disabled on this device.\n\n\nIf you wish to see Personalized Ads and be rewarded more Shards in return, enable Ads Personalization in your device's Settings.",
    icon: SHARDS,
    greyscale: true,
  });
  return false;
};

/** The last of several quick turns of the switch counts. */
export const setPersonalizedAds = async (on: boolean): Promise<void> => {
  if (on && !(await wantsPersonalizedAds())) return;
  rewardedAds.put({ personalized: on });
  await pause(SETTLED_AFTER);
  if (rewardedAds.personalized !== on) return;
  setAnalyticsUserProperty('personalized_ads', String(on));
  await Promise.all([nextAd(), dataStore.set('personalizedAds', { on })]);
};
