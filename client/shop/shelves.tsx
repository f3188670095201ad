/*
 * Lays out the shelves for looks, extras and heroes. `offers` supplies lists that are already
 * filtered and sorted, while `shopState` holds the filters, the chosen page of looks and the
 * scroll places. The components observe both, so a new filter or purchase redraws the list. Heroes
 * call `openItem` from here, whereas the other entries are tiles that do so themselves.
 */
import { observer } from 'mobx-react-lite';
import { MapAreas } from '../../rules/mapAreas.ts';
import { HeroPortrait } from '../arena/HeroPortrait.tsx';
import { heroAt } from '../catalogue/tables.ts';
import { LongList } from '../views/LongList.tsx';
import { Pager } from '../views/Pager.tsx';
import { SlidingTabBar } from '../views/SlidingTabBar.tsx';
import { whenOpen } from '../village/areaLevels.ts';
import { travelToArea } from '../village/villageMap.ts';
import { type Offer, offers } from './offers.ts';
import { openItem } from './openItem.ts';
import styles from './shelves.module.css';
import { chooseLooks, shopState } from './shopState.ts';
import { ChestTile, ExtraRow, FlareRow, SkinTile } from './tiles.tsx';

/**
 * An item's number doesn't change when a list is sorted or filtered anew, so it can serve as the
 * key.
 */
const numberOf = ({ item }: Offer): number => item;
/**
 * Goes by whether the record has any `frames`, not by its kind.
 */
const isChest = ({ record }: Offer): boolean => record.frames.length > 0;

/**
 * Chests stand before the skins, but only while no path is chosen; with a filter set, just the
 * matching skins remain. `skinsPlace` lives in `shopState`, so it outlasts this component.
 */
const Skins = observer(() => (
  <LongList
    label="Skins"
    items={[...(shopState.skinFilter === 0 ? offers.chests : []), ...offers.skins]}
    keyOf={numberOf}
    entryHeight="31.6cqw"
    columns={3}
    part={15}
    place={shopState.skinsPlace}
    className={styles.grid}
  >
    {(offer) => (isChest(offer) ? <ChestTile offer={offer} /> : <SkinTile offer={offer} />)}
  </LongList>
));

const Flares = observer(() => (
  <LongList label="Flares" items={offers.flares} keyOf={numberOf} entryHeight="13cqh" className={styles.list}>
    {(offer) => <FlareRow offer={offer} />}
  </LongList>
));

const green = 'linear-gradient(to right, #0c9677, var(--teal))';
/**
 * The position in this list is the page number, so its order must match both the tabs and the
 * pages in `LookShelf`.
 */
const looks = ['skins', 'flares'] as const;

export const LookShelf = observer(() => {
  // Tab bar and pager follow this one number and both report to `choose`. Choosing place 1 stores
  // "flares", which makes the page 1 for both, so they can't get out of step.
  const page = looks.indexOf(shopState.looks);
  const choose = (place: number) => chooseLooks(looks[place]!);
  return (
    <div className={styles.looks}>
      <SlidingTabBar
        label="Looks"
        tabs={[
          { name: 'Skin', width: '35cqw', gradient: green },
          { name: 'Flare', width: '35cqw', gradient: green.replace('right', 'left') },
        ]}
        selected={page}
        onChange={choose}
        height="4cqh"
      />
      <div className={styles.lookPages}>
        <Pager pages={[() => <Skins />, () => <Flares />]} page={page} onChange={choose} fixed={false} />
      </div>
    </div>
  );
});

export const ExtraShelf = observer(() => (
  <LongList label="Extras" items={offers.extras} keyOf={numberOf} entryHeight="13cqh" className={styles.list}>
    {(offer) => <ExtraRow offer={offer} />}
  </LongList>
));

/**
 * The journey is handed over as a callback, which leaves it to `whenOpen` whether it starts.
 */
const goToArena = () => whenOpen(MapAreas.arena, () => travelToArea(MapAreas.arena));

/**
 * Two numbers are in play here: `record.target` is the hero's own and finds the name and portrait,
 * while `item` is the number in the shop, which `openItem` and the key need. `offers.heroes`
 * leaves out heroes without a row, so the lookup of the name has one to find.
 */
export const HeroShelf = observer(() => (
  <div className={styles.heroes}>
    <button type="button" className={styles.arena} onClick={goToArena}>
      Heroes are characters you can play with in the <strong>Dragons Arena</strong>.
      <br />
      Unlock them to keep them forever!
    </button>
    <LongList
      label="Heroes"
      items={offers.heroes}
      keyOf={numberOf}
      entryHeight="31.6cqw"
      columns={3}
      place={shopState.heroesPlace}
      className={styles.grid}
    >
      {({ item, record }) => (
        <button type="button" aria-label={heroAt(record.target).name} onClick={() => openItem(item)}>
          <HeroPortrait hero={record.target} size="26.6cqw" />
        </button>
      )}
    </LongList>
  </div>
));
