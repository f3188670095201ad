import { FIRST_GROUP } from '../../protocol/pictures.ts';
import { loadCatalogues } from '../catalogue/loading.ts';
import { npcLines } from '../net/npcLines.ts';
import { startConnection } from '../net/start.ts';
import { loadPictures, loadRemainingPictures } from '../pictures/loading.ts';
import { firstTouch } from '../platform/firstTouch.ts';
import { isInForeground, onForegroundChange } from '../platform/foreground.ts';
import { dataStore } from '../store/dataStore.ts';
import { musicPlayer } from './music.ts';
import { showNpcMessage } from './npcMessages.ts';
import { soundEffectPlayer } from './soundEffects.ts';

const listenToForeground = async (): Promise<void> => {
  await firstTouch;
  const follow = (inForeground: boolean) => {
    musicPlayer.setSilent(!inForeground);
    soundEffectPlayer.setSilent(!inForeground);
  };
  follow(isInForeground());
  onForegroundChange(follow);
};

/** Brings everything up behind the first screen. */
export const startGame = async (): Promise<void> => {
  npcLines.listen(showNpcMessage);
  startConnection();
  listenToForeground();
  musicPlayer.playTrack(1);
  loadPictures(FIRST_GROUP).then(loadRemainingPictures);
  await dataStore.open();
  await musicPlayer.open();
  await soundEffectPlayer.open();
  await loadCatalogues();
};
