import { run } from '../scripts/run.ts';

/**
 * Builds the game once more, with other settings. Its pictures and catalogues are there already. Several runs may do so at
 * the same time.
 */
export const buildInto = async (site: string, settings: Record<string, string>): Promise<void> => {
  const folder = ['--bypass-lock', '--outDir', site, '--emptyOutDir'];
  const built = await run('vite', ['build', '--logLevel', 'error', ...folder], settings);
  if (built !== 0) throw new Error('The game was not built');
};
