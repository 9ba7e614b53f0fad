import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import type { Node, Point } from '../../engine/index.ts';
import { ViewLayers } from '../../screens/top/ViewLayers.ts';
import { TouchPad } from './TouchPad.ts';

const { GamePause, GameResume, UserAngle, UserRun } = GD.OnMessage;

/** The joystick of the battle: it tells the heroes' leader whether to run, and in which direction. */
export class MovePad extends TouchPad {
  /** Shows where the finger points. */
  arrow: Node | null = null;
  /** The dead zone: a shorter drag does not start the leader. */
  minDis = 5;
  isMove = false;
  /** Whether the player holds keys that steer nothing, because a finger could not steer either. */
  private areKeysIdle = false;

  protected override start(): void {
    super.start();
    GConfig.onEvent(GamePause, () => this.onTouchEnd(), this);
    GConfig.onEvent(GameResume, () => this.repeatKeys(), this);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    CCTools.clearEventByTarget(this);
  }

  protected override update(): void {
    if (this.hasKeys && ViewLayers.coversScene !== this.areKeysIdle) this.repeatKeys();
  }

  protected override keyAngleChanged(angle: number): void {
    this.areKeysIdle = ViewLayers.coversScene;
    const runs = angle >= 0 && !this.areKeysIdle;
    GConfig.emitEvent(UserRun, runs);
    if (runs) GConfig.emitEvent(UserAngle, angle);
    else this.isMove = false; // a finger that goes on dragging sets off again
  }

  protected override touchStart(): void {
    if (this.arrow) this.arrow.active = false;
  }

  protected override touchMove(angle: number, { x, y }: Point): void {
    if (this.arrow) {
      this.arrow.active = true;
      this.arrow.angle = angle;
    }
    if (!this.isMove) {
      if (Math.hypot(x, y) < this.minDis) return;
      this.isMove = true;
      GConfig.emitEvent(UserRun, true);
    }
    GConfig.emitEvent(UserAngle, angle);
  }

  protected override touchEnd(): void {
    this.isMove = false;
    GConfig.emitEvent(UserRun, false);
  }
}

declare module '../../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.UserRun]: [isRunning: boolean];
    [GD.OnMessage.UserAngle]: [degrees: number];
  }
}
