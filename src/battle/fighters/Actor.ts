import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import {
  BoxCollider,
  CircleCollider,
  Collider,
  Node,
  type Point,
  pauseTweens,
  RigidBody,
  resumeTweens,
  tween,
} from '../../engine/index.ts';
import { game } from '../running.ts';
import { AttachedEffects } from './AttachedEffects.ts';
import { angleTo, cosDegrees, sinDegrees } from './geometry.ts';
import { rushSpeed } from './rush.ts';

const FLOAT_HEIGHT = 100;

/** A fighter's presence on the map: its body and movement, its figure, shadow and effects. `Role` builds on it. */
export abstract class Actor extends GameComponent {
  /** From the feet, where the node is, up to the centre. */
  centerY = 30;
  hitR = 30;
  hitOffset: Readonly<Point> = { x: 0, y: 0 };

  isRush = false;
  rushTime = 0;
  isStealth = false;
  stealthCD = 0;

  body: RigidBody | null = null;
  /** The figure; flashes, hiding and floating apply to it. */
  drawNode: Node | null = null;
  /** Carries the effects and bars in the map's bullet layer, and follows the centre. */
  effNode: Node | null = null;
  /** Lies in the map's shadow layer and follows the feet. */
  shadow: Node | null = null;

  isMove = false;
  moveSpeed = 150;
  curSpeed = this.moveSpeed;
  protected _moveSpeedRate = 1;
  moveAngle = 0;
  /** A pull that is added to the movement. */
  gravitySpeed = 0;
  gravityAngle = 0;
  isFreeze = false;

  isPause = false;

  private effects: AttachedEffects | null = null;
  private freezes = 0;

  /** Tints a node, and with it everything below. */
  static setColor(node: Node, colour: number): void {
    node.tint = colour;
  }

  set drawColor(colour: number) {
    if (this.drawNode) Actor.setColor(this.drawNode, colour);
  }

  get moveSpeedRate(): number {
    return this._moveSpeedRate;
  }

  set moveSpeedRate(value: number) {
    this._moveSpeedRate = value;
  }

  get centerPos(): Point {
    return { x: this.node.x, y: this.node.y + this.centerY };
  }

  // --- setting up

  /** Takes the node's rigid body, and the hit circle from its colliders. */
  protected initBody(): void {
    this.body = this.getComponent(RigidBody);
    for (const collider of this.node.getComponents(Collider)) {
      if (collider instanceof BoxCollider) this.hitR = collider.width / 2;
      else if (collider instanceof CircleCollider && collider.tag === 0) this.hitR = collider.radius;
      else continue;
      this.hitOffset = collider.offset;
    }
  }

  /** Creates `effNode` on the first call. The map gives it a parent. */
  initEffNode(): Node {
    this.effNode ??= new Node('effNode');
    this.effects ??= new AttachedEffects(this.effNode);
    return this.effNode;
  }

  /** Creates the shadow. The map gives it a parent. */
  protected initShadow(name = 's'): void {
    this.shadow = VeskAssetManager.getAndCreatePf(AD.Path.PrefabShadow + name);
  }

  // --- effects

  /** Shows an effect at an offset from the centre. A kept one stays until `hideEff`, and is reused. */
  async showEff(name: string, keep = true, position?: Point): Promise<Node | null> {
    return this.effects?.show(name, keep, position) ?? null;
  }

  hideEff(name: string): void {
    this.effects?.hide(name);
  }

  /** Lifts the figure into the air and drops it again. */
  floatingAnim(seconds: number): void {
    if (!this.drawNode) return;
    tween(this.drawNode)
      .by(seconds / 2, { y: FLOAT_HEIGHT }, 'quadOut')
      .by(seconds / 2, { y: -FLOAT_HEIGHT }, 'quadIn')
      .start();
  }

  // --- states

  /** Freezes are counted: the fighter moves again when the last one has ended. */
  startFreeze(): void {
    this.freezes++;
    this.isFreeze = true;
  }

  stopFreeze(): void {
    this.freezes = Math.max(0, this.freezes - 1);
    this.isFreeze = this.freezes > 0;
  }

  /** Dashes so that the centre, where its bullets sit, heads for the aim. */
  protected startRush(aim: Point | null, seconds: number, length: number): void {
    if (aim) this.moveAngle = angleTo(this.centerPos, aim);
    this.isRush = true;
    this.isMove = true;
    this.rushTime = seconds;
    this.curSpeed = rushSpeed(seconds, length);
  }

  startStealth(seconds: number): void {
    this.stealthCD = seconds;
    this.setHidden(true);
  }

  /** Hides or shows the figure and its collider. A fighter with several colliders extends this. */
  protected setHidden(hidden: boolean): void {
    this.isStealth = hidden;
    if (this.drawNode) this.drawNode.active = !hidden;
    const collider = this.getComponent(Collider);
    if (collider) collider.enabled = !hidden;
  }

  stopMove(): void {}

  onGamePause(): void {
    this.isPause = true;
    this.body?.setVelocity(0, 0);
    if (this.drawNode) pauseTweens(this.drawNode);
  }

  onGameResume(): void {
    this.isPause = false;
    if (this.drawNode) resumeTweens(this.drawNode);
  }

  /** Whether the fighter itself or the whole battle is paused. */
  protected get isHalted(): boolean {
    return this.isPause || Boolean(game?.isPause);
  }

  // --- each frame

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.GamePause, () => this.onGamePause());
    this.subscribe(GD.OnMessage.GameResume, () => this.onGameResume());
  }

  protected override lateUpdate(_seconds: number): void {
    if (this.isPause) return;
    this.updateZIndex();
    this.updateEffNode();
    this.updateShadow();
  }

  protected override onDestroy(): void {
    this.effNode?.destroy();
    this.shadow?.destroy();
  }

  runRush(seconds: number): void {
    if (!this.isRush) return;
    this.rushTime -= seconds;
    if (this.rushTime > 0) return;
    this.isRush = false;
    this.stopMove();
  }

  runMove(_seconds: number): void {
    if (!this.isMove || this.isFreeze) return;
    const speed = this.curSpeed * this.moveSpeedRate;
    this.body?.setVelocity(
      speed * cosDegrees(this.moveAngle) + this.gravitySpeed * cosDegrees(this.gravityAngle),
      speed * sinDegrees(this.moveAngle) + this.gravitySpeed * sinDegrees(this.gravityAngle),
    );
  }

  runStealth(seconds: number): void {
    if (!this.isStealth) return;
    this.stealthCD -= seconds;
    if (this.stealthCD <= 0) this.setHidden(false);
  }

  /** Fighters lower on the screen are drawn in front. */
  updateZIndex(): void {
    this.node.zIndex = -this.node.y;
  }

  updateEffNode(): void {
    this.effNode?.setPosition(this.node.x, this.node.y + this.centerY);
  }

  updateShadow(): void {
    this.shadow?.setPosition(this.node.x, this.node.y);
  }
}
