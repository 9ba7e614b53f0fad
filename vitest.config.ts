import { defineConfig } from 'vitest/config';
import { prefabs } from './tools/vite/prefabs.ts';

/** Milliseconds for one test. All run side by side, so on a small machine each takes many times its own time. */
const LONGEST = 180_000;
const content = 'tests/content.ts';
const sharedModules = { isolate: false, setupFiles: 'tests/setup.ts', globalSetup: content };

export default defineConfig({
  plugins: [prefabs()],
  test: {
    testTimeout: LONGEST,
    hookTimeout: LONGEST,
    silent: 'passed-only',
    projects: [
      {
        extends: true,
        test: { ...sharedModules, name: 'unit', include: ['{src,content,server,tools}/**/*.test.{ts,tsx}'] },
      },
      { extends: true, test: { ...sharedModules, name: 'game', include: ['tests/game/**/*.test.{ts,tsx}'] } },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          globalSetup: [content, 'tests/browser/serve.ts'],
          // A browser that draws in software beside seven other busy ones takes its time.
          expect: { poll: { timeout: LONGEST / 4 } },
        },
      },
    ],
  },
});
