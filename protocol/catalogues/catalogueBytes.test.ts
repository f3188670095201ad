/*
 * Checks that catalogue rows survive the way to bytes and back, that rows from a later game stay
 * readable, and that damaged bytes are refused. Some cases only pair `writeCatalogue` with
 * `readCatalogue`; others use bytes put together by hand, which pin the layout itself. The cases
 * share the constant rows and build changed copies of them, so their order doesn't matter.
 */
import { describe, expect, test } from 'vitest';
import { catalogueVersion, DamagedCatalogueError, readCatalogue, writeCatalogue } from './catalogueBytes.ts';
import { type AnimatedFlareRecord, type ChallengeRecord, Events, type HouseObjectRecord } from './records.ts';

/**
 * Text is added as bare UTF-8, so its length has to be written out in front of it.
 */
const bytes = (...parts: (number | string)[]): Uint8Array =>
  Uint8Array.from(parts.flatMap((part) => (typeof part === 'string' ? [...new TextEncoder().encode(part)] : [part])));

const picture = Uint8Array.of(137, 80, 78, 71);

const challenges: ChallengeRecord[] = [
  { name: '', description: '' },
  { name: 'Walk It Off', description: 'Use no skill that heals.', picture },
];

const flare: AnimatedFlareRecord = {
  name: 'Embers',
  description: 'Glowing – quietly.',
  minLevel: 20,
  animation: {
    frameCount: 3,
    frameSequence: [0, 1, 2, 1],
    durationMs: 1500,
    activeFraction: 0.75,
    frameImages: [picture, picture, picture],
  },
};

describe('a catalogue as bytes', () => {
  test('keeps every field, with and without pictures', () => {
    // `toEqual` takes a missing picture and one read as undefined for the same, which the first
    // row needs.
    expect(readCatalogue('challenges', writeCatalogue('challenges', challenges))).toEqual(challenges);
    expect(readCatalogue('profileFlares', writeCatalogue('profileFlares', [flare]))).toEqual([flare]);
  });

  test('has another version once a row changes', () => {
    const version = catalogueVersion(writeCatalogue('challenges', challenges));
    // Versions have only 255 values, so two contents can share one by chance; other texts here
    // might do so.
    const changed = [challenges[0]!, { ...challenges[1]!, name: 'Walk It Of' }];

    expect(version).toBeGreaterThan(0);
    expect(catalogueVersion(writeCatalogue('challenges', challenges))).toBe(version);
    expect(catalogueVersion(writeCatalogue('challenges', changed))).not.toBe(version);
  });

  test('passes over fields that a later game has added', () => {
    // Version 9, then two rows. The first is 9 bytes long: 4 for the name, 2 for an empty
    // description, 2 for no picture and the unknown 77. Without skipping by length, 77 would be
    // read as part of the next row's length.
    const later = bytes(9, 0, 2, 0, 0, 0, 9, 3, 'Run', 0, 0, 0, 0, 77, 0, 0, 0, 6, 1, 'X', 0, 0, 0, 0);

    expect(readCatalogue('challenges', later).map(({ name }) => name)).toEqual(['Run', 'X']);
  });

  test('reads a choice of a later game as the harmless one', () => {
    const skins = writeCatalogue('skins', [{ name: 'A', description: '', path: 1, free: false, event: Events.summer }]);
    // The last four bytes are the zero lengths of both pictures, so the fifth from the end is the
    // event. 8 is no member of `Events`.
    skins[skins.length - 5] = 8;

    expect(readCatalogue('skins', skins)[0]!.event).toBe(Events.none);
  });

  test('gives no rows at all when it is damaged anywhere', () => {
    const whole = writeCatalogue('challenges', challenges);

    for (let length = 0; length < whole.length; length++) {
      expect(() => readCatalogue('challenges', whole.slice(0, length)), `${length} bytes`).toThrow(
        DamagedCatalogueError,
      );
    }
    // A surplus byte counts as damage too, as every row has been read by then.
    expect(() => readCatalogue('challenges', bytes(...whole, 0))).toThrow(DamagedCatalogueError);
  });
});

describe('house objects', () => {
  const lamp: HouseObjectRecord = {
    name: 'Lamp',
    description: 'Hi',
    obtainedVia: 4,
    value: 70_000,
    requiredFloor: 2,
    layer: -1,
    footprintColumns: 2,
    footprintRows: 1,
    flippable: true,
    requiredTile: 2,
    picture,
  };
  const lampBytes: (number | string)[] = [
    4,
    4,
    'Lamp',
    0,
    2,
    'Hi',
    0,
    2,
    255,
    2,
    1,
    1,
    2,
    0,
    1,
    17,
    112,
    0,
    4,
    137,
    80,
    78,
    71,
  ];

  test('have one byte when hidden, else all fields', () => {
    const written = writeCatalogue('houseObjects', [{ ...lamp, obtainedVia: 0 }, lamp]);

    // Without the version: two rows, the hidden one as a single 0, then the lamp. Its value 70000
    // is 0, 1, 17, 112, and layer -1 is 255.
    expect(written.slice(1)).toEqual(bytes(0, 2, 0, ...lampBytes));
    expect(readCatalogue('houseObjects', written)[1]).toEqual(lamp);
  });

  test('stay hidden when this game cannot place them', () => {
    // Entry 12 is the required tile, counting each text as one entry.
    const onWater = lampBytes.with(12, 9);
    // Way 200 is unknown and has no fields behind it. The row with tile 9 is read to its end
    // before it is hidden, so the lamp after it still lines up.
    const read = readCatalogue('houseObjects', bytes(1, 0, 4, 0, 200, ...onWater, ...lampBytes));

    expect(read.map(({ name, obtainedVia, flippable }) => [name, obtainedVia, flippable])).toEqual([
      ['', 0, true],
      ['', 0, true],
      ['', 0, true],
      ['Lamp', 4, true],
    ]);
  });
});
