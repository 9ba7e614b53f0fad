import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { WHITE } from '../../screens/kit/style.ts';

const { Prop } = GD;

/** A milestone: what a hero gains at one level. */
export class CptHeroLvProp extends Component {
  levelLabel!: Label;
  text!: Label;
  completeMark!: Node;
  lock!: Node;

  private level = 0;

  initCptLvProp(level: number, attribute: number, value: number, hero: HeroData, textKey: string): void {
    this.level = level;
    this.levelLabel.text = DictManager.getFormatString('hero_level', level);
    if (attribute === Prop.Skill1Lv || attribute === Prop.Skill2Lv) {
      const skill = DBManager.getSkillData((attribute === Prop.Skill1Lv ? hero.skills1 : hero.skills2)[0]);
      this.text.text = DictManager.getFormatString(textKey, skill ? DictManager.getString(skill.name) : '', value);
    } else {
      this.text.text = DictManager.getFormatString(textKey, value);
    }
  }

  refresh(heroLevel: number): void {
    const isReached = heroLevel >= this.level;
    this.completeMark.active = isReached;
    this.lock.active = !isReached;
    for (const label of [this.levelLabel, this.text]) label.color = isReached ? WHITE : GD.Color.WhiteChar2;
  }
}
