import { GD } from '../../base/define/GD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { at, Component, Label, type Node, type NodeProps, Sprite } from '../../engine/index.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { showSkill } from '../../screens/heroes/heroIcons.ts';
import { SkillIcon } from '../../screens/heroes/SkillIcon.tsx';
import { Text } from '../../screens/kit/index.ts';

export const SKILL_LEVELS = [0, 1, 2];

/** One of a hero's two skills: its `SkillData` ids by level, and the level that the hero has reached, from 0. */
export const skillOf = (hero: HeroData, isFirst: boolean): { ids: readonly number[]; level: number } => ({
  ids: isFirst ? hero.skills1 : hero.skills2,
  level: MainHeroManager.getHeroBaseProp(hero.id, isFirst ? GD.Prop.Skill1Lv : GD.Prop.Skill2Lv),
});

/** A skill's icon and name with one star for each level. At level 0 it is locked. */
export class SkillFace extends Component {
  icon!: Sprite;
  label!: Label;
  stars!: Sprite[];
  lock!: Node;

  show(skillId: number, level: number): void {
    showSkill(this.icon, this.label, skillId);
    this.icon.grey = level === 0;
    this.lock.active = level === 0;
    for (const [index, star] of this.stars.entries()) star.frame = `texture/ui/star_${index < level ? 'on' : 'off'}`;
  }
}

/** About 270 wide. The node carries a `SkillFace`. */
export const Skill = ({ name, color, ...place }: NodeProps & { name: string; color?: number }) => (
  <node name={name} {...place}>
    <SkillFace
      icon={at(`${name}_icon`, Sprite)}
      label={at(`lb_${name}`, Label)}
      stars={SKILL_LEVELS.map((index) => at(`${name}_star${index}`, Sprite))}
      lock={at(`${name}_lock`)}
    />
    <SkillIcon icon={`${name}_icon`} x={-96}>
      <node name={`${name}_lock`} x={22} y={-20} scale={0.6}>
        <Sprite frame="texture/ui/lock" />
      </node>
    </SkillIcon>
    <Text name={`lb_${name}`} color={color} align="left" x={-48} y={15} maxWidth={184} />
    {SKILL_LEVELS.map((index) => (
      <node name={`${name}_star${index}`} x={-32 + 34 * index} y={-20} scale={0.8}>
        <Sprite frame="texture/ui/star_off" />
      </node>
    ))}
  </node>
);
