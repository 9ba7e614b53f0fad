import { Component, EngineEvent, engine, type Node } from '../engine/index.ts';

/** Keeps the backdrop of the first screens covering the screen, and lets its fireflies drift. */
export class Scenery extends Component {
  picture!: Node;
  fireflies!: Node;

  protected override onEnable(): void {
    engine.events.on(EngineEvent.Resized, this.cover, this);
    this.cover();
  }

  protected override onDisable(): void {
    engine.events.clearTarget(this);
  }

  private cover(): void {
    const { width, height } = engine.visibleSize;
    this.picture.scale = Math.max(1, width / this.picture.width, height / this.picture.height);
  }

  // They follow the device's clock, so that they keep their places when one scene replaces the other.
  protected override update(): void {
    const time = engine.platform.now() / 1000;
    for (const [index, firefly] of this.fireflies.children.entries()) {
      const phase = index * 2.4;
      firefly.x = Math.sin(phase * 3.1) * 300 + Math.sin(time * 0.5 + phase) * 40;
      firefly.y = Math.cos(phase * 1.7) * 260 + Math.sin(time * 0.37 + phase * 2) * 50;
      firefly.opacity = 150 + Math.sin(time * 1.8 + phase) * 105;
    }
  }
}
