/*
 * Times two kinds of work inside a browser page: unpacking and reading the catalogues, and
 * recolouring sprites. Loading the script starts neither; it puts `measure` on the window, to be
 * called from outside. The two run one after the other, so they do not slow each other down, and
 * what has to be fetched is there before each clock starts.
 */
import { unpack } from '../../../client/catalogue/unpack.ts';
import { loadPictures } from '../../../client/pictures/loading.ts';
import { pictureBytes, pictureNames } from '../../../client/pictures/pictures.ts';
import { recolouredUrl } from '../../../client/views/recolouredSprites.ts';
import { readCatalogue } from '../../../protocol/catalogues/catalogueBytes.ts';
import { CatalogueKind, type CatalogueName } from '../../../protocol/catalogues/records.ts';
import { FIRST_GROUP } from '../../../protocol/pictures.ts';

export interface WorkFigures {
  /** Milliseconds for all of them. */
  catalogues: number;
  /** Milliseconds for one sprite. */
  recolouring: number;
}

const names = Object.keys(CatalogueKind) as CatalogueName[];

const fetchPacked = async (name: CatalogueName): Promise<Uint8Array> => {
  const file = await fetch(`/assets/catalogues/${CatalogueKind[name]}.bin`);
  return new Uint8Array(await file.arrayBuffer());
};

const measureCatalogues = async (): Promise<number> => {
  const packed = await Promise.all(names.map(fetchPacked));
  // Loads the decoder, which is a matter of the network.
  await unpack(packed[0]!);
  const start = performance.now();
  // `kind` is the place in `names`, which `packed` shares because `Promise.all` keeps the order;
  // it is not the number in the file's name.
  await Promise.all(names.map(async (name, kind) => readCatalogue(name, await unpack(packed[kind]!))));
  return performance.now() - start;
};

const measureRecolouring = async (): Promise<number> => {
  // Must come first, since the bytes of each sprite are taken below without a check.
  await loadPictures(FIRST_GROUP);
  const sprites = pictureNames().filter((name) => name.startsWith('skins/'));
  const colours = [0xff2db7f7, 0xfff50505, 0xff02d108, 0xffffbf00, 0xff9b59b6, 0xfff7f7f7];
  const start = performance.now();
  for (const colour of colours) for (const sprite of sprites) recolouredUrl(pictureBytes(sprite)!, colour);
  // The mean over all pairs: six colours and 40 sprites would divide by 240.
  return (performance.now() - start) / (colours.length * sprites.length);
};

const measure = async (): Promise<WorkFigures> => ({
  catalogues: await measureCatalogues(),
  recolouring: await measureRecolouring(),
});

Object.assign(window, { measure });
