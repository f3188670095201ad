/*
 * Opens the Ads Corner and declares its panel as one without values.
 */
import { openPanel } from '../app/overlays.ts';
import { screenCovered } from '../app/places.ts';
import { syncPersonalizedAds } from '../player/rewardedAds.ts';
import { storeRefresh } from '../store/synchronisation.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    adsCorner: object;
  }
}

export const openAdsCorner = async (): Promise<void> => {
  // Awaited, so the panel waits for it, but not for the refresh after it.
  await syncPersonalizedAds();
  storeRefresh('rewardedAd', { show: false });
  openPanel('adsCorner', {}, { onClose: screenCovered() });
};
