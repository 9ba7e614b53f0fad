import type { Plugin } from 'vite';

/** Vite's module for what a build calls in place of each `import()`, with the names of all scripts that this needs. */
const HELPER = '\0vite/preload-helper.js';
/** The event that this module sends, unless it is replaced. */
const EVENT = 'vite:preloadError';

/**
 * Has the game itself fetch the scripts that it imports later, since a browser gives up on one that is lost. Style sheets
 * would need more, but it has none.
 */
export const lateScripts = (): Plugin => ({
  name: 'late-scripts',
  apply: 'build',
  enforce: 'pre',
  config: () => ({
    build: {
      modulePreload: {
        resolveDependencies: (script, others, { hostType }) =>
          hostType === 'js' ? [...new Set([script, ...others])] : others,
      },
    },
  }),
  load: (id) =>
    id === HELPER ? `export { importLater as __vitePreload } from '/src/engine/platform/browserAssets.ts';` : null,
  generateBundle(_options, bundle) {
    const isLeft = Object.values(bundle).some((file) => file.type === 'chunk' && file.code.includes(EVENT));
    if (isLeft) this.error(`This version of vite has another name for "${HELPER.slice(1)}", which has to be replaced.`);
  },
});
