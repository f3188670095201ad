/*
 * Repaints a PNG point by point, for sprites that have no palette to change. The packed data is
 * joined and inflated, the row forms are undone so that real colours appear, opaque key colours
 * are replaced, and the result is deflated into a new file. Whatever can't be read this way
 * rejects the promise, and the caller has to deal with that.
 */
import type { Colour } from '../../rules/numbers.ts';
import { dataOf, readChunks, writeChunks } from './png.ts';
import { repaintIn } from './recolour.ts';

const pass = async (parts: Uint8Array[], through: CompressionStream | DecompressionStream): Promise<Uint8Array> => {
  const body = new Blob(parts as Uint8Array<ArrayBuffer>[]).stream().pipeThrough(through);
  return new Uint8Array(await new Response(body).arrayBuffer());
};

/** What a PNG file expects at a point, by its neighbours to the left, above, and above to the left. */
const expectations = [
  () => 0,
  (left: number) => left,
  (_: number, above: number) => above,
  (left: number, above: number) => (left + above) >> 1,
  (left: number, above: number, corner: number) => {
    // These are the distances of left + above - corner from each neighbour. For left 10, above 20
    // and corner 15 they are 5, 5 and 0, so the corner is taken. On a tie left goes before above,
    // and above before corner.
    const [a, b, c] = [Math.abs(above - corner), Math.abs(left - corner), Math.abs(left + above - 2 * corner)];
    if (a <= b && a <= c) return left;
    return b <= c ? above : corner;
  },
] as const;

/** Each row begins with the number of its expectation and holds how its points differ from that. */
const readPoints = (rows: Uint8Array, rowLength: number, channels: number): Uint8Array => {
  const points = rows.slice();
  for (let row = 0; row < points.length; row += rowLength) {
    const expected = expectations[points[row]!];
    if (!expected) throw new Error('This PNG file has a row of an unknown form');
    // The restored row no longer depends on its neighbours, so it is marked as form 0. That lets
    // the caller pack these rows again as they are.
    points[row] = 0;
    for (let place = row + 1; place < row + rowLength; place++) {
      const hasLeft = place > row + channels;
      const left = hasLeft ? points[place - channels]! : 0;
      const above = row > 0 ? points[place - rowLength]! : 0;
      const corner = hasLeft && row > 0 ? points[place - rowLength - channels]! : 0;
      // The order matters: left, above and corner must already be restored. The sum wraps at 256
      // because it is stored in a byte, as the format wants.
      points[place]! += expected(left, above, corner);
    }
  }
  return points;
};

const CHANNELS: Record<number, number | undefined> = { 2: 3, 6: 4 };

/** Repaints a sprite that holds the colour of every point: made by hand, most likely, or sent by the server. */
export const recolourPoints = async (png: Uint8Array, colour: Colour): Promise<Uint8Array> => {
  const chunks = readChunks(png);
  const header = dataOf(chunks, 'IHDR');
  // The header is a view into the whole file, so without its offset the width would be read from
  // the file's first bytes.
  const width = new DataView(header.buffer, header.byteOffset).getUint32(0);
  const [depth, colourType = -1, , , interlaced] = header.subarray(8);
  const channels = CHANNELS[colourType];
  if (!channels || depth !== 8 || interlaced) throw new Error('This PNG file has no points in plain colours');

  // The IDAT chunks are pieces of one compressed stream and can only be inflated together, in
  // their order.
  const packed = chunks.filter(({ kind }) => kind === 'IDAT').map(({ data }) => data);
  const rowLength = 1 + width * channels;
  const points = readPoints(await pass(packed, new DecompressionStream('deflate')), rowLength, channels);
  const repaint = repaintIn(colour);
  for (let row = 0; row < points.length; row += rowLength) {
    for (let place = row + 1; place < row + rowLength; place += channels) {
      // With three channels there is no opacity byte, and `place + 3` would already belong to what
      // follows.
      const isOpaque = channels === 3 || points[place + 3] === 255;
      const shade = isOpaque && repaint(points[place]!, points[place + 1]!, points[place + 2]!);
      if (shade) points.set(shade, place);
    }
  }
  const repainted = await pass([points], new CompressionStream('deflate'));
  return writeChunks([
    { kind: 'IHDR', data: header },
    { kind: 'IDAT', data: repainted },
    { kind: 'IEND', data: new Uint8Array() },
  ]);
};
