/**
 * Unpacks Brotli, which browsers don't offer to scripts. The decoder is loaded when it is first needed, so that nobody
 * waits for it before the login screen.
 */
export const unpack = async (packed: Uint8Array): Promise<Uint8Array> => {
  const { decompress } = await import('brotli/decompress');
  return decompress(packed);
};
