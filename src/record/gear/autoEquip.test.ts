/*
 * Checks which hero gets which piece when `autoEquip` runs on a small roster of two heroes of the
 * same class. `equip` builds the game, hands out the pieces and returns the uuids that each hero
 * wears afterwards, with -1 for an empty slot. In a new game uuids count up from 0, so an expected
 * number is also the place of the piece in the list.
 */
import { expect, test, vi } from 'vitest';
import { CCD } from '../../base/define/CCD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { MainHeroManager } from '../heroes/MainHeroManager.ts';
import { startRecord } from '../testKit.ts';

const [WEAK, STRONG] = [11, 12];
const ANY = 9;

type Piece = [job: number, slot: number, score: number, level?: number];

/** The slots of both heroes after each got the best of these pieces, the first ones being worn by a third. */
function equip(pieces: Piece[], worn = 0, team: number[] = []) {
  const channel = [CCD.ChannelId.Null];
  startRecord(createTestPlatform(), {
    HeroData: [WEAK, STRONG].map((id) => ({ id, type: 1, camp: 0, channel })),
    EquipData: pieces.map(([job, typeId, score, level = 1], id) => ({ id, job, typeId, score, level, prop: [] })),
  });
  // Power equals the id, so STRONG with 12 chooses before WEAK with 11.
  vi.spyOn(MainHeroManager, 'getPower').mockImplementation((hero) => hero);
  for (const id of pieces.keys()) GRecord.addResEqp(id);
  for (let uuid = 0; uuid < worn; uuid++) GRecord.setHeroEquip0(50 + uuid, uuid);
  // Both heroes are at level 5, so gear of level 5 fits and gear of level 6 does not.
  for (const hero of [WEAK, STRONG]) GRecord._setImportantKeyArray('heroLv', hero, 5);
  GRecord.gameRecord.heroActEx = [[team, [], [], []]];
  GRecord.autoEquip(0, 0);
  return [WEAK, STRONG].map((hero) => [GRecord.getHeroEquip0(hero)[0], GRecord.getHeroEquip1(hero)[0]]);
}

test.each<[string, Piece[], number[], number[]]>([
  [
    'the strong one first',
    [
      [1, 0, 50],
      [1, 0, 80],
      [1, 1, 5],
    ],
    [0, -1],
    [1, 2],
  ],
  [
    'what is for every class when it is better',
    [
      [1, 0, 50],
      [ANY, 0, 80],
    ],
    [0, -1],
    [1, -1],
  ],
  [
    'what is for the class when it is as good',
    [
      [ANY, 0, 80],
      [1, 0, 80],
    ],
    [0, -1],
    [1, -1],
  ],
  [
    'nothing of other classes or higher levels',
    [
      [0, 0, 90],
      [1, 0, 90, 6],
      [1, 0, 10, 5],
    ],
    [-1, -1],
    [2, -1],
  ],
])('heroes get %s', (_, pieces, weak, strong) => {
  expect(equip(pieces)).toEqual([weak, strong]);
});

// By power STRONG would take the piece with score 80. Being in the team puts WEAK first, which
// turns the result round.
test('heroes of the team come first', () => {
  expect(
    equip(
      [
        [1, 0, 50],
        [1, 0, 80],
      ],
      0,
      [WEAK],
    ),
  ).toEqual([
    [1, -1],
    [0, -1],
  ]);
});

// STRONG chooses first and finds piece 0, which the third hero wears. It leaves the candidates
// without being put on, so STRONG gets nothing and WEAK then finds piece 1.
test('a slot stays empty when somebody wears its best piece', () => {
  expect(
    equip(
      [
        [1, 0, 80],
        [1, 0, 50],
      ],
      1,
    ),
  ).toEqual([
    [1, -1],
    [-1, -1],
  ]);
});
