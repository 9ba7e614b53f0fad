import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label, Node, Toggle } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { GearKind } from '../../record/gear/kinds.ts';
import { GameScreen } from '../../screens/GameScreen.ts';

/** The lowest threshold, and the step by which it moves. */
const STEP = 10;

/** Takes apart all spare gear of the ticked rarities below a level. */
export class ViewAutoDecompose extends GameScreen {
  protected override readonly view = GD.View.ViewAutoDecompose;

  titleLabel!: Label;
  levelRow!: Node;
  levelLabel!: Label;
  /** By rarity. */
  ticks!: Toggle[];

  private kind: GearKind = GD.ResType.Equip;
  private threshold = STEP;

  initViewAutoDecompose(kind: GearKind): void {
    this.kind = kind;
    this.titleLabel.text = DictManager.getString(`title_auto_decompose_${kind}`);
    this.levelRow.active = kind !== GD.ResType.RemainsEquip;
    this.setThreshold(STEP);
  }

  private setThreshold(level: number): void {
    this.threshold = Math.max(STEP, Math.min(level, DbHelper.getConstNumber('EQUIP_DECOMOPSE_MAX')));
    this.levelLabel.text = `${this.threshold}`;
  }

  onClickAddLv(): void {
    this.setThreshold(this.threshold + STEP);
  }

  onClickReduceLv(): void {
    this.setThreshold(this.threshold - STEP);
  }

  onClickAutoDecompose(): void {
    GRecord.autoDecomposeEquip2(
      this.kind,
      ({ rare, level }) => !!this.ticks[rare]?.isChecked && level < this.threshold,
    );
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewAutoDecompose: ViewAutoDecompose;
  }
}
