/**
 * One after the other: what happens on the same place of the screen, or must not find the work of another half done.
 * Whoever has to wait gets their turn in the order in which they came.
 */
export class OneByOne {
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

  /** Does something in its turn. */
  run = async <T>(task: () => Promise<T>): Promise<T> => {
    await this.take();
    try {
      return await task();
    } finally {
      this.leave();
    }
  };

  /** Everything that was begun by now has ended. */
  whenIdle = (): Promise<void> => this.run(async () => {});

  leave(): void {
    const next = this.waiting.shift();
    if (next) next();
    else this.taken = false;
  }
}
