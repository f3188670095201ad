import type { RequestOf } from '../../../protocol/exchange.ts';
import { askKeeperHelp, HelpStatus } from '../../../protocol/messages/partyFight.ts';
import { Resource } from '../../../rules/enumerations.ts';
import { heldOf } from '../../../rules/gains.ts';
import type { Milliseconds } from '../../../rules/numbers.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { type Question, showConfirmDialog } from '../../app/confirmDialog.ts';
import { navigationState } from '../../app/navigation.ts';
import { showNpcMessage } from '../../app/npcMessages.ts';
import { BusyFlag, playerAction } from '../../app/playerAction.ts';
import { screenState } from '../../app/screenState.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { lobbyGirl, portalKeeper, undelivered } from '../../app/speakers.ts';
import { undisturbedWhile } from '../../app/undisturbed.ts';
import { loginChanged } from '../../net/login.ts';
import { serverRequest } from '../../net/request.ts';
import { serverNow } from '../../net/serverClock.ts';
import { logAnalyticsEvent } from '../../platform/analytics.ts';
import { pause } from '../../platform/pause.ts';
import { showHelpAd } from '../../player/rewardedAds.ts';
import { dataStore } from '../../store/dataStore.ts';
import type { Draft } from '../../store/draft.ts';
import { playerValues } from '../../store/playerValues.ts';
import { storeRefresh } from '../../store/synchronisation.ts';
import type { StoredValues } from '../../store/values.ts';
import { leaveDungeon, notInDungeon } from './leaveDungeon.ts';
import { soloFight } from './soloFight.ts';

const POLL_EVERY = 5_000;
/** By then the server knows what has come of a search. */
const AFTER_SEARCH = 3_000;
const MOST_OFFERS = 3;

type Ad = RequestOf<typeof askKeeperHelp>['ad'];

/** The call for somebody who joins the hero against the Dungeon Keeper. */
export const keeperHelp = screenState(() => ({
  /** Until then somebody is looked for, by the server's clock. */
  endsAt: 0 as Milliseconds,
  /** How long the search takes in all. */
  length: 0 as Milliseconds,
  get isSearching(): boolean {
    return this.endsAt > serverNow();
  },
}));

const search = (seconds: number): void => {
  const length = 1_000 * seconds;
  const endsAt = serverNow() + length;
  // An answer that says the same lets the time run on.
  if (Math.abs(endsAt - keeperHelp.endsAt) > 2_000) keeperHelp.put({ endsAt, length });
};

export const stonesHeld = (): number => heldOf(playerValues, Resource.summonerStone);
/** An ad can pay in place of a stone, so many times. */
export const adsLeft = (): number => dataStore.read('dkHelp').adHelps;

const looking = lobbyGirl("I'm looking for help, please wait a little");
const runIsGone = { say: { ...notInDungeon, level: 2 }, after: leaveDungeon };

/** An ad whose call got no answer pays for the next one. */
let unusedAd: Ad;
/** How often ads were offered and taken since one was watched to its end. */
let offersTaken = 0;

const isWaiting = (): boolean => navigationState.route === 'dung' && soloFight.helpViewOpen;

/** Asks how the search goes. That costs nothing while there is one. */
const poll = async (): Promise<void> => {
  if (!isWaiting()) return;
  const answer = await serverRequest(askKeeperHelp, {}, { show: false });
  if (answer?.status === HelpStatus.searching) search(answer.seconds ?? 0);
};

const followSearch = async (): Promise<void> => {
  while (keeperHelp.isSearching && isWaiting()) {
    await pause(POLL_EVERY);
    if (keeperHelp.isSearching) await poll();
  }
  await pause(AFTER_SEARCH);
  if (keeperHelp.endsAt > 0) await poll();
};

/** The run may go on as a fight with a helper from now on. */
const expectFight = ({ read }: Draft): Partial<StoredValues> => {
  const fight = read('dungFightData');
  return { dungFightData: { ...fight, run: { ...fight.run, helpPending: true } } };
};

const call = playerAction({
  exchange: askKeeperHelp,
  request: ({ ad }: { ad: Ad }) => ({ ad }),
  // The first one may have led out of the run by then.
  repeatable: false,
  answers: {
    [HelpStatus.searching]: {
      store: expectFight,
      say: looking,
      after: ({ seconds = 0 }, { ad }) => {
        unusedAd = undefined;
        search(seconds);
        // A call that was heard before costs nothing, so the server knows what is left.
        storeRefresh(ad ? 'dkHelp' : 'resourceData', { show: false });
        logAnalyticsEvent('dk_call_for_help', { watchedAd: `${ad !== undefined}` });
        followSearch();
      },
    },
    [HelpStatus.notInDungeon]: runIsGone,
    [HelpStatus.runOver]: runIsGone,
    [HelpStatus.noStones]: {
      say: portalKeeper("It seems you don't have Summoner Stones available", 2),
      refresh: ['resourceData'],
    },
    [HelpStatus.limitReached]: { say: undelivered(), refresh: ['resourceData', 'dkHelp'] },
  },
  otherwise: { say: undelivered(), refresh: ['resourceData'] },
  // Whoever heard the call may come before the player hears of that.
  unanswered: {
    store: expectFight,
    refresh: ['resourceData'],
    after: async (_answer, { ad }) => {
      unusedAd = ad;
      await pause(POLL_EVERY);
      await poll();
    },
  },
});

const question = (message: string, button?: string): Question => ({
  title: 'Ask For Help',
  message,
  icon: `resources/${Resource.summonerStone}.png`,
  button,
});

const useStone = question(
  'You can use a Summoner Stone to call for help.\n\nIt takes only a few seconds to find an ally, and it will greatly improve your chances of defeating the Dungeon Keeper!',
  'Ask Help',
);
const noStones = question(
  "You don't have any Summoner Stones available.\n\nCheck the Shop later so the next time you run into a Dungeon Keeper you will have some spare Summoner Stones to use!\n\nIt will greatly improve your chances of defeating it!",
);
const watchAd = question(
  "You don't have any Summoner Stones available.\n\nYou can choose to watch an Ad instead, while you wait a few seconds to find an ally.\nIt will greatly improve your chances of defeating the Dungeon Keeper!",
  'Watch Ad',
);

/** The call goes out as soon as the reward is earned, while the ad may still be on the screen. */
const payWithAd = async (): Promise<void> => {
  playSoundEffect(MenuSound.tap);
  offersTaken++;
  await showHelpAd((ad) => {
    offersTaken = 0;
    call({ ad });
  });
};

const choosePayment = async (): Promise<unknown> => {
  if (unusedAd) return call({ ad: unusedAd });
  if (stonesHeld() > 0) return (await showConfirmDialog(useStone)) && call({ ad: undefined });
  await storeRefresh('dkHelp', { show: false });
  if (offersTaken >= MOST_OFFERS || adsLeft() === 0) return showConfirmDialog(noStones);
  return (await showConfirmDialog(watchAd)) && payWithAd();
};

const asking = new BusyFlag();

/** Looks for somebody who joins the hero, for a Summoner Stone or an ad. */
export const askForHelp = async (): Promise<void> => {
  if (keeperHelp.isSearching) showNpcMessage(looking);
  else await asking.during(choosePayment);
};

// A game that closes gives the stone back, and another question would be another call.
loginChanged.listen(({ state }) => {
  if (state === 'refused') keeperHelp.put({ endsAt: 0 });
});

undisturbedWhile(() => isWaiting() && keeperHelp.isSearching);
