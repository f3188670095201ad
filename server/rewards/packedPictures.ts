import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { inflateSync } from 'node:zlib';
import { fromBytes } from '../../protocol/blocks.ts';
import { type PictureManifest, pictureBundle } from '../../protocol/pictures.ts';

const find = (folder: string, name: string): Uint8Array | undefined => {
  const list = join(folder, 'pictures.json');
  if (!existsSync(list)) return undefined;
  const { bundles } = JSON.parse(readFileSync(list, 'utf8')) as PictureManifest;
  for (const { file } of bundles) {
    const pictures = fromBytes(pictureBundle, inflateSync(readFileSync(join(folder, file))));
    const picture = pictures.find((packed) => packed.name === name);
    // Without the rest of the bundle that it came in.
    if (picture) return Uint8Array.from(picture.file);
  }
  return undefined;
};

/** By file. To find one, all are unpacked, and everybody else has to wait for it. */
const found = new Map<string, Uint8Array>();

/** A picture that ships with the built game, such as "monsters/7.png". Without a build there is none. */
export const packedPicture = (site: string, name: string): Uint8Array => {
  const folder = join(site, 'assets/pictures');
  const picture = found.get(join(folder, name)) ?? find(folder, name);
  if (picture) found.set(join(folder, name), picture);
  return picture ?? new Uint8Array();
};
