import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { clips } from '../../content/sound/clips.ts';
import { RATE } from '../../content/sound/kit/tones.ts';
import type { AssetEntry } from '../../src/engine/assets/manifest.ts';
import type { Builder } from './builder.ts';
import { master } from './sound/master.ts';
import { mp3 } from './sound/mp3.ts';

/** Plays the recipes of content/sound into the clips of the bundle "sound". */
const sound: Builder = {
  name: 'sound',
  inputs: ['content/sound'],
  async build(out) {
    const bundle: Record<string, AssetEntry> = {};
    for (const [name, clip] of Object.entries(clips)) {
      const samples = master(clip);
      const file = `${name}.mp3`;
      writeFileSync(join(out, file), await mp3(samples, clip.round !== undefined));
      bundle[name] = { type: 'audio', file, seconds: samples[0].length / RATE };
    }
    return { bundles: { sound: bundle } };
  },
};
export default sound;
