import { type FloorIndex, GRAND_DUNGEON } from '../numbers.ts';

/** The pieces of music, by their places in `sounds.ts`. */
export const MusicPiece = { village: 1, dungeon: 2, arena: 3, grandDungeon: 4, keeper: 5 } as const;
export type MusicPiece = (typeof MusicPiece)[keyof typeof MusicPiece];

/** What is heard on a floor, until its Dungeon Keeper comes. */
export const pieceOfFloor = (floor: FloorIndex): MusicPiece =>
  floor === GRAND_DUNGEON ? MusicPiece.grandDungeon : MusicPiece.dungeon;
