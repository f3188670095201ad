import { type ComponentType, lazy, Suspense } from 'react';
import { LoadingSquares } from '../views/LoadingSquares.tsx';
import styles from './lazyView.module.css';
import { pause } from './pause.ts';

const FIRST_PAUSE = 1_000;
const LONGEST_PAUSE = 30_000;

const loadUntilThere = async <View,>(load: () => Promise<View>): Promise<View> => {
  for (let time = FIRST_PAUSE; ; time = Math.min(time * 2, LONGEST_PAUSE)) {
    try {
      return await load();
    } catch {
      // No network, most likely.
      await pause(time);
    }
  }
};

const Loading = () => (
  <div className={styles.loading} role="status" aria-label="Loading">
    <LoadingSquares size="35cqw" ringWidth="3px" />
  </div>
);

/** A view whose code loads when it is first shown. */
export const lazyView = <Values extends object>(load: () => Promise<ComponentType<Values>>): ComponentType<Values> => {
  const View = lazy(async () => ({ default: (await loadUntilThere(load)) as ComponentType<object> }));
  return (values) => (
    <Suspense fallback={<Loading />}>
      <View {...values} />
    </Suspense>
  );
};
