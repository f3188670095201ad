import { reaction } from 'mobx';
import { confirmFightPush } from '../../../protocol/messages/party.ts';
import { gameModelsReset } from '../../net/accountData.ts';
import { isServerConnected } from '../../net/login.ts';
import { serverTell } from '../../net/request.ts';
import { untilInForeground } from '../../platform/foreground.ts';
import { dataStore } from '../../store/dataStore.ts';
import { partyFight } from './partyFight.ts';

/** The fight whose end is known already, by its number. The player may still watch what led to it. */
let endedFight = -1;
/** The last turn of the last fight whose end the player has seen. */
let seenEnd: number | undefined;

export const isEndKnown = (): boolean => endedFight === partyFight.number;

const confirm = (): unknown => seenEnd !== undefined && serverTell(confirmFightPush, { turn: seenEnd });

/** The server keeps the end of a fight until it knows that the player has seen it. Whoever looks away hasn't. */
export const confirmWhenSeen = async (turn: number, shown: Promise<void>): Promise<void> => {
  const { number } = partyFight;
  endedFight = number;
  await shown;
  await untilInForeground();
  if (partyFight.number !== number) return;
  seenEnd = turn;
  confirm();
  // There is nothing left to come back to.
  await dataStore.update('partyStatus', ({ own, members }) => ({ own: { ...own, matchToStart: 0 }, members }));
};

/** Another fight is there. */
export const forgetSeenEnd = (): void => {
  seenEnd = undefined;
};

/** The first confirmation may have got lost, so the server hears it on each connection. */
export const keepConfirming = (): void => {
  gameModelsReset.listen(forgetSeenEnd);
  reaction(isServerConnected, (connected) => connected && confirm());
};
