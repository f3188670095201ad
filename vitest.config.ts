import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  plugins: [react()],
  test: {
    /** Other work may keep the machine busy meanwhile. */
    testTimeout: 60_000,
    hookTimeout: 60_000,
    include: ['{protocol,rules,content,art,server,client,scripts}/**/*.test.{ts,tsx}'],
    css: { modules: { classNameStrategy: 'non-scoped' } },
  },
});
