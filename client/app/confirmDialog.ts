import { makeAutoObservable, observableRef } from 'mobx';
import type { ReactNode } from 'react';
import type { Colour, Milliseconds } from '../../rules/numbers.ts';
import { untilInForeground } from '../platform/foreground.ts';
import { OneByOne } from '../platform/oneByOne.ts';

export interface Question {
  title?: string;
  message?: string;
  /** Without a button it only tells something: any tap closes it. */
  button?: string;
  /** A yes can't be taken back, so nobody may say it by a tap that was meant for the screen below. */
  binding?: boolean;
  /** A picture such as "icons/54.png". */
  icon?: string;
  greyscale?: boolean;
  mirrored?: boolean;
  /** Recolours the picture of a skin. */
  colour?: Colour;
  /** Stands in place of the picture. */
  header?: ReactNode;
  /** Stands in place of title and message. */
  body?: ReactNode;
  /** Milliseconds from now; then the answer is no. */
  expiry?: number;
  /** Means no as soon as it tells so. */
  signal?: AbortSignal;
  /** Asked when the button is tapped. False keeps the dialog open, which then has to say why. */
  mayEnd?: () => Promise<boolean>;
}

/** Less time is too short to read anything. A tap in the first moments was meant for the screen below. */
const SHORTEST = 1_500;

export class ConfirmDialog {
  readonly shownAt: Milliseconds = Date.now();
  readonly deadline: Milliseconds | undefined;

  constructor(
    readonly question: Question,
    timeLeft: number | undefined,
    private readonly end: (answer: boolean) => void,
  ) {
    this.deadline = timeLeft === undefined ? undefined : this.shownAt + timeLeft;
  }

  answer = async (answer: boolean): Promise<void> => {
    if (this.deadline !== undefined && Date.now() - this.shownAt < SHORTEST) return;
    const { mayEnd } = this.question;
    if (!answer || !mayEnd || (await mayEnd())) this.end(answer);
  };
}

class Dialogs {
  shown: ConfirmDialog | undefined;
  /** Explains a part of it. */
  above: ConfirmDialog | undefined;

  constructor() {
    makeAutoObservable(this, { shown: observableRef, above: observableRef });
  }

  show(dialog: ConfirmDialog | undefined): void {
    this.shown = dialog;
    this.above = undefined;
  }

  showAbove(dialog: ConfirmDialog | undefined): void {
    this.above = dialog;
  }
}

export const dialogs = new Dialogs();

const oneByOne = new OneByOne();

/** Grows when all questions end. Those that began before have had their answer. */
let round = 0;
let endShown = (): void => {};

/** Answers whatever the player is asked with no, and whatever waits to be asked, since something else matters now. */
export const endAllQuestions = (): void => {
  round++;
  endShown();
};

/**
 * Asks the player something: `if (await showConfirmDialog({ message: 'Leave dungeon?', button: 'Leave' })) …`. True only
 * when the button was tapped. One dialog shows at a time, and only while the player looks at the game; others wait.
 */
export const showConfirmDialog = async (question: Question): Promise<boolean> => {
  const asked = Date.now();
  const begun = round;
  await oneByOne.take();
  await untilInForeground();
  const timeLeft = question.expiry === undefined ? undefined : question.expiry - (Date.now() - asked);
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    const { signal } = question;
    if (begun !== round || signal?.aborted) return false;
    if (timeLeft !== undefined && timeLeft < SHORTEST) {
      console.debug(
        `showConfirmScreen avoided displaying a confirmScreen that was about to expire or already expired: ${timeLeft}`,
      );
      return false;
    }
    return await new Promise((resolve) => {
      endShown = () => resolve(false);
      signal?.addEventListener('abort', endShown);
      dialogs.show(new ConfirmDialog(question, timeLeft, resolve));
      if (timeLeft !== undefined) timer = setTimeout(resolve, timeLeft, false);
    });
  } finally {
    clearTimeout(timer);
    dialogs.show(undefined);
    oneByOne.leave();
  }
};

/**
 * For what is told one thing after the other: `const tell = inSuccession()`, then `await tell({ … })` each time. When all
 * questions end, what would follow has its answer too.
 */
export const inSuccession = (): typeof showConfirmDialog => {
  const begun = round;
  return async (question) => begun === round && showConfirmDialog(question);
};

/** Tells at once what a word or a sign means, also one in the text of a dialog: above it. Any tap closes it. */
export const explain = (notice: Omit<Question, 'button'>): void => {
  if (dialogs.shown) dialogs.showAbove(new ConfirmDialog(notice, undefined, () => dialogs.showAbove(undefined)));
  else showConfirmDialog(notice);
};
