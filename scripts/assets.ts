import { mustRun } from './run.ts';

const served = '.cache/public';
const packed = `${served}/assets`;

/** Pictures and catalogues, made from their programs and rows and kept until these change. */
export const makeAssets = async (): Promise<void> => {
  await Promise.all([
    mustRun('tsx', ['content/pack.ts', `${packed}/catalogues`]),
    mustRun('tsx', ['art/build.ts', `${packed}/pictures`]),
    mustRun('tsx', ['art/app.ts', served]),
  ]);
};
