/*
 * Builds the prefab of a drop object from its look, together with the clip that animates it.
 * `DropObject` moves the whole node while the clip changes only the children, and both take their
 * times from `DROP_TIMES` so that they stay in step. Rare drops differ by size, light and a
 * stronger ribbon.
 */
import { AD } from '../../base/define/AD.ts';
import { Animation, at, type Clip, type Key, Prefab, SizeMode, Sprite } from '../../engine/index.ts';
import { GMotionStreak } from '../particles/GMotionStreak.ts';
import { DROP_TIMES, DropObject } from './DropObject.ts';
import type { DropLook } from './looks.ts';

const { lands, leaves, arrives } = DROP_TIMES;

const PLAIN_SIZE = 40;
const RARE_SIZE = 52;
const TRAIL_COLOUR = 0xfff2c2;

/** Pops out, lands flat, and shrinks into the team. `flat` is its scale at the landing. */
const size = (flat: number): Key[] => [
  [0, 0.3],
  [0.2, 1, 'backOut'],
  [lands, 1],
  [lands + 0.05, flat],
  [lands + 0.16, 1],
  [leaves + 0.2, 1],
  [arrives, 0.45],
];

/**
 * Tracks are named after child nodes, so renaming a node means renaming its track. At 0.85 seconds
 * the icon is 1.25 wide and 0.75 high, which squashes it just after the landing at 0.8.
 */
const drop: Clip = {
  seconds: arrives,
  tracks: {
    icon: {
      scaleX: size(1.25),
      scaleY: size(0.75),
      angle: [
        [0, 200],
        [lands, 0, 'quadOut'],
      ],
      y: [
        [lands, 0],
        [lands + 0.05, -5],
        [lands + 0.2, 14, 'quadOut'],
        [lands + 0.35, 0, 'quadIn'],
        [leaves - 0.2, 0],
        [leaves, 10],
      ],
    },
    glow: { scaleX: size(1.4), scaleY: size(1.4) },
    shadow: {
      opacity: [
        [0, 0],
        [lands, 255],
        [leaves - 0.1, 255],
        [leaves + 0.1, 0],
      ],
    },
  },
};

/** A drop object with its origin on the ground. */
export function dropModel(path: string, { icon, glow }: DropLook): Prefab {
  // Compares with undefined, so any colour counts as rare, even 0.
  const isRare = glow !== undefined;
  const side = isRare ? RARE_SIZE : PLAIN_SIZE;
  // Gives 16.8 for a plain icon of 40 and 21.84 for a rare one of 52. Ribbon, light and icon share
  // this height.
  const centre = side * 0.42;
  return new Prefab('game', path, () => (
    <node>
      <DropObject
        icon={at('icon', Sprite)}
        shadow={at('shadow')}
        trail={at('trail')}
        glow={isRare ? at('glow') : null}
      />
      <Animation clips={{ drop }} />
      <node name="shadow" scale={side / 115} opacity={0}>
        <Sprite frame="texture/effect/shadow" />
      </node>
      <node name="trail" y={centre} tint={glow ?? TRAIL_COLOUR} opacity={isRare ? 255 : 150}>
        <GMotionStreak spriteFrame="texture/effect/ribbon" stroke={side * 0.35} fadeTime={0.16} />
      </node>
      {isRare && (
        <node name="glow" y={centre} scale={0.62} tint={glow}>
          <Sprite frame="texture/effect/soft_light" />
        </node>
      )}
      <node name="icon" y={centre} width={side} height={side}>
        <Sprite frame={AD.Path.Icon + icon} sizeMode={SizeMode.Custom} />
      </node>
    </node>
  ));
}
