import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { brotliCompressSync, constants } from 'node:zlib';
import { catalogueVersion, writeCatalogue } from '../protocol/catalogues/catalogueBytes.ts';
import { CatalogueKind, type CatalogueName, type Catalogues } from '../protocol/catalogues/records.ts';
import { catalogues } from './catalogues.ts';

export interface PackedCatalogue {
  /** The first byte of the content, by which a client sees whether its own is up to date. */
  version: number;
  /** One Brotli stream. */
  packed: Uint8Array<ArrayBuffer>;
}

/** Without a version of its own, the catalogue gets the one that follows from its rows. */
export const packCatalogue = <K extends CatalogueName>(
  name: K,
  rows: Catalogues[K],
  version?: number,
): PackedCatalogue => {
  const bytes = writeCatalogue(name, rows, version);
  const params = {
    [constants.BROTLI_PARAM_QUALITY]: constants.BROTLI_MAX_QUALITY,
    [constants.BROTLI_PARAM_MODE]: constants.BROTLI_MODE_TEXT,
    [constants.BROTLI_PARAM_SIZE_HINT]: bytes.length,
  };
  return { version: catalogueVersion(bytes), packed: new Uint8Array(brotliCompressSync(bytes, { params })) };
};

/** All catalogues as they travel to players, by the numbers of their kinds. */
export const packCatalogues = (): PackedCatalogue[] =>
  (Object.keys(CatalogueKind) as CatalogueName[]).map((name) => packCatalogue(name, catalogues[name]));

const [, script, folder] = process.argv;
if (script === fileURLToPath(import.meta.url)) {
  if (!folder) throw new Error('Tell the folder to write to: tsx content/pack.ts FOLDER');
  mkdirSync(folder, { recursive: true });
  const sizes = packCatalogues().map(({ packed }, kind) => {
    writeFileSync(join(folder, `${kind}.bin`), packed);
    return packed.length;
  });
  console.log(`${sizes.length} catalogues, ${sizes.reduce((sum, size) => sum + size, 0)} bytes`);
}
