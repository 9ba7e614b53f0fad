import type { Component } from './Component.ts';
import type { Node } from './Node.ts';

/** Components whose callback runs in each step; a member may leave, or join, while the list is being called. */
class CallList {
  private readonly members: (Component | null)[] = [];
  private holes = 0;

  add(component: Component): void {
    this.members.push(component);
  }

  remove(component: Component): void {
    const index = this.members.indexOf(component);
    if (index < 0) return;
    this.members[index] = null;
    this.holes++;
  }

  /** Calls those that were members when the call began. */
  each(call: (component: Component) => void): void {
    const { members } = this;
    for (let i = 0, count = members.length; i < count; i++) {
      const component = members[i];
      if (component) call(component);
    }
    if (this.holes === 0) return;
    let count = 0;
    for (const component of members) if (component) members[count++] = component;
    members.length = count;
    this.holes = 0;
  }
}

/** What nodes and components leave for the frame loop to do. One engine runs at a time, so there is one of it. */
export const frame = {
  toStart: [] as Component[],
  updates: new CallList(),
  lateUpdates: new CallList(),
  /** Destroyed in this step; they go when it ends. */
  doomed: [] as (Node | Component)[],
  /** Parents whose children have to be put in drawing order. */
  unsorted: new Set<Node>(),
};

/** Forgets everything, for a new engine. */
export function clearFrame(): void {
  frame.toStart = [];
  frame.updates = new CallList();
  frame.lateUpdates = new CallList();
  frame.doomed = [];
  frame.unsorted = new Set();
}
