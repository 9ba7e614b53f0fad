import { type Plugin, runnerImport } from 'vite';

/** Puts the pictures into the build that the game's host shows by itself, such as that of a shared invitation. */
export const hostPictures = (): Plugin => ({
  name: 'host-pictures',
  apply: (config, { command }) => command === 'build' && !config.build?.rolldownOptions?.input,
  async generateBundle() {
    // Imported here, or the development server would restart whenever one of its drawings changes.
    const drawings = await runnerImport<typeof import('../build/art/hostPictures.ts')>(
      './tools/build/art/hostPictures.ts',
    );
    const pictures = await drawings.module.hostPictures(Number(this.environment.config.env.VITE_CHANNEL));
    for (const [fileName, source] of Object.entries(pictures)) this.emitFile({ type: 'asset', fileName, source });
  },
});
