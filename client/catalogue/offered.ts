import { CatalogueKind, type CatalogueName } from '../../protocol/catalogues/records.ts';

export const catalogueNames = Object.keys(CatalogueKind) as CatalogueName[];

/** What the server has, as far as it hasn't been asked for yet. A version that isn't known is a newer one. */
export const offered = new Map<CatalogueName, number | undefined>();

/** Marks the catalogues of which the server has other rows than we. */
export const markCatalogues = (serverVersions: readonly number[]): void => {
  for (const name of catalogueNames) {
    const version = serverVersions[CatalogueKind[name]];
    if (version) offered.set(name, version);
  }
};
