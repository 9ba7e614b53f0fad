import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Label, Node, Toggle } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { GearKind } from '../../record/gear/kinds.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { buy, checkPrice } from '../../screens/resources/prices.ts';
import { tell } from '../../screens/top/tell.ts';
import { askFirst } from '../gear/decomposePiece.ts';
import { designOf, subPropertiesOf } from '../gear/pieces.ts';
import type { CptEnhanceProp } from './CptEnhanceProp.ts';
import { blessedCandidates, type KeepList, type Refinement, refine } from './refining.ts';
import type { Workbench } from './Workbench.ts';

const { White, Blue, Purple, Orange } = GD.Rare;
const { RefineStone, RefineStoneEx, LockStone, BlessStone } = GD.ItemId;

/** In the order of "REFINE_COST". */
const STONES: readonly number[] = [RefineStone, RefineStoneEx, LockStone, BlessStone];

/** Rolls the sub-properties of a piece of hero gear again. A result is saved at once and shown when the server has it. */
export class PanelRefine extends GameComponent {
  workbench!: Workbench;
  rowHolder!: Node;
  rowPart!: Part<CptEnhanceProp>;
  blessToggle!: Toggle;
  normalCost!: CptCost;
  advancedCost!: CptCost;
  advancedLabel!: Label;

  readonly refine = refine;

  private kind: GearKind = GD.ResType.Equip;
  private piece: EquipEntry = [];
  private readonly rows: CptEnhanceProp[] = [];

  init(kind: GearKind, piece: EquipEntry): void {
    const design = designOf(kind, piece);
    if (!design) return;
    this.kind = kind;
    this.piece = piece;
    this.blessToggle.node.active = design.rare === Orange;
    showParts(this.rowPart, this.rowHolder, subPropertiesOf(kind, piece), (row, _property, position) => {
      this.rows[position] = row;
      if (position === 0) row.hideLock();
      else row.showLock();
      row.bindLockBtnClickFunc(() => this.toggleLock(row));
    });
    this.drawCosts();
    this.drawRows(false);
    this.subscribe(GD.OnMessage.RefreshEquipList, () => this.drawRows(false));

    // The game was closed between paying for a blessing and choosing.
    this.offerPaidBlessing();
  }

  private get keepList(): KeepList {
    return this.rows.flatMap((row, position) => (position === 0 || row.isLocked ? position : []));
  }

  private get advancedStone(): number {
    return this.blessToggle.isChecked ? BlessStone : RefineStoneEx;
  }

  /** The price of a refine with a stone, and of the lock if there is one. */
  private priceOf(stone: number): ResInfo[] {
    const counts = DbHelper.getConstArray('REFINE_COST');
    const stones = this.keepList.length > 1 ? [stone, LockStone] : [stone];
    return stones.map((id) => ({ type: GD.ResType.Item, id, count: counts[STONES.indexOf(id)] }));
  }

  private drawCosts(): void {
    this.normalCost.cost = this.priceOf(RefineStone);
    this.advancedCost.cost = this.priceOf(this.advancedStone);
    this.advancedLabel.text = DictManager.getString(this.blessToggle.isChecked ? 'lb_refine_bless' : 'lb_refine_ex');
  }

  private drawRows(withEffects: boolean): void {
    const { kind, piece, keepList } = this;
    this.workbench.summary.show(kind, piece);
    for (const [position, property] of subPropertiesOf(kind, piece).entries()) {
      this.rows[position].initCpt(property, withEffects && !keepList.includes(position));
    }
  }

  // --- what the player does

  private toggleLock(row: CptEnhanceProp): void {
    // A locked row opens; another one locks only while no row is locked.
    row.isLocked = !this.rows.some(({ isLocked }) => isLocked);
    this.drawCosts();
  }

  onUseBlessTgClicked(): void {
    this.drawCosts();
  }

  onTipBtnClicked(): void {
    tell('lb_refine_tip_title', DictManager.getString('lb_refine_tip_info'), (view) => {
      view.tipsAlign = 'left';
    });
  }

  onRefineBtnClicked(): void {
    const { keepList } = this;
    if (!this.checkRefinable() || !checkPrice(this.priceOf(RefineStone))) return;
    const action = () => this.roll(RefineStone, White, Purple);
    const losesOrange = this.rows.some(({ rare }, position) => rare === Orange && !keepList.includes(position));
    if (losesOrange) askFirst('lb_refine_confirm', 'lb_refine_tip', action);
    else action();
  }

  onRefineExBtnClicked(): void {
    if (!this.checkRefinable()) return;
    if (!this.blessToggle.isChecked) {
      this.roll(RefineStoneEx, Blue, Orange);
      return;
    }
    if (buy(this.priceOf(BlessStone), () => blessedCandidates(...this.blessing(this.keepList))))
      this.offerPaidBlessing();
  }

  /** A paid blessing whose choice failed to open comes first: it was rolled for the piece as it is. */
  private checkRefinable(): boolean {
    if (this.offerPaidBlessing()) return false;
    const hasFreeRow = this.rows.length > this.keepList.length;
    if (!hasFreeRow) GViewTop.showDictToast('toast_no_refine_prop');
    return hasFreeRow;
  }

  private roll(stone: number, lowest: number, highest: number): void {
    if (!buy(this.priceOf(stone), () => this.refine(this.kind, this.piece, this.keepList, lowest, highest))) return;
    GViewTop.forceCheckCheat(() => {
      MainHeroManager.calcAllProp(true);
      GConfig.emitEvent(GD.OnMessage.RefreshEquipList);
      if (!this.isValid) return;
      this.drawRows(true);
      this.workbench.celebrate();
    });
  }

  private blessing(keep: KeepList): Refinement {
    return [this.kind, this.piece, keep, Purple, Orange];
  }

  /** Opens the choice of a blessing that waits in the record. Returns false if there is none. */
  private offerPaidBlessing(): boolean {
    const paid = GRecord.getBlessing(this.piece[GD.EqpIdx.UUid]);
    if (!paid) return false;
    const blessing = this.blessing(paid.keep);
    GViewTop.forceCheckCheat(() => {
      if (this.isValid) GViewTop.loadView(AD.CptName.ViewRefine, null, (view) => view.initView(...blessing));
    });
    return true;
  }
}
