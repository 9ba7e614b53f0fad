import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import type { Node, RichText } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { QUIET, WHITE } from '../../screens/kit/style.ts';
import { type SkillFace, skillOf } from './SkillFace.tsx';
import { buffLink, buffsOf } from './skillBuffs.ts';

/** The hero shows the skill's move again after so many seconds. */
const MOVE_INTERVAL = 2.2;

/** Explains a skill at each of its three levels. */
export class ViewSkillInfo extends GameScreen {
  model!: Node;
  face!: SkillFace;
  descriptions!: RichText[];
  locks!: Node[];
  completeMarks!: Node[];

  initViewSkillInfo(hero: HeroData, isFirst: boolean): void {
    const skill = skillOf(hero, isFirst);
    const level = Math.max(skill.level, 1);
    this.face.show(skill.ids[0], level);
    for (const [index, description] of this.descriptions.entries()) {
      const row = DBManager.getSkillData(skill.ids[index]);
      // The later levels only strengthen what the first one does.
      const links = index === 0 ? buffsOf(row).map(buffLink) : [];
      description.text = row ? [DictManager.getFormatString(row.desc), ...links].join(' ') : '';
      description.color = index < level ? WHITE : QUIET;
      this.locks[index].active = index >= level;
      this.completeMarks[index].active = index > 0 && index < level;
    }
    const model = showHero(this.model, hero);
    this.schedule(() => model?.play(isFirst ? 'skill1' : 'skill2'), MOVE_INTERVAL, Number.POSITIVE_INFINITY, 0.4);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewSkillInfo: ViewSkillInfo;
  }
}
