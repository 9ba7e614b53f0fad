import { defineConfig } from 'vite';
import { content } from './tools/vite/content.ts';
import { firstScript } from './tools/vite/firstScript.ts';
import { prefabs } from './tools/vite/prefabs.ts';

// A page of its own among the browser's processes: its clock then counts in microseconds.
const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };

export default defineConfig({
  appType: 'mpa',
  base: './',
  publicDir: 'build',
  plugins: [prefabs(), content(), firstScript(400_000)],
  optimizeDeps: { entries: ['index.html', 'src/**/*.{ts,tsx}', '!**/*.test.{ts,tsx}'] },
  server: { headers },
  preview: { headers },
  build: {
    assetsDir: 'code',
    chunkSizeWarningLimit: 2000,
    // Components are found by the name of their class.
    rolldownOptions: { output: { keepNames: true } },
  },
});
