import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';
import { prefabs } from './tools/vite/prefabs.ts';

const LONGEST = 60_000;

export default defineConfig({
  plugins: [prefabs()],
  // Every file of tests loads the drawing library anew; from one file that takes a quarter of the time.
  resolve: { alias: [{ find: /^pixi\.js$/, replacement: resolve('node_modules/pixi.js/dist/pixi.mjs') }] },
  test: {
    testTimeout: LONGEST,
    hookTimeout: LONGEST,
    projects: [
      { extends: true, test: { name: 'unit', include: ['{src,content,tools}/**/*.test.{ts,tsx}'] } },
      { extends: true, test: { name: 'game', include: ['tests/game/**/*.test.{ts,tsx}'] } },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          globalSetup: 'tests/browser/serve.ts',
          // A browser that draws in software beside seven other busy ones takes its time.
          expect: { poll: { timeout: LONGEST / 4 } },
        },
      },
    ],
  },
});
