import { MINUTE, type Milliseconds } from '../../rules/numbers.ts';
import { screenState } from '../app/screenState.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeGet, storeRefresh } from '../store/synchronisation.ts';
import { whenOpen } from '../village/areaLevels.ts';
import { travelToArea } from '../village/villageMap.ts';

/** Rewards change once a day, and after a chest was opened. */
const REWARDS_STAY_FRESH = 10 * MINUTE;

/** The day of today's chest, or else of the last one that was opened. */
export const lastRewardDay = (): number => {
  const { day, canOpen } = dataStore.read('loginRewards');
  return Math.max(0, canOpen ? day : day - 1);
};

/** The corner of the map with the news, the daily chest and the way to the ads. */
export const newsCorner = screenState(() => ({
  open: false,
  /** Undefined until the player picks another day than the one that matters. */
  pickedDay: undefined as number | undefined,
  /** Of the rewards. */
  refreshedAt: 0 as Milliseconds,
  get day(): number {
    return this.pickedDay ?? lastRewardDay();
  },
}));

export const pickDay = (pickedDay: number): void => newsCorner.put({ pickedDay });

/** Shows the day that matters again. False when the server didn't answer; then nothing changes. */
export const refreshLoginRewards = async ({ always = false } = {}): Promise<boolean> => {
  if (always || Date.now() - newsCorner.refreshedAt >= REWARDS_STAY_FRESH) {
    if (!(await storeRefresh('loginRewards', { show: false }))) return false;
    newsCorner.put({ refreshedAt: Date.now() });
  }
  newsCorner.put({ pickedDay: undefined });
  return true;
};

export const setNewsCornerOpen = async (open: boolean): Promise<void> => {
  if (open && !newsCorner.open) {
    refreshLoginRewards();
    storeRefresh('rewardedAd', { show: false });
  }
  newsCorner.put({ open });
  if (!open) return;
  logAnalyticsEvent('news_corner_open');
  await storeGet('newsData');
  await dataStore.update('newsData', (news) => ({ ...news, read: true }));
};

/** Where a tap on the news leads, if anywhere: to an area of the village, or to something in the shop. */
export const followNews = async (): Promise<void> => {
  const { areaPlusOne, shopItem } = dataStore.read('newsData').action;
  if (areaPlusOne > 0) whenOpen(areaPlusOne - 1, () => travelToArea(areaPlusOne - 1) && setNewsCornerOpen(false));
  // The shop needn't be there before somebody goes to it.
  else if (shopItem > 0 && (await import('../shop/wayToShop.ts')).leadToItem(shopItem)) setNewsCornerOpen(false);
};
