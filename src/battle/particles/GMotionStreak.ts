import { engine, type Picture, type Point } from '../../engine/index.ts';
import { ParticleSprite, whiteAt } from './ParticleSprite.ts';

/** The most points of a ribbon. They are spread over its `fadeTime`, whatever the frame rate. */
const MAX_POINTS = 10;

/** Two triangles between each pair of corners and the next. */
const TRIANGLES = Uint16Array.from(
  Array.from({ length: MAX_POINTS - 1 }, (_, pair) => [0, 2, 1, 1, 2, 3].map((corner) => pair * 2 + corner)).flat(),
);

interface RibbonPoint extends Point {
  /** Seconds since the node was there. */
  age: number;
}

/**
 * A ribbon behind its moving node, which narrows and fades toward its end. It shows a vertical slice through the
 * middle of `spriteFrame`, in the node's tint.
 */
export class GMotionStreak extends ParticleSprite {
  /** Seconds that a point of the ribbon lives. */
  fadeTime = 0.2;
  /** Its width at the node, in world units. */
  stroke = 16;

  /** In world space, newest first; the first one follows the node. */
  private readonly points = Array.from({ length: MAX_POINTS }, (): RibbonPoint => ({ x: 0, y: 0, age: 0 }));
  private count = 0;

  /** Drops the ribbon, for a node that jumps to another place. */
  reset(): void {
    this.count = 0;
    this.change();
  }

  protected override onDisable(): void {
    this.reset();
  }

  protected override lateUpdate(seconds: number): void {
    if (!engine.isWatched) return;
    const { points, fadeTime } = this;
    for (let i = 0; i < this.count; i++) points[i].age += seconds;
    while (this.count > 0 && points[this.count - 1].age >= fadeTime) this.count--;
    if (this.count < 2 || points[1].age - seconds >= fadeTime / (MAX_POINTS - 1)) {
      const reused = points[MAX_POINTS - 1];
      points.copyWithin(1, 0);
      points[0] = reused;
      this.count = Math.min(this.count + 1, MAX_POINTS);
    }
    this.locate(points[0]);
    points[0].age = 0;
    this.change();
  }

  protected override paint(picture: Picture): void {
    const { mesh, points, count, frame } = this;
    if (!frame || count < 2) return;
    mesh.begin(MAX_POINTS * 2, TRIANGLES);
    const { u0, v0, u1, v1 } = frame.region;
    for (let i = 0; i < count; i++) {
      const { x, y, age } = points[i];
      const ahead = points[Math.max(i - 1, 0)];
      const behind = points[Math.min(i + 1, count - 1)];
      const dx = ahead.x - behind.x;
      const dy = ahead.y - behind.y;
      const left = 1 - age / this.fadeTime;
      const reach = (left * this.stroke) / 2 / (Math.sqrt(dx * dx + dy * dy) || 1);
      const color = whiteAt(Math.floor(255 * Math.min(1, left * 2)));
      mesh.add(x - dy * reach, y + dx * reach, (u0 + u1) / 2, v0, color);
      mesh.add(x + dy * reach, y - dx * reach, (u0 + u1) / 2, v1, color);
    }
    picture.setMesh(frame.texture, mesh, this.node);
  }
}
