const release = globalThis.document?.documentElement.dataset.release;

/**
 * The address of a file that ships with the game and has the same name in each release. A page gets the file of its own
 * release, even when a later one has come since.
 */
export const packedFile = (path: string): string =>
  `${import.meta.env.BASE_URL}assets/${path}${release ? `?${release}` : ''}`;
