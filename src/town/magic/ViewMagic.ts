import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { ObjectId } from '../../battle/objects/ids.ts';
import { isTipDue } from '../../battle/objects/tips.ts';
import { SuspendTag } from '../../battle/scripting/GScriptDefine.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { addResBox } from '../../screens/resources/addResBox.ts';
import { buy, checkPrice } from '../../screens/resources/prices.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import type { CptLevelUp } from '../house/CptLevelUp.ts';
import type { CptRecipe } from '../house/CptRecipe.ts';
import { showEffect } from '../house/showEffect.ts';

const { ItemId } = GD;

/** The magic that a slot makes at the workshop's present level. */
const magicOf = (slot: number) =>
  DBManager.getTeamMagic(DBManager.getBuildingMagicData(GRecord.getMagicLv())?.ids[slot] ?? -1);

/** The magic workshop: makes the items that cast team magic, and is levelled up for stronger magic. */
export class ViewMagic extends GameScreen {
  static readonly checkTip = (): boolean => isTipDue(ObjectId.MagicWorkshop);

  protected override readonly view = GD.View.ViewMagic;

  lbTitle!: Label;
  recipes!: CptRecipe[];
  /** How many of each item the player has. */
  stocks!: Label[];
  levelUp!: CptLevelUp;
  cauldron!: Node;

  protected override get resBar(): readonly number[] {
    return [ItemId.MagicRes0, ItemId.MagicRes1, ItemId.MagicRes2];
  }

  protected override start(): void {
    for (const [slot, { icon }] of this.recipes.entries()) {
      addResBox(icon, { type: GD.ResType.Item, id: ItemId.Magic0 + slot, count: 0 });
    }
    this.subscribe(GD.OnMessage.RefreshItem, this.showStocks);
    this.initView();
  }

  private initView(): void {
    const level = GRecord.getMagicLv();
    const row = DBManager.getBuildingMagicData(level);
    if (!row) return;
    this.lbTitle.text = DictManager.getFormatString('title_magic', level);
    for (const [slot, recipe] of this.recipes.entries()) {
      recipe.show(DictManager.getFormatString(`lb_magic_name${slot}`, row.magicLv), magicOf(slot)?.res ?? []);
    }
    this.levelUp.show(row, DBManager.getBuildingMagicData(level + 1), ({ magicLv }) => magicLv);
    this.showStocks();
  }

  private showStocks(): void {
    for (const [slot, stock] of this.stocks.entries()) {
      const item = ItemId.Magic0 + slot;
      stock.text = DictManager.getFormatString(
        'lb_house_owned',
        GRecord.getResItemCount(item),
        GRecord.getResMax(item),
      );
    }
  }

  onClickLevelUp(): void {
    const level = GRecord.getMagicLv();
    const price = DBManager.getBuildingMagicData(level)?.res;
    if (!price || !buy(price, () => GRecord.setMagicLv(level + 1))) return;
    GMusic.playSE(GD.SoundName.LvUp);
    showEffect('eft_building', this.cauldron);
    this.initView();
  }

  onClickMagic(_button: unknown, slot: string): void {
    // Also after a refusal: the lesson leaves nothing else to touch.
    VeskScript.endSuspend(SuspendTag.TeachStep);
    const magic = magicOf(Number(slot));
    if (!magic || !checkPrice(magic.res)) return;
    if (GRecord.isResFull(magic.cId)) {
      GViewTop.showDictToast('toast_magic_max');
      return;
    }
    buy(magic.res, () => {
      GRecord.grant([{ type: GD.ResType.Item, id: magic.cId, count: 1 }]);
      GRecord.countTask(GD.TaskId.Magic, 1);
    });
    GViewTop.showDictToast('toast_make_magic');
    GMusic.playSE(GD.SoundName.SkXiuli);
    showEffect('eft_confetti', this.cauldron);
  }

  protected override onClosed(): void {
    VeskScript.endSuspend(SuspendTag.TeachStep);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewMagic: ViewMagic;
  }
}
