import { expect, test } from 'vitest';
import { Stages } from '../../content/tables/kit/mazes.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { distance } from '../../src/battle/fighters/geometry.ts';
import { InteractObj } from '../../src/battle/objects/InteractObj.ts';
import { game, heroMgr } from '../../src/battle/running.ts';
import { type Fight, startFight } from '../../tools/fight.ts';

const TILE = 128;

async function goTo(fight: Fight, mapId: number, startPoint = 0): Promise<void> {
  game.changeMap(mapId, startPoint);
  await fight.transition();
}

const canWalkTo = ({ node }: { node: { x: number; y: number } }) =>
  game.curMap.searchPathByPos(heroMgr.node.position, node) !== null;

test('every field map is entered and left, with all its foes, and its portals stand by their start points', async () => {
  const fight = await startFight({ heroes: [10], level: 100 });
  const portals = [...DBManager.getDb('InteractData')!.values()].filter(({ world }) => world >= 0);
  const ids = [...DBManager.getDb('RankData')!.keys()];
  expect(Math.min(ids.length, portals.length)).toBeGreaterThan(0);

  for (const id of ids) {
    await goTo(fight, id);
    const { map } = game;
    const objects = map.objNode.getComponentsInChildren(InteractObj);
    expect([game.mapId, fight.foes.length]).toEqual([id, map.enemyIds.length]);
    expect([...fight.foes, ...objects, ...map.collections].every(canWalkTo), `map ${id}`).toBe(true);
    expect(
      map.collections.every(({ picture }) => picture.frame !== null),
      `map ${id}`,
    ).toBe(true);

    for (const { id: portal, iaParams } of portals) {
      const end = [0, 2].find((index) => iaParams[index] === id);
      if (end === undefined) continue;
      const { node } = objects.find((object) => object.id === portal)!;
      expect(distance(node, map.startPos[iaParams[end + 1]]), `portal ${portal}`).toBeLessThan(3 * TILE);
    }
  }
});

test('every stage is entered and left', async () => {
  const fight = await startFight({ heroes: [10], level: 100 });
  const field = game.map;
  const mazes = [...DBManager.getDb('MazeData')!.values()];
  const stages = Object.values(Stages).flat();
  const visited = new Set<number>();
  for (const stage of stages) {
    if (visited.has(stage)) continue;
    const { id, maps } = mazes.find(({ maps, hero }) => maps.includes(stage) && hero < 0)!;
    for (const index of maps.keys()) {
      if (index === 0) game.enterMazeMap(id);
      else game.changeMazeMap(id, index);
      await fight.transition();
      visited.add(game.curMap.id);
      expect(fight.foes.every(canWalkTo), `stage ${game.curMap.id}`).toBe(true);
    }
    game.exitMazeMap();
    await fight.transition();
    expect(game.curMap).toBe(field);
  }
  expect(visited).toEqual(new Set(stages));
});
