import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Buff } from '../../../content/tables/kit/buffs.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import type { BulletData } from '../../../src/base/tables/battle.ts';
import { BulletManager } from '../../../src/battle/combat/BulletManager.ts';
import { DmgStatics } from '../../../src/battle/combat/DmgStatics.ts';
import { AimType, MoveType, VolleyType } from '../../../src/battle/combat/kinds.ts';
import type { Shooter } from '../../../src/battle/combat/Shooter.ts';
import type { Enemy } from '../../../src/battle/enemies/Enemy.ts';
import { distance, raised } from '../../../src/battle/fighters/geometry.ts';
import type { Hero } from '../../../src/battle/heroes/Hero.ts';
import { startFight } from '../../../tools/fight.ts';
import { addRows, BOSS, delayNextLoad, FULL_HP, fire, PUFFCAP, pin, startArena, TEST_ID } from './arena.ts';

let arena: Awaited<ReturnType<typeof startArena>>;
let hero: Hero;

const lost = (foe: Enemy) => Math.round(FULL_HP - foe.hp);
const flying = () => BulletManager.bullets.filter((bullet) => bullet.isValid);

beforeEach(async () => {
  arena = await startArena();
  hero = arena.hero;
  pin(hero, { attack: 100, critical: 0, dodge: 0, dmgReduction: 0, hpMax: FULL_HP });
  hero.hp = FULL_HP;
});

describe('volleys', () => {
  test('leave at their interval, turn their fan and take their bullets in turn', async () => {
    const skill = { shot: 3, shotCD: 0.5, bltNum: 2, bltAngle: 10, addAngle: 15, bltType: VolleyType.InTurn };
    const shooter = await fire(hero, raised(hero.centerPos, 100), [{}, {}], {
      ...skill,
      bulletId: [TEST_ID, TEST_ID + 1],
    });
    const counts = Array.from({ length: 6 }, () => {
      shooter.runShooter(0.25);
      return flying().length;
    });
    expect(counts).toEqual([2, 4, 4, 6, 6, 6]);
    expect(flying().map(({ id, moveAngle }) => `${id - TEST_ID}: ${moveAngle}`)).toEqual([
      '0: 80',
      '0: 90',
      '1: 95',
      '1: 105',
      '0: 110',
      '0: 120',
    ]);
  });

  test('a patch adds to the numbers and ids, and multiplies the damage', async () => {
    const shooter = await fire(hero, hero.centerPos, [{}, {}], { per: 200, bulletId: [TEST_ID, TEST_ID + 1] });
    BulletManager.clear();
    addRows('SkillData', [{ ...shooter.skData, id: TEST_ID + 1, shot: 0, bltNum: 1, per: 150, bulletId: [1] }]);
    shooter.init(TEST_ID, TEST_ID + 1);
    shooter.shoot();
    expect(flying().map(({ id, damage }) => [id - TEST_ID, damage])).toEqual(Array(4).fill([1, 300]));
  });

  test('stopping ends only the bullets that break, and a missing row costs only its own bullets', async () => {
    const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
    const bulletId = [TEST_ID + 9, TEST_ID, TEST_ID + 1];
    const shooter = await fire(hero, hero.centerPos, [{ break: true }, {}], { bulletId, bltNum: 2 });
    expect(flying()).toHaveLength(4);
    shooter.stopShoot();
    expect(flying().map(({ id }) => id - TEST_ID)).toEqual([1, 1]);
    expect(logged.mock.calls.map(([, text]) => text)).toEqual([`can not find bullet data ${TEST_ID + 9}`]);
    logged.mockRestore();
  });

  test.each<[string, (shooter: Shooter) => void, number]>([
    ['appears late', () => {}, 1],
    ['is dropped after a map change', () => BulletManager.clear(), 0],
    ['is dropped when its owner has fallen', ({ role }) => role.reduceHp(FULL_HP), 0],
    ['is dropped when it breaks with its skill', (shooter) => shooter.stopShoot(), 0],
  ])('a bullet that is still loading %s', async (_, meanwhile, left) => {
    const foe = await arena.addDummy(500);
    const shooter = await fire(foe, hero.centerPos, [{ break: true }]);
    BulletManager.clear();
    delayNextLoad();
    shooter.shoot();
    expect(flying()).toEqual([]);
    meanwhile(shooter);
    await arena.fight.play(0.1);
    expect(flying()).toHaveLength(left);
  });

  test.each([
    [MoveType.OnTarget, 0, 1],
    [MoveType.OnTarget, 3, 3],
    [MoveType.Arc, 0, 1],
    [MoveType.Line, 0, 0],
    [MoveType.Line, 2, 2],
  ])('kind %i with %i targets fires %i of five bullets', async (moveType, targets, fired) => {
    for (let i = 0; i < targets; i++) await arena.addDummy(200, 100 * i);
    await fire(hero, hero.centerPos, [{ moveType }], { bltNum: 5 });
    expect(flying()).toHaveLength(fired);
  });
});

describe('flight', () => {
  test.each<[string, Partial<BulletData>, number[]]>([
    ['a straight bullet ends at its first hit', {}, [100, 0, 0]],
    ['one that pierces once hits two', { through: 1 }, [100, 100, 0]],
    ['an arc hits only where it lands', { moveType: MoveType.Arc, aimType: AimType.FarthestOpponent }, [0, 0, 100]],
    ['a blast at the aim', { moveType: MoveType.AtAim, through: 9, per: 50 }, [0, 0, 50]],
    ['a boomerang hits on both ways', { moveType: MoveType.Boomerang, speed: 1200, through: 9 }, [200, 100, 0]],
    ['an orbit hits on each turn', { moveType: MoveType.Orbit, speed: 150, aSpeed: 450, through: 9 }, [200, 0, 0]],
    ['a bounce follows each hit', { moveType: MoveType.Bounce, life: 0.4, speed: 80, through: 2 }, [300, 0, 0]],
  ])('%s', async (_, bullet, damage) => {
    const foes = [await arena.addDummy(150), await arena.addDummy(300), await arena.addDummy(450)];
    await fire(hero, foes[2].centerPos, [bullet]);
    await arena.fight.play(1.5);
    expect(foes.map(lost)).toEqual(damage);
    expect(BulletManager.bullets).toEqual([]);
  });

  test('a homing bullet turns round, and finds another target when its own is gone', async () => {
    const [first, second] = [await arena.addDummy(-200), await arena.addDummy(0, 300)];
    await fire(hero, raised(hero.centerPos, -100), [{ moveType: MoveType.Homing, speed: 300, aSpeed: 360, life: 4 }]);
    expect(flying()[0].target).toBe(first);
    first.remove();
    await arena.fight.play(3);
    expect(lost(second)).toBe(100);
  });

  test('bullets on the owner follow it, and an orbit ends with it', async () => {
    const owner = await arena.addDummy(400);
    const bullets = [{ moveType: MoveType.OnOwner }, { moveType: MoveType.Orbit, speed: 80, aSpeed: 90 }];
    await fire(owner, hero.centerPos, bullets, { bulletId: [TEST_ID, TEST_ID + 1] });
    owner.node.y += 200;
    await arena.fight.play(0.1);
    expect(flying().map(({ node }) => Math.round(distance(node, owner.centerPos)))).toEqual([0, 80]);
    owner.remove();
    await arena.fight.play(0.1);
    expect(flying().map(({ moveType }) => moveType)).toEqual([MoveType.OnOwner]);
  });

  test("sub-bullets drop on the way and carry their parent's damage", async () => {
    const parent = { subId: TEST_ID + 1, subDelay: 0.2, subInv: 0.3, life: 0.6 };
    await fire(hero, raised(hero.centerPos, 100), [parent, { moveType: MoveType.AtAim }], { per: 70 });
    pin(hero, { attack: 1 });
    await arena.fight.play(0.7);
    const heights = flying().map(({ node, damage }) => [Math.round((node.y - hero.centerPos.y) / 60), damage]);
    expect(heights).toEqual([
      [2, 70],
      [5, 70],
    ]);
  });
});

describe('hits', () => {
  test('a critical hit on a boss takes every bonus, its reduction once, is credited and heals', async () => {
    const boss = await arena.addDummy(300, 0, BOSS);
    pin(hero, { critical: 100, critDmg: 200, bossDmg: 50, absorbPer: 10, recoverPer: 0, cureHp: 0 });
    hero.hp = FULL_HP - 100;
    boss.addBuff(Buff.Weak);
    boss.dmgReduction = 25;
    await fire(hero, boss.centerPos, [{ per: 50, exPer: [GD.BuffType.AttDown, 20] }], { per: 400 });
    await arena.fight.play(1);
    expect(lost(boss)).toBe(200 * 1.2 * 2 * 1.5 * 0.75);
    expect([...DmgStatics.heroMap]).toEqual([[hero.id, 540]]);
    expect(hero.hp).toBe(FULL_HP - 100 + 54);
  });

  test('poison grows with the carried damage, and the owner gains a buff for each type on the target', async () => {
    const foe = await arena.addDummy(200);
    const func = [0, Buff.WoundUp, GD.BuffType.Poison, GD.BuffType.Burn, GD.BuffType.AttDown];
    await fire(hero, foe.centerPos, [{ per: 10, buff: [Buff.Poison, Buff.Weak], func }], { per: 500 });
    await arena.fight.play(0.5);
    expect([Buff.Poison, Buff.Weak].map((id) => foe.buffMap.get(id)?.[0].rate)).toEqual([5, 1]);
    expect(hero.buffMap.get(Buff.WoundUp)).toHaveLength(2);
  });

  test.each([
    [true, 0, 1],
    [false, 100, 0],
  ])('a hero who always dodges: basic attack %s costs %i, and %i bullets fly on', async (isBase, damage, left) => {
    const foe = await arena.addDummy(200);
    foe.attack = 100;
    pin(hero, { dodge: 100 });
    await fire(foe, hero.centerPos, [{}]);
    flying()[0].isBase = isBase;
    await arena.fight.play(0.8);
    expect([FULL_HP - hero.hp, flying().length]).toEqual([damage, left]);
  });

  test.each([
    ['a boss', BOSS, 60],
    ['an ordinary foe', PUFFCAP, 100],
  ])('%s hits a hero who resists bosses, and weakens him unless he is invincible', async (_, id, damage) => {
    const foe = await arena.addDummy(200, 0, id);
    foe.attack = 100;
    pin(hero, { bossDmgReduction: 40, invincible: 1 });
    const strike = async () => {
      await fire(foe, hero.centerPos, [{ buff: [Buff.Weak] }]);
      await arena.fight.play(0.8);
    };
    await strike();
    expect([FULL_HP - hero.hp, hero.buffMap.has(Buff.Weak)]).toEqual([0, false]);
    pin(hero, { invincible: 0 });
    await strike();
    expect([FULL_HP - hero.hp, hero.buffMap.has(Buff.Weak)]).toEqual([damage, true]);
  });

  test('a shield is as strong as its giver', async () => {
    pin(hero, { attack: 500 });
    await fire(hero, hero.centerPos, [{ moveType: MoveType.AtAim, aimType: AimType.Owner, buff: [Buff.Shield] }]);
    await arena.fight.play(0.1);
    expect(hero.buffMap.get(Buff.Shield)?.[0].rate).toBe(5);
  });

  test('a lasting bullet hits a hero once, whichever colliders it has meanwhile', async () => {
    const foe = await arena.addDummy(200);
    foe.attack = 100;
    await fire(foe, raised(hero.node, 15), [{ moveType: MoveType.AtAim, through: 9 }]);
    for (const tag of [2, 1, 2] as const) {
      hero.changeCollider(tag);
      await arena.fight.play(0.1);
    }
    expect(FULL_HP - hero.hp).toBe(100);
  });

  test.each([
    ['on its way', 2],
    ['at work', 1],
  ] as const)('a hero %s is hit at its figure, not at the ground around its feet', async (_, tag) => {
    const foe = await arena.addDummy(400);
    foe.attack = 100;
    hero.changeCollider(tag);
    await fire(foe, raised(hero.node, -22), [{ moveType: MoveType.AtAim, through: 9 }]);
    await arena.fight.play(0.1);
    expect(FULL_HP - hero.hp).toBe(0);
    await fire(foe, raised(hero.node, 10), [{ moveType: MoveType.AtAim, through: 9 }]);
    await arena.fight.play(0.1);
    expect(FULL_HP - hero.hp).toBe(100);
  });

  test.each([
    [AimType.FallenHeroes, 101],
    [AimType.Owner, 0],
  ])('a healing bullet of kind %i leaves a fallen hero with %i hp', async (aimType, hp) => {
    const team = await startArena({ heroes: [10, 20] });
    const [healer, fallen] = team.fight.heroes;
    pin(healer, { attack: 100 });
    pin(fallen, { hpMax: FULL_HP, dmgReduction: 0 });
    fallen.node.x += 300;
    fallen.invincibleCD = 0;
    fallen.reduceHp(fallen.hp);
    await fire(healer, fallen.centerPos, [{ moveType: MoveType.AtAim, aimType }]);
    await team.fight.play(0.2);
    expect(fallen.hp).toBe(hp);
  });
});

test('the same seed gives the same fight, to the last hit', async () => {
  const play = async (seed: number) => {
    const fight = await startFight({ heroes: [10, 20, 30, 40], level: 30, seed });
    for (const [index, id] of [1, 2, 3, 11].entries())
      await fight.addFoe(id, { offset: { x: 250, y: 90 * index }, hp: 1e6 });
    await fight.play(15);
    return [...fight.heroes, ...fight.foes].map(({ hp, node }) => [hp, node.x, node.y]);
  };
  const first = await play(3);
  expect(await play(3)).toEqual(first);
  expect(await play(4)).not.toEqual(first);
});

test('the statistics print whole damage by name, and only the headings when cleared', () => {
  const printed = vi.spyOn(console, 'log').mockImplementation(() => {});
  DmgStatics.addHeroDmg(10, 300.4);
  DmgStatics.addHeroDmg(10, 300.4);
  DmgStatics.addHBDmg(10, 1234);
  DmgStatics.showLog();
  DmgStatics.clear();
  DmgStatics.showLog();
  const lines = printed.mock.calls.map((values) => values.join(' '));
  printed.mockRestore();
  expect(lines.slice(1, 5)).toEqual([
    '10 Pip 600',
    '遗物伤害:',
    '建筑伤害:',
    `10 ${DBManager.getHeroBuildingData(10)?.model} 1.23k`,
  ]);
  expect(lines.slice(6)).toEqual(['英雄伤害:', '遗物伤害:', '建筑伤害:', 'buff伤害: 0']);
});
