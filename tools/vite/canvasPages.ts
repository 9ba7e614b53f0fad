import type { Plugin } from 'vite';

const around = (head: string) => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover" />
    <base href="/" />
    <link rel="icon" href="data:," />
    <style>
      html, body { height: 100%; margin: 0; overflow: hidden; background: #1e1433; }
      body { touch-action: none; user-select: none; -webkit-user-select: none; }
    </style>
    ${head}
  </head>
  <body><canvas></canvas></body>
</html>`;

/** Completes the pages of developers, tests and benchmarks, which name only their title and script, with a canvas. */
export const canvasPages = (): Plugin => ({
  name: 'canvas-pages',
  transformIndexHtml: { order: 'pre', handler: (html) => (/^<!doctype/i.test(html) ? html : around(html)) },
});
