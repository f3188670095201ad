import { observer } from 'mobx-react-lite';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { type AniP, type PropertyTimeline, timelineDuration } from '../../rules/skillEffects/index.ts';
import { pictureUrl } from '../pictures/pictures.ts';
import styles from './SkillEffectView.module.css';
import { effectOf, keyframesOf, timesOfImages } from './timeline.ts';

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

const imageKeyframes = (spans: [from: number, to: number][], duration: number): Keyframe[] => [
  { offset: 0, opacity: 0 },
  ...spans.flatMap(([from, to]) => [
    { offset: from / duration, opacity: 0 },
    { offset: from / duration, opacity: 1 },
    { offset: to / duration, opacity: 1 },
    // The last image stays until the fight clears the effect away.
    ...(to < duration ? [{ offset: to / duration, opacity: 0 }] : []),
  ]),
  ...(spans.at(-1)![1] < duration ? [{ offset: 1, opacity: 0 }] : []),
];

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
  const { frames, timelines } = effectOf(effect);
  const timeline = timelines[part] ?? {};
  const times = timesOfImages(timeline);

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
      ...(images.length > 0 ? [play(box.current!, boxKeyframes(playing))] : []),
    ];
    for (const [place, image] of [...box.current!.children].entries())
      animations.push(play(image, imageKeyframes(images[place]!, duration)));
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
        {[...times.keys()].map((image) => (
          <img key={image} src={pictureUrl(frames[image]!)} alt="" />
        ))}
      </div>
    </div>
  );
});
