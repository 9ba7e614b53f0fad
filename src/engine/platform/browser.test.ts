import { afterEach, describe, expect, it, vi } from 'vitest';
import { browserAssets } from './browserAssets.ts';
import { browserStorage } from './browserStorage.ts';
import { languageOf, systemOf } from './device.ts';

describe('storage', () => {
  it('keeps texts for this run while the device refuses them, and says so once', () => {
    const device = new Map([['old', 'text']]);
    const told: string[] = [];
    let state: 'open' | 'full' | 'unreadable' | 'forbidden' = 'open';
    const storage = browserStorage(
      () => {
        if (state === 'forbidden') throw new DOMException('no', 'SecurityError');
        return {
          getItem(key) {
            if (state === 'unreadable') throw new DOMException('no', 'SecurityError');
            return device.get(key) ?? null;
          },
          setItem(key, value) {
            if (state === 'full') throw new DOMException('full', 'QuotaExceededError');
            device.set(key, value);
          },
          removeItem: (key) => void device.delete(key),
        } as Partial<Storage> as Storage;
      },
      (trouble) => told.push(trouble),
    );
    storage.set('a', '1');
    state = 'full';
    storage.set('a', '2');
    storage.set('b', '2');
    expect([storage.get('a'), device.get('a'), told]).toEqual(['2', '1', ['full']]);
    state = 'open';
    storage.set('a', '3');
    expect([storage.get('a'), device.get('a'), device.get('b')]).toEqual(['3', '3', '2']);

    state = 'unreadable';
    expect(storage.get('old')).toBeNull();
    storage.set('old', 'newer');
    expect([storage.get('old'), device.get('old')]).toEqual(['newer', 'text']);
    state = 'forbidden';
    storage.set('b', '1');
    storage.remove('a');
    expect([storage.get('a'), storage.get('b'), told]).toEqual([null, '1', ['full', 'forbidden']]);

    // Whoever allows it while the game runs finds the old text again with the next start.
    state = 'open';
    storage.set('old', 'new');
    storage.set('b', '2');
    expect([storage.get('old'), device.get('old'), device.get('b')]).toEqual(['new', 'text', '2']);
  });
});

describe('device', () => {
  it.each([
    ['zh-TW', 'zh-tw'],
    ['zh_CN', 'zh-cn'],
    ['zh_Hant_HK', 'zh-hk'],
    ['zh-Hans', 'zh-cn'],
    ['en', 'en-us'],
    ['en-GB', 'en-gb'],
    ['?', 'en-us'],
  ])('says "%s" as "%s"', (code, language) => expect(languageOf(code)).toBe(language));

  it.each([
    ['Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X)', 5, 'ios'],
    ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7)', 5, 'ios'],
    ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7)', 0, 'mac'],
    ['Mozilla/5.0 (Linux; Android 15; Pixel 9)', 5, 'android'],
    ['Mozilla/5.0 (Windows NT 10.0; Win64; x64)', 10, 'windows'],
    ['Mozilla/5.0 (X11; Linux x86_64)', 0, 'linux'],
  ])('tells the system of %s with %i fingers', (agent, fingers, system) =>
    expect(systemOf(agent, fingers)).toBe(system),
  );
});

describe('assets of the web', () => {
  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  it('are fetched again after a failure, which the browser may have kept', async () => {
    vi.useFakeTimers();
    const fetch = vi.fn(async (_address: string, _options: RequestInit) => Response.json({ rows: 7 }));
    vi.stubGlobal('fetch', fetch);
    const source = browserAssets('https://game.example/assets/', {});
    await source.manifest();
    expect(fetch.mock.lastCall).toMatchObject(['https://game.example/assets/manifest.json', { cache: 'no-cache' }]);

    const page = new Response('', { headers: { 'Content-Type': 'text/html; charset=utf-8' } });
    fetch.mockResolvedValueOnce(new Response('', { status: 503 })).mockResolvedValueOnce(page);
    const text = source.text('db.json');
    await vi.runAllTimersAsync();
    expect(await text).toBe('{"rows":7}');
    expect(fetch.mock.calls.slice(1).map(([address, { cache }]) => [address, cache])).toEqual(
      ['default', 'reload', 'reload'].map((cache) => ['https://game.example/assets/db.json', cache]),
    );

    fetch.mockRejectedValue(new TypeError('offline'));
    const lost = expect(source.text('db.json')).rejects.toThrow('db.json: offline');
    await vi.runAllTimersAsync();
    await lost;
  });
});
