import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { containEnum } from '../../base/utils/tools/flags.ts';
import { game } from '../../battle/running.ts';
import type { Node, ScrollView } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { GearKind } from '../../record/gear/kinds.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';
import { GAP } from '../../screens/kit/style.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';
import { type BoxGrid, createBoxGrid } from './boxes.ts';
import { decomposePiece } from './decomposePiece.ts';
import type { GearDetail } from './GearDetail.ts';
import { countSS, designOf, isEnhanceable, isRefinable, sortGear, subPropertiesOf } from './pieces.ts';
import { type WearingSlot, wearingSlot } from './wearingSlot.ts';

const { ResType, ViewEquipType, OnMessage, View } = GD;
const { UUid, Id } = GD.EqpIdx;

const NOTHING: EquipEntry = [-2, -2];

/** The gear screen: one piece in detail and, in list mode, all pieces that fit one slot. */
export class ViewEquipList extends GameScreen {
  protected override readonly view = View.ViewEquipList;

  detail!: GearDetail;
  listPanel!: Node;
  scrollView!: ScrollView;
  content!: Node;
  emptyNote!: Node;
  actions!: Node;
  wearButton!: JellyButton;
  takeOffButton!: Node;
  enhanceButton!: Node;
  decomposeButton!: Node;
  autoDecomposeButton!: Node;
  ssTipButton!: Node;

  private kind: GearKind = ResType.Equip;
  private mode: GD.ViewEquipType = ViewEquipType.Null;
  /** Both exist in list mode only. */
  private slot: WearingSlot | null = null;
  private grid: BoxGrid<EquipEntry> | null = null;
  private shown = NOTHING;
  private hasChanged = false;
  /** The inventory's digest from when the auto-decompose dialog was opened. */
  private digest: string | null = null;

  /** Lists what fits a slot of a hero, of a relic or, with the owner -1, of the tree. */
  initViewEquipList(kind: GearKind, owner: number, slotIndex: number): void {
    const slot = wearingSlot(kind, owner, slotIndex);
    this.kind = kind;
    this.slot = slot;
    const [first] = this.listPieces();
    if (!first) {
      GViewTop.itemNotEnough(slot.showItem, 0, false);
      GViewTop.showDictToast('equip_no_equip');
      this.node.destroy();
      return;
    }
    slot.markSeen(first[UUid]);
    this.grid = createBoxGrid(this.scrollView, this.content, (box, piece: EquipEntry) => this.fillCell(box, piece));
    this.shown = first;
    this.refresh();
    this.subscribe(OnMessage.ChangeView, (_top, closed) => this.onViewClosed(closed));
  }

  /** Shows one piece alone: an owned one with `Show`, a design with `UD`. */
  initViewEquipInfo(kind: GearKind, mode: GD.ViewEquipType, uuid: number, id: number, rest: number[] = []): void {
    this.kind = kind;
    this.mode = mode;
    this.listPanel.active = false;
    this.equip = [uuid, id, ...rest];
  }

  protected override onLoad(): void {
    this.subscribe(OnMessage.RefreshEquipList, () => this.refresh());
    this.subscribe(OnMessage.RefreshEquipLock, () => this.drawButtons());
  }

  protected override onDestroy(): void {
    if (!this.hasChanged) return;
    GRecord.saveGameRecord();
    this.slot?.recalculate();
  }

  // --- what it shows

  set equip(piece: EquipEntry) {
    this.shown = piece;
    for (const { cpt, data } of this.grid?.getItemList() ?? []) if (cpt) cpt.selected = data[UUid] === piece[UUid];
    this.drawDetail();
  }

  private refresh(): void {
    const pieces = this.listPieces();
    if (this.grid) this.grid.arrData = pieces;
    this.emptyNote.active = pieces.length === 0;
    this.drawDetail();
  }

  private listPieces(): EquipEntry[] {
    return sortGear(this.kind, this.slot?.candidates() ?? []);
  }

  private fillCell(box: CptResBox, piece: EquipEntry): void {
    box.initResByParam(this.kind, piece[Id], 1, piece);
    box.mask = this.refusalOf(piece) !== null;
    box.selected = piece[UUid] === this.shown[UUid];
    box.equipped = this.isInSlot(piece);
    box.onClickFunc = () => {
      GMusic.playSE(GD.SoundName.Click);
      if (piece[UUid] !== this.shown[UUid]) this.equip = piece;
    };
  }

  private drawDetail(): void {
    const { detail, kind, shown } = this;
    detail.node.active = shown !== NOTHING;
    this.drawButtons();
    if (shown === NOTHING) {
      detail.summary.nameLabel.text = DictManager.getString('title_bag');
      detail.summary.nameLabel.color = GD.Color.WhiteChar;
      return;
    }
    detail.show(kind, shown, { worn: this.comparedPiece(), isPreview: containEnum(this.mode, ViewEquipType.UD) });
  }

  /** A piece of hero gear that is shown alone belongs to no slot. */
  private comparedPiece(): EquipEntry {
    const row = designOf(this.kind, this.shown);
    if (this.slot) return this.slot.worn();
    if (!row || 'job' in row) return NOTHING;
    return wearingSlot(this.kind, 'remains' in row ? row.remains : -1, row.typeId).worn();
  }

  private drawButtons(): void {
    const { kind, shown, actions } = this;
    const row = designOf(kind, shown);
    const isOwned = GRecord.findTypeEquip(kind, shown[UUid]) !== null;
    const isWorn = isOwned && GRecord.equipIsEquipped(kind, shown[UUid]);
    const canChange = game.isTown && this.slot !== null && shown !== NOTHING;

    this.wearButton.node.active = canChange && !isWorn;
    this.wearButton.colour = isOwned && !this.refusalOf(shown) ? JellyColour.Honey : JellyColour.Disabled;
    this.takeOffButton.active = canChange && isWorn;
    this.enhanceButton.active = canChange && (isEnhanceable(row) || isRefinable(row));
    this.decomposeButton.active = game.isTown && isOwned && !isWorn && !GRecord.checkEquipLock(kind, shown[UUid]);
    this.autoDecomposeButton.active = canChange;
    this.ssTipButton.active = isRefinable(row);

    const offered = actions.children.filter(({ active }) => active);
    actions.active = offered.length > 0;
    for (const button of offered) button.width = (actions.width + GAP.near) / offered.length - GAP.near;
  }

  private isInSlot(piece: EquipEntry): boolean {
    return piece[UUid] === this.slot?.worn()[UUid];
  }

  private refusalOf(piece: EquipEntry): string | null {
    return this.slot?.refusal(designOf(this.kind, piece)?.level ?? 0) ?? null;
  }

  // --- what the player does

  onClickEquip(): void {
    const { kind, shown } = this;
    if (!GRecord.findTypeEquip(kind, shown[UUid]) || !designOf(kind, shown)) return;
    const refusal = this.refusalOf(shown);
    if (refusal) GViewTop.showDictToast(refusal);
    else this.wear(shown[UUid]);
  }

  onClickUnequip(): void {
    this.wear(-1);
  }

  private wear(uuid: number): void {
    if (!this.slot?.wear(uuid)) return;
    this.hasChanged = true;
    this.refresh();
    this.detail.summary.bounce();
    GMusic.playSE(GD.SoundName.PutRes);
  }

  onClickDecompose(): void {
    decomposePiece(this.kind, this.shown, () => {
      GMusic.playSE(GD.SoundName.GetRes);
      if (!this.isValid) return;
      if (!this.slot) {
        this.node.destroy();
        return;
      }
      const pieces = this.listPieces();
      this.shown = pieces.find((piece) => !this.isInSlot(piece)) ?? pieces[0] ?? NOTHING;
      this.refresh();
    });
  }

  onClickAutoDecompose(): void {
    this.digest = this.inventoryDigest();
    GViewTop.loadView(AD.CptName.ViewAutoDecompose, null, (view) => view.initViewAutoDecompose(this.kind));
  }

  private onViewClosed(closed: GD.View): void {
    if (closed !== View.ViewAutoDecompose && closed !== View.ViewGetRes) return;
    if (this.digest === null || this.digest === this.inventoryDigest()) return;
    if (!GRecord.findTypeEquip(this.kind, this.shown[UUid])) this.shown = this.listPieces()[0] ?? NOTHING;
    this.refresh();
  }

  private inventoryDigest(): string {
    return GRecord.calcRecordMD5(GRecord.getEquipRecordKey(this.kind));
  }

  onEnhanceBtnClicked(): void {
    const { kind, shown } = this;
    const row = designOf(kind, shown);
    GViewTop.loadView(AD.CptName.ViewEnhance, null, (view) =>
      view.initView(kind, shown, isEnhanceable(row), isRefinable(row)),
    );
  }

  onClickSSTip(): void {
    const count = countSS(subPropertiesOf(this.kind, this.shown));
    GViewTop.loadView(AD.CptName.ViewSSEquipTip, null, (view) => view.init(count));
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewEquipList: ViewEquipList;
  }
}
