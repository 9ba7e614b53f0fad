import { expect, it } from 'vitest';
import { CCD } from '../../../src/base/define/CCD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { game } from '../../../src/battle/running.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { startPlayer } from '../modes/testKit.ts';
import { watchToasts } from './testKit.ts';

it('offers a finished screen recording for sharing, and the game goes on with or without one', async () => {
  const { bot } = await startPlayer();
  const calls = watchToasts();
  let hasVideo = false;
  ChannelConfig.channel = CCD.ChannelId.Byte;
  stub(Channel.instance, {
    startGameRecorder: () => void calls.push('start'),
    stopGameRecorder: () => void calls.push('stop'),
    hasGameRecorder: () => hasVideo,
  });
  const record = async () => {
    await bot.tap('BtnRecord');
    await bot.tap('BtnRecord');
    expect(game.isPause).toBe(true);
    await bot.wait(1);
  };
  await record();
  expect([calls, game.isPause]).toEqual([['start', 'stop', 'toast_share_record_error'], false]);

  hasVideo = true;
  await record();
  await bot.tap('ViewConfirm/btn_confirm');
  expect([game.isPause, bot.canSteer]).toEqual([false, true]);
});
