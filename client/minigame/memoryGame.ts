import { makeAutoObservable, runInAction } from 'mobx';
import { endMemory, MemoryPay } from '../../protocol/messages/minigame.ts';
import { gainPiece, ownsPiece, type Piece } from '../../rules/gains.ts';
import { MEMORY_COUNTDOWN, type MemoryStart, memoryFloors, memoryPieces, memorySeconds } from '../../rules/minigame.ts';
import type { FloorIndex, Milliseconds } from '../../rules/numbers.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { uncoveredWhile, undisturbedWhile } from '../app/undisturbed.ts';
import { catalogues } from '../catalogue/tables.ts';
import { serverRequest, serverTell } from '../net/request.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { pause } from '../platform/pause.ts';
import { dataStore, defaultValueOf } from '../store/dataStore.ts';
import { storeTogether } from '../store/draft.ts';
import { valuesIn } from '../store/playerValues.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import type { StoredValues } from '../store/values.ts';
import { matchLines, mismatchLines } from './smithLines.ts';

export type MemoryScreen = 'start' | 'floors' | 'payment' | 'countdown' | 'board' | 'victory' | 'defeat';

export interface Card {
  item: number;
  faceUp: boolean;
  /** Found, with its like. */
  matched: boolean;
}

/** What a won game brought. The smith may have nothing to give. */
type Reward = (Piece & { kept: boolean }) | 'nothing';

const TURNING = 500;
const TAPS_A_SECOND = 2;

const pick = <T>(things: readonly T[]): T => things[Math.floor(Math.random() * things.length)]!;

const shuffled = <T>(things: readonly T[]): T[] => {
  const left = [...things];
  return things.map(() => left.splice(Math.floor(Math.random() * left.length), 1)[0]!);
};

/** The game that was paid for is over. */
export const forgetPayment = (): Promise<void> => dataStore.set('memoryPaid', defaultValueOf('memoryPaid'));

/** A game of Armory Memory, from the first question to the reward. */
class MemoryGame {
  screen: MemoryScreen = 'start';
  floor: FloorIndex = 0;
  extraTime = false;
  /** What the smith says about the last move. */
  remark: string | undefined;
  /** By their place on the table. */
  cards: Card[] = [];
  /** Whole seconds that it took. */
  seconds = 0;
  reward: Reward | undefined;

  /** Counts the deals: whatever waits for something in an older one has nothing more to do. */
  private deals = 0;
  private startedAt: Milliseconds = 0;
  private clock: ReturnType<typeof setTimeout> | undefined;
  private first: Card | undefined;
  private readonly turning = new BusyFlag();
  private taps = { second: 0, count: 0 };
  private readonly claiming = new BusyFlag();
  /** As it was when the reward was first asked for: by the next time, the player may own it already. */
  private ownedBefore: StoredValues['equipData'] | undefined;

  constructor() {
    makeAutoObservable<MemoryGame, 'deals' | 'startedAt' | 'first' | 'taps' | 'ownedBefore'>(
      this,
      { deals: false, startedAt: false, first: false, taps: false, ownedBefore: false },
      { autoBind: true },
    );
  }

  get isPlaying(): boolean {
    return this.screen === 'countdown' || this.screen === 'board';
  }

  get limit(): number {
    return memorySeconds(this.floor, this.extraTime);
  }

  get cardsLeft(): number {
    return this.cards.filter(({ matched }) => !matched).length;
  }

  show(screen: MemoryScreen): void {
    this.screen = screen;
    this.remark = undefined;
  }

  say(remark: string): void {
    this.remark = remark;
  }

  /** Puts the cards on the table while the player gets ready. */
  async deal({ floor, pay }: Pick<MemoryStart, 'floor' | 'pay'>): Promise<void> {
    this.stop();
    const deal = this.deals;
    const pieces = shuffled(memoryPieces(floor, catalogues.equipment)).slice(0, memoryFloors[floor]!.pairs);
    Object.assign(this, { floor, extraTime: pay === MemoryPay.extraTime, reward: undefined, seconds: 0 });
    this.cards = shuffled([...pieces, ...pieces]).map((item) => ({ item, faceUp: false, matched: false }));
    this.first = undefined;
    this.ownedBefore = undefined;
    this.show('countdown');
    await pause(MEMORY_COUNTDOWN);
    if (deal === this.deals) this.begin();
  }

  private begin(): void {
    this.show('board');
    this.startedAt = Date.now();
    this.clock = setTimeout(this.end, this.limit * 1000);
  }

  /** The smith can't follow more taps than that. */
  private isTooFast(): boolean {
    const second = Math.floor(Date.now() / 1000);
    if (this.taps.second !== second) this.taps = { second, count: 0 };
    this.taps.count += 1;
    return this.taps.count > TAPS_A_SECOND;
  }

  tap(place: number): Promise<void> | undefined {
    const card = this.cards[place];
    if (this.isTooFast() || this.screen !== 'board' || !card || card.faceUp) return undefined;
    return this.turning.during(() => this.uncover(card));
  }

  /** True when the game still goes on afterwards. */
  private async turn(cards: readonly Card[], faceUp: boolean): Promise<boolean> {
    const deal = this.deals;
    runInAction(() => {
      for (const card of cards) card.faceUp = faceUp;
    });
    await pause(TURNING);
    return deal === this.deals && this.screen === 'board';
  }

  private async uncover(card: Card): Promise<void> {
    if (!(await this.turn([card], true))) return;
    const { first } = this;
    this.first = first ? undefined : card;
    if (!first) return;
    if (first.item === card.item) this.match(first, card);
    else if (await this.turn([first, card], false)) this.say(pick(mismatchLines));
  }

  private match(...pair: Card[]): void {
    for (const card of pair) card.matched = true;
    if (this.cardsLeft > 0) this.say(pick(matchLines));
    else this.end();
  }

  /** The only place that judges a game: its last pair was found, or its time is over. */
  private end(): void {
    this.stop();
    this.seconds = Math.floor((Date.now() - this.startedAt) / 1000);
    const isWon = this.cardsLeft === 0 && this.seconds <= this.limit;
    this.show(isWon ? 'victory' : 'defeat');
    logAnalyticsEvent('minigame_memory_end', {
      result: isWon ? 'win' : 'fail',
      time: this.seconds,
      floor: this.floor + 1,
      extraTime: String(this.extraTime),
    });
    if (isWon) {
      this.claim();
    } else {
      forgetPayment();
      this.giveUp();
    }
  }

  private giveUp(): void {
    serverTell(endMemory.request, { lost: true, seconds: this.seconds & 255 });
  }

  /** Asks for the reward. Without an answer the player can ask again; it is given once. */
  claim(): Promise<void> | undefined {
    if (this.reward) return undefined;
    this.ownedBefore ??= dataStore.read('equipData');
    const equipData = this.ownedBefore;
    return this.claiming.during(async () => {
      const deal = this.deals;
      const piece = await serverRequest(endMemory, { lost: false, seconds: this.seconds });
      if (!piece) {
        storeRefresh('equipData', { show: false });
        return;
      }
      forgetPayment();
      const { item, level } = piece;
      if (item > 0) await storeTogether((draft) => draft.put(gainPiece(valuesIn(draft.read), { item, level })));
      if (deal !== this.deals) return;
      const kept = !ownsPiece({ equipData }, { item, level });
      runInAction(() => {
        this.reward = item > 0 ? { item, level, kept } : 'nothing';
      });
    });
  }

  private stop(): void {
    this.deals += 1;
    clearTimeout(this.clock);
  }

  /** The player goes, whatever the game is at. */
  leave(): void {
    if (this.screen === 'board') this.seconds = Math.floor((Date.now() - this.startedAt) / 1000);
    if (this.isPlaying) this.giveUp();
    this.stop();
    this.show('start');
  }
}

export const memoryGame = new MemoryGame();
uncoveredWhile(() => memoryGame.isPlaying);
undisturbedWhile(() => memoryGame.isPlaying);
