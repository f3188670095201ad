import { type AreaLook, AreaPainter } from './areaPainter.ts';

export type AreaWish = { canvas: OffscreenCanvas } | { look: AreaLook } | { moves: boolean };

let painter: AreaPainter;

/** Paints the map beside the screen's thread, which would never come to rest while it is open. */
self.addEventListener('message', ({ data }: MessageEvent<AreaWish>) => {
  if ('canvas' in data) painter = new AreaPainter(data.canvas);
  else if ('look' in data) painter.show(data.look);
  else if (data.moves) painter.play();
  else painter.rest();
});
