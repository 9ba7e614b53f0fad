import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { SuspendTag } from '../../battle/scripting/GScriptDefine.ts';
import { type Button, input, type Node, reportError } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import type { RecruitResult } from '../../record/pub/recruiting.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import type { OfferSlot } from './OfferSlot.ts';
import type { PubPanel } from './PubPanel.ts';
import type { PubStage } from './PubStage.ts';
import type { Pool } from './pools.ts';

/** Seconds in which a player who taps on to hurry the lamp sees the next price. */
const LOOK = 1;

/**
 * What the hero pub and the weapon pub share. A draw or a roll is written to the record first and shown only once the
 * server has accepted it, so neither a failed upload nor a reload can change its outcome.
 */
export abstract class PubScreen<Slot extends OfferSlot> extends GameScreen {
  stage!: PubStage;
  panel!: PubPanel;
  pityInfo!: Node;

  protected slots: Slot[] = [];
  protected abstract readonly pool: Pool;

  abstract onClickRefreshPub(): void;
  abstract onClickShowPbRate(): void;

  protected open(title: string, slots: Slot[]): void {
    this.slots = slots;
    this.panel.title.text = DictManager.getString(title);
    this.refreshAll();
    this.refreshPubScore();
    this.subscribe(GD.OnMessage.RefreshPub, this.refreshPub);
    this.subscribe(GD.OnMessage.ShopBuy, this.onShopBuy);
    if (ServerTool.timestamp > this.pool.state().expiry) this.refreshPub();
    else this.panel.showButtons();
  }

  refreshUI(): void {
    this.panel.refresh(this.pool);
  }

  refreshPubScore(): void {
    this.panel.refreshScore();
  }

  private refreshAll(): void {
    for (const slot of this.slots) slot.refresh();
    this.refreshUI();
  }

  /** The shop sells pieces, which the bars of the offers count. */
  private onShopBuy(): void {
    this.refreshPubScore();
    this.refreshAll();
  }

  // --- recruiting

  /** `data` is "0" on the main button and "1" on the one that pays in diamonds. */
  onClickRecruit(_button: Button | null, data: string): void {
    const result = this.pool.recruit(data === '0');
    if (!result) {
      this.endLessonStep();
      return;
    }
    this.onceAccepted('lb_pub_choosing', () => {
      this.playRecruitAnim(result);
      this.endLessonStep();
    });
  }

  private playRecruitAnim(result: RecruitResult): void {
    const release = this.holdInput();
    const standing = result.pool.map((place) => this.slots[place]);
    const drawn = standing[result.idx];
    const finish = () => {
      if (!this.isValid) return;
      release();
      this.stage.rest();
      this.afterRecruit(result);
      this.endLessonStep();
    };
    this.stage.choose(standing, result.idx, () => {
      this.announce(result, drawn);
      drawn.playGetAnim().then(finish).catch(reportError);
    });
  }

  /** The lamp has stopped on the drawn offer. */
  protected abstract announce(result: RecruitResult, drawn: Slot): void;

  /** The drawn offer has faded out. */
  protected afterRecruit({ refresh }: RecruitResult): void {
    if (refresh) {
      this.playRefreshPubAnim();
      return;
    }
    this.refreshUI();
    this.showNextPrice();
  }

  /** Whether the player taps on to hurry the lamp. */
  protected get isHurried(): boolean {
    return input().idle < LOOK * 1000;
  }

  private showNextPrice(): void {
    this.panel.showButtons();
    if (this.isHurried) this.scheduleOnce(this.holdInput(), LOOK);
  }

  // --- new offers

  refreshPub(): void {
    this.pool.roll();
    this.onceAccepted('lb_pub_changing', () => this.playRefreshPubAnim());
  }

  private playRefreshPubAnim(): void {
    const release = this.holdInput();
    this.panel.showStatus(DictManager.getString('lb_pub_changing'));
    this.stage.changeOffers(
      this.slots,
      () => this.refreshAll(),
      () => {
        this.showNextPrice();
        release();
      },
    );
  }

  /** Hides the buttons at once, so that a second finger cannot pay again, and uploads the record until it is accepted. */
  private onceAccepted(status: string, goOn: () => void): void {
    this.pityInfo.active = false;
    this.panel.showStatus(DictManager.getString(status));
    GViewTop.forceCheckCheat(() => {
      if (this.isValid) goOn();
    });
  }

  // --- other controls

  onClickTimes(_toggle: Button, data: string): void {
    this.pool.setMultiplier(Number(data));
    this.refreshAll();
  }

  onClickGiveUp(): void {
    this.refreshPub();
  }

  onClickShop(): void {
    GViewTop.loadView(AD.CptName.ViewPubShop);
  }

  onClickPbInfo(): void {
    this.pityInfo.active = !this.pityInfo.active;
  }

  protected override onClosed(): void {
    this.endLessonStep();
  }

  private endLessonStep(): void {
    VeskScript.endSuspend(SuspendTag.TeachStep);
  }
}
