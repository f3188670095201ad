/*
 * Checks that packing loses nothing and stays small, and that a catalogue's version follows from
 * its rows.
 */
import { brotliDecompressSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { readCatalogue, writeCatalogue } from '../protocol/catalogues/catalogueBytes.ts';
import { CatalogueKind, type CatalogueName } from '../protocol/catalogues/records.ts';
import { catalogues } from './catalogues.ts';
import { packCatalogue, packCatalogues } from './pack.ts';

const packed = packCatalogues();

test('packed catalogues can be read and hold all that they were packed from, in 100 kB together', () => {
  for (const [name, kind] of Object.entries(CatalogueKind) as [CatalogueName, CatalogueKind][]) {
    const bytes = new Uint8Array(brotliDecompressSync(packed[kind]!.packed));
    // Rows are compared by writing them again: equal bytes mean that reading dropped nothing, and
    // the version in the first byte is derived anew and must match too.
    expect(writeCatalogue(name, readCatalogue(name, bytes)), name).toEqual(bytes);
  }
  expect(packed.reduce((sum, { packed: bytes }) => sum + bytes.length, 0)).toBeLessThan(100_000);
});

test('a changed row gives its catalogue another version', () => {
  const versionOf = (name: string) => {
    // Only row 1 is copied with another name, so the shared catalogue stays as it is for other
    // tests.
    const rows = catalogues.challenges.map((row, number) => (number === 1 ? { ...row, name } : row));
    return packCatalogue('challenges', rows).version;
  };
  const { version } = packed[CatalogueKind.challenges]!;
  // Putting the same name back proves that the copying alone does not change the version.
  expect(versionOf(catalogues.challenges[1]!.name)).toBe(version);
  // The version is a single byte, so different rows can share one by chance.
  expect(versionOf('Longer Visit')).not.toBe(version);
});
