/*
 * Shows the corner where ads are exchanged for Shards, with a switch for personalized ads, the
 * daily count and one button. The counts and amounts come from `rewardedAd` in the data store,
 * while `rewardedAds` holds the player's choice and whether an ad is still unpaid. The components
 * only read these and hand each press on, and as observers they redraw when either changes.
 */
import { observer } from 'mobx-react-lite';
import { showNpcMessage } from '../app/npcMessages.ts';
import { openPanel } from '../app/overlays.ts';
import { SHARDS } from '../pictures/currencyIcons.ts';
import { claimUnpaidAd, enoughAds, rewardedAds, setPersonalizedAds, watchAd } from '../player/rewardedAds.ts';
import { dataStore } from '../store/dataStore.ts';
import { textGradient } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { SwitchRow } from '../views/SwitchRow.tsx';
import styles from './AdsCorner.module.css';

const gold = textGradient(['var(--gold)', 'var(--amber)', '#a88011'], [0.2, 0.65, 1]);

/**
 * One button with three outcomes. An unpaid ad comes first, so a player who has watched 5 of 5 can
 * still claim the last reward. Without one, the same player gets the message that it was enough
 * for today.
 */
const AdButton = observer(() => {
  const { watched, limit, shards, shardsPersonalized } = dataStore.read('rewardedAd');
  // Also false when the limit is 0, so no ad is offered then.
  const canWatch = watched < limit;
  const act = () => {
    if (rewardedAds.unpaid) claimUnpaidAd();
    else if (canWatch) watchAd();
    else showNpcMessage(enoughAds);
  };
  // `aria-disabled` instead of `disabled` keeps the button clickable. With `disabled` the press
  // would never reach `act`, and the message about the limit couldn't show.
  return (
    <button type="button" className={styles.button} aria-disabled={!canWatch && !rewardedAds.unpaid} onClick={act}>
      {rewardedAds.unpaid ? (
        'Claim Reward'
      ) : (
        <>
          Watch for {rewardedAds.personalized ? shardsPersonalized : shards}
          <GameIcon source={SHARDS} label="Shards" width="3.5cqh" height="3.5cqh" />
        </>
      )}
    </button>
  );
});

/** How many ads the player has watched today, and how many there are. */
export const DailyAds = observer(({ className }: { className?: string }) => {
  const { watched, limit } = dataStore.read('rewardedAd');
  return (
    <span className={className}>
      Daily Ads: {watched}/{limit}
    </span>
  );
});

/** Where players earn Shards by watching ads. */
export const AdsCorner = observer(() => (
  <div className={styles.corner} role="dialog" aria-label="Ads Corner">
    <header className={styles.header}>
      <OutlinedText gradient={gold}>Ads Corner</OutlinedText>
    </header>
    <div className={styles.body}>
      <p>Watch Ads to gain Shards and support the development of Emberholt!</p>
      <div className={styles.personalized}>
        <SwitchRow
          label="Watch personalized Ads for more Shards!"
          longLabel
          on={rewardedAds.personalized}
          onChange={setPersonalizedAds}
        />
      </div>
      <DailyAds className={styles.count} />
      <button
        type="button"
        className={styles.privacy}
        onClick={() => openPanel('terms', { privacyFirst: true }, { slot: 1 })}
      >
        If you choose to watch Ads, some data may be collected by our Partners.
        <br />
        Check our <u>Privacy Policy</u> for more information.
      </button>
    </div>
    <AdButton />
  </div>
));
