import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';
import type { NodeRenderer } from '../core/Transform.ts';
import { Effect, Picture } from './Picture.ts';

/**
 * Draws its node, below the node's children. A node has one at a time: switching one on switches the other off.
 * A subclass fills its picture in `paint`, with a rectangle or with a mesh of its own, and calls `change` whenever
 * that would come out different.
 */
export abstract class RenderComponent extends Component implements NodeRenderer {
  readonly picture = new Picture((picture) => this.paint(picture));

  /** Fills the picture, which is empty, in the node's space with y upward; runs only when it is about to be seen. */
  protected abstract paint(picture: Picture): void;

  /** Has the picture painted anew. */
  change(): void {
    this.picture.change();
  }

  override get enabled(): boolean {
    return super.enabled;
  }

  override set enabled(value: boolean) {
    if (value === super.enabled) return;
    super.enabled = value;
    if (!this.node) return;
    if (value) {
      this.node.renderer = this;
      this.change(); // the node may have another size by now
    } else if (this.node.renderer === this) this.node.renderer = null;
  }

  /** Shows it without its colours. */
  get grey(): boolean {
    return (this.picture.effects & Effect.Grey) !== 0;
  }

  set grey(value: boolean) {
    this.setEffect(Effect.Grey, value);
  }

  /** Adds its light to what lies behind it instead of covering it. */
  get glow(): boolean {
    return (this.picture.effects & Effect.Glow) !== 0;
  }

  set glow(value: boolean) {
    this.setEffect(Effect.Glow, value);
  }

  /** How white it is, from 0 to 1, whatever its colours; for flashes. */
  get white(): number {
    return Math.floor(this.picture.effects / Effect.White) / 255;
  }

  set white(value: number) {
    const { picture } = this;
    const share = Math.round(Math.min(1, Math.max(0, value)) * 255);
    picture.effects = (picture.effects % Effect.White) + share * Effect.White;
  }

  /** @internal */
  override attached(): void {
    if (this.enabled) this.node.renderer = this;
  }

  /** @internal */
  resized(): void {
    this.change();
  }

  private setEffect(effect: number, on: boolean): void {
    const { picture } = this;
    picture.effects = on ? picture.effects | effect : picture.effects & ~effect;
  }
}

/** Makes a node and everything below it as white as that, from 0 to 1: a fighter flashes when it is hit. */
export function whiten(node: Node, share: number): void {
  if (node.renderer instanceof RenderComponent) node.renderer.white = share;
  for (const child of node.children) whiten(child, share);
}
