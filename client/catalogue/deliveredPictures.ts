/*
 * Hands the pictures inside freshly read catalogue rows to the picture store under the names that
 * views ask for. picturesOf maps a catalogue to a function that lists name and PNG pairs for one
 * row; deliverPictures walks the rows by index, calls that function and passes on the pairs that
 * are complete. Catalogues without an entry there, such as heroes or titles, deliver nothing.
 */
import type { CatalogueName, Catalogues } from '../../protocol/catalogues/records.ts';
import { addDeliveredPicture } from '../pictures/pictures.ts';

type Pictures<Row> = (row: Row, number: number) => [name: string, png: Uint8Array | undefined][];

const single =
  (folder: string) =>
  (row: { picture?: Uint8Array }, number: number): [string, Uint8Array | undefined][] => [
    [`${folder}/${number}.png`, row.picture],
  ];
/**
 * Row 3 of skins gives skins/3.png for the front and skins/3b.png for the back.
 */
const twoSided =
  (folder: string) =>
  (row: { picture?: Uint8Array; backPicture?: Uint8Array }, number: number): [string, Uint8Array | undefined][] => [
    [`${folder}/${number}.png`, row.picture],
    [`${folder}/${number}b.png`, row.backPicture],
  ];
/**
 * Row 2 with two frames gives flaresProfile/2.0.png and flaresProfile/2.1.png; frames count from
 * 0.
 */
const frames =
  (folder: string): Pictures<Catalogues['profileFlares'][number]> =>
  ({ animation }, number) =>
    animation.frameImages.map((png, frame) => [`${folder}/${number}.${frame}.png`, png]);

/** By which names the game's views ask for the pictures of a catalogue's rows. */
const picturesOf: { [K in CatalogueName]?: Pictures<Catalogues[K][number]> } = {
  skills: single('skills'),
  // Shop items bring their own picture names, matched to the images by position. A name without an
  // image is paired with undefined and dropped later.
  shopItems: ({ frames, frameImages }) => frames.map((name, frame) => [name, frameImages[frame]]),
  skins: twoSided('skins'),
  resources: single('resources'),
  equipment: single('equipment'),
  monsters: twoSided('monsters'),
  challenges: single('challs'),
  statusEffects: single('se'),
  hpFlares: single('flaresHP'),
  profileFlares: frames('flaresProfile'),
  rankingFlares: frames('flaresRanking'),
  houseObjects: single('buildings/house/objects'),
  houseLayouts: single('buildings/house/base'),
};

/** Hands on the pictures that came with a catalogue. */
export const deliverPictures = <K extends CatalogueName>(name: K, rows: Catalogues[K]): void => {
  for (const [number, row] of rows.entries()) {
    for (const [picture, png] of picturesOf[name]?.(row, number) ?? []) {
      // A missing or zero-length picture is skipped, so it never takes a name in the store.
      if (picture && png && png.length > 0) addDeliveredPicture(picture, png);
    }
  }
};
