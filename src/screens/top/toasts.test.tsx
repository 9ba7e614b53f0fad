import { beforeEach, expect, it, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { engine, instantiate, type Node, RichText } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GameScreen } from '../GameScreen.ts';
import { GViewTop } from '../GViewTop.ts';
import { ScreenGame, startScreens, testAssets } from '../testKit.ts';

let game: ScreenGame;
const start = async (prefabs?: Parameters<typeof testAssets>[0]) => {
  game = await startScreens(createTestPlatform({ assets: testAssets(prefabs) }), {
    CurrencyData: [{ id: 10, name: 'Berries', icon: 'berries', rare: GD.Rare.Purple }],
    ExclusiveWeaponData: [{ id: 4, name: 'Ladle', icon: 'ladle', rare: GD.Rare.White }],
  });
};

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  await start();
});

it('toasts begin one in a frame, in their order, and stay as long as they should', async () => {
  GViewTop.showToast('one');
  GViewTop.showToast('for developers', GD.ToastTime.Short, true);
  GConfig.emitEvent(GD.OnMessage.ShowToast, 'two');
  GViewTop.showToast('three', GD.ToastTime.MoreLong);
  const seen = [];
  for (let frame = 0; frame < 3; frame++) {
    await game.play();
    seen.push(game.toasts.length);
  }
  expect(seen).toEqual([1, 2, 3]);
  expect(game.toasts).toEqual(['one', 'two', 'three']);
  await game.play(1.8 * 60);
  expect(game.toasts).toEqual(['three']);
  await game.play(4 * 60);
  expect(game.toasts).toEqual([]);
});

it('a toast that does not load shows in that of the first scenes, and the next ones follow', async () => {
  await start({
    'game/prefab/ui/CptToast': async () => {
      throw new Error('gone');
    },
  });
  GViewTop.showToast('one');
  GViewTop.showToast('two');
  await game.play(6);
  expect(game.toasts).toEqual(['one', 'two']);
});

it('texts show before the bundle of the game is there', async () => {
  const platform = createTestPlatform({ assets: testAssets() });
  game = new ScreenGame(platform);
  await game.openBundle('load');
  GViewTop.showToast('early');
  await game.play(3);
  expect(game.toasts).toEqual(['early']);
});

it('gains are shown by name and number, but not while the game loads', async () => {
  const layer = game.root.find('ly_get_res_toast') as Node;
  GConfig.emitEvent(GD.OnMessage.ShowGetResToast, GD.ResType.Item, 10, 3);
  GConfig.emitEvent(GD.OnMessage.ShowGetResToast, GD.ResType.ExWeapon, 4, 1);
  expect(layer.getComponentsInChildren(RichText).map(({ text }) => text)).toEqual([
    '<color=#e373e7>Berries</c><color=#2dcc94>+3</c>',
    '<color=#ffffff>Ladle</c><color=#2dcc94>+1</c>',
  ]);
  await game.play(2 * 60);
  GConfig.sceneOnStart(GD.View.SceneLoading, []);
  GConfig.emitEvent(GD.OnMessage.AddTopItemAnim, 10, 3, { x: 0, y: 0 });
  expect(layer.children).toHaveLength(0);
});

it('icons fly one after the other and tell how many have arrived', async () => {
  const arrived: number[] = [];
  GViewTop.playDropAnimByIcon('coin', 10, { x: 0, y: 0 }, { x: 700, y: 1200 }, (share) => arrived.push(share));
  GViewTop.playDropAnimByIcon('coin', 0, undefined, undefined, () => arrived.push(-1));
  await game.play(0.7 * 60);
  const icons = game.root.child('top_effect')?.children ?? [];
  expect(icons).toHaveLength(9);
  await game.play(60);
  expect(arrived).toEqual([0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1]);
  expect(icons).toHaveLength(0);
  expect(engine.scene.isValid).toBe(true);
});

it.each([
  { place: 'where a toast appears', offset: 20 },
  { place: 'higher up, which several toasts reach', offset: 230 },
  { place: 'near the top of the screen', offset: 340 },
])('toasts stay on the screen, and off a title $place', async ({ offset }) => {
  await game.play(); // puts the layers in their places
  const column = game.root.find('nd_toast') as Node;
  const home = column.worldPosition.y;
  const title = <node name="title" x={360} y={home + offset} width={200} height={80} />;
  GViewTop.instance!.gameUI.addChild(instantiate(<node>{title}</node>));
  for (let toasts = 1; toasts <= 5; toasts++) {
    GViewTop.showToast(`${toasts}`);
    await game.play(15); // until it has unfolded
    const bottom = column.worldPosition.y;
    const top = bottom + column.height;
    expect(top, `${toasts} toasts`).toBeLessThan(engine.visibleSize.height);
    expect(bottom > home + offset + 40 || top < home + offset - 40, `${toasts} toasts`).toBe(true);
  }
});

it('gains are hidden only while a result that lists them is in front', async () => {
  class Result extends GameScreen {
    override get listsGains(): boolean {
      return true;
    }
  }
  const gains = game.root.find('ly_get_res_toast') as Node;
  const seen: number[] = [];
  for (const screen of [<node />, <node children={<Result />} />, <node />]) {
    GViewTop.instance!.gameUI.addChild(instantiate(screen));
    await game.play(2);
    seen.push(gains.opacity);
  }
  expect(seen).toEqual([255, 0, 255]);
});
