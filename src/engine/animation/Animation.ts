import { Component } from '../core/Component.ts';
import { engine } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';
import { Sprite } from '../render/Sprite.ts';
import { type Clip, type Curve, curvesOf, type FrameKey } from './Clip.ts';

/** Emitted on the node of an `Animation` when a clip that does not repeat has ended; carries its name. */
export const CLIP_FINISHED = 'clip-finished';

interface Faces {
  sprite: Sprite;
  keys: readonly FrameKey[];
  rest: Sprite['frame'];
  shown: number;
}

/** A clip with the nodes that it moves here. */
interface Part {
  curves: readonly Curve[];
  /** The node of each curve; null for one that this model lacks. */
  nodes: (Node | null)[];
  /** The node's own value for each curve, which the clip starts from. */
  rests: number[];
  faces: Faces[];
}

/**
 * Plays clips on the nodes below its own. What a clip moves returns to its place at rest when another clip begins.
 * It stands still while its node is inactive, and then goes on.
 */
export class Animation extends Component {
  clips: Readonly<Record<string, Clip>> = {};

  /** The clip that plays, again and again, until another one is asked for. */
  auto = '';

  /** How much faster than drawn clips play. */
  speed = 1;

  private readonly parts = new Map<string, Part>();
  private name = '';
  private length = 0;
  /** What the current clip has moved. */
  private posed: Part | null = null;
  private repeats = false;
  private second = 0;
  private playing = false;

  /** The clip that was played last, whether it has ended or not. */
  get current(): string {
    return this.name;
  }

  get isPlaying(): boolean {
    return this.playing;
  }

  /** Plays a clip from its beginning, or from a second of it; false when there is none of that name. */
  play(name: string, repeats = false, second = 0): boolean {
    if (!this.clips[name]) return false;
    if (this.name !== name) this.rest();
    this.name = name;
    this.length = this.clips[name].seconds;
    this.repeats = repeats;
    this.second = second;
    this.playing = true;
    if (engine.isWatched) this.pose();
    return true;
  }

  /** Holds the picture where it is. */
  pause(): void {
    this.playing = false;
  }

  resume(): void {
    this.playing = this.name !== '';
  }

  /** Ends the clip and puts everything back to its place at rest. */
  stop(): void {
    this.rest();
    this.playing = false;
    this.name = '';
  }

  protected override onLoad(): void {
    if (this.auto && !this.name) this.play(this.auto, true);
  }

  protected override update(seconds: number): void {
    if (!this.playing) return;
    const { length } = this;
    this.second += seconds * this.speed;
    const ended = this.second >= length && !this.repeats;
    if (ended) this.second = length;
    else if (this.second >= length) this.second %= length;
    if (engine.isWatched) this.pose();
    if (!ended) return;
    this.playing = false;
    this.node.emit(CLIP_FINISHED, this.name);
  }

  /** Moves the nodes to where the clip has them now. In a game that nobody watches, whoever reads one has to ask. */
  pose(): void {
    if (!this.name) return;
    this.posed ??= this.partOf(this.name);
    const { curves, nodes, rests, faces } = this.posed;
    for (let i = 0; i < curves.length; i++) {
      const node = nodes[i];
      if (!node) continue;
      const rest = rests[i];
      const value = curves[i].read(this.second);
      switch (curves[i].movement) {
        case 'x':
          node.x = rest + value;
          break;
        case 'y':
          node.y = rest + value;
          break;
        case 'angle':
          node.angle = rest + value;
          break;
        case 'scaleX':
          node.scaleX = rest * value;
          break;
        case 'scaleY':
          node.scaleY = rest * value;
          break;
        case 'opacity':
          node.opacity = value;
      }
    }
    for (const face of faces) {
      let shown = face.keys.length - 1;
      while (shown >= 0 && face.keys[shown][0] > this.second) shown--;
      if (shown === face.shown) continue;
      face.shown = shown;
      face.sprite.frame = shown < 0 ? face.rest : face.keys[shown][1];
    }
  }

  private rest(): void {
    if (!this.posed) return;
    const { curves, nodes, rests, faces } = this.posed;
    this.posed = null;
    nodes.forEach((node, i) => {
      if (node) node[curves[i].movement] = rests[i];
    });
    for (const face of faces) {
      if (face.shown >= 0) face.sprite.frame = face.rest;
      face.shown = -1;
    }
  }

  private partOf(name: string): Part {
    let part = this.parts.get(name);
    if (!part) {
      part = this.bind(this.clips[name]);
      this.parts.set(name, part);
    }
    return part;
  }

  private bind(clip: Clip): Part {
    const nodeAt = (path: string) => (path === '' ? this.node : this.node.find(path));
    const part: Part = { curves: curvesOf(clip), nodes: [], rests: [], faces: [] };
    for (const { path, movement } of part.curves) {
      const node = nodeAt(path);
      part.nodes.push(node);
      part.rests.push(node ? node[movement] : 0);
    }
    for (const path in clip.tracks) {
      const keys = clip.tracks[path].frame;
      const sprite = keys && nodeAt(path)?.getComponent(Sprite);
      if (sprite) part.faces.push({ sprite, keys, rest: sprite.frame, shown: -1 });
    }
    return part;
  }
}
