import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AudioClip, audio, type Bundle, startEngine } from '../../engine/index.ts';
import { createTestPlatform, type TestPlatform } from '../../engine/platform/testPlatform.ts';
import { ports } from '../ports.ts';
import { GMusic } from './GMusic.ts';
import { GVibrate } from './GVibrate.ts';

const clips = ['bgm_0', 'bgm_1', 'ui/se_click', 'se_hero'].map((path) => new AudioClip(path, 1));
const load = async (path: string) => (path === 'bgm_2' ? new AudioClip(path, 1) : Promise.reject(new Error('missing')));
let platform: TestPlatform;
let sounding: string[];

beforeEach(async () => {
  platform = createTestPlatform();
  startEngine(platform);
  sounding = [];
  const ids = new Map<number, string>();
  vi.spyOn(audio, 'play').mockImplementation((clip, loop) => {
    const sound = loop ? `${clip.name} again and again` : clip.name;
    sounding.push(sound);
    ids.set(ids.size, sound);
    return ids.size - 1;
  });
  vi.spyOn(audio, 'stop').mockImplementation((id) => {
    sounding = sounding.filter((sound) => sound !== ids.get(id));
  });
  vi.spyOn(audio, 'stopAll').mockImplementation(() => {
    sounding = [];
  });
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  await GMusic.initMusic({ loadDir: async () => clips, load } as unknown as Bundle, '');
  GMusic.soundSwitch = true;
});

afterEach(() => {
  GMusic.stopBGM();
  GMusic.soundSwitch = false;
  GMusic.seSwitch = true;
  vi.restoreAllMocks();
});

it('goes on with the music that plays, unless it is forced', () => {
  GMusic.playBGM('bgm_0');
  GMusic.playSE('se_click');
  GMusic.playBGM('bgm_0');
  expect(sounding).toEqual(['bgm_0 again and again', 'se_click']);
  GMusic.playBGM('bgm_0', true);
  expect(sounding).toEqual(['bgm_0 again and again']);
  GMusic.playBGM('bgm_1', false, false);
  expect(sounding).toEqual(['bgm_1']);
});

it('remembers the music while it is off', () => {
  GMusic.playBGM('bgm_0');
  GMusic.playSE('se_click');
  GMusic.soundSwitch = false;
  GMusic.playBGM('bgm_1');
  GMusic.resumeBGM();
  expect(sounding).toEqual([]);
  GMusic.soundSwitch = true;
  expect(sounding).toEqual(['bgm_1 again and again']);
  GMusic.stopBGM();
  GMusic.resumeBGM();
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

it('tells of names without a clip, and of clips that do not load', async () => {
  GMusic.playSE('se_none');
  GMusic.playBGM('bgm_9');
  await new Promise(setImmediate);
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
  ['plays music when its download ends', () => {}, ['bgm_2 again and again']],
  ['leaves it silent if it was paused meanwhile', GMusic.pauseBGM, []],
  ['leaves the music that was chosen meanwhile', () => GMusic.playBGM('bgm_0'), ['bgm_0 again and again']],
])('%s', async (_name, meanwhile, expected) => {
  GMusic.playBGM('bgm_2');
  meanwhile();
  await new Promise(setImmediate);
  expect(sounding).toEqual(expected);
});
