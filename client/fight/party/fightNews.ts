import { reaction, when } from 'mobx';
import {
  pushAllyChoice,
  pushAllyRested,
  pushChat,
  pushFightEnd,
  pushHelpReward,
  pushMatchStart,
  pushTurn,
} from '../../../protocol/messages/partyFight.ts';
import { showConfirmDialog } from '../../app/confirmDialog.ts';
import { navigationState } from '../../app/navigation.ts';
import { onServerPush } from '../../net/connection.ts';
import { loginChanged } from '../../net/login.ts';
import { SHARDS } from '../../pictures/currencyIcons.ts';
import { dataStore } from '../../store/dataStore.ts';
import { storeRefresh } from '../../store/synchronisation.ts';
import { receiveMessages } from './fightChat.ts';
import { takeAllyChoice, takeFightEnd, takeTurn } from './followFight.ts';
import { fadeAway } from './leavePartyFight.ts';
import { partyFight } from './partyFight.ts';
import { takeAllyRest } from './rest.ts';
import { keepConfirming } from './seenEnd.ts';
import { resumeMatch, startMatch } from './startPartyFight.ts';

/** The thanks arrive with the last turn, which wants to be seen first. */
const tellHelpReward = async (shards: number): Promise<void> => {
  for (const key of ['dkHelp', 'purchaseData'] as const) storeRefresh(key, { show: false });
  await when(() => partyFight.isOver || !partyFight.isOn);
  showConfirmDialog({
    title: 'DK Help Reward',
    message: `\nYou gained ${shards} Shard${shards > 1 ? 's' : ''} for helping defeat the Dungeon Keeper!`,
    icon: SHARDS,
    button: 'Yay!',
  });
};

/** Somebody who comes back learns with the party's state that a fight goes on without them, or has ended so. */
const returnToFight = (): void => {
  // From the login page, too.
  loginChanged.listen(({ state }) => {
    if (state === 'refused' && partyFight.isOn) fadeAway();
  });
  reaction(
    () => dataStore.read('partyStatus'),
    ({ own }) => {
      if (own.matchToStart > 0 && !partyFight.isOn) resumeMatch();
    },
    { fireImmediately: true },
  );
};

/** Handles what the server tells of party fights unasked, from now on. */
export const followPartyFights = (): void => {
  returnToFight();
  keepConfirming();
  onServerPush(pushMatchStart, startMatch);
  onServerPush(pushTurn, ({ update }) =>
    partyFight.isOn || navigationState.route === 'multi' ? takeTurn(update) : resumeMatch(),
  );
  onServerPush(pushAllyChoice, ({ slot, skill, choice }) => partyFight.isOn && takeAllyChoice(slot, skill, choice));
  onServerPush(pushChat, ({ messages }) => partyFight.isOn && receiveMessages(messages));
  onServerPush(pushFightEnd, (end) => partyFight.isOn && takeFightEnd(end));
  onServerPush(pushAllyRested, ({ slot, hp }) => partyFight.isOn && takeAllyRest(slot, hp));
  onServerPush(pushHelpReward, ({ shards }) => tellHelpReward(shards));
};
