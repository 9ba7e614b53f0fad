import { beforeEach, describe, expect, it, vi } from 'vitest';
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { GD } from '../../base/define/GD.ts';
import {
  AssetType,
  assets,
  at,
  Button,
  Component,
  engine,
  handler,
  instantiate,
  Layout,
  Mask,
  type Node,
  Prefab,
  ScrollView,
  TouchPhase,
} from '../../engine/index.ts';
import { tap } from '../../engine/input/testInput.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GViewTop } from '../GViewTop.ts';
import { ports } from '../ports.ts';
import { type ScreenGame, startScreens, testAssets } from '../testKit.ts';
import CptFinger from './CptFinger.prefab.tsx';
import ViewDialogPrefab from './ViewDialog.prefab.tsx';
import { ViewDialog } from './ViewDialog.ts';
import ViewTouchAreaPrefab from './ViewTouchArea.prefab.tsx';
import { ViewTouchArea } from './ViewTouchArea.ts';
import ViewTouchArrowPrefab from './ViewTouchArrow.prefab.tsx';
import { ViewTouchArrow } from './ViewTouchArrow.ts';

const [PIP, TILLY, STRANGER, BOSS] = [10, 70, 5, -1];

let game: ScreenGame;
let pressed: string[];
const endSuspend = vi.fn();

class Town extends Component {
  press(button: Button): void {
    pressed.push(button.node.name);
  }
}

const model = (name: string) => new Prefab('game', `prefab/game/hero/module/${name}`, () => <node />);

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  pressed = [];
  endSuspend.mockClear();
  const prefabs = [
    ViewDialogPrefab,
    ViewTouchAreaPrefab,
    ViewTouchArrowPrefab,
    CptFinger,
    model('pip'),
    model('tilly'),
  ];
  const source = testAssets(Object.fromEntries(prefabs.map((one) => [`game/${one.path}`, async () => one])));
  game = await startScreens(createTestPlatform({ assets: source }), {
    HeroData: [
      { id: PIP, name: 'Pip', model: 'pip', rare: GD.Rare.White },
      { id: TILLY, name: 'Tilly', model: 'tilly', rare: GD.Rare.Red },
    ],
  });
  await assets.bundle('game')?.loadDir('prefab/game/hero/', AssetType.Prefab);
  ports.VeskScript.endSuspend = endSuspend;
});

/** What event scripts show now. */
const shown = (): Node[] => [...(GViewTop.instance?.scriptUI.children ?? [])];

/** A town with buttons, 100 wide, at these places. */
const build = (places: Readonly<Record<string, [x: number, y: number]>>): Node =>
  engine.scene.addChild(
    instantiate(
      <node name="town">
        <Town />
        {Object.entries(places).map(([name, [x, y]]) => (
          <node name={name} x={x} y={y} width={100} height={80}>
            <Button handlers={[handler(Town, 'press')]} />
          </node>
        ))}
      </node>,
    ),
    0,
  );

describe('a dialog', () => {
  const say = async (text: string, waits: boolean, speaker = PIP) => {
    ViewDialog.showDialog(text, 0, -300, waits, speaker);
    await game.play(3);
    return shown()[0].getComponent(ViewDialog) as ViewDialog;
  };

  it('lets the event go on at the first tap, not at once and only once, also while input is held', async () => {
    GViewTop.holdInput();
    const { node } = await say('first', true);
    const tapAfter = async (frames: number) => {
      await game.play(frames);
      tap(node);
      return endSuspend.mock.calls;
    };
    expect(await tapAfter(10)).toEqual([]);
    expect(await tapAfter(10)).toEqual([['ViewDialog']]);
    expect(await tapAfter(30)).toHaveLength(1);
    await say('second', true);
    expect(await tapAfter(10)).toHaveLength(1);
    expect(await tapAfter(10)).toHaveLength(2);
    expect(shown()).toEqual([node]);
  });

  it('that does not load keeps no event waiting', async () => {
    game = await startScreens(createTestPlatform({ assets: testAssets() }));
    ports.VeskScript.endSuspend = endSuspend;
    ViewDialog.showDialog('first', 0, 0, true, PIP);
    await game.play(3);
    expect([endSuspend.mock.calls, game.isBlocked]).toEqual([[['ViewDialog']], false]);
  });

  it('for which nobody waits leaves the game to the player', async () => {
    const town = build({ shop: [360, 640] });
    await say('first', true);
    const { m_ndPanel } = await say('second', false);
    await game.play(30);
    tap(town.children[0]);
    expect([pressed, endSuspend.mock.calls, m_ndPanel.active]).toEqual([['shop'], [], true]);
    GViewTop.instance?.gameUI.addChild(instantiate(<node name="screen" />));
    await game.play(1);
    expect(m_ndPanel.active).toBe(false);
  });

  it('shows who speaks', async () => {
    const look = ({ m_ndHead, m_ndMod, m_lbName }: ViewDialog) => [
      ...[m_lbName.text, m_lbName.color, m_ndHead.active],
      m_ndMod.active && m_ndMod.children.map(({ name }) => name),
    ];
    const { White, Orange, Red } = GD.Rare;
    const { RARE_COLORS } = GD;
    expect(look(await say('a', true, PIP))).toEqual(['Pip', RARE_COLORS[White], false, ['pip']]);
    expect(look(await say('b', true, BOSS))).toEqual(['boss_name_0', RARE_COLORS[Orange], true, false]);
    expect(look(await say('c', true, PIP))).toEqual(['Pip', RARE_COLORS[White], false, ['pip']]);
    expect(look(await say('d', true, TILLY))).toEqual(['Tilly', RARE_COLORS[Red], false, ['tilly']]);
    expect(look(await say('e', true, STRANGER))).toEqual(['Tilly', RARE_COLORS[Red], false, []]);
  });

  it('opens once, with the last of the lines that came at once', async () => {
    ViewDialog.showDialog('first', 0, 0, true, PIP);
    const view = await say('second', true);
    await game.play();
    expect([shown().length, view.m_rtContent.text]).toEqual([1, 'second']);
  });
});

describe('a touch area', () => {
  const point = async (name: string, frames = 20) => {
    ViewTouchArea.showTouch(`town/${name}`);
    await game.play(frames);
  };

  it('lets the player touch nothing but its node, wherever that goes', async () => {
    const town = build({ shop: [200, 300], pub: [500, 900] });
    const tapAll = () => {
      pressed = [];
      for (const button of town.children) tap(button);
      return pressed;
    };
    await point('shop', 5);
    expect(tapAll()).toEqual([]);
    await game.play(15);
    expect(tapAll()).toEqual(['shop']);
    town.x = 50;
    await game.play();
    expect(tapAll()).toEqual(['shop']);
    const [view] = shown();
    await point('pub');
    expect(tapAll()).toEqual(['pub']);
    expect(shown()).toEqual([view]);
    expect(view.getComponent(ViewTouchArea)?.m_ndTouchArea.position).toEqual({ x: 550, y: 900 });
  });

  it.each([
    { list: 'a resting', vertical: true, start: 0, row: 9, rests: true },
    { list: 'an upright', vertical: true, start: 0, row: 9 },
    { list: 'an upright', vertical: true, start: 700, row: 0 },
    { list: 'a level', vertical: false, start: 0, row: 9 },
    { list: 'a level', vertical: false, start: 700, row: 0 },
  ])('scrolls $list list from $start until row $row can be touched', async ({ vertical, start, row, rests }) => {
    const [across, down] = vertical ? [0, 1] : [1, 0];
    const town = engine.scene.addChild(
      instantiate(
        <node name="town" x={360} y={640} width={300} height={300}>
          <Town />
          <Mask />
          <ScrollView content={at('rows')} vertical={vertical} horizontal={!vertical} />
          <node
            name="rows"
            x={-150}
            y={150}
            anchorX={0}
            anchorY={1}
            width={300 + 700 * across}
            height={300 + 700 * down}
          >
            {Array.from({ length: 10 }, (_, index) => (
              <node
                name={`row${index}`}
                x={50 + 100 * index * across}
                y={-50 - 100 * index * down}
                width={100}
                height={100}
              >
                <Button handlers={[handler(Town, 'press')]} />
              </node>
            ))}
          </node>
        </node>,
      ),
      0,
    );
    const scroll = town.getComponent(ScrollView)!;
    scroll.scrollToOffset({ x: start * across, y: start * down });
    if (rests) scroll.vertical = false;
    await point(`row${row}`, 60);
    tap(town.find(`row${row}`)!);
    expect(pressed).toEqual([`row${row}`]);
  });

  it('scrolls also a list that is filled in the frame in which it finds its node', async () => {
    // It searches in every twelfth frame.
    for (let frames = 1; frames <= 12; frames++) {
      await point('row9', frames);
      const town = engine.scene.addChild(
        instantiate(
          <node name="town" x={360} y={640} width={100} height={300}>
            <Town />
            <Mask />
            <ScrollView content={at('rows')} />
            <node name="rows" y={150} anchorY={1} width={100}>
              <Layout type="vertical" fit />
              {Array.from({ length: 10 }, (_, index) => (
                <node name={`row${index}`} width={100} height={100}>
                  <Button handlers={[handler(Town, 'press')]} />
                </node>
              ))}
            </node>
          </node>,
        ),
        0,
      );
      await game.play(20);
      tap(town.find('row9')!);
      expect(pressed).toHaveLength(frames);
      shown()[0].destroy();
      town.destroy();
    }
  });

  it.each([
    ['a screen', () => GViewTop.instance!.gameUI],
    ['the notice board', () => GViewTop.instance!.gonggaoUI],
    ['a line of another lesson', () => GViewTop.instance!.scriptUI],
  ])('steps aside for %s that covers its node, and comes back after it', async (_, layer) => {
    const town = build({ shop: [200, 300], pub: [500, 900] });
    await point('shop', 20);
    const screen = layer().addChild(instantiate(<node width={4000} height={4000} />), 0);
    screen.on(TouchPhase.End, () => screen.destroy());
    await game.play(2);
    tap(town.child('pub')!);
    await game.play(2);
    for (const button of town.children) tap(button);
    expect([screen.isValid, pressed]).toEqual([false, ['shop']]);
  });

  it('waits for its node for a second, also when that has gone again', async () => {
    await point('shop', 33);
    const town = build({ shop: [200, 300] });
    await game.play(8);
    const mask = shown()[0].getComponent(ViewTouchArea)?.m_ndMask;
    expect(mask?.width).toBe(100);
    town.destroy();
    await game.play(30);
    expect(mask?.width).toBe(0);
    expect(shown()).toHaveLength(1);
    await game.play(35);
    expect(shown()).toEqual([]);
    expect(console.error).toHaveBeenCalledWith(expect.anything(), 'not find aim node');
  });
});

it.each<[string, (target: Node) => unknown]>([
  ['an arrow', () => ViewTouchArrow.showTouchArrow('town/shop')],
  ['a finger', (target) => VeskAssetManager.getAndCreateCpt('CptFinger', target)],
])('%s goes after the next touch, which is still felt', async (_, show) => {
  const town = build({ shop: [200, 300] });
  const [shop] = town.children;
  const pointers = () => shown().length + shop.children.length;
  show(shop);
  await game.play(20);
  expect(pointers()).toBe(1);
  tap(shop);
  await game.play();
  expect([pressed, pointers()]).toEqual([['shop'], 0]);
});
