import { MusicPiece, pieceOfFloor } from '../../../rules/sound/musicPieces.ts';
import { musicPlayer } from '../../app/music.ts';
import { navigationState } from '../../app/navigation.ts';
import { dataStore } from '../../store/dataStore.ts';
import { isKeeper } from '../monsterFighter.ts';
import { fightPlayback } from '../playback/fightPlayback.ts';
import { soloFight } from './soloFight.ts';

/** The Dungeon Keeper's own piece begins when the hero goes in: not while the last room's rewards or the approach show. */
export const playRunMusic = (): void => {
  // A match may have begun while the last room's rewards showed.
  if (navigationState.route !== 'dung') return;
  const { run, monster } = dataStore.read('dungFightData');
  const { roomOutcome, helpViewOpen } = soloFight;
  if (isKeeper(monster.id) && !roomOutcome && !helpViewOpen) musicPlayer.playTrack(MusicPiece.keeper);
  else musicPlayer.playTrack(pieceOfFloor(run.floor));
};

/** Brings the scene to where the stored run is. Nobody has struck there yet. */
export const showRun = (): void => {
  const { run, hero, monster } = dataStore.read('dungFightData');
  fightPlayback.load({ fighters: [hero, monster], statuses: dataStore.read('dungFightStatus') }, run.fightEnded);
  fightPlayback.change({ logLines: [[{ text: 'The fight begins!' }]] });
};
