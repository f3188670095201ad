/*
 * Shows the end of a room, step by step, from a RoomEnd that settleTurn has built. A defeat gets
 * its result and a sound, with no dialogs. A won room first brings its dialogs one after the
 * other, for a capture, new levels and a maker's dungeon, and then the result. Unless the run is
 * completed, the scene finally moves on to the next monster, which the store already holds.
 */
import { RunStage } from '../../../protocol/messages/soloFight.ts';
import { MAKER_LEVEL } from '../../../rules/levels.ts';
import { specialPieces } from '../../../rules/maker/specialPieces.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { inSuccession } from '../../app/confirmDialog.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { monsterAt } from '../../catalogue/tables.ts';
import { COINS } from '../../pictures/currencyIcons.ts';
import { pause } from '../../platform/pause.ts';
import { showLevelUpNotices } from '../../player/levelUp.ts';
import { dataStore } from '../../store/dataStore.ts';
import { currentLevel } from '../../store/derived.ts';
import { RESULT_FADE } from '../fades.ts';
import { isKeeper } from '../monsterFighter.ts';
import { playRunMusic, showRun } from './runOnScene.ts';
import { endRoom, type RoomEnd, soloFight } from './soloFight.ts';

type Tell = ReturnType<typeof inSuccession>;

const tellCapture = ({ monsterId, captured }: RoomEnd, tell: Tell): Promise<boolean> => {
  const { name } = monsterAt(monsterId);
  const icon = `monsters/${monsterId}.png`;
  if (captured) playSoundEffect(MenuSound.prize);
  return captured
    ? tell({
        title: `${name} captured!`,
        message:
          currentLevel() < MAKER_LEVEL
            ? `You can place it in your own dungeons from level ${MAKER_LEVEL} on!`
            : 'You can now place it in your dungeons!',
        icon,
        button: 'Yay!',
      })
    : tell({
        title: 'Capture failure',
        message: `You weren't able to capture ${name}.`,
        icon,
        greyscale: true,
        button: 'Too bad!',
      });
};

/** What the maker's dungeon gave beside the rooms' rewards. */
const tellDungeonReward = async ({ rewards }: RoomEnd, tell: Tell): Promise<void> => {
  const special = specialPieces[dataStore.read('dungFightData').run.floor];
  if (!special) return;
  // The first special piece that wasn't discarded is named; without one the dialog tells the coins
  // instead.
  const piece = rewards.equipment.find(({ item, discarded }) => !discarded && special.includes(item));
  const reward = piece
    ? { message: 'You earned a special piece of equipment', icon: `equipment/${piece.item}.png` }
    : { message: `You earned ${rewards.coins} coins`, icon: COINS };
  // The message must follow the spread, which it replaces: "You earned 25 coins" becomes "You
  // earned 25 coins for completing this dungeon!"
  await tell({
    title: 'Dungeon Reward',
    ...reward,
    message: `${reward.message} for completing this dungeon!`,
    button: 'Yay!',
  });
};

/** Tells the player how a room ended. Everything is stored already; only the scene is still where the last blow fell. */
export const showRoomEnd = async (stage: RunStage, end: RoomEnd): Promise<void> => {
  if (stage === RunStage.defeat) {
    endRoom('lost', stage, end);
    await pause(RESULT_FADE);
    playSoundEffect(MenuSound.defeat);
    return;
  }
  // The dialogs share one tell, so they form a single succession that can be ended as a whole.
  const tell = inSuccession();
  if (end.captured !== undefined) await tellCapture(end, tell);
  if (end.rewards.experience.levelsGained > 0) {
    // winRoom has raised the stored hero's level by now, so this is the new level.
    await showLevelUpNotices(dataStore.read('dungFightData').hero.level, tell);
  }
  if (soloFight.challengeRun && (stage === RunStage.completed || isKeeper(end.nextMonsterId))) {
    await tellDungeonReward(end, tell);
  }
  // The outcome is set before playRunMusic reads it; otherwise a Keeper's own piece would start
  // while the rewards still show.
  endRoom('won', stage, end);
  await pause(RESULT_FADE);
  if (stage === RunStage.completed) return;
  showRun();
  playRunMusic();
};
