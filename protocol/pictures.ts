import { list16, neighbour32, record, str, type ValueOf } from './blocks.ts';

/** Pictures travel together in bundles, compressed as a whole in the zlib format. This is what is inside. */
export const pictureBundle = list16(record({ name: str, file: neighbour32 }));
export type PictureFile = ValueOf<typeof pictureBundle>[number];

/** The list of all bundles, in the order in which players need them. */
export interface PictureManifest {
  bundles: {
    /** Its name changes with its content, so a bundle that was loaded once is good for ever. */
    file: string;
    /** In bytes, as it travels. */
    size: number;
    /** Bundles of one group are needed together. */
    group: string;
  }[];
}

/** The group that the login, the village and the first fight show. */
export const FIRST_GROUP = 'first';
/** The houses of the village and everybody in it. */
export const WORLD_GROUP = 'world';
