import type { ComponentType, ReactNode } from 'react';
import { loadUntilThere } from '../platform/pause.ts';
import { type LazyView, lazyView, prepareAll } from './lazyView.tsx';

/**
 * What each panel is opened with. A room adds its own panels beside its state, so that anybody can open them without
 * knowing their views:
 *
 *     declare module '../app/panels.tsx' {
 *       interface PanelValues {
 *         profileCard: { player: number };
 *       }
 *     }
 *
 * `client/panels.ts` says where the views are. Panels without values have `object`.
 */
export interface PanelValues {
  about: object;
}

export type PanelName = keyof PanelValues;
export type PanelTable = { [N in PanelName]: () => Promise<ComponentType<PanelValues[N]>> };

let openings = 0;

/** Each opening of a panel has a state of its own, also where the last one of its kind hasn't faded yet. */
export const nextOpening = (): number => ++openings;

const views = new Map<PanelName, LazyView<object>>();
let loadTable: () => Promise<PanelTable>;

/** The table grows with the game, so it comes with the first panel and not with the login page. */
export const providePanels = (load: typeof loadTable): void => {
  loadTable = load;
};

const viewOf = (name: PanelName): LazyView<object> => {
  const known = views.get(name);
  if (known) return known;
  const view = lazyView(async () => (await loadTable())[name]() as Promise<ComponentType<object>>);
  views.set(name, view);
  return view;
};

/** Loads a panel ahead of its use. */
export const preparePanel = (name: PanelName): Promise<unknown> => viewOf(name).prepare();

/** Loads all of them. */
export const preparePanels = async (): Promise<void> =>
  prepareAll(Object.keys(await loadUntilThere(loadTable)).map((name) => viewOf(name as PanelName)));

/** A panel by its name, for an overlay or inside a dialog. Its code loads when it is first shown. */
export const panel = <N extends PanelName>(name: N, values: PanelValues[N]): ReactNode => {
  const View = viewOf(name);
  return <View {...values} />;
};
