import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import {
  Component,
  type Label,
  type Node,
  type ProgressBar,
  type Sprite,
  stopTweens,
  tween,
} from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { showCamp, showPortrait, showWeaponClass } from '../../screens/heroes/heroIcons.ts';
import { showShards } from '../../screens/heroes/shardProgress.ts';
import type { List } from '../../screens/lists/List.tsx';
import type { CptHeroLvProp } from './CptHeroLvProp.ts';
import { type SkillFace, skillOf } from './SkillFace.tsx';

/** Everything on the hero's screen that is only read: who it is, its level, attributes, skills and milestones. */
export class HeroFacts extends Component {
  heroName!: Label;
  tags!: Label;
  story!: Label;
  camp!: Sprite;
  weaponClass!: Sprite;
  rarity!: Sprite;
  /** Attack, hp and power. */
  mainProps!: Label[];
  levelPart!: Node;
  lockPart!: Node;
  level!: Label;
  shardIcon!: Sprite;
  shardBar!: ProgressBar;
  shards!: Label;
  skills!: SkillFace[];
  milestones!: List<CptHeroLvProp>;

  show(hero: HeroData): void {
    const textOf = (keys: string[]) => keys.filter((key) => key !== 'null').map((key) => DictManager.getString(key));
    this.heroName.text = DictManager.getString(hero.name);
    this.heroName.color = GD.RARE_COLORS[hero.rare];
    this.tags.text = textOf([hero.tag1, hero.tag2]).join(' ');
    this.story.text = textOf([hero.desc, hero.desc2]).join('\n');
    showCamp(this.camp, hero.camp);
    showWeaponClass(this.weaponClass, hero.type);
    VeskAssetManager.setSpriteFrameR(this.rarity, AD.Path.HeroRare + hero.rare);

    const level = GRecord.getHeroLv(hero.id);
    this.levelPart.active = level > 0;
    this.lockPart.active = level === 0;
    this.level.text = DictManager.getFormatString('hero_level', level);
    showPortrait(this.shardIcon, hero);
    showShards(this.shardBar, this.shards, GRecord.getHeroExp(hero.id), MainHeroManager.getLvUpCost(level));

    for (const [index, value] of mainPropsOf(hero).entries()) this.mainProps[index].text = JSTools.numWithComma(value);
    for (const [index, face] of this.skills.entries()) {
      const skill = skillOf(hero, index === 0);
      face.show(skill.ids[0], skill.level);
    }
    this.showMilestones(hero, level);
  }

  /** Scrolls to the last milestone that is reached, so that the next one stands below it. */
  private showMilestones(hero: HeroData, heroLevel: number): void {
    const { lv = [], prop = [], value = [], desc = [] } = hero.lvPropId() ?? {};
    const levels = lv.slice(0, Math.min(prop.length, value.length));
    this.milestones.show(levels, (row, level, index) => {
      row.initCptLvProp(level, prop[index], value[index], hero, desc[index] ?? '');
      row.refresh(heroLevel);
    });
    this.milestones.scrollTo(
      Math.max(
        0,
        levels.findLastIndex((level) => level <= heroLevel),
      ),
    );
  }

  /** Draws the eye to attack, hp and power. */
  pulse(): void {
    for (const { node } of this.mainProps) {
      stopTweens(node);
      node.scale = 1;
      tween(node).to(0.3, { scale: 1.2 }).to(0.2, { scale: 1 }).start();
    }
  }
}

/** Attack, hp and power. A hero who is not owned yet shows what it brings at level 1. */
function mainPropsOf({ id, baseAtk, baseHp }: HeroData): number[] {
  if (GRecord.hasHero(id)) return MainHeroManager.getMainProp(id);
  const [attack, hp] = [Math.floor(baseAtk), Math.floor(baseHp)];
  return [attack, hp, MainHeroManager.getPowerByMainProp(attack, hp)];
}
