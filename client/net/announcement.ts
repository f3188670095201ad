interface Announcement<T> {
  announce(value: T): void;
  /** Gives back how to stop listening. */
  listen(listener: (value: T) => void): () => void;
}

/** Tells the rooms above what happened here, without knowing them. Some news wait until there is somebody to hear them. */
export const announcement = <T = void>({ keepForFirst = false } = {}): Announcement<T> => {
  const listeners = new Set<(value: T) => void>();
  const unheard: T[] = [];
  return {
    announce: (value) => {
      if (keepForFirst && listeners.size === 0) unheard.push(value);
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
      for (const value of unheard.splice(0)) listener(value);
      return () => listeners.delete(listener);
    },
  };
};
