import { GMusic } from '../../base/audio/GMusic.ts';
import { visualRandom } from '../particles/visualRandom.ts';

/** Plays a sound of the fight, each time a little higher or lower: equal blows would tick like a clock. */
export function playFightSound(name: string): void {
  GMusic.playSeWithProtect(name, 0.94 + 0.12 * visualRandom());
}
