import { expect, test, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { ports } from '../ports.ts';
import { startRecord } from '../testKit.ts';

const { FuncId, ResPath } = GD;

test('a way is open once its function, its object and the level are there', () => {
  startRecord(createTestPlatform(), {
    JumpFunc: [
      { id: ResPath.Null },
      { id: ResPath.Shop0, funcId: FuncId.Shop, level: 5 },
      { id: ResPath.Forge, iaId: 3 },
      { id: ResPath.AD },
    ],
  });
  const open = () =>
    [ResPath.Null, ResPath.Shop0, ResPath.Forge, ResPath.AD, ResPath.Pub].filter((path) => GRecord.checkJump(path));
  expect(open()).toEqual([ResPath.AD]);
  GRecord.setUserLv(5);
  GRecord.gameRecord.iaOpen = '1';
  expect(open()).toEqual([ResPath.Forge, ResPath.AD]);
  GRecord.setUserLv(4);
  GRecord.unlockFunc(FuncId.Shop);
  expect(open()).toEqual([ResPath.Forge, ResPath.AD]);
  GRecord.setUserLv(5);
  expect(open()).toEqual([ResPath.Shop0, ResPath.Forge, ResPath.AD]);
});

test('each way leads to its screen, and some to a page of it', () => {
  const game = startRecord(createTestPlatform());
  const view = { setInitPage: vi.fn((page: number) => page), initView: vi.fn((isUp: boolean) => isUp) };
  const visited = (path: number) => {
    const leads = GRecord.JumpTo(path as GD.ResPath);
    const [call] = game.asked('GViewTop.loadView') as [string, null, ((screen: typeof view) => void)?][];
    call?.[2]?.(view);
    const prepared = [...view.setInitPage.mock.calls, ...view.initView.mock.calls].flat();
    vi.clearAllMocks();
    return leads ? [call?.[0], ...prepared] : call;
  };
  expect([ResPath.Shop2, ResPath.Pub, ResPath.Ch_Gold, ResPath.Ch_Boss, ResPath.ChargeShop1].map(visited)).toEqual([
    ['ViewShop', 2],
    ['ViewPub', false],
    ['ViewChallenge'],
    ['ViewChallenge'],
    ['ViewChargeShop', 1],
  ]);
  const known = Object.values(ResPath).filter((path) => path !== ResPath.Null && path !== ResPath.AD);
  expect(known.filter((path) => !visited(path))).toEqual([]);
  expect([ResPath.Null, 36].map(visited)).toEqual([undefined, undefined]);
});

test('an ad that renews no bounties uses up none of their refreshes', () => {
  const game = startRecord(createTestPlatform());
  const showRewardAd = vi.fn((_: number, reward?: () => void) => reward?.());
  Object.assign(ports.GViewTop, { showRewardAd });
  // There is no clip for the click.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect([GRecord.JumpTo(ResPath.AD), showRewardAd.mock.calls.length]).toEqual([true, 1]);
  expect([GRecord.gameRecord.bountyAd, game.asked('GViewTop.loadView')]).toEqual([0, []]);
});
