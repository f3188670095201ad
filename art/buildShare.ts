import { setImmediate } from 'node:timers/promises';
import { parentPort, workerData } from 'node:worker_threads';
import type { PictureFile } from '../protocol/pictures.ts';
import type { Picture } from './picture.ts';
import { encodePng } from './png.ts';

/** What one worker has to draw: each picture of these folders whose place leaves this remainder. */
export interface Share {
  folders: string[];
  remainder: number;
  workers: number;
}

/** What came of a folder in one worker. */
export interface Drawn {
  folder: string;
  pictures: PictureFile[];
  problems: string[];
}

const textOf = (error: unknown): string => (error instanceof Error ? (error.stack ?? error.message) : String(error));

const drawFolder = async (folder: string, { remainder, workers }: Share): Promise<Drawn> => {
  const drawn: Drawn = { folder, pictures: [], problems: [] };
  try {
    const { pictures } = await import(`./${folder}/index.ts`);
    const all: Picture[] = typeof pictures === 'function' ? pictures() : pictures;
    for (const { name, draw } of all.filter((_, place) => place % workers === remainder)) {
      // What the last one took is only given back in between. All together they would need 2 GB.
      await setImmediate();
      try {
        drawn.pictures.push({ name, file: encodePng(draw(), 0) });
      } catch (error) {
        drawn.problems.push(`${name} can't be drawn: ${textOf(error)}`);
      }
    }
  } catch (error) {
    // Every worker meets the same fault, so one tells it.
    if (remainder === 0) drawn.problems.push(`art/${folder} can't be opened: ${textOf(error)}`);
  }
  return drawn;
};

const share = workerData as Share;
for (const folder of share.folders) parentPort!.postMessage(await drawFolder(folder, share));
