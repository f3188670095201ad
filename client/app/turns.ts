/** A place on the screen that one thing takes at a time. Others wait for it in the order in which they came. */
export class Turns {
  private taken = false;
  private readonly waiting: (() => void)[] = [];

  /** False when the place didn't become free in time. */
  take(patience?: number): Promise<boolean> {
    if (!this.taken) {
      this.taken = true;
      return Promise.resolve(true);
    }
    return new Promise((resolve) => {
      const begin = () => {
        clearTimeout(timer);
        resolve(true);
      };
      const giveUp = () => {
        this.waiting.splice(this.waiting.indexOf(begin), 1);
        resolve(false);
      };
      const timer = patience === undefined ? undefined : setTimeout(giveUp, patience);
      this.waiting.push(begin);
    });
  }

  leave(): void {
    const next = this.waiting.shift();
    if (next) next();
    else this.taken = false;
  }
}
