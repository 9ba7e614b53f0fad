import { at, type NodeProps, Sprite } from '../../engine/index.ts';
import { BRIGHT, RedDot, TOUCH } from '../../screens/kit/index.ts';
import { CptChest } from './CptChest.ts';

const PICTURES = ['texture/game/interact/chest', 'texture/game/interact/chest_open'];

/** A reward chest; a screen sets `state` of the `CptChest` on its node. Chests of one prefab need different names. */
export const Chest = ({ name = 'chest', children, ...place }: NodeProps) => (
  <node name={name} width={TOUCH} height={TOUCH} {...place}>
    <CptChest
      m_spChest={at(`${name}_picture`, Sprite)}
      m_arrSfChest={PICTURES}
      m_arrCanOpen={[at(`${name}_light`), at(`${name}_red`)]}
    />
    <node name={`${name}_light`} tint={BRIGHT} active={false}>
      <Sprite frame="texture/effect/soft_light" />
    </node>
    <node name={`${name}_picture`} y={-32} scale={0.72}>
      <Sprite frame={PICTURES[0]} />
    </node>
    <RedDot name={`${name}_red`} x={36} y={28} />
    {children}
  </node>
);
