import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import type { GearKind } from '../../record/gear/kinds.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { TabBar } from '../../screens/kit/TabBar.ts';
import type { PanelEnhance } from './PanelEnhance.ts';
import type { PanelRefine } from './PanelRefine.ts';

const { MagicRes0, MagicRes1, MagicRes2, RefineStoneEx, LockStone, BlessStone } = GD.ItemId;
const [ENHANCE, REFINE] = [0, 1];

/** The workbench for one piece, with a tab for enhancing and one for refining. */
export class ViewEnhance extends GameScreen {
  protected override readonly view = GD.View.ViewEnhance;

  tabs!: TabBar;
  enhancePanel!: PanelEnhance;
  refinePanel!: PanelRefine;
  enhanceCover!: Node;
  refineCover!: Node;

  private isEnhanceable = false;

  protected override get resBar(): readonly number[] {
    return this.isEnhanceable ? [MagicRes0, MagicRes1, MagicRes2] : [RefineStoneEx, LockStone, BlessStone];
  }

  /** The panels change the entry itself, so the gear screen that holds it sees the result. */
  initView(kind: GearKind, piece: EquipEntry, isEnhanceable: boolean, isRefinable: boolean): void {
    this.isEnhanceable = isEnhanceable;
    this.showPanel(isEnhanceable ? ENHANCE : REFINE);
    if (isRefinable) this.refinePanel.init(kind, piece);
    if (isEnhanceable) this.enhancePanel.init(kind, piece);
    this.enhanceCover.active = !isEnhanceable;
    this.refineCover.active = !isRefinable;
    this.tabs.onSelect = (tab) => this.selectTab(tab);
  }

  private showPanel(tab: number): void {
    this.tabs.selected = tab;
    this.enhancePanel.node.active = tab === ENHANCE;
    this.refinePanel.node.active = tab === REFINE;
  }

  /** A covered tab only tells why it stays shut. */
  private selectTab(tab: number): void {
    const isCovered = (tab === ENHANCE ? this.enhanceCover : this.refineCover).active;
    if (isCovered) GViewTop.showDictToast(tab === ENHANCE ? 'toast_no_enhance' : 'toast_no_refine');
    this.showPanel(isCovered ? 1 - tab : tab);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewEnhance: ViewEnhance;
  }
}
