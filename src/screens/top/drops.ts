import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { engine, type Point, radians, SizeMode, tween } from '../../engine/index.ts';
import { ViewLayers } from './ViewLayers.ts';

const SIZE = 60;

/** Seconds between two icons. */
const STEP = 0.08;

const middle = (): Point => ({ x: engine.visibleSize.width / 2, y: engine.visibleSize.height / 2 });

/**
 * Bursts icons out of one world position and flies them to another. After each arrival, `arrived` gets the share of
 * icons that have landed.
 */
export function playDropAnim(
  path: string,
  count: number,
  start: Point = middle(),
  target: Point = middle(),
  arrived?: (share: number) => void,
): void {
  const top = ViewLayers.instance;
  if (!top) return;
  let there = 0;
  const fly = () => {
    const sprite = VeskAssetManager.addSprite(top.m_ndEffect);
    const { node } = sprite;
    sprite.sizeMode = SizeMode.Custom;
    node.setSize(SIZE, SIZE);
    node.worldPosition = start;
    VeskAssetManager.setSpriteFrame(sprite, path);
    const direction = radians(JSTools.randomInt(0, 359));
    const way = JSTools.randomInt(50, 150);
    tween(node)
      .by(0.3, { x: Math.cos(direction) * way, y: Math.sin(direction) * way }, 'cubicOut')
      .to(0.5, top.m_ndEffect.toLocal(target.x, target.y), 'cubicIn')
      .call(() => {
        arrived?.(++there / count);
        node.destroy();
      })
      .start();
  };
  for (let i = 0; i < count; i++) top.scheduleOnce(fly, i * STEP);
}

/** The same with an icon of an item or function. */
export function playDropAnimByIcon(
  icon: string,
  count: number,
  start?: Point,
  target?: Point,
  arrived?: (share: number) => void,
): void {
  playDropAnim(AD.Path.Icon + icon, count, start, target, arrived);
}
