import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DD } from '../../base/data/DD.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { type Label, type Layout, LayoutType, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showNewHero } from '../../record/heroes/roster.ts';
import { GameScreen } from '../GameScreen.ts';
import type { CptResBox } from '../resources/CptResBox.ts';
import { screenFlags } from '../screenFlags.ts';

/** Up to this many gains stand in a single row. */
const SMALL_LIST = 4;
/** For a single row: the y of its boxes, and that of the whole stage. */
const ROW = -60;
const LOWER = -150;

/** Reveals what the player has just received, one box after the other. The record is already credited. */
export class ViewGetRes extends GameScreen {
  protected override readonly view = GD.View.ViewGetRes;

  m_lyContent!: Layout;
  m_lbTitle!: Label;
  ndContinue!: Node;
  ndMcBox!: Node;
  /** All but the hints. */
  ndStage!: Node;

  private m_arrRes: readonly ResInfo[] = [];

  initViewGetRes(gains: readonly ResInfo[], title = DictManager.getString(DD.Key.TitleGetRes)): void {
    this.ndContinue.active = false;
    this.ndMcBox.active = false;
    this.m_arrRes = gains;
    this.m_lbTitle.text = title;
    const isSmall = gains.length <= SMALL_LIST;
    if (isSmall) {
      this.m_lyContent.type = LayoutType.Horizontal;
      this.ndStage.y = LOWER;
    }

    const left = [...gains];
    const release = this.holdInput();
    const showNext = () => {
      const next = left.shift();
      if (next) {
        const box = this.addItem(next);
        if (isSmall && box) box.node.y = ROW;
        return;
      }
      this.unschedule(showNext);
      release();
      this.showHints();
    };
    this.schedule(showNext, 0.02, Number.POSITIVE_INFINITY, 0.3);
    GMusic.playSE(GD.SoundName.GetRes);
  }

  addItem(gain: ResInfo): CptResBox | null {
    const box = VeskAssetManager.getAndCreateCpt(AD.CptName.CptResBox, this.m_lyContent.node);
    box?.initRes(gain);
    if (box) CCTools.addActionPopUp(box.node);
    return box;
  }

  /** Whether one of the items is a box from which the player will choose. */
  checkMcBox(gains: readonly ResInfo[]): boolean {
    return gains.some(({ type, id }) => {
      const row = type === GD.ResType.Item ? DBManager.getCurrencyData(id) : null;
      return row ? row.field.length > 0 || row.gift.length > 0 : false;
    });
  }

  private showHints(): void {
    this.ndContinue.active = true;
    if (!this.checkMcBox(this.m_arrRes)) return;
    this.ndMcBox.active = true;
    CCTools.addActionBreathe(this.ndMcBox, 0.95, 0.5);
  }

  onClickClose(): void {
    this.onClickBack();
  }

  /** Flies the items to their bars and opens the new-hero screen for new heroes. */
  protected override onBack(): void {
    if (screenFlags.isAutoGathering) {
      screenFlags.isAutoGathering = false;
      return;
    }
    for (const [index, { type, id, count }] of this.m_arrRes.entries()) {
      if (type === GD.ResType.Item) this.flyToBar(id, count, this.m_lyContent.node.children[index]);
      else if (type === GD.ResType.Hero) this.introduce(id, count);
    }
  }

  private flyToBar(item: number, count: number, box: Node | undefined): void {
    if (box) GConfig.emitEvent(GD.OnMessage.AddTopItemAnim, item, count, box.worldPosition);
  }

  /** A hero is new if this gain is all the pieces that the player has of it. */
  private introduce(hero: number, count: number): void {
    const row = DBManager.getHeroData(hero);
    if (row && GRecord.getHeroLv(hero) === 1 && GRecord.getHeroExp(hero) === count) showNewHero(row);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewGetRes: ViewGetRes;
  }
}
