import { Component, type ComponentClass } from './Component.ts';
import { frame } from './frame.ts';
import { NodeEvent, Transform } from './Transform.ts';

/** A thing in the scene: its place and look, the components that make it do something, and the nodes that it holds. */
export class Node extends Transform {
  name: string;
  readonly children: readonly Node[] = [];
  readonly components: readonly Component[] = [];

  /** The named group that decides what its colliders touch. */
  group = 'default';

  /** Made by a component of its parent, which makes another one where the parent is copied. */
  transient = false;

  private up: Node | null = null;
  private awake = false;
  private switchedOn = true;
  private destroyed = false;
  private gone = false;
  private order = 0;

  constructor(name = '') {
    super();
    this.name = name;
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

  /**
   * Appends the node, or puts it at a position; it comes along from another parent with all its state. One whose
   * destruction is complete stays outside.
   */
  addChild<T extends Node>(child: T, index = this.children.length): T {
    if (child.gone) return child;
    if (child.up === this) {
      child.setSiblingIndex(index);
      return child;
    }
    const stayedAwake = child.awake && this.awake;
    child.detach(stayedAwake);
    if (child.up) return child; // a callback has moved it on
    this.insert(child, index);
    child.up = this;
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
    const { up } = this;
    if (!up) return;
    (up.children as Node[]).splice(this.siblingIndex, 1);
    up.insert(this, index);
    up.listeners?.emit(NodeEvent.Children);
  }

  /** Puts the children in drawing order at once; it happens by itself at the end of each frame. */
  sortChildren(): void {
    const siblings = this.children as Node[];
    if (siblings.every((child, i) => i === 0 || siblings[i - 1].order <= child.order)) return;
    siblings.sort((a, b) => a.order - b.order);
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

  /** Drawing order among its siblings, any real number; equal ones keep the order in which they came. */
  get zIndex(): number {
    return this.order;
  }

  set zIndex(value: number) {
    if (value === this.order) return;
    this.order = value;
    if (this.up) frame.unsorted.add(this.up);
  }

  /** Sets the group of the node and everything below it. */
  setGroupDeep(name: string): void {
    this.group = name;
    for (const child of this.children) child.setGroupDeep(name);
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
    if (!value) this.deactivate();
    else if (this.up?.awake) this.activate();
    this.up?.listeners?.emit(NodeEvent.Children);
  }

  get activeInHierarchy(): boolean {
    return this.awake;
  }

  /** False from the moment it is destroyed, although it can be read until the step ends. */
  get isValid(): boolean {
    return !this.destroyed;
  }

  /** @internal Whether it goes when the step ends, by itself or with a node above. */
  get isDoomed(): boolean {
    return this.destroyed || (this.up?.isDoomed ?? false);
  }

  /** Removes the node, everything below it and all their components when the step ends. */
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
    if (this.destroyed) return;
    this.awake = true;
    this.loadAwake();
    this.wakeEnabled();
  }

  /** @internal */
  deactivate(): void {
    if (!this.awake) return;
    this.awake = false;
    // A callback may switch the node on again, or move a child to another place.
    for (const component of [...this.components]) {
      component.sleep();
      if (this.awake) return;
    }
    for (const child of [...this.children]) {
      if (child.up === this) child.deactivate();
      if (this.awake) return;
    }
  }

  /** @internal Completes the destruction. */
  finish(): void {
    if (this.gone) return;
    this.deactivate();
    this.end();
    this.detach(false);
  }

  /** @internal */
  forget(component: Component): void {
    const index = this.components.indexOf(component);
    if (index >= 0) (this.components as Component[]).splice(index, 1);
    if ((this.renderer as unknown) === component) this.renderer = null;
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

  private insert(child: Node, index: number): void {
    const siblings = this.children as Node[];
    const at = Math.max(0, Math.min(index, siblings.length));
    siblings.splice(at, 0, child);
    if (siblings[at - 1]?.order > child.order || siblings[at + 1]?.order < child.order) frame.unsorted.add(this);
  }

  private detach(stayAwake: boolean): void {
    const parent = this.up;
    if (!parent) return;
    if (!stayAwake) this.deactivate();
    if (this.up !== parent) return; // a callback has moved it on
    const siblings = parent.children as Node[];
    siblings.splice(siblings.indexOf(this), 1);
    this.up = null;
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
      if (child.up !== this || !child.switchedOn || child.awake || child.destroyed) continue;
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
    for (const child of [...this.children]) if (child.up === this) child.end();
  }
}

function isOf(component: Component, type: ComponentClass | string): boolean {
  if (typeof type !== 'string') return component instanceof type;
  for (let made = component.constructor; made !== Component; made = Object.getPrototypeOf(made)) {
    if (made.name === type) return true;
  }
  return false;
}
