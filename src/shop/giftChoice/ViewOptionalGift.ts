import { ResManager } from '../../base/assets/ResManager.ts';
import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { CurrencyData } from '../../base/tables/items.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';
import { ask } from '../../screens/top/systemDialogs.ts';

const heroOf = ({ type, id }: ResInfo) => (type === GD.ResType.Hero ? DBManager.getHeroData(id) : null);

/** Heroes that this build does not have are left out. */
function isChoice(entry: ResInfo): boolean {
  const hero = heroOf(entry);
  return !hero || isAvailable(hero);
}

/** A box from which the player takes one thing, or a preview of what it holds. */
export class ViewOptionalGift extends GameScreen {
  protected override readonly view = GD.View.ViewOptionalGift;

  title!: Label;
  model!: Node;
  choiceName!: Label;
  grid!: Node;
  useButton!: Node;

  private m_oData: CurrencyData | null = null;
  private boxes: readonly CptResBox[] = [];
  private selected: ResInfo | null = null;

  initViewOptionalGift(gift: CurrencyData, canUse: boolean): void {
    if (gift.gift.length === 0) {
      this.node.destroy();
      return;
    }
    this.m_oData = gift;
    this.title.text = DictManager.getString(gift.name);
    this.useButton.active = canUse;
    const choices = gift.gift.filter(isChoice);
    this.boxes = showGoods(this.grid, choices);
    if (choices.length === 0) return;
    if (!canUse) {
      this.showInBox(choices[0]);
      return;
    }
    for (const [index, box] of this.boxes.entries()) {
      box.node.name = `choice${index}`;
      box.onClickFunc = () => {
        box.showInfo();
        this.select(box, choices[index]);
      };
    }
    this.select(this.boxes[0], choices[0]);
  }

  private select(chosen: CptResBox, entry: ResInfo): void {
    if (entry === this.selected) return;
    this.selected = entry;
    for (const box of this.boxes) box.selected = box === chosen;
    this.showInBox(entry);
  }

  private showInBox(entry: ResInfo): void {
    this.choiceName.text = ResManager.nameOf(entry);
    const hero = heroOf(entry);
    if (hero) showHero(this.model, hero)?.play('place1');
    else this.model.destroyChildren();
  }

  onClickUse(): void {
    const { selected } = this;
    if (!selected) return;
    ask((dialog) => {
      dialog.tips = DictManager.getFormatString('optional_gift_tips', ResManager.nameOf(selected));
      dialog.setConfirmFunc(this.onClickConfirm, this);
    });
  }

  onClickConfirm(): void {
    const { m_oData: gift, selected } = this;
    if (!gift || !selected || !this.isValid) return;
    const gains = GRecord.savingOnce(
      () => GRecord.reduceResItem(gift.id, 1, false) && GRecord.grant([selected], { toast: false }),
    );
    if (!gains) {
      GViewTop.itemNotEnough(gift.id);
      return;
    }
    this.node.destroy();
    showGains(gains);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewOptionalGift: ViewOptionalGift;
  }
}
