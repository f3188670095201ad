import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';

/** Files that share their modules are read once, which halves the work. Screens keep too much in theirs for that. */
const projects = [
  { name: 'game', folders: 'protocol,rules,content,server', isolate: false },
  { name: 'screens', folders: 'art,client,scripts', isolate: true },
];

/** Newer versions of Node.js have an empty `localStorage`, which hides the page's. Older ones don't know this word. */
const NO_STORAGE = '--no-experimental-webstorage';

export default defineConfig({
  plugins: [react()],
  test: {
    execArgv: process.allowedNodeEnvironmentFlags.has(NO_STORAGE) ? [NO_STORAGE] : [],
    projects: projects.map(({ name, folders, isolate }) => ({
      extends: true,
      test: { name, isolate, include: [`{${folders}}/**/*.test.{ts,tsx}`] },
    })),
    /** Also where the shell says otherwise: the React that players get can't be tested. */
    env: { NODE_ENV: 'test' },
    /** Other work may keep the machine busy meanwhile. */
    testTimeout: 300_000,
    hookTimeout: 120_000,
    css: { modules: { classNameStrategy: 'non-scoped' } },
  },
});
