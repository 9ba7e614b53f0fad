import { beforeEach, expect, test, vi } from 'vitest';
import { heapOf, plainGear } from '../../content/tables/kit/dropItems.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { GD } from '../../src/base/define/GD.ts';
import { GConfig } from '../../src/base/events/GConfig.ts';
import { Collection } from '../../src/battle/drops/Collection.ts';
import { DropManager } from '../../src/battle/drops/DropManager.ts';
import { DropObject } from '../../src/battle/drops/DropObject.ts';
import { distance } from '../../src/battle/fighters/geometry.ts';
import { game, heroMgr, TEST_MAP_ID } from '../../src/battle/running.ts';
import { engine } from '../../src/engine/index.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { gameRecord } from '../../src/record/live.ts';
import { type Fight, startFight } from '../../tools/fight.ts';

const { Wood, RelicUpRes } = GD.ItemId;
const { HitNum, ShowGetResToast, ChangeItem } = GD.OnMessage;

const GROVE = 0;

const objects = () => engine.scene.getComponentsInChildren(DropObject);
const dropBesideTeam = (row: number) => DropManager.addMapDrop(row, { x: heroMgr.node.x + 300, y: heroMgr.node.y });

/** Everything that tells the player about a gain, from now on. */
function watchGains(): unknown[][] {
  const shown: unknown[][] = [];
  GConfig.onEvent(HitNum, (text) => shown.push([text]));
  GConfig.onEvent(ShowGetResToast, (...gain) => shown.push(['toast', ...gain]));
  GConfig.onEvent(ChangeItem, (...change) => shown.push(['bar', ...change]));
  return shown;
}

async function visit(fight: Fight, map: number): Promise<void> {
  game.changeMap(map);
  await fight.transition();
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

test('a drop is credited at once, shown after its rest, and flies to the team', async () => {
  const fight = await startFight();
  const [shown, before] = [watchGains(), GRecord.getResItemCount(Wood)];
  dropBesideTeam(heapOf(Wood, 5));
  expect(GRecord.getResItemCount(Wood)).toBe(before + 5);
  const [{ node }] = objects();
  await fight.play(1.7);
  expect([shown, distance(node, heroMgr.node) > 150]).toEqual([[], true]);
  await fight.until(() => objects().length === 0, 1);
  expect([shown, distance(node, heroMgr.node) < 80]).toEqual([[['+5']], true]);
});

test('a full pantry shows only what found room', async () => {
  const fight = await startFight();
  GRecord.setResItem(Wood, GRecord.getResMax(Wood) - 2);
  const shown = watchGains();
  for (const _ of [1, 2]) dropBesideTeam(heapOf(Wood, 5));
  expect(objects()).toHaveLength(2);
  await fight.play(2.5);
  expect(shown).toEqual([['+2']]);
});

test('the last relic material of a day is shown, and the next makes no object', async () => {
  const fight = await startFight();
  GRecord.addLimNum(RelicUpRes, GRecord.getRelicUpMax(RelicUpRes) - 1);
  const shown = watchGains();
  for (const _ of [1, 2]) dropBesideTeam(heapOf(RelicUpRes, 1));
  expect(objects()).toHaveLength(1);
  await fight.play(2.5);
  expect(shown).toEqual([
    ['bar', RelicUpRes, 1],
    ['toast', GD.ResType.Item, RelicUpRes, 1],
  ]);
});

test('gear lies on the ground as the piece that went into the bag', async () => {
  const fight = await startFight();
  const shown = watchGains();
  dropBesideTeam(plainGear(0));
  const piece = GRecord.getResEquip(GD.ResType.Equip).at(-1)?.[GD.EqpIdx.Id] ?? -1;
  await fight.play(1);
  expect(objects()[0].icon.frame).toMatchObject({ path: `texture/ui/icon/${DBManager.getEquipData(piece)?.icon}` });
  await fight.play(1.5);
  expect(shown).toEqual([['toast', GD.ResType.Equip, piece, 1]]);
});

test('a tree pays once, counts, and grows back', async () => {
  const fight = await startFight({ map: GROVE });
  const tree = game.curMap.collections.at(-1)!;
  const before = GRecord.getResItemCount(Wood);
  for (const _ of [1, 2, 3, 4]) tree.reduceHp(3);
  expect([tree.isAlive(), GRecord.getResItemCount(Wood) - before, gameRecord.t_wood]).toEqual([false, 2, 1]);
  expect(await fight.until(() => tree.isAlive(), 60)).toBeCloseTo(tree.resetTime, 0);
  expect(tree.hp).toBe(tree.hpMax);
});

test('time on other maps counts for a felled tree, and a new world level brings it back', async () => {
  const fight = await startFight({ map: GROVE });
  const tree = () => game.curMap.collections.at(-1)!;
  tree().reduceHp(99);
  const felledAt = engine.platform.now();
  await visit(fight, TEST_MAP_ID);
  await fight.play(20);
  await visit(fight, GROVE);
  const left = tree().resetTime - (engine.platform.now() - felledAt) / 1000;
  expect(tree().isAlive()).toBe(false);
  expect(Math.abs(tree().curCD - left)).toBeLessThan(2);
  Collection.clearRefresh();
  await visit(fight, TEST_MAP_ID);
  await visit(fight, GROVE);
  expect(tree().isAlive()).toBe(true);
});
