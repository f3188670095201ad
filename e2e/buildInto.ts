import { run } from '../scripts/run.ts';

/** Builds the game once more, with other settings. Its pictures and catalogues are there already. */
export const buildInto = async (site: string, settings: Record<string, string>): Promise<void> => {
  const built = await run('vite', ['build', '--logLevel', 'error', '--outDir', site, '--emptyOutDir'], settings);
  if (built !== 0) throw new Error('The game was not built');
};
