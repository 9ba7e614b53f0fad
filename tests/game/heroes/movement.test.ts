import { describe, expect, test, vi } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { Collection } from '../../../src/battle/drops/Collection.ts';
import { EnemyManager } from '../../../src/battle/enemies/EnemyManager.ts';
import { distance, polar } from '../../../src/battle/fighters/geometry.ts';
import { isLineClear } from '../../../src/battle/fighters/steering.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { AssetType, assets, engine, instantiate, type Point } from '../../../src/engine/index.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { type Fight, startFight } from '../../../tools/fight.ts';

const PIP = 10;
const TEN = [0, 10, 50, 70, 80, 120, 170, 220, 230, 250];
const STUMPLING = 3;
/** It cannot walk. */
const ROCK_THROWER = 50;
const TOWN = 1000;
/** Field maps with a lane of one tile, and with walls that meet only at a corner. */
const NARROW_LANE = 232;
const MEETING_WALLS = 12;
const TREE = 2;
const TREE_HP = 8;

const places = (fight: Fight): Point[] => fight.heroes.map(({ node }) => node.position);
const farthest = (fight: Fight): number => Math.max(...places(fight).map((place) => distance(place, heroMgr.node)));

describe('the team', () => {
  test('ten heroes follow, come to rest apart from each other and stay still', async () => {
    const fight = await startFight({ heroes: TEN });
    fight.steer(20);
    await fight.play(2);
    expect(fight.heroes.map(({ look }) => look.anim.current)).toEqual(TEN.map(() => 'move'));
    fight.steer(null);
    await fight.play(1.5);
    const resting = places(fight);
    await fight.play(2);
    for (const [index, place] of places(fight).entries()) {
      expect(distance(place, resting[index])).toBeLessThan(1);
      for (const other of resting.slice(index + 1)) expect(distance(place, other)).toBeGreaterThan(80);
    }
    expect(fight.heroes.map(({ look }) => look.anim.current)).toEqual(TEN.map(() => 'idle'));
    expect(farthest(fight)).toBeLessThan(heroMgr.activityR);
  });

  test.each([
    ['beside', 0],
    ['below', 270],
  ])('heroes whom a wall has cut off from a leader %s them find the way around it', async (_, angle) => {
    const fight = await startFight({ heroes: TEN, map: TOWN });
    const map = game.curMap;
    const cells = Array.from({ length: 30 * 30 }, (_, n) => ({
      x: 64 + 128 * (n % 30),
      y: 64 + 128 * Math.floor(n / 30),
    }));
    const across = (cell: Point) => polar(cell, angle, 3 * 128);
    const start = cells.find(
      (cell) =>
        map.canTrough(cell) &&
        map.canTrough(across(cell)) &&
        !isLineClear(map, cell, across(cell)) &&
        map.searchPathByPos(cell, across(cell)),
    );
    if (!start) throw new Error('The map has no wall with ground on both sides');
    heroMgr.initStartPos(start);
    expect(places(fight).every((place) => map.canTrough(place))).toBe(true);
    heroMgr.node.position = across(start);
    await fight.until(() => fight.heroes.every(({ isMove }) => isMove), 1);
    await fight.until(() => fight.heroes.every(({ isMove }) => !isMove), 10);
    expect(farthest(fight)).toBeLessThan(heroMgr.stopRadius + 150);
  });

  test.each([
    ['stop him on two sides', NARROW_LANE, { x: 7.5, y: 7.5 }, { x: 9.5, y: 9.5 }],
    ['meet in front of him', MEETING_WALLS, { x: 8.5, y: 8.5 }, { x: 6.5, y: 10.5 }],
  ])('a hero finds the way out of a corner whose walls %s', async (_, map, start, goal) => {
    const fight = await startFight({ heroes: [PIP], map });
    EnemyManager.clear();
    heroMgr.node.position = { x: goal.x * 128, y: goal.y * 128 + heroMgr.centerY };
    fight.heroes[0].node.position = { x: start.x * 128, y: start.y * 128 };
    await fight.until(() => farthest(fight) < heroMgr.activityR, 15);
  });

  test('a large team comes to rest before a dead end that has room for one', async () => {
    const fight = await startFight({ heroes: TEN, map: NARROW_LANE });
    EnemyManager.clear();
    heroMgr.initStartPos({ x: 9.5 * 128, y: 9.5 * 128 });
    heroMgr.node.position = { x: 12.5 * 128, y: 14.5 * 128 };
    await fight.play(5);
    await fight.until(() => fight.heroes.every(({ isMove }) => !isMove), 15);
  });

  test('heroes who meet in a narrow lane on their way back pass each other', async () => {
    const fight = await startFight({ heroes: TEN, map: MEETING_WALLS });
    EnemyManager.clear();
    heroMgr.initStartPos({ x: 10.5 * 128, y: 18.5 * 128 });
    heroMgr.node.position = { x: 8 * 128, y: 21 * 128 };
    await fight.play(1);
    await fight.until(() => fight.heroes.every(({ isReturning }) => !isReturning), 15);
  });

  test('a hero left between foes in a narrow lane comes back around the wall', async () => {
    const fight = await startFight({ heroes: [PIP], level: 100, map: NARROW_LANE });
    const [hero] = fight.heroes;
    heroMgr.initStartPos({ x: 15 * 128, y: 11.5 * 128 });
    hero.node.position = { x: 15 * 128, y: 17.5 * 128 };
    for (const side of [-100, 100]) {
      const foe = await fight.addFoe(STUMPLING, { offset: { x: side, y: 6 * 128 - 20 }, hp: 1e9 });
      foe.startFreeze();
    }
    await fight.until(() => !hero.isReturning && farthest(fight) < heroMgr.activityR, 15);
  });

  test('a hero leaves a foe that is out of range, but ranges farther in a camp', async () => {
    const fight = await startFight({ heroes: [PIP] });
    const foe = await fight.addFoe(STUMPLING, { offset: { x: 350, y: 0 }, hp: 1e9 });
    foe.startFreeze();
    await fight.play(3);
    expect(foe.hp).toBe(1e9);
    vi.spyOn(game, 'isCamp', 'get').mockReturnValue(true);
    fight.steer(90);
    expect(heroMgr.isMove).toBe(false);
    await fight.until(() => foe.hp < 1e9, 3);
  });
});

describe('a foe that attacks from out of reach', () => {
  test('does not hold the picture when the team has left it behind', async () => {
    const fight = await startFight({ heroes: [PIP], level: 100 });
    const foe = await fight.addFoe(ROCK_THROWER, { level: 1, hp: 1e9 });
    await fight.play(1);
    heroMgr.initStartPos({ x: foe.node.x - 900, y: foe.node.y });
    await fight.play(3);
    expect(foe.targetRole).toBe(fight.heroes[0]);
    expect(game.viewpoint.x).toBeCloseTo(heroMgr.node.x);
  });

  test('does not draw the picture to a hero who is away', async () => {
    const fight = await startFight({ heroes: [PIP], level: 100 });
    const foe = await fight.addFoe(ROCK_THROWER, { level: 1, hp: 1e9 });
    const [hero] = fight.heroes;
    hero.startFreeze();
    heroMgr.node.x += 600;
    await fight.play(3);
    expect([foe.targetRole, hero.isReturning]).toEqual([hero, true]);
    expect(game.viewpoint.x).toBeCloseTo(heroMgr.node.x);
  });

  test.each([
    ['in the picture is fought', 720, 1000, { x: 0, y: 460 }, true],
    ['beside the picture is not followed', 720, 1000, { x: 490, y: 0 }, false],
    ['is not followed farther in a wide window', 1600, 1000, { x: 490, y: 0 }, false],
    ['is fought at the edge of a map, where the picture shows more of that side', 720, 150, { x: 490, y: 0 }, true],
  ])('%s', async (_, width, x, offset, isFought) => {
    const fight = await startFight({ heroes: [PIP], level: 100 });
    engine.visibleSize = { width, height: 1280 };
    heroMgr.initStartPos({ x, y: heroMgr.node.y });
    const foe = await fight.addFoe(ROCK_THROWER, { offset, level: 1, hp: 1e9 });
    await fight.play(4);
    expect(foe.targetRole).toBe(fight.heroes[0]);
    expect(foe.hp < 1e9).toBe(isFought);
    expect(farthest(fight) > heroMgr.stopRadius).toBe(isFought);
  });
});

describe('the auto-fight', () => {
  test('walks to the nearest foe and pays a second for each second', async () => {
    const fight = await startFight({ heroes: [PIP] });
    const foe = await fight.addFoe(STUMPLING, { offset: { x: 600, y: 0 }, hp: 1e9 });
    foe.startFreeze();
    const stock = GRecord.campMazeChange(100);
    heroMgr.autoMove = true;
    await fight.play(4.5);
    expect(distance(heroMgr.node, foe.node)).toBeLessThan(heroMgr.activityR);
    expect([heroMgr.isMove, foe.hp < 1e9, GRecord.getCampMaze()]).toEqual([false, true, stock - 4]);
  });

  test('a team strikes the foe that it has reached instead of pushing it along', async () => {
    const fight = await startFight({ heroes: TEN.slice(0, 5), level: 29 });
    const foe = await fight.addFoe(STUMPLING, { offset: { x: 600, y: 60 }, hp: 1e9 });
    const start = foe.node.x;
    GRecord.campMazeChange(100);
    heroMgr.autoMove = true;
    await fight.until(() => foe.hp < 1e9, 3);
    await fight.play(3);
    expect(heroMgr.isMove).toBe(false);
    expect(foe.node.x).toBeLessThan(start);
  });

  test.each([
    [false, 0],
    [true, 900],
  ])('with an empty stock it goes on only for ad-free players: %s', async (isAdFree, stock) => {
    const fight = await startFight();
    vi.spyOn(GRecord, 'checkAdFree').mockReturnValue(isAdFree);
    GRecord.campMazeChange(-GRecord.getCampMaze());
    heroMgr.autoMove = true;
    await fight.play(0.1);
    expect([heroMgr.autoMove, GRecord.getCampMaze()]).toEqual([isAdFree, stock]);
  });
});

describe('harvesting', () => {
  async function plantTree(offset: number): Promise<Collection> {
    const prefab = await assets.bundle('game')?.load('prefab/game/collection/tree', AssetType.Prefab);
    const tree = prefab && instantiate(prefab).getComponent(Collection);
    if (!tree) throw new Error('There is no tree');
    tree.node.position = polar(heroMgr.node, 0, offset);
    game.curMap.addObj(tree.node);
    tree.mapIdx = game.curMap.collections.push(tree) - 1;
    tree.init(TREE);
    return tree;
  }

  test('a hero fells a tree with one swing a second and brings the wood home', async () => {
    const fight = await startFight({ heroes: [PIP] });
    const [hero] = fight.heroes;
    const tree = await plantTree(280);
    const wood = GRecord.getResItemCount(GD.ItemId.Wood);
    await fight.until(() => hero.harvest.isCollect, 2);
    expect(await fight.until(() => !tree.isAlive())).toBeCloseTo(TREE_HP - 0.5, 0);
    expect(GRecord.getResItemCount(GD.ItemId.Wood)).toBeGreaterThan(wood);
    await fight.play(2);
    expect(farthest(fight)).toBeLessThan(heroMgr.stopRadius + heroMgr.centerY);
  });

  test('walking off or a foe cancels the pending swing, but not the timer of a balloon', async () => {
    const fight = await startFight({ heroes: [PIP] });
    const [hero] = fight.heroes;
    const tree = await plantTree(100);
    await fight.until(() => hero.look.anim.current === 'collect1', 2);
    hero.speak('Timber!');
    fight.steer(180);
    await fight.play(2.1);
    expect([tree.hp, hero.balloon]).toEqual([TREE_HP, null]);

    await fight.walkTo(tree.node);
    await fight.until(() => hero.look.anim.current === 'collect1', 2);
    await fight.addFoe(STUMPLING, { hp: 1e9 });
    await fight.play(2);
    expect(tree.hp).toBe(TREE_HP);
    EnemyManager.clear();
    await fight.until(() => tree.hp < TREE_HP, 3);
  });

  test('a hero far out at a tree strikes back at a foe beside it', async () => {
    const fight = await startFight({ heroes: [PIP] });
    const [hero] = fight.heroes;
    const tree = await plantTree(290);
    tree.hp = 1e3;
    await fight.until(() => hero.harvest.isCollect, 2);
    const foe = await fight.addFoe(STUMPLING, { hp: 1e9, offset: { x: 330, y: 0 } });
    await fight.play(3);
    expect(foe.hp).toBeLessThan(1e9);
  });

  test('a large team spreads over the trees', async () => {
    const fight = await startFight({ heroes: TEN });
    const trees = [await plantTree(250), await plantTree(-350)];
    for (const tree of trees) tree.hp = 1e3;
    await fight.play(5);
    const workers = trees.map((tree) => fight.heroes.filter(({ harvest }) => harvest.targetCollection === tree));
    expect(workers.map(({ length }) => length)).toEqual([4, 4]);
  });
});
