import { SECOND } from '../../../rules/numbers.ts';

/**
 * Draws rising lights beside the screen's thread, which has a fight to show. They get their colours here too: not every
 * browser can blend a canvas with what lies above it, and would show a white sheet.
 */
export type MotesWish = { canvas: OffscreenCanvas } | { colours: string[] };

const COUNT = 40;
/** New colours shine through the old ones for so long. */
const CHANGE = 300;

interface Mote {
  /** As a part of the canvas's width. */
  size: number;
  duration: number;
  delay: number;
  /** Where it sways first: 1 to the right. */
  side: 1 | -1;
}

const drawLots = (): Mote[] =>
  Array.from({ length: COUNT }, (_, place) => ({
    size: 0.055 * Math.max(0.5, Math.random()),
    duration: (12 + 3 * Math.random()) * SECOND,
    delay: (0.25 + 0.25 * Math.random()) * place * SECOND,
    side: place % 2 === 0 ? 1 : -1,
  }));

/** One light, drawn once and then copied. */
const makeLight = (): OffscreenCanvas => {
  const size = 32;
  const light = new OffscreenCanvas(size, size);
  const context = light.getContext('2d')!;
  const glow = context.createRadialGradient(size / 2, size / 2, 0, size / 2, size / 2, size / 2);
  glow.addColorStop(0.25, 'rgb(247 247 247)');
  glow.addColorStop(0.45, 'rgb(247 247 247 / 35%)');
  glow.addColorStop(1, 'rgb(247 247 247 / 0%)');
  context.fillStyle = glow;
  context.fillRect(0, 0, size, size);
  return light;
};

/** Where the colours of six fighters stand, from the right edge and clockwise. */
const around: readonly [fighter: number, percent: number][] = [
  [4, 7],
  [5, 14],
  [2, 34],
  [1, 43],
  [1, 57],
  [0, 64],
  [3, 86],
  [4, 93],
];
const fromLeftToRight: typeof around = [
  [0, 30],
  [1, 70],
];

const begin = (canvas: OffscreenCanvas) => {
  const context = canvas.getContext('2d')!;
  const { width, height } = canvas;
  const light = makeLight();
  const motes = drawLots();
  // All of them are under way when the player sees them.
  const start = performance.now() - Math.max(...motes.map(({ delay }) => delay));
  let before: CanvasGradient | undefined;
  let now: CanvasGradient | undefined;
  let changedAt = 0;

  const colour = (colours: string[]) => {
    const isPair = colours.length === 2;
    const gradient = isPair
      ? context.createLinearGradient(0, 0, width, 0)
      : context.createConicGradient(0, width / 2, height / 2);
    for (const [fighter, percent] of isPair ? fromLeftToRight : around) {
      gradient.addColorStop(percent / 100, colours[fighter]!);
    }
    before = now ?? gradient;
    now = gradient;
    changedAt = performance.now();
  };

  const fill = (gradient: CanvasGradient, strength: number, where: GlobalCompositeOperation) => {
    context.globalAlpha = strength;
    context.globalCompositeOperation = where;
    context.fillStyle = gradient;
    context.fillRect(0, 0, width, height);
  };

  const draw = () => {
    if (!before || !now) return;
    const time = performance.now();
    context.globalCompositeOperation = 'source-over';
    context.clearRect(0, 0, width, height);
    for (const { size, duration, delay, side } of motes) {
      const age = time - start - delay;
      if (age < 0) continue;
      const way = (age / duration) % 1;
      const sway = (width / 6) * Math.sin(side * 8 * way);
      context.globalAlpha = 1 - Math.abs(1 - 2 * way);
      context.drawImage(light, 0.4875 * width + sway, height * (1 - way) - 12.5, size * width, size * width);
    }
    const change = Math.min(1, (time - changedAt) / CHANGE);
    fill(change < 1 ? before : now, 1, 'source-in');
    if (change < 1) fill(now, change, 'source-atop');
  };
  // Each picture costs the screen's thread a moment, and they are slow.
  setInterval(draw, SECOND / 30);
  return colour;
};

let colour: ReturnType<typeof begin>;

self.addEventListener('message', ({ data }: MessageEvent<MotesWish>) => {
  if ('canvas' in data) colour = begin(data.canvas);
  else colour(data.colours);
});
