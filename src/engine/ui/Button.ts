import { Component } from '../core/Component.ts';
import { EngineEvent, engine } from '../core/Engine.ts';
import type { Point } from '../core/geometry.ts';
import { input } from '../input/Input.ts';
import { stopTouch, type Touch, TouchPhase } from '../input/Touch.ts';
import { type Tween, tween } from '../tween/Tween.ts';
import { type ComponentHandler, callHandlers } from './handlers.ts';

const PRESSED_SCALE = 0.95;
const PRESS_SECONDS = 0.1;

/**
 * Calls its handlers when its node is tapped; the node shrinks a little under the finger. A tap that was meant for what
 * lay there a moment before is ignored.
 */
export class Button extends Component {
  handlers: ComponentHandler[] = [];

  /** Whether it can be pressed. It keeps touches from what lies behind it in any case. */
  interactable = true;

  /** Whether a tap goes without the event `Clicked`, to which the game plays its click sound. */
  silent = false;

  /** Whether what it does cannot be undone. It then ignores hasty taps, even after one of its own. */
  isFinal = false;

  private finger: Touch | null = null;
  private shownAt = 0;
  private rest: { scaleX: number; scaleY: number } | null = null;
  private motion: Tween<object> | null = null;

  constructor() {
    super();
    this.given.push('handlers'); // copies do what they are copied from does
  }

  protected override onEnable(): void {
    const { node } = this;
    this.shownAt = engine.platform.now();
    node.on(TouchPhase.Start, this.pressed, this);
    node.on(TouchPhase.Move, stopTouch, this);
    node.on(TouchPhase.End, this.released, this);
    node.on(TouchPhase.Cancel, this.left, this);
  }

  protected override onDisable(): void {
    this.node.events.clearTarget(this);
    this.finger = null;
    this.motion?.stop();
    if (this.rest) Object.assign(this.node, this.rest);
    this.rest = null;
  }

  /** Whether a tap at that place would be ignored, because it was meant for what lay there a moment before. */
  wouldStray(place: Point): boolean {
    return input().wouldStray(this.node, place, this.shownAt, this.isFinal);
  }

  /** What a tap does. */
  protected click(): void {
    callHandlers(this.handlers, this);
    if (!this.silent) engine.events.emit(EngineEvent.Clicked);
  }

  private pressed(touch: Touch): void {
    touch.stop();
    if (!this.interactable || this.finger) return;
    touch.isStray = this.wouldStray(touch);
    if (touch.isStray) return;
    touch.isPress = true;
    this.finger = touch;
    this.rest ??= { scaleX: this.node.scaleX, scaleY: this.node.scaleY };
    this.scaleTo(PRESSED_SCALE);
  }

  private left(touch: Touch): void {
    touch.stop();
    if (touch !== this.finger) return;
    this.finger = null;
    this.scaleTo(1);
  }

  private released(touch: Touch): void {
    const clicks = touch === this.finger && this.interactable;
    this.left(touch);
    if (!clicks) return;
    touch.hasClicked = true;
    input().cancelPresses();
    this.click();
  }

  private scaleTo(share: number): void {
    const { node, rest } = this;
    if (!rest) return;
    this.motion?.stop();
    this.motion = tween(node)
      .to(PRESS_SECONDS, { scaleX: rest.scaleX * share, scaleY: rest.scaleY * share })
      .call(() => {
        if (share === 1) this.rest = null;
      })
      .start();
  }
}
