import { beforeEach, describe, expect, it, vi } from 'vitest';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { stub } from '../../base/testStubs.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, engine, instantiate, Label, type Node } from '../../engine/index.ts';
import { tap } from '../../engine/input/testInput.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { type ScreenGame, startScreens, testAssets, testView } from '../testKit.ts';
import { AdMark } from './AdMark.tsx';
import { AdTag } from './AdTag.tsx';
import { CptAdShow } from './CptAdShow.ts';

const { PlatformType } = CD;

const revealed = vi.fn();

class ViewGetRes extends Component {
  initViewGetRes(gains: readonly ResInfo[]): void {
    revealed(gains);
  }
}

const views = testView('ViewGetRes', () => (
  <node>
    <ViewGetRes />
  </node>
));
const HOUR = 1 / 24;

let game: ScreenGame;

/** A player who sees no ads for so many days. */
const start = async (days: number, platform: CD.PlatformType = PlatformType.Bramor): Promise<void> => {
  game = await startScreens(createTestPlatform({ assets: testAssets(views) }), {
    TimeItemData: [{ id: 0 }],
  });
  stub(ChannelConfig, { platform, isIap: true, getPriceString: (id: number) => `$${id}` });
  if (days > 0) GRecord.addResTime(0, days, { save: false });
};

beforeEach(() => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});

describe('the mark of an ad', () => {
  it.each<[string, Partial<CptAdShow>, CD.PlatformType, boolean, boolean]>([
    ['for everybody who sees ads', {}, PlatformType.Google, true, false],
    ['for players without ads', { ad: false, adFree: true }, PlatformType.Bramor, false, true],
    ['for platforms overseas, at home', { domestic: false }, PlatformType.Bramor, false, false],
    ['for platforms overseas', { domestic: false }, PlatformType.Qoo, true, false],
    ['for platforms at home, overseas', { overseas: false, adFree: true }, PlatformType.Google, false, false],
  ])('%s', async (_, flags, platform, withAds, withoutAds) => {
    await start(0, platform);
    const mark = engine.scene.addChild(instantiate(<node>{<CptAdShow {...flags} />}</node>));
    expect(mark.active).toBe(withAds);
    GRecord.addResTime(0, HOUR, { save: false });
    GConfig.emitEvent(GD.OnMessage.UpdateTagAdShow);
    expect(mark.active).toBe(withoutAds);
  });

  it('leaves a button that shows no ad', async () => {
    await start(0, PlatformType.Bramor);
    const mark = engine.scene.addChild(instantiate(<AdMark />));
    expect(mark.active).toBe(true);
    GRecord.addResTime(0, HOUR, { save: false });
    GConfig.emitEvent(GD.OnMessage.UpdateTagAdShow);
    expect(mark.active).toBe(false);
  });
});

describe('the offer of time without ads', () => {
  /** What it shows: whether it is there, its price, whether it can be tried, and what is left. */
  const look = (tag: Node) => [
    tag.active,
    tag.find('btn_ad_buy')?.active ? tag.find('lb_ad_buy')?.getComponent(Label)?.text : null,
    tag.find('btn_ad_try')?.active,
    tag.find('lb_ad_time')?.getComponent(Label)?.text,
  ];
  const open = async (): Promise<Node> => {
    const tag = engine.scene.addChild(instantiate(<AdTag x={360} y={640} />));
    await game.play();
    return tag;
  };

  it.each([
    ['nobody who has it for life', 1001, PlatformType.Bramor, false],
    ['players with a thousand days', 1000, PlatformType.Bramor, true],
    ['nobody on platforms that do not sell it', 0, PlatformType.WeChat, false],
  ])('is made to %s', async (_, days, platform, expected) => {
    await start(days, platform);
    const tag = await open();
    expect(tag.active).toBe(expected);
    GConfig.emitEvent(GD.OnMessage.UpdateTagAdShow);
    expect(tag.active).toBe(expected);
  });

  it.each([
    ['nothing before the last day', 1.5, ''],
    ['minutes and seconds', 23 * HOUR, 'lb_try_cd 1379:59'],
  ])('counts down %s', async (_, days, expected) => {
    await start(days);
    expect(look(await open())).toEqual([true, '$2', false, expected]);
  });

  it('can be tried once, for ten minutes', async () => {
    await start(0);
    const tag = await open();
    expect(look(tag)).toEqual([true, '$2', true, '']);
    tap(tag.find('btn_ad_try')!);
    await game.play(3);
    expect(look(tag)).toEqual([true, '$2', false, 'lb_try_cd 09:59']);
    expect(revealed.mock.calls).toEqual([[[{ type: GD.ResType.TimeItem, id: 0, count: 1 }]]]);
    game.platform.time += 600_000;
    GConfig.emitEvent(GD.OnMessage.UpdateTagAdShow);
    await game.play();
    expect(look(tag)).toEqual([true, '$2', false, '']);
  });
});
