/** Two taps within this time are one double tap. */
const DOUBLE_TAP = 300;
/** How far a finger moves between them, in CSS pixels. */
const FINGER = 24;

/**
 * A tap can bring another button under the finger, such as one that uses the skill that was tapped. The second half of a
 * double tap was never meant for it, however late a busy phone gets to it.
 */
export const ignoreSlips = (): void => {
  let last: { button: Element | null; event: MouseEvent } | undefined;

  const isSlip = (event: MouseEvent, button: Element | null): boolean =>
    last !== undefined &&
    button !== last.button &&
    event.timeStamp - last.event.timeStamp < DOUBLE_TAP &&
    Math.hypot(event.clientX - last.event.clientX, event.clientY - last.event.clientY) < FINGER;

  const follow = (event: MouseEvent) => {
    // Keys and screen readers press buttons without a finger.
    if (event.detail === 0) return;
    const button = (event.target as Element).closest('button');
    if (!isSlip(event, button)) {
      last = { button, event };
      return;
    }
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  window.addEventListener('click', follow, { capture: true });
};
