import type { Plugin } from 'vite';

/** Adds the developer's account and the error banner to the page of `npm run dev`; nothing of it ships. */
export const developer = (): Plugin => ({
  name: 'developer',
  apply: 'serve',
  transformIndexHtml: (_html, { path }) =>
    path === '/index.html'
      ? [{ tag: 'script', attrs: { type: 'module', src: '/src/dev/developerPage.ts' }, injectTo: 'body' }]
      : [],
});
