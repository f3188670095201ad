export interface Announcement<T> {
  announce(value: T): void;
  /** Gives back how to stop listening. */
  listen(listener: (value: T) => void): () => void;
}

/** Tells the rooms above what happened here, without knowing them. */
export const announcement = <T = void>(): Announcement<T> => {
  const listeners = new Set<(value: T) => void>();
  return {
    announce: (value) => {
      for (const listener of [...listeners]) {
        try {
          listener(value);
        } catch (error) {
          // One listener's mistake must not keep the news from the others, nor be hushed up.
          queueMicrotask(() => {
            throw error;
          });
        }
      }
    },
    listen: (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
};
