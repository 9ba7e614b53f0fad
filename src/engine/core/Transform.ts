import type { Picture } from '../render/Picture.ts';
import { Container } from '../render/pixi.ts';
import { View } from '../render/View.ts';
import { Emitter, type Handler } from './Emitter.ts';
import {
  apply,
  applyInverse,
  boundsOf,
  combine,
  type Matrix,
  type Point,
  type Rect,
  radians,
  type Size,
} from './geometry.ts';

/** Events that nodes emit about themselves. */
export const NodeEvent = {
  Moved: 'moved',
  Resized: 'resized',
  AnchorMoved: 'anchor-moved',
  /** Children came, went, changed places or size, or were switched on or off. */
  Children: 'children',
  /** It has another parent. */
  Adopted: 'adopted',
  /** The scroll view on it has moved its content. */
  Scrolling: 'scrolling',
} as const;

/** The component that draws a node. */
export interface NodeRenderer {
  readonly picture: Picture;
  enabled: boolean;
  /** The node's size or anchor changed. */
  resized(): void;
}

/**
 * Where a node is, how large it is and how it looks. Its own origin is its anchor point, from which children are placed;
 * x grows to the right, y upward, angles counter-clockwise in degrees.
 */
export abstract class Transform {
  /** What the drawing library knows of this node. Only render components use it. */
  readonly view = new View();

  protected listeners: Emitter | null = null;
  private drawnBy: NodeRenderer | null = null;
  private frameAround: Container | null = null;

  private placeX = 0;
  private placeY = 0;
  private turn = 0;
  private stretchX = 1;
  private stretchY = 1;
  private wide = 0;
  private high = 0;
  private pivotX = 0.5;
  private pivotY = 0.5;
  private visibility = 255;
  private colour = 0xffffff;

  abstract get parent(): Transform | null;

  // --- place and look

  get x(): number {
    return this.placeX;
  }

  set x(value: number) {
    this.placeX = value;
    this.view.x = value;
    this.listeners?.emit(NodeEvent.Moved);
  }

  get y(): number {
    return this.placeY;
  }

  set y(value: number) {
    this.placeY = value;
    this.view.y = -value;
    this.listeners?.emit(NodeEvent.Moved);
  }

  get position(): Point {
    return { x: this.placeX, y: this.placeY };
  }

  set position({ x, y }: Point) {
    this.setPosition(x, y);
  }

  setPosition(x: number, y: number): void {
    this.placeX = x;
    this.placeY = y;
    this.view.position.set(x, -y);
    this.listeners?.emit(NodeEvent.Moved);
  }

  /** Degrees, counter-clockwise. */
  get angle(): number {
    return this.turn;
  }

  set angle(value: number) {
    if (value === this.turn) return;
    this.turn = value;
    this.view.rotation = -radians(value);
  }

  get scaleX(): number {
    return this.stretchX;
  }

  set scaleX(value: number) {
    if (value === this.stretchX) return;
    this.stretchX = value;
    this.view.scale.x = value;
  }

  get scaleY(): number {
    return this.stretchY;
  }

  set scaleY(value: number) {
    if (value === this.stretchY) return;
    this.stretchY = value;
    this.view.scale.y = value;
  }

  /** Both scales; reads the horizontal one. */
  get scale(): number {
    return this.stretchX;
  }

  set scale(value: number) {
    this.stretchX = value;
    this.stretchY = value;
    this.view.scale.set(value);
  }

  get width(): number {
    return this.wide;
  }

  set width(value: number) {
    this.setSize(value, this.high);
  }

  get height(): number {
    return this.high;
  }

  set height(value: number) {
    this.setSize(this.wide, value);
  }

  get size(): Size {
    return { width: this.wide, height: this.high };
  }

  set size({ width, height }: Size) {
    this.setSize(width, height);
  }

  setSize(width: number, height: number): void {
    if (width === this.wide && height === this.high) return;
    this.wide = width;
    this.high = height;
    this.drawnBy?.resized();
    this.listeners?.emit(NodeEvent.Resized);
    this.parent?.listeners?.emit(NodeEvent.Children);
  }

  /** Where the origin lies inside the size: 0 at the left or lower edge, 1 at the right or upper one. */
  get anchorX(): number {
    return this.pivotX;
  }

  set anchorX(value: number) {
    this.setAnchor(value, this.pivotY);
  }

  get anchorY(): number {
    return this.pivotY;
  }

  set anchorY(value: number) {
    this.setAnchor(this.pivotX, value);
  }

  setAnchor(x: number, y: number): void {
    if (x === this.pivotX && y === this.pivotY) return;
    this.pivotX = x;
    this.pivotY = y;
    this.drawnBy?.resized();
    this.listeners?.emit(NodeEvent.AnchorMoved);
  }

  /** 0 to 255; children fade with it. */
  get opacity(): number {
    return this.visibility;
  }

  set opacity(value: number) {
    this.visibility = value;
    this.view.alpha = value / 255;
  }

  /** A colour that everything on the node and below it is multiplied with. */
  get tint(): number {
    return this.colour;
  }

  set tint(value: number) {
    this.colour = value;
    this.view.tint = value;
  }

  // --- spaces

  /** The transform from this node's space to its parent's. */
  localMatrix(): Matrix {
    const angle = radians(this.turn);
    const cos = this.turn === 0 ? 1 : Math.cos(angle);
    const sin = this.turn === 0 ? 0 : Math.sin(angle);
    const { stretchX, stretchY } = this;
    return {
      a: cos * stretchX,
      b: sin * stretchX,
      c: -sin * stretchY,
      d: cos * stretchY,
      tx: this.placeX,
      ty: this.placeY,
    };
  }

  /** The transform from this node's space to the world's, whose origin is the lower left corner of the scene. */
  worldMatrix(): Matrix {
    let matrix = this.localMatrix();
    for (let above = this.parent; above; above = above.parent) matrix = combine(above.localMatrix(), matrix);
    return matrix;
  }

  get worldPosition(): Point {
    return this.toWorld(0, 0);
  }

  set worldPosition({ x, y }: Point) {
    this.position = this.parent ? this.parent.toLocal(x, y) : { x, y };
  }

  /** A point of this node's space in the world. */
  toWorld(x: number, y: number): Point {
    return apply(this.worldMatrix(), x, y);
  }

  /** A point of the world in this node's space. */
  toLocal(x: number, y: number): Point {
    return applyInverse(this.worldMatrix(), x, y);
  }

  /** The node's own rectangle around its anchor, in its own space. */
  get rect(): Rect {
    return { x: -this.pivotX * this.wide, y: -this.pivotY * this.high, width: this.wide, height: this.high };
  }

  /** The upright rectangle around the node in its parent's space, scale and angle included. */
  get boundingBox(): Rect {
    const { x, y, width, height } = this.rect;
    return boundsOf(this.localMatrix(), x, y, width, height);
  }

  get worldBoundingBox(): Rect {
    const { x, y, width, height } = this.rect;
    return boundsOf(this.worldMatrix(), x, y, width, height);
  }

  // --- events

  on(event: string, handler: Handler, target?: unknown): void {
    this.events.on(event, handler, target);
  }

  once(event: string, handler: Handler, target?: unknown): void {
    this.events.once(event, handler, target);
  }

  off(event: string, handler: Handler, target?: unknown): void {
    this.listeners?.off(event, handler, target);
  }

  emit(event: string, ...values: unknown[]): void {
    this.listeners?.emit(event, ...values);
  }

  hasListener(event: string): boolean {
    return this.listeners?.has(event) ?? false;
  }

  get events(): Emitter {
    this.listeners ??= new Emitter();
    return this.listeners;
  }

  // --- drawing

  /** The component that draws this node, if any; another one that takes its place switches it off. */
  get renderer(): NodeRenderer | null {
    return this.drawnBy;
  }

  set renderer(next: NodeRenderer | null) {
    const previous = this.drawnBy;
    if (next === previous) return;
    this.drawnBy = next;
    this.view.picture = next?.picture ?? null;
    if (next && previous) previous.enabled = false;
  }

  /** A camera's picture of this node: it moves and scales what is drawn, never where things are. */
  get lens(): Container {
    if (!this.frameAround) {
      const lens = new Container();
      const holder = this.view.parent;
      holder?.addChildAt(lens, holder.getChildIndex(this.view));
      lens.addChild(this.view);
      this.frameAround = lens;
    }
    return this.frameAround;
  }

  /** @internal The view, or the camera's picture around it. */
  get outer(): Container {
    return this.frameAround ?? this.view;
  }

  // The view itself stays, so that whoever comes too late and moves the node does no harm.
  protected stopDrawing(): void {
    this.frameAround?.destroy();
    this.frameAround = null;
  }
}
