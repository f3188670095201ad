import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef, useState } from 'react';
import { pictureUrl } from '../../pictures/pictures.ts';
import styles from './HpBarBody.module.css';

/** Until a bar has followed a change. */
const FOLLOW_TIME = 1_000;

/** The bar's frame covers both ends of the bar. What is lost or left must not hide below it. */
export const seenPart = (part: number): number => (part <= 0 ? 0 : part >= 1 ? 1 : 0.05 + 0.915 * part);

interface LayerProps {
  name: string;
  /** How much of the picture shows, from its start. */
  extent: number;
  /** How much showed before, for one that follows slowly. */
  from?: number;
}

/**
 * A picture that is cut off, not squeezed: while its frame slides away, it slides back just as far. That way it moves
 * beside the main thread.
 */
const Layer = observer(({ name, extent, from = extent }: LayerProps) => {
  const frame = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (from === extent) return;
    const slide = (element: Element, direction: 1 | -1) =>
      element.animate(
        [from, extent].map((part) => ({ transform: `translateX(${direction * 100 * (1 - seenPart(part))}%)` })),
        FOLLOW_TIME,
      );
    const animations = [slide(frame.current!, -1), slide(frame.current!.firstElementChild!, 1)];
    return () => {
      for (const animation of animations) animation.cancel();
    };
  }, [from, extent]);

  return (
    <div ref={frame} className={styles.layer} style={{ '--extent': seenPart(extent) }}>
      <img src={pictureUrl(`icons/${name}.png`)} alt="" />
    </div>
  );
});

/** What frenzy has eaten away, at the far end. */
const ErodedPart = observer(({ erosion, frenzy }: { erosion: number; frenzy: boolean }) => (
  <div className={styles.eroded} style={{ '--extent': seenPart(1 - erosion / 100) }}>
    <div style={{ maskImage: `url("${pictureUrl('icons/hpbase.png')}")` }}>
      {frenzy && <div className={styles.frenzy} />}
    </div>
  </div>
));

interface Props {
  /** Both as parts of the bar. */
  hp: number;
  shield: number;
  /** In percent. */
  erosion: number;
  frenzy: boolean;
  keeper: boolean;
}

/**
 * The layers of an HP bar. What is lost stays yellow for a moment, what is gained shows pale until the bar has grown.
 */
export const HpBarBody = ({ hp, shield, erosion, frenzy, keeper }: Props) => {
  const total = hp + shield;
  const [{ now, before }, setChange] = useState({ now: { hp, total }, before: { hp, total } });
  if (now.hp !== hp || now.total !== total) setChange({ now: { hp, total }, before: now });
  return (
    <div className={styles.body}>
      <Layer name="hpscaffold" extent={1} />
      <Layer name="hpbase" extent={1} />
      {erosion > 0 && <ErodedPart erosion={erosion} frenzy={frenzy} />}
      <Layer name="hpyellow" extent={hp} from={before.total > total ? before.total : hp} />
      <Layer name="hpshield" extent={total} from={Math.min(before.total, total)} />
      <Layer name="hpgreen" extent={hp} />
      <Layer name={keeper ? 'hpDK' : 'hpbar'} extent={hp} from={Math.min(before.hp, hp)} />
    </div>
  );
};
