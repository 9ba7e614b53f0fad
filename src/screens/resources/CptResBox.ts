import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import {
  Component,
  input,
  type Node,
  type NumberLabel,
  type Sprite,
  type Touch,
  TouchPhase,
  type Tween,
  tween,
} from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { fitsUuidSet } from '../../record/gear/uuidSets.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { countText } from './countText.ts';
import { showResource } from './showResource.ts';

const { ResType, Rare } = GD;

const PRESSED = 0.95;
const PRESS_SECONDS = 0.1;
/** The lock buttons lie above all marks. */
const LOCK_ORDER = 200;

/** By kind of gear: the mark of a piece that the player has not looked at, and its accessors in the record. */
const NEWS = {
  [ResType.Equip]: { mark: 'new', isNew: GRecord.isEquipRed, setNew: GRecord.setEquipRed },
  [ResType.TreeEquip]: { mark: 'red', isNew: GRecord.isTreeEquipRed, setNew: GRecord.setTreeEquipRed },
  [ResType.RemainsEquip]: { mark: 'red', isNew: GRecord.isRemainsEquipRed, setNew: GRecord.setRemainsEquipRed },
} as const;
const isGear = (type: GD.ResType): type is keyof typeof NEWS => type in NEWS;

function countOf(type: GD.ResType, count: number): string {
  if (isGear(type) || type === ResType.TimeItem) return '';
  return count > (type === ResType.Hero ? 1 : 0) ? countText(count) : '';
}

/** A square that shows any resource and opens its information on a tap. Lists refill and reuse boxes. */
export class CptResBox extends Component {
  m_ndLock!: Node;
  m_ndUnlock!: Node;
  m_lbCount!: NumberLabel;
  m_spBg!: Sprite;
  m_spIcon!: Sprite;
  giftLockNode!: Node;
  giftShadeNode!: Node;

  private m_sIcon = 'null';
  private m_iRare: number = Rare.White;
  private m_iType: GD.ResType = ResType.Null;
  private m_iId = -1;
  private m_iCount = -1;
  /** The player's own piece of gear. */
  private m_aExtra: EquipEntry | null = null;
  private m_IRes: ResInfo | null = null;
  private isComplete = false;
  private m_funcClick: (() => void) | null = null;
  private m_bClick = false;
  /** The rest scale; 0 until the box is first filled. */
  private m_iScale = 0;
  private readonly m_arrNdTag: (Node | null)[] = [];
  private showsLock = false;
  private finger: Touch | null = null;
  private motion: Tween<Node> | null = null;

  // Subscribed only while enabled: a box that was never enabled gets no `onDestroy`.
  protected override onEnable(): void {
    GConfig.onEvent(GD.OnMessage.RefreshEquipLock, this.onRefreshLock, this);
    if (this.showsLock) this.refreshEquipLock();
  }

  protected override onDisable(): void {
    CCTools.clearEventByTarget(this);
  }

  // --- content

  initRes({ type, id, count, extra }: ResInfo): void {
    this.initResByParam(type, id, count, extra);
  }

  /** Shows a resource. For an owned piece of gear, `extra` is its entry. */
  initResByParam(type: GD.ResType, id: number, count: number, extra: EquipEntry | null = null): void {
    this.m_IRes = { type, id, count };
    this.keepScale();
    CCTools.setSpriteGray(this.m_spIcon, false);
    const isSame = type === this.m_iType && id === this.m_iId && count === this.m_iCount && extra === this.m_aExtra;
    this.m_iType = type;
    this.m_iId = id;
    this.m_iCount = count;
    this.m_aExtra = extra;
    this.refreshNews();
    if (this.showsLock) this.refreshEquipLock();
    if (isSame) return;
    const row = DbHelper.getResDb(type, id);
    if (row) {
      const isRisky = ChannelConfig.hideRiskHero && 'iconPS' in row;
      this.showIcon(row.icon, isRisky ? row.iconPS : row.icon);
      this.showRarity(row.rare);
      this.m_lbCount.text = countOf(type, count);
    }
    this.canClick = true;
  }

  /** What it was filled with last. */
  getRes(): ResInfo | null {
    return this.m_IRes;
  }

  /** Shows an icon that is no resource. */
  initShow(icon: string): void {
    this.keepScale();
    this.m_iType = ResType.Null;
    this.m_iId = -1;
    this.m_iCount = 0;
    this.m_aExtra = null;
    this.showIcon(icon, icon);
    this.showRarity(Rare.White);
    this.m_lbCount.text = '';
    this.red = false;
    this.canClick = true;
  }

  hideIconBg(): void {
    this.m_spBg.enabled = false;
  }

  hideCount(): void {
    this.m_lbCount.node.active = false;
  }

  set scale(value: number) {
    this.m_iScale = value;
    this.node.scale = value;
  }

  private keepScale(): void {
    if (this.m_iScale === 0) this.m_iScale = this.node.scale;
  }

  private showIcon(name: string, drawn: string): void {
    if (name === this.m_sIcon) return;
    this.m_sIcon = name;
    VeskAssetManager.setIcon(this.m_spIcon, drawn);
  }

  private showRarity(rare: number): void {
    if (rare === this.m_iRare) return;
    this.m_iRare = rare;
    VeskAssetManager.setRareBg(this.m_spBg, rare);
  }

  // --- marks over the icon

  /** Shows or hides a mark. It is created from its prefab on first use. */
  setTagActive(name: string, slot: number, shows: boolean): void {
    const known = this.m_arrNdTag[slot];
    if (known) known.active = shows;
    if (known !== undefined || !shows) return;
    const made = VeskAssetManager.getAndCreatePf(AD.Path.PrefabPf + name, this.node);
    if (made) made.zIndex = slot;
    this.m_arrNdTag[slot] = made;
  }

  set mask(shows: boolean) {
    this.setTagActive('ResBoxMask', 0, shows);
  }

  set selected(shows: boolean) {
    this.setTagActive('ResBoxSelect', 1, shows);
  }

  get complete(): boolean {
    return this.isComplete;
  }

  /** Whether the player has taken it. */
  set complete(shows: boolean) {
    this.isComplete = shows;
    this.setTagActive('ResBoxComplete', 3, shows);
  }

  set equipped(shows: boolean) {
    this.setTagActive('ResBoxEquip', 4, shows);
  }

  set red(shows: boolean) {
    this.setTagActive('ResBoxRed', 5, shows);
  }

  set first(shows: boolean) {
    this.setTagActive('ResBoxFirst', 6, shows);
  }

  set new(shows: boolean) {
    this.setTagActive('ResBoxNew', 7, shows);
  }

  /** Shows the gift as locked. */
  set giftLock(shows: boolean) {
    this.giftLockNode.active = shows;
    this.giftShadeNode.active = shows;
  }

  clear(): void {
    for (const mark of this.m_arrNdTag) if (mark) mark.active = false;
  }

  private refreshNews(): void {
    const { m_iType: type, m_aExtra: piece } = this;
    const news = piece && isGear(type) && NEWS[type].isNew(piece[GD.EqpIdx.UUid]) ? NEWS[type].mark : null;
    this.new = news === 'new';
    this.red = news === 'red';
  }

  // --- the lock of a piece of gear

  showLock(): void {
    this.showsLock = true;
    this.refreshEquipLock();
    for (const button of [this.m_ndLock, this.m_ndUnlock]) button.zIndex = LOCK_ORDER;
  }

  refreshEquipLock(): void {
    const { m_iType: type, m_aExtra: piece } = this;
    const canLock = piece !== null && isGear(type) && fitsUuidSet(piece[GD.EqpIdx.UUid]);
    const isLocked = canLock && GRecord.checkEquipLock(type, piece[GD.EqpIdx.UUid]);
    this.m_ndLock.active = isLocked;
    this.m_ndUnlock.active = canLock && !isLocked;
  }

  onClickLock(): void {
    GMusic.playSE(GD.SoundName.Click);
    const { m_iType: type, m_aExtra: piece } = this;
    if (!piece || !isGear(type)) return;
    const uuid = piece[GD.EqpIdx.UUid];
    GRecord.setEquipLock(type, uuid, !GRecord.checkEquipLock(type, uuid));
    this.refreshEquipLock();
  }

  private onRefreshLock(type: GD.ResType, uuid: number): void {
    if (this.showsLock && type === this.m_iType && uuid === this.m_aExtra?.[GD.EqpIdx.UUid]) this.refreshEquipLock();
  }

  // --- touch handling

  /** Replaces the information screen as the action of a tap. */
  set onClickFunc(action: (() => void) | null) {
    this.m_funcClick = action;
  }

  set canClick(can: boolean) {
    const { node } = this;
    this.keepScale();
    this.motion?.stop();
    node.scale = this.m_iScale;
    if (can === this.m_bClick) return;
    this.m_bClick = can;
    this.finger = null;
    if (can) {
      node.on(TouchPhase.Start, this.onPress, this);
      node.on(TouchPhase.End, this.onRelease, this);
      node.on(TouchPhase.Cancel, this.onLeave, this);
    } else {
      node.events.clearTarget(this);
    }
  }

  onClick(): void {
    const { m_iType: type, m_aExtra: piece } = this;
    if (this.m_funcClick) this.m_funcClick();
    else this.showInfo();
    if (!piece || !isGear(type)) return;
    NEWS[type].setNew(piece[GD.EqpIdx.UUid], false);
    this.refreshNews();
  }

  showInfo(): void {
    showResource(this.node, this.m_iType, this.m_iId, this.m_aExtra);
  }

  private onPress(touch: Touch): void {
    touch.stop();
    touch.isStray = input().wouldStray(this.node, touch);
    if (this.finger || touch.isStray) return;
    this.finger = touch;
    touch.isPress = true;
    this.scaleTo(PRESSED);
  }

  private onLeave(touch: Touch): void {
    touch.stop();
    if (touch !== this.finger) return;
    this.finger = null;
    this.scaleTo(1);
  }

  private onRelease(touch: Touch): void {
    const isTap = touch === this.finger;
    this.onLeave(touch);
    if (!isTap) return;
    input().cancelPresses();
    this.onClick();
  }

  private scaleTo(share: number): void {
    this.motion?.stop();
    this.motion = tween(this.node)
      .to(PRESS_SECONDS, { scale: this.m_iScale * share })
      .start();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    CptResBox: CptResBox;
  }
}
