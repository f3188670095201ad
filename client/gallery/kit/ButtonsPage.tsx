/*
 * Shows buttons, tabs, a pager, a zoomable canvas and text boxes with sample settings. Most
 * handlers do nothing; only the tabs, the pager and the first text box change state, which is kept
 * here and passed back to them. The buttons differ in one or two props each, so a change to a
 * shared view can be compared across its variants.
 */
import { useState } from 'react';
import { GameButton } from '../../views/GameButton.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { LabelButton } from '../../views/LabelButton.tsx';
import { Pager } from '../../views/Pager.tsx';
import { PanelCloseButton } from '../../views/PanelCloseButton.tsx';
import { PanZoom } from '../../views/PanZoom.tsx';
import { SlidingTabBar } from '../../views/SlidingTabBar.tsx';
import { TextInputBox } from '../../views/TextInputBox.tsx';
import styles from '../ViewKit.module.css';

/**
 * Spread into each GameButton, so they all have the same box and font size and differ only by
 * their other props.
 */
const size = { width: '45cqw', height: '7cqh', fontSize: '3.5cqh' };
/**
 * Much longer than the other labels, yet put into the same box as "Enter", which shows how a
 * button copes with too much text. LabelButton gets it too.
 */
const long = 'Return to the Mysterious Depths of the Grand Dungeon';
/**
 * Also given to the second text box, whose value therefore stays fixed. That sample mixes three
 * scripts and is exactly as long as its limit of 15 characters.
 */
const nothing = () => {};

/**
 * The canvas measures 600 by 300 inside a frame 120 pixels high. Even at the least scale of 0.5 it
 * is 150 high, so there is still something to pan.
 */
export const ButtonsPage = () => {
  // Shared by the tab bar and the pager, so moving one moves the other. Both have three entries;
  // an entry added to one needs a partner in the other, or the index would point past the end of
  // the shorter list.
  const [tab, setTab] = useState(0);
  const [name, setName] = useState('');
  return (
    <div className={styles.column}>
      <div className={styles.row}>
        <GameButton {...size} label="Enter" onClick={nothing} />
        <GameButton {...size} label="Locked" enabled={false} onClick={nothing} />
        <GameButton {...size} label="Gold" gradient="linear-gradient(#f5c400, #635000)" onClick={nothing} />
        <GameButton {...size} label="Eat Again" sliding fontWeight={700} lineHeight={0.85} onClick={nothing} />
        <GameButton {...size} label={long} onClick={nothing} />
      </div>
      <div className={styles.row}>
        <LabelButton colour="var(--amber)" label="Login" onClick={nothing} />
        <LabelButton colour="#1bc49e" label="New Character" onClick={nothing} />
        <LabelButton colour="#2db7f7" label="Connect" onClick={nothing} />
        <LabelButton colour="var(--grey)" label="Logout" onClick={nothing} />
        <LabelButton colour="var(--violet)" label={long} onClick={nothing} />
      </div>
      <SlidingTabBar
        label="Shop"
        height="5cqh"
        selected={tab}
        onChange={setTab}
        tabs={[
          { name: 'Skins', width: '20cqw', gradient: 'linear-gradient(to right, var(--blue), var(--teal))' },
          { name: 'Flares', width: '20cqw', gradient: 'linear-gradient(to right, var(--red), var(--amber))' },
          { name: 'Other', width: '14cqw', gradient: 'var(--violet)' },
        ]}
      />
      <div style={{ width: '100%', height: '5cqh', textAlign: 'center' }}>
        <Pager page={tab} onChange={setTab} pages={[() => 'All the skins', () => 'All the flares', () => 'The rest']} />
      </div>
      <div style={{ position: 'relative', width: '60cqw', height: 120, background: 'var(--ink)' }}>
        <PanZoom label="Canvas" width={600} height={300} leastScale={0.5} mostScale={2}>
          <GameIcon source="icons/12.png" width="600px" height="300px" />
        </PanZoom>
      </div>
      <TextInputBox value={name} onChange={setName} hint="Character Name" maxLength={15} />
      <TextInputBox
        value="Łukasz 勇者 Ольга"
        onChange={nothing}
        hint="Search Player"
        maxLength={15}
        width="60cqw"
        underline="var(--amber)"
      />
      <PanelCloseButton onClick={nothing} />
    </div>
  );
};
