/*
 * Shows one line of the running tutorial at a time, types it out and lights the spot it is about.
 * Which line it is and whether it stands there whole is kept in `guideState`, so the typing, the
 * tap on the screen and the Back button all work on the same state. A tap first completes the line
 * and only the next one advances.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { speakerNames } from '../../rules/speakers.ts';
import { NpcMessageBox } from '../app/NpcMessageBox.tsx';
import { useDialog } from '../app/useDialog.ts';
import { BackwardGlyph, OnwardGlyph } from '../views/glyphs.ts';
import { motion } from '../views/motion.ts';
import { guideState } from './guideState.ts';
import styles from './Lecture.module.css';
import { type Area, findSpot, scrollToSpot, topFor } from './spots.ts';
import type { Tutorial, TutorialLine } from './tutorial.ts';
import { advanceGuide, confirmSkipGuide } from './tutorialFlow.ts';

const LETTER = 35;
/** Screens move on their own, so what is lit is looked for again and again. */
const LOOK_AFTER = 100;
const USUAL_TOP = 0.3;

const spotsOf = ({ spot = [] }: TutorialLine): readonly string[] => (typeof spot === 'string' ? [spot] : spot);

/** Letter by letter. The rest keeps its place, so that no word jumps. */
const TypedText = observer(({ text }: { text: string }) => {
  const [letters, setLetters] = useState(0);
  const isWhole = guideState.isWhole || motion() === 'still';
  useEffect(() => {
    // Without motion nothing is typed, but the state must still hear that the line is whole, or
    // the first tap would seem to do nothing.
    if (isWhole) return guideState.showWholeLine();
    const start = performance.now();
    const timer = setInterval(() => {
      // Counted from the time that has passed, not from ticks, so a late timer catches up: after
      // 350 ms 10 letters stand there.
      const typed = Math.floor((performance.now() - start) / LETTER);
      setLetters(typed);
      if (typed >= text.length) guideState.showWholeLine();
    }, LETTER);
    return () => clearInterval(timer);
  }, [text, isWhole]);
  if (isWhole) return text;
  return (
    <>
      {text.slice(0, letters)}
      <span className={styles.untyped}>{text.slice(letters)}</span>
    </>
  );
});

/** A villager explains: all is dark but what they talk about, and any tap goes on. */
export const Lecture = observer(({ tutorial }: { tutorial: Tutorial }) => {
  const { speaker, lines, title } = tutorial;
  // `lineIndex` must stay within `lines`; past the end there is no line to render.
  const line = lines[guideState.lineIndex]!;
  const layer = useDialog<HTMLDivElement>(confirmSkipGuide);
  const box = useRef<HTMLDivElement>(null);
  const [lit, setLit] = useState<Area>();
  const [top, setTop] = useState<number>();
  // The light goes out where it was.
  const [lastLit, setLastLit] = useState(lit);
  // Set while rendering, so `lastLit` keeps the last area when `lit` becomes undefined.
  if (lit && lit !== lastLit) setLastLit(lit);

  useLayoutEffect(() => {
    const screen = layer.current!.closest('main')!;
    const names = spotsOf(line);
    const look = () => {
      const found = findSpot(screen, names);
      // An equal area keeps the old object, so looking ten times a second doesn't render anew each
      // time.
      setLit((before) => (JSON.stringify(found) === JSON.stringify(before) ? before : found));
      const { clientHeight } = screen;
      // `top` is a part of the screen's height: 0.3 of 800 pixels asks for 240, which `topFor`
      // gets along with the box's height and the lit area.
      setTop(topFor((line.top ?? USUAL_TOP) * clientHeight, box.current!.scrollHeight, found, clientHeight));
    };
    // Scrolling comes before the first look, which measures where the spot is.
    scrollToSpot(screen, names);
    look();
    const timer = setInterval(look, LOOK_AFTER);
    return () => clearInterval(timer);
  }, [line, layer]);

  const goOn = () => (guideState.isWhole ? advanceGuide() : guideState.showWholeLine());
  return (
    <div ref={layer} className={styles.lecture} role="dialog" aria-modal="true" aria-label={title} tabIndex={-1}>
      <div className={styles.light} data-lit={Boolean(lit)} style={{ ...lastLit }} />
      <button type="button" aria-label="Go on" className={styles.goOn} onClick={goOn} />
      <div className={styles.villager} style={{ top }}>
        <div ref={box} aria-hidden="true">
          <NpcMessageBox
            speaker={speaker}
            text={<TypedText key={guideState.lineIndex} text={line.text} />}
            textSize="3.25cqh"
            lineHeight={0.95}
            align="left"
          />
        </div>
        <p role="status" className={styles.heard}>
          {speakerNames[speaker]}: {line.text}
        </p>
        <div className={styles.buttons}>
          <button
            type="button"
            aria-label="Back"
            aria-disabled={guideState.lineIndex === 0}
            onClick={guideState.stepBack}
          >
            <BackwardGlyph />
          </button>
          <button type="button" aria-label="Skip" onClick={confirmSkipGuide}>
            <OnwardGlyph />
            <OnwardGlyph />
          </button>
        </div>
      </div>
    </div>
  );
});
