import type { Plugin } from 'vite';

/** Lays the developer's list of screens over the game while `npm run dev` serves it; nothing of it ships. */
export const developer = (): Plugin => ({
  name: 'developer',
  apply: 'serve',
  transformIndexHtml: (_html, { path }) =>
    path === '/index.html'
      ? [{ tag: 'script', attrs: { type: 'module', src: '/src/dev/list.ts' }, injectTo: 'body' }]
      : [],
});
