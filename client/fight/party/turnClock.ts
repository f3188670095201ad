import { reaction } from 'mobx';
import { TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import { FighterKind } from '../../../rules/enumerations.ts';
import { SECOND } from '../../../rules/numbers.ts';
import { playSecondsLeft } from '../../app/soundEffects.ts';
import { isServerConnected } from '../../net/login.ts';
import { serverNow } from '../../net/serverClock.ts';
import { fetchPlayerInfos } from '../../players/playerInfos.ts';
import { dataStore } from '../../store/dataStore.ts';
import { millisecondsOfSilence, syncFight } from './followFight.ts';
import { partyFight } from './partyFight.ts';

const SYNC_EVERY = 8_000;

/** How many whole seconds players still have for their choice. A time that has passed isn't shown. */
const countDown = (): void => {
  const { deadline, turnPlays, isOver, secondsLeft: before } = partyFight;
  const left = Math.floor((deadline - serverNow()) / SECOND);
  const secondsLeft = left >= 0 && !turnPlays && !isOver ? left : undefined;
  if (secondsLeft === before) return;
  const begins = before === undefined || (secondsLeft ?? 0) > before;
  // Whoever comes back in the middle of a choice has missed its beginning.
  const { turnLength } = dataStore.read('multiFightData').room;
  partyFight.put({ secondsLeft, ...(begins && secondsLeft && { choiceSeconds: Math.max(turnLength, secondsLeft) }) });
  if (secondsLeft) playSecondsLeft(secondsLeft);
};

const playersHere = (): number[] =>
  dataStore
    .read('multiFightData')
    .teams.flat()
    .filter(({ kind }) => kind === FighterKind.player)
    .map(({ id }) => id);

/** Counts down, and makes sure every few seconds that nothing was missed. Gives back how to stop. */
export const runTurnClock = (): (() => void) => {
  let slot = 0;
  const tick = () => {
    countDown();
    const { isOn, isOver, turnPlays } = partyFight;
    if (!isOn || isOver || turnPlays || millisecondsOfSilence() < SYNC_EVERY) return;
    slot = (slot + 1) % TEAM_SIZE;
    syncFight(slot);
  };
  const timer = setInterval(tick, SECOND);
  const stops = [
    reaction(isServerConnected, (connected) => {
      if (connected && !partyFight.isOver) syncFight();
    }),
    // Another match may begin while the result of the last one shows, and names may have got lost with the line.
    reaction(
      () => [isServerConnected(), partyFight.isOver, ...playersHere()].join(),
      () => isServerConnected() && fetchPlayerInfos(playersHere(), { show: false }),
      { fireImmediately: true },
    ),
    reaction(() => [partyFight.deadline, partyFight.turnPlays], countDown),
  ];
  return () => {
    clearInterval(timer);
    for (const stop of stops) stop();
  };
};
