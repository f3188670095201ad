import { observer } from 'mobx-react-lite';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { dataStore } from '../../store/dataStore.ts';
import { CountdownRing } from '../../views/CountdownRing.tsx';
import { FadingLayer } from '../../views/FadingLayer.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { BackGlyph } from '../../views/glyphs.ts';
import { isKeeperShown } from '../scene/keeper.ts';
import { RoomProgressTrack } from '../scene/RoomProgressTrack.tsx';
import { ChosenSkill } from './ChosenSkill.tsx';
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

const OwnChoice = observer(() => {
  const { own, mayChoose } = partyFight;
  if (own.choice.skill === 0) return null;
  if (mayChoose) return <ConfirmPrompt />;
  return <ChosenSkill {...own.choice} element={own.vitals.element} size="5cqh" />;
});

/** How far the party has come. The Dungeon Keeper's room has no number. */
const Progress = observer(() => {
  const { room } = dataStore.read('multiFightData');
  if (room.roomCount === 0 || partyPlayback.fighters.some(isKeeperShown)) return null;
  return <RoomProgressTrack roomCount={room.roomCount} room={room.room + 1} width="40cqw" />;
});

const ViewSwitch = observer(() => {
  const { mayChoose, statusesOpen } = partyFight;
  const toggle = () => {
    partyFight.put({ statusesOpen: !statusesOpen });
    playSoundEffect(MenuSound.click);
  };
  return (
    <button
      type="button"
      className={styles.status}
      inert={!mayChoose}
      aria-label="Status"
      aria-pressed={statusesOpen}
      onClick={toggle}
    >
      <GameIcon source={`icons/${statusesOpen ? 35 : 42}.png`} width="4cqh" height="4cqh" />
    </button>
  );
});

/** Between the fighters and the skills: the way out, the own choice, the time that is left, the way to the status effects. */
export const MiddleBar = observer(() => {
  const { turnPlays, end, isDuel, mayChoose, statusesOpen, inArena, secondsLeft, choiceSeconds } = partyFight;
  const showsProgress = !inArena && (statusesOpen || !mayChoose);
  return (
    <div className={styles.bar} inert={turnPlays || end !== undefined || fightChat.open}>
      {!isDuel && (
        <button type="button" className={styles.leave} aria-label="Leave fight" onClick={abandonPartyFight}>
          <BackGlyph />
        </button>
      )}
      <div className={styles.middle}>
        <div className={styles.choice}>
          <FadingLayer value={showsProgress || undefined} className={styles.centred}>
            {() => <Progress />}
          </FadingLayer>
          <FadingLayer value={!showsProgress || undefined} className={styles.centred}>
            {() => <OwnChoice />}
          </FadingLayer>
        </div>
        <div className={styles.clock}>
          <CountdownRing remaining={secondsLeft} total={choiceSeconds} scale={1.3} />
        </div>
      </div>
      <ViewSwitch />
    </div>
  );
});
