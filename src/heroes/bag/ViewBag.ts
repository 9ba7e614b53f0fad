import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Label, Node, ProgressBar, ScrollView } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isGear } from '../../record/gear/kinds.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { TabBar } from '../../screens/kit/TabBar.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';
import { type BoxGrid, createBoxGrid } from '../gear/boxes.ts';
import { buyPlaces, capacityOf, contentsOf, digestOf, placePrice, placesOnSale } from './bagContents.ts';

const { ResType, OnMessage, View, ItemId, Color } = GD;

/** In the order of the tabs. */
export const BAG_PAGES: readonly GD.ResType[] = [ResType.Item, ResType.Equip, ResType.TreeEquip, ResType.RemainsEquip];

/** The screens that can change what is in the bag. */
const CHANGING_VIEWS: readonly GD.View[] = [
  View.ViewOptionalGift,
  View.ViewEquipList,
  View.ViewAutoDecompose,
  View.ViewGetRes,
];

/** The inventory: a page of items and one for each kind of gear. It pauses the battle. */
export class ViewBag extends GameScreen {
  protected override readonly view = View.ViewBag;

  tabs!: TabBar;
  scrollView!: ScrollView;
  content!: Node;
  emptyNote!: Node;
  itemFooter!: Node;
  gearFooter!: Node;
  capacityBar!: ProgressBar;
  capacityLabel!: Label;

  private page: GD.ResType = ResType.Item;
  private grid!: BoxGrid<ResInfo>;
  private digest = '';

  initViewBag(page: GD.ResType): void {
    this.grid = createBoxGrid(this.scrollView, this.content, fillCell);
    this.tabs.selected = BAG_PAGES.indexOf(page);
    this.tabs.onSelect = (tab) => this.changePage(BAG_PAGES[tab]);
    this.changePage(page);
    this.subscribe(OnMessage.ChangeView, (_top, closed) => {
      if (CHANGING_VIEWS.includes(closed) && this.digest !== digestOf(this.page)) this.buildList();
    });
    this.subscribe(OnMessage.DayChange, this.showContents);
  }

  private changePage(page: GD.ResType): void {
    this.page = page;
    this.scrollView.scrollToTop();
    this.buildList();
    this.gearFooter.active = isGear(page);
    this.itemFooter.active = !isGear(page);
  }

  private buildList(): void {
    this.showContents();
    this.scrollView.scrollToTop(1);
  }

  private showContents(): void {
    const { page } = this;
    const contents = contentsOf(page);
    this.grid.arrData = contents;
    this.emptyNote.active = contents.length === 0;
    this.digest = digestOf(page);
    if (!isGear(page)) return;
    const capacity = capacityOf(page);
    this.capacityBar.progress = Math.min(1, contents.length / capacity);
    this.capacityLabel.text = `${contents.length}/${capacity}`;
    this.capacityLabel.color = contents.length > capacity ? Color.RedChar : Color.WhiteChar;
  }

  onClickAutoDecompose(): void {
    const { page } = this;
    if (isGear(page)) GViewTop.loadView(AD.CptName.ViewAutoDecompose, null, (view) => view.initViewAutoDecompose(page));
  }

  onClickCapacity(): void {
    const { page } = this;
    if (!isGear(page)) return;
    if (placesOnSale(page) <= 0) {
      GViewTop.showDictToast('toast_capacity_max');
      return;
    }
    const affordable = Math.floor(GRecord.getResItemCount(ItemId.Diamond) / placePrice());
    if (affordable === 0) return;
    GViewTop.loadView(AD.CptName.ViewForgeQuantity, null, (view) => {
      view.title = DictManager.getString('lb_capacity_quantity');
      view.maxNum = Math.min(placesOnSale(page), affordable);
      view.cost = [{ type: ResType.Item, id: ItemId.Diamond, count: placePrice() }];
      view.resInfo = [ItemId.Diamond];
      view.confirmFunc = (places) => {
        buyPlaces(page, places);
        if (this.isValid) this.buildList();
      };
    });
  }
}

function fillCell(box: CptResBox, resource: ResInfo): void {
  const { type, extra: piece } = resource;
  box.initRes(resource);
  box.onClickFunc = () => open(box, resource);
  if (piece) box.equipped = GRecord.equipIsEquipped(type, piece[GD.EqpIdx.UUid]);
  else box.clear();
}

/** Boxes to choose from can be used in the bag; everything else is only explained. */
function open(box: CptResBox, { type, id }: ResInfo): void {
  const item = type === ResType.Item ? DBManager.getCurrencyData(id) : null;
  if (item?.gift.length) {
    GViewTop.loadView(AD.CptName.ViewOptionalGift, null, (view) => view.initViewOptionalGift(item, true));
  } else if (item?.field.length) {
    GViewTop.loadView(AD.CptName.ViewDailyOptional, null, (view) => view.initView(id, item.field, true));
  } else {
    box.showInfo();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewBag: ViewBag;
  }
}
