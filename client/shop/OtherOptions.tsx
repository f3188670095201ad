/*
 * Draws a dialog with ways to support the game, each a button with a line of text, from a fixed
 * table. The table is built when the module loads, so whether an option has an address is settled
 * then. Sharing and the community link read the settings again at the tap.
 */
import { showNpcMessage } from '../app/npcMessages.ts';
import { closeOverlaySlot } from '../app/overlays.ts';
import { merchant } from '../app/speakers.ts';
import { openStoreReview, storePage } from '../app/support.ts';
import { copyText } from '../platform/clipboard.ts';
import { openLink } from '../platform/links.ts';
import { settings } from '../platform/settings.ts';
import { shareText } from '../platform/sharing.ts';
import { openAdsCorner } from '../rewards/adsCorner.ts';
import { LabelButton } from '../views/LabelButton.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './OtherOptions.module.css';

/**
 * Tries three ways in turn: the share function, then the clipboard, then a message that spells the
 * address out. A share that went through ends it without a word; otherwise the merchant speaks,
 * and his line depends on whether the copy worked.
 */
const shareGame = async (): Promise<void> => {
  const { siteUrl } = settings;
  if (await shareText(siteUrl)) return;
  const line = (await copyText(siteUrl))
    ? 'I copied our address for you. Pass it on to your friends!'
    : `Tell your friends where to find us:\n${siteUrl}`;
  showNpcMessage(merchant(line));
};

interface Option {
  label: string;
  colour: string;
  text: string;
  /** Where it leads, if it leads out of the game. Without an address it isn't offered. */
  address?: string;
  /**
   * May return anything, such as the promise of shareGame; nothing here reads the result.
   */
  act: () => unknown;
}

/**
 * The order here is the order on screen, and each label is also the React key, so labels must
 * differ. Options are left out only when their address is the empty string; those that name no
 * address have undefined there and stay.
 */
const options: readonly Option[] = [
  {
    label: 'Watch Ads',
    colour: 'var(--amber)',
    text: 'You can choose to watch Rewarded Ads to earn Shards!',
    act: () => {
      // Comes first, so that this close can't take away what openAdsCorner puts up.
      closeOverlaySlot();
      openAdsCorner();
    },
  },
  {
    label: 'Write a review',
    colour: '#c2a500',
    text: 'Constructive reviews allow us to improve and reach more players. The more we are, the merrier!',
    address: storePage,
    act: () => openStoreReview({ log: true }),
  },
  {
    label: 'Join the community',
    colour: '#0056eb',
    text: 'Join our Discord community to find Guilds, set up multiplayer runs and much more!',
    address: settings.communityInviteUri,
    act: () => openLink(settings.communityInviteUri),
  },
  {
    label: 'Share',
    colour: '#1bc49e',
    text: 'Sharing is caring. Let your friends know you are playing Emberholt, and start playing together!',
    act: shareGame,
  },
];

/** What helps the game along, beside buying nothing. */
export const OtherOptions = () => (
  <div role="dialog" aria-label="Other Options" className={styles.options}>
    <OutlinedText className={styles.title}>Other ways to support the game's development</OutlinedText>
    {options.map(
      ({ label, colour, text, address, act }) =>
        address !== '' && (
          <div key={label} className={styles.option}>
            <LabelButton label={label} colour={colour} height="4.5cqh" width="55cqw" onClick={act} />
            <OutlinedText>{text}</OutlinedText>
          </div>
        ),
    )}
  </div>
);
