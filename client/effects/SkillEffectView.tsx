import { observer } from 'mobx-react-lite';
import { type CSSProperties, type ReactNode, useLayoutEffect, useRef } from 'react';
import { type AniP, effectOf, type PropertyTimeline, timelineDuration } from '../../rules/skillEffects/index.ts';
import { pictureUrl } from '../pictures/pictures.ts';
import styles from './SkillEffectView.module.css';
import { keyframesOf, timesOfImages } from './timeline.ts';

const spriteProperties: AniP[] = ['mainX', 'mainY', 'mainScale', 'mainAngle', 'mainOpacity'];

const spriteKeyframes = (timeline: PropertyTimeline): Keyframe[] =>
  keyframesOf(timeline, spriteProperties, (value) => ({
    opacity: value('mainOpacity'),
    transform: `translate(${value('mainX') * 100}%, ${value('mainY') * 100}%) rotate(${value('mainAngle')}rad) scale(${value('mainScale')})`,
  }));

/** Half the side of the images: they turn like a door at their left edge. */
const HINGE = 'calc(min(100px, 100%) / 2)';

const boxKeyframes = (timeline: PropertyTimeline): Keyframe[] =>
  keyframesOf(timeline, ['sub1x', 'sub1y', 'sub1scale', 'sub1angle', 'sub1angleY', 'sub1opacity'], (value) => ({
    opacity: value('sub1opacity'),
    transform:
      `translateX(calc(-1 * ${HINGE})) rotateY(${value('sub1angleY')}rad) translateX(${HINGE}) ` +
      `rotate(${value('sub1angle')}rad) translate(${value('sub1x') * 100}%, ${value('sub1y') * 100}%) ` +
      `scale(${value('sub1scale')})`,
  }));

/** In milliseconds. Closer than this, one image follows the other at once. */
const SEAM = 0.01;

/** Moves a strip of images so that the right one stands in its window, or none. */
const stripKeyframes = (times: [from: number, to: number][][], duration: number): Keyframe[] => {
  const show = (time: number, place: number): Keyframe => ({
    offset: time / duration,
    transform: `translateX(${(-100 * place) / times.length}%)`,
    easing: 'steps(1, end)',
  });
  const hidden = times.length;
  const spans = times
    .flatMap((spans, place) => spans.map(([from, to]) => ({ from, to, place })))
    .sort((one, other) => one.from - other.from);
  const keyframes = [
    show(0, hidden),
    ...spans.flatMap(({ from, to, place }, number) => {
      const next = spans[number + 1]?.from ?? duration;
      return next - to > SEAM ? [show(from, place), show(to, hidden)] : [show(from, place)];
    }),
  ];
  // The last image stays until the fight clears the effect away.
  return [...keyframes, { ...keyframes.at(-1), offset: 1 }];
};

/** All images of an effect side by side. One element is far less work for the browser than one for each. */
const stripStyle = (images: readonly string[]): CSSProperties => ({
  width: `${100 * images.length}%`,
  backgroundImage: images.map((image) => `url("${pictureUrl(image)}")`).join(),
  backgroundPosition: images.map((_, place) => `${(100 * place) / Math.max(1, images.length - 1)}%`).join(),
  backgroundSize: `${100 / images.length}% 100%`,
});

interface Props {
  /** Number in the table of skill effects; 0 shows the sprite alone. */
  effect: number;
  /** 0 for the one who acts, 1 for a target. */
  part: number;
  /** Each time this changes, the effect plays anew. */
  played?: number;
  /** Side of the square for the images, as a share of the sprite's. */
  boxShare?: number;
  /** The fighter's sprite. */
  children: ReactNode;
}

/** Plays an effect once over a fighter. It fills the place it is put in, which should be square. */
export const SkillEffectView = observer(({ effect, part, played, boxShare = 1, children }: Props) => {
  const sprite = useRef<HTMLDivElement>(null);
  const box = useRef<HTMLDivElement>(null);
  const strip = useRef<HTMLDivElement>(null);
  const { frames, timelines } = effectOf(effect);
  const timeline = timelines[part] ?? {};
  const images = [...timesOfImages(timeline).keys()].map((image) => frames[image]!);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the same effect can play twice in a row
  useLayoutEffect(() => {
    const playing = effectOf(effect).timelines[part] ?? {};
    const duration = timelineDuration(playing);
    if (duration === 0) return;
    const play = (element: Element, keyframes: Keyframe[]) => element.animate(keyframes, { duration, fill: 'both' });
    const images = [...timesOfImages(playing).values()];
    // What shows no change would keep the main thread busy all the same.
    const animations = [
      ...(spriteProperties.some((property) => playing[property])
        ? [play(sprite.current!, spriteKeyframes(playing))]
        : []),
      ...(images.length > 0
        ? [play(box.current!, boxKeyframes(playing)), play(strip.current!, stripKeyframes(images, duration))]
        : []),
    ];
    return () => {
      for (const animation of animations) animation.cancel();
    };
  }, [effect, part, played]);

  return (
    <div className={styles.fighter}>
      <div ref={sprite} className={styles.sprite}>
        {children}
      </div>
      <div ref={box} className={styles.box} style={{ width: `${boxShare * 100}%`, height: `${boxShare * 100}%` }}>
        {images.length > 0 && (
          <div className={styles.window}>
            <div ref={strip} className={styles.strip} style={stripStyle(images)} />
          </div>
        )}
      </div>
    </div>
  );
});
