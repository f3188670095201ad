/** A fight's operations, one after the other: none of them finds the fight half changed by another. */
export class OperationQueue {
  private last: Promise<unknown> = Promise.resolve();

  run = <T>(operation: () => Promise<T>): Promise<T> => {
    const result = this.last.then(operation);
    this.last = result.catch(() => undefined);
    return result;
  };

  /** Everything that was begun by now has ended. */
  whenIdle = (): Promise<void> => this.run(async () => {});
}
