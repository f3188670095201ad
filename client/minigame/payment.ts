import { makeAutoObservable } from 'mobx';
import { MemoryPay, MemoryStatus, startMemory } from '../../protocol/messages/minigame.ts';
import { gainPiece, heldOf, type Piece } from '../../rules/gains.ts';
import {
  heldForMemory,
  type MemoryStart,
  memoryPayment,
  memoryPrices,
  PAID_GAME_LASTS,
  payForMemory,
} from '../../rules/minigame.ts';
import type { FloorIndex } from '../../rules/numbers.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { BusyFlag, type Outcome, playerAction } from '../app/playerAction.ts';
import { undelivered } from '../app/speakers.ts';
import { catalogues, equipmentAt } from '../catalogue/tables.ts';
import { serverNow } from '../net/serverClock.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { dataStore } from '../store/dataStore.ts';
import { changesOf, playerValues, valuesIn } from '../store/playerValues.ts';
import { forgetPayment, memoryGame } from './memoryGame.ts';
import { extraTimeLine } from './smithLines.ts';

/** What the smith takes for a game on a floor. */
export const paymentFor = (floor: FloorIndex): number[] => memoryPayment(floor, catalogues.resources);

/** What the player offers for a game. */
class Payment {
  floor: FloorIndex = 0;
  extraTime = false;
  /** Resources, each as often as it is offered, in the order of their numbers. */
  chosen: number[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get pay(): MemoryPay {
    return this.extraTime ? MemoryPay.extraTime : MemoryPay.usual;
  }

  get price(): number {
    return memoryPrices[this.pay];
  }

  get mayHaveExtraTime(): boolean {
    return heldForMemory(playerValues, paymentFor(this.floor)) >= memoryPrices[MemoryPay.extraTime];
  }

  open(floor: FloorIndex): void {
    Object.assign(this, { floor, extraTime: false, chosen: [] });
    memoryGame.show('payment');
  }

  countOf(resource: number): number {
    return this.chosen.filter((one) => one === resource).length;
  }

  leftOf(resource: number): number {
    return Math.max(0, heldOf(playerValues, resource) - this.countOf(resource));
  }

  add(resource: number): void {
    if (this.chosen.length >= this.price || this.leftOf(resource) === 0) return;
    this.chosen = [...this.chosen, resource].sort((one, other) => one - other);
  }

  remove(resource: number): void {
    const place = this.chosen.indexOf(resource);
    if (place >= 0) this.chosen = this.chosen.toSpliced(place, 1);
  }

  clear(): void {
    this.chosen = [];
  }

  setExtraTime(on: boolean): void {
    this.extraTime = on;
    this.chosen = this.chosen.slice(0, this.price);
    if (on) memoryGame.say(extraTimeLine);
    else memoryGame.show('payment');
  }
}

export const payment = new Payment();

const showGift = ({ item, level }: Piece): Promise<boolean> =>
  showConfirmDialog({
    title: 'Bonus Equipment',
    message: `Since you don't have any equipment of this Floor, the Smith gifted you a level ${level + 1} ${equipmentAt(item).name}!`,
    icon: `equipment/${item}.png`,
    button: 'Great!',
  });

const isPiece = (gift: Piece | undefined): gift is Piece =>
  gift !== undefined && gift.item > 0 && gift.item < catalogues.equipment.length;

const started: Outcome<MemoryStart, { status: MemoryStatus; gift?: Piece }> = {
  store: (draft, { gift }, wish) => {
    draft.put(changesOf(payForMemory(valuesIn(draft.read), wish, catalogues.resources)));
    return isPiece(gift) ? gainPiece(valuesIn(draft.read), gift) : {};
  },
  after: async ({ gift }, { floor, pay }) => {
    if (isPiece(gift)) await showGift(gift);
    const isFree = pay === MemoryPay.free;
    logAnalyticsEvent('minigame_memory_start', {
      free: String(isFree),
      floor: floor + 1,
      ...(!isFree && { extraTime: String(pay === MemoryPay.extraTime) }),
    });
    memoryGame.deal({ floor, pay });
  },
};

/** Up until the cards are dealt. */
export const starting = new BusyFlag();
const changed = ['minigameFree', 'resourceData'] as const;

const heldOfKinds = (resources: number[]): number => heldForMemory(playerValues, [...new Set(resources)]);

/** What the smith took for a game on that floor that never came to its end. It may also never have reached him. */
const paidFor = (floor: FloorIndex): MemoryStart | undefined => {
  const { at, left, ...start } = dataStore.read('memoryPaid');
  const isTaken = heldOfKinds(start.resources) <= left;
  return isTaken && start.floor === floor && serverNow() - at < PAID_GAME_LASTS ? start : undefined;
};

/** A free attempt comes first: it takes no resources, and begins a game that was paid for anew as well. */
const startForNothing = (floor: FloorIndex): MemoryStart | undefined =>
  dataStore.read('minigameFree').attempts > 0 ? { floor, pay: MemoryPay.free, resources: [] } : paidFor(floor);

export const isFreeOn = (floor: FloorIndex): boolean => startForNothing(floor) !== undefined;

const startFree = playerAction({
  exchange: startMemory,
  request: (wish: MemoryStart) => wish,
  answers: {
    [MemoryStatus.started]: started,
    [MemoryStatus.noFreeAttempt]: {
      store: () => ({ minigameFree: { attempts: 0 } }),
      after: (_answer, { floor }) => payment.open(floor),
    },
  },
  otherwise: { after: (_answer, { floor }) => payment.open(floor) },
  unanswered: { refresh: changed },
  busy: starting,
});

const startPaid = playerAction({
  exchange: startMemory,
  request: (wish: MemoryStart) => wish,
  answers: {
    [MemoryStatus.started]: started,
    [MemoryStatus.resourcesDiffer]: { say: undelivered(4), refresh: ['resourceData'], after: payment.clear },
  },
  otherwise: { say: undelivered(4) },
  unanswered: { refresh: changed },
  busy: starting,
});

/**
 * Until the game is over, the device remembers what it cost. Once the smith has that, he takes nothing more to begin anew,
 * such as after a match that called the player away, but only once.
 */
const start = async (wish: MemoryStart): Promise<void> => {
  const left = heldOfKinds(wish.resources) - wish.resources.length;
  const paid = { at: serverNow(), left, ...wish };
  const isAnew = wish.resources.length === 0 && dataStore.read('minigameFree').attempts === 0;
  await dataStore.set('memoryPaid', paid);
  const answer = await (wish.resources.length > 0 ? startPaid : startFree)(wish);
  if (!answer) return;
  if (answer.status !== MemoryStatus.started || isAnew) await forgetPayment();
  else await dataStore.set('memoryPaid', { ...paid, left: 0, resources: [] });
};

/** Begins a game on a floor, or asks what it is to be paid with. */
export const pickFloor = async (floor: FloorIndex): Promise<void> => {
  if (starting.isUp) return;
  const free = startForNothing(floor);
  if (free) await start(free);
  else payment.open(floor);
};

/** The price has to be met exactly. */
export const startPaidGame = async (): Promise<void> => {
  const { floor, pay, price, chosen } = payment;
  if (chosen.length === price && !starting.isUp) await start({ floor, pay, resources: [...chosen] });
};
