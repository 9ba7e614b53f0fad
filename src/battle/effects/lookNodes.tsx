// Turns a look of content/art/looks into nodes, one clip and one particle effect.
import {
  type Barrage,
  type Figure,
  type Layer,
  type Look,
  type Particles,
  type Trail,
  USUAL_SECONDS,
} from '../../../content/art/looks/look.ts';
import type { Motion } from '../../../content/art/looks/motions.ts';
import { AD } from '../../base/define/AD.ts';
import { Animation, at, type Child, type Clip, type Key, Prefab, Sprite } from '../../engine/index.ts';
import { GMotionStreak } from '../particles/GMotionStreak.ts';
import { ParticleEffect } from '../particles/ParticleEffect.ts';
import { ParticleEmitter } from '../particles/ParticleEmitter.ts';
import { ShadowEffect } from '../particles/ShadowEffect.ts';
import { AddEffectGroup } from './AddEffectGroup.ts';
import { AnimationEnd } from './AnimationEnd.ts';
import { EffectHide } from './EffectHide.ts';
import { EffectSound } from './EffectSound.ts';
import { RandomAngle } from './RandomAngle.ts';

const FOLDER = 'texture/effect/';
const FADE_OUT: readonly Key[] = [
  [0.6, 1],
  [1, 0, 'quadIn'],
];
const AFTERIMAGE_OPACITY = 110;
const AFTERIMAGE_COUNT = 3;

/** The keys of a figure in seconds. One that `fades` is hidden before and after its time. */
function trackOf(figure: Figure, usualSeconds: number, fades: boolean): Motion {
  const { delay = 0, seconds = usualSeconds, opacity = 1, motions } = figure;
  const track: Motion = Object.assign(fades ? { opacity: FADE_OUT } : {}, ...motions);
  const timed = (keys: readonly Key[], factor: number) =>
    keys.map(([share, value, easing]): Key => [delay + share * seconds, value * factor, easing]);
  for (const movement of ['x', 'y', 'angle', 'scaleX', 'scaleY'] as const) {
    if (track[movement]) track[movement] = timed(track[movement], 1);
  }
  if (track.opacity) {
    const keys = timed(track.opacity, 255 * opacity);
    track.opacity = delay > 0 ? [[delay - 0.001, 0], [delay, keys[0][1]], ...keys] : keys;
  }
  return track;
}

/** Collects the tracks and emitters of one look while it makes its nodes. */
class LookBuilder {
  readonly tracks: Record<string, Motion> = {};
  readonly emitters: Particles[] = [];
  private count = 0;

  constructor(private readonly look: Look) {}

  /** Only the outermost figures fade by themselves; inner ones go with them and share their time. */
  layer(layer: Layer, around?: Figure): Child {
    if (layer.kind === 'figure') return this.figure(layer, around);
    return layer.kind === 'particles' ? this.particles(layer) : trail(layer);
  }

  private figure(figure: Figure, around?: Figure): Child {
    const { content, x = 0, y = 0, angle = 0, scale = 1, stretch = 1, opacity = 1, tint } = figure;
    const { lasts, seconds } = this.look;
    const name = `layer${this.count++}`;
    const track = trackOf(figure, around?.seconds ?? (lasts ? seconds : USUAL_SECONDS), !lasts && !around);
    if (Object.keys(track).length > 0) this.tracks[name] = track;
    const place = { x, y, angle, scaleX: scale, scaleY: scale * stretch, opacity: 255 * opacity };
    return (
      <node name={name} {...place} {...(tint !== undefined && { tint })}>
        {figure.tilts && <RandomAngle angleMin={-25} angleMax={25} />}
        {typeof content === 'string' ? (
          <Sprite frame={FOLDER + content} />
        ) : (
          content.map((one) => this.layer(one, figure))
        )}
      </node>
    );
  }

  private particles(layer: Particles): Child {
    this.emitters.push(layer);
    return (
      <node>
        <ParticleEmitter spriteFrame={FOLDER + layer.picture} />
        {this.look.lasts && <EffectHide />}
      </node>
    );
  }
}

const trail = ({ kind, picture, tint, size, seconds }: Trail): Child =>
  kind === 'ribbon' ? (
    <node tint={tint}>
      <GMotionStreak spriteFrame={FOLDER + picture} stroke={size} fadeTime={seconds} />
    </node>
  ) : (
    <node name="afterimages" tint={tint} scale={size} opacity={AFTERIMAGE_OPACITY}>
      <ShadowEffect
        spriteFrame={FOLDER + picture}
        maxSprite={AFTERIMAGE_COUNT}
        fadeTime={seconds}
        originNode={at('afterimages')}
      />
    </node>
  );

const barrage = ({ effect, groups, interval, scatter }: Barrage): Child => (
  <>
    <AddEffectGroup
      arrName={groups.map(() => effect)}
      arrNode={groups.map((_, index) => at(`group${index}`))}
      interval={interval}
      rndArea={scatter}
    />
    {groups.map((places, index) => (
      <node name={`group${index}`}>
        {places.map(([x, y]) => (
          <node x={x} y={y} />
        ))}
      </node>
    ))}
  </>
);

/**
 * The components and children of the node that shows a look. One that plays once then returns to the effect pool, or is
 * destroyed if it is not pooled.
 */
export function lookNodes(look: Look, { pooled = true } = {}): Child {
  const builder = new LookBuilder(look);
  const children = look.layers.map((layer) => builder.layer(layer));
  const { tracks, emitters } = builder;
  const clips: Record<string, Clip> = { play: { seconds: look.seconds, tracks } };
  return (
    <>
      {look.lasts ? (
        Object.keys(tracks).length > 0 && <Animation clips={clips} auto="play" />
      ) : (
        <>
          <Animation clips={clips} />
          <AnimationEnd hideOnEnd={pooled} destroyOnEnd={!pooled} />
        </>
      )}
      {emitters.length > 0 && <ParticleEffect data={emitters.map(({ data }) => data)} />}
      {look.sound && <EffectSound sound={look.sound} />}
      {look.barrage && barrage(look.barrage)}
      {children}
    </>
  );
}

/** An effect for screens. Its screen holds the prefab in a field and adds a copy wherever it is wanted. */
export const screenEffect = (name: string, look: Look): Prefab =>
  new Prefab('game', AD.Path.PrefabUiEft + name, () => <node>{lookNodes(look, { pooled: false })}</node>);

export const effectPrefab = (name: string, look: Look): Prefab =>
  new Prefab('game', AD.Path.PrefabGameEft + name, () => <node>{lookNodes(look)}</node>);
