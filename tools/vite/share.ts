import { type Plugin, runnerImport } from 'vite';

/** Puts the picture of a shared invitation into the build, so that the game's own site can be its file server. */
export const share = (): Plugin => ({
  name: 'share',
  apply: (config, { command }) => command === 'build' && !config.build?.rolldownOptions?.input,
  async generateBundle() {
    // Imported here, or the development server would restart whenever one of its drawings changes.
    const { module } = await runnerImport<typeof import('../build/art/share.ts')>('./tools/build/art/share.ts');
    this.emitFile({ type: 'asset', fileName: 'static/dovra_shareimg.jpg', source: await module.shareJpeg() });
  },
});
