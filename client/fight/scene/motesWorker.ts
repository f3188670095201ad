import { SECOND } from '../../../rules/numbers.ts';

/** Draws rising lights beside the screen's thread, which has a fight to show. */

const COUNT = 40;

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

self.addEventListener('message', ({ data: canvas }: MessageEvent<OffscreenCanvas>) => {
  const context = canvas.getContext('2d')!;
  const { width, height } = canvas;
  const light = makeLight();
  const motes = drawLots();
  // All of them are under way when the player sees them.
  const start = performance.now() - Math.max(...motes.map(({ delay }) => delay));

  const draw = () => {
    const now = performance.now();
    context.clearRect(0, 0, width, height);
    for (const { size, duration, delay, side } of motes) {
      const age = now - start - delay;
      if (age < 0) continue;
      const way = (age / duration) % 1;
      const sway = (width / 6) * Math.sin(side * 8 * way);
      context.globalAlpha = 1 - Math.abs(1 - 2 * way);
      context.drawImage(light, 0.4875 * width + sway, height * (1 - way) - 12.5, size * width, size * width);
    }
  };
  // Each picture costs the screen's thread a moment, and they are slow.
  setInterval(draw, SECOND / 30);
});
