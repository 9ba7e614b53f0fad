import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Label, Node, startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { DBManager, type DesignAsset } from '../data/DBManager.ts';
import { DictManager } from '../data/DictManager.ts';
import { GD } from '../define/GD.ts';
import { ports } from '../ports.ts';
import { ResManager } from './ResManager.ts';

const { Item, Hero, ExWeapon, Drop } = GD.ResType;

const table = (rows: Record<string, unknown>[], type = 0) => ({
  ExportKey: { name: Object.keys(rows[0])[0], type },
  ExportFunctions: [],
  ExportDatas: rows,
});

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  startEngine(createTestPlatform());
  DBManager.initDatabase({
    CurrencyData: table([{ id: 1, name: 'coin', icon: 'null' }]),
    ExclusiveWeaponData: table([{ id: 2, name: 'ladle' }]),
    dict_en_us: table([{ key: 'coin', value: 'Coin' }], 1),
  } as DesignAsset);
  DictManager.initDictManager('en-us');
});

it('knows what a resource is called', () => {
  expect(ResManager.getResNameByParam(Item, 1)).toBe('Coin');
  expect([ResManager.getResNameByParam(Item, 9), ResManager.getResNameByParam(Drop, 1)]).toEqual(['null', 'null']);
  expect(ResManager.getResDbByParam(ExWeapon, 2)).toBeNull();
  expect(ResManager.getResDb({ type: ExWeapon, id: 2 })?.name).toBe('ladle');
  expect([GD.Rare.Blue, GD.Rare.Rainbow, 99].map(ResManager.getResRareColor)).toEqual([0x5cd6f2, 0xff00a2, 0xffffff]);
});

describe('a list of costs', () => {
  const shown = (container: Node) =>
    container.children
      .filter((child) => child.active)
      .map((child) => child.getComponent(Label))
      .filter((label) => label !== null)
      .map(({ text, color }) => [text, color]);

  it('shows items only, in red what the player lacks, and uses its parts again', () => {
    ports.GRecord = { checkResItem: (_, count) => count <= 5 };
    const container = new Node();
    const costs = [
      { type: Item, id: 1, count: 5 },
      { type: Hero, id: 1, count: 1 },
      { type: Item, id: 1, count: 6 },
    ];
    ResManager.setCostList(container, costs, 40, 24);
    expect(shown(container)).toEqual([
      ['5', GD.Color.WhiteChar],
      ['6', GD.Color.RedChar],
    ]);
    expect(container.children.map((child) => child.active)).toEqual([true, true, true, true]);
    expect(container.children[0].size).toEqual({ width: 40, height: 40 });

    ResManager.setCostList(container, costs.slice(2), 40, 24);
    expect(shown(container)).toEqual([['6', GD.Color.RedChar]]);
    expect(container.children.map((child) => child.active)).toEqual([true, true, false, false]);
  });
});
