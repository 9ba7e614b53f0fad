import { GMusic } from '../../base/audio/GMusic.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { input, isValid, type Node, stopTweens, type Touch, TouchPhase, tween } from '../../engine/index.ts';

const PRESSED = 0.95;
const PRESS_SECONDS = 0.1;

/**
 * Base class of buttons that bring their own behaviour, as those of the battle display do.
 * It plays the click sound, and its node, or another one that it names, shrinks a little under the finger.
 */
export abstract class CptButton extends GameComponent {
  /** The node that is pressed; by default the component's own. */
  m_ndTarget: Node | null = null;
  /** The rest scale, read from the target at the start. */
  m_iScaleX = 1;
  m_iScaleY = 1;

  /** Whether what it does cannot be undone, as with a `Button`. */
  protected readonly isFinal: boolean = false;

  private finger: Touch | null = null;
  /** Touches that do not click: another finger was down, or they were meant for what lay over the button. */
  private readonly others = new Set<Touch>();

  get target(): Node {
    return this.m_ndTarget ?? this.node;
  }

  protected override beforeStart(): void {
    const { target } = this;
    target.on(TouchPhase.Start, this.onTouchStart, this);
    target.on(TouchPhase.End, this.onTouchEnd, this);
    target.on(TouchPhase.Cancel, this.onTouchCancel, this);
    this.m_iScaleX = target.scaleX;
    this.m_iScaleY = target.scaleY;
  }

  protected override afterDestroy(): void {
    super.afterDestroy();
    if (isValid(this.target)) this.target.events.clearTarget(this);
  }

  onTouchStart(touch: Touch): void {
    touch.stop();
    touch.isStray = input().wouldStray(this.target, touch, 0, this.isFinal);
    if (this.finger || touch.isStray) this.others.add(touch);
    else this.finger = touch;
    this.scaleTo(PRESSED);
  }

  onTouchCancel(touch: Touch): void {
    touch.stop();
    if (touch === this.finger) this.finger = null;
    this.others.delete(touch);
    this.scaleTo(1);
  }

  onTouchEnd(touch: Touch): void {
    const clicks = !this.others.has(touch);
    this.onTouchCancel(touch);
    if (!clicks) return;
    this.onClick();
    GMusic.playClick();
  }

  abstract onClick(): void;

  private scaleTo(share: number): void {
    const { target } = this;
    if (!isValid(target)) return;
    stopTweens(target);
    tween(target)
      .to(PRESS_SECONDS, { scaleX: this.m_iScaleX * share, scaleY: this.m_iScaleY * share })
      .start();
  }
}
