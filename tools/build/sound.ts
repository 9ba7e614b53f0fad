import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { clips } from '../../content/sound/clips.ts';
import type { Clip } from '../../content/sound/kit/clip.ts';
import { RATE } from '../../content/sound/kit/tones.ts';
import type { AssetEntry } from '../../src/engine/assets/manifest.ts';
import type { Builder } from './builder.ts';
import { cached, forgetOld } from './cache.ts';
import { master } from './sound/master.ts';
import { mp3 } from './sound/mp3.ts';

async function buildClip(out: string, name: string, clip: Clip): Promise<AssetEntry> {
  const samples = master(clip);
  const file = `${name}.mp3`;
  writeFileSync(join(out, file), await mp3(samples, clip.round !== undefined));
  return { type: 'audio', file, seconds: samples[0].length / RATE, openings: clip.openings };
}

/** Plays the recipes of content/sound into the clips of the bundle "sound". */
const sound: Builder = {
  async build(out) {
    const bundle: Record<string, AssetEntry> = {};
    for (const [name, clip] of Object.entries(clips)) {
      const strokes = clip.strokes.map((stroke) => ({ ...stroke, voice: String(stroke.voice) }));
      bundle[name] = await cached('sound', [name, { ...clip, strokes }], out, (folder) =>
        buildClip(folder, name, clip),
      );
    }
    forgetOld('sound');
    return { bundles: { sound: bundle } };
  },
};
export default sound;
