import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { createPart, type Part } from '../../screens/kit/index.ts';
import type { CptOptionalField } from './CptOptionalField.ts';

/** A pack that the player fills with one thing from each row, once a day; or a preview of what it offers. */
export class ViewDailyOptional extends GameScreen {
  protected override readonly view = GD.View.ViewDailyOptional;

  title!: Label;
  field!: Part<CptOptionalField>;
  content!: Node;
  getButton!: Node;

  private packId = -1;
  private readonly fields: CptOptionalField[] = [];

  initView(packId: number, fieldIds: readonly number[], canUse: boolean): void {
    if (canUse && GRecord.isDailyOptionalOpened(packId)) {
      GViewTop.showToast(DictManager.getString('toast_daily_optional'));
      this.node.destroy();
      return;
    }
    this.packId = packId;
    this.title.text = DictManager.getString(DBManager.getCurrencyData(packId)?.name ?? '');
    this.getButton.active = canUse;
    for (const row of fieldIds.flatMap((id) => DBManager.getDailyFieldData(id) ?? [])) {
      const field = createPart(this.field, this.content);
      field.node.name = `field${this.fields.length}`;
      field.initCpt(row, canUse);
      this.fields.push(field);
    }
  }

  onGetBtnClicked(): void {
    const picks = this.fields.flatMap((field) => field.getSelectRes() ?? []);
    GViewTop.loadView(AD.CptName.ViewDailyOptionalConfirm, null, (view) =>
      view.initView(picks, () => this.take(picks)),
    );
  }

  private take(picks: readonly ResInfo[]): void {
    if (!this.isValid) return;
    const gains = GRecord.savingOnce(() => {
      if (!GRecord.reduceResItem(this.packId, 1, false)) return null;
      GRecord.setDailyOptionalOpened(this.packId);
      return GRecord.grant(picks, { toast: false });
    });
    if (!gains) {
      GViewTop.itemNotEnough(this.packId);
      return;
    }
    this.node.destroy();
    showGains(gains);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewDailyOptional: ViewDailyOptional;
  }
}
