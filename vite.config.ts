import { defineConfig } from 'vite';
import { canvasPages } from './tools/vite/canvasPages.ts';
import { content } from './tools/vite/content.ts';
import { developer } from './tools/vite/developer.ts';
import { firstScript } from './tools/vite/firstScript.ts';
import { lateScripts } from './tools/vite/lateScripts.ts';
import { notices } from './tools/vite/notices.ts';
import { prefabs } from './tools/vite/prefabs.ts';
import { settings } from './tools/vite/settings.ts';
import { share } from './tools/vite/share.ts';
import { shell } from './tools/vite/shell.ts';
import { waiting } from './tools/vite/waiting.ts';

export default defineConfig({
  appType: 'mpa',
  base: './',
  publicDir: 'build',
  plugins: [
    settings(),
    prefabs(),
    content(),
    notices(),
    lateScripts(),
    waiting(),
    shell(),
    share(),
    developer(),
    canvasPages(),
    firstScript(400_000),
  ],
  optimizeDeps: { entries: ['index.html', 'src/**/*.{ts,tsx}', '!**/*.test.{ts,tsx}'] },
  // Thousands of files that are no source: the game for `npm start`.
  server: { watch: { ignored: ['**/prepared/**'] } },
  build: {
    assetsDir: 'code',
    // The browsers that index.html asks for.
    target: ['chrome110', 'firefox115', 'safari16.4'],
    chunkSizeWarningLimit: 2000,
    // Components are found by the name of their class.
    rolldownOptions: { output: { keepNames: true } },
  },
});
