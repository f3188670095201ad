/*
 * Plays a notice with a countdown in place of a rewarded ad, and supplies an id where a device
 * would have an advertising id. `loadStandInAd` hands out `show` after a short wait, or fails
 * without a network. From then on the countdown decides about the reward, and closing the dialog
 * decides when `show` resolves; the two are independent.
 */
import styles from './adStandIn.module.css';
import type { RewardedAd } from './ads.ts';
import { pause } from './pause.ts';

/** In seconds. */
const LENGTH = 5;
const TIME_TO_LOAD = 700;

/** From the village's own notice board. */
const notices = [
  "Old Hazel's hazel sticks.\nBent by nature, sold by weight.",
  'Lost: one boot, left.\nFound: one boot, right.\nLet us talk.',
  'The Canteen: now with chairs.',
  'Tired of heavy armor?\nTry our light armor. It is the same armor, but the boy carries it.',
  "Grim and Grum, Removals.\nWe remove things. Don't ask.",
];

const element = (name: string, className: string | undefined, text = ''): HTMLElement =>
  Object.assign(document.createElement(name), { className, textContent: text });

/**
 * 16 random bytes as 32 hex digits. The padding keeps the length fixed: 10 becomes "0a", not "a".
 */
const randomName = (): string =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join('');

/** Three notes, as loud as the player wants ads. */
const playJingle = (volume: number): void => {
  // Without sound the ad runs just the same.
  if (volume === 0 || !globalThis.AudioContext) return;
  const context = new AudioContext();
  const gain = new GainNode(context, { gain: volume / 2 });
  gain.connect(context.destination);
  for (const [place, frequency] of [392, 523.25, 659.25].entries()) {
    const note = new OscillatorNode(context, { type: 'triangle', frequency });
    note.connect(gain);
    // Each note lasts a fifth of a second: they start at 0, 0.2 and 0.4, and the last ends at 0.6.
    note.start(context.currentTime + place / 5);
    note.stop(context.currentTime + (place + 1) / 5);
    // The last note gives the audio context back; otherwise every ad would leave one open.
    if (place === 2) note.onended = () => context.close();
  }
};

const show: RewardedAd['show'] = ({ volume, onReward, onPaid }) =>
  new Promise((resolve) => {
    const screen = element('dialog', styles.screen) as HTMLDialogElement;
    screen.ariaLabel = 'Ad';
    const countdown = element('p', styles.countdown);
    const close = element('button', styles.close, '×') as HTMLButtonElement;
    close.type = 'button';
    close.ariaLabel = 'Close ad';
    const notice = notices[Math.floor(Math.random() * notices.length)]!;
    screen.append(
      countdown,
      close,
      element('p', styles.notice, notice),
      element('small', undefined, 'This stands in for an ad.'),
    );
    document.body.append(screen);

    let left = LENGTH;
    // Called at once with 5 and then every second, so the reward comes after five seconds.
    const tick = () => {
      countdown.textContent = left > 0 ? `Reward in ${left}` : 'You earned your reward';
      if (left > 0) return;
      // Stops the timer before paying, so that payment and reward come only once per showing.
      clearInterval(timer);
      onPaid(0.01, 'USD');
      // A new name each time, since `onReward` promises one that no other showing has.
      onReward(randomName());
    };
    const timer = setInterval(() => {
      left--;
      tick();
    }, 1_000);
    tick();
    // Only closes the dialog. The cleaning up is left to `onclose`, which runs for every way of
    // closing.
    close.onclick = () => screen.close();
    // Also by the back gesture of the device.
    screen.onclose = () => {
      // Whoever closes early stops the countdown here and gets no reward.
      clearInterval(timer);
      screen.remove();
      resolve();
    };
    // Works only once the dialog is in the document, hence after the `append`.
    screen.showModal();
    playJingle(volume);
  });

/** Takes a moment to load, needs a network, and pays only those who stay to the end. */
export const loadStandInAd = async (): Promise<RewardedAd> => {
  await pause(TIME_TO_LOAD);
  // Asked after the wait, so a network lost in the meantime counts too.
  if (!navigator.onLine) throw new Error('0: There is no network, stand-in');
  return { show };
};

/**
 * Made once, so it stays the same until the page is loaded again.
 */
const advertisingId = randomName();

/** Browsers have no advertising id, but players can tell them that nobody may follow them. */
export const readAdvertisingId = async (): Promise<{ id: string; limited: boolean }> => {
  // The cast adds a property that the type of `navigator` may lack; where a browser lacks it, it
  // is `undefined` and limits nothing.
  const { doNotTrack, globalPrivacyControl } = navigator as Navigator & { globalPrivacyControl?: boolean };
  return { id: advertisingId, limited: doNotTrack === '1' || globalPrivacyControl === true };
};
