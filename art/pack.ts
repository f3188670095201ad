/*
 * Sorts the game's pictures into groups, compresses each group into one or more bundles and writes
 * them beside a manifest. makeBundles fixes group, order and file name from the pictures alone and
 * touches no disk. writeBundles then makes the folder match the list it is given, so it needs the
 * complete list: other bundle files there are deleted.
 */
import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { zlibSync } from 'fflate';
import { toBytes } from '../protocol/blocks.ts';
import {
  FIRST_GROUP,
  type PictureFile,
  type PictureManifest,
  pictureBundle,
  WORLD_GROUP,
} from '../protocol/pictures.ts';
import { isShownFirst } from './packFirst.ts';

/** A changed picture makes players load its whole bundle again, so none may grow beyond this. */
const LARGEST_BUNDLE = 150_000;

/** What follows after the first screens, in the order in which players come to need it. */
const GROUPS: Record<string, string[]> = {
  [WORLD_GROUP]: [
    'background/map/base',
    'background/map/area',
    'background/map/areaLocked',
    'background/map/sprite',
    'background/fight',
    'flaresHP',
    'icons',
    'monsters',
    'npc',
    'se',
    'skills',
    'skins',
  ],
  effects: ['fx'],
  items: ['background/menu', 'challs', 'equipment', 'passives', 'resources', 'shopItems'],
  home: ['buildings/house/base', 'buildings/house/objects', 'flaresProfile', 'flaresRanking'],
};

/**
 * "skills/12.3.png" has the folder "skills" and the number 12; a file name that doesn't start with
 * a digit counts as 0.
 */
const folderOf = (name: string): string => name.slice(0, name.lastIndexOf('/'));
const numberOf = (name: string): number => Number.parseInt(name.slice(name.lastIndexOf('/') + 1), 10) || 0;

/**
 * The first screens win over the folder, so one folder may be spread over two groups. A new folder
 * has to be entered in GROUPS, or its pictures stop the build here.
 */
const groupOf = (name: string): string => {
  if (isShownFirst(name)) return FIRST_GROUP;
  const group = Object.keys(GROUPS).find((group) => GROUPS[group]!.includes(folderOf(name)));
  if (!group) throw new Error(`${name} lies in a folder that no group of bundles takes`);
  return group;
};

/**
 * Compares code units, not by locale, so the order and with it the bundles' hashes don't depend on
 * the machine's language.
 */
const before = (a: string, b: string): number => (a < b ? -1 : Number(a > b));

/** Neighbours in a bundle are alike (frames of one motion above all), which is what makes it small. */
const inOrder = ({ name: a }: PictureFile, { name: b }: PictureFile): number =>
  before(folderOf(a), folderOf(b)) || numberOf(a) - numberOf(b) || a.length - b.length || before(a, b);

/**
 * Expects pictures in the order of inOrder. Several folders are cut where the middle one starts; a
 * single folder is cut by number.
 */
const halves = (pictures: PictureFile[]): PictureFile[][] => {
  const folders = [...new Set(pictures.map(({ name }) => folderOf(name)))];
  if (folders.length > 1) {
    const later = pictures.findIndex(({ name }) => folderOf(name) === folders[folders.length >> 1]);
    return [pictures.slice(0, later), pictures.slice(later)];
  }
  // By number, not by size: a picture that grows must not push its neighbours into other bundles.
  const numbers = pictures.map(({ name }) => numberOf(name));
  // The highest bit in which the smallest and largest number differ. For 5 and 12, 5 ^ 12 is 9, so
  // the cut is at 8: 5 to 7 go low, 8 to 12 high. Equal numbers give 0, which leaves the upper
  // half empty.
  const middle = 2 ** Math.floor(Math.log2(numbers[0]! ^ numbers.at(-1)!));
  const upper = (number: number) => (number & middle) > 0;
  return [pictures.filter((_, i) => !upper(numbers[i]!)), pictures.filter((_, i) => upper(numbers[i]!))];
};

const pack = (pictures: PictureFile[]): Uint8Array[] => {
  // The limit holds for the compressed size, so a group has to be packed before it is known
  // whether it must be cut.
  const bundle = zlibSync(toBytes(pictureBundle, pictures), { level: 9, mem: 12 });
  const [lower, upper] = bundle.length > LARGEST_BUNDLE ? halves(pictures) : [];
  // An empty half means that nothing is left to cut by, so the bundle stays whole even above the
  // limit. This also ends the recursion.
  return lower?.length && upper?.length ? [...pack(lower), ...pack(upper)] : [bundle];
};

export interface Bundle {
  file: string;
  group: string;
  bytes: Uint8Array;
}

export const makeBundles = (pictures: PictureFile[]): Bundle[] =>
  [FIRST_GROUP, ...Object.keys(GROUPS)].flatMap((group) => {
    // The filter returns a new array, so sorting it leaves the caller's list as it was.
    const members = pictures.filter(({ name }) => groupOf(name) === group).sort(inOrder);
    return (members.length > 0 ? pack(members) : []).map((bytes) => {
      // The name follows from the content: unchanged bytes keep their file name, changed bytes get
      // a new one.
      const hash = createHash('sha256').update(bytes).digest('hex').slice(0, 12);
      return { file: `${group}-${hash}.pictures`, group, bytes };
    });
  });

export const writeBundles = (bundles: Bundle[], outFolder: string): void => {
  mkdirSync(outFolder, { recursive: true });
  const files = new Set(bundles.map(({ file }) => file));
  for (const old of readdirSync(outFolder)) {
    // Files with other endings are left alone.
    if (old.endsWith('.pictures') && !files.has(old)) rmSync(join(outFolder, old));
  }
  for (const { file, bytes } of bundles) writeFileSync(join(outFolder, file), bytes);
  const manifest: PictureManifest = {
    bundles: bundles.map(({ file, group, bytes }) => ({ file, size: bytes.length, group })),
  };
  writeFileSync(join(outFolder, 'pictures.json'), JSON.stringify(manifest));
};
