import { mustRun } from './run.ts';

const packed = '.cache/public/assets';

/** Pictures and catalogues, made from their programs and rows and kept until these change. */
export const makeAssets = async (): Promise<void> => {
  await Promise.all([
    mustRun('tsx', ['content/pack.ts', `${packed}/catalogues`]),
    mustRun('tsx', ['art/build.ts', `${packed}/pictures`]),
  ]);
};
