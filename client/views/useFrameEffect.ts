import { type DependencyList, type EffectCallback, useLayoutEffect } from 'react';

/**
 * For what reads sizes or scrolls before anybody sees the change. In a layout effect, the browser would have to lay out the
 * page in the middle of React's work; right before the next picture it does so anyway.
 */
export const useFrameEffect = (effect: EffectCallback, dependencies: DependencyList): void =>
  useLayoutEffect(
    () => {
      let end: ReturnType<EffectCallback>;
      const frame = requestAnimationFrame(() => {
        end = effect();
      });
      return () => {
        cancelAnimationFrame(frame);
        end?.();
      };
    },
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
    dependencies,
  );
