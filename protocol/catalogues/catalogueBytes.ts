import { type Block, list16, record, rest, toBytes, u8 } from '../blocks.ts';
import { ByteReader, type ByteWriter } from '../bytes.ts';
import { houseObjectFields, rowForms } from './forms.ts';
import { type CatalogueName, type Catalogues, type HouseObjectRecord, HouseObtainedVia, Tiles } from './records.ts';

/** Bytes that are no catalogue. None of its rows may be used. */
export class DamagedCatalogueError extends Error {
  override name = 'DamagedCatalogueError';
}

/** A row behind its length, so that an older game can pass over fields that it doesn't know. */
const sized = <T>(row: Block<T>): Block<T> => ({
  read: (from: ByteReader) => from.within(from.u32(), row.read),
  write: (to: ByteWriter, value: T) => {
    const bytes = toBytes(row, value);
    to.u32(bytes.length);
    to.raw(bytes);
  },
});

const hiddenObject = (): HouseObjectRecord => ({
  name: '',
  description: '',
  obtainedVia: HouseObtainedVia.hidden,
  value: 0,
  requiredFloor: 0,
  layer: 0,
  footprintColumns: 1,
  footprintRows: 1,
  flippable: true,
  requiredTile: Tiles.free,
});

const isMember = <T extends number>(choices: Record<string, T>, value: number): value is T =>
  Object.values(choices).includes(value as T);

/** An object that can't be had, or only in ways of a later game, is a single byte and stays unseen. */
const houseObject: Block<HouseObjectRecord> = {
  read: (from) => {
    const obtainedVia = from.u8();
    if (obtainedVia === HouseObtainedVia.hidden || !isMember(HouseObtainedVia, obtainedVia)) return hiddenObject();
    const { unused: _, requiredTile, ...fields } = houseObjectFields.read(from);
    return isMember(Tiles, requiredTile) ? { ...fields, obtainedVia, requiredTile } : hiddenObject();
  },
  write: (to, { obtainedVia, ...fields }) => {
    to.u8(obtainedVia);
    if (obtainedVia !== HouseObtainedVia.hidden) {
      houseObjectFields.write(to, { ...fields, picture: fields.picture, unused: 0 });
    }
  },
};

const formOf = <K extends CatalogueName>(name: K): Block<Catalogues[K]> =>
  (name === 'houseObjects'
    ? list16(houseObject)
    : list16(sized(rowForms[name as keyof typeof rowForms] as Block<unknown>))) as Block<Catalogues[K]>;

/** A number from 1 to 255 that follows from the content, so that any change of a row brings a new one (nearly always). */
const versionOf = (content: Uint8Array): number => {
  let hash = 0x811c9dc5;
  for (const byte of content) hash = Math.imul(hash ^ byte, 0x01000193) >>> 0;
  return (hash % 255) + 1;
};

const file = record({ version: u8, content: rest });

/**
 * A catalogue as bytes. The first one is its version, which the server compares at each login. It follows from the content
 * unless another is given.
 */
export const writeCatalogue = <K extends CatalogueName>(
  name: K,
  rows: Catalogues[K],
  version?: number,
): Uint8Array<ArrayBuffer> => {
  const content = toBytes(formOf(name), rows);
  return toBytes(file, { version: version ?? versionOf(content), content });
};

/** The version of a catalogue, 0 for none. */
export const catalogueVersion = (bytes: Uint8Array): number => bytes[0] ?? 0;

/** All rows, or a `DamagedCatalogueError`: never a part of them. */
export const readCatalogue = <K extends CatalogueName>(name: K, bytes: Uint8Array): Catalogues[K] => {
  try {
    const from = new ByteReader(bytes, 'highFirst');
    from.u8();
    const rows = formOf(name).read(from);
    if (from.left > 0) throw new Error(`${from.left} bytes too many`);
    return rows;
  } catch (error) {
    throw new DamagedCatalogueError(`${name}: ${error instanceof Error ? error.message : error}`, { cause: error });
  }
};
