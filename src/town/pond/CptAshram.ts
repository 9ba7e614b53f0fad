import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { secondToHMC } from '../../base/utils/tools/durations.ts';
import type { RoleAnim } from '../../battle/heroes/RoleAnim.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { AshramManager } from '../../record/town/AshramManager.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { ask } from '../../screens/top/systemDialogs.ts';
import { showEffect } from '../house/showEffect.ts';

/** A training hero swings its weapon every so many seconds. */
const SWING_SECONDS = 4;

const announceChange = (): void => GConfig.emitEvent(GD.OnMessage.RefreshOfflineAfk);

/** One slot of the training pond: a lily pad on which a hero earns pieces of itself. Its screen refreshes it. */
export class CptAshram extends Component {
  m_ndTagAdd!: Node;
  m_ndMod!: Node;
  m_ndPanel!: Node;
  m_ndCanGet!: Node;
  m_ndCount!: Node;
  m_lbCount!: Label;
  m_label!: Label;
  m_cptCost!: CptCost;
  /** Shows in place of the panel while the slot is free. */
  freeText!: Node;

  private m_iIndex = 0;
  /** The hero whose model is shown. */
  private m_iHero = -1;
  private model: RoleAnim | null = null;

  initCptAshram(index: number): void {
    this.m_iIndex = index;
    this.node.name = `slot${index}`;
    const count = DbHelper.getConstArray('ASHRAM_UNLOCK_COST')[index];
    this.m_cptCost.cost = [{ type: GD.ResType.Item, id: GD.ItemId.Diamond, count }];
    this.schedule(this.showProgress, 1);
    this.schedule(this.train, SWING_SECONDS, Number.POSITIVE_INFINITY, 1 + index);
    this.refresh();
  }

  private get isNextToOpen(): boolean {
    return this.m_iIndex === GRecord.getAshramLv();
  }

  refresh(): void {
    const { m_iIndex: index, isNextToOpen } = this;
    const heroId = GRecord.getAshramHero(index);
    const hero = DBManager.getHeroData(heroId);
    if (heroId !== this.m_iHero) {
      this.m_iHero = heroId;
      this.m_ndMod.destroyChildren();
      this.model = hero && showHero(this.m_ndMod, hero);
    }
    this.node.active = index <= GRecord.getAshramLv();
    this.m_ndTagAdd.active = isNextToOpen;
    this.m_cptCost.node.active = isNextToOpen;
    this.m_ndCount.active = hero !== null;
    this.m_ndPanel.active = isNextToOpen || hero !== null;
    this.freeText.active = !this.m_ndPanel.active;
    this.m_ndCanGet.active = false;
    this.m_label.text = DictManager.getFormatString('lb_user_lv', DbHelper.getConstArray('ASHRAM_UNLOCK_LV')[index]);
    this.showProgress();
  }

  private showProgress(): void {
    const hero = DBManager.getHeroData(this.m_iHero);
    if (!hero) return;
    const count = AshramManager.checkAshramRewardCount(this.m_iIndex);
    const max = DbHelper.getConstArray('ASHRAM_MAX')[hero.rare];
    const nextPieceAt = (count + 1) * DbHelper.getConstArray('ASHRAM_TIME')[hero.rare];
    this.m_lbCount.text = `${count}/${max}`;
    this.m_ndCanGet.active = count > 0;
    this.m_label.text =
      count >= max
        ? DictManager.getString('building_ashram_full')
        : secondToHMC(nextPieceAt - GRecord.getAshramTime(this.m_iIndex));
  }

  private train(): void {
    if (!AshramManager.checkAshramRewardFull(this.m_iIndex)) this.model?.play(GD.RoleAnimName.Attack);
  }

  onClick(): void {
    if (this.isNextToOpen) {
      if (AshramManager.addAshramLv()) announceChange();
    } else if (this.m_iHero >= 0) {
      const gains = AshramManager.getAshramReward(this.m_iIndex);
      if (gains.length > 0) this.showCollected(gains);
      else this.dismissHero();
    }
  }

  /** Takes the hero out with its finished pieces. Asks first, unless the slot is full and nothing is forfeited. */
  dismissHero(): void {
    const { m_iIndex: index } = this;
    const dismiss = () => {
      const gains = GRecord.savingOnce(() => {
        const pieces = AshramManager.getAshramReward(index, false);
        AshramManager.removeAshramHero(index);
        return pieces;
      });
      this.showCollected(gains);
    };
    if (AshramManager.checkAshramRewardFull(index)) {
      dismiss();
      return;
    }
    ask((dialog) => {
      dialog.tips = DictManager.getString('building_ashram_remove_tips');
      dialog.isLoss = true;
      dialog.setConfirmFunc(dismiss);
    });
  }

  private showCollected(gains: readonly ResInfo[]): void {
    announceChange();
    if (gains.length === 0) return;
    showEffect('eft_level_up', this.node);
    showGains(gains);
  }
}
