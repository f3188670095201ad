import decoderFile from 'brotli-dec-wasm/web/bg.wasm?url';

type Decoder = typeof import('brotli-dec-wasm/web');
let decoder: Promise<Decoder> | undefined;

/** Only when it is first needed, so that nobody waits for it before the login screen. */
const loadDecoder = async (): Promise<Decoder> => {
  const module = await import('brotli-dec-wasm/web');
  await module.default({ module_or_path: decoderFile });
  return module;
};

/** Unpacks Brotli, which browsers don't offer to scripts. */
export const unpack = async (packed: Uint8Array): Promise<Uint8Array> => {
  decoder ??= loadDecoder();
  decoder.catch(() => {
    decoder = undefined;
  });
  return (await decoder).decompress(packed);
};
