import { defineConfig } from 'vitest/config';
import { prefabs } from './tools/vite/prefabs.ts';

const LONGEST = 60_000;

export default defineConfig({
  plugins: [prefabs()],
  test: {
    projects: [
      { extends: true, test: { name: 'unit', include: ['{src,content,tools}/**/*.test.{ts,tsx}'] } },
      { extends: true, test: { name: 'game', include: ['tests/game/**/*.test.{ts,tsx}'], testTimeout: LONGEST } },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          globalSetup: 'tests/browser/serve.ts',
          testTimeout: LONGEST,
          hookTimeout: LONGEST,
        },
      },
    ],
  },
});
