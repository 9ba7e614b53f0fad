import { Animation, type Clip, prefab, Sprite } from '../../engine/index.ts';
import { AnimationEnd } from './AnimationEnd.ts';

const GLIMPSE: Clip = {
  seconds: 0.9,
  tracks: {
    '': {
      opacity: [
        [0, 0],
        [0.2, 255],
        [0.9, 0],
      ],
    },
  },
};

/** A circle on the ground; whoever shows it gives it its size. */
export default prefab('game', 'prefab/game/effect/eft_area_base', () => (
  <node width={400} height={400}>
    <Sprite frame="texture/effect/range" sizeMode="custom" />
    <Animation clips={{ play: GLIMPSE }} />
    <AnimationEnd hideOnEnd destroyOnEnd={false} />
  </node>
));
