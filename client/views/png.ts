/** The parts of a PNG file, as far as repainting a sprite needs them. */
interface Chunk {
  kind: string;
  data: Uint8Array;
}

const SIGNATURE = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a];
/** Length and kind before the data, a check sum behind it. */
const FRAME = 12;

const remainders = Uint32Array.from({ length: 256 }, (_, byte) => {
  let sum = byte;
  for (let bit = 0; bit < 8; bit++) sum = sum & 1 ? (sum >>> 1) ^ 0xedb88320 : sum >>> 1;
  return sum;
});

const checkSum = (bytes: Uint8Array): number => {
  let sum = 0xffffffff;
  for (const byte of bytes) sum = remainders[(sum ^ byte) & 255]! ^ (sum >>> 8);
  return ~sum >>> 0;
};

/** A damaged file has none. */
export const readChunks = (png: Uint8Array): Chunk[] => {
  if (SIGNATURE.some((byte, place) => png[place] !== byte)) return [];
  const view = new DataView(png.buffer, png.byteOffset, png.byteLength);
  const chunks: Chunk[] = [];
  for (let start = SIGNATURE.length; start < png.length; ) {
    const end = start + 8 + view.getUint32(start);
    if (end + 4 > png.length) return [];
    chunks.push({
      kind: String.fromCharCode(...png.subarray(start + 4, start + 8)),
      data: png.subarray(start + 8, end),
    });
    start = end + 4;
  }
  return chunks;
};

/** Of the first chunk of a kind; empty where there is none. */
export const dataOf = (chunks: Chunk[], kind: string): Uint8Array =>
  chunks.find((chunk) => chunk.kind === kind)?.data ?? new Uint8Array();

export const writeChunks = (chunks: Chunk[]): Uint8Array => {
  const png = new Uint8Array(chunks.reduce((length, { data }) => length + data.length + FRAME, SIGNATURE.length));
  const view = new DataView(png.buffer);
  png.set(SIGNATURE);
  let start = SIGNATURE.length;
  for (const { kind, data } of chunks) {
    const end = start + 8 + data.length;
    view.setUint32(start, data.length);
    for (let place = 0; place < 4; place++) png[start + 4 + place] = kind.charCodeAt(place);
    png.set(data, start + 8);
    view.setUint32(end, checkSum(png.subarray(start + 4, end)));
    start = end + 4;
  }
  return png;
};
