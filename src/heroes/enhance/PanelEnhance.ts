import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { TreeEquipData } from '../../base/tables/gear.ts';
import { Component, type Label, type Node, type ProgressBar } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EquipManager } from '../../record/gear/EquipManager.ts';
import type { GearKind } from '../../record/gear/kinds.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { buy } from '../../screens/resources/prices.ts';
import { enhancedValues, enhancePrice, getEnhanceCostArray } from '../gear/enhancing.ts';
import { valueLine } from '../gear/mainLine.ts';
import { designOf, isEnhanceable } from '../gear/pieces.ts';
import type { Workbench } from './Workbench.ts';

const MANY = 5;

/** Raises the enhance level of a piece of tree gear, by one step or by five. */
export class PanelEnhance extends Component {
  static readonly getEnhanceCostArray = getEnhanceCostArray;

  workbench!: Workbench;
  controls!: Node;
  topLevelNote!: Node;
  progress!: ProgressBar;
  progressLabel!: Label;
  mainName!: Label;
  /** The level, the main value and the score: as they are, and after the next step. */
  currentLabels!: Label[];
  nextLabels!: Label[];
  onceLabel!: Label;
  onceCost!: CptCost;
  fiveButton!: JellyButton;
  fiveLabel!: Label;
  fiveCost!: CptCost;

  private kind: GearKind = GD.ResType.TreeEquip;
  private piece: EquipEntry = [];
  private row: TreeEquipData | null = null;

  init(kind: GearKind, piece: EquipEntry): void {
    const row = designOf(kind, piece);
    this.kind = kind;
    this.piece = piece;
    this.row = isEnhanceable(row) ? row : null;
    this.onceLabel.text = DictManager.getFormatString('lb_enhance_num', 1);
    this.fiveLabel.text = DictManager.getFormatString('lb_enhance_num', MANY);
    this.draw();
  }

  private get level(): number {
    return GRecord.getEnhanceEqpLvE(this.kind, this.piece[GD.EqpIdx.UUid]);
  }

  private get levelsLeft(): number {
    return (this.row?.level ?? 0) - this.level;
  }

  private draw(): void {
    const { kind, piece, row, level, levelsLeft } = this;
    this.workbench.summary.show(kind, piece);
    if (!row) return;
    this.progress.progress = level / row.level;
    this.progressLabel.text = `${level}/${row.level}`;
    this.topLevelNote.active = levelsLeft <= 0;
    this.controls.active = levelsLeft > 0;
    if (levelsLeft <= 0) return;

    for (const [step, labels] of [this.currentLabels, this.nextLabels].entries()) {
      const line = valueLine(enhancedValues(row, level + step));
      const values = [level + step, line?.value ?? 0, EquipManager.getEquipScoreByEnhanceLv(piece, kind, level + step)];
      for (const [index, label] of labels.entries()) label.text = `${values[index]}`;
      if (line?.name) this.mainName.text = DictManager.getString(line.name);
    }
    // Attack grows by less than 1 a level, so some steps leave it as it is.
    for (const [index, next] of this.nextLabels.entries()) {
      next.color = next.text === this.currentLabels[index].text ? GD.Color.WhiteChar : GD.Color.GreenChar;
    }
    this.onceCost.cost = enhancePrice(level, 1, row.rare);
    // The cost table ends at the highest level, so there is no price for steps beyond it.
    this.fiveCost.cost = levelsLeft < MANY ? [] : enhancePrice(level, MANY, row.rare);
    this.fiveButton.colour = levelsLeft < MANY ? JellyColour.Disabled : JellyColour.Sky;
  }

  onEnhanceOnceClicked(): void {
    this.enhance(1);
  }

  onEnhanceFiveClicked(): void {
    if (this.levelsLeft < MANY) GViewTop.showDictToast('toast_enhance_max');
    else this.enhance(MANY);
  }

  private enhance(steps: number): void {
    const { kind, piece, row, level } = this;
    if (!row || this.levelsLeft < steps) return;
    const raise = () => GRecord.setEnhanceEqpLvE(kind, piece[GD.EqpIdx.UUid], level + steps);
    if (!buy(enhancePrice(level, steps, row.rare), raise)) return;
    MainHeroManager.calcAllProp(true);
    this.draw();
    this.workbench.celebrate();
    GConfig.emitEvent(GD.OnMessage.RefreshEquipList);
  }
}
