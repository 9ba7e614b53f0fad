import { type Plugin, runnerImport } from 'vite';
import { MINI_GAMES } from '../../src/base/define/channel/build.ts';

/**
 * Puts the picture of a shared invitation into the build, so that the game's own site can be its file server. A build
 * for a mini-game also gets the pictures that its host shows.
 */
export const share = (): Plugin => ({
  name: 'share',
  apply: (config, { command }) => command === 'build' && !config.build?.rolldownOptions?.input,
  async generateBundle() {
    // Imported here, or the development server would restart whenever one of its drawings changes.
    const { module } = await runnerImport<typeof import('../build/art/share.ts')>('./tools/build/art/share.ts');
    const isMiniGame = MINI_GAMES.includes(Number(this.environment.config.env.VITE_CHANNEL));
    const pictures = {
      'static/dovra_shareimg.jpg': await module.shareJpeg(),
      ...(isMiniGame && (await module.hostPictures())),
    };
    for (const [fileName, source] of Object.entries(pictures)) this.emitFile({ type: 'asset', fileName, source });
  },
});
