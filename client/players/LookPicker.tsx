/*
 * Lets players choose how they look, one page for each sort of thing to wear. The tabs table
 * drives it all: heading, tab bar and pager follow one open place in it, and each page lists the
 * numbers that lookChoices gives for its sort, drawn by the card of that tab. That open place is
 * the only state kept here. The skin filter lives in ownLook.ts, and the colour, the badge and the
 * news are read from the data store.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentType, useEffect, useState } from 'react';
import { OwnedSort } from '../../protocol/messages/refresh.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { settings } from '../platform/settings.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeGet } from '../store/synchronisation.ts';
import { AlertFlash } from '../views/AlertFlash.tsx';
import { CornerTab } from '../views/CornerTab.tsx';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { cssColour, textGradient } from '../views/colours.ts';
import { FilterDropdown } from '../views/filters.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { HpFlareGlyph, ProfileFlareGlyph, RankingFlareGlyph, SkinGlyph, TitleGlyph } from '../views/glyphs.ts';
import { LongList } from '../views/LongList.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { Pager } from '../views/Pager.tsx';
import { PickerFrame } from '../views/PickerPage.tsx';
import { SlidingTabBar } from '../views/SlidingTabBar.tsx';
import { HpFlareCard, ProfileFlareCard, RankingFlareCard, SkinCard, TitleCard } from './LookCards.tsx';
import styles from './LookPicker.module.css';
import { changeColour, closeLookPicker, lookChoices, skinFilter, toggleCommunityBadge } from './ownLook.ts';
import { openPlayerProfile } from './profileCard.ts';

interface Tab {
  /**
   * Serves as heading, as label in the tab bar and as key into corners. Whoever renames a tab has
   * to rename its key there too, or its corner buttons disappear.
   */
  name: string;
  Sign: ComponentType;
  /**
   * Decides both which numbers the page lists and which list of newUnlockables lights the dot on
   * the tab.
   */
  sort: keyof typeof lookChoices;
  Card: ComponentType<{ number: number }>;
  /** With the gap to the next card. */
  height: string;
}

/**
 * The order counts: a place in this list is the page number for both the pager and the tab bar.
 */
const tabs: readonly Tab[] = [
  { name: 'Title', Sign: TitleGlyph, sort: OwnedSort.titles, Card: TitleCard, height: '13cqh' },
  {
    name: 'Profile Flare',
    Sign: ProfileFlareGlyph,
    sort: OwnedSort.profileFlares,
    Card: ProfileFlareCard,
    height: '21cqh',
  },
  { name: 'Skin', Sign: SkinGlyph, sort: OwnedSort.skins, Card: SkinCard, height: '13cqh' },
  {
    name: 'Ranking Flare',
    Sign: RankingFlareGlyph,
    sort: OwnedSort.rankingFlares,
    Card: RankingFlareCard,
    height: '13cqh',
  },
  { name: 'HP Bar Flare', Sign: HpFlareGlyph, sort: OwnedSort.hpFlares, Card: HpFlareCard, height: '13cqh' },
];
/**
 * Place of the skin entry in tabs, counted from 0. The picker opens there, so this has to move
 * along with the entry.
 */
const SKINS = 2;
/**
 * In a container of 400 by 1000 px this is min(320, 400) / 6, about 53 px, so that the five tabs
 * fill five sixths of the 320 px.
 */
const TAB = 'calc(min(80cqw, 40cqh) / 6)';

/** A dot while something of that sort hasn't been looked at. */
const TabSign = observer(({ tab, isOpen }: { tab: Tab; isOpen: boolean }) => (
  <span className={styles.sign}>
    <tab.Sign />
    <span className={styles.news}>
      <AlertFlash
        shown={dataStore.read('newUnlockables')[tab.sort]!.length > 0}
        animated={!isOpen}
        size="1.5cqh"
        colour="var(--amber)"
        glow="#a88011"
      />
    </span>
  </span>
));

/**
 * The player's id is read at the tap and not while drawing, so this needs no observer.
 */
const ProfileCorner = () => (
  <CornerToggleButton label="Profile" onClick={() => openPlayerProfile(dataStore.playerIdOfSlot())}>
    <ProfileFlareGlyph className={styles.corner} />
  </CornerToggleButton>
);

/**
 * Shows the stored value and keeps none itself, so the button changes when basicData does.
 */
const BadgeCorner = observer(() => (
  <CornerToggleButton
    side="right"
    label="Discord Badge"
    on={dataStore.read('basicData').communityBadge}
    onClick={() => toggleCommunityBadge()}
  >
    <GameIcon source="icons/discord.svg" width="4.5cqh" height="4.5cqh" tint="var(--white)" />
  </CornerToggleButton>
));

/**
 * The filter tab is highlighted from path 1 up; 0 leaves it plain.
 */
const SkinCorners = observer(() => (
  <>
    <CornerTab highlighted={skinFilter.path > 0}>
      <FilterDropdown value={skinFilter.path} onChange={(path) => skinFilter.put({ path })} />
    </CornerTab>
    <CornerToggleButton side="right" label="Colour" onClick={changeColour}>
      <span className={styles.colour} style={{ '--colour': cssColour(dataStore.read('basicData').colour) }} />
    </CornerToggleButton>
  </>
));

/**
 * By the name of the tab. Ranking Flare and HP Bar Flare have no entry, so the lookup gives
 * undefined and the frame gets no corners. The badge button also needs an invitation address in
 * the settings.
 */
const corners: Record<string, ComponentType> = {
  Title: ProfileCorner,
  'Profile Flare': () => (
    <>
      <ProfileCorner />
      {settings.communityInviteUri && <BadgeCorner />}
    </>
  ),
  Skin: SkinCorners,
};

/**
 * The choices are read while this observer draws, so a change in them redraws the list and not the
 * whole picker. The numbers are the keys of the list as well and mustn't occur twice within a
 * sort.
 */
const Choices = observer(({ sort, Card, height }: Tab) => (
  <LongList items={lookChoices[sort]()} keyOf={(number) => number} entryHeight={height} className={styles.list}>
    {(number) => <Card number={number} />}
  </LongList>
));

/** How the character is shown to others: its title, skin and colour, and the frames that it has collected. */
export const LookPicker = observer(() => {
  const [open, setOpen] = useState(SKINS);
  // The entry exists, because open starts at SKINS and otherwise comes from the tab bar or the
  // pager, which are both built from tabs.
  const { name } = tabs[open]!;
  const Corners = corners[name];
  // Tab bar and pager share this, so that either one moves the other along and both make the same
  // sound.
  const show = (tab: number) => {
    setOpen(tab);
    playSoundEffect(MenuSound.click);
  };
  useEffect(() => {
    // Asks for the lists of all tabs when the picker opens. The empty dependency list keeps a turn
    // of the page from asking again.
    for (const key of ['titles', 'skins', 'flaresHP', 'flaresProfile', 'flaresRanking'] as const) storeGet(key);
  }, []);
  return (
    <PickerFrame
      onClose={closeLookPicker}
      corners={Corners && <Corners />}
      header={
        <>
          <h1>
            <OutlinedText outline={0} gradient={textGradient(['#7d3dff', 'var(--teal)'], [0.3, 1])}>
              {name}
            </OutlinedText>
          </h1>
          <div className={styles.tabs}>
            <SlidingTabBar
              label="Look"
              selected={open}
              onChange={show}
              height="5cqh"
              spacing="0px"
              background="transparent"
              tabs={tabs.map((tab, place) => ({
                name: tab.name,
                label: <TabSign tab={tab} isOpen={place === open} />,
                width: TAB,
                gradient: 'linear-gradient(to top, var(--violet), var(--teal))',
              }))}
            />
          </div>
        </>
      }
    >
      <Pager page={open} onChange={show} pages={tabs.map((tab) => () => <Choices {...tab} />)} />
    </PickerFrame>
  );
});
