import { beforeEach, expect, it } from 'vitest';
import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { stub } from '../../base/testStubs.ts';
import { engine, instantiate } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { startRecord } from '../../record/testKit.ts';
import { CptShow } from './CptShow.ts';

const { ChannelId } = CCD;
const { System } = CD;

beforeEach(() => {
  startRecord(createTestPlatform());
});

/** A node for some builds, in a build of version 5. */
const shown = (flags: Partial<CptShow>, channel: CCD.ChannelId, system: CD.System): CptShow => {
  stub(ChannelConfig, { channel, system, gameVer: 5, config: { gameVer: 5 } });
  return engine.scene.addChild(instantiate(<node>{<CptShow {...flags} />}</node>)).getComponent(CptShow)!;
};

it.each<[string, Partial<CptShow>, CCD.ChannelId, CD.System, boolean]>([
  ['no channel', {}, ChannelId.Bramor, System.Android, false],
  ['its channel', { m_bBramor: true }, ChannelId.BramorTest, System.Android, true],
  ['another channel', { m_bTapTap: true }, ChannelId.Bramor, System.Android, false],
  ['the browser', { m_bWeb: true }, ChannelId.Null, System.Web, true],
  ['a channel that nobody knows yet', { m_bWeb: true }, ChannelId.Unknown, System.Web, false],
  ['another system', { m_bPelvar: true, m_bIos: false }, ChannelId.Pelvar, System.Ios, false],
  ['this version', { m_bWeb: true, m_iVersion: 5 }, ChannelId.Null, System.Web, true],
  ['the next version', { m_bWeb: true, m_iVersion: 6 }, ChannelId.Null, System.Web, false],
])('what is meant for %s', (_, flags, channel, system, expected) => {
  expect(shown(flags, channel, system).node.active).toBe(expected);
});

it('appears when the channel becomes known and nobody objects any more', () => {
  const filter = shown({ m_bTapTap: true }, ChannelId.Unknown, System.Android);
  ChannelConfig.channel = ChannelId.Tap;
  GConfig.emitEvent(GD.OnMessage.RefreshCptShow);
  expect(filter.node.active).toBe(true);

  filter.setShow(2, false);
  expect([filter.m_arrShow, filter.node.active]).toEqual([[true, true, false], false]);
  filter.setShow(0, false);
  filter.setShow(2, true);
  expect(filter.node.active).toBe(false);
  filter.setShow(0, true);
  expect(filter.node.active).toBe(true);
});
