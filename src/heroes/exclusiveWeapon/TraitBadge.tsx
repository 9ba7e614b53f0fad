import { spray } from '../../../content/art/looks/particles.ts';
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { ParticleEffect } from '../../battle/particles/ParticleEffect.ts';
import { ParticleEmitter } from '../../battle/particles/ParticleEmitter.ts';
import { at, Button, Component, type ComponentHandler, Label, type NodeProps, Sprite } from '../../engine/index.ts';
import { Icon, OnMap } from '../../screens/kit/index.ts';
import { levelText } from './traits.ts';

/** The button of one property or skill of an exclusive weapon. */
export class TraitBadge extends Component {
  face!: Sprite;
  icon!: Sprite;
  level!: Label;
  sparks!: ParticleEffect;

  show(icon: string, level: number, isActive: boolean): void {
    VeskAssetManager.setSpriteFrameR(this.icon, icon);
    this.level.text = levelText(level);
    this.face.grey = !isActive;
    this.icon.grey = !isActive;
  }
}

/** Glints that fly apart each time the `ParticleEffect` on the node is started. */
export const Sparks = ({ reach, ...place }: NodeProps & { reach: number }) => {
  const { picture, data } = spray('glint', 14, reach, { size: 20 + reach / 5, seconds: 0.7 });
  return (
    <node {...place}>
      <ParticleEffect data={[data]} playOnLoad={false} />
      <node>
        <ParticleEmitter spriteFrame={`texture/effect/${picture}`} />
      </node>
    </node>
  );
};

interface BadgeProps extends NodeProps {
  name: string;
  /** Its picture below "texture/ui". */
  face: string;
  tap: ComponentHandler;
}

/** The node carries a `TraitBadge`. */
export const Badge = ({ name, face, tap, ...place }: BadgeProps) => (
  <node name={name} width={96} height={96} {...place}>
    <TraitBadge
      face={at(`${name}_face`, Sprite)}
      icon={at(`${name}_icon`, Sprite)}
      level={at(`lb_${name}`, Label)}
      sparks={at(`${name}_sparks`, ParticleEffect)}
    />
    <Button handlers={[tap]} />
    <node name={`${name}_face`}>
      <Sprite frame={`texture/ui/${face}`} />
    </node>
    <Icon name={`${name}_icon`} size={56} y={6} />
    <OnMap name={`lb_${name}`} y={-42} />
    <Sparks name={`${name}_sparks`} reach={90} />
  </node>
);
