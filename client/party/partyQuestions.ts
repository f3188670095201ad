import type { Milliseconds } from '../../rules/numbers.ts';
import { type Question, showConfirmDialog } from '../app/confirmDialog.ts';
import { untilNoClockRuns } from '../app/undisturbed.ts';
import { vibrate } from '../app/vibrate.ts';
import { gameModelsReset } from '../net/accountData.ts';
import { isInForeground } from '../platform/foreground.ts';
import { showSystemNotification } from '../platform/notifications.ts';

/** The server asks again on each new connection, and may not have heard the answer. */
const REMEMBERED: Milliseconds = 30_000;

interface Asked {
  at: Milliseconds;
  /** Undefined while the player thinks. */
  answer?: boolean;
  takeBack: AbortController;
}

/** By what the player is asked about, such as an invitation by one player. */
const asked = new Map<string, Asked>();

interface PartyQuestion extends Question {
  title: string;
  message: string;
  /** How long the player has for an answer. */
  time: Milliseconds;
}

/** A question that comes with a notification was asked some time ago. */
export interface Validity {
  until?: Milliseconds;
}

interface PartyAnswer {
  answer: boolean;
  /** The player has said it before. */
  isRepeated: boolean;
}

/** Nobody waits for the answer any more. */
export const takeQuestionBack = (about: string): void => {
  asked.get(about)?.takeBack.abort();
  asked.delete(about);
};

export const takeAllQuestionsBack = (): void => {
  for (const about of asked.keys()) takeQuestionBack(about);
};

// Another character is asked anew, and nobody answers for the one before.
gameModelsReset.listen(takeAllQuestionsBack);

/**
 * Asks the player something for which others wait. The same question shows once, however often it comes; undefined when it
 * is shown already, or was taken back. Somebody who looks at another application hears of it through the system.
 */
export const askForParty = async (
  about: string,
  { time, ...question }: PartyQuestion,
  { until }: Validity,
): Promise<PartyAnswer | undefined> => {
  const before = asked.get(about);
  if (before && Date.now() - before.at < REMEMBERED) {
    if (before.answer === undefined) return undefined;
    if (until) return { answer: before.answer, isRepeated: true };
  }
  const takeBack = new AbortController();
  const entry: Asked = { at: Date.now(), takeBack };
  asked.set(about, entry);
  const ends = until ?? Date.now() + time;
  if (!isInForeground() && !until) {
    showSystemNotification({ title: question.title, text: question.message, sentAt: Date.now() });
  }
  await untilNoClockRuns(ends - Date.now());
  if (takeBack.signal.aborted) return undefined;
  vibrate();
  entry.answer = await showConfirmDialog({ ...question, expiry: ends - Date.now(), signal: takeBack.signal });
  return takeBack.signal.aborted ? undefined : { answer: entry.answer, isRepeated: false };
};
