/*
 * Draws a ConfirmDialog over the screen and passes the player's choice to its answer function. A
 * binding question keeps its button disabled for a moment, while closing works from the start. If
 * the dialog has a deadline, a countdown runs below; it only shows and sounds the time, and
 * doesn't answer when it reaches zero.
 */
import { useEffect, useId, useState } from 'react';
import { SECOND } from '../../rules/numbers.ts';
import { GameButton } from '../views/GameButton.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './ConfirmDialogView.module.css';
import type { ConfirmDialog } from './confirmDialog.ts';
import { playSecondsLeft } from './soundEffects.ts';
import { useDialog } from './useDialog.ts';

const ICON_SIZE = 'min(35cqh, 50cqw)';
/** Such a message needs the place, so that the button doesn't leave the screen. */
const LONG = 160;
const ICON_SIZE_WHEN_LONG = '17.5cqh';

/** Counts the seconds down to a dialog's end. */
const Countdown = ({ shownAt, deadline }: { shownAt: number; deadline: number }) => {
  const [left, setLeft] = useState(deadline - Date.now());

  useEffect(() => {
    // The time left is worked out from the clock on each tick instead of counted down, so late
    // ticks don't add up. It stops at 0, which keeps the bar from getting a negative width, and
    // the sound stays out from then on.
    const timer = setInterval(() => {
      const left = deadline - Date.now();
      setLeft(Math.max(0, left));
      if (left > 0) playSecondsLeft(left / SECOND);
    }, SECOND);
    return () => clearInterval(timer);
  }, [deadline]);

  // The timer comes a little late each time, which must not skip a number.
  const seconds = Math.round(left / SECOND);
  // The bar shrinks from 80cqw to 0: with 10 seconds in all and 4 left, it is 80 * 4000 / 10000 =
  // 32cqw wide. The key gives each new number a fresh element.
  return (
    <div className={styles.countdown} role="timer">
      <div className={styles.timeLeft} style={{ width: `${(80 * left) / (deadline - shownAt)}cqw` }} />
      <OutlinedText key={seconds} className={styles.seconds}>
        {seconds}
      </OutlinedText>
    </div>
  );
};

/** Whoever taps sooner hasn't read the question. */
const READING = 600;

/**
 * A question that isn't binding counts as read from the first render. The state is set up on
 * mounting only, so a change of binding later has no effect.
 */
const useReadingTime = (binding = false): boolean => {
  const [isRead, setIsRead] = useState(!binding);
  useEffect(() => {
    // The third argument is what setTimeout hands to setIsRead, so the timer sets it to true.
    const timer = setTimeout(setIsRead, READING, true);
    return () => clearTimeout(timer);
  }, []);
  return isRead;
};

/** A question or a notice over the whole screen. The button means yes, a tap anywhere else no. */
export const ConfirmDialogView = ({ dialog }: { dialog: ConfirmDialog }) => {
  const textId = useId();
  const { shownAt, deadline, question, answer } = dialog;
  const { title, message, button, binding, icon, greyscale, mirrored, colour, header, body } = question;
  const isRead = useReadingTime(binding);
  // A missing message counts as length 0. Exactly 160 characters is still short; from 161 on, the
  // icon shrinks.
  const isLong = (message?.length ?? 0) > LONG;
  const iconSize = isLong ? ICON_SIZE_WHEN_LONG : ICON_SIZE;
  // A header takes the place of the icon, and a body that of title and message. The key on the
  // countdown makes it start over with fresh state when another dialog is shown.
  return (
    <div
      ref={useDialog<HTMLDivElement>(() => answer(false))}
      tabIndex={-1}
      className={styles.dialog}
      role="dialog"
      aria-modal="true"
      aria-label={title || message}
      aria-describedby={textId}
    >
      <button type="button" aria-label="Close" onClick={() => answer(false)} />
      <div className={`${styles.content} ${button ? styles.withButton : ''}`}>
        {header ??
          (icon && (
            <GameIcon
              source={icon}
              width={iconSize}
              height={iconSize}
              greyscale={greyscale}
              mirrored={mirrored}
              recolour={colour}
            />
          ))}
        <div id={textId} className={styles.text}>
          {body ?? (
            <>
              {title && <h2 className={styles.title}>{title}</h2>}
              {message && (
                <p className={styles.message} data-long={isLong}>
                  {message}
                </p>
              )}
            </>
          )}
        </div>
        {button && (
          <GameButton
            label={button}
            onClick={() => answer(true)}
            disabled={!isRead}
            width="47.5cqw"
            height="8.8cqh"
            fontSize="4.5cqh"
            fontWeight={700}
          />
        )}
      </div>
      {deadline !== undefined && <Countdown key={shownAt} shownAt={shownAt} deadline={deadline} />}
    </div>
  );
};
