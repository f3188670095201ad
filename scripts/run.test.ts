/*
 * Tests `run` with real shells: what it reports of a killed command and which environment it hands
 * on.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { run } from './run.ts';

afterEach(() => vi.restoreAllMocks());

// The first shell dies by the signal itself; the second outlives its child and exits with 137, 128
// + 9.
it.each([
  ['a command', 'kill -9 $$'],
  ['what a command runs', 'sh -c "kill -9 \\$\\$"; exit $?'],
])('says so when %s is killed, since a machine without memory gives no other sign', async (_, script) => {
  const said = vi.spyOn(console, 'error').mockReturnValue();
  expect(await run('sh', ['-c', script])).not.toBe(0);
  expect(said).toHaveBeenCalledWith(expect.stringContaining('was killed'));
});

it('builds for players, whatever NODE_ENV says in the shell', async () => {
  expect(await run('sh', ['-c', 'test -z "$NODE_ENV"'])).toBe(0);
});
