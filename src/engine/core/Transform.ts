import type { Picture } from '../render/Picture.ts';
import { multiplyColors, type Placement, swapRedAndBlue } from '../render/Placement.ts';
import { Emitter, type Handler } from './Emitter.ts';
import { apply, applyInverse, boundsOf, type Matrix, type Point, type Rect, radians, type Size } from './geometry.ts';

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

/** The component that limits where a node, and everything below it, is drawn. */
export interface NodeMask {
  readonly picture: Picture;
  readonly inverted: boolean;
}

/**
 * Where a node is, how large it is and how it looks. Its own origin is its anchor point, from which children are placed;
 * x grows to the right, y upward, angles counter-clockwise in degrees.
 */
export abstract class Transform {
  /** A camera's transform of this node, in its parent's space: it moves what is drawn, never where things are. */
  lens: Matrix | null = null;
  /** @internal That of its renderer. */
  picture: Picture | null = null;
  /** @internal */
  mask: NodeMask | null = null;

  scaleX = 1;
  scaleY = 1;
  /** 0 to 255; children fade with it. */
  opacity = 255;
  /** A colour that everything on the node and below it is multiplied with. */
  tint = 0xffffff;

  protected listeners: Emitter | null = null;
  private drawnBy: NodeRenderer | null = null;

  private placeX = 0;
  private placeY = 0;
  private turn = 0;
  private cos = 1;
  private sin = 0;
  private wide = 0;
  private high = 0;
  private pivotX = 0.5;
  private pivotY = 0.5;

  abstract get parent(): Transform | null;

  // --- place and look

  get x(): number {
    return this.placeX;
  }

  set x(value: number) {
    this.placeX = value;
    this.listeners?.emit(NodeEvent.Moved);
  }

  get y(): number {
    return this.placeY;
  }

  set y(value: number) {
    this.placeY = value;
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
    this.listeners?.emit(NodeEvent.Moved);
  }

  /** @internal Moves it without a word to anybody, for as long as it is drawn. */
  displace(x: number, y: number, angle: number): void {
    this.placeX = x;
    this.placeY = y;
    this.angle = angle;
  }

  /** Degrees, counter-clockwise. */
  get angle(): number {
    return this.turn;
  }

  set angle(value: number) {
    if (value === this.turn) return;
    this.turn = value;
    this.cos = Math.cos(radians(value));
    this.sin = Math.sin(radians(value));
  }

  /** Both scales; reads the horizontal one. */
  get scale(): number {
    return this.scaleX;
  }

  set scale(value: number) {
    this.scaleX = value;
    this.scaleY = value;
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

  // --- spaces

  /** The transform from this node's space to its parent's. */
  localMatrix(): Matrix {
    const { cos, sin, scaleX, scaleY } = this;
    return {
      a: cos * scaleX,
      b: sin * scaleX,
      c: -sin * scaleY,
      d: cos * scaleY,
      tx: this.placeX,
      ty: this.placeY,
    };
  }

  /** The transform from this node's space to the world's, whose origin is the lower left corner of the scene. */
  worldMatrix(): Matrix {
    const matrix = this.localMatrix();
    for (let above = this.parent; above; above = above.parent) above.carryUp(matrix);
    return matrix;
  }

  /** Makes a transform into this node's space one into its parent's. It allocates nothing: trails ask in every frame. */
  private carryUp(matrix: Matrix): void {
    const { cos, sin, scaleX, scaleY } = this;
    const { a, b, c, d, tx, ty } = matrix;
    matrix.a = cos * scaleX * a - sin * scaleY * b;
    matrix.b = sin * scaleX * a + cos * scaleY * b;
    matrix.c = cos * scaleX * c - sin * scaleY * d;
    matrix.d = sin * scaleX * c + cos * scaleY * d;
    matrix.tx = cos * scaleX * tx - sin * scaleY * ty + this.placeX;
    matrix.ty = sin * scaleX * tx + cos * scaleY * ty + this.placeY;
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
    this.picture = next?.picture ?? null;
    if (next && previous) previous.enabled = false;
  }

  /** @internal How the node is drawn below a parent that is drawn so. It runs for every node in every frame. */
  placeIn(above: Placement): Placement {
    const { a, b, c, d, below } = above;
    const { cos, sin, scaleX, scaleY, placeX, placeY, tint } = this;
    below.a = (a * cos + c * sin) * scaleX;
    below.b = (b * cos + d * sin) * scaleX;
    below.c = (c * cos - a * sin) * scaleY;
    below.d = (d * cos - b * sin) * scaleY;
    below.tx = a * placeX + c * placeY + above.tx;
    below.ty = b * placeX + d * placeY + above.ty;
    below.alpha = (above.alpha * this.opacity) / 255;
    below.tint = tint === 0xffffff ? above.tint : multiplyColors(above.tint, swapRedAndBlue(tint));
    return below;
  }
}
