import { type Engine, engine, type System } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';
import { toScreen } from '../render/onScreen.ts';

/** Elements of the page that lie over nodes and follow them from frame to frame. */
class Overlays implements System {
  private readonly shown = new Map<HTMLElement, Node>();
  private readonly canvas: HTMLCanvasElement;

  constructor({ platform }: Engine) {
    this.canvas = platform.canvas as HTMLCanvasElement; // without one nobody asks for overlays
  }

  add(node: Node, element: HTMLElement): void {
    element.style.position = 'fixed';
    this.shown.set(element, node);
    this.place(element, node);
    this.canvas.after(element);
  }

  remove(element: HTMLElement): void {
    this.shown.delete(element);
    element.remove();
  }

  /** Runs when everything has its place. */
  draw(): void {
    for (const [element, node] of this.shown) this.place(element, node);
  }

  stop(): void {
    for (const element of this.shown.keys()) this.remove(element);
  }

  private place({ style }: HTMLElement, node: Node): void {
    const box = this.canvas.getBoundingClientRect();
    const unit = box.width / engine.visibleSize.width;
    const { x, y, width, height } = node.rect;
    const from = toScreen(node, x, y + height);
    const to = toScreen(node, x + width, y);
    style.left = `${box.left + from.x * unit}px`;
    style.top = `${box.bottom - from.y * unit}px`;
    style.width = `${(to.x - from.x) * unit}px`;
    style.height = `${(from.y - to.y) * unit}px`;
    style.setProperty('--unit', `${unit}px`);
  }
}

/**
 * Lays an element of the page over a node; the answer takes it away again. Its style can count in units of the game with
 * `var(--unit)`. Without a canvas nothing is shown.
 */
export function layOver(node: Node, make: (document: Document) => HTMLElement): () => void {
  const { canvas } = engine.platform;
  if (!canvas) return () => {};
  const overlays = engine.system(Overlays);
  const element = make(canvas.ownerDocument);
  overlays.add(node, element);
  return () => overlays.remove(element);
}
