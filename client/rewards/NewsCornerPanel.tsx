/*
 * Puts the news, the login rewards and a way to the Ads Corner under each other in one panel. The
 * news comes from the data store as text, picture bytes and sizes, so its look is set by data and
 * not by the stylesheet alone.
 */
import { observer } from 'mobx-react-lite';
import { MapAreas } from '../../rules/mapAreas.ts';
import { bytesUrl } from '../pictures/pictures.ts';
import { dataStore } from '../store/dataStore.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { travelToArea } from '../village/villageMap.ts';
import { DailyAds } from './AdsCorner.tsx';
import { openAdsCorner } from './adsCorner.ts';
import { LoginRewardsPanel } from './LoginRewardsPanel.tsx';
import styles from './NewsCornerPanel.module.css';
import { followNews, setNewsCornerOpen } from './newsCorner.ts';

/**
 * The sizes are fractions of the container's height: a width of 0.25 becomes `25cqh`. Without
 * picture bytes no image is drawn, and the text stands alone.
 */
const NewsBox = observer(() => {
  const { title, body, picture, size, sharp } = dataStore.read('newsData');
  return (
    <button type="button" className={styles.news} onClick={followNews}>
      <OutlinedText className={styles.title}>{title}</OutlinedText>
      {picture.length > 0 && (
        <img
          src={bytesUrl(picture)}
          alt=""
          style={{
            width: `${100 * size.width}cqh`,
            height: `${100 * size.height}cqh`,
            imageRendering: sharp ? 'pixelated' : 'auto',
          }}
        />
      )}
      <p style={{ fontSize: `${100 * size.text}cqh` }}>{body}</p>
    </button>
  );
});

/**
 * The news corner closes first, so it doesn't lie over the shop. `openAdsCorner` isn't awaited,
 * and its panel follows once the ad setting is synchronised.
 */
const goToAdsCorner = (): void => {
  setNewsCornerOpen(false);
  travelToArea(MapAreas.shop);
  openAdsCorner();
};

const AdsCornerTeaser = () => (
  <button type="button" className={styles.teaser} onClick={goToAdsCorner}>
    Get more Shards at the Ads Corner!
    <DailyAds className={styles.count} />
  </button>
);

/** What is new in the village, and what players get for coming back. */
export const NewsCornerPanel = () => (
  <div className={styles.panel}>
    <NewsBox />
    <LoginRewardsPanel />
    <AdsCornerTeaser />
  </div>
);
