import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AudioClip, audio, type Bundle, engine, startEngine } from '../../engine/index.ts';
import { createTestPlatform, type TestPlatform } from '../../engine/platform/testPlatform.ts';
import { ports } from '../ports.ts';
import { GMusic } from './GMusic.ts';
import { GVibrate } from './GVibrate.ts';

const effects = ['ui/se_click', 'se_hero', 'se_portal'].map((path) => new AudioClip(path, 1));
const music = ['bgm_0', 'bgm_1'].map((path) => new AudioClip(path, 60, null, [40, 10]));
let platform: TestPlatform;
let sounding: string[];
let isOnline: boolean;

const sound = {
  loadDir: async () => effects,
  load: async (path: string) =>
    music.find(({ name }) => isOnline && name === path) ?? Promise.reject(new Error('lost')),
  typeOf: (path: string) => music.find(({ name }) => name === path) && 'audio',
} as unknown as Bundle;

const untilUnpacked = () => new Promise(setImmediate);

beforeEach(async () => {
  platform = createTestPlatform();
  startEngine(platform);
  isOnline = true;
  sounding = [];
  const ids = new Map<number, string>();
  vi.spyOn(audio, 'play').mockImplementation(({ name }, { loop, from } = {}) => {
    const heard = from === undefined ? name : `${name} from ${from}${loop ? ', round and round' : ''}`;
    sounding.push(heard);
    ids.set(ids.size, heard);
    return ids.size - 1;
  });
  vi.spyOn(audio, 'stop').mockImplementation((id) => {
    sounding = sounding.filter((heard) => heard !== ids.get(id));
  });
  vi.spyOn(audio, 'stopAll').mockImplementation(() => {
    sounding = [];
  });
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  await GMusic.initMusic(sound, '');
  GMusic.soundSwitch = true;
});

afterEach(() => {
  vi.restoreAllMocks();
});

it('changes the music without a pause, and lets effects ring out', async () => {
  GMusic.playBGM('bgm_0');
  await untilUnpacked();
  GMusic.playSE('se_hero');
  GMusic.playBGM('bgm_1');
  expect(sounding).toEqual(['bgm_0 from 40, round and round', 'se_hero']);
  await untilUnpacked();
  expect(sounding).toEqual(['se_hero', 'bgm_1 from 40, round and round']);
});

it('begins each visit with the next section, and goes on with music that plays unless it is forced', async () => {
  for (const [force, from] of [
    [false, 40],
    [false, 40],
    [true, 10],
    [true, 40],
  ] as const) {
    GMusic.playBGM('bgm_0', force);
    await untilUnpacked();
    expect(sounding).toEqual([`bgm_0 from ${from}, round and round`]);
  }
  // Back before the other music has arrived.
  for (const name of ['bgm_1', 'bgm_0']) GMusic.playBGM(name);
  await untilUnpacked();
  expect(sounding).toEqual(['bgm_0 from 40, round and round']);
  GMusic.playBGM('bgm_1', false, false);
  await untilUnpacked();
  expect(sounding).toEqual(['bgm_1 from 40']);
});

it('fetches music again that did not arrive, as long as it is wanted', async () => {
  isOnline = false;
  for (const name of ['bgm_0', 'bgm_1']) GMusic.playBGM(name);
  await untilUnpacked();
  expect(sounding).toEqual([]);
  isOnline = true;
  platform.advance(10_000);
  await untilUnpacked();
  expect(sounding).toEqual(['bgm_1 from 40, round and round']);
});

it('remembers the music while it is off', async () => {
  GMusic.playBGM('bgm_0');
  await untilUnpacked();
  GMusic.playSE('se_click');
  GMusic.soundSwitch = false;
  GMusic.playBGM('bgm_1');
  GMusic.resumeBGM();
  await untilUnpacked();
  expect(sounding).toEqual([]);
  GMusic.soundSwitch = true;
  await untilUnpacked();
  expect(sounding).toEqual(['bgm_1 from 40, round and round']);
  GMusic.stopBGM();
  GMusic.resumeBGM();
  await untilUnpacked();
  expect(sounding).toEqual([]);
});

it('plays a protected effect once in 200 ms, and a single one alone', () => {
  for (const name of ['se_click', 'se_click', 'se_hero']) GMusic.playSeWithProtect(name);
  expect(sounding).toEqual(['se_click', 'se_hero']);
  platform.advance(199);
  GMusic.playSeWithProtect('se_click');
  platform.advance(1);
  GMusic.playSeWithProtect('se_click');
  expect(sounding).toEqual(['se_click', 'se_hero', 'se_click']);

  sounding = [];
  GMusic.playInstanceSE('se_hero');
  GMusic.playInstanceSE('se_none');
  expect(sounding).toEqual(['se_hero']);
  GMusic.playInstanceSE('se_click');
  expect(sounding).toEqual(['se_click']);
  GMusic.seSwitch = false;
  GMusic.playSE('se_hero');
  GMusic.playInstanceSE('se_hero');
  expect(sounding).toEqual(['se_click']);
});

it.each([
  { played: [], heard: ['se_click'] },
  { played: ['se_portal'], heard: ['se_portal'] },
  { played: ['se_hero'], heard: ['se_hero', 'se_click'] },
])('a button whose handler has played $played sounds as $heard', ({ played, heard }) => {
  GMusic.playSE('se_portal');
  engine.step(1 / 60);
  sounding = [];
  for (const name of played) GMusic.playSE(name);
  GMusic.playClick();
  expect(sounding).toEqual(heard);
});

it('tells of names without a clip, and of clips that do not load', async () => {
  GMusic.playSE('se_none');
  GMusic.playBGM('bgm_9');
  await untilUnpacked();
  const broken = { loadDir: async () => Promise.reject(new Error('gone')) } as unknown as Bundle;
  await expect(GMusic.initMusic(broken, '')).rejects.toThrow('gone');
  const lines = vi.mocked(console.error).mock.calls.map(([, ...values]) => values);
  expect(lines).toEqual([
    ['play se error : ', 'se_none'],
    ['play bgm error : ', 'bgm_9'],
    ['initMusic error!', new Error('gone')],
  ]);
});

it('vibrates only when the player wants it, at most once in 300 ms', () => {
  const felt: number[] = [];
  ports.Channel = { vibrateShort: (level) => felt.push(level) };
  GVibrate.vibrateShort();
  GVibrate.vibrateSwitch = true;
  GVibrate.vibrateShort();
  platform.advance(100);
  GVibrate.vibrateShort(2);
  platform.advance(200);
  GVibrate.vibrateShort(3);
  expect(felt).toEqual([1, 3]);
});

it.each([
  ['leaves it silent if it was paused while the music was fetched', GMusic.pauseBGM, []],
  ['plays the music that was chosen last', () => GMusic.playBGM('bgm_0'), ['bgm_0 from 40, round and round']],
])('%s', async (_name, meanwhile, expected) => {
  GMusic.playBGM('bgm_1');
  meanwhile();
  await untilUnpacked();
  expect(sounding).toEqual(expected);
});
