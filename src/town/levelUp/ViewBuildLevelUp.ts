import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label, Node, Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { buy } from '../../screens/resources/prices.ts';
import type { CptGrowth } from '../house/CptGrowth.ts';
import { showEffect } from '../house/showEffect.ts';
import { BUILDINGS } from './buildings.ts';

const { ItemId } = GD;

/** From a building's ground line to its middle. */
const EFFECT_Y = 100;

/** Levels up the warehouse or one of the three producers. */
export class ViewBuildLevelUp extends GameScreen {
  /** Also says which building is shown. */
  protected override view: GD.View = GD.View.Warehouse;

  m_lbTitle!: Label;
  m_lbTips!: Label;
  m_spBuilding!: Sprite;
  m_ndUpgrade!: Node;
  m_cptCost!: CptCost;
  m_lbReqLv!: Label;
  values!: CptGrowth[];
  goods!: Sprite;

  protected override get resBar(): readonly number[] {
    return [ItemId.Meat, ItemId.Wood, ItemId.Crystal];
  }

  initViewBuildLevelUp(viewId: GD.View): void {
    this.view = viewId;
    this.refresh();
    const building = BUILDINGS[viewId];
    if (!building) return;
    VeskAssetManager.setSpriteFrame(this.m_spBuilding, AD.Path.Interact + building.picture);
    VeskAssetManager.setSpriteFrame(this.goods, `texture/ui/house/${building.goods}`);
  }

  private refresh(): void {
    this.m_ndUpgrade.active = false;
    this.m_lbReqLv.node.active = false;
    const building = BUILDINGS[this.view];
    if (!building) return;
    const level = building.getLevel();
    this.m_lbTitle.text = DictManager.getFormatString(building.titleKey, level);
    this.m_lbTips.text = DictManager.getString(building.tipKey);

    const next = building.at(level + 1);
    const values = Object.entries(building.at(level)?.values ?? {});
    for (const [index, row] of this.values.entries()) row.node.active = index < values.length;
    for (const [index, [key, value]] of values.entries())
      this.values[index].show(key, value, next?.values[key] ?? value);

    if (next && GRecord.getUserLv() >= next.teamLevel) {
      this.m_ndUpgrade.active = true;
      this.m_cptCost.cost = next.price;
      return;
    }
    this.m_lbReqLv.node.active = true;
    this.m_lbReqLv.text = next
      ? DictManager.getFormatString('lb_require_lv', next.teamLevel)
      : DictManager.getString('building_lv_max');
  }

  onClickUpgrade(): void {
    const building = BUILDINGS[this.view];
    if (!building) return;
    const target = building.getLevel() + 1;
    const next = building.at(target);
    if (!next) return;
    if (GRecord.getUserLv() < next.teamLevel) {
      GViewTop.showDictToast('toast_user_lv_not_enough');
      return;
    }
    if (!buy(next.price, () => building.setLevel(target))) return;
    this.refresh();
    showEffect('eft_building', this.m_spBuilding.node, EFFECT_Y);
    GMusic.playSE(GD.SoundName.LvUp);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewBuildLevelUp: ViewBuildLevelUp;
  }
}
