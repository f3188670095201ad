import { defineConfig } from 'vitest/config';

/** Runs in a real browser against the built game and its server. */
export default defineConfig({
  test: {
    include: ['e2e/**/*.e2e.ts'],
    /** Other work may keep the machine busy meanwhile. */
    testTimeout: 300_000,
    hookTimeout: 120_000,
    /** Where nobody looks on, a run that met a busy moment is told apart from one that fails. */
    retry: process.env.CI ? 1 : 0,
    fileParallelism: true,
    maxWorkers: 4,
  },
});
