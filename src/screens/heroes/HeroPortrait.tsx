import { at, type NodeProps, Shape, Sprite } from '../../engine/index.ts';
import { Icon, WELL } from '../kit/index.ts';
import { CptHeroBoxRank } from './CptHeroBoxRank.ts';

/**
 * A portrait, 120 wide; the node carries a `CptHeroBoxRank`. Portraits in one prefab need different names. Children lie
 * between the frame and the hero.
 */
export const HeroPortrait = ({ name = 'portrait', children, ...place }: NodeProps) => (
  <node name={name} width={120} height={120} {...place}>
    <CptHeroBoxRank
      frame={at(`${name}_frame`, Sprite)}
      portrait={at(`${name}_icon`, Sprite)}
      camp={at(`${name}_camp`, Sprite)}
    />
    <node name={`${name}_frame`}>
      <Sprite frame="texture/ui/public/box/board-grade-0" />
    </node>
    {children}
    <Icon name={`${name}_icon`} size={100} y={3} />
    <node width={40} height={40} x={-48} y={46}>
      <Shape color={WELL} round />
      <Icon name={`${name}_camp`} size={32} />
    </node>
  </node>
);
