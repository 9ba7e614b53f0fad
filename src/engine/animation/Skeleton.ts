import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';
import { instantiate, type Prefab } from '../prefab/Prefab.ts';
import { Animation, CLIP_FINISHED } from './Animation.ts';

/** Shows a figure that may be exchanged at any time: a prefab with an `Animation`, whose clips it plays by name. */
export class Skeleton extends Component {
  private data: Prefab | null = null;
  private figure: Node | null = null;

  constructor() {
    super();
    this.given.push('skeletonData'); // copies show what they are copied from
  }

  /** The figure; null shows none. */
  get skeletonData(): Prefab | null {
    return this.data;
  }

  set skeletonData(value: Prefab | null) {
    if (value === this.data) return;
    this.data = value;
    this.figure?.destroy();
    this.figure = value && instantiate(value);
    if (!this.figure) return;
    this.figure.transient = true;
    this.figure.on(CLIP_FINISHED, (name: string) => this.node.emit(CLIP_FINISHED, name));
    if (this.node) this.node.addChild(this.figure);
  }

  /** Plays a clip of the figure from its beginning; false when it has none of that name. */
  setAnimation(name: string, repeats = false): boolean {
    return this.figure?.getComponentInChildren(Animation)?.play(name, repeats) ?? false;
  }

  protected override onLoad(): void {
    if (this.figure && !this.figure.parent) this.node.addChild(this.figure);
  }
}
