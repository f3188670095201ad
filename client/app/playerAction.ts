import { makeAutoObservable, runInAction } from 'mobx';
import type { Exchange } from '../../protocol/exchange.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { serverRequest } from '../net/request.ts';
import { dataStore } from '../store/dataStore.ts';
import type { Read } from '../store/keys.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import type { StoredValues } from '../store/values.ts';
import { type Question, showConfirmDialog } from './confirmDialog.ts';
import { type NpcMessage, showNpcMessage } from './npcMessages.ts';
import { playSoundEffect } from './soundEffects.ts';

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
 *           store: (read, _answer, { recipe }) => ({ recipeData: read('recipeData').with(recipe, 1) }),
 *           say: cook("Here you are! Wash your hands first!"),
 *         },
 *         [MealStatus.full]: { say: cook('Trust me, eating this now would be too much'), refresh: ['dungItems'] },
 *       },
 *       otherwise: { say: undelivered() },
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
  /** Gives back what happens instead of the request, or nothing when all is well. `{}` stops without a word. */
  check?: (given: Given) => MaybeLater<Outcome<Given, undefined> | false | undefined>;
  /** Without a question, or when the player says yes, the request goes out. */
  ask?: (given: Given) => MaybeLater<Question | undefined>;
  /** Played when the checks have passed; `MenuSound.tap` is the usual one. */
  sound?: MenuSound;
  /** By the answer's status, whose names stand beside the message. */
  answers: Record<number, Outcome<Given, A>>;
  /** For statuses that are not in the table. */
  otherwise?: Outcome<Given, A>;
  /** When no answer came. The player knows already that the connection failed, unless `show` is false. */
  unanswered?: Outcome<Given, undefined>;
  /** For answers that don't call it `status`. */
  statusOf?: (answer: A) => number;
  /** Whether players see that they have to wait. */
  show?: boolean;
  busy?: BusyFlag;
}

type MaybeLater<T> = T | Promise<T>;

/** What happens next, in this order. */
export interface Outcome<Given, A> {
  /** Changes stored values in one step, by what they are now. */
  store?: (read: Read, answer: A, given: Given) => Partial<StoredValues>;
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
  return Object.assign((given: Given): Promise<A | undefined> => busy.during(() => perform(table, given)), { busy });
};

const perform = async <Given, Q, A>(table: ActionTable<Given, Q, A>, given: Given): Promise<A | undefined> => {
  const { exchange, request, check, ask, sound, answers, otherwise, unanswered, show = true } = table;
  const refused = await check?.(given);
  if (refused) {
    await follow(refused, undefined, given, show);
    return undefined;
  }
  if (sound) playSoundEffect(sound);
  const question = await ask?.(given);
  if (question && !(await showConfirmDialog(question))) return undefined;

  const answer = await serverRequest(exchange, request(given), { show });
  if (!answer) {
    await follow(unanswered, undefined, given, show);
    return undefined;
  }
  const { statusOf = (answer: A) => (answer as { status: number }).status } = table;
  await follow(answers[statusOf(answer)] ?? otherwise, answer, given, show);
  return answer;
};

const follow = async <Given, A>(
  outcome: Outcome<Given, A> | undefined,
  answer: A,
  given: Given,
  show: boolean,
): Promise<void> => {
  if (!outcome) return;
  const { store, sound, say, refresh = [], after } = outcome;
  if (store) await dataStore.updateMany((read) => store(read, answer, given));
  if (sound) playSoundEffect(sound);
  if (say) showNpcMessage(typeof say === 'function' ? say(answer, given) : say);
  await Promise.all(refresh.map((key) => storeRefresh(key, { show })));
  await after?.(answer, given);
};
