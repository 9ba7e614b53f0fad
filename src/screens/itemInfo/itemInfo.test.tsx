import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { engine, instantiate, type Node } from '../../engine/index.ts';
import { tap } from '../../engine/input/testInput.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../GViewTop.ts';
import CptResBoxPrefab from '../resources/CptResBox.prefab.tsx';
import { CptResBox } from '../resources/CptResBox.ts';
import CptResPath from '../resources/CptResPath.prefab.tsx';
import { type ScreenGame, startScreens, testAssets, testPrefabs } from '../testKit.ts';
import ViewItemInfoPrefab from './ViewItemInfo.prefab.tsx';
import type { ViewItemInfo } from './ViewItemInfo.ts';
import ViewItemSupplyPrefab from './ViewItemSupply.prefab.tsx';
import type { ViewItemSupply } from './ViewItemSupply.ts';
import ViewResSupplyPrefab from './ViewResSupply.prefab.tsx';
import type { ViewResSupply } from './ViewResSupply.ts';

const { Item, Hero, Map: Burrow } = GD.ResType;
const { Coin, Diamond, Wood } = GD.ItemId;
const [PLAIN, RAINBOW] = [10, 20];

let game: ScreenGame;

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  const screens = [ViewItemInfoPrefab, ViewItemSupplyPrefab, ViewResSupplyPrefab, CptResBoxPrefab, CptResPath];
  game = await startScreens(createTestPlatform({ assets: testAssets(testPrefabs(...screens)) }), {
    CurrencyData: [
      { id: Coin, name: 'Coin', desc: 'Round.', rate: 0 },
      { id: Diamond, rate: 0 },
      { id: Wood, name: 'Wood', desc: 'Burns.', rate: 3, max: 5 },
    ],
    HeroData: [
      { id: PLAIN, name: 'Pip', rare: GD.Rare.Red },
      { id: RAINBOW, name: 'Dawn', rare: GD.Rare.Rainbow },
    ],
    ResPathData: [
      { id: 0, resType: Item, resId: [Wood, Diamond], path: [0] },
      { id: 1, resType: Item, resId: [Wood], path: [0, 1] },
      { id: 2, resType: Hero, resId: [0], path: [0] },
      { id: 3, resType: Hero, resId: [1], path: [1] },
      { id: 4, resType: Burrow, resId: [], path: [0] },
    ],
    ResPathDetailData: [{ id: 0 }, { id: 1 }],
    JumpFunc: [{ id: -1 }],
  });
});

describe('the bubble', () => {
  let info: ViewItemInfo;

  beforeEach(async () => {
    GViewTop.loadView('ViewItemInfo', GViewTop.instance?.topGameUI, (view) => {
      info = view;
    });
    await game.play(3);
  });

  const boxAt = (x: number, y: number): Node => {
    const node = instantiate(CptResBoxPrefab);
    GViewTop.addGameUI(node);
    node.setPosition(x, y);
    node.getComponent(CptResBox)?.initResByParam(Item, Coin, 1);
    return node;
  };

  it.each([
    ['in the middle', 360, 640, 1],
    ['at the upper edge', 360, 1150, -1],
    ['at the left edge', 70, 640, 1],
    ['at the upper right corner', 660, 1200, -1],
  ])('stands at a thing %s and stays on the screen', async (_, x, y, side) => {
    tap(boxAt(x, y));
    await game.play();
    const { m_ndPanel: panel, m_ndContent: content, m_ndArrow: arrow } = info;
    expect([panel.active, info.m_rtName.text, info.m_rtDesc.text]).toEqual([true, 'Coin', 'Round.']);
    expect(panel.position).toEqual({ x, y: y + side * 60 });
    expect(Math.sign(arrow.y)).toBe(side);
    const corner = content.toWorld(content.rect.x, content.rect.y);
    expect(corner.x).toBeGreaterThanOrEqual(16);
    expect(corner.x + content.width).toBeLessThanOrEqual(720 - 16);
    if (side > 0) expect(corner.y).toBeGreaterThan(y + 60);
    else expect(corner.y + content.height).toBeLessThan(y - 60);
  });

  it('goes with the next touch, which still does what it is meant for', async () => {
    const [box, other] = [boxAt(200, 640), boxAt(500, 640)];
    tap(box);
    tap(other);
    expect([info.m_ndPanel.active, info.m_ndPanel.x]).toEqual([true, 500]);
    engine.visibleSize = { width: 720, height: 1400 };
    expect(info.m_ndPanel.active).toBe(false);
    engine.visibleSize = { width: 720, height: 1280 };
    tap(other);
    const wall = GViewTop.instance?.m_ndBlock as Node;
    tap(wall);
    expect(info.m_ndPanel.active).toBe(false);
    expect(info.m_pgEffect.node.position).toEqual({ x: 360, y: 640 });
    info.node.destroy();
    await game.play();
    tap(box); // nobody hears it any more
    expect(info.m_pgEffect.node.position).toEqual({ x: 360, y: 640 });
  });
});

describe('where to find more', () => {
  const open = async (type: GD.ResType, id: number): Promise<ViewResSupply> => {
    let view!: ViewResSupply;
    GViewTop.loadView('ViewResSupply', null, (opened) => {
      view = opened;
      view.initViewResSupply(type, id);
    });
    await game.play(3);
    return view;
  };

  it.each([
    ['the last row with the item', Item, Wood, 1, 'Wood'],
    ['heroes', Hero, PLAIN, 2, 'lb_hero_part Pip'],
    ['rainbow heroes', Hero, RAINBOW, 3, 'lb_hero_part Dawn'],
    ['any other kind', Burrow, 7, 4, ''],
  ])('is told by the row of %s', async (_, type, id, row, name) => {
    const { dbPath, lbName, ndPath } = await open(type, id);
    expect([dbPath?.id, lbName.text, ndPath.children.length]).toEqual([row, name, dbPath?.path.length]);
  });

  it('closes with a tap anywhere, and at once when nobody knows', async () => {
    const view = await open(Item, Wood);
    await game.play(20);
    tap(view.rtDesc.node);
    await game.play();
    expect(game.views).toEqual([]);
    await open(Item, Coin);
    expect([game.views, game.isBlocked]).toEqual([[], false]);
  });
});

describe('a trade for diamonds', () => {
  const open = async (item: number, count: number) => {
    let view!: ViewItemSupply;
    GViewTop.loadView('ViewItemSupply', null, (opened) => {
      view = opened;
      view.initViewItemSupply(item, count);
    });
    await game.play(3);
    return view;
  };
  const owned = () => [GRecord.getResItemCount(Diamond), GRecord.getResItemCount(Wood)];

  it('costs whole diamonds, gives all of it also when there is no room, and happens once', async () => {
    GRecord.addResItem(Diamond, 2, { save: false, toast: false });
    const view = await open(Wood, 7);
    expect(GConfig.curViewTrack).toMatchObject({ view: GD.View.ViewItemSupply, resBar: [Wood, Diamond] });
    view.onClickBuy();
    expect([owned(), game.views]).toEqual([[2, 0], ['ViewItemSupply']]);
    GRecord.addResItem(Diamond, 8, { save: false, toast: false });
    const buy = view.node.find('btn_buy') as Node;
    tap(buy);
    tap(buy);
    await game.play();
    expect([owned(), game.views]).toEqual([[7, 7], []]);
  });

  it.each([
    ['that is not sold', Coin],
    ['that does not exist', 99],
  ])('for an item %s closes at once', async (_, item) => {
    await open(item, 7);
    expect([game.views, GConfig.curView]).toEqual([[], GD.View.ViewNull]);
  });
});
