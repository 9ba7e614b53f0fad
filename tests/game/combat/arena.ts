import { vi } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import type { BulletData, SkillData } from '../../../src/base/tables/battle.ts';
import { BulletManager } from '../../../src/battle/combat/BulletManager.ts';
import { Shooter } from '../../../src/battle/combat/Shooter.ts';
import type { Role } from '../../../src/battle/fighters/Role.ts';
import { heroMgr } from '../../../src/battle/running.ts';
import type { FightSetup } from '../../../src/dev/Fight.ts';
import { assets, type Point } from '../../../src/engine/index.ts';
import { tableAsset } from '../../../tools/build/tables/tableAsset.ts';
import { startFight } from '../../../tools/fight.ts';

export const [PUFFCAP, BOSS] = [1, 21];
export const FULL_HP = 10_000;
/** The first id of the rows that tests add. */
export const TEST_ID = 900_000;

/** Adds rows to a design table. */
export function addRows(name: 'BulletData' | 'SkillData' | 'BuffData', rows: object[]): void {
  const all = [...(DBManager.getDb(name)?.values() ?? []), ...rows].map((row) => ({ ...row }));
  DBManager.initDatabase({ [name]: tableAsset(name, all) });
}

/** A fight in which nobody acts on their own, so that a test's bullets are the only ones. */
export async function startArena(setup: FightSetup = {}) {
  const fight = await startFight({ heroes: [10], ...setup });
  heroMgr.enabled = false;
  const [hero] = fight.heroes;
  hero.stopAll();
  return {
    fight,
    hero,
    /** A motionless foe whose centre is at an offset from the hero's centre. */
    async addDummy(x: number, y = 0, id = PUFFCAP) {
      const foe = await fight.addFoe(id, { hp: FULL_HP });
      foe.initStartPos({ x: hero.centerPos.x + x, y: hero.centerPos.y + y - foe.centerY });
      foe.enabled = false;
      return foe;
    },
  };
}

/** Starts a skill that fires these bullets, whose ids count from `TEST_ID`. The first volley leaves at once. */
export async function fire(owner: Role, aim: Point, bullets: Partial<BulletData>[], skill: Partial<SkillData> = {}) {
  // A small round bullet: the turret's.
  const model = DBManager.getBulletData(DBManager.getHeroBuildingData(10)?.skId ?? -1)?.model;
  addRows(
    'BulletData',
    bullets.map((row, index) => ({ id: TEST_ID + index, model, moveType: 0, life: 1, speed: 600, ...row })),
  );
  const plain = { range: 600, cd: 1, clearCD: -1, shot: 1, bltNum: 1, bltType: 0, shootH: 1, sId: -1, exSkill: -1 };
  addRows('SkillData', [{ id: TEST_ID, bulletId: [TEST_ID], ...plain, ...skill }]);
  await BulletManager.loadSkill(TEST_ID);
  const shooter = new Shooter(owner);
  owner.aimPos = aim;
  owner.curRange = plain.range;
  shooter.init(TEST_ID);
  shooter.startShoot();
  shooter.runShooter(0);
  return shooter;
}

/** Gives a fighter fixed values in place of computed attributes. */
export function pin(role: Role, values: Record<string, number>): void {
  for (const [name, value] of Object.entries(values)) Object.defineProperty(role, name, { value, configurable: true });
}

/** The next asset that is asked for seems not to be loaded, and arrives before the next frame. */
export function delayNextLoad(): void {
  const bundle = assets.bundle('game');
  if (bundle) vi.spyOn(bundle, 'get').mockReturnValueOnce(null);
}
