/*
 * Lays out the shop: shelves under a tab bar, the Shards view that takes their place, and the
 * corners, ads button and gift dialog around them. shopState says which shelf is chosen and
 * whether the Shards view is up. The tab bar and the pager both report to chooseShelf and both
 * take their place from shopState, so they move together.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ARENA_LEVEL } from '../../rules/party.ts';
import { openAdsCorner } from '../rewards/adsCorner.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { AdGlyph } from '../views/glyphs.ts';
import { Pager } from '../views/Pager.tsx';
import { PulsingIconButton } from '../views/PulsingIconButton.tsx';
import { SlidingTabBar } from '../views/SlidingTabBar.tsx';
import { lookInto } from './chestSkins.ts';
import { GiftDialog } from './GiftDialog.tsx';
import { offers } from './offers.ts';
import { ShardsCount } from './ShardsCount.tsx';
import { ShardsView } from './ShardsView.tsx';
import { ShopCorners } from './ShopCorners.tsx';
import styles from './ShopPage.module.css';
import { ExtraShelf, HeroShelf, LookShelf } from './shelves.tsx';
import { chooseShelf, type Shelf, shopState } from './shopState.ts';

/** What is in the chests can wait until the player sees them. */
const SHOP_STANDS = 150;

/**
 * The order matters: players below ARENA_LEVEL get the first two, so the hero shelf has to stay
 * last. Each view is a function, so building this table creates no shelf.
 */
const shelves: readonly { shelf: Shelf; name: string; colours: string; view: () => React.ReactNode }[] = [
  { shelf: 'look', name: 'Look', colours: '#0c9677, var(--teal)', view: () => <LookShelf /> },
  { shelf: 'extra', name: 'Extra', colours: '#8b14e0, #52068a', view: () => <ExtraShelf /> },
  { shelf: 'hero', name: 'Hero', colours: '#960e0e, var(--red)', view: () => <HeroShelf /> },
];

const Shelves = observer(() => {
  const open = shelves.slice(0, currentLevel() >= ARENA_LEVEL ? 3 : 2);
  // When the chosen shelf isn't open, as with hero below ARENA_LEVEL, findIndex gives -1 and the
  // maximum turns that into 0, the look shelf. shopState itself is not changed by this.
  const place = Math.max(
    0,
    open.findIndex(({ shelf }) => shelf === shopState.shelf),
  );
  // The place counts within the open shelves, which is the list that both the tabs and the pages
  // are made from.
  const choose = (place: number) => chooseShelf(open[place]!.shelf);
  return (
    <>
      <div className={styles.tabs}>
        <SlidingTabBar
          label="Shelves"
          tabs={open.map(({ name, colours }) => ({
            name,
            width: open.length === 2 ? '30cqw' : '22.5cqw',
            gradient: `linear-gradient(to right, ${colours})`,
          }))}
          selected={place}
          onChange={choose}
          height="5cqh"
          radius="5cqh"
        />
      </div>
      <div className={styles.pages}>
        <Pager pages={open.map(({ view }) => view)} page={place} onChange={choose} />
      </div>
    </>
  );
});

/**
 * Pulses while ads are left: at 4 of 5 it does, at 5 of 5 it rests but still opens the corner.
 */
const AdsButton = observer(() => {
  const { watched, limit } = dataStore.read('rewardedAd');
  return (
    <PulsingIconButton label="Ads Corner" colour="var(--amber)" pulsing={watched < limit} onClick={openAdsCorner}>
      <AdGlyph />
    </PulsingIconButton>
  );
});

/** What players get for their Shards, and how they come by more. */
export const ShopPage = observer(() => {
  // Runs once for each mount and reads the list of chests when the timer fires, so chests that
  // join later are not looked into from here. The calls are not awaited and start one right after
  // the other. Leaving within the 150 ms cancels the timer, and no chest is looked into.
  useEffect(() => {
    const timer = setTimeout(() => {
      for (const { item } of offers.chests) lookInto(item);
    }, SHOP_STANDS);
    return () => clearTimeout(timer);
  }, []);
  // The shelves stay mounted under the Shards view, so their state survives; inert keeps taps and
  // focus away from them meanwhile.
  return (
    <div className={styles.shop}>
      <div className={styles.badge}>
        <ShardsCount />
      </div>
      <div className={styles.shelves} inert={shopState.shardsShown}>
        <Shelves />
      </div>
      <FadingLayer value={shopState.shardsShown || undefined} className={styles.shards}>
        {() => <ShardsView />}
      </FadingLayer>
      <ShopCorners />
      <AdsButton />
      <GiftDialog />
    </div>
  );
});
