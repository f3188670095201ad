import { run } from './run.ts';

const served = '.cache/public';
const packed = `${served}/assets`;

const programs = [
  ['content/pack.ts', `${packed}/catalogues`],
  ['art/build.ts', `${packed}/pictures`],
  ['art/app.ts', served],
  ['scripts/licences.ts', `${packed}/app/licences.txt`],
];

/**
 * Pictures, catalogues and what else is packed, made from their programs and rows and kept until these change. False when
 * something could not be made; the rest is there all the same.
 */
export const makeAssets = async (): Promise<boolean> => {
  const codes = await Promise.all(programs.map((program) => run('tsx', program)));
  return codes.every((code) => code === 0);
};
