import { makeAutoObservable, runInAction, when } from 'mobx';
import type { Exchange } from '../../protocol/exchange.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { lines } from '../net/npcLines.ts';
import { serverRequest } from '../net/request.ts';
import { dataStore } from '../store/dataStore.ts';
import { type Draft, storeTogether } from '../store/draft.ts';
import type { RefreshKey } from '../store/refreshes.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import type { StoredValues } from '../store/values.ts';
import { type Question, showConfirmDialog } from './confirmDialog.ts';
import { beBack, Doubt } from './lostAnswer.ts';
import { type NpcMessage, showNpcMessage } from './npcMessages.ts';
import { playSoundEffect } from './soundEffects.ts';
import { undelivered } from './speakers.ts';

/**
 * Nearly everything that players do is the same story: checks, perhaps a question, a request, and for each answer
 * something to store, to say and to fetch again. Each action is a table of it:
 *
 *     export const eat = playerAction({
 *       exchange: cookMeal,
 *       request: ({ recipe }: Meal) => ({ recipe }),
 *       check: ({ recipe }) => !isCookable(recipe) && refusal(cook("You don't have the ingredients to cook this now")),
 *       ask: ({ recipe }) => ({ message: `Eat ${nameOf(recipe)}?`, icon: 'icons/7.png', button: 'Eat' }),
 *       answers: {
 *         [MealStatus.eaten]: {
 *           store: ({ read }, _answer, { recipe }) => ({ recipeData: withEntry(read('recipeData'), recipe, 1, 0) }),
 *           say: cook("Here you are! Wash your hands first!"),
 *         },
 *         [MealStatus.full]: { say: cook('Trust me, eating this now would be too much'), refresh: ['dungItems'] },
 *       },
 *       lost: { in: ['dungItems'], answer: ({ recipe }) => isEaten(recipe) && { status: MealStatus.eaten } },
 *     });
 *
 *     <GameButton onClick={() => eat({ recipe: 7 })} … />
 *
 * A second call does nothing until the first one is over. `eat.busy.isUp` tells views, and several actions can share one
 * `busy` flag. A call resolves with the server's answer, or with undefined when it never came to one.
 */
interface ActionTable<Given, Q, A> {
  exchange: Exchange<Q, A & { kind: number }>;
  request: (given: Given) => Q;
  /**
   * Gives back what happens instead of the request, or nothing when all is well. `{}` stops without a word. It runs again
   * after a yes: a sale may have ended while the player thought.
   */
  check?: (given: Given) => MaybeLater<Outcome<Given, undefined> | false | undefined>;
  /**
   * Without a question, or when the player says yes, the request goes out. If the question's words have changed by then,
   * such as a price, the player is asked anew.
   */
  ask?: (given: Given) => MaybeLater<Question | undefined>;
  /** Played when the checks have passed; `MenuSound.tap` is the usual one. */
  sound?: MenuSound;
  /** By the answer's status, whose names stand beside the message. */
  answers: Record<number, Outcome<Given, A>>;
  /** For statuses that are not in the table. Unless told otherwise, the Messenger couldn't deliver the message. */
  otherwise?: Outcome<Given, A>;
  /**
   * When no answer came, which the Messenger tells too; `{}` for silence. Whether the server did it shows in the values to
   * refresh: they are fetched quietly, once the action can be used again.
   */
  unanswered?: Outcome<Given, undefined>;
  /**
   * For what must not happen twice, such as whatever costs something. When the answer got lost, the player's values tell
   * whether the server did it, and the story goes on from there: as after that answer, or as `unanswered`.
   */
  lost?: Traces<Given, A>;
  /** False for what has no `lost` and must not go out once more by itself either. */
  repeatable?: boolean;
  /** For answers that don't call it `status`. */
  statusOf?: (answer: A) => number;
  /** Whether players see that they have to wait. */
  show?: boolean;
  busy?: BusyFlag;
}

type MaybeLater<T> = T | Promise<T>;

/** What the server leaves behind when it does what an action wants. */
interface Traces<Given, A> {
  /** The values that show it. */
  in: readonly RefreshKey[] | ((given: Given) => readonly RefreshKey[]);
  /** Fetches what it changes beside them, such as a running fight. */
  load?: () => Promise<unknown>;
  /** The deed may let another character play. Otherwise, their values tell of other deeds, and nobody hears of it. */
  changesWhoPlays?: boolean;
  /** The answer that they speak for now, if any. `before` has them as they were when the request went out. */
  answer: (given: Given, before: StoredValues) => Omit<A, 'kind'> | false;
  /**
   * For a success that usually needs no words. When it is late, the player does something else by now, and was promised to
   * hear how it went. Unless told otherwise, the Messenger says that it worked, if there is no `after`.
   */
  say?: (given: Given) => NpcMessage;
}

/** What happens next, in this order. */
export interface Outcome<Given, A> {
  /** Changes stored values in one step, by what they are now. What it gives back is put into the draft too. */
  store?: (draft: Draft, answer: A, given: Given) => Partial<StoredValues>;
  sound?: MenuSound;
  say?: NpcMessage | ((answer: A, given: Given) => NpcMessage);
  /** Values that the server knows better. */
  refresh?: readonly RefreshKey[];
  /** After a lost answer, `before` has the values as they were when the request went out. */
  after?: (answer: A, given: Given, before?: StoredValues) => unknown;
}

/** A villager says why not. */
export const refusal = (say: NpcMessage) => ({ say, sound: MenuSound.refusal });

/** Up while something runs that must not run twice. It falls on every way out. */
export class BusyFlag {
  isUp = false;

  constructor() {
    makeAutoObservable(this, { during: false });
  }

  /** Runs something unless the flag is up already. */
  async during<T>(run: () => Promise<T>): Promise<T | undefined> {
    if (this.isUp) return undefined;
    const set = (isUp: boolean) =>
      runInAction(() => {
        this.isUp = isUp;
      });
    set(true);
    try {
      return await run();
    } finally {
      set(false);
    }
  }
}

export const playerAction = <Q, A, Given = void>(table: ActionTable<Given, Q, A>) => {
  const { busy = new BusyFlag() } = table;
  const doubt = new Doubt();
  const act = async (given: Given): Promise<A | undefined> => {
    if (doubt.isOpen) await beBack();
    else if (await isAgreed(table, given)) return perform(table, given, { busy, doubt });
    return undefined;
  };
  return Object.assign((given: Given) => busy.during(() => act(given)), { busy });
};

const readAlike = (one: Question, other: Question): boolean =>
  one.title === other.title && one.message === other.message && one.button === other.button;

/** Nothing speaks against it, and the player says yes to what is still true afterwards. */
const isAgreed = async <Given, Q, A>(table: ActionTable<Given, Q, A>, given: Given): Promise<boolean> => {
  const { check, ask, sound, show } = table;
  let agreed: Question | undefined;
  for (;;) {
    const refused = await check?.(given);
    if (refused) {
      await follow(refused, undefined, given, show);
      return false;
    }
    if (sound && !agreed) playSoundEffect(sound);
    const question = await ask?.(given);
    if (!question || (agreed && readAlike(question, agreed))) return true;
    if (!(await showConfirmDialog(question))) return false;
    agreed = question;
  }
};

const notDelivered: Outcome<unknown, unknown> = { say: undelivered() };

interface Flags {
  busy: BusyFlag;
  doubt: Doubt;
}

const perform = async <Given, Q, A>(table: ActionTable<Given, Q, A>, given: Given, { busy, doubt }: Flags) => {
  const { exchange, request, unanswered = notDelivered, lost, repeatable, show } = table;
  const sent: { before?: StoredValues } = {};
  const sending = () => {
    sent.before = dataStore.snapshot();
  };
  const answer = await serverRequest(exchange, request(given), { show, repeatable, sending: lost && sending });
  if (answer) {
    await follow(outcomeOf(table, answer), answer, given, show);
    return answer;
  }
  const { before } = sent;
  if (lost && before) {
    const keys = typeof lost.in === 'function' ? lost.in(given) : lost.in;
    const goOn = async (isLate: boolean) => {
      const isSame = dataStore.read('playerID').ownId === before.playerID.ownId;
      if (!isSame && !lost.changesWhoPlays) return undefined;
      await lost.load?.();
      return followTraces(table, given, lost.answer(given, before) as A | false, { before, isLate });
    };
    return doubt.settle(keys, goOn);
  }
  const { refresh = [], ...outcome } = unanswered;
  when(() => !busy.isUp).then(() => refreshAll(refresh, false));
  await follow(outcome, undefined, given, show);
  return undefined;
};

const outcomeOf = <Given, Q, A>(table: ActionTable<Given, Q, A>, answer: A): Outcome<Given, A> => {
  const { answers, otherwise = notDelivered, statusOf = (answer: A) => (answer as { status: number }).status } = table;
  return answers[statusOf(answer)] ?? otherwise;
};

/** In milliseconds. Whoever wondered how it went hears of it, though others are still speaking. */
const PATIENCE_AFTER_LOSS = 20_000;

const saidInAnyCase = <Given, A>(outcome: Outcome<Given, A>, orSay: NpcMessage | false): Outcome<Given, A> => {
  const say = outcome.say ?? orSay;
  return {
    ...outcome,
    say: say ? (answer, given) => ({ patience: PATIENCE_AFTER_LOSS, ...wordsOf(say, answer, given) }) : undefined,
  };
};

/** Goes on after a lost answer, if the server gave one. The values that come with it are here already. */
const followTraces = async <Given, Q, A>(
  table: ActionTable<Given, Q, A>,
  given: Given,
  answer: A | false,
  { before, isLate }: { before: StoredValues; isLate: boolean },
) => {
  const { unanswered = notDelivered, lost, show } = table;
  if (!answer) {
    await follow(saidInAnyCase(unanswered, isLate && !unanswered.after && undelivered()), undefined, given, show);
    return undefined;
  }
  const outcome = { ...outcomeOf(table, answer), store: undefined, refresh: [] };
  const news = lost?.say?.(given) ?? (!outcome.after && lines.itWorked);
  await follow(saidInAnyCase(outcome, isLate && news), answer, given, show, before);
  return answer;
};

const wordsOf = <Given, A>(say: NonNullable<Outcome<Given, A>['say']>, answer: A, given: Given): NpcMessage =>
  typeof say === 'function' ? say(answer, given) : say;

const refreshAll = (keys: readonly RefreshKey[], show?: boolean) =>
  Promise.all(keys.map((key) => storeRefresh(key, { show })));

const follow = async <Given, A>(
  outcome: Outcome<Given, A>,
  answer: A,
  given: Given,
  show?: boolean,
  before?: StoredValues,
): Promise<void> => {
  const { store, sound, say, refresh = [], after } = outcome;
  if (store) await storeTogether((draft) => draft.put(store(draft, answer, given)));
  if (sound) playSoundEffect(sound);
  if (say) showNpcMessage(wordsOf(say, answer, given));
  await refreshAll(refresh, show);
  await after?.(answer, given, before);
};
