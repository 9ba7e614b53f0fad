import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, describe, expect, it } from 'vitest';
import { frame, icon, part } from '../../content/art/draw/picture.ts';
import { shape } from '../../content/art/draw/svg.ts';
import { FOES, type FoeName, foeRig } from '../../content/art/foeRigs.ts';
import * as names from '../../content/art/names.ts';
import { faceFrame, GLOOBS, type GloobName, gloobRig, MOODS, weaponFrame } from '../../content/art/rigs.ts';
import { type Sheet, sheets } from '../../content/art/sheets.ts';
import { render } from './art/render.ts';
import { buildSheet } from './art.ts';

const out = mkdtempSync(join(tmpdir(), 'art-'));
afterAll(() => rmSync(out, { recursive: true }));

describe('the drawings', () => {
  const drawn = new Set(Object.values(sheets()).flatMap(({ pictures }) => Object.keys(pictures)));
  const missing = (paths: string[]) => paths.filter((path) => !drawn.has(path));

  it('have every part of every character', () => {
    const gloobs = Object.keys(GLOOBS).flatMap((name) => gloobRig(name as GloobName));
    const foes = Object.keys(FOES).flatMap((name) => foeRig(name as FoeName));
    expect(missing([...gloobs, ...foes].map(({ frame }) => frame))).toEqual([]);
    expect(missing(MOODS.map(faceFrame))).toEqual([]);
  });

  it('have every picture that design rows can name', () => {
    const icons = [
      ...Object.values(names.ITEM_ICONS),
      ...Object.values(names.FUNCTION_ICONS),
      ...Object.values(GLOOBS).map(({ weapon }) => weapon),
      ...Object.keys(GLOOBS).map(names.heroIcon),
    ];
    expect(missing(icons.map((icon) => `texture/ui/icon/${icon}`))).toEqual([]);
    expect(missing(Object.values(GLOOBS).map(({ weapon }) => weaponFrame(weapon)))).toEqual([]);
    expect(missing(Object.keys(names.NUMBER_NAMES).map(names.numberFrame))).toEqual([]);
  });
});

describe('a picture', () => {
  const pixelAt = ({ pixels, width }: Awaited<ReturnType<typeof render>>, x: number, y: number) =>
    pixels.subarray((Math.floor(y) * width + Math.floor(x)) * 4).toString('hex', 0, 3);

  it('is turned by the origin of its drawing, wherever its edges are', async () => {
    const scale = 1.5;
    const svg = shape('M-200,-350H40V20H-200Z', '#00ff00') + shape('M-4,-4H4V4H-4Z', '#ff0000');
    const drawn = await render('flag', part(svg), scale);
    const [x, y] = [drawn.anchor[0] * drawn.size[0], (1 - drawn.anchor[1]) * drawn.size[1]];
    expect(pixelAt(drawn, x * scale, y * scale)).toBe('ff0000');
    expect(drawn.size[0]).toBeCloseTo(240, -1);
  });

  it('fills an icon whatever its size, and ends on whole pixels', async () => {
    const { size, width } = await render('dot', icon(shape('M500,500H504V504H500Z', '#fff')), 1);
    expect(size).toEqual([80, 80]);
    expect(width).toBeGreaterThan(40);
    await expect(render('odd', frame(33, 10, shape('M0,0H33V10H0Z', '#fff')), 1.5)).rejects.toThrow('"odd"');
    await expect(render('nothing', part(''), 1)).rejects.toThrow('"nothing" is empty');
  });
});

it('lays out the same page each time, and pictures that are alike only once', async () => {
  const box = (colour: string) => frame(20, 10, shape('M0,0H20V10H0Z', colour), [4, 4, 4, 4]);
  const sheet: Sheet = {
    bundle: 'game',
    scale: 2,
    pictures: { red: box('red'), blue: box('blue'), also_red: box('red') },
  };
  const first = await buildSheet(out, 'first', sheet);
  const second = await buildSheet(out, 'second', sheet);
  const { red, blue, also_red } = first.bundles.game;
  expect(red).toMatchObject({ page: 'first.webp', size: [20, 10], border: [4, 4, 4, 4] });
  expect(also_red).toEqual(red);
  expect(blue).not.toEqual(red);
  expect(JSON.stringify(second).replaceAll('second', 'first')).toBe(JSON.stringify(first));
  expect(readFileSync(join(out, 'second.webp')).equals(readFileSync(join(out, 'first.webp')))).toBe(true);
});
