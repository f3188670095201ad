import { _observerFinalizationRegistry as drawnViews } from 'mobx-react-lite';

/** What a view follows, until nobody needs it. */
interface Following {
  reaction: { dispose: () => void } | null;
}

/**
 * Areas are drawn in idle moments, long before the player comes. After ten seconds the library would take their views for
 * given up and let them forget what they follow, and then all of them are drawn anew while the player waits. So only the
 * browser tells which views are gone.
 */
export const keepWaitingViews = (): void => {
  if (!('FinalizationRegistry' in globalThis)) return;
  const gone = new FinalizationRegistry<Following>((following) => {
    following.reaction?.dispose();
    following.reaction = null;
  });
  Object.assign(drawnViews, {
    register: (view: object, following: Following, token: object) => gone.register(view, following, token),
    unregister: (token: object) => gone.unregister(token),
  });
};
