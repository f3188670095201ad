/*
 * Fills the bar with a countdown and, beside it, either the progress through the rooms or the own
 * choice. Everything shown comes from partyFight and the multiFightData record, so the parts
 * follow those stores without props. Taps go back the same way: switchView flips statusesOpen,
 * while confirming and leaving are left to their own modules.
 */
import { observer } from 'mobx-react-lite';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { dataStore } from '../../store/dataStore.ts';
import { CountdownRing } from '../../views/CountdownRing.tsx';
import { EitherLayer } from '../../views/FadingLayer.tsx';
import { ControlBar } from '../scene/ControlBar.tsx';
import { isKeeperShown } from '../scene/keeper.ts';
import { RoomProgressTrack } from '../scene/RoomProgressTrack.tsx';
import { ChosenSkill, TeamPlan } from './ChosenSkill.tsx';
import { confirmChoice } from './choices.ts';
import { fightChat } from './fightChat.ts';
import { abandonPartyFight } from './leavePartyFight.ts';
import styles from './MiddleBar.module.css';
import { partyFight, partyPlayback } from './partyFight.ts';

/** What the own fighter is going to do, which the player may still change. */
const ConfirmPrompt = observer(() => {
  const { choice, vitals } = partyFight.own;
  return (
    <button type="button" className={styles.confirm} aria-label="Confirm your skill!" onClick={confirmChoice}>
      <span className={styles.face}>
        <ChosenSkill {...choice} element={vitals.element} size="4cqh" />
      </span>
      Confirm your skill!
    </button>
  );
});

/**
 * Nothing is drawn until a skill is chosen. After that the choice is a button to confirm it as
 * long as the player may choose, and a plain plan afterwards.
 */
const OwnChoice = observer(() => {
  const { own, mayChoose } = partyFight;
  if (own.choice.skill === 0) return null;
  if (mayChoose) return <ConfirmPrompt />;
  // TeamPlan looks its slot up in the own team, so it needs the player's index there.
  return <TeamPlan slot={dataStore.read('multiFightData').ownIndex} size="5cqh" />;
});

/** How far the party has come. The Dungeon Keeper's room has no number. */
const Progress = observer(() => {
  const { room } = dataStore.read('multiFightData');
  if (room.roomCount === 0 || partyPlayback.fighters.some(isKeeperShown)) return null;
  // Rooms count from 0 in the data but from 1 on the track: room 4 of 10 shows as 5.
  return <RoomProgressTrack roomCount={room.roomCount} room={room.room + 1} width="40cqw" />;
});

const switchView = (): void => {
  // The flag lives in the store because the panel, the marks over the fighters and this bar all
  // depend on it.
  partyFight.put({ statusesOpen: !partyFight.statusesOpen });
  playSoundEffect(MenuSound.click);
};

/** Between the fighters and the skills: the own choice and the time that is left. */
export const MiddleBar = observer(() => {
  // In the arena the own choice keeps the middle. Elsewhere it gives way to the progress when the
  // statuses are open or the player can't choose. The switch is handed over only while choosing,
  // and a duel gets no way to leave.
  const { turnPlays, end, isDuel, mayChoose, statusesOpen, inArena, secondsLeft, choiceSeconds } = partyFight;
  return (
    <ControlBar
      away={turnPlays || end !== undefined || fightChat.open}
      leave={isDuel ? undefined : { label: 'Leave fight', onClick: abandonPartyFight }}
      statusesOpen={statusesOpen}
      onSwitch={mayChoose ? switchView : undefined}
    >
      <div className={styles.middle}>
        <div className={styles.choice}>
          <EitherLayer
            isFirst={!inArena && (statusesOpen || !mayChoose)}
            first={<Progress />}
            second={<OwnChoice />}
            className={styles.centred}
          />
        </div>
        <div className={styles.clock}>
          <CountdownRing remaining={secondsLeft} total={choiceSeconds} scale={1.3} />
        </div>
      </div>
    </ControlBar>
  );
});
