import { TutorialPlace } from '../../rules/enumerations.ts';
import { openPanel } from '../app/overlays.ts';
import { screenEntered } from '../app/places.ts';
import { syncPersonalizedAds } from '../player/rewardedAds.ts';
import { shopState } from '../shop/shopState.ts';
import { storeRefresh } from '../store/synchronisation.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    adsCorner: object;
  }
}

export const openAdsCorner = async (): Promise<void> => {
  await syncPersonalizedAds();
  storeRefresh('rewardedAd', { show: false });
  screenEntered(TutorialPlace.none);
  openPanel('adsCorner', {}, { onClose: () => screenEntered(TutorialPlace.shop, shopState.screen) });
};
