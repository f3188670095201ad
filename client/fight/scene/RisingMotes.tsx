import { useRef } from 'react';
import { useFrameEffect } from '../../views/useFrameEffect.ts';
import styles from './RisingMotes.module.css';

/** Little white lights that sway as they rise. They fill the place that they are put in. */
export const RisingMotes = () => {
  const place = useRef<HTMLDivElement>(null);

  useFrameEffect(() => {
    const canvas = document.createElement('canvas');
    // Older browsers go without.
    if (!canvas.transferControlToOffscreen) return;
    canvas.width = place.current!.clientWidth;
    canvas.height = place.current!.clientHeight;
    place.current!.append(canvas);
    const worker = new Worker(new URL('./motesWorker.ts', import.meta.url), { type: 'module' });
    const lent = canvas.transferControlToOffscreen();
    worker.postMessage(lent, [lent]);
    return () => {
      worker.terminate();
      canvas.remove();
    };
  }, []);

  return <div ref={place} className={styles.motes} aria-hidden="true" />;
};
