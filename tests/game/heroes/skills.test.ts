import { expect, test, vi } from 'vitest';
import { GLOOBS } from '../../../content/art/rigs.ts';
import { Buff } from '../../../content/tables/kit/buffs.ts';
import { HERO_SKILLS, type HeroSkill } from '../../../content/tables/kit/heroSkills.ts';
import { PLAIN_ATTACKS, plainAttack } from '../../../content/tables/kit/plainAttacks.ts';
import { RELICS } from '../../../content/tables/kit/relics.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { BulletManager } from '../../../src/battle/combat/BulletManager.ts';
import { AimType, isHealing } from '../../../src/battle/combat/kinds.ts';
import type { Hero } from '../../../src/battle/heroes/Hero.ts';
import { heroMgr } from '../../../src/battle/running.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { type Fight, startFight } from '../../../tools/fight.ts';

const STUMPLING = 3;
/** Both skills are at their first level here. */
const LEVEL = 10;
const NEVER = 1e6;
const SNOW_GLOBE = 3;

const HEROES = Object.entries(HERO_SKILLS).map(([name, skills]) => ({
  name,
  skills,
  id: GLOOBS[name as keyof typeof HERO_SKILLS].id,
}));

/** By how many percent a buff raises the attack. */
function attackRaise(id: number): number {
  const { props = [], values = [] } = DBManager.getBuffData(id) ?? {};
  return props.includes(GD.Prop.AtkRate) ? values[props.indexOf(GD.Prop.AtkRate)] : 0;
}

/** Lets the hero's own decision use one slot once, and plays until all that it fired is over. */
async function useOnce(fight: Fight, hero: Hero, slot: number): Promise<void> {
  hero.skills.restart(NEVER);
  hero.skills.ready(0);
  hero.skills.ready(slot);
  await fight.until(() => hero.attacks.isAttack, 3);
  expect(hero.curSkIdx).toBe(slot);
  await fight.until(() => !hero.attacks.isAttack, 1);
  hero.skills.restart(NEVER);
  await fight.play(2.5);
  await fight.until(() => BulletManager.bullets.every(({ role }) => role !== hero), 3);
}

test.each(HEROES)('$name lands the plain attack and both skills', async ({ id, skills }) => {
  const fight = await startFight({ heroes: [id, id === 10 ? 100 : 10], level: LEVEL });
  const [hero, mate] = fight.heroes;
  const foe = await fight.addFoe(STUMPLING, { hp: 1e9 });
  for (const onlooker of [mate, foe]) onlooker.startFreeze();
  vi.spyOn(hero, 'critical', 'get').mockReturnValue(0);
  const { attack } = hero;
  const plain = skills[0].type === 1 ? skills[0] : PLAIN_ATTACKS[plainAttack(hero.dbData.type, 1) - 1];
  const hits = vi.spyOn(foe, 'reduceHp');
  const debuffs = vi.spyOn(foe, 'addBuff').mockReturnValue();

  const all: Omit<HeroSkill, 'icon'>[] = [plain, ...skills];
  for (const [slot, { per = 0, shot = 1, bullets = [], summons = [], buff = [] }] of all.entries()) {
    const [bullet] = bullets;
    hero.clearBuff();
    hero.node.position = heroMgr.node;
    mate.node.setPosition(hero.node.x - 100, hero.node.y);
    foe.node.setPosition(hero.node.x + 100, hero.node.y);
    mate.revive();
    mate.invincibleCD = 0;
    mate.hp = 1;
    if (bullet?.aimType === AimType.FallenHeroes) mate.reduceHp(1e6);
    hits.mockClear();
    debuffs.mockClear();

    await useOnce(fight, hero, slot);

    const raise = buff.reduce((sum, own) => sum + attackRaise(own), 0);
    const amount = (attack * (1 + raise / 100) * per) / 100;
    for (const own of buff) expect(hero.hasBuff(own)).toBe(true);
    if (summons.length > 0) {
      expect(heroMgr.tempHeros.length + heroMgr.buildings.length).toBe(DBManager.getSummonData(summons[0])?.num);
      expect(hits).toHaveBeenCalled();
    } else if (isHealing(bullet.aimType ?? 0)) {
      const lasting = bullet.buff?.filter((one) => one !== Buff.Clean) ?? [];
      expect([...mate.buffMap.keys()]).toEqual(lasting);
      if (per > 0) expect(mate.hp).toBeCloseTo(1 + amount);
    } else {
      expect(hits.mock.calls.length).toBeGreaterThanOrEqual(shot);
      for (const [dealt] of hits.mock.calls) expect(dealt).toBeCloseTo(amount);
      expect([...new Set(debuffs.mock.calls.map(([one]) => one))]).toEqual(bullet.buff ?? []);
    }
    expect(hero.look.anim.current).toBe('idle');
  }
});

test('neither a mage with the best exclusive weapon nor a relic hits foes far away', async () => {
  const { id } = GLOOBS.mirelle;
  const fight = await startFight({ heroes: [id], level: LEVEL });
  const [hero] = fight.heroes;
  const near = await fight.addFoe(STUMPLING, { hp: 1e9 });
  const far = await fight.addFoe(STUMPLING, { hp: 1e9, offset: { x: 1000, y: 0 } });
  for (const foe of [near, far]) foe.startFreeze();
  GRecord.gameRecord.exWeapon = [[id, 0, 50, 0, 0, 0, 0, 0, 0]];
  hero.initSkill(plainAttack(hero.dbData.type, 2));
  const hits = vi.spyOn(near, 'reduceHp');
  await useOnce(fight, hero, 0);
  expect([hits.mock.calls.length, far.hp]).toEqual([2, 1e9]);
  for (const relic of RELICS.keys()) {
    hero.initRelic(relic);
    await useOnce(fight, hero, 0);
  }
  expect(far.hp).toBe(1e9);
});

test('the Snow Globe freezes alone whoever stays near it, also with the slowest hero', async () => {
  const fight = await startFight({ heroes: [GLOOBS.professor_hum.id] });
  const [hero] = fight.heroes;
  hero.initSkill(plainAttack(hero.dbData.type, 2));
  hero.initRelic(SNOW_GLOBE);
  const foe = await fight.addFoe(STUMPLING, { hp: 1e9, offset: { x: 60, y: 0 } });
  Object.assign(foe, { _attack: 0 });
  await fight.until(() => foe.hasBuff(Buff.Freeze), 21);
});

test('an exclusive weapon of level 39 strengthens the first skill only', async () => {
  const fight = await startFight({ heroes: [GLOOBS.heron.id], level: LEVEL });
  const [hero] = fight.heroes;
  const foe = await fight.addFoe(STUMPLING, { hp: 1e9 });
  foe.startFreeze();
  vi.spyOn(hero, 'critical', 'get').mockReturnValue(0);
  vi.spyOn(GRecord, 'getExWeaponInfo').mockReturnValue([hero.id, 0, 39, 0, 0, 0, 0, 0, 0]);
  heroMgr.refreshSkill();
  expect(hero.skills.skPatch.map((patch) => patch >= 0)).toEqual([false, true, false]);
  await useOnce(fight, hero, 1);
  expect(1e9 - foe.hp).toBeCloseTo(hero.attack * 2.3 * 1.25);
});
