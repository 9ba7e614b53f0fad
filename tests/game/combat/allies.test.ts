import { expect, test } from 'vitest';
import { Buff } from '../../../content/tables/kit/buffs.ts';
import { RELICS } from '../../../content/tables/kit/relics.ts';
import { BulletManager } from '../../../src/battle/combat/BulletManager.ts';
import { DmgStatics } from '../../../src/battle/combat/DmgStatics.ts';
import { distance } from '../../../src/battle/fighters/geometry.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { FULL_HP, fire, pin, startArena } from './arena.ts';

const [GREAT_WICK, TIN_TURRET, BELL_POST] = [1, 10, 11];
const BURROW = 10;

function build(id: number, x: number) {
  const building = heroMgr.addHeroBuilding(id);
  if (!building) throw new Error(`No building ${id}`);
  building.node.setPosition(heroMgr.node.x + x, heroMgr.node.y);
  game.curMap.addFighter(building);
  return building;
}

test.each([
  [TIN_TURRET, 4 * 60],
  [BELL_POST, 2 * 90],
])('summoned building %i fires until its time is up, then leaves nothing behind', async (id, damage) => {
  const { fight, addDummy } = await startArena();
  const foe = await addDummy(-280);
  const building = Object.assign(build(id, -130), { attack: 100, life: 3 });
  await fight.play(5);
  expect([FULL_HP - foe.hp, DmgStatics.hbMap.get(id)]).toEqual([damage, damage]);
  expect([heroMgr.buildings, building.shadow?.isValid, building.effNode?.isValid]).toEqual([[], false, false]);
});

test('a turret takes the enemies near the leader, nearest to itself first', async () => {
  const { addDummy } = await startArena();
  const [behind, ahead] = [await addDummy(-100), await addDummy(200), await addDummy(450)];
  const turret = build(TIN_TURRET, 400);
  expect(turret.getTargets(9, turret.skRange)).toEqual([ahead, behind]);
});

test('a turret that was left on the field is no target in a maze', async () => {
  const { fight } = await startArena();
  const turret = Object.assign(build(TIN_TURRET, 200), { life: 60 });
  game.enterMazeMap(BURROW);
  await fight.transition();
  expect([heroMgr.getRoles(), turret.isValid]).toEqual([heroMgr.heros, false]);
});

test("enemies' bullets wear the guarded building down, and its fall loses the run", async () => {
  const { fight, addDummy } = await startArena();
  const wick = build(GREAT_WICK, 300);
  const foe = await addDummy(600);
  foe.attack = wick.hpMax * 0.6;
  await fire(foe, wick.centerPos, [{ buff: [Buff.Stun] }]);
  await fight.play(1);
  expect([wick.hp / wick.hpMax, wick.buffMap.size, game.curMap.isLose]).toEqual([0.4, 0, false]);
  expect(wick.reduceHp(wick.hp)).toBe(true);
  expect([game.curMap.isLose, wick.node.active]).toEqual([true, false]);
});

test('a relic needs both its count of attacks and its cooldown', async () => {
  const { fight, hero } = await startArena();
  hero.initRelic(0);
  const { relic } = hero;
  if (!relic) throw new Error('No relic');
  relic.skCount = 3;
  const firesAfter = async (attacks: number) => {
    BulletManager.clear();
    for (let i = 0; i < attacks; i++) relic.countSkill();
    await fight.play(0.1);
    return BulletManager.bullets.length > 0;
  };
  expect([await firesAfter(relic.skCount - 1), await firesAfter(1), await firesAfter(relic.skCount)]).toEqual([
    false,
    true,
    false,
  ]);
  await fight.play(relic.skCD);
  expect(await firesAfter(1)).toBe(true);
});

test('a relic catches up at one and a half times the speed of its hero', async () => {
  const { fight, hero } = await startArena();
  hero.initRelic(0);
  await fight.play(0.1);
  hero.moveSpeed = 200;
  hero.node.x += 100;
  const lag = () => Math.round(distance(hero.relic?.node ?? hero.node, hero.getRelicFollowPos()));
  await fight.play(0.2);
  expect(lag()).toBe(40);
  await fight.play(0.2);
  expect(lag()).toBe(0);
});

test.each([...RELICS.keys()])('relic %i hurts a foe or helps its hero', async (id) => {
  const { fight, hero, addDummy } = await startArena();
  const foe = await addDummy(90, 30);
  pin(hero, { attack: 100, hpMax: FULL_HP });
  hero.hp = 1;
  hero.aimPos = foe.centerPos;
  hero.initRelic(id);
  for (let i = 0; i < 10; i++) hero.relic?.countSkill();
  await fight.play(2);
  expect((DmgStatics.relicMap.get(id) ?? 0) + (hero.hp - 1) + hero.shieldHp).toBeGreaterThanOrEqual(70);
});
