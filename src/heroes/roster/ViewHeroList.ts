import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { lineUp } from '../../battle/heroes/lineUp.ts';
import type { Label, Node, ScrollView } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EquipManager } from '../../record/gear/EquipManager.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptHeroBox } from '../../screens/heroes/CptHeroBox.ts';
import { createPart, type Part } from '../../screens/kit/parts.ts';
import type { TabBar } from '../../screens/kit/TabBar.ts';
import type { List } from '../../screens/lists/List.tsx';
import { ScrollViewItem } from '../../screens/lists/ScrollViewItem.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import type { CptRemains } from '../relics/CptRemains.ts';
import { groupHeroes, type HeroGroups } from './groups.ts';
import { refundShards } from './shardRefund.ts';

const { FuncId, ItemId, View } = GD;

const RELIC_PAGE = 1;
/** The boxes are made once the panel has popped up. */
const BOX_DELAY = 0.2;
/** The event tag of the lesson that points into the list; until it has run, the list stands still. */
export const FIRST_LESSON = 16;
/** The team poses in one line, at most this wide and this far apart. */
const LINE_UP = { width: 510, pitch: 138 };

/** The roster: all heroes in three groups, and the relics on a second page. */
export class ViewHeroList extends GameScreen {
  protected override readonly view = View.ViewHeroList;

  tabs!: TabBar;
  pages!: Node[];
  lineUp!: Node;
  heroList!: ScrollView;
  box!: Part<CptHeroBox>;
  /** These three hold one entry for each group. */
  grids!: Node[];
  counters!: Label[];
  emptyNotes!: Node[];
  relicList!: List<CptRemains>;

  /** The groups as they were when the screen opened. */
  heroArray: HeroGroups = [[], [], []];

  private readonly ownedBoxes: CptHeroBox[] = [];

  protected override get resBar(): readonly number[] {
    return [ItemId.Exp, ItemId.Coin, ItemId.Meat];
  }

  protected override start(): void {
    this.tabs.onSelect = (index) => this.onClickPage(index);
    this.heroArray = groupHeroes();
    this.showCounters();
    this.scheduleOnce(this.createBoxes, BOX_DELAY);
    this.refresh();
    // The relic's screen may change a relic, and whatever closes above the roster may change heroes.
    this.subscribe(GD.OnMessage.ChangeView, (top) => {
      if (top === this.view || top === View.ViewRemains) this.refresh();
    });
    GRecord.unlockFunc(FuncId.Shop, false, false);
    GRecord.unlockFunc(FuncId.DiscountGift, false, false);
    refundShards();
  }

  private showCounters(): void {
    const [team, standby, locked] = this.heroArray.map(({ length }) => length);
    const [members, owned] = [MainHeroManager.getSelectedHeroCount(), team + standby];
    const texts = [`${members}/${members}`, `${owned - members}/${owned}`, `${locked}/${owned + locked}`];
    for (const [group, text] of texts.entries()) {
      this.counters[group].text = text;
      this.emptyNotes[group].active = this.heroArray[group].length === 0;
    }
  }

  private createBoxes(): void {
    for (const [group, heroes] of this.heroArray.entries()) {
      for (const hero of heroes) {
        const box = createPart(this.box, this.grids[group]);
        box.initCptHeroBox(hero, GD.HeroBoxType.Level);
        box.onClickCb = () => this.onClickHero(hero);
        box.node.addComponent(ScrollViewItem).initScrollViewItem(this.heroList.node);
        if (GRecord.hasHero(hero.id)) this.ownedBoxes.push(box);
      }
    }
    this.refreshBoxes();
  }

  private refresh(): void {
    this.heroList.vertical = VeskScript.getEventTag(FIRST_LESSON) !== 0;
    this.tabs.setDot(RELIC_PAGE, EquipManager.checkRemainsRed());
    lineUp(this.lineUp, this.heroArray[0], LINE_UP);
    this.refreshBoxes();
    this.refreshRelics();
  }

  private refreshBoxes(): void {
    const newGear = GRecord.getEquipRedArray();
    for (const box of this.ownedBoxes) {
      box.refresh();
      box.red = box.data !== null && newGear[box.data.type].includes(true);
    }
  }

  private refreshRelics(): void {
    if (this.tabs.selected !== RELIC_PAGE) return;
    const relics = rowsOf('RemainsData').filter(({ channel }) => channel.includes(ChannelConfig.channel));
    this.relicList.show(relics, (card, relic) => card.initCptRemains(relic));
  }

  private onClickPage(page: number): void {
    for (const [index, node] of this.pages.entries()) node.active = index === page;
    this.refreshRelics();
  }

  private onClickHero(hero: HeroData): void {
    GViewTop.loadView(AD.CptName.ViewHeroInfo, null, (view) => {
      view.browseOrder = this.heroArray.flat();
      view.initViewHeroInfo(hero);
    });
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewHeroList: ViewHeroList;
  }
}
