import { expect, it } from 'vitest';
import { EnemyManager } from '../../../src/battle/enemies/EnemyManager.ts';
import { heroMgr } from '../../../src/battle/running.ts';
import { startFight } from '../../../tools/fight.ts';

it.each([
  [222, { x: 8.5, y: 8.5 }],
  [233, { x: 7.5, y: 18.5 }],
])('on map %d a tree whose way around the wall is too long does not keep the team running', async (map, place) => {
  const fight = await startFight({ heroes: [10, 20, 30, 50], map });
  EnemyManager.clear();
  heroMgr.initStartPos({ x: place.x * 128, y: place.y * 128 + heroMgr.centerY });
  await fight.play(60);
  let recalls = 0;
  for (let second = 0; second < 20; second += 0.1) {
    const before = fight.heroes.map(({ isReturning }) => isReturning);
    await fight.play(0.1);
    recalls += fight.heroes.filter(({ isReturning }, index) => isReturning && !before[index]).length;
  }
  expect(recalls).toBe(0);
});
