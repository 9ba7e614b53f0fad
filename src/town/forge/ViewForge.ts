import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ForgeEquipData } from '../../base/tables/town.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { dateTag2Date } from '../../base/utils/tools/dates.ts';
import { genDrop } from '../../battle/drops/rolls.ts';
import { ObjectId } from '../../battle/objects/ids.ts';
import { isTipDue } from '../../battle/objects/tips.ts';
import { SuspendTag } from '../../battle/scripting/GScriptDefine.ts';
import type { Label, Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { TabBar } from '../../screens/kit/index.ts';
import type { List } from '../../screens/lists/List.tsx';
import { addResBox } from '../../screens/resources/addResBox.ts';
import { buy, checkPrice, timesAffordable } from '../../screens/resources/prices.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import type { CptLevelUp } from '../house/CptLevelUp.ts';
import type { CptRecipe } from '../house/CptRecipe.ts';
import { showEffect } from '../house/showEffect.ts';
import { getCurrentForgeActivity, withOrangePiece } from './guarantee.ts';

const MATERIALS = [GD.ItemId.ForgeRes0, GD.ItemId.ForgeRes1, GD.ItemId.ForgeRes2];
const MAX_GEAR_BATCH = 20;
/** The team level that opens the relic tab. */
const RELIC_LEVEL = 50;
const Tab = { Equip: 0, Relic: 1 } as const;

interface Order {
  price: readonly ResInfo[];
  maxCount: number;
  /** The items that the resource bars show while the player picks a count. */
  materials: readonly number[];
  roll(count: number): readonly ResInfo[];
}

const rollBatch = (dropId: number, count: number): ResInfo[] =>
  Array.from({ length: count }).flatMap(() => genDrop(dropId));

/** The forge: makes gear and relic gear in batches, and is levelled up for better gear. */
export class ViewForge extends GameScreen {
  static readonly checkTip = (): boolean => isTipDue(ObjectId.Forge);
  static readonly getCurrentForgeActivity = getCurrentForgeActivity;

  protected override readonly view = GD.View.ViewForge;

  lbTitle!: Label;
  ndLeft!: Node;
  ndRight!: Node;
  tcTab!: TabBar;
  ndLock!: Node;
  ndEquip!: Node;
  ndRelic!: Node;
  ndSaleTip!: Node;
  saleTip!: Label;
  gearRecipes!: CptRecipe[];
  relicRecipes!: List<CptRecipe>;
  levelUp!: CptLevelUp;
  anvil!: Node;

  /** The level whose recipes are shown; those of all earlier levels stay available. */
  private curLv = -1;
  private curTab: number = Tab.Equip;

  protected override get resBar(): readonly number[] {
    return MATERIALS;
  }

  protected override start(): void {
    this.tcTab.onSelect = (tab) => (tab === Tab.Relic ? this.onClickTabRelic() : this.onClickTabEquip());
    this.subscribe(GD.OnMessage.DayChange, this.showGuarantee);
    this.initView();
  }

  protected override onDestroy(): void {
    if (this.curTab === Tab.Relic) GConfig.viewOnClose(this);
  }

  private initView(): void {
    const level = GRecord.getForgeLv();
    const row = DBManager.getBuildingForgeData(level);
    if (row) this.levelUp.show(row, DBManager.getBuildingForgeData(level + 1), ({ eqpLv }) => eqpLv);
    this.ndLock.active = GRecord.getUserLv() < RELIC_LEVEL;
    this.browse(level);
    this.showRelicRecipes();
    this.showGuarantee();
  }

  private browse(wanted: number): void {
    const level = Math.max(1, Math.min(wanted, GRecord.getForgeLv()));
    this.curLv = level;
    this.lbTitle.text = DictManager.getFormatString('title_forge', level);
    this.ndLeft.active = level > 1;
    this.ndRight.active = level < GRecord.getForgeLv();
    const gearLevel = DBManager.getBuildingForgeData(level)?.eqpLv ?? 0;
    for (const [index, recipe] of this.gearRecipes.entries()) {
      recipe.show(DictManager.getFormatString(`lb_rnd_equip${index}`, gearLevel), this.gearRecipe(index)?.res ?? []);
    }
  }

  private gearRecipe(index: number): ForgeEquipData | null {
    const row = DBManager.getBuildingForgeData(this.curLv);
    return row && DBManager.getForgeEquipData([row.feData1, row.feData2, row.feData3][index]);
  }

  private showRelicRecipes(): void {
    const offered = rowsOf('ForgeRelicData').filter(({ channel }) => channel.includes(ChannelConfig.channel));
    this.relicRecipes.show(offered, (recipe, { id, desc, res }) => {
      recipe.node.name = `relic${id}`;
      recipe.show(DictManager.getString(desc), res);
      recipe.onTap = () => this.onClickForgeRelic(id);
      recipe.icon.destroyChildren();
      const example = rowsOf('RemainsEquipData').find(({ remains, rare }) => remains === id && rare === GD.Rare.Orange);
      if (example) addResBox(recipe.icon, { type: GD.ResType.RemainsEquip, id: example.id, count: 1 });
    });
  }

  private showGuarantee(): void {
    const period = getCurrentForgeActivity();
    this.ndSaleTip.active = period !== null;
    if (!period) return;
    const end = dateTag2Date(period.endDay);
    const values = [period.guaranteedMinimum, end.getMonth() + 1, end.getDate()];
    this.saleTip.text = DictManager.getFormatString('lb_forge_guarantee', ...values);
  }

  onClickLeft(): void {
    this.browse(this.curLv - 1);
  }

  onClickRight(): void {
    this.browse(this.curLv + 1);
  }

  onClickTabEquip(): void {
    this.showTab(Tab.Equip);
  }

  onClickTabRelic(): void {
    if (GRecord.getUserLv() >= RELIC_LEVEL) {
      this.showTab(Tab.Relic);
      return;
    }
    this.tcTab.selected = Tab.Equip;
    GViewTop.showToast(DictManager.getFormatString('lb_require_lv', RELIC_LEVEL));
  }

  /** The relic tab has a second entry in the view track, which hides the resource bars. */
  private showTab(tab: number): void {
    if (tab === this.curTab) return;
    this.curTab = tab;
    this.ndEquip.active = tab === Tab.Equip;
    this.ndRelic.active = tab === Tab.Relic;
    if (tab === Tab.Relic) GConfig.viewOnStart(this, this.view, []);
    else GConfig.viewOnClose(this);
  }

  onClickLevelUp(): void {
    const level = GRecord.getForgeLv();
    const price = DBManager.getBuildingForgeData(level)?.res;
    if (!price || !buy(price, () => GRecord.setForgeLv(level + 1))) return;
    GMusic.playSE(GD.SoundName.LvUp);
    showEffect('eft_building', this.anvil, 40);
    this.initView();
  }

  onClickForge(_button: unknown, index: string): void {
    VeskScript.endSuspend(SuspendTag.TeachStep);
    const recipe = this.gearRecipe(Number(index));
    if (!recipe) return;
    const roll = (count: number) => rollBatch(recipe.dropId, count);
    this.askForCount({ price: recipe.res, maxCount: MAX_GEAR_BATCH, materials: MATERIALS, roll });
  }

  onClickForgeRelic(id: number): void {
    const recipe = DBManager.getForgeRelicData(id);
    if (!recipe) return;
    const period = getCurrentForgeActivity();
    const roll = (count: number) => {
      const batch = rollBatch(recipe.dropId, count);
      // An event that has ended or begun while the player chose a count guarantees the piece, too.
      const isGuaranteed = (period ?? getCurrentForgeActivity())?.guaranteedMinimum === count;
      return isGuaranteed ? withOrangePiece(batch, () => genDrop(recipe.dropId)) : batch;
    };
    const maxCount = period?.max ?? DbHelper.getConstNumber('FORGE_COUNT');
    this.askForCount({ price: recipe.res, maxCount, materials: [recipe.res[0].id], roll });
  }

  private askForCount(order: Order): void {
    if (!checkPrice(order.price)) return;
    GViewTop.loadView(AD.CptName.ViewForgeQuantity, null, (dialog) => {
      dialog.maxNum = timesAffordable(order.price, order.maxCount);
      dialog.cost = order.price;
      dialog.resInfo = order.materials;
      dialog.confirmFunc = (count) => forge(order, count);
    });
  }
}

function forge({ price, roll }: Order, count: number): void {
  const gains: ResInfo[] = [];
  const grant = () => {
    GRecord.countTask(GD.TaskId.Forge, count);
    GRecord.grant(roll(count), { save: false, toast: false, out: gains });
  };
  if (!buy(price, grant, count)) return;
  GMusic.playSE(GD.SoundName.SkXiuli);
  showGains(gains);
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewForge: ViewForge;
  }
}
