import { Component, EngineEvent, engine, type Node } from '../engine/index.ts';

const FOOT_HEIGHT = 290;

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
    const { picture } = this;
    picture.scale = Math.max(1, width / picture.width, (height - FOOT_HEIGHT) / (picture.height - FOOT_HEIGHT));
    // It stands on the lower edge, and sinks as it grows, so that its dark foot stays as high as what lies on it.
    picture.y = (picture.height * picture.scale - height) / 2 - FOOT_HEIGHT * (picture.scale - 1);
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
