import { makeAutoObservable, runInAction, when } from 'mobx';
import type { Exchange } from '../../protocol/exchange.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { serverRequest } from '../net/request.ts';
import { type Draft, storeTogether } from '../store/draft.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import type { StoredValues } from '../store/values.ts';
import { type Question, showConfirmDialog } from './confirmDialog.ts';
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
   * refresh: they are fetched quietly, once the action can be used again. With `tellsLoss`, the outcome finds out by itself,
   * as `lookWhetherItCame` does, and the Messenger doesn't ask to try again.
   */
  unanswered?: Outcome<Given, undefined> & { tellsLoss?: true };
  /** For answers that don't call it `status`. */
  statusOf?: (answer: A) => number;
  /** Whether players see that they have to wait. */
  show?: boolean;
  busy?: BusyFlag;
}

type MaybeLater<T> = T | Promise<T>;

/** What happens next, in this order. */
export interface Outcome<Given, A> {
  /** Changes stored values in one step, by what they are now. What it gives back is put into the draft too. */
  store?: (draft: Draft, answer: A, given: Given) => Partial<StoredValues>;
  sound?: MenuSound;
  say?: NpcMessage | ((answer: A, given: Given) => NpcMessage);
  /** Values that the server knows better. */
  refresh?: readonly Parameters<typeof storeRefresh>[0][];
  after?: (answer: A, given: Given) => unknown;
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
  return Object.assign(
    (given: Given): Promise<A | undefined> =>
      busy.during(async () => ((await isAgreed(table, given)) ? perform(table, given, busy) : undefined)),
    { busy },
  );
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

const notDelivered = { say: undelivered() };

const perform = async <Given, Q, A>(table: ActionTable<Given, Q, A>, given: Given, busy: BusyFlag) => {
  const { exchange, request, answers, otherwise = notDelivered, unanswered = notDelivered, show } = table;
  const tellLoss = show !== false && !('tellsLoss' in unanswered);
  const answer = await serverRequest(exchange, request(given), { show, tellLoss });
  if (!answer) {
    const { refresh = [], ...outcome }: Outcome<Given, undefined> = unanswered;
    when(() => !busy.isUp).then(() => refreshAll(refresh, false));
    await follow(outcome, undefined, given, show);
    return undefined;
  }
  const { statusOf = (answer: A) => (answer as { status: number }).status } = table;
  await follow(answers[statusOf(answer)] ?? otherwise, answer, given, show);
  return answer;
};

const refreshAll = (keys: NonNullable<Outcome<unknown, unknown>['refresh']>, show?: boolean) =>
  Promise.all(keys.map((key) => storeRefresh(key, { show })));

const follow = async <Given, A>(outcome: Outcome<Given, A>, answer: A, given: Given, show?: boolean): Promise<void> => {
  const { store, sound, say, refresh = [], after } = outcome;
  if (store) await storeTogether((draft) => draft.put(store(draft, answer, given)));
  if (sound) playSoundEffect(sound);
  if (say) showNpcMessage(typeof say === 'function' ? say(answer, given) : say);
  await refreshAll(refresh, show);
  await after?.(answer, given);
};
