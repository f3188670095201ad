/*
 * Puts together the multiplayer screen: pages of floors, a header, the party panel and a bar to
 * get ready. The tab, the ticked floors and the scroll offsets are shared through
 * multiplayerMenuState, so the tab bar, the pager and the tiles stay in step. Ticking a floor
 * takes the party panel away and hands the floor to the bar, where submitSelection acts on the
 * ticks and clearTicks drops them. Selecting a place of the party clears the screen's top for the
 * Fellows Board.
 */
import { observer } from 'mobx-react-lite';
import { FightMode } from '../../rules/enumerations.ts';
import { ARENA, GRAND_DUNGEON } from '../../rules/numbers.ts';
import { HELPER_LEVEL } from '../../rules/party.ts';
import { EnterButton } from '../dungeon/EnterButton.tsx';
import { FloorList } from '../dungeon/FloorList.tsx';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { textGradient } from '../views/colours.ts';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { NotificationOptInSwitch } from '../views/NotificationOptInSwitch.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { Pager } from '../views/Pager.tsx';
import { SlidingTabBar } from '../views/SlidingTabBar.tsx';
import { TitleBar } from '../views/TitleBar.tsx';
import { MultiplayerFloorTile } from './MultiplayerFloorTile.tsx';
import styles from './MultiplayerPortal.module.css';
import {
  clearTicks,
  MenuTab,
  multiplayerMenuState,
  queuedPlaces,
  selectTab,
  submitSelection,
} from './multiplayerMenu.ts';
import { PartyPanel } from './PartyPanel.tsx';
import { hasCompanions, partyState } from './partyState.ts';

/**
 * The order has to follow the numbers of MenuTab, since the selected tab is handed to the bar as a
 * position in this list.
 */
const tabs = [
  { name: 'Multiplayer', width: '30cqw', gradient: 'linear-gradient(to right, #a025f7, #8b14e0, #6e07b8)' },
  { name: 'DK Help', width: '30cqw', gradient: 'linear-gradient(to right, #05786b, #06938e, #07a090)' },
];

const titleOf = (): string => {
  // The arena and the Grand Dungeon share the queue list but are no floors, so waiting for them
  // alone leaves the plain title. Floor indices start at 0: [2] reads "Ready on Floor 3", and [2,
  // 4] reads "Ready on 2 Floors".
  const floors = dataStore.read('partyStatus').own.queues.filter((place) => place !== ARENA && place !== GRAND_DUNGEON);
  if (floors.length === 0) return 'Multiplayer Dungeon';
  return floors.length === 1 ? `Ready on Floor ${floors[0]! + 1}` : `Ready on ${floors.length} Floors`;
};

const title = (colours: string[], text: string) => (
  <OutlinedText outline={2} gradient={textGradient(colours, [0, 1])}>
    {text}
  </OutlinedText>
);

/** As large as fits between the gear and the bell. Below the tabs it has the whole width. */
const BETWEEN_CORNERS = 'min(4.25cqh, var(--beside-gear) / 8.5)';

const Header = observer(({ hasHelp }: { hasHelp: boolean }) => {
  const { tab } = multiplayerMenuState;
  return (
    <TitleBar height={hasHelp ? '15cqh' : '10cqh'} titleSize={hasHelp ? '4.25cqh' : BETWEEN_CORNERS}>
      {hasHelp && <SlidingTabBar label="Queue" tabs={tabs} selected={tab} onChange={selectTab} height="5cqh" />}
      <h1>
        {tab === MenuTab.help ? (
          <>
            <GameIcon source="icons/109.png" width="3.75cqh" height="3.75cqh" />
            {title(['#09d8c2', '#06938e'], 'DK Help Queue')}
            <GameIcon source="icons/109.png" width="3.75cqh" height="3.75cqh" />
          </>
        ) : (
          title(['#a025f7', '#8b14e0'], titleOf())
        )}
      </h1>
    </TitleBar>
  );
});

const Floors = observer(({ tab }: { tab: MenuTab }) => {
  const { ticks, offsets } = multiplayerMenuState;
  const ticked = ticks[tab]!;
  // Something stands at the foot of the matches tab at any time: the party panel, or the bar once
  // a floor is ticked. The help tab has no party panel, so it needs the room only with a tick.
  return (
    <FloorList
      offsets={offsets}
      list={tab}
      hasBar={tab === MenuTab.matches || ticked.length > 0}
      chosen={ticked.at(-1) ?? -1}
    >
      {(floor) => <MultiplayerFloorTile key={floor} floor={floor} tab={tab} />}
    </FloorList>
  );
});

/**
 * The floors stay under the notice when the player has companions, so the page keeps its list.
 */
const HelpPage = observer(() => (
  <>
    <Floors tab={MenuTab.help} />
    {hasCompanions() && <p className={styles.veil}>DK Help Queue is not available while in a party</p>}
  </>
));

const QueueBar = observer(() => {
  const { floors, mode } = multiplayerMenuState;
  // The bar stands for the floor ticked last, and -1 tells it that there is none.
  const last = floors.at(-1) ?? -1;
  // The label looks at the last floor alone: with 2 and 5 ticked and only 2 queued, it says
  // "Ready".
  const isQueued = queuedPlaces().includes(last);
  return (
    <EnterButton
      label={isQueued ? 'Cancel' : 'Ready'}
      place={last}
      mode={mode}
      entryStamp={0}
      enabled={!isQueued}
      onEnter={submitSelection}
      onClose={clearTicks}
    />
  );
});

/** Where players form a party and wait for common dungeons, or to be called against Dungeon Keepers. */
export const MultiplayerPortal = observer(() => {
  const { tab, floors } = multiplayerMenuState;
  const hasHelp = currentLevel() >= HELPER_LEVEL;
  // Counts in the matches tab only, because the party panel with its Fellows Board is shown there
  // and not in the help tab.
  const isChoosing = tab === MenuTab.matches && partyState.selectedSlot !== 0;
  // The pages stand in the order of MenuTab, so the tab serves as the page number. Players below
  // the helper level have a single page, and the pager is then held at 0 whatever the tab.
  const pages = [() => <Floors tab={MenuTab.matches} />, ...(hasHelp ? [() => <HelpPage />] : [])];
  // A layer is emptied by undefined, not by false. The header's value is hasHelp itself, so it
  // also shows, in its lower form, for players without the help tab.
  return (
    <>
      <div className={styles.pages} data-tall={hasHelp}>
        <Pager pages={pages} page={hasHelp ? tab : 0} onChange={selectTab} fixed={isChoosing} />
      </div>
      <FadingLayer value={isChoosing ? undefined : hasHelp} className={styles.top}>
        {(hasHelp) => <Header hasHelp={hasHelp} />}
      </FadingLayer>
      <FadingLayer value={tab === MenuTab.matches && floors.length === 0 ? true : undefined} className={styles.party}>
        {() => <PartyPanel mode={FightMode.dungeon} />}
      </FadingLayer>
      <QueueBar />
      {!isChoosing && <NotificationOptInSwitch />}
    </>
  );
});
