import { OBJECT_CLIPS, SWIRL_CLIP } from '../../../content/art/clips/objects.ts';
import { gloobRig } from '../../../content/art/rigs.ts';
import { AD } from '../../base/define/AD.ts';
import { Animation, Layout, type NodeProps, Prefab, Sprite } from '../../engine/index.ts';
import { INK, RedDot, Small } from '../../screens/kit/index.ts';
import { InteractObj } from './InteractObj.ts';
import type { ObjectLook } from './looks.ts';

const WIDTH = 160;

const Picture = ({ of, children, ...place }: NodeProps & { of: string }) => (
  <node {...place}>
    <Sprite frame={AD.Path.Interact + of} />
    {children}
  </node>
);

const Glint = (place: NodeProps) => (
  <node opacity={0} {...place}>
    <Sprite frame="texture/effect/glint" />
  </node>
);

/** Fen, who sits in the tutorial's jar. */
const Captive = () => (
  <node name="captive" y={12} scale={0.68}>
    {gloobRig('fen')
      .filter(({ name }) => ['body', 'eyes', 'hat'].includes(name))
      .map(({ frame, x, y }) => (
        <node x={x} y={y}>
          <Sprite frame={frame} />
        </node>
      ))}
  </node>
);

/** What a site still takes: a level, or main tasks. */
const Sign = ({ name, y }: { name: 'level' | 'tasks'; y: number }) => (
  <node name={name} y={y} height={44} active={false}>
    <Sprite frame="texture/ui/tag" type="sliced" />
    <Layout fit paddingLeft={16} paddingRight={16} />
    <Small color={INK} y={1} />
  </node>
);

/** An interactive object with its origin on the ground. */
export function objectModel(
  path: string,
  { kind, picture, height, scale = 1, glow, hasSwirl, tip }: ObjectLook,
): Prefab {
  const hasLights = kind === 'house' || kind === 'lit' || kind === 'dark';
  return new Prefab('game', path, () => (
    <node width={WIDTH} height={height} anchorY={0}>
      <InteractObj />
      <Animation clips={OBJECT_CLIPS[kind]} auto="idle" />
      <node name="body" scale={scale}>
        {glow && (
          <node name="glow" x={glow.x ?? 0} y={glow.y} scale={glow.size} tint={glow.tint} opacity={0}>
            <Sprite frame="texture/effect/soft_light" />
          </node>
        )}
        <Picture name="picture" of={picture} />
        {kind === 'jar' && <Captive />}
        {kind === 'jar' && <Picture name="glass" of={picture} opacity={60} />}
        {hasSwirl && (
          <Picture name="swirl" of="portal_swirl" y={94}>
            <Animation clips={{ turn: SWIRL_CLIP }} auto="turn" />
          </Picture>
        )}
        {hasLights && <Picture name="dark" of={`${picture}_dark`} opacity={kind === 'dark' ? 255 : 0} />}
        {(glow || kind === 'house') && [-1, 1].map((side) => <Glint name={`glint${side}`} x={side * 44} y={50} />)}
      </node>
      {tip && <RedDot name="tip" {...tip} />}
      {kind === 'site' && <Sign name="level" y={height + 8} />}
      {kind === 'site' && <Sign name="tasks" y={height + 8} />}
    </node>
  ));
}
