/*
 * Runs the project's checks one after the other, from types to browser runs, and goes on after a
 * failure so that one run tells of them all. The exit code follows from the steps that failed,
 * while the sums at the end come from the reports that both Vitest runs write.
 */
import { mkdir, readFile, rm } from 'node:fs/promises';
import { needBrowser } from './browser.ts';
import { run } from './run.ts';

const reports = '.cache/test-reports';
// Otherwise a run that ends before it writes its report would be counted with the numbers of an
// earlier one.
await rm(reports, { recursive: true, force: true });
await mkdir(reports, { recursive: true });

const vitest = (name: string, ...args: string[]) =>
  run('vitest', ['run', '--reporter=default', '--reporter=json', `--outputFile.json=${reports}/${name}.json`, ...args]);

const steps: Record<string, () => Promise<number>> = {
  types: () => run('tsc', ['--noEmit']),
  lint: () => run('biome', ['ci', '--error-on-warnings']),
  'unit tests': () => vitest('unit'),
  build: () => run('tsx', ['scripts/build.ts'], { VITE_SIGN_IN_STAND_IN: '1' }),
  'browser runs': async () => {
    await needBrowser();
    return vitest('browser', '--config', 'e2e/vitest.config.ts');
  },
};

const failed: string[] = [];
for (const [name, step] of Object.entries(steps)) {
  console.log(`\n— ${name}`);
  // A step that throws, as `needBrowser` may, counts as failed with code 1.
  const code = await step().catch(({ message }) => {
    console.error(message);
    return 1;
  });
  if (code !== 0) failed.push(name);
}

let passes = 0;
let failures = 0;
for (const name of ['unit', 'browser']) {
  // A report that can't be read becomes null and adds nothing to the sums.
  const report = await readFile(`${reports}/${name}.json`, 'utf8').then(JSON.parse, () => null);
  passes += report?.numPassedTests ?? 0;
  failures += report?.numFailedTests ?? 0;
}
if (failed.length > 0) console.log(`\nFailed: ${failed.join(', ')}`);
console.log(`\n${passes} passed, ${failures} failed`);
process.exit(failed.length > 0 ? 1 : 0);
