import type { Picture } from '../render/Picture.ts';
import { Container } from '../render/pixi.ts';
import { View } from '../render/View.ts';
import { Component, type ComponentClass } from './Component.ts';
import { Emitter, type Handler } from './Emitter.ts';
import { frame } from './frame.ts';
import {
  apply,
  applyInverse,
  boundsOf,
  identity,
  type Matrix,
  type Point,
  type Rect,
  radians,
  type Size,
} from './geometry.ts';

/** The component that draws a node. */
export interface NodeRenderer {
  readonly picture: Picture;
  enabled: boolean;
  /** The node's size or anchor changed. */
  resized(): void;
}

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

/**
 * A thing in the scene: a place, a size, components and child nodes. Its own origin is its anchor point, from which
 * children are placed; x grows to the right, y upward, angles counter-clockwise in degrees.
 */
export class Node {
  name: string;
  readonly children: readonly Node[] = [];
  readonly components: readonly Component[] = [];

  private up: Node | null = null;
  private readonly drawn = new View();
  private frameAround: Container | null = null;
  private drawnBy: NodeRenderer | null = null;
  private listeners: Emitter | null = null;
  private awake = false;
  private switchedOn = true;
  private destroyed = false;
  private gone = false;

  private left = 0;
  private bottom = 0;
  private turn = 0;
  private stretchX = 1;
  private stretchY = 1;
  private wide = 0;
  private high = 0;
  private pivotX = 0.5;
  private pivotY = 0.5;
  private visibility = 255;
  private colour = 0xffffff;
  private order = 0;
  private groupName = 'default';

  constructor(name = '') {
    this.name = name;
  }

  // --- place and look

  get x(): number {
    return this.left;
  }

  set x(value: number) {
    this.left = value;
    this.drawn.x = value;
    this.listeners?.emit(NodeEvent.Moved);
  }

  get y(): number {
    return this.bottom;
  }

  set y(value: number) {
    this.bottom = value;
    this.drawn.y = -value;
    this.listeners?.emit(NodeEvent.Moved);
  }

  get position(): Point {
    return { x: this.left, y: this.bottom };
  }

  set position({ x, y }: Point) {
    this.setPosition(x, y);
  }

  setPosition(x: number, y: number): void {
    this.left = x;
    this.bottom = y;
    this.drawn.position.set(x, -y);
    this.listeners?.emit(NodeEvent.Moved);
  }

  /** Degrees, counter-clockwise. */
  get angle(): number {
    return this.turn;
  }

  set angle(value: number) {
    this.turn = value;
    this.drawn.rotation = -radians(value);
  }

  get scaleX(): number {
    return this.stretchX;
  }

  set scaleX(value: number) {
    this.stretchX = value;
    this.drawn.scale.x = value;
  }

  get scaleY(): number {
    return this.stretchY;
  }

  set scaleY(value: number) {
    this.stretchY = value;
    this.drawn.scale.y = value;
  }

  /** Both scales; reads the horizontal one. */
  get scale(): number {
    return this.stretchX;
  }

  set scale(value: number) {
    this.stretchX = value;
    this.stretchY = value;
    this.drawn.scale.set(value);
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
    this.up?.listeners?.emit(NodeEvent.Children);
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
    this.drawn.alpha = value / 255;
  }

  /** A colour that everything on the node and below it is multiplied with. */
  get tint(): number {
    return this.colour;
  }

  set tint(value: number) {
    this.colour = value;
    this.drawn.tint = value;
  }

  /** Drawing order among its siblings, any real number; equal ones keep the order in which they came. */
  get zIndex(): number {
    return this.order;
  }

  set zIndex(value: number) {
    if (value === this.order) return;
    this.order = value;
    if (this.up) frame.unsorted.add(this.up);
  }

  /** The named group that decides what its colliders touch. */
  get group(): string {
    return this.groupName;
  }

  set group(name: string) {
    this.groupName = name;
  }

  /** Sets the group of the node and everything below it. */
  setGroupDeep(name: string): void {
    this.group = name;
    for (const child of this.children) child.setGroupDeep(name);
  }

  // --- tree

  get parent(): Node | null {
    return this.up;
  }

  /** Null takes the node out of the tree without destroying it. */
  set parent(next: Node | null) {
    if (next) next.addChild(this);
    else this.removeFromParent();
  }

  /** Appends the node, or puts it at a position; it comes along from another parent with all its state. */
  addChild<T extends Node>(child: T, index = this.children.length): T {
    if (child.up === this) {
      child.setSiblingIndex(index);
      return child;
    }
    const stayedAwake = child.awake && this.awake;
    child.detach(stayedAwake);
    const siblings = this.children as Node[];
    const at = Math.max(0, Math.min(index, siblings.length));
    siblings.splice(at, 0, child);
    child.up = this;
    if (at === siblings.length - 1) this.drawn.addChild(child.outer);
    else this.drawn.addChildAt(child.outer, this.drawn.getChildIndex(siblings[at + 1].outer));
    if (siblings[at - 1]?.order > child.order || siblings[at + 1]?.order < child.order) frame.unsorted.add(this);
    if (this.awake && child.switchedOn && !stayedAwake) child.activate();
    child.listeners?.emit(NodeEvent.Adopted);
    this.listeners?.emit(NodeEvent.Children);
    return child;
  }

  removeFromParent(): void {
    this.detach(false);
  }

  get siblingIndex(): number {
    return this.up?.children.indexOf(this) ?? 0;
  }

  /** Moves the node among its siblings; a position behind the last one means the last. */
  setSiblingIndex(index: number): void {
    const siblings = this.up?.children as Node[] | undefined;
    if (!siblings) return;
    siblings.splice(siblings.indexOf(this), 1);
    siblings.splice(Math.max(0, Math.min(index, siblings.length)), 0, this);
    this.up?.drawInOrder();
    this.up?.listeners?.emit(NodeEvent.Children);
  }

  /** Puts the children in drawing order at once; it happens by itself at the end of each frame. */
  sortChildren(): void {
    const siblings = this.children as Node[];
    if (siblings.every((child, i) => i === 0 || siblings[i - 1].order <= child.order)) return;
    siblings.sort((a, b) => a.order - b.order);
    this.drawInOrder();
    this.listeners?.emit(NodeEvent.Children);
  }

  /** The first node with that name below this one, depth first; a path such as "panel/title" goes child by child. */
  find(path: string): Node | null {
    if (!path.includes('/')) return this.findNamed(path);
    let node: Node | null = this;
    for (const name of path.split('/')) {
      node = node.child(name);
      if (!node) return null;
    }
    return node;
  }

  /** The direct child with that name. */
  child(name: string): Node | null {
    return this.children.find((child) => child.name === name) ?? null;
  }

  isBelow(other: Node): boolean {
    return this.up === other || (this.up?.isBelow(other) ?? false);
  }

  // --- components

  addComponent<T extends Component>(type: new () => T): T {
    return this.attach(new type());
  }

  /** Adds a component that was made before, as prefabs do to fill its fields first. */
  attach<T extends Component>(component: T): T {
    (component as { node: Node }).node = this;
    (this.components as Component[]).push(component);
    component.attached();
    if (this.awake) {
      component.load();
      if (this.awake) component.wake();
    }
    return component;
  }

  /** The first component of the class, or of the class with that name. */
  getComponent<T extends Component>(type: ComponentClass<T> | string): T | null {
    for (const component of this.components) if (isOf(component, type)) return component as T;
    return null;
  }

  getComponents<T extends Component>(type: ComponentClass<T>): T[] {
    return this.components.filter((component) => component instanceof type) as unknown as T[];
  }

  /** The first component of the class on this node or below it, depth first. */
  getComponentInChildren<T extends Component>(type: ComponentClass<T> | string): T | null {
    const own = this.getComponent(type);
    if (own) return own as T;
    for (const child of this.children) {
      const found = child.getComponentInChildren(type);
      if (found) return found as T;
    }
    return null;
  }

  getComponentsInChildren<T extends Component>(type: ComponentClass<T>, found: T[] = []): T[] {
    found.push(...this.getComponents(type));
    for (const child of this.children) child.getComponentsInChildren(type, found);
    return found;
  }

  /** The component of the class on the nearest node above this one, itself included. */
  getComponentAbove<T extends Component>(type: ComponentClass<T>): T | null {
    return this.getComponent(type) ?? this.up?.getComponentAbove(type) ?? null;
  }

  // --- life

  /** Its own switch; what is below it runs and shows only while all switches above are on. */
  get active(): boolean {
    return this.switchedOn;
  }

  set active(value: boolean) {
    if (this.switchedOn === value) return;
    this.switchedOn = value;
    this.drawn.visible = value;
    if (!value) this.deactivate();
    else if (this.up?.awake) this.activate();
    this.up?.listeners?.emit(NodeEvent.Children);
  }

  get activeInHierarchy(): boolean {
    return this.awake;
  }

  /** False from the moment it is destroyed, although it can be read until the frame ends. */
  get isValid(): boolean {
    return !this.destroyed;
  }

  /** @internal Whether it goes when the frame ends, by itself or with a node above. */
  get isDoomed(): boolean {
    return this.destroyed || (this.up?.isDoomed ?? false);
  }

  /** Removes the node, everything below it and all their components when the frame ends. */
  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    frame.doomed.push(this);
  }

  destroyChildren(): void {
    for (const child of this.children) child.destroy();
  }

  /** @internal Lets a new scene take over running nodes before its own start. */
  rouse(): void {
    this.awake = true;
  }

  /** @internal */
  activate(): void {
    this.awake = true;
    this.loadAwake();
    this.wakeEnabled();
  }

  /** @internal */
  deactivate(): void {
    if (!this.awake) return;
    this.awake = false;
    for (const component of [...this.components]) component.sleep();
    for (const child of [...this.children]) child.deactivate();
  }

  /** @internal Completes the destruction. */
  finish(): void {
    if (this.gone) return;
    this.deactivate();
    this.end();
    this.detach(false);
    this.drawn.destroy({ children: true });
    this.frameAround?.destroy();
  }

  /** @internal */
  forget(component: Component): void {
    const index = this.components.indexOf(component);
    if (index >= 0) (this.components as Component[]).splice(index, 1);
    if ((this.drawnBy as unknown) === component) this.renderer = null;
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
      tx: this.left,
      ty: this.bottom,
    };
  }

  /** The transform from this node's space to the world's, whose origin is the lower left corner of the scene. */
  worldMatrix(out: Matrix = identity()): Matrix {
    Object.assign(out, this.localMatrix());
    for (let node = this.up; node; node = node.up) {
      const m = node.localMatrix();
      const { a, b, c, d, tx, ty } = out;
      out.a = m.a * a + m.c * b;
      out.b = m.b * a + m.d * b;
      out.c = m.a * c + m.c * d;
      out.d = m.b * c + m.d * d;
      out.tx = m.a * tx + m.c * ty + m.tx;
      out.ty = m.b * tx + m.d * ty + m.ty;
    }
    return out;
  }

  get worldPosition(): Point {
    return this.toWorld(0, 0);
  }

  set worldPosition({ x, y }: Point) {
    this.position = this.up ? this.up.toLocal(x, y) : { x, y };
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

  // --- drawing

  /** The component that draws this node, if any; another one that takes its place switches it off. */
  get renderer(): NodeRenderer | null {
    return this.drawnBy;
  }

  set renderer(next: NodeRenderer | null) {
    const previous = this.drawnBy;
    if (next === previous) return;
    this.drawnBy = next;
    this.drawn.picture = next?.picture ?? null;
    if (next && previous) previous.enabled = false;
  }

  /** What the drawing library knows of this node. Only render components use it. */
  get view(): View {
    return this.drawn;
  }

  /** A camera's picture of this node: it moves and scales what is drawn, never where things are. */
  get lens(): Container {
    if (!this.frameAround) {
      const lens = new Container({ isRenderGroup: true });
      const holder = this.drawn.parent;
      holder?.addChildAt(lens, holder.getChildIndex(this.drawn));
      lens.addChild(this.drawn);
      this.frameAround = lens;
    }
    return this.frameAround;
  }

  /** @internal The view, or the camera's picture around it. */
  get outer(): Container {
    return this.frameAround ?? this.drawn;
  }

  private findNamed(name: string): Node | null {
    const direct = this.child(name);
    if (direct) return direct;
    for (const child of this.children) {
      const found = child.findNamed(name);
      if (found) return found;
    }
    return null;
  }

  // What a component has put into the view itself stays below the children.
  private drawInOrder(): void {
    const views = this.drawn.children;
    let at = views.length - this.children.length;
    for (const child of this.children) views[at++] = child.outer;
    this.drawn.rebuild();
  }

  private detach(stayAwake: boolean): void {
    const parent = this.up;
    if (!parent) return;
    if (!stayAwake) this.deactivate();
    if (this.up !== parent) return; // a callback has moved it on
    const siblings = parent.children as Node[];
    siblings.splice(siblings.indexOf(this), 1);
    this.up = null;
    this.outer.removeFromParent();
    parent.listeners?.emit(NodeEvent.Children);
  }

  // Everything that became active loads before anything of it is enabled. A callback may switch nodes off or on;
  // each step therefore looks again at what is still active.
  private loadAwake(): void {
    for (const component of [...this.components]) {
      component.load();
      if (!this.awake) return;
    }
    for (const child of [...this.children]) {
      if (!this.awake) return;
      if (child.up !== this || !child.switchedOn || child.awake) continue;
      child.awake = true;
      child.loadAwake();
    }
  }

  private wakeEnabled(): void {
    for (const component of [...this.components]) {
      if (!this.awake) return;
      component.wake();
    }
    for (const child of [...this.children]) if (this.awake && child.up === this && child.awake) child.wakeEnabled();
  }

  private end(): void {
    this.destroyed = true;
    this.gone = true;
    for (const component of [...this.components]) component.finish();
    for (const child of [...this.children]) child.end();
  }
}

function isOf(component: Component, type: ComponentClass | string): boolean {
  if (typeof type !== 'string') return component instanceof type;
  for (let made = component.constructor; made !== Component; made = Object.getPrototypeOf(made)) {
    if (made.name === type) return true;
  }
  return false;
}
