import { defineConfig } from 'vite';
import { content } from './tools/vite/content.ts';
import { developer } from './tools/vite/developer.ts';
import { firstScript } from './tools/vite/firstScript.ts';
import { notices } from './tools/vite/notices.ts';
import { prefabs } from './tools/vite/prefabs.ts';
import { shell } from './tools/vite/shell.ts';

export default defineConfig({
  appType: 'mpa',
  base: './',
  publicDir: 'build',
  plugins: [prefabs(), content(), notices(), shell(), developer(), firstScript(400_000)],
  optimizeDeps: { entries: ['index.html', 'src/**/*.{ts,tsx}', '!**/*.test.{ts,tsx}'] },
  build: {
    assetsDir: 'code',
    chunkSizeWarningLimit: 2000,
    // Components are found by the name of their class.
    rolldownOptions: { output: { keepNames: true } },
  },
});
