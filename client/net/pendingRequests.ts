import { makeAutoObservable, runInAction } from 'mobx';

const TICK = 501;
const SHOW_AFTER = 3 * TICK;
const GIVE_UP_AFTER = 10 * TICK;

/** The requests that a player waits for. Quiet ones don't count. */
class PendingRequests {
  count = 0;
  private long = 0;

  constructor() {
    makeAutoObservable(this);
  }

  /** A request takes so long that the screen should say so, but not so long that the player must be let go on. */
  get overlayWanted(): boolean {
    return this.long > 0;
  }

  /** Counts a request until the function that it gives back is called. */
  begin(): () => void {
    this.count++;
    let long = false;
    const setLong = (now: boolean) =>
      runInAction(() => {
        if (now !== long) this.long += now ? 1 : -1;
        long = now;
      });
    const timers = [setTimeout(setLong, SHOW_AFTER, true), setTimeout(setLong, GIVE_UP_AFTER, false)];
    return () =>
      runInAction(() => {
        for (const timer of timers) clearTimeout(timer);
        setLong(false);
        this.count--;
      });
  }
}

export const pendingRequests = new PendingRequests();
