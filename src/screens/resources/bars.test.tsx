import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { stub } from '../../base/testStubs.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { instantiate, Label, type Node, Sprite } from '../../engine/index.ts';
import { tap } from '../../engine/input/testInput.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../GViewTop.ts';
import { Cost } from '../kit/index.ts';
import { type ScreenGame, startScreens, testAssets } from '../testKit.ts';
import { CptCost } from './CptCost.ts';
import CptResBarPrefab from './CptResBar.prefab.tsx';
import { CptResBar } from './CptResBar.ts';
import CptResBar2 from './CptResBar2.prefab.tsx';
import CptResPathPrefab from './CptResPath.prefab.tsx';
import { CptResPath } from './CptResPath.ts';

const { OnMessage, View } = GD;
const { Coin, Wood } = GD.ItemId;
const HERO = 10;
const BOARD = 3;

let game: ScreenGame;

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  game = await startScreens(createTestPlatform({ assets: testAssets() }), {
    CurrencyData: [
      { id: Coin, icon: 'coin' },
      { id: Wood, icon: 'wood', max: 200 },
    ],
    HeroData: [{ id: HERO }],
    ExclusiveWeaponData: [{ id: HERO }],
    ResPathDetailData: [
      { id: 0, name: 'Foes', desc: 'Beat them.', jumpTo: -1 },
      { id: 1, name: 'Packs', jumpTo: GD.ResPath.Shop0, xjps: true },
      { id: 2, desc: 'Done tasks', jumpTo: GD.ResPath.Task },
      { id: 3, jumpTo: GD.ResPath.Pub },
    ],
    JumpFunc: [{ id: -1 }, { id: GD.ResPath.Shop0 }, { id: GD.ResPath.Task, iaId: BOARD, level: 50 }],
    InteractData: [{ id: BOARD, name: 'Task Board', iaId: 0, level: 60, taskId: 4 }],
  });
});

describe('a bar', () => {
  const newBar = async (item: number, isOnTop: boolean): Promise<CptResBar> => {
    const node = instantiate(isOnTop ? CptResBarPrefab : CptResBar2);
    node.setPosition(300, 1000);
    GViewTop.addGameUI(node);
    const bar = node.getComponent(CptResBar) as CptResBar;
    bar.initCptResBar(item, true, isOnTop);
    GConfig.sceneOnStart(View.SceneStage, [Coin]);
    await game.play();
    return bar;
  };

  it('on top shows while it is wanted, and gains only after they were revealed', async () => {
    GRecord.addResItem(Coin, 10, { save: false, toast: false });
    const bar = await newBar(Coin, true);
    expect(bar.count).toBe(10);
    GRecord.addResItem(Coin, 100, { save: false, toast: false });
    GConfig.viewOnStart('reveal', View.ViewGetRes);
    await game.play(30);
    expect(bar.count).toBe(10);
    GConfig.viewOnClose('reveal');
    await game.play(31);
    expect(bar.count).toBeGreaterThan(50);
    expect(bar.count).toBeLessThan(70);
    await game.play(31);
    expect(bar.count).toBe(110);

    GConfig.emitEvent(OnMessage.ShowResBar, [Wood]);
    expect(bar.node.active).toBe(false);
    GRecord.addResItem(Coin, 5, { save: false });
    GConfig.emitEvent(OnMessage.ShowResBar, [Wood, Coin]);
    await game.play(62);
    expect([bar.node.active, bar.count]).toEqual([true, 115]);
  });

  it('on top counts what is harvested behind the open screen', async () => {
    const bar = await newBar(Wood, true);
    GConfig.emitEvent(OnMessage.ShowResBar, [Wood]);
    await game.play();
    GRecord.addResItem(Wood, 8, { save: false, toast: false });
    GConfig.emitEvent(OnMessage.AddLeftItemAnim, Wood);
    await game.play(31);
    // The reward of a task flies to both bars.
    GRecord.addResItem(Wood, 2, { save: false, toast: false });
    GConfig.emitEvent(OnMessage.AddLeftItemAnim, Wood);
    GConfig.emitEvent(OnMessage.AddTopItemAnim, Wood, 2, { x: 10, y: 10 });
    expect(bar.count).toBe(4);
    await game.play(62);
    expect(bar.count).toBe(10);
  });

  it('on the left shows the used capacity, follows what lands, and the record in the end', async () => {
    GRecord.addResItem(Wood, 50, { save: false, toast: false });
    const bar = await newBar(Wood, false);
    const filled = () => bar.node.find('fill')?.getComponent(Sprite)?.fillRange;
    expect([bar.count, filled()]).toEqual([50, 0.25]);
    GRecord.addResItem(Wood, 8, { save: false, toast: false });
    GConfig.emitEvent(OnMessage.ChangeItem, Wood, 5);
    GConfig.emitEvent(OnMessage.ChangeItem, Coin, 5);
    expect(bar.count).toBe(55);
    GConfig.emitEvent(OnMessage.AddLeftItemAnim, Wood);
    await game.play(9);
    expect(bar.m_lbCount.node.scale).toBeCloseTo(1.5);
    await game.play(60);
    expect([bar.count, bar.m_lbCount.node.scale]).toEqual([58, 1]);
    // The rest lands after the bar has caught up with the record.
    GConfig.emitEvent(OnMessage.ChangeItem, Wood, 3);
    expect(bar.count).toBe(58);

    expect(CptResBar.getLeftPos(Wood)).toEqual({ x: 300, y: 1000 });
    bar.node.destroy();
    expect(CptResBar.getLeftPos(Wood)).toEqual({ x: 0, y: 0 });
    expect(CptResBar.getLeftPos(Coin)).toEqual({ x: 0, y: 0 });
  });

  it('draws at most ten icons to itself', async () => {
    await newBar(Coin, true);
    GConfig.emitEvent(OnMessage.AddTopItemAnim, Coin, 25, { x: 10, y: 10 });
    GConfig.emitEvent(OnMessage.AddTopItemAnim, Wood, 25, { x: 10, y: 10 });
    await game.play(0.75 * 60);
    expect(game.root.child('top_effect')?.children).toHaveLength(10);
  });
});

describe('a price', () => {
  const price: readonly ResInfo[] = [
    { type: GD.ResType.Item, id: Coin, count: 12_000 },
    { type: GD.ResType.Hero, id: HERO, count: 3 },
    { type: GD.ResType.ExWeapon, id: HERO, count: 2 },
  ];
  let node: Node;
  let cost: CptCost;
  const shown = () =>
    node.children
      .filter(({ active }) => active)
      .map((cell) => cell.getComponentInChildren(Label))
      .map((label) => `${label?.text} ${label?.color === GD.Color.RedChar ? 'red' : 'white'}`);

  beforeEach(() => {
    node = instantiate(<Cost />);
    GViewTop.addGameUI(node);
    cost = node.getComponent(CptCost) as CptCost;
  });

  it('has a cell for each entry, red where the player cannot pay', () => {
    GRecord.addHeroExp(HERO, 3, { save: false, toast: false });
    cost.cost = price;
    expect(shown()).toEqual(['12,000 red', '3 white', '2 red']);
    GRecord.addResExWeapon(HERO, 2, { save: false, toast: false });
    cost.cost = [price[2], price[0]];
    expect(shown()).toEqual(['2 white', '12,000 red']);
    cost.cost = [];
    expect([shown(), node.children.length]).toEqual([[], 3]);
  });

  it('follows what the player has, also when it was hidden', () => {
    cost.cost = price;
    GRecord.addResItem(Coin, 12_000, { save: false });
    expect(shown()[0]).toBe('12,000 white');
    node.active = false;
    GRecord.reduceResItem(Coin, 1, false);
    node.active = true;
    expect(shown()[0]).toBe('12,000 red');
  });

  it.each([
    [OnMessage.AddLeftItemAnim, []],
    [OnMessage.ChangeItem, [12_000]],
  ] as const)('turns white with a drop or a harvest, which is credited silently (%s)', (event, values) => {
    cost.cost = price;
    GRecord.addResItem(Coin, 12_000, { save: false, toast: false, capped: false });
    GConfig.emitEvent(event, Coin, ...values);
    expect(shown()[0]).toBe('12,000 white');
  });
});

describe('a source', () => {
  const show = (id: number): CptResPath => {
    const node = instantiate(CptResPathPrefab);
    node.setPosition(360, 640);
    GViewTop.addGameUI(node);
    const source = node.getComponent(CptResPath) as CptResPath;
    source.initCptResPath(id);
    return source;
  };

  it.each([
    ['without a way has no button', 0, false, 'Foes', false],
    ['that costs money has one', 1, false, 'Packs', true],
    ['that costs money is hidden where that must not be shown', 1, true, null, false],
    ['whose way is unknown is hidden', 3, false, null, false],
    ['that is unknown is hidden', 99, false, null, false],
  ])('%s', (_, id, hidePayInfo, name, hasButton) => {
    stub(ChannelConfig, { hidePayInfo });
    const { node, lbPathName, ndBtn } = show(id);
    expect(node.isValid ? [lbPathName.text, ndBtn.active] : [null, false]).toEqual([name, hasButton]);
  });

  it('that is locked says what it takes in place of a button', () => {
    const look = () => {
      const { lbPathDesc, ndBtn, lock } = show(2);
      return [lbPathDesc.text, ndBtn.active, lock.active];
    };
    expect(look()).toEqual(['lb_require_lv 60', false, true]);
    GRecord.setUserLv(60, false);
    expect(look()).toEqual(['lb_ia_tasks 4', false, true]);
    GRecord.setMainTask(4, 0);
    expect(look()).toEqual(['Task Board', false, true]);
    GRecord.setIaOpen(BOARD, 1);
    expect(look()).toEqual(['Done tasks', true, false]);
  });

  it('takes the player there in place of all screens', async () => {
    const load = vi.spyOn(GViewTop, 'loadView');
    tap(show(1).ndBtn);
    await game.play();
    expect([game.views, load.mock.calls.map(([view]) => view)]).toEqual([[], ['ViewShop']]);
  });
});
