import { describe, expect, test, vi } from 'vitest';
import foeTable from '../../content/tables/EnemyModuleData.ts';
import { Buff } from '../../content/tables/kit/buffs.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { GD } from '../../src/base/define/GD.ts';
import { GConfig } from '../../src/base/events/GConfig.ts';
import { BulletManager } from '../../src/battle/combat/BulletManager.ts';
import { placeTeam } from '../../src/battle/director/maps.ts';
import { Run } from '../../src/battle/director/Run.ts';
import { DropManager } from '../../src/battle/drops/DropManager.ts';
import { AreaCircle } from '../../src/battle/enemies/AreaCircle.ts';
import { Enemy } from '../../src/battle/enemies/Enemy.ts';
import { EnemyManager } from '../../src/battle/enemies/EnemyManager.ts';
import { FOOT_HEIGHT } from '../../src/battle/enemies/rules.ts';
import { distance } from '../../src/battle/fighters/geometry.ts';
import { isLineClear } from '../../src/battle/fighters/steering.ts';
import { BODY_RADIUS } from '../../src/battle/heroes/BodyTag.ts';
import { Hero } from '../../src/battle/heroes/Hero.ts';
import { game, heroMgr, TEST_MAP_ID } from '../../src/battle/running.ts';
import { AStar } from '../../src/battle/world/AStar.ts';
import { closeScreens } from '../../src/dev/closeScreens.ts';
import type { Fight } from '../../src/dev/Fight.ts';
import type { Point } from '../../src/engine/index.ts';
import { LOCAL_KEY } from '../../src/record/device/localRecord.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { GAME_KEY } from '../../src/record/saving/save.ts';
import { startFight } from '../../tools/fight.ts';
import { killFoes } from './director/testKit.ts';

const TILE = 128;
const [PIP, BURDOCK, FEN, DEWEY] = [10, 20, 100, 170];
const [PUFFCAP, SPITNETTLE, STUMPLING, RAM, STUMPJAW, GLOOMCAP] = [1, 2, 3, 11, 21, 22];

/** A hero who neither deals nor takes damage; `hits` counts what would have hurt. */
async function sparring(hero = FEN, map?: number) {
  const fight = await startFight({ heroes: [hero], map });
  Hero.dmgRate = 0;
  const { mock } = vi.spyOn(fight.heroes[0], 'reduceHp').mockReturnValue(false);
  return { fight, hits: () => mock.calls.length };
}

/** Makes one skill the next, and plays until the foe begins it. */
async function beginSkill(fight: Fight, foe: Enemy, index: number): Promise<void> {
  foe.skCDs = foe.skills.map((_, other) => (other === index || other === 0 ? 0 : 99));
  foe.skCounts.fill(99);
  await fight.until(() => foe.isAttack && foe.curSkIdx === index);
}

const fromLeader = (x: number, y: number): Point => ({ x: heroMgr.node.x + x, y: heroMgr.node.y + y });
const warnings = () => game.curMap.node.getComponentsInChildren(AreaCircle);
const experience = () => GRecord.getResItemCount(GD.ItemId.Exp) + 1e9 * GRecord.getUserLv();

/** The first row of each model, and the bosses that cannot walk. */
const MODELS = foeTable.rows.filter(
  (row, index, rows) => row.speed === 0 || rows.findIndex(({ model }) => model === row.model) === index,
);

test.each(MODELS)('$model ($id) uses every skill, dies, pays and respawns', async ({ id }) => {
  const { fight, hits } = await sparring(PIP);
  // Healers and drummers need a mate.
  const mate = await fight.addFoe(STUMPLING, { offset: { x: 330, y: 260 }, hp: 1e9 });
  mate.startFreeze();
  mate.hp = 1;
  await EnemyManager.loadEnemy(id);
  const map = game.curMap;
  Object.assign(map, { enemyIds: [id], enemyPos: [fromLeader(220, 0)] });
  const slotted = () => fight.foes.find(({ mapIdx }) => mapIdx === 0);
  map.refreshEnemy();
  const foe = slotted() as Enemy;
  foe.initProp(5);
  foe.hp /= 2;

  const outcome = () => [hits(), fight.foes.length, foe.hp, mate.hp, mate.buffMap.size].join();
  for (const index of foe.skills.keys()) {
    const before = outcome();
    // Some skills scatter, so they get a few tries.
    for (let tries = 0; tries < 8 && outcome() === before; tries++) {
      await beginSkill(fight, foe, index);
      foe.skCDs.fill(99);
      await fight.until(() => !foe.isAttack, 4);
      foe.skCDs.fill(99);
      expect(foe.shooter?.isRun ?? false).toBe(false);
      await fight.until(() => !BulletManager.bullets.some(({ role }) => role === foe), 5);
    }
    expect(outcome(), `skill ${index}`).not.toBe(before);
    for (const helper of fight.foes) if (helper.life >= 0) helper.remove();
  }

  const before = experience();
  expect(foe.reduceHp(2 * foe.hp)).toBe(true);
  expect(experience() > before).toBe(foe.exp > 0);
  // The boss of a world pauses the game with the news that the next difficulty is open.
  await fight.play(0.1);
  await closeScreens(fight.run);
  const { refreshCD } = foe.dbMdData;
  await fight.until(() => !foe.isValid, 2);
  if (refreshCD > 0) expect(slotted()).toBeUndefined();
  fight.run.platform.advance(refreshCD * 1000);
  map.refreshEnemy();
  expect(slotted()?.id).toBe(id);
});

describe.each([
  { what: 'leap', id: PUFFCAP, skill: 1, away: 220, step: [0, 200] },
  { what: 'fan', id: SPITNETTLE, skill: 1, away: 280, step: [0, 220] },
  { what: 'belly flop', id: STUMPLING, skill: 1, away: 120, step: [-200, 0] },
  { what: 'puddle', id: 102, skill: 1, away: 280, step: [0, 220] },
  { what: 'dash', id: 302, skill: 1, away: 250, step: [0, 180] },
  { what: 'double dash', id: RAM, skill: 1, away: 250, step: [0, 220] },
  { what: 'stomp', id: STUMPJAW, skill: 1, away: 150, step: [-240, 0] },
  { what: 'rain of rocks', id: STUMPJAW, skill: 2, away: 300, step: [0, 420] },
  { what: 'star of lanes', id: 221, skill: 1, away: 300, step: [0, 230] },
  { what: 'boomerang', id: 221, skill: 2, away: 300, step: [0, 200] },
  { what: 'ambush', id: 321, skill: 1, away: 300, step: [0, 400] },
])('the $what', ({ id, skill, away, step: [x, y] }) => {
  const REACTION_SECONDS = 0.3;

  async function hitsTaken(react: (fight: Fight) => Promise<void>): Promise<number> {
    const { fight, hits } = await sparring();
    const foe = await fight.addFoe(id, { offset: { x: away, y: 0 } });
    await beginSkill(fight, foe, skill);
    await fight.play(REACTION_SECONDS);
    await react(fight);
    // The hero stays where the player has led it.
    fight.heroes[0].startFreeze();
    await fight.until(() => !foe.isAttack);
    foe.skCDs.fill(99);
    await fight.play(1.5);
    return hits();
  }

  test('hits who stays on the mark', async () => {
    expect(await hitsTaken(async () => {})).toBeGreaterThan(0);
  });

  test('misses who leaves the mark', async () => {
    expect(await hitsTaken((fight) => fight.walkTo(fromLeader(x, y)))).toBe(0);
  });
});

test('warnings fill up over their time, turned to the aim, and then go', async () => {
  const { fight } = await sparring();
  const foe = await fight.addFoe(PUFFCAP, { offset: { x: 900, y: 0 } });
  foe.aimPos = { x: foe.node.x, y: foe.node.y + 300 };
  foe.parseOrder_showAreaCircle(1, 150, 90, true);
  foe.parseOrder_showAreaRect(1, 400, 80, 30, true);
  foe.parseOrder_showAreaRect2(1, 400, 80);
  const [sector, lane, band] = foe.curAreas;
  await fight.play(0.5);
  expect([sector.angle, lane.angle, band.angle, band.y]).toEqual([90, 120, 180, foe.aimPos.y]);
  const { spOut, spIn } = sector.getComponent(AreaCircle) as AreaCircle;
  expect([sector.scale, spOut.fillStart, spOut.fillRange]).toEqual([3, -0.125, 0.25]);
  expect(spIn.node.scale).toBeCloseTo(0.5);
  expect(lane.child('fill')?.width).toBeCloseTo(200);
  await fight.play(0.55);
  expect(foe.curAreas.filter((area) => area.isValid)).toEqual([]);
});

test.each([
  { what: 'a boss', rate: 1, boss2: -1, coins: [GD.ItemId.AbGachaCoin, GD.ItemId.AbExchangeCoin], hasTreasure: true },
  { what: 'a boss without the lamp', rate: 0.25, boss2: -1, coins: [GD.ItemId.AbGachaCoin], hasTreasure: false },
  { what: 'the second boss', rate: 1, boss2: STUMPJAW, coins: [], hasTreasure: false },
])('in the abyss $what drops the coins $coins, and treasure: $hasTreasure', async (row) => {
  const { rate, boss2, coins, hasTreasure } = row;
  const { fight } = await sparring();
  const boss = await fight.addFoe(STUMPJAW);
  game.run = new Run(-1, { curChallenge: GD.ChallengeType.Abyss, curChId: 1, curChRate: rate, boss2 });
  const { mock } = vi.spyOn(DropManager, 'dropAbyssItem').mockClear();
  const drops = vi.spyOn(DropManager, 'drop').mockClear().mock;
  boss.parseOrder_destroy();
  expect([...new Set(mock.calls.map(([item]) => item))]).toEqual(coins);
  const { bsDrop } = DBManager.getChAbyssData(1)!;
  expect(drops.calls.some(([table]) => table === bsDrop)).toBe(hasTreasure);
});

test('a freeze breaks the attack and its warning, and ends with the last freeze', async () => {
  const { fight, hits } = await sparring();
  const foe = await fight.addFoe(STUMPLING, { offset: { x: 120, y: 0 } });
  await beginSkill(fight, foe, 1);
  await fight.play(0.3);
  expect(warnings()).toHaveLength(1);
  foe.addBuff(Buff.Freeze, 1, 0.5);
  foe.addBuff(Buff.Stun, 1, 4);
  await fight.until(() => !foe.hasBuff(Buff.Freeze));
  expect([warnings().length, foe.isAttack, foe.isFreeze]).toEqual([0, false, true]);
  await fight.until(() => !foe.hasBuff(Buff.Stun));
  expect(hits()).toBe(0);
  await fight.until(() => hits() > 0, 3);
});

test('a foe that is drawn too far goes home with full hp', async () => {
  const { fight } = await sparring();
  const foe = await fight.addFoe(PUFFCAP, { offset: { x: 200, y: 0 } });
  foe.reduceHp(foe.hpMax / 2);
  await fight.play(0.1);
  await fight.walkTo(fromLeader(-900, 0));
  await fight.until(() => foe.isBack);
  expect([foe.hp, foe.targetRole]).toEqual([foe.hpMax, null]);
  await fight.until(() => !foe.isBack, 4);
  expect(distance(foe.node, foe.startPos)).toBeLessThan(60);
});

test.each([PUFFCAP, STUMPJAW])('foe %d walks around the walls of a real map', async (id) => {
  const { fight } = await sparring(FEN, 0);
  for (const other of fight.foes) other.remove();
  const map = game.curMap;
  const cells = AStar.gridsList.flat().filter(({ pass }) => pass === 0);
  const places = cells.map(({ x, y }) => ({ x: (x + 0.5) * TILE, y: (y + 0.5) * TILE }));
  const detours = places.flatMap((from) =>
    places
      .filter((to) => distance(from, to) > 2.2 * TILE && distance(from, to) < 3.2 * TILE && !isLineClear(map, from, to))
      .filter((to) => (map.searchPathByPos(from, to)?.length ?? 99) <= 5)
      .map((to) => [from, to]),
  );
  expect(detours.length).toBeGreaterThan(0);
  const [hero] = fight.heroes;
  hero.startFreeze();
  for (const [from, to] of detours.filter((_, index) => index % Math.ceil(detours.length / 12) === 0)) {
    hero.node.position = heroMgr.node.position = to;
    const foe = await fight.addFoe(id, { offset: { x: from.x - to.x, y: from.y - to.y } });
    foe.targetRole = hero;
    await fight.until(() => foe.isAttack, 8);
    foe.remove();
  }
});

// Other foes that join this fight beat the team, or draw it off the elite.
test.each([
  ['south', 0, -200],
  ['west', -300, 0],
  ['north', 0, 150],
])('a young team beats the first elite from the %s', async (_, x, y) => {
  const fight = await startFight({ map: 1, heroes: [PIP, BURDOCK, FEN, DEWEY], level: 5 });
  const elite = fight.foes.find(({ id }) => id === RAM) as Enemy;
  placeTeam({ x: elite.node.x + x, y: elite.node.y + y });
  await fight.until(() => !elite.isAlive(), 60);
});

test('a group spreads out around its target', async () => {
  const { fight } = await sparring(PIP);
  for (let count = 0; count < 6; count++) await fight.addFoe(103, { offset: { x: 250, y: count } });
  await fight.play(6);
  const gaps = fight.foes.flatMap((foe, index) =>
    fight.foes.slice(0, index).map(({ node }) => distance(foe.node, node)),
  );
  expect(Math.min(...gaps)).toBeGreaterThan(65);
  expect(fight.foes.filter(({ skCDs, isAttack }) => isAttack || skCDs[0] > 0).length).toBeGreaterThanOrEqual(5);
});

test('no foe is too wide to reach a hero that it touches from below', async () => {
  const { fight } = await sparring(PIP);
  const touching = BODY_RADIUS + FOOT_HEIGHT - fight.heroes[0].hitR;
  for (const { id, model } of MODELS) {
    const foe = await fight.addFoe(id);
    expect(foe.feet.radius + touching, model).toBeLessThan(foe.skills[0].range);
  }
});

test('helpers take the level of their caller and leave when their time is over', async () => {
  const { fight } = await sparring();
  const boss = await fight.addFoe(GLOOMCAP, { level: 12 });
  await beginSkill(fight, boss, 2);
  await fight.until(() => !boss.isAttack);
  boss.remove();
  expect(fight.foes.map(({ lv, mapIdx }) => [lv, mapIdx])).toEqual(Array(3).fill([12, -1]));
  const resume = game.holdFight();
  await fight.play(25);
  resume();
  expect(fight.foes).toHaveLength(3);
  expect(await fight.until(() => EnemyManager.enemyCount === 0)).toBeGreaterThan(10);
});

test('the experience of a foe counts the difficulty and the efficient camp once each', async () => {
  const { fight } = await sparring();
  const foe = await fight.addFoe(PUFFCAP, { level: 1 });
  Object.assign(Hero, { expRate: 1.25, diffExpRate: 2 });
  const before = experience();
  foe.parseOrder_destroy();
  foe.parseOrder_destroy();
  expect(experience() - before).toBe(foe.exp * 2.5);
  expect(GRecord.getTotalMinion()).toBe(1);
});

test('the materials that a foe drops are those of the difficulty', async () => {
  const { fight } = await sparring();
  const foe = await fight.addFoe(RAM, { level: 1 });
  GRecord.setDifficulty(2, 0);
  const drop = vi.spyOn(DropManager, 'drop');
  foe.parseOrder_destroy();
  expect(drop.mock.calls.map(([table]) => table)).toContain(foe.dbMdData.drop1 + 2);
});

test("the fall of a world's boss opens the next difficulty", async () => {
  const { fight } = await sparring();
  const boss = await fight.addFoe(DBManager.getWorldLevelData(0)!.param);
  boss.parseOrder_destroy();
  expect(GRecord.getDiffMax(0)).toBe(1);
});

test.each([50, 51, 52, 53, 54, 55, 56])('boss of the day %i cannot walk, but reaches a ranged hero', async (id) => {
  const { fight, hits } = await sparring();
  await fight.addFoe(id, { offset: { x: 380, y: 0 } });
  await fight.until(() => hits() > 0, 10);
});

test('the Boss challenge adds up the damage until the run is over', async () => {
  const { fight } = await sparring();
  const boss = await fight.addFoe(50);
  const totals: number[] = [];
  GConfig.onEvent(GD.OnMessage.BossDmgChange, (total) => totals.push(total));
  game.run = new Run(-1, { curChallenge: GD.ChallengeType.Boss });
  boss.dmgReduction = 50;
  boss.reduceHp(100);
  boss.reduceHp(40);
  game.curMap.isWin = true;
  boss.reduceHp(100);
  expect([totals, Enemy.bossDmg]).toEqual([[50, 70], 70]);
});

test('only stamps of maps that wait for a foe are stored, and none of the tutorial', async () => {
  const { run } = await startFight();
  const later = run.platform.now() / 1000 + 60.5;
  Enemy.setRefreshTime(1, 1, -1);
  Enemy.setRefreshTime(1, 2, later);
  Enemy.setRefreshTime(2, 0, -1);
  Enemy.setRefreshTime(990, 0, later);
  Enemy.saveRefreshTime();
  Enemy.clearRefresh();
  GRecord.loadLocalRecord();
  Enemy.loadRefreshTime();
  const stamps = [
    Enemy.getRefreshTime(1, 0),
    Enemy.getRefreshTime(1, 2),
    Enemy.getRefreshTime(2, 0),
    Enemy.getRefreshTime(990, 0),
  ];
  expect(stamps).toEqual([0, later, 0, 0]);
});

test.each([1, 24 * 365])('foes and trees come back after a clock that was %i h ahead', async (hours) => {
  const fight = await startFight({ map: 0 });
  const { platform } = fight.run;
  const standing = () => [fight.foes.length, game.curMap.collections.filter((tree) => tree.isAlive()).length];
  const before = standing();
  platform.time += hours * 3_600_000;
  killFoes(fight);
  for (const tree of game.curMap.collections) tree.reduceHp(99);
  expect(standing()).toEqual([0, 0]);
  platform.time -= hours * 3_600_000;
  for (const map of [TEST_MAP_ID, 0]) {
    game.changeMap(map);
    await fight.transition();
  }
  expect(standing()).toEqual(before);
});

test.each([
  ['an elite', RAM, GRecord.getTotalElite],
  ['a boss', STUMPJAW, GRecord.getTotalBoss],
])('what %s has brought is on the device before the time of its return', async (_, id, countOf) => {
  const { fight } = await sparring();
  const foe = await fight.addFoe(id);
  foe.mapIdx = 0;
  const { storage } = fight.run.platform;
  const stored = new Map<string, string>();
  // The game is closed as soon as the time is on the device.
  vi.spyOn(storage, 'set').mockImplementation((key, text) => {
    if (!stored.has(LOCAL_KEY)) stored.set(key, text);
  });
  foe.reduceHp(foe.hpMax * 100);
  expect([countOf(), stored.has(LOCAL_KEY)]).toEqual([1, true]);
  expect(stored.get(GAME_KEY) === GRecord.getRecordString()).toBe(true);
});

test.each([
  ['hops aside', false, 'move'],
  ['stays still while frozen', true, 'idle'],
])('a standing foe that is pushed %s', async (_, isFrozen, clip) => {
  const { fight } = await sparring();
  const foe = await fight.addFoe(PUFFCAP, { offset: { x: 900, y: 0 } });
  if (isFrozen) foe.startFreeze();
  await fight.play(1);
  expect(foe.look?.anim?.current).toBe('idle');
  foe.body?.setVelocity(0, 200);
  await fight.play(0.1);
  expect([foe.isMove, foe.look?.anim?.current]).toEqual([false, clip]);
  await fight.play(2);
  expect(foe.look?.anim?.current).toBe('idle');
});
