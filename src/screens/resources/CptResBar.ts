import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import {
  Component,
  isValid,
  type Node,
  type NumberLabel,
  type Point,
  resetOnRestart,
  type Sprite,
  stopTweens,
  tween,
} from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { playDropAnimByIcon } from '../top/drops.ts';
import { countText } from './countText.ts';

const { OnMessage } = GD;

const MAX_ICONS = 10;

/**
 * Shows the count of one item. Top bars follow the open screen; left bars are always visible. The shown count may lag
 * behind the record while drops are still flying, and every refresh catches up.
 */
export class CptResBar extends Component {
  /** The add button, which is always hidden. */
  m_ndBtnAdd!: Node;
  m_lbCount!: NumberLabel;
  m_spIcon!: Sprite;
  /** Shows the used capacity of an item that has a limit. */
  m_spPbCount: Sprite | null = null;

  private m_iId: number = GD.ItemId.Null;
  private m_iMax = -1;
  /** -1 before it shows for the first time. */
  private m_iCount = -1;
  private m_bRefresh = false;

  private static readonly s_arrLeft: (CptResBar | undefined)[] = [];

  /** The world position of an item's left bar. */
  static getLeftPos(item: number): Point {
    const node = CptResBar.s_arrLeft[item]?.node;
    return isValid(node) ? node.worldPosition : { x: 0, y: 0 };
  }

  initCptResBar(item: number, _canAdd: boolean, isOnTop: boolean): void {
    this.m_iId = item;
    const row = DBManager.getCurrencyData(item);
    if (this.m_spPbCount) this.m_spPbCount.node.active = (row?.max ?? -1) >= 0;
    if (row) VeskAssetManager.setIcon(this.m_spIcon, row.icon);
    this.m_ndBtnAdd.active = false;
    if (isOnTop) {
      this.node.active = false; // until a screen wants it
      GConfig.onEvent(OnMessage.ShowResBar, this.onShowResBar, this);
      GConfig.onEvent(OnMessage.AddTopItemAnim, this.onAddTopItem, this);
      // What is harvested behind an open screen comes without `RefreshItem`.
      GConfig.onEvent(OnMessage.AddLeftItemAnim, this.onRefreshItem, this);
    } else {
      CptResBar.s_arrLeft[item] = this;
      GConfig.onEvent(OnMessage.AddLeftItemAnim, this.onAddLeftItem, this);
    }
  }

  protected override start(): void {
    GConfig.onEvent(OnMessage.RefreshItem, this.onRefreshItem, this);
    GConfig.onEvent(OnMessage.ChangeItem, this.onChangeItem, this);
    GConfig.onEvent(OnMessage.OpenView, this.onOpenView, this);
    GConfig.onEvent(OnMessage.ChangeView, this.onChangeView, this);
    this.refresh();
  }

  protected override update(): void {
    if (this.m_bRefresh) this.refresh();
  }

  protected override onDestroy(): void {
    CCTools.clearEventByTarget(this);
  }

  // --- display

  private get owned(): number {
    return GRecord.getResItemCount(this.m_iId);
  }

  get count(): number {
    return this.m_iCount;
  }

  set count(value: number) {
    this.m_iCount = Math.floor(value);
    this.m_lbCount.text = countText(this.m_iCount);
    if (this.m_iMax > 0 && this.m_spPbCount) this.m_spPbCount.fillRange = value / this.m_iMax;
  }

  /** Animates the shown count to the owned count. */
  refresh(): void {
    this.m_bRefresh = false;
    const max = GRecord.getResMax(this.m_iId);
    const hasCapacityChanged = max !== this.m_iMax;
    this.m_iMax = max;
    stopTweens(this);
    stopTweens(this.m_lbCount.node);
    this.m_lbCount.node.scale = 1;
    if (this.m_iCount < 0) this.count = this.owned;
    else this.playCountAnim(hasCapacityChanged);
  }

  playCountAnim(force = false): void {
    const { owned } = this;
    stopTweens(this);
    if (force || this.m_iCount !== owned) tween<CptResBar>(this).to(1, { count: owned }).start();
  }

  // --- event handlers

  private onShowResBar(items: readonly number[]): void {
    this.node.active = items.includes(this.m_iId);
  }

  private onRefreshItem(item: number): void {
    if (item === this.m_iId) this.m_bRefresh = true;
  }

  /** The reward reveal is left out: its gains fly to the bar when it closes. */
  private onOpenView(view: GD.View): void {
    if (view !== GD.View.ViewGetRes) this.m_bRefresh = true;
  }

  private onChangeView(): void {
    this.m_bRefresh = true;
  }

  /** A drop has landed. The record was credited earlier, so a refresh during the flight may have counted it already. */
  private onChangeItem(item: number, change: number): void {
    if (item === this.m_iId) this.count = Math.min(this.count + change, this.owned);
  }

  private onAddTopItem(item: number, count: number, from: Point): void {
    const row = item === this.m_iId ? DBManager.getCurrencyData(item) : null;
    if (!row) return;
    GMusic.playSeWithProtect(GD.SoundName.PutRes);
    // A hidden bar has no place of its own in the row, so the icons fly to the item's bar on the left.
    const left = CptResBar.s_arrLeft[item]?.node;
    const target = !this.node.active && isValid(left) && left.activeInHierarchy ? left : this.node;
    playDropAnimByIcon(row.icon, Math.min(MAX_ICONS, count), from, target.worldPosition);
    this.playCountAnim();
  }

  private onAddLeftItem(item: number, count = this.owned): void {
    if (item === this.m_iId && this.m_iCount !== count) {
      this.count = count;
      const { node } = this.m_lbCount;
      stopTweens(node);
      tween(node).to(0.15, { scale: 1.5 }, 'cubicOut').to(0.15, { scale: 1 }, 'cubicIn').start();
    }
    this.playCountAnim();
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    CptResBar: CptResBar;
    CptResBar2: CptResBar;
  }
}
