import { expect, test, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { GAME_KEY } from '../saving/save.ts';
import { type SmallTables, startRecord } from '../testKit.ts';

const { Equip, TreeEquip, RemainsEquip, Item } = GD.ResType;
const { White, Blue } = GD.Rare;
const [IRON, DUST] = [20, 30];

const tables: SmallTables = {
  CurrencyData: [{ id: IRON }, { id: DUST }],
  EquipData: [
    { id: 1, rare: White, prop: [] },
    { id: 2, rare: Blue, prop: [] },
  ],
  TreeEquipData: [{ id: 1, rare: White, typeId: 0, prop: [] }],
  RemainsEquipData: [{ id: 1, rare: Blue, remains: 2, typeId: 0, prop: [], skiKey: [] }],
  DbConstArray: [
    { key: 'EQP_DEC_ID', value: [IRON, DUST] },
    { key: 'EQP_DEC_COUNT', value: [2, 0.5] },
    { key: 'TREE_EQP_DEC_ID', value: [DUST] },
    { key: 'TREE_EQP_DEC_COUNT', value: [1] },
    { key: 'REMAINS_EQP_DEC_ID', value: [...Array(9).fill(IRON), DUST] },
    { key: 'REMAINS_EQP_DEC_COUNT', value: [...Array(9).fill(0), 7] },
  ],
};

const start = () => startRecord(createTestPlatform(), tables);
const all = () => true;
const uuids = (kind: GD.ResType) => GRecord.getResEquip(kind).map(([uuid]) => uuid);

test('what is worn, locked or refused stays; the rest becomes material in one save', () => {
  const game = start();
  for (const id of [1, 2, 2, 2, 2, 2]) GRecord.addResEqp(id);
  // Nobody owns this hero.
  GRecord.setHeroEquip1(77, 1);
  GRecord.setEquipLock(Equip, 3, true);
  const set = vi.spyOn(game.platform.storage, 'set');
  const gains = GRecord.autoDecomposeEquip2(Equip, ({ rare }) => rare === Blue);
  expect(gains).toEqual([{ type: Item, id: DUST, count: 1 }]);
  expect([uuids(Equip), GRecord.isEquipRed(2), set.mock.calls.length]).toEqual([[0, 1, 3], false, 1]);
  expect(JSON.parse(game.platform.stored.get(GAME_KEY) ?? '')).toMatchObject({
    resEqp: [
      [0, 1],
      [1, 2],
      [3, 2],
    ],
    resItem: GRecord.gameRecord.resItem,
  });
  expect(game.asked('GViewTop.loadView')).toHaveLength(1);
  expect([1, 1, 1, 1].map((id) => GRecord.addResEqp(id)[0].extra?.[0])).toEqual([2, 4, 5, 6]);
});

test('enhanced tree gear stays, and a toast shows when nothing can be decomposed', () => {
  const game = start();
  GRecord.addResTreeEqp(1);
  GRecord.setEnhanceEqpLvE(TreeEquip, 0, 1);
  expect([GRecord.autoDecomposeTreeEqp2(all), uuids(TreeEquip)]).toEqual([[], [0]]);
  expect(game.asked('GViewTop.showDictToast')).toEqual([['toast_decompose_null']]);
  expect(game.asked('GViewTop.loadView')).toEqual([]);
});

test.each([
  ['chosen', () => GRecord.autoDecomposeRemainsEqp2(all)],
  ['common', () => GRecord.autoDecomposeRemainsEqp()],
])('%s relic gear gives the material of its relic', (_, decompose) => {
  start();
  GRecord.addResEquip(RemainsEquip, 1);
  expect([decompose(), uuids(RemainsEquip)]).toEqual([[{ type: Item, id: DUST, count: 7 }], []]);
});
