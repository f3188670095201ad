import { rowsOfFolder } from './rows.ts';

/** How wide the game shows the pictures of a folder, in points of a screen that is 412 wide. */
export const widths: Record<string, number[]> = {
  icons: [24, 37, 82],
  equipment: [37, 104],
  resources: [30, 64],
  skills: [41, 110],
  passives: [41, 110],
  se: [24, 39, 82],
  challs: [37, 82],
  skins: [37, 110, 165],
  monsters: [37, 110, 165],
  npc: [110],
  shopItems: [46, 165],
  fx: [110],
  flaresHP: [165],
  flaresProfile: [165],
  flaresRanking: [330],
  'background/fight': [412],
  'background/menu': [412],
  'background/map/base': [412],
};

const numbered = new Intl.Collator('en', { numeric: true });

export interface PictureFolder {
  name: string;
  widths: number[];
  pictures: { name: string; label: string }[];
}

const labelOf = (folder: string, file: string): string => {
  const row = rowsOfFolder(folder).find(({ number }) => String(number) === /^\d+/.exec(file)?.[0]);
  const number = file.slice(0, file.lastIndexOf('.'));
  return row ? `${number} ${row.name}` : number;
};

/** Sorts pictures into their folders, in the order of their numbers, with the names of their rows. */
export const sortIntoFolders = (names: string[]): PictureFolder[] => {
  const folders = new Map<string, PictureFolder>();
  for (const name of names.toSorted(numbered.compare)) {
    const end = name.lastIndexOf('/');
    const folder = name.slice(0, end);
    if (!folders.has(folder)) folders.set(folder, { name: folder, widths: widths[folder] ?? [110], pictures: [] });
    folders.get(folder)!.pictures.push({ name, label: labelOf(folder, name.slice(end + 1)) });
  }
  return [...folders.values()];
};
