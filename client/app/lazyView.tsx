import { type ComponentType, startTransition, useEffect, useState } from 'react';
import { loadUntilThere, untilIdle } from '../platform/pause.ts';
import { LoadingSquares } from '../views/LoadingSquares.tsx';
import styles from './lazyView.module.css';

const Loading = () => (
  <div className={styles.loading} role="status" aria-label="Loading">
    <LoadingSquares size="35cqw" ringWidth="3px" />
  </div>
);

export type LazyView<Values> = ComponentType<Values> & {
  /** Loads the code ahead of its use, so that the view stands at once. */
  prepare: () => Promise<unknown>;
};

/**
 * A view whose code loads when it is first shown. React's own way would leave the sign of loading on the screen for 300 ms,
 * also when the code is there at once.
 */
export const lazyView = <Values extends object>(load: () => Promise<ComponentType<Values>>): LazyView<Values> => {
  let loaded: ComponentType<Values> | undefined;
  const prepare = async () => {
    loaded ??= await loadUntilThere(load);
    return loaded;
  };
  const show = (values: Values) => {
    const [View, setView] = useState(() => loaded);
    useEffect(() => {
      // In pieces, or a large page would hold up everything else.
      if (!View) prepare().then((view) => startTransition(() => setView(() => view)));
    }, [View]);
    return View ? <View {...values} /> : <Loading />;
  };
  return Object.assign(show, { prepare });
};

/** One after the other and only in idle moments, so that nobody notices. */
export const prepareAll = async (views: Iterable<LazyView<object>>): Promise<void> => {
  for (const view of views) {
    await untilIdle();
    await view.prepare();
  }
};
