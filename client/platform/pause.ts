export const pause = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Tries something again, ever less often, until it gives a result. */
export const keepTrying = async <T>(
  attempt: () => Promise<T | false | undefined>,
  { first = 2_000, longest = 60_000 } = {},
): Promise<T> => {
  for (let time = first; ; time = Math.min(time * 2, longest)) {
    const result = await attempt();
    if (result) return result;
    await pause(time);
  }
};

/** Nothing else has to be done just now. Not every browser tells that. */
export const untilIdle = (): Promise<unknown> =>
  'requestIdleCallback' in globalThis
    ? new Promise((resolve) => requestIdleCallback(resolve, { timeout: 300 }))
    : pause(200);

/** For code that comes later. When it fails, there is no network, most likely. */
export const loadUntilThere = <Code extends object>(load: () => Promise<Code>): Promise<Code> =>
  keepTrying(() => load().catch(() => undefined), { first: 1_000, longest: 30_000 });
