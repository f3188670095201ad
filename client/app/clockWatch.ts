/*
 * Looks at the device's clock every five seconds and, when it shows less than at the last look,
 * has the chief remark on it and tells the server.
 */
import { ReportedEvent, reportEvent } from '../../protocol/messages/notices.ts';
import { serverTell } from '../net/request.ts';
import { showNpcMessage } from './npcMessages.ts';
import { chief } from './speakers.ts';

const LOOK_AFTER = 5_000;

/** Charges and chests come with time, and some players turn it back. */
export const watchClock = (): void => {
  let last = Date.now();
  setInterval(() => {
    const now = Date.now();
    if (now < last) {
      showNpcMessage(chief("I haven't seen a time traveller in a while! When are you from?", 3));
      serverTell(reportEvent, { event: ReportedEvent.clockWentBack });
    }
    // Moves back with the clock too, so one turn back is told once.
    last = now;
  }, LOOK_AFTER);
};
