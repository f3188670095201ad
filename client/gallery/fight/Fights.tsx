/*
 * Replays recorded turns of solo and party fights at a chosen speed. A click loads the recording's
 * cast into the matching playback, waits a moment, then resolves the turn into timed steps and
 * hands them to that scene's player. The size of the cast alone decides on playback, player and
 * screen, so all three agree. The mounted screens read the shared playback, not the recording.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import '../../views/theme.css';
import { precacheFlaggedEffectImages } from '../../effects/imageCache.ts';
import { PartyFightScreen } from '../../fight/party/PartyFightScreen.tsx';
import { beginChoice, partyFight, partyPlayback, partyTurnPlayer } from '../../fight/party/partyFight.ts';
import type { Cast } from '../../fight/playback/cast.ts';
import { fightPlayback } from '../../fight/playback/fightPlayback.ts';
import { partyRecordings } from '../../fight/playback/recordings/partyRecordings.ts';
import type { Recording } from '../../fight/playback/recordings/recording.ts';
import { soloRecordings } from '../../fight/playback/recordings/soloRecordings.ts';
import { resolveTurn } from '../../fight/playback/resolveTurn.ts';
import { turnPlayer } from '../../fight/playback/turnPlayer.ts';
import { pause } from '../../platform/pause.ts';
import styles from '../ViewKit.module.css';
import { stageParty } from './partyStage.ts';
import { ResultsPage, VictoryPage } from './ResultsPage.tsx';
import { SkillsPage } from './SkillsPage.tsx';
import { SoloStage } from './SoloStage.tsx';
import { TalkPage } from './TalkPage.tsx';

/**
 * The first entry is the one loaded when the page opens. Titles serve as React keys, so they have
 * to differ across both lists.
 */
const recordings = [...soloRecordings, ...partyRecordings];
/** How many times as fast as in the game. */
const speeds = { 'normal speed': 1, 'eight times as fast': 8, 'at once': Number.POSITIVE_INFINITY };

const pages = [SkillsPage, VictoryPage, ResultsPage, TalkPage];

/**
 * A solo cast has two fighters. Anything above that is treated as a party, which stageParty splits
 * after the third fighter.
 */
const isParty = ({ fighters }: Cast): boolean => fighters.length > 2;
const sceneFor = (cast: Cast) =>
  isParty(cast)
    ? { playback: partyPlayback, player: partyTurnPlayer }
    : { playback: fightPlayback, player: turnPlayer };

/**
 * The player is told to finish before the new cast replaces the old one. For a party the store is
 * filled next, and the playback is loaded last.
 */
const load = ({ cast }: Recording): void => {
  const { playback, player } = sceneFor(cast);
  player.finish();
  if (isParty(cast)) stageParty(cast);
  playback.load(cast, false);
};

/** The fighters have taken their places. */
const STAGED = 500;

const play = async (recording: Recording, speed: number): Promise<void> => {
  precacheFlaggedEffectImages();
  load(recording);
  // The wait shrinks with the speed: 500 ms normally, 62.5 ms at eight times, and 0 at once, as
  // dividing by infinity gives 0.
  await pause(STAGED / speed);
  const { cast, turn } = recording;
  // Only the start time of each step is scaled, on a copy: a step at 1600 comes at 200 when eight
  // times as fast. At infinite speed all of them fall on 0 and keep just their order in the list.
  const steps = resolveTurn(turn, cast).steps.map((step) => ({ ...step, at: step.at / speed }));
  // Has to come after load, because stageParty resets partyFight there.
  if (isParty(cast)) partyFight.put({ turnPlays: true });
  await sceneFor(cast).player.play(steps);
  // Waits for the player's promise, so the next choice does not begin while steps are still being
  // played.
  beginChoice();
};

/** Turns of fights to look at without a server. */
export const Fights = observer(() => {
  const [speed, setSpeed] = useState<keyof typeof speeds>('normal speed');
  const [motion, setMotion] = useState('full');
  // Only the cast is needed for rendering, to pick the screen. The turn goes straight from the
  // click to play.
  const [{ cast }, setRecording] = useState(recordings[0]!);
  const [piecesShown, setPiecesShown] = useState(false);
  // Puts the first cast on stage without playing its turn. Effects run after the first render, so
  // that render still sees what the playback held before.
  useEffect(() => load(recordings[0]!), []);
  return (
    <>
      {recordings.map((recording) => (
        <button
          key={recording.title}
          type="button"
          onClick={() => {
            // play runs up to its first await within this click, so the cast is already loaded
            // when React renders the screen for it.
            setRecording(recording);
            // The speed is read at the click; another radio button affects the next replay, not
            // the one under way.
            play(recording, speeds[speed]);
          }}
        >
          {recording.title}
        </button>
      ))}
      {(Object.keys(speeds) as (keyof typeof speeds)[]).map((name) => (
        <label key={name}>
          <input type="radio" checked={speed === name} onChange={() => setSpeed(name)} />
          {name}
        </label>
      ))}
      {['full', 'calm', 'still'].map((choice) => (
        <label key={choice}>
          <input type="radio" checked={motion === choice} onChange={() => setMotion(choice)} />
          {choice}
        </label>
      ))}
      <label>
        <input type="checkbox" checked={piecesShown} onChange={() => setPiecesShown(!piecesShown)} />
        what else fights show
      </label>
      <div className={styles.phones}>
        <div
          id="fight"
          className={styles.phone}
          data-motion={motion}
          aria-busy={sceneFor(cast).playback.playbackStartedAt > 0}
        >
          {isParty(cast) ? <PartyFightScreen /> : <SoloStage />}
        </div>
        {piecesShown &&
          pages.map((Page, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the pages keep their places
            <div key={place} className={styles.phone} data-motion={motion}>
              <Page />
            </div>
          ))}
      </div>
    </>
  );
});
