import type { Plugin } from 'vite';

/** Builds the app's shell beside the game, with the update information that names this very build as the newest. */
export const shell = (): Plugin => ({
  name: 'shell',
  apply: (config, { command }) => command === 'build' && !config.build?.rolldownOptions?.input,
  config: () => ({ build: { rolldownOptions: { input: ['index.html', 'shell.html'] } } }),
  generateBundle() {
    const info = { ver: Number(this.environment.config.env.VITE_BUILD_NUMBER || 1), url: './' };
    this.emitFile({ type: 'asset', fileName: 'static/update_info.json', source: JSON.stringify(info) });
  },
});
