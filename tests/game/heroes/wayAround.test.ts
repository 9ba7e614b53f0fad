import { expect, it, test } from 'vitest';
import { EnemyManager } from '../../../src/battle/enemies/EnemyManager.ts';
import { heroMgr } from '../../../src/battle/running.ts';
import type { Point } from '../../../src/engine/index.ts';
import { type Fight, startFight } from '../../../tools/fight.ts';

const MELEE = [10, 20, 30, 50];
const RANGED = [70, 80, 120];
const CROWD = [170, 180, 190, 200, 210, 220, 240, 250];
const STUMPLING = 3;

/** `place` is in cells. */
const standAt = (place: Point): void => heroMgr.initStartPos({ x: place.x * 128, y: place.y * 128 + heroMgr.centerY });

async function countRecalls(fight: Fight, seconds: number): Promise<number> {
  let recalls = 0;
  for (let second = 0; second < seconds; second += 0.1) {
    const before = fight.heroes.map(({ isReturning }) => isReturning);
    await fight.play(0.1);
    recalls += fight.heroes.filter(({ isReturning }, index) => isReturning && !before[index]).length;
  }
  return recalls;
}

it.each([
  [222, { x: 8.5, y: 8.5 }],
  [233, { x: 7.5, y: 18.5 }],
])('on map %d a tree whose way around the wall is too long does not keep the team running', async (map, place) => {
  const fight = await startFight({ heroes: MELEE, map });
  EnemyManager.clear();
  standAt(place);
  await fight.play(60);
  expect(await countRecalls(fight, 20)).toBe(0);
});

test('a tree behind a wall is harvested if the way around is short', async () => {
  const fight = await startFight({ heroes: [10], map: 2 });
  EnemyManager.clear();
  standAt({ x: 9.5, y: 6.5 });
  const { harvest } = fight.heroes[0];
  await fight.until(() => harvest.isCollect, 10);
  expect(harvest.targetCollection?.node.y).toBeGreaterThan(8 * 128);
});

test('foes behind a long wall do not keep melee heroes running', async () => {
  const fight = await startFight({ heroes: MELEE, map: 231 });
  standAt({ x: 22.5, y: 4.5 });
  expect(await countRecalls(fight, 15)).toBe(0);
});

test('heroes who surround a foe as far out as they defend the team stay there', async () => {
  const fight = await startFight({ heroes: MELEE, map: 211, level: 60 });
  standAt({ x: 5.5, y: 8.5 });
  expect(await countRecalls(fight, 36)).toBe(0);
});

/** `offset` is in cells, from the leader. */
async function addStandingFoe(fight: Fight, offset: Point): Promise<void> {
  EnemyManager.clear();
  const foe = await fight.addFoe(STUMPLING, { offset: { x: offset.x * 128, y: offset.y * 128 }, hp: 1e9 });
  foe.startFreeze();
}

test.each([
  [3, 'three', RANGED],
  // They leave each other little room.
  [2, 'eight', CROWD],
])(
  'at least %i of %s ranged heroes step up to a wall to shoot over it, instead of going around',
  async (least, _, heroes) => {
    const fight = await startFight({ heroes, map: 233 });
    standAt({ x: 7.5, y: 18.5 });
    await addStandingFoe(fight, { x: -2.7, y: -2.4 });
    const shooters = new Set<number>();
    for (let second = 0; second < 15; second++) {
      expect(await countRecalls(fight, 1)).toBe(0);
      for (const { id, attacks } of fight.heroes) if (attacks.isAttack) shooters.add(id);
    }
    expect(shooters.size).toBeGreaterThanOrEqual(least);
  },
);

test.each([
  ['they can all shoot', 232, { x: 15.5, y: 17.5 }, { x: 1.86, y: -3.53 }],
  ['none of them can shoot, though the leader stands close to it', 233, { x: 7.28, y: 18.5 }, { x: -2.9, y: 0 }],
])('ranged heroes come to rest at a wall over which %s', async (_, map, place, offset) => {
  const fight = await startFight({ heroes: RANGED, map });
  standAt(place);
  await addStandingFoe(fight, offset);
  await fight.play(8);
  for (let second = 0; second < 5; second++) {
    await fight.play(1);
    expect(fight.heroes.some(({ isMove }) => isMove)).toBe(false);
  }
});
