import type { CatalogueName } from '../../protocol/catalogues/records.ts';
import { catalogues, skillAt } from '../catalogue/tables.ts';
import { hasPicture } from '../pictures/pictures.ts';

const UNKNOWN = 'icons/72.png';
const UNKNOWN_SKIN = 'skins/1.png';

interface Folder {
  /** The rows that its pictures belong to. */
  of?: CatalogueName;
  /** The lowest number that has a picture. */
  from?: number;
  /** Each row has several pictures, "number.frame.png". */
  framesOf?: 'profileFlares' | 'rankingFlares';
}

const folders: Record<string, Folder | undefined> = {
  skins: { of: 'skins', from: 1 },
  monsters: { of: 'monsters' },
  skills: { of: 'skills', from: 1 },
  equipment: { of: 'equipment', from: 1 },
  resources: { of: 'resources', from: 1 },
  se: { of: 'statusEffects' },
  challs: { of: 'challenges' },
  flaresHP: { of: 'hpFlares' },
  flaresProfile: { of: 'profileFlares', framesOf: 'profileFlares' },
  flaresRanking: { of: 'rankingFlares', framesOf: 'rankingFlares' },
  'buildings/house/base': { of: 'houseLayouts' },
  'buildings/house/objects': { of: 'houseObjects' },
  icons: {},
  passives: {},
  npc: {},
  shopItems: {},
  fx: {},
  'background/fight': {},
  'background/menu': {},
  'background/map/base': {},
  'background/map/area': {},
  'background/map/areaLocked': {},
  'background/map/sprite': {},
};

const FORM = /^([a-zA-Z/]+)\/(([a-zA-Z0-9+_-]+)\.[a-zA-Z0-9.+_-]+)$/;

const isKnown = (source: string): boolean => {
  const [, folderName = '', file = '', name = ''] = FORM.exec(source) ?? [];
  const folder = Object.hasOwn(folders, folderName) && folders[folderName];
  if (!folder || file.includes('..')) return false;
  const rows = folder.of ? catalogues[folder.of] : [];
  // Badges of strength lie beside the status effects and belong to no row. Rows that are still on their way refuse nothing.
  if (rows.length === 0 || /^[+-]/.test(name)) return true;
  const number = Number.parseInt(name, 10) || 0;
  if (number < (folder.from ?? 0) || number >= rows.length) return false;
  if (!folder.framesOf) return true;
  const frame = /^\w+\.(\d+)\./.exec(file)?.[1];
  return frame !== undefined && Number(frame) < catalogues[folder.framesOf][number]!.animation.frameCount;
};

/** What only monsters do is drawn nowhere, unless the server sends a picture of it. */
const isUndrawnSkill = (source: string): boolean => {
  const number = /^skills\/(\d+)\.png$/.exec(source)?.[1];
  return number !== undefined && skillAt(Number(number)).unlockPoints === 0 && !hasPicture(source);
};

/**
 * The picture to show for a name such as "skins/12.png", which may come from a row, a message or another player. A name
 * that no picture can have is told to the developers, and players see a "?".
 */
export const checkedSource = (source: string): string => {
  if (isKnown(source)) return isUndrawnSkill(source) ? UNKNOWN : source;
  console.warn(`invalid icon src: ${source}\n${new Error().stack}`);
  return source.startsWith('skins/') ? UNKNOWN_SKIN : UNKNOWN;
};
