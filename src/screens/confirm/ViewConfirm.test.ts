import { beforeEach, expect, it, vi } from 'vitest';
import { input, type Node } from '../../engine/index.ts';
import { middleOf, press, tap } from '../../engine/input/testInput.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GViewTop } from '../GViewTop.ts';
import { type ScreenGame, startScreens, testAssets } from '../testKit.ts';
import type { ViewConfirm } from './ViewConfirm.ts';

let game: ScreenGame;
let view: ViewConfirm;
const confirm = vi.fn();
const cancel = vi.fn();

const node = (name: string) => view.node.find(name) as Node;
const tapCorner = () => {
  input().down(1, 20, 20);
  input().up(1, 20, 20);
};
const answers = () => [confirm.mock.calls.length, cancel.mock.calls.length];

beforeEach(async () => {
  vi.clearAllMocks();
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  game = await startScreens(createTestPlatform({ assets: testAssets() }));
  GViewTop.loadView('ViewConfirm', null, (opened) => {
    view = opened;
    Object.assign(opened, { confirmFunc: confirm, cancelFunc: cancel });
  });
  await game.play(3);
});

it.each<[string, Partial<ViewConfirm>, string, [confirmed: number, cancelled: number], open: boolean]>([
  ['confirm', {}, 'btn_confirm', [1, 0], false],
  ['confirm, if it shall stay', { closeView: false }, 'btn_confirm', [1, 0], true],
  ['cancel', { closeView: false }, 'btn_cancel', [0, 1], false],
  ['beside the panel', {}, 'corner', [0, 1], false],
  ['beside the panel, without a cancel button', { showCancel: false }, 'corner', [1, 0], false],
  ['beside the panel, if that does not count', { canClickBlank: false }, 'corner', [0, 0], true],
  ['on the panel', {}, 'lb_tips1', [0, 0], true],
])('a tap on %s', async (_, fields, place, expected, open) => {
  Object.assign(view, { tips: 'Leave?', ...fields });
  await game.play(20);
  if (place === 'corner') tapCorner();
  else tap(node(place));
  await game.play();
  expect(answers()).toEqual(expected);
  expect(game.views.length > 0).toBe(open);
});

it('the second tap of the player who opened it does not close it', async () => {
  tapCorner();
  expect(answers()).toEqual([0, 1]);
  GViewTop.loadView('ViewConfirm');
  await game.play(3);
  tapCorner();
  await game.play();
  expect(game.views).toEqual(['ViewConfirm']);
});

it('two fingers on both buttons give one answer', () => {
  press(node('btn_confirm'), 1);
  press(node('btn_cancel'), 2);
  for (const [finger, name] of ['btn_confirm', 'btn_cancel'].entries()) {
    const { x, y } = middleOf(node(name));
    input().up(finger + 1, x, y);
  }
  expect(answers()).toEqual([1, 0]);
});

it('an action can have an object of its own', () => {
  const owner = { name: 'Pip', call: vi.fn() };
  view.setConfirmFunc(
    function (this: typeof owner) {
      this.call(this.name);
    } as () => void,
    owner,
  );
  view.onClickConfirm();
  expect(owner.call).toHaveBeenCalledWith('Pip');
});

it('a text that is too high scrolls, and the panel stays on the screen', async () => {
  view.textMaxHeight = 65;
  view.tips = 'one\ntwo';
  expect([node('lb_tips1').active, node('SV').active]).toEqual([true, false]);
  view.tips = 'one\ntwo\nthree';
  expect([node('lb_tips1').active, node('SV').active]).toEqual([false, true]);
  view.textMaxHeight = 600;
  view.tips = 'Long. '.repeat(2000);
  await game.play();
  expect(view.m_ndPanel.height).toBeLessThan(1280 - 2 * 42);
});

it('the buttons change places, and back', async () => {
  const order = () => node('btn_cancel').x < node('btn_confirm').x;
  const seen = [order()];
  for (let time = 0; time < 2; time++) {
    view.changeBtnPos();
    await game.play();
    seen.push(order());
  }
  expect(seen).toEqual([true, false, true]);
});
