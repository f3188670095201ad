import { type FocusEvent, type PointerEvent, type ReactNode, useLayoutEffect, useRef, type WheelEvent } from 'react';
import { motion } from './motion.ts';
import { useNotScrolling } from './notScrolling.ts';
import styles from './PanZoom.module.css';
import { type Bounds, centred, dragged, type Point, type View, within, zoomed } from './panZoom.ts';
import { SLOP } from './slop.ts';

/** After a push, the canvas glides on as far as it would have come in this time. */
const GLIDE = 250;
/** Only what a finger did last is a push. */
const PUSH = 80;
const WHEEL_STEP = 600;

interface Props {
  label: string;
  /** Of the canvas, in points of the screen. */
  width: number;
  height: number;
  leastScale: number;
  mostScale: number;
  /** Another number moves the canvas back to where it began. */
  beginning?: unknown;
  /** Drawn in points of the canvas. */
  children: ReactNode;
}

interface Finger extends Point {
  start: Point;
}

/**
 * A canvas to push around and to zoom with two fingers or a wheel. It fills the place it is put in and begins in the
 * middle. What gets the focus comes into view.
 */
export const PanZoom = ({ label, width, height, leastScale, mostScale, beginning, children }: Props) => {
  const frame = useRef<HTMLDivElement>(null);
  const canvas = useRef<HTMLDivElement>(null);
  const view = useRef<View>({ x: 0, y: 0, scale: 1 });
  const fingers = useRef(new Map<number, Finger>());
  /** Where a single finger was lately. */
  const trail = useRef<(Point & { at: number })[]>([]);
  useNotScrolling(frame);

  const bounds = (): Bounds => ({
    frame: { width: frame.current!.clientWidth, height: frame.current!.clientHeight },
    canvas: { width, height },
    leastScale,
    mostScale,
  });
  // The browser moves the canvas by itself, so nothing has to be drawn anew.
  const show = (next: View, glides = false) => {
    view.current = next;
    canvas.current!.dataset.glides = String(glides && motion() !== 'still');
    canvas.current!.style.transform = `translate(${next.x}px, ${next.y}px) scale(${next.scale})`;
  };
  /** A finger stops the canvas where it is on its way. */
  const stop = () => {
    const { m41: x, m42: y, a: scale } = new DOMMatrix(getComputedStyle(canvas.current!).transform);
    show({ x, y, scale });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing else begins anew
  useLayoutEffect(() => {
    let known = '';
    const observer = new ResizeObserver(() => {
      const { clientWidth, clientHeight } = frame.current!;
      const size = `${clientWidth} ${clientHeight}`;
      // A frame that is hidden for a while has no size.
      if (clientWidth === 0 || size === known) return;
      known = size;
      show(centred(bounds()));
    });
    observer.observe(frame.current!);
    return () => observer.disconnect();
  }, [beginning, width, height]);

  const placeOf = ({ clientX, clientY }: { clientX: number; clientY: number }): Point => {
    const { left, top } = frame.current!.getBoundingClientRect();
    return { x: clientX - left, y: clientY - top };
  };

  const recent = ({ timeStamp }: PointerEvent) => trail.current.filter(({ at }) => timeStamp - at < PUSH);

  const down = (event: PointerEvent) => {
    if (fingers.current.size === 0) stop();
    const place = placeOf(event);
    fingers.current.set(event.pointerId, { ...place, start: place });
  };
  const move = (event: PointerEvent) => {
    const finger = fingers.current.get(event.pointerId);
    if (!finger) return;
    const place = placeOf(event);
    const isFar = Math.hypot(place.x - finger.start.x, place.y - finger.start.y) > SLOP;
    if (!frame.current!.hasPointerCapture(event.pointerId)) {
      if (!isFar && fingers.current.size === 1) return;
      // What lies under the finger isn't tapped any more.
      frame.current!.setPointerCapture(event.pointerId);
    }
    const before = [...fingers.current.values()];
    const after = before.map((other) => (other === finger ? place : other));
    trail.current = before.length > 1 ? [] : [...recent(event), { ...place, at: event.timeStamp }];
    fingers.current.set(event.pointerId, { ...place, start: finger.start });
    show(dragged(bounds(), view.current, before, after));
  };
  const up = (event: PointerEvent) => {
    fingers.current.delete(event.pointerId);
    const [first, ...others] = recent(event);
    const last = others.at(-1);
    trail.current = [];
    if (!last) return;
    const reach = GLIDE / Math.max(16, event.timeStamp - first!.at);
    const { x, y, scale } = view.current;
    const glided = { x: x + (last.x - first!.x) * reach, y: y + (last.y - first!.y) * reach, scale };
    show(within(bounds(), glided), true);
  };
  const turnWheel = (event: WheelEvent) => {
    stop();
    show(zoomed(bounds(), view.current, Math.exp(-event.deltaY / WHEEL_STEP), placeOf(event)));
  };
  const bringIntoView = ({ target }: FocusEvent) => {
    if (!target.matches(':focus-visible')) return;
    const { left, top, width, height } = target.getBoundingClientRect();
    const place = placeOf({ clientX: left + width / 2, clientY: top + height / 2 });
    const { frame } = bounds();
    const { x, y, scale } = view.current;
    show(within(bounds(), { x: x + frame.width / 2 - place.x, y: y + frame.height / 2 - place.y, scale }), true);
  };

  return (
    <section
      ref={frame}
      aria-label={label}
      className={styles.frame}
      onPointerDown={down}
      onPointerMove={move}
      onPointerUp={up}
      onPointerCancel={up}
      onWheel={turnWheel}
      onFocus={bringIntoView}
    >
      <div ref={canvas} className={styles.canvas}>
        {/* Buttons take over some styles of their parent, so it had better not be the one that moves. */}
        <div className={styles.content} style={{ width, height }}>
          {children}
        </div>
      </div>
    </section>
  );
};
