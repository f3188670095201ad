import { defineConfig } from 'vitest/config';

/** Runs in a real browser against the built game and its server. */
export default defineConfig({
  test: {
    include: ['e2e/**/*.e2e.ts'],
    /** Other work may keep the machine busy meanwhile. */
    testTimeout: 300_000,
    hookTimeout: 120_000,
    fileParallelism: true,
    maxWorkers: 4,
  },
});
