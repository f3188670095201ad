import type { ComponentType, ReactNode } from 'react';
import { lazyView } from './lazyView.tsx';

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

const views = new Map<PanelName, ComponentType<object>>();

export const providePanels = (table: PanelTable): void => {
  for (const [name, load] of Object.entries(table)) {
    views.set(name as PanelName, lazyView(load as () => Promise<ComponentType<object>>));
  }
};

/** A panel by its name, for an overlay or inside a dialog. Its code loads when it is first shown. */
export const panel = <N extends PanelName>(name: N, values: PanelValues[N]): ReactNode => {
  const View = views.get(name)!;
  return <View {...values} />;
};
