import { DBManager } from '../../base/data/DBManager.ts';
import type { BulletData } from '../../base/tables/battle.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Animation, Collider, Component, type ContactListener, isValid, type Point } from '../../engine/index.ts';
import { angleTo, polar } from '../fighters/geometry.ts';
import { Role } from '../fighters/Role.ts';
import { BodyTag } from '../heroes/BodyTag.ts';
import { game } from '../running.ts';
import { BulletManager } from './BulletManager.ts';
import { alongAngle, alongArc, alongBoomerang, alongLine, turnTowards } from './flight.ts';
import { Outcome, strike } from './hits.ts';
import { isPointToPoint, MoveType } from './kinds.ts';

/** Emitted on a bullet's node when a point-to-point flight reaches its end. */
export const BULLET_LANDED = 'bullet-landed';

/** What a bullet gets from its emitter and hands on to its sub-bullets. */
type Charge = Pick<Bullet, 'isHero' | 'isBase' | 'isCure' | 'isRevive' | 'damage' | 'critical' | 'critDmg'>;

/** Colliders with these tags are for pushing, not for being hit: the bodies of heroes, and the feet of foes. */
const BODY_TAGS: readonly number[] = [BodyTag.Working, BodyTag.Following];
/** Seconds for which a point-to-point bullet can hit at its end point. */
const REST_SECONDS = 0.1;
const BOUNCE_RANGE = 150;
const RETARGET_RANGE = 400;
const RETARGET_COUNT = 99;

const ORIGIN: Point = { x: 0, y: 0 };
const next: Point = { x: 0, y: 0 };

/** Anything that a skill puts into the world to touch fighters: a projectile, a slash, a blast, an orbiting blade. */
export class Bullet extends Component implements ContactListener {
  id = 0;
  data!: BulletData;
  moveType = 0;
  /** Seconds left, of `maxLife`. */
  life = 10;
  maxLife = 10;
  /** Units per second, the height of an arc or the radius of an orbit. */
  speed = 300;
  /** Hits left after the next one. */
  curThrough = 0;
  /** Seconds until the next sub-bullet. */
  subCD = 0;

  role: Role | null = null;
  /** Whom a homing bullet follows. */
  target: Role | null = null;
  damage = 1;
  critical = 0;
  critDmg = 200;
  isHero = true;
  isBase = true;
  isCure = false;
  isRevive = false;

  startPos = ORIGIN;
  endPos = ORIGIN;
  /** It rests at the end point of its flight. */
  isEnd = false;
  /** It has bounced before. */
  isReflect = false;
  collider!: Collider;

  private look: Animation | null = null;
  private angle = 0;
  private wantsBounce = false;
  /** The fighters' colliders that it overlaps. Several of one fighter make one contact. */
  private readonly touching: Collider[] = [];

  /** The direction of travel. */
  get moveAngle(): number {
    return this.angle;
  }

  set moveAngle(angle: number) {
    this.angle = angle;
    if (this.data.rotate) this.node.angle = angle;
  }

  init(id: number): void {
    const row = DBManager.getBulletData(id);
    const collider = this.getComponent(Collider);
    if (!row || !collider) throw new Error(`Bullet ${id} needs a design row and a collider`);
    this.id = id;
    this.data = row;
    this.collider = collider;
    this.look = this.node.getComponentInChildren(Animation);
    this.moveType = row.moveType;
    this.life = this.maxLife = row.life;
    this.speed = row.speed;
    this.curThrough = row.through;
    this.subCD = row.subDelay;
  }

  charge(source: Charge): void {
    this.isHero = source.isHero;
    this.isBase = source.isBase;
    this.isCure = source.isCure;
    this.isRevive = source.isRevive;
    this.damage = source.damage;
    this.critical = source.critical;
    this.critDmg = source.critDmg;
  }

  /** Starts a flight that hits only at its end. */
  initP2P(start: Point, end: Point): void {
    this.startPos = start;
    this.endPos = end;
    this.collider.enabled = false;
  }

  initBoomerang(): void {
    this.startPos = this.node.position;
    this.endPos = polar(this.startPos, this.moveAngle, (this.speed * this.maxLife) / 4);
  }

  onBeginContact(other: Collider): void {
    if (BODY_TAGS.includes(other.tag) || this.curThrough < 0) return;
    const isKnown = this.touching.some(({ node }) => node === other.node);
    this.touching.push(other);
    if (isKnown) return;
    const outcome = strike(this, other.getComponent(Role));
    if (outcome === Outcome.Dodged) return;
    if (outcome === Outcome.Hit) this.curThrough--;
    if (this.curThrough < 0) this.node.destroy();
    // Bouncing switches the collider off, so it waits until all contacts of this step are in.
    else if (this.moveType === MoveType.Bounce) this.wantsBounce = true;
    else if (this.moveType === MoveType.Homing) this.retarget();
  }

  onEndContact(other: Collider): void {
    const index = this.touching.indexOf(other);
    if (index >= 0) this.touching.splice(index, 1);
  }

  protected override update(seconds: number): void {
    // The look waits too: a mark on the ground shows how much time is left.
    if (this.look) this.look.speed = game.isPause ? 0 : 1;
    if (game.isPause || !this.isValid) return;
    if (this.wantsBounce) this.bounce();
    this.move(seconds);
    this.age(seconds);
    this.dropSubBullets(seconds);
  }

  protected override lateUpdate(): void {
    const { role } = this;
    if (this.moveType !== MoveType.OnOwner || !isValid(role)) return;
    this.node.setPosition(role.node.x, role.node.y + role.centerY);
  }

  protected override onDestroy(): void {
    BulletManager.removeBullet(this);
  }

  private get progress(): number {
    return Math.min(1, Math.max(0, 1 - this.life / this.maxLife));
  }

  private move(seconds: number): void {
    if (this.isEnd) return;
    const { node } = this;
    switch (this.moveType) {
      case MoveType.Straight:
        node.position = alongAngle(next, node, this.angle, this.speed * seconds);
        break;
      case MoveType.Homing:
        this.steer(seconds);
        node.position = alongAngle(next, node, this.angle, this.speed * seconds);
        break;
      case MoveType.Arc:
      case MoveType.Bounce:
        alongArc(next, this.startPos, this.endPos, this.speed, this.progress);
        if (this.progress > 0) this.moveAngle = angleTo(node, next);
        node.position = next;
        break;
      case MoveType.Line:
        node.position = alongLine(next, this.startPos, this.endPos, this.progress);
        break;
      case MoveType.Boomerang:
        this.moveOutAndBack();
        break;
      case MoveType.Orbit:
        this.orbit(seconds);
    }
  }

  private steer(seconds: number): void {
    const { target } = this;
    if (isValid(target) && target.isAlive()) {
      this.moveAngle = turnTowards(this.angle, angleTo(this.node, target.centerPos), this.data.aSpeed * seconds);
    } else this.retarget();
  }

  private moveOutAndBack(): void {
    const { role, progress } = this;
    let home = this.startPos;
    if (progress >= 0.5) {
      if (!isValid(role)) {
        this.node.destroy();
        return;
      }
      home = role.centerPos;
      this.moveAngle = angleTo(this.endPos, home);
    }
    this.node.position = alongBoomerang(next, this.startPos, this.endPos, home, progress);
  }

  private orbit(seconds: number): void {
    if (!isValid(this.role)) {
      this.node.destroy();
      return;
    }
    this.moveAngle = (this.angle + this.data.aSpeed * seconds) % 360;
    this.node.position = alongAngle(next, this.role.centerPos, this.angle, this.speed);
  }

  private age(seconds: number): void {
    this.life -= seconds;
    if (this.life > 0) return;
    if (this.isEnd || !isPointToPoint(this.moveType)) {
      this.node.destroy();
      return;
    }
    this.isEnd = true;
    this.life = REST_SECONDS;
    this.node.position = this.endPos;
    this.collider.enabled = true;
    this.node.emit(BULLET_LANDED);
  }

  private dropSubBullets(seconds: number): void {
    const { subId, subInv } = this.data;
    if (subId < 0) return;
    this.subCD -= seconds;
    if (this.subCD > 0) return;
    this.subCD = subInv;
    const { position } = this.node;
    const { angle } = this;
    BulletManager.addBullet(subId, this.role, (bullet) => {
      bullet.charge(this);
      bullet.node.position = position;
      bullet.moveAngle = angle;
    });
  }

  private bounce(): void {
    this.wantsBounce = false;
    const [target] = isValid(this.role) ? this.role.getTargets(1, BOUNCE_RANGE) : [];
    if (!target) return;
    if (!this.isReflect) {
      this.isReflect = true;
      this.maxLife /= 2;
      this.speed /= 2;
    }
    this.life = this.maxLife;
    this.isEnd = false;
    this.initP2P(this.node.position, target.centerPos);
  }

  private retarget(): void {
    if (!isValid(this.role)) return;
    this.target = JSTools.getRandomSingle(this.role.getTargets(RETARGET_COUNT, RETARGET_RANGE)) ?? this.target;
  }
}
