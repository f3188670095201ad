/** Two taps within this time are one double tap. */
const DOUBLE_TAP = 300;
/** What a finger covers, in CSS pixels. */
const FINGER = 48;

const buttonAt = (x: number, y: number) => document.elementFromPoint(x, y)?.closest('button');

/**
 * A tap can bring another button under the finger, such as one that uses the skill that was tapped. The second half of a
 * double tap was never meant for it, so a cover lies over it for a moment.
 */
export const coverNewButtons = (): void => {
  const cover = document.createElement('div');
  Object.assign(cover.style, { position: 'fixed', width: `${FINGER}px`, height: `${FINGER}px` });
  let frame = 0;

  const watch = (tapped: Element | null, x: number, y: number): void => {
    const end = performance.now() + DOUBLE_TAP;
    const look = () => {
      if (performance.now() > end) {
        cover.remove();
        return;
      }
      if (!cover.isConnected && buttonAt(x, y) !== tapped) {
        Object.assign(cover.style, { left: `${x - FINGER / 2}px`, top: `${y - FINGER / 2}px` });
        document.body.append(cover);
      }
      frame = requestAnimationFrame(look);
    };
    cancelAnimationFrame(frame);
    cover.remove();
    frame = requestAnimationFrame(look);
  };

  const follow = ({ target, detail, clientX, clientY }: MouseEvent) => {
    // Keys and screen readers press buttons without a finger.
    if (detail > 0 && target !== cover) watch((target as Element).closest('button'), clientX, clientY);
  };
  document.addEventListener('click', follow, { capture: true });
};
