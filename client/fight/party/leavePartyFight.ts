import { FIGHT_LEFT, leaveFight } from '../../../protocol/messages/partyFight.ts';
import { FighterKind, FightMode } from '../../../rules/enumerations.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { type Question, showConfirmDialog } from '../../app/confirmDialog.ts';
import { navigateTo } from '../../app/navigation.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { serverRequest } from '../../net/request.ts';
import { logAnalyticsEvent } from '../../platform/analytics.ts';
import { pause } from '../../platform/pause.ts';
import { fetchRankings } from '../../rankings/rankings.ts';
import { dataStore, defaultValueOf } from '../../store/dataStore.ts';
import { storeRefresh } from '../../store/synchronisation.ts';
import { PAGE_FADE } from '../fades.ts';
import { fightChat } from './fightChat.ts';
import { partyFight, partyPlayback, partyTurnPlayer } from './partyFight.ts';

/** Somebody stays behind who counts on the player. */
const abandonsAllies = (): boolean => {
  const { ownTeam, own } = partyFight;
  const team = ownTeam.filter(({ kind, id }) => kind !== FighterKind.empty && id !== 0);
  const living = team.filter(({ vitals }) => vitals.hp > 0);
  const here = team.filter((ally) => ally !== own && ally.kind === FighterKind.player && ally.choice.present);
  return living.length > 1 && here.length > 0;
};

const question = (): Question => {
  const { mode } = dataStore.read('multiFightData');
  const loss = 'Are you sure you want to leave?\nIt will be considered a loss.';
  const common = { title: 'Leave', greyscale: true, button: 'Leave' };
  const lock = 'You will not be able to play Multiplayer for a while after you leave a fight.';
  if (mode === FightMode.arena) {
    // One against one is always a friendly match.
    return { ...common, message: partyFight.isDuel ? loss : `${loss}\n\n${lock}`, icon: 'icons/77.png' };
  }
  return {
    ...common,
    message: abandonsAllies() ? `${loss}\n\n${lock}` : loss,
    icon: mode === FightMode.grandDungeon ? 'icons/87.png' : 'icons/43.png',
  };
};

/** The player is going to another page, and the fight fades away with its own. */
export const fadeAway = async (): Promise<void> => {
  const { number } = partyFight;
  partyFight.put({ isOn: false });
  await pause(PAGE_FADE);
  // The next match may have begun meanwhile.
  if (partyFight.number === number) await forgetFight();
};

/** Goes back to the village, or into the solo run that waits there. */
export const leavePartyFight = async (): Promise<void> => {
  const { mode } = dataStore.read('multiFightData');
  const gone = fadeAway();
  partyTurnPlayer.finish();
  for (const key of ['dungItems', 'bestiaryData'] as const) storeRefresh(key, { show: false });
  if (mode === FightMode.grandDungeon) storeRefresh('gdData', { show: false });
  navigateTo('mainMenu');
  await gone;
};

/** A scene without a past. */
export const forgetFight = async ({ isOn = false } = {}): Promise<void> => {
  partyTurnPlayer.finish();
  partyFight.reset({ isOn });
  partyPlayback.load({ fighters: [], statuses: [] }, false);
  partyPlayback.change({ logLines: [], latestLine: [], actionSlots: [] });
  fightChat.reset();
  await dataStore.updateMany(() => ({
    multiFightData: defaultValueOf('multiFightData'),
    multiFightStatus: defaultValueOf('multiFightStatus'),
  }));
};

/** Gives the fight up, if the player is sure. */
export const abandonPartyFight = async (): Promise<void> => {
  const { number } = partyFight;
  playSoundEffect(MenuSound.tap);
  if (!(await showConfirmDialog(question())) || partyFight.number !== number) return;
  const answer = await serverRequest(leaveFight, {});
  if (answer?.result !== FIGHT_LEFT) return;
  fetchRankings(partyFight.place, true);
  await leavePartyFight();
};

/** The device's back gesture. */
export const leaveOrGoOn = (): unknown => (partyFight.end ? closeResult() : abandonPartyFight());

/** Closes the result of a fight that is over and leaves it, or goes on with the next room. */
export const closeResult = (): void => {
  const { end, isOver, isOn } = partyFight;
  if (!isOver) {
    partyFight.put({ end: undefined, endStep: 'rewards' });
  } else if (isOn) {
    logAnalyticsEvent('multi_end', { won: `${end?.outcome === 'won'}` });
    leavePartyFight();
  }
};
