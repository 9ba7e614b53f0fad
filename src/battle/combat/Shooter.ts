import { DBManager } from '../../base/data/DBManager.ts';
import type { BulletData, SkillData } from '../../base/tables/battle.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { isValid, type Point } from '../../engine/index.ts';
import { playFightSound } from '../effects/playFightSound.ts';
import { angleTo, polar } from '../fighters/geometry.ts';
import type { Role } from '../fighters/Role.ts';
import { heroMgr } from '../running.ts';
import type { Bullet } from './Bullet.ts';
import { BulletManager } from './BulletManager.ts';
import { fanAngle } from './flight.ts';
import { AimType, isHealing, MoveType } from './kinds.ts';
import { idsOfVolley, patchedBulletIds } from './volley.ts';

/** How far homing bullets look for their first target. */
const HOMING_RANGE = 350;

/** Blows swish, and whatever flies leaves with a pop. */
const soundOf = ({ moveType }: BulletData): string =>
  moveType === MoveType.AtAim || moveType === MoveType.OnOwner ? 'se_swing' : 'se_shoot';

/** Fires a skill for its owner, in timed volleys. The owner calls `runShooter` every frame. */
export class Shooter {
  skId = 0;
  skData: SkillData | null = null;
  /** The patch that upgrades the skill. */
  skData2: SkillData | null = null;
  isHero: boolean;
  /** Whether this is the owner's basic attack, which heroes can dodge. */
  isBase = true;

  // The numbers of skill and patch together; `SkillData` explains them.
  shot = 0;
  shotCD = 0;
  bltNum = 1;
  bltAngle = 0;
  addAngle = 0;
  per = 100;
  bltOffset = 0;

  isRun = false;
  /** Seconds until the next volley. */
  cd = 0;
  /** Volleys left; 0 or less from the start means no end. */
  curShot = -1;
  /** How far the fan has turned since the start. */
  curAngle = 0;
  bltIdx = 0;
  /** Bullets that end when the emitter is stopped. */
  breakBullets: Bullet[] = [];

  private bulletIds: readonly number[] = [];
  private stops = 0;

  constructor(readonly role: Role) {
    this.isHero = role.kind !== 'enemy';
  }

  init(skillId: number, patchId = -1): void {
    const skill = DBManager.getSkillData(skillId);
    const patch = DBManager.getSkillData(patchId);
    this.skId = skillId;
    this.skData = skill;
    this.skData2 = patch;
    if (!skill) return;
    this.shot = skill.shot + (patch?.shot ?? 0);
    this.shotCD = skill.shotCD + (patch?.shotCD ?? 0);
    this.bltNum = skill.bltNum + (patch?.bltNum ?? 0);
    this.bltAngle = skill.bltAngle + (patch?.bltAngle ?? 0);
    this.addAngle = skill.addAngle + (patch?.addAngle ?? 0);
    this.per = patch ? (skill.per * patch.per) / 100 : skill.per;
    this.bulletIds = patchedBulletIds(skill, patch);
  }

  /** The first volley leaves at the next `runShooter`. */
  startShoot(): void {
    this.isRun = true;
    this.cd = 0;
    this.curShot = this.shot;
    this.curAngle = 0;
    this.bltIdx = 0;
  }

  stopShoot(): void {
    this.isRun = false;
    this.stops++;
    for (const bullet of this.breakBullets) bullet.node.destroy();
    this.breakBullets.length = 0;
  }

  runShooter(seconds: number): void {
    if (!this.isRun) return;
    this.cd -= seconds;
    if (this.cd > 0) return;
    this.cd = this.shotCD;
    this.shoot();
    if (this.curShot > 0 && --this.curShot === 0) this.isRun = false;
  }

  /** At most `count` fighters of an `AimType`. A range below 0 is unlimited. */
  getTargets(aimType: number, count: number, range = -1): Role[] {
    const { role } = this;
    switch (aimType) {
      case AimType.Opponents:
        return role.getTargets(count, range);
      case AimType.HurtHeroes:
        return heroMgr.getRecoverHeros(count);
      case AimType.NearestMates:
        return role.getMates(count, range, true, false);
      case AimType.FallenHeroes:
        return heroMgr.getReviveHeros(count);
      case AimType.FarthestOpponent:
        return listOf(role.getTargetFar(range));
      case AimType.WeakestOpponent:
        return listOf(role.getTargetLowHp(range));
      case AimType.RandomMates:
        return role.getMates(count, range, false, false);
      case AimType.RandomMatesAndOwner:
        return role.getMates(count, range, false, true);
      case AimType.Owner:
        return [role];
      default:
        return [];
    }
  }

  /** Fires one volley. */
  shoot(): void {
    const { role, bulletIds } = this;
    if (!this.skData || !role.isValid) return;
    const { bltType, shootH } = this.skData2 ?? this.skData;
    const from = role.getShootPos(shootH);
    const aim = role.aimPos ?? role.centerPos;
    for (const id of idsOfVolley(bulletIds, bltType, this.bltIdx)) {
      const row = BulletManager.rowOf(id + this.bltOffset);
      if (!row) continue;
      // Relics fire all the time, and would never be quiet.
      if (role.kind !== 'relic') playFightSound(soundOf(row));
      this.fire(row, from, aim);
    }
    this.curAngle += this.addAngle;
    this.bltIdx = (this.bltIdx + 1) % Math.max(1, bulletIds.length);
  }

  /** Creates the bullets of one row, laid out as their way of moving asks for. */
  private fire(row: BulletData, from: Point, aim: Point): void {
    const { role, bltNum } = this;
    const angle = angleTo(from, aim);
    const fan = (launch: (angle: number) => void) => {
      for (let i = 0; i < bltNum; i++) launch(fanAngle(angle + this.curAngle, i, bltNum, this.bltAngle));
    };
    const centres = (range: number) =>
      this.getTargets(row.aimType, bltNum, range).map((target) => (target.isValid ? target.centerPos : aim));

    switch (row.moveType) {
      case MoveType.Straight:
        fan((turned) => this.createBullet(row, from, turned));
        break;
      case MoveType.AtAim:
        fan(() => this.createBullet(row, aim, angle));
        break;
      case MoveType.OnOwner:
        fan(() => this.createBullet(row, role.centerPos, 0));
        break;
      case MoveType.Boomerang:
        fan((turned) => this.createBullet(row, from, turned, (bullet) => bullet.initBoomerang()));
        break;
      case MoveType.Orbit:
        fan((turned) => this.createBullet(row, polar(role.centerPos, turned, row.speed), turned));
        break;
      case MoveType.Homing: {
        const targets = this.getTargets(row.aimType, bltNum, HOMING_RANGE);
        const chooseTarget = (bullet: Bullet) => {
          bullet.target = JSTools.getRandomSingle(targets) ?? role.targetRole;
        };
        fan((turned) => this.createBullet(row, from, turned, chooseTarget));
        break;
      }
      case MoveType.OnTarget: {
        const places = centres(-1);
        for (const place of places) this.createBullet(row, place, angle);
        if (places.length === 0) this.createBullet(row, aim, 0);
        break;
      }
      default: {
        const ends = centres(role.curRange);
        if (ends.length === 0 && row.moveType !== MoveType.Line) ends.push(aim);
        for (const end of ends) this.createBullet(row, from, angleTo(from, end), (bullet) => bullet.initP2P(from, end));
      }
    }
  }

  /** The bullet carries the owner's numbers as they are now, however long it loads or flies. */
  private createBullet(row: BulletData, place: Point, angle: number, launch?: (bullet: Bullet) => void): void {
    const { role, stops } = this;
    const charge = {
      isHero: this.isHero,
      isBase: this.isBase,
      isCure: isHealing(row.aimType),
      isRevive: row.aimType === AimType.FallenHeroes,
      damage: (role.attack * this.per) / 100,
      critical: role.critical,
      critDmg: role.critDmg,
    };
    BulletManager.addBullet(row.id, role, (bullet) => {
      bullet.charge(charge);
      bullet.node.position = place;
      bullet.moveAngle = angle;
      launch?.(bullet);
      if (!row.break) return;
      if (stops === this.stops) this.breakBullets = [...this.breakBullets.filter(isValid), bullet];
      else bullet.node.destroy();
    });
  }
}

const listOf = (target: Role | null): Role[] => (target ? [target] : []);
