import decoderFile from 'brotli-dec-wasm/web/bg.wasm?url';
import { pause } from '../platform/pause.ts';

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
  const { decompress } = await decoder;
  // All who waited for it would go on at once, and a slow phone would stand still.
  await pause(0);
  return decompress(packed);
};
