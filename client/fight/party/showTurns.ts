import { FighterKind, FightMode } from '../../../rules/enumerations.ts';
import { MusicPiece } from '../../../rules/sound/musicPieces.ts';
import { musicPlayer } from '../../app/music.ts';
import { navigationState } from '../../app/navigation.ts';
import { OneByOne } from '../../platform/oneByOne.ts';
import { pause } from '../../platform/pause.ts';
import { showLevelUpNotices } from '../../player/levelUp.ts';
import { dataStore } from '../../store/dataStore.ts';
import { RESULT_FADE } from '../fades.ts';
import { isKeeper } from '../monsterFighter.ts';
import type { Cast } from '../playback/cast.ts';
import { fightChat, noBubbles } from './fightChat.ts';
import { beginChoice, endRoom, type FightEnd, partyFight, partyPlayback, partyTurnPlayer } from './partyFight.ts';
import type { SettledTurn } from './settlePartyTurn.ts';

/** The last blow sinks in before the result covers it. */
const BEFORE_END = 500;
const BEFORE_DEFEAT = 1_000;

/** What the scene shows, one thing after the other, while the stored fight may be further on. */
const scene = new OneByOne();
let waiting = 0;

/** Shows something in its turn, unless the player is in another fight by then. */
export const showInTurn = (show: () => unknown): Promise<void> => {
  const { number } = partyFight;
  waiting++;
  return scene.run(async () => {
    waiting--;
    if (partyFight.number === number) await show();
  });
};

const pieces = {
  [FightMode.dungeon]: MusicPiece.dungeon,
  [FightMode.arena]: MusicPiece.arena,
  [FightMode.grandDungeon]: MusicPiece.grandDungeon,
} as const;

export const playFightMusic = (): void => {
  const { mode } = dataStore.read('multiFightData');
  const keeperFights = partyPlayback.fighters.some(
    ({ fighter: { kind, id } }) => kind === FighterKind.monster && isKeeper(id),
  );
  musicPlayer.playTrack(keeperFights ? MusicPiece.keeper : pieces[mode]);
};

export const showEnd = async (end: FightEnd, nextRoom?: Cast): Promise<void> => {
  // Whoever is only on the way back to the fight has seen no blow.
  if (navigationState.route === 'multi') await pause(end.outcome === 'lost' ? BEFORE_DEFEAT : BEFORE_END);
  endRoom(end);
  if (end.rewards.experience.levelsGained > 0) showLevelUpNotices(end.level);
  if (!nextRoom) return;
  await pause(RESULT_FADE);
  partyPlayback.load(nextRoom, false);
  playFightMusic();
};

/** Plays a turn on the scene, and then what came of it. */
export const showTurn = ({ steps, end, nextRoom }: SettledTurn): Promise<void> =>
  showInTurn(async () => {
    partyFight.put({ turnPlays: true, selectedSkill: -1 });
    fightChat.put({ bubbles: noBubbles });
    const played = partyTurnPlayer.play(steps);
    // Whoever is late catches up.
    if (waiting > 0) partyTurnPlayer.finish();
    await played;
    if (end) await showEnd(end, nextRoom);
    else beginChoice();
  });

/** Brings the scene to where the stored fight is. Whoever stayed keeps the place. */
export const correctScene = (cast: Cast, fightEnded: boolean): Promise<void> => {
  partyTurnPlayer.finish();
  return showInTurn(() => {
    partyPlayback.correct(cast, fightEnded);
    playFightMusic();
    beginChoice();
  });
};
