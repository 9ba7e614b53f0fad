import { expect, it, vi } from 'vitest';
import { createTestPlatform } from '../engine/platform/testPlatform.ts';
import { Hotupdate, type ShellHost } from './Hotupdate.ts';

const HOST = 'https://updates.example/';
const PACKAGE = `${HOST}7.zip`;

async function start(installed: number, curVer: number, info: unknown) {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const fetch = vi.fn(async () => ({ ok: true, json: async () => info }) as Response);
  const platform = createTestPlatform({ fetch });
  if (installed) platform.storage.set('version', JSON.stringify({ ver: installed }));
  const calls: string[] = [];
  const host: ShellHost = {
    jsUnzipLocal: () => calls.push('unzip'),
    jsHotUpdate: (address) => calls.push(address),
    jsLoadGameWeb: () => calls.push('start'),
  };
  const show = vi.fn();
  const settings = { curVer, updateHost: HOST, ownOrigin: 'http://localhost', analytics: { appId: '', serverUrl: '' } };
  const setTimer = platform.setTimer.bind(platform);
  new Hotupdate({ ...platform, setTimer, host, show }, { channel: 'Bramor', ...settings }).start();
  const wait = async (seconds: number) => {
    for (let left = seconds; left >= 0; left--) {
      await new Promise(setImmediate);
      if (left > 0) platform.advance(1000);
    }
  };
  await wait(0);
  return { calls, host, show, fetch, wait, version: () => JSON.parse(platform.stored.get('version') ?? '{}').ver };
}

it.each([
  [0, 5, 5, ['unzip', 'start'], 5],
  [0, 5, 7, [PACKAGE, 'start'], 7],
  [7, 5, 7, ['start'], 7],
  [5, 8, 7, ['unzip', 'start'], 8],
])('with %i installed, %i packaged and %i online', async (installed, packaged, ver, expected, after) => {
  const { calls, host, version } = await start(installed, packaged, { ver, url: PACKAGE });
  host.jsHotUpdateSuccess?.();
  host.jsHotUpdateSuccess?.();
  expect([calls, version()]).toEqual([expected, after]);
});

it.each([
  ['a version that is no number', { ver: '7', url: PACKAGE }],
  ['a package on another host', { ver: 7, url: 'https://updates.example.evil/7.zip' }],
  ['a package without encryption', { ver: 7, url: 'http://updates.example/7.zip' }],
  ['no record', null],
])('refuses %s, and asks again with growing pauses', async (_, info) => {
  const { calls, fetch, wait } = await start(5, 5, info);
  await wait(1 + 2 + 4 + 7);
  expect([calls, fetch.mock.calls.length]).toEqual([[], 4]);
});

it('shows the progress, and keeps the old version while a download fails', async () => {
  const { calls, host, show, wait, version } = await start(5, 5, { ver: 7, url: PACKAGE });
  host.jsDownloadProgress?.(40);
  expect(show).toHaveBeenLastCalledWith('Downloading...40%', 0.4);
  host.jsDownloadProgress?.(-1);
  host.jsDownloadProgress?.(-1);
  expect(show).toHaveBeenLastCalledWith('Download failed', 0);
  await wait(5);
  expect([calls, version()]).toEqual([[PACKAGE, PACKAGE], 5]);
});
