import { type Node, type Sprite, stopTweens, type Tween, tween } from '../../../engine/index.ts';

/** Pulses the node's scale for ever. */
export function addActionBreathe(node: Node, scale = 0.9, time = 0.3): void {
  const { scaleX, scaleY } = node;
  tween(node)
    .to(time, { scaleX: scaleX * scale, scaleY: scaleY * scale })
    .to(time, { scaleX, scaleY })
    .repeatForever()
    .start();
}

/** Scales the node up from small, with an overshoot. */
export function addActionPopUp(node: Node): void {
  node.scale = 0.3;
  tween(node).to(0.1, { scale: 1.2 }).to(0.05, { scale: 1 }).start();
}

/** Scales the node down to nothing. */
export function addActionShut(node: Node, done?: () => void): void {
  tween(node)
    .to(0.05, { scale: 1.2 })
    .to(0.1, { scale: 0 })
    .call(() => done?.())
    .start();
}

export function addActionFadeInOut(node: Node, time = 0.5): void {
  tween(node).to(time, { opacity: 80 }).to(time, { opacity: 255 }).repeatForever().start();
}

/** Shakes the node by an angle to both sides, twice, and again after each pause; its other tweens are stopped. */
export function addActionShake(node: Node, angle: number, time: number, pause: number): void {
  stopTweens(node);
  node.angle = 0;
  tween(node)
    .to(time / 2, { angle })
    .to(time, { angle: -angle })
    .to(time, { angle })
    .to(time, { angle: -angle })
    .to(time / 2, { angle: 0 })
    .delay(pause)
    .repeatForever()
    .start();
}

const shakes = new WeakMap<Node, Tween<Node>>();

/**
 * Jolts the node by `dy` a number of times. A second shake during the first is ignored, so that the node comes to rest
 * where it was.
 */
export function screenShake(node: Node, times: number, dy: number): void {
  const running = shakes.get(node);
  if (times < 1 || (running && !running.isStopped)) return;
  const { y } = node;
  const shake = tween(node)
    .delay(0.05)
    .set({ y: y + dy })
    .delay(0.05)
    .set({ y })
    .repeat(times);
  shakes.set(node, shake.start());
}

export function setSpriteGray(sprite: Sprite, grey: boolean): void {
  sprite.grey = grey;
}
