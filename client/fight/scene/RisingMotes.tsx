import { useRef } from 'react';
import { useFrameEffect } from '../../views/useFrameEffect.ts';
import type { MotesWish } from './motesWorker.ts';
import styles from './RisingMotes.module.css';

/** What a canvas understands of a colour that may have a name of our own. */
const plainColour = (place: HTMLElement, colour: string): string => {
  place.style.color = colour;
  return getComputedStyle(place).color;
};

/** Little lights that sway as they rise, in two colours from left to right or in six around the middle. */
export const RisingMotes = ({ colours }: { colours: readonly string[] }) => {
  const place = useRef<HTMLDivElement>(null);
  const painter = useRef<Worker>(undefined);

  useFrameEffect(() => {
    const canvas = document.createElement('canvas');
    // Older browsers go without.
    if (!canvas.transferControlToOffscreen) return;
    canvas.width = place.current!.clientWidth;
    canvas.height = place.current!.clientHeight;
    place.current!.append(canvas);
    const worker = new Worker(new URL('./motesWorker.ts', import.meta.url), { type: 'module' });
    const lent = canvas.transferControlToOffscreen();
    worker.postMessage({ canvas: lent } satisfies MotesWish, [lent]);
    painter.current = worker;
    return () => {
      worker.terminate();
      canvas.remove();
    };
  }, []);

  useFrameEffect(() => {
    const plain = colours.map((colour) => plainColour(place.current!, colour));
    painter.current?.postMessage({ colours: plain } satisfies MotesWish);
  }, [colours.join()]);

  return <div ref={place} className={styles.motes} aria-hidden="true" />;
};
