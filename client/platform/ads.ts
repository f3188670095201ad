import { loadStandInAd, readAdvertisingId } from './adStandIn.ts';

/** An ad that pays for being watched to its end. */
export interface RewardedAd {
  /** Resolves when the player has closed it, rewarded or not. */
  show(options: AdOptions): Promise<void>;
}

interface AdOptions {
  /** 0 to 1. */
  volume: number;
  /** The player has seen enough. `response` is how the service names this showing, and no other. */
  onReward: (response: string) => void;
  /** What the advertiser paid for it. */
  onPaid: (value: number, currency: string) => void;
}

export interface AdRequest {
  /** The place in the game, as the service knows it. */
  unitId: string;
  /** Chosen by what the player watched in the past. */
  personalized: boolean;
}

/**
 * Fails when there is no ad to be had. The game has no advertising account yet, so a stand-in plays; a service of its own
 * takes its place here.
 */
export const loadRewardedAd: (request: AdRequest) => Promise<RewardedAd> = loadStandInAd;

/** A device that withholds its advertising id gives one of zeros. */
const isWithheld = (id: string): boolean => id.length <= 2 * (id.split('0').length - 1);

/** Whether ads may be chosen by what the player watched. Devices and browsers can forbid it. */
export const adPersonalizationAllowed = async (): Promise<boolean> => {
  const { id, limited } = await readAdvertisingId().catch(() => ({ id: '', limited: false }));
  return !limited && !isWithheld(id);
};
