import { GD } from '../../src/base/define/GD.ts';
import { table } from './kit/table.ts';

/** No clip has words, so each sounds alike in every language. */
export default table('MultilingualSoundEffects', (row) => {
  for (const clip of Object.values(GD.SoundName)) row({ key: clip, zh: clip, en: clip });
});
