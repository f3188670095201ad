import { isInForeground } from './foreground.ts';

const TIME_TO_OPEN = 1_000;

/** Opens a page beside the game. */
export const openLink = (address: string): void => {
  window.open(address, '_blank', 'noopener');
};

/** False when no mail application came up. */
export const openMail = (address: string): Promise<boolean> =>
  new Promise((resolve) => {
    const end = (opened: boolean) => {
      clearTimeout(timer);
      window.removeEventListener('blur', left);
      resolve(opened);
    };
    const left = () => end(true);
    const timer = setTimeout(() => end(!isInForeground()), TIME_TO_OPEN);
    window.addEventListener('blur', left);
    location.href = address;
  });

const isApple = /iPhone|iPad|Macintosh/.test(globalThis.navigator?.userAgent ?? '');

/** The one of two addresses that fits the device. */
export const forThisDevice = ({ ios, android }: { ios: string; android: string }): string => (isApple ? ios : android);
