import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { instantiate } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GViewTop } from '../GViewTop.ts';
import { Cost, FullScreen, Grid, Panel, Row, SafeArea } from '../kit/index.ts';
import { closeSample, SampleRoot } from '../SampleRoot.ts';
import { loadTooltip, type Samples } from '../samples.ts';
import { CptCost } from './CptCost.ts';
import { CptResBox } from './CptResBox.ts';

const { CptName } = AD;
const { ItemId } = GD;
const { Item, Hero, Equip, TreeEquip, RemainsEquip, TimeItem, Map: Burrow, ExWeapon } = GD.ResType;
const HERO = 200;

type Mark = 'selected' | 'mask' | 'complete' | 'first' | 'giftLock' | 'red' | 'equipped';

/** The rarest piece of a kind, as a gain of the player. */
function newPiece(type: typeof Equip | typeof TreeEquip | typeof RemainsEquip): ResInfo {
  const tables = { [Equip]: 'EquipData', [TreeEquip]: 'TreeEquipData', [RemainsEquip]: 'RemainsEquipData' } as const;
  const rows = rowsOf(tables[type]).sort((a, b) => b.rare - a.rare);
  return GRecord.addResEquip(type, rows[0].id, { save: false, toast: false })[0];
}

const firstOf = (table: 'MazeData' | 'ExclusiveWeaponData'): number => [...(DBManager.getDb(table)?.keys() ?? [])][0];

const item = (id: number, count: number): ResInfo => ({ type: Item, id, count });

/** What a tap on the box at a position tells. */
const bubble = (position: number) => () => {
  loadTooltip();
  showBoxes();
  const box = GViewTop.instance?.gameUI.getComponentsInChildren(CptResBox)[position];
  box?.scheduleOnce(() => box.showInfo(), 1);
};

/** Boxes with all their marks, a price, and the bars of the battle. */
function showBoxes(): void {
  const boxes: readonly (readonly [ResInfo, Mark?])[] = [
    [item(ItemId.Coin, 12_345)],
    [item(ItemId.Diamond, 1_234_567), 'selected'],
    [item(ItemId.Wood, 400), 'mask'],
    [item(ItemId.Meat, 90), 'complete'],
    [item(ItemId.Crystal, 60), 'first'],
    [{ type: Hero, id: HERO, count: 24 }, 'giftLock'],
    [{ type: TimeItem, id: 0, count: 600 }],
    [{ type: Burrow, id: firstOf('MazeData'), count: 2 }, 'red'],
    [{ type: ExWeapon, id: firstOf('ExclusiveWeaponData'), count: 5 }],
    [newPiece(Equip)],
    [newPiece(TreeEquip), 'equipped'],
    [newPiece(RemainsEquip)],
  ];
  const view = instantiate(
    <FullScreen tap={closeSample}>
      <SampleRoot />
      <SafeArea>
        <Panel title="title_get_res" position="middle">
          <Grid name="boxes" columns={4} gap={24} />
          <Cost />
          <Row name="bars" height={44} />
        </Panel>
      </SafeArea>
    </FullScreen>,
  );
  GViewTop.addGameUI(view, 'boxes');
  for (const [resource, mark] of boxes) {
    const box = VeskAssetManager.getAndCreateCpt(CptName.CptResBox, view.find('boxes'));
    if (!box) continue;
    box.initRes(resource);
    box.showLock();
    if (mark) box[mark] = true;
  }
  GRecord.addResItem(ItemId.Wood, 380, { save: false, toast: false });
  const price = [item(ItemId.Wood, 120), item(ItemId.Crystal, 15_000), { type: Hero, id: HERO, count: 5 }];
  const cost = view.getComponentInChildren(CptCost);
  if (cost) cost.cost = price;
  for (const id of [ItemId.Meat, ItemId.Wood, ItemId.Crystal]) {
    const bar = VeskAssetManager.getAndCreateCpt(CptName.CptResBar2, view.find('bars'));
    bar?.initCptResBar(id, true, false);
  }
}

export default {
  CptResBox: showBoxes,
  ViewItemInfo: bubble(0),
  'ViewItemInfo-right': bubble(7),
  'ViewItemInfo-hero': bubble(5),
} satisfies Samples;
