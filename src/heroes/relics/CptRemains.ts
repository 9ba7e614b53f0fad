import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { RemainsData } from '../../base/tables/gear.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';
import { createBox } from '../gear/boxes.ts';

/** The card of a relic in the roster. A tap opens the relic's screen. */
export class CptRemains extends Component {
  card!: Sprite;
  icon!: Sprite;
  glow!: Node;
  lock!: Node;
  nameLabel!: Label;
  levelLabel!: Label;
  descriptionLabel!: Label;
  heroHolder!: Node;
  redDot!: Node;

  private row!: RemainsData;
  private heroBox: CptResBox | null = null;

  initCptRemains(row: RemainsData): void {
    this.row = row;
    this.node.name = `relic${row.id}`;
    VeskAssetManager.setSpriteFrame(this.icon, `texture/ui/main/remains/icon/remains_icon_${row.id}`);
    this.nameLabel.text = DictManager.getString(row.name);
    this.descriptionLabel.text = DictManager.getString(`toast_unlock_remains_${row.id}`);
    this.refresh();
  }

  refresh(): void {
    const { id, costResId } = this.row;
    const level = GRecord.getRemainsLv(id);
    const isActive = level > 0;
    this.card.frame = level < 0 ? 'texture/ui/well' : 'texture/ui/card';
    this.lock.active = level < 0;
    this.icon.grey = !isActive;
    this.glow.active = isActive;
    this.levelLabel.text = isActive ? DictManager.getFormatString('hero_level', level) : '';

    const hero = GRecord.getRemainsHero(id);
    this.heroHolder.active = isActive && hero >= 0;
    if (this.heroHolder.active) {
      this.heroBox ??= createBox(this.heroHolder, () => this.onClick());
      this.heroBox.initResByParam(GD.ResType.Hero, hero, 1);
    }
    const cost = GRecord.getRemainsCost(id);
    const canLevelUp = cost > 0 && GRecord.checkResItem(costResId, cost);
    this.redDot.active = (isActive && hero < 0) || canLevelUp || GRecord.getRemainsRedArray()[id].includes(true);
  }

  onClick(): void {
    const { row } = this;
    if (GRecord.getRemainsLv(row.id) < 0) GViewTop.showDictToast(`toast_unlock_remains_${row.id}`);
    else GViewTop.loadView(AD.CptName.ViewRemains, null, (view) => view.initViewRemainsEquip(row, this));
  }
}
