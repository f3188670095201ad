/*
 * Tries picture names on `checkedSource` against small tables with known limits. Good names must
 * come back unchanged and in silence, and impossible ones must turn into a replacement picture
 * with a warning. Skills without a drawing get the replacement too, but no warning.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { Catalogues } from '../../protocol/catalogues/records.ts';
import { profileFlareAt, replaceCatalogue, skillAt, skinAt } from '../catalogue/tables.ts';
import { addDeliveredPicture } from '../pictures/pictures.ts';
import { checkedSource } from './iconSource.ts';

/**
 * Warnings are part of what is checked, so they are recorded here and kept out of the output.
 */
const warnings = vi.spyOn(console, 'warn').mockImplementation(() => {});

beforeAll(() => {
  // Five rows make 4 the highest valid number and 5 the first that is refused. Their contents
  // don't matter, only how many there are.
  const rows = Array(5).fill(skinAt(0));
  for (const name of ['skins', 'monsters', 'equipment', 'statusEffects'] as const) {
    replaceCatalogue(name, rows as unknown as Catalogues[typeof name]);
  }
  const flare = profileFlareAt(0);
  // Flare 1 has three frames, numbered from 0, so "1.2" is its last picture and "1.3" is one too
  // many.
  replaceCatalogue('profileFlares', [flare, { ...flare, animation: { ...flare.animation, frameCount: 3 } }]);
});
// Calls pile up over the cases otherwise, and one warning would fail each later check for silence.
beforeEach(() => warnings.mockClear());
afterAll(() => warnings.mockRestore());

it.each([
  ...['icons/72.png', 'icons/105.13.png', 'icons/discord.svg', 'background/map/area/2.0.png'],
  ...['skins/4.png', 'skins/4b.png', 'monsters/0.png', 'equipment/1.png', 'flaresProfile/1.2.png'],
  ...['se/4.png', 'se/+3.png', 'se/-3.png', 'se/0.png'],
  // These rows are still on their way.
  'resources/999.png',
])('%s is shown', (source) => {
  expect(checkedSource(source)).toBe(source);
  expect(warnings).not.toHaveBeenCalled();
});

// Bad skins give way to a skin, everything else to the "?" icon. Number 0 is refused only in
// folders that start at 1. "icons/1..png" has an acceptable form and fails on its double dot,
// while "constructor" would be found on any plain object if inherited names counted.
it.each([
  ...['skins/0.png', 'skins/5.png', 'skins/5b.png'].map((source) => [source, 'skins/1.png']),
  ...['monsters/5.png', 'equipment/0.png', 'equipment/5.png', 'se/5.png'].map((source) => [source, 'icons/72.png']),
  ...['flaresProfile/1.png', 'flaresProfile/1.3.png'].map((source) => [source, 'icons/72.png']),
  ...['', '72.png', 'icons/72', 'icons/.png', 'secrets/1.png'].map((source) => [source, 'icons/72.png']),
  ...['icons/../skins/1.png', 'icons/1..png', 'icons/1.png?x', 'icons/"1.png', 'constructor/1.png'].map((source) => [
    source,
    'icons/72.png',
  ]),
])('%j gives way to %s, and the developers are told', (source, standIn) => {
  expect(checkedSource(source!)).toBe(standIn);
  expect(warnings).toHaveBeenCalledWith(expect.stringContaining(`invalid icon src: ${source}\n`));
});

it('shows a "?" for what only monsters do, unless the server has sent its picture', () => {
  const learned = { ...skillAt(0), unlockPoints: 5 };
  // Rows 0 and 1 can be learned; row 2, with 0 unlock points, is the one that only monsters use.
  replaceCatalogue('skills', [learned, learned, { ...learned, unlockPoints: 0 }]);
  expect([checkedSource('skills/1.png'), checkedSource('skills/2.png')]).toEqual(['skills/1.png', 'icons/72.png']);
  expect(warnings).not.toHaveBeenCalled();

  // This has to follow the first check, since from here on skill 2 counts as having a picture.
  addDeliveredPicture('skills/2.png', Uint8Array.of(137));
  expect(checkedSource('skills/2.png')).toBe('skills/2.png');
});
