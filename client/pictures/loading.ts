import { fromBytes } from '../../protocol/blocks.ts';
import { type PictureManifest, pictureBundle } from '../../protocol/pictures.ts';
import { packedFile } from '../platform/packedFiles.ts';
import { keepTrying, pause } from '../platform/pause.ts';
import { addShippedPictures } from './pictures.ts';

const FOLDER = `${import.meta.env.BASE_URL}assets/pictures/`;

const fetchFile = async (address: string, options?: RequestInit): Promise<Response> => {
  const answer = await fetch(address, options);
  if (!answer.ok) throw new Error(`${address}: status ${answer.status}`);
  return answer;
};

let manifest: Promise<PictureManifest> | undefined;

const readManifest = (): Promise<PictureManifest> => {
  manifest ??= fetchFile(packedFile('pictures/pictures.json'), { cache: 'no-cache' }).then((answer) => answer.json());
  return manifest;
};

/** In bytes. Slow phones unpack so much while nobody notices. */
const PORTION = 16_384;

/** So many pictures come at once. Whoever waits for them redraws. */
const MANY = 200;

const inPortions = () =>
  new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform: async (bytes, next) => {
      for (let at = 0; at < bytes.length; at += PORTION) {
        if (at > 0) await pause(0);
        next.enqueue(bytes.subarray(at, at + PORTION));
      }
    },
  });

const bundles = new Map<string, Promise<void>>();

const fetchBundle = async (file: string): Promise<void> => {
  const packed = await fetchFile(FOLDER + file);
  const unpacked = new Response(packed.body!.pipeThrough(inPortions()).pipeThrough(new DecompressionStream('deflate')));
  const pictures = fromBytes(pictureBundle, new Uint8Array(await unpacked.arrayBuffer()));
  for (let at = 0; at < pictures.length; at += MANY) {
    if (at > 0) await pause(0);
    addShippedPictures(pictures.slice(at, at + MANY));
  }
};

const loadBundle = (file: string): Promise<void> => {
  const known = bundles.get(file);
  if (known) return known;
  const loading = fetchBundle(file);
  bundles.set(file, loading);
  loading.catch(() => bundles.delete(file));
  return loading;
};

/** Goes through the groups in their order; a bundle that fails doesn't keep the others waiting. */
const loadOnce = async (wanted: (group: string) => boolean): Promise<boolean> => {
  try {
    const { bundles } = await readManifest();
    const groups = [...new Set(bundles.map(({ group }) => group))].filter(wanted);
    let complete = true;
    for (const group of groups) {
      const files = bundles.filter((bundle) => bundle.group === group).map(({ file }) => file);
      const results = await Promise.allSettled(files.map(loadBundle));
      complete &&= results.every(({ status }) => status === 'fulfilled');
    }
    if (complete) return true;
  } catch {
    // No network, most likely. The game goes on without these pictures until the next try.
  }
  // A new release may have replaced the bundles that the old list names.
  manifest = undefined;
  return false;
};

const loadUntilComplete = async (wanted: (group: string) => boolean): Promise<void> => {
  await keepTrying(() => loadOnce(wanted));
};

/** Loads a group of pictures, such as "first", and tries again until they are there. */
export const loadPictures = (group: string): Promise<void> => loadUntilComplete((name) => name === group);

/** Loads everything else in the background, what players need soonest first. */
export const loadRemainingPictures = (): Promise<void> => loadUntilComplete(() => true);
