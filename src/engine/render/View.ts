import type { Picture } from './Picture.ts';
import { Container, type InstructionSet, type Renderer, type RenderLayer } from './pixi.ts';

/** The pipe that takes changed pictures to their batch. */
export const VIEW_PIPE = 'view';

/** What stands for a node in the drawing library: its place among the others, and the picture that it shows, if any. */
export class View extends Container {
  override renderPipeId = '';
  private shown: Picture | null = null;

  get picture(): Picture | null {
    return this.shown;
  }

  set picture(next: Picture | null) {
    if (next === this.shown) return;
    this.shown = next;
    this.renderPipeId = next ? VIEW_PIPE : '';
    if (next) next.view = this;
    this.rebuild();
  }

  /** Has the picture painted again before the next frame is drawn. */
  repaint(): void {
    // A component that is switched off may change, too; it has no place in the batch.
    if (this.didViewUpdate || !this.shown) return;
    this.didViewUpdate = true;
    (this.renderGroup ?? this.parentRenderGroup)?.onChildViewUpdate(this);
  }

  /** Has everything around it collected again before the next frame is drawn: something came, went or grew. */
  rebuild(): void {
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  override collectRenderablesSimple(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    const { shown, children } = this;
    if (shown?.refresh()) renderer.renderPipes.batch.addToBatch(shown, instructions);
    this.didViewUpdate = false;
    for (let i = 0; i < children.length; i++) children[i].collectRenderables(instructions, renderer, layer);
  }
}
