import { beforeEach, expect, it } from 'vitest';
import { CD } from '../../base/define/CD.ts';
import { stub } from '../../base/testStubs.ts';
import { engine, instantiate } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { startRecord } from '../../record/testKit.ts';
import { CptArea } from './CptArea.ts';

const { Google, Hykb, TapTap } = CD.PlatformType;

beforeEach(() => {
  startRecord(createTestPlatform());
});

function create(platform: CD.PlatformType, areaId: number, isGM: boolean, flags: Partial<CptArea>): CptArea {
  stub(ChannelConfig, { platform });
  stub(ServerTool, { areaId, isGM });
  return engine.scene.addChild(instantiate(<node>{<CptArea {...flags} />}</node>)).getComponent(CptArea)!;
}

it.each([
  [Google, 0, false, { area0: false }, true],
  [TapTap, 1, false, { area0: false }, true],
  [Hykb, 1, false, { area1: false }, false],
  [TapTap, 3, false, {}, false],
  [TapTap, 3, true, {}, true],
  [TapTap, 0, true, { gm: false }, false],
])('on platform %i in area %i, game master %s, with %j it shows: %s', (platform, area, isGM, flags, isShown) => {
  expect(create(platform, area, isGM, flags).node.active).toBe(isShown);
});

it('counts conditions that were never set as met', () => {
  const area = create(TapTap, 0, false, {});
  area.setShow(2, false);
  expect(area.node.active).toBe(false);
  area.setShow(2, true);
  expect(area.node.active).toBe(true);
});
