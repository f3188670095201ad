import type { Element, MonsterElementCode, SizeClass } from '../../protocol/catalogues/records.ts';
import type { tempers } from './stats.ts';

/**
 * What a designer tells about a monster. The number before each row stays with the monster for good. Skills, loot and
 * equipment are told by their names.
 */
export interface MonsterRow {
  name: string;
  size: keyof typeof SizeClass;
  /** The element it is made of; it colours the sprite's accents. */
  element: keyof typeof Element;
  boss?: true;
  /** Has no card in the bestiary. */
  unlisted?: true;
  /** Nothing in the game may tell of it. */
  hidden?: true;
  /** What the artist draws: body, colours, what it carries. */
  looks: string;
  /** Of a Dungeon Keeper. Whoever defeats it may bear the title too. */
  title?: string;
  /** Settles its stats. */
  temper: keyof typeof tempers;
  /** Without these two, its element tells: each is weak to the one that bursts it, and resists itself. */
  weakTo?: (keyof typeof MonsterElementCode)[];
  resists?: (keyof typeof MonsterElementCode)[];
  skills: string[];
  /** Resources that it drops. */
  loot: string[];
  equipment?: string[];
}

export type MonsterRows = Record<number, MonsterRow>;

/** The monsters of one floor: both dungeons and the Dungeon Keeper that guards the way up. */
export interface FloorMonsters {
  mangrove: MonsterRows;
  fortress: MonsterRows;
  keeper: MonsterRows;
}
