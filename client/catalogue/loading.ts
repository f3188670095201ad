import { catalogueVersion, readCatalogue } from '../../protocol/catalogues/catalogueBytes.ts';
import { CatalogueKind, type CatalogueName } from '../../protocol/catalogues/records.ts';
import { isFrame } from '../../protocol/exchange.ts';
import { fetchCatalogue, pushKeyChanged } from '../../protocol/messages/refresh.ts';
import { onServerPush } from '../net/connection.ts';
import { serverRequest } from '../net/request.ts';
import { packedFile } from '../platform/packedFiles.ts';
import { keepTrying } from '../platform/pause.ts';
import { seldom } from '../platform/seldom.ts';
import { dataStore } from '../store/dataStore.ts';
import { catalogueKeys } from '../store/values.ts';
import { deliverPictures } from './deliveredPictures.ts';
import { catalogueNames, offered } from './offered.ts';
import { replaceCatalogue } from './tables.ts';
import { unpack } from './unpack.ts';

const UPDATE_PAUSE = 2_000;

/** Of the rows that are in use. */
const versions = new Map<CatalogueName, number>();

/** Fills a table from packed rows. False when they are damaged; then the table stays as it is. */
const takeIn = async (name: CatalogueName, packed: Uint8Array): Promise<boolean> => {
  try {
    const bytes = await unpack(packed);
    const rows = readCatalogue(name, bytes);
    deliverPictures(name, rows);
    replaceCatalogue(name, rows);
    versions.set(name, catalogueVersion(bytes));
    return true;
  } catch {
    return false;
  }
};

/** An update that the server sent wins over the rows that ship with the game. */
const loadCatalogue = async (name: CatalogueName): Promise<boolean> => {
  if (versions.has(name)) return true;
  const update = dataStore.read(catalogueKeys[name]);
  if (update.length > 0) {
    if (await takeIn(name, update)) return true;
    await dataStore.set(catalogueKeys[name], new Uint8Array());
  }
  try {
    const file = await fetch(packedFile(`catalogues/${CatalogueKind[name]}.bin`));
    return file.ok && (await takeIn(name, new Uint8Array(await file.arrayBuffer())));
  } catch {
    return false;
  }
};

/** Loads all catalogues, and tries again until they are there. */
export const loadCatalogues = async (): Promise<void> => {
  await dataStore.open();
  await keepTrying(async () => (await Promise.all(catalogueNames.map(loadCatalogue))).every(Boolean));
};

/** Fetches the marked catalogues one after the other. Those who call it again and again get the last result. */
export const fetchCatalogueUpdates = seldom(UPDATE_PAUSE, async () => {
  for (const [name, version] of [...offered]) {
    // The rows that ship with the game may be the very ones that the server has.
    if (!versions.has(name)) continue;
    if (versions.get(name) !== version) {
      const answer = await serverRequest(fetchCatalogue, { catalogue: CatalogueKind[name] }, { show: false });
      if (!answer) return false;
      const { packed } = answer;
      if (packed.length > 0 && (await takeIn(name, packed))) await dataStore.set(catalogueKeys[name], packed);
    }
    offered.delete(name);
  }
  return true;
});

/** The server names a catalogue that has changed since the login by the request that brings it. */
export const followCatalogueChanges = (): (() => void) =>
  onServerPush(pushKeyChanged, ({ request }) => {
    if (!isFrame(fetchCatalogue.request, request)) return;
    const { catalogue } = fetchCatalogue.request.decode(request);
    for (const name of catalogueNames) if (CatalogueKind[name] === catalogue) offered.set(name, undefined);
    fetchCatalogueUpdates.forget();
    fetchCatalogueUpdates();
  });
