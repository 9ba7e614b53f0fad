import { Animation, CLIP_FINISHED, type Clip, Component, Sprite } from '../../engine/index.ts';

const SECONDS = 0.8;
/** Spreads any number of directions evenly. */
const GOLDEN_ANGLE = 2.4;

class PlayOnce extends Component {
  protected override onLoad(): void {
    this.node.on(CLIP_FINISHED, () => this.node.destroy());
    this.getComponent(Animation)?.play('fly');
  }
}

function flight(index: number, width: number, height: number): Clip['tracks'][string] {
  const reach = 0.3 + 0.1 * (index % 3);
  const to = (distance: number) =>
    [
      [0, distance / 3],
      [SECONDS, distance, 'quadOut'],
    ] as const;
  const size = [
    [0, 0],
    [0.15, 1.6 - 0.2 * (index % 4)],
    [SECONDS, 0, 'quadIn'],
  ] as const;
  return {
    x: to(Math.cos(index * GOLDEN_ANGLE) * width * reach),
    y: to(Math.sin(index * GOLDEN_ANGLE) * height * reach),
    scaleX: size,
    scaleY: size,
  };
}

interface SparklesProps {
  count: number;
  tint: number;
  /** The area that they fly across. */
  width: number;
  height: number;
}

/** The root of an effect: sparkles fly apart, and then it removes itself. */
export function Sparkles({ count, tint, width, height }: SparklesProps) {
  const names = Array.from({ length: count }, (_, index) => `sparkle${index}`);
  const tracks = Object.fromEntries(names.map((name, index) => [name, flight(index, width, height)]));
  return (
    <node>
      <Animation clips={{ fly: { seconds: SECONDS, tracks } }} />
      <PlayOnce />
      {names.map((name) => (
        <node name={name} tint={tint}>
          <Sprite frame="texture/effect/sparkle" />
        </node>
      ))}
    </node>
  );
}
