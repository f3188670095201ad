/*
 * Puts the whole fight on the page and starts what must run alongside it. The children take hardly
 * any props: they read partyFight, partyPlayback and the multiFightData record themselves, and
 * OwnSlot hands the player's index to whatever lies below it. The turn clock runs as long as the
 * screen is mounted.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { soundEffectPlayer } from '../../app/soundEffects.ts';
import { waitOverlay } from '../../app/waitOverlay.ts';
import { dataStore } from '../../store/dataStore.ts';
import { DuelStatuses } from '../scene/DuelStatuses.tsx';
import { FightBackground } from '../scene/FightBackground.tsx';
import { ActionCaption, FightLogPanel } from '../scene/FightLogPanel.tsx';
import { FightPanel } from '../scene/FightPanel.tsx';
import { OwnSlot } from '../scene/ownSlot.ts';
import { ChallengeTab } from './ChallengeTab.tsx';
import { ChatBox } from './ChatBox.tsx';
import { fightChat } from './fightChat.ts';
import { placeAt } from './fighterPlaces.ts';
import { MiddleBar } from './MiddleBar.tsx';
import { PartyFighters } from './PartyFighters.tsx';
import styles from './PartyFightScreen.module.css';
import { PartySkills } from './PartySkills.tsx';
import { PartyTalk } from './PartyTalk.tsx';
import { partyFight, partyPlayback } from './partyFight.ts';
import { ResultPanel } from './ResultPanel.tsx';
import { TeamStatuses } from './TeamStatuses.tsx';
import { runTurnClock } from './turnClock.ts';

/**
 * An observer of its own, so that a new room or floor redraws the background without the rest of
 * the screen.
 */
const Ground = observer(() => {
  const { mode, room } = dataStore.read('multiFightData');
  return <FightBackground mode={mode} dungeon={room.dungeon} floor={room.floor} />;
});

/** The status effects count while the player can't choose, or wants to know them. */
const Panel = observer(() => {
  const { mayChoose, statusesOpen, isDuel, turnPlays } = partyFight;
  // Open even without the player's wish while no choice is possible, since the skills are of no
  // use then.
  const open = statusesOpen || !mayChoose;
  // Finds the first slot that isn't empty and gives the fighter shown there, or undefined if the
  // whole side is empty.
  const standing = (slots: number[]) => slots.map(placeAt).find(({ isEmpty }) => !isEmpty)?.shown;
  // Slots 0 to 2 are the own team, 3 to 5 the other. The duel view needs a fighter from both; if
  // one is missing, even a duel falls back to the view for teams.
  const [own, enemy] = [standing([0, 1, 2]), standing([3, 4, 5])];
  return (
    <FightPanel
      skills={<PartySkills />}
      statusesOpen={open}
      statuses={
        isDuel && own && enemy ? (
          <DuelStatuses own={own} enemy={enemy} open={open} waiting={!mayChoose && !turnPlays} />
        ) : (
          <TeamStatuses open={open} />
        )
      }
    />
  );
});

/** A fight of several players: on a floor, in the arena or in the Grand Dungeon. */
export const PartyFightScreen = observer(() => {
  // The empty list of dependencies keeps this to once per mount. What runTurnClock returns becomes
  // the cleanup of the effect, so the return must stay, or React has nothing to call when the
  // screen goes away.
  useEffect(() => {
    waitOverlay.hide();
    soundEffectPlayer.prepare('fight');
    return runTurnClock();
  }, []);
  // Once there is an end, the fight itself takes no more input. The challenge tab, the chat and
  // the result panel stand outside that element and stay usable.
  const over = partyFight.end !== undefined;
  return (
    <OwnSlot value={dataStore.read('multiFightData').ownIndex}>
      <div className={styles.page}>
        <Ground />
        <div className={styles.fight} inert={over}>
          <div className={styles.header} data-dimmed={fightChat.isTalking}>
            <FightLogPanel playback={partyPlayback} />
          </div>
          <PartyTalk />
          <PartyFighters />
          <div className={styles.caption}>{partyFight.turnPlays && <ActionCaption playback={partyPlayback} />}</div>
          <Panel />
          <MiddleBar />
        </div>
        <ChallengeTab />
        <ChatBox />
        <ResultPanel />
      </div>
    </OwnSlot>
  );
});
