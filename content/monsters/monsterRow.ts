import type { Element, SizeClass } from '../../protocol/catalogues/records.ts';

/** What a designer tells about a monster. The number before each row stays with the monster for good. */
export interface MonsterRow {
  name: string;
  size: keyof typeof SizeClass;
  /** The element it is made of; it colours the sprite's accents. */
  element: keyof typeof Element;
  boss?: true;
  /** What the artist draws: body, colours, what it carries. */
  looks: string;
}

export type MonsterRows = Record<number, MonsterRow>;

/** The monsters of one floor: both dungeons and the Dungeon Keeper that guards the way up. */
export interface FloorMonsters {
  mangrove: MonsterRows;
  fortress: MonsterRows;
  keeper: MonsterRows;
}
