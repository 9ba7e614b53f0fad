import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { EquipPropData } from '../../base/tables/gear.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import { askFirst } from '../gear/decomposePiece.ts';
import type { CptRefine } from './CptRefine.ts';
import {
  blessedCandidates,
  freePlaces,
  getIncludeIdArray,
  type KeepList,
  type Refinement,
  replaceProperties,
} from './refining.ts';

/** The blessed refine: the player picks the new sub-properties from a list of candidates. */
export class ViewRefine extends GameScreen {
  static readonly getIncludeIdArray = getIncludeIdArray;

  titleLabel!: Label;
  countLabel!: Label;
  rowHolder!: Node;
  rowPart!: Part<CptRefine>;

  private piece: EquipEntry = [];
  private keep: KeepList = [];
  private readonly rows: CptRefine[] = [];
  private wanted = 0;

  initView(...refinement: Refinement): void {
    const candidates = blessedCandidates(...refinement);
    [, this.piece, this.keep] = refinement;
    this.wanted = Math.min(freePlaces(this.keep), candidates.length);
    this.titleLabel.text = DictManager.getFormatString('lb_refine_title', this.wanted);
    showParts(this.rowPart, this.rowHolder, candidates, (row, candidate) => {
      this.rows.push(row);
      row.initCpt(candidate, true);
      row.showToggle();
      row.bindCanClickFunc(() => this.countTicks());
    });
    this.countTicks();
    GMusic.playSE(GD.SoundName.ResG);
  }

  private get chosen(): EquipPropData[] {
    return this.rows.filter((row) => row.isChecked).map((row) => row.getPropData());
  }

  /** Returns false if too many rows are ticked. */
  private countTicks(): boolean {
    const { chosen, wanted } = this;
    this.countLabel.text = `${Math.min(chosen.length, wanted)}/${wanted}`;
    return chosen.length <= wanted;
  }

  onConfirmBtnClicked(): void {
    const { chosen } = this;
    if (chosen.length !== this.wanted) GViewTop.showDictToast('toast_refine_select');
    else
      GViewTop.loadView(AD.CptName.ViewRefineConfirm, null, (view) => view.initView(chosen, () => this.accept(chosen)));
  }

  onCancelBtnClicked(): void {
    askFirst('lb_refine_confirm', 'lb_refine_cancel_tip', () => this.endBlessing());
  }

  private accept(chosen: readonly EquipPropData[]): void {
    const ids = chosen.map(({ id }) => id);
    GRecord.savingOnce(() => {
      replaceProperties(this.piece, this.keep, ids);
      this.endBlessing();
    });
    MainHeroManager.calcAllProp(true);
    GMusic.playSE(GD.SoundName.LvUp);
    GConfig.emitEvent(GD.OnMessage.RefreshEquipList);
  }

  private endBlessing(): void {
    GRecord.clearBlessing(this.piece[GD.EqpIdx.UUid]);
    GRecord.saveGameRecord();
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewRefine: ViewRefine;
  }
}
