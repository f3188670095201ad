import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { NpcLine } from '../net/npcLines.ts';
import { OneByOne } from '../platform/oneByOne.ts';
import { pause } from '../platform/pause.ts';

export interface NpcMessage extends NpcLine {
  /** Shown in place of the speaker's own name and face. */
  name?: string;
  portrait?: string;
  /** A hint for the present moment: it goes with its page, under a panel, or as soon as there is something else to say. */
  givesWay?: boolean;
  /** How long it may wait for others to end, in milliseconds. */
  patience?: number;
}

/** By level: how far from the top, in parts of the screen's height, and for how long. */
const levels: Record<number, { top: number; time: number }> = {
  1: { top: 0.1, time: 5_000 },
  2: { top: 0.2, time: 7_000 },
  3: { top: 0.25, time: 9_000 },
  4: { top: 0.1, time: 9_000 },
};
const USUAL_PATIENCE = 3_300;
const FADE = 300;

interface ShownNpcMessage extends NpcMessage {
  top: number;
}

class NpcMessages {
  /** The one on the screen. */
  shown: ShownNpcMessage | undefined;

  constructor() {
    makeAutoObservable(this, { shown: observableRef }, { autoBind: true });
  }

  /** The next message still waits until this one's time is over. */
  hide(): void {
    this.shown = undefined;
  }
}

export const npcMessages = new NpcMessages();

const oneByOne = new OneByOne();
let text = '';
let endHint = (): void => {};

export const dropHint = (): void => endHint();

/**
 * A villager says something: `showNpcMessage(smith('Here is your new equipment!'))`. One message shows at a time. One that
 * has to wait too long is dropped, so a burst never keeps players busy. Resolves when the message is gone.
 */
export const showNpcMessage = async (message: NpcMessage): Promise<void> => {
  if (message.text === text) return;
  dropHint();
  if (!(await oneByOne.take(message.patience ?? USUAL_PATIENCE))) return;
  const { top, time } = levels[message.level] ?? levels[1]!;
  text = message.text;
  runInAction(() => {
    npcMessages.shown = { ...message, top };
  });
  const interrupted = new Promise<void>((resolve) => {
    if (message.givesWay) endHint = resolve;
  });
  await Promise.race([pause(time), interrupted]);
  npcMessages.hide();
  text = '';
  await pause(FADE);
  oneByOne.leave();
};
