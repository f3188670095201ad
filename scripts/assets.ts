import { mustRun } from './run.ts';

const served = '.cache/public';
const packed = `${served}/assets`;

/** Pictures, catalogues and what else is packed, made from their programs and rows and kept until these change. */
export const makeAssets = async (): Promise<void> => {
  await Promise.all([
    mustRun('tsx', ['content/pack.ts', `${packed}/catalogues`]),
    mustRun('tsx', ['art/build.ts', `${packed}/pictures`]),
    mustRun('tsx', ['art/app.ts', served]),
    mustRun('tsx', ['scripts/licences.ts', `${packed}/app/licences.txt`]),
  ]);
};
