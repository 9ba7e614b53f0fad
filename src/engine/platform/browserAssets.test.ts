import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { browserAssets } from './browserAssets.ts';

/** The files that were asked for, how many are arriving, and how many did so at once. */
let asked: string[];
let arriving: number;
let most: number;

/** A line that brings each file in parts, one every so many seconds, or never while it is dead. */
function serve(secondsForPart: number | ((address: string) => number), parts: number, isDead = () => false) {
  vi.stubGlobal('fetch', async (address: string, { signal }: RequestInit) => {
    asked.push(address);
    most = Math.max(most, ++arriving);
    const seconds = typeof secondsForPart === 'number' ? secondsForPart : secondsForPart(address);
    let left = parts;
    const end = () => arriving--;
    const body = new ReadableStream<Uint8Array<ArrayBuffer>>({
      start(stream) {
        signal?.addEventListener('abort', () => {
          stream.error(signal.reason);
          end();
        });
      },
      async pull(stream) {
        await new Promise((resolve) => setTimeout(resolve, (isDead() ? 1e6 : seconds) * 1000));
        if (signal?.aborted) return;
        stream.enqueue(new TextEncoder().encode('.'));
        if (--left > 0) return;
        stream.close();
        end();
      },
    });
    return new Response(body);
  });
}

beforeEach(() => {
  vi.useFakeTimers();
  [asked, arriving, most] = [[], 0, 0];
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const source = () => browserAssets('https://game.example/assets/', {}, 'm.json');

/** Has the page come over that version of HTTP. */
const speak = (protocol: string) =>
  vi
    .spyOn(performance, 'getEntriesByType')
    .mockReturnValue([{ nextHopProtocol: protocol } as PerformanceResourceTiming]);

it('a file that keeps arriving on a slow line is not begun again', async () => {
  serve(10, 30);
  const text = source().text('db.json');
  await vi.advanceTimersByTimeAsync(400_000);
  expect(await text).toHaveLength(30);
  expect(asked).toHaveLength(1);
});

it('a file on a dead line is begun again', async () => {
  serve(10, 3, () => asked.length === 1);
  const text = source().text('db.json');
  await vi.advanceTimersByTimeAsync(100_000);
  expect(await text).toBe('...');
  expect(asked).toHaveLength(2);
});

it.each([
  { protocol: 'http/1.1', connections: 5 },
  { protocol: 'h2', connections: 20 },
])('over $protocol, $connections of 30 files arrive at once', async ({ protocol, connections }) => {
  speak(protocol);
  serve(50, 3);
  const files = Promise.all(Array.from({ length: 30 }, (_, index) => source().text(`${index}.json`)));
  await vi.advanceTimersByTimeAsync(1_000_000);
  expect(await files).toEqual(Array(30).fill('...'));
  expect([asked.length, most]).toEqual([30, connections]);
});

it('a file that waits while the line brings others is not begun again', async () => {
  speak('h2');
  serve((address) => 40 * Number(address.at(-6)), 1);
  const files = Promise.all(Array.from({ length: 5 }, (_, index) => source().text(`${index + 1}.json`)));
  await vi.advanceTimersByTimeAsync(300_000);
  expect(await files).toEqual(Array(5).fill('.'));
  expect(asked).toHaveLength(5);
});

it('on a dead line, all files are given up together, however many there are, and later take turns again', async () => {
  speak('http/1.1');
  let isDead = true;
  serve(10, 3, () => isDead);
  const load = async (seconds: number) => {
    const files = Promise.allSettled(Array.from({ length: 30 }, (_, index) => source().text(`${index}.json`)));
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    return new Set((await files).map(({ status }) => status));
  };
  expect(await load(250)).toEqual(new Set(['rejected']));
  [isDead, most] = [false, 0];
  expect([await load(250), most]).toEqual([new Set(['fulfilled']), 5]);
});
