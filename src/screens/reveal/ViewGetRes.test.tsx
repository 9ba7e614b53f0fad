import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, type Node } from '../../engine/index.ts';
import { tap } from '../../engine/input/testInput.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../GViewTop.ts';
import CptResBox from '../resources/CptResBox.prefab.tsx';
import { screenFlags } from '../screenFlags.ts';
import { type ScreenGame, startScreens, testAssets, testView } from '../testKit.ts';
import ViewGetResPrefab from './ViewGetRes.prefab.tsx';
import type { ViewGetRes } from './ViewGetRes.ts';

const { Item, Hero } = GD.ResType;
const [KNOWN, NEW] = [10, 20];
const GIFT = 210;

const newHero = testView('ViewGetNewHero', () => (
  <node>
    <ViewGetNewHero />
  </node>
));
const introduced: number[] = [];

class ViewGetNewHero extends Component {
  initViewGetNewHero({ id }: { id: number }): void {
    introduced.push(id);
  }
}

let game: ScreenGame;
let view: ViewGetRes;

beforeEach(async () => {
  introduced.length = 0;
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  const prefabs = Object.fromEntries(
    [ViewGetResPrefab, CptResBox].map((prefab) => [`${prefab.bundle}/${prefab.path}`, async () => prefab]),
  );
  game = await startScreens(createTestPlatform({ assets: testAssets({ ...prefabs, ...newHero }) }), {
    CurrencyData: [{ id: 1 }, { id: 2 }, { id: GIFT, gift: [{ type: Hero, id: NEW, count: 1 }] }],
    HeroData: [{ id: KNOWN }, { id: NEW }],
  });
});

async function reveal(gains: readonly ResInfo[]): Promise<void> {
  GViewTop.loadView('ViewGetRes', null, (opened) => {
    view = opened;
    view.initViewGetRes(gains);
  });
  await game.play(3);
}

const items = (count: number): ResInfo[] => Array.from({ length: count }, () => ({ type: Item, id: 1, count: 5 }));
const boxes = () => view.m_lyContent.node.children;

it.each([
  [0, 'horizontal', []],
  [4, 'horizontal', [-60]],
  [5, 'grid', [-60, -218]],
])('%i gains stand in a %s layout, come one in a frame, and hold the input until then', async (count, type, rows) => {
  const gains = items(count);
  await reveal(gains);
  expect([boxes().length, view.m_lyContent.type, game.isBlocked]).toEqual([0, type, true]);
  await game.play(17);
  for (let shown = 1; shown <= count; shown++) {
    expect([boxes().length, view.ndContinue.active, game.isBlocked]).toEqual([shown, false, true]);
    await game.play();
  }
  expect([view.ndContinue.active, view.ndMcBox.active, game.isBlocked]).toEqual([true, false, false]);
  expect([...new Set(boxes().map(({ y }) => y))]).toEqual(rows);
  expect(gains).toHaveLength(count);
});

it('gives the input back when it is destroyed in the middle', async () => {
  await reveal(items(40));
  await game.play(30);
  expect(game.isBlocked).toBe(true);
  GViewTop.removeAllGameUI();
  await game.play();
  expect([game.views, game.isBlocked]).toEqual([[], false]);
});

describe('a tap', () => {
  const gains: ResInfo[] = [
    { type: Item, id: 2, count: 7 },
    { type: Hero, id: KNOWN, count: 3 },
    { type: Hero, id: NEW, count: 4 },
    { type: GD.ResType.Map, id: 1, count: 1 },
    { type: Item, id: GIFT, count: 1 },
  ];
  const openAll = async () => {
    GRecord.addHeroExp(KNOWN, 1, { save: false, toast: false });
    for (const { type, id, count } of gains)
      if (type === Hero) GRecord.addHeroExp(id, count, { save: false, toast: false });
    await reveal(gains);
    await game.play(40);
    expect(view.ndMcBox.active).toBe(true);
  };
  /** The items that fly to their bars, how many and from where. */
  const flights = () => game.record.take(GD.OnMessage.AddTopItemAnim);

  it.each<[string, () => Node]>([
    ['between the boxes', () => view.node],
    ['on the title', () => view.m_lbTitle.node],
  ])('%s sends the items to their bars and introduces who is new', async (_, place) => {
    await openAll();
    const [first, , , , last] = boxes().map(({ worldPosition }) => worldPosition);
    tap(place());
    expect(flights()).toEqual([
      [2, 7, first],
      [GIFT, 1, last],
    ]);
    await game.play(3);
    expect([game.views, introduced]).toEqual([['ViewGetNewHero'], [NEW]]);
  });

  it('does neither after the workshop has opened its chests by itself', async () => {
    await openAll();
    screenFlags.isAutoGathering = true;
    view.onClickClose();
    expect([flights(), screenFlags.isAutoGathering]).toEqual([[], false]);
  });
});
