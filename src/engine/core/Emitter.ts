import { reportError } from './report.ts';

/** Handles an event, with the values that it carries. */
// biome-ignore lint/suspicious/noExplicitAny: handlers take what their event carries
export type Handler = (...values: any[]) => void;

interface Subscription {
  handler: Handler;
  target: unknown;
  once: boolean;
  live: boolean;
}

/**
 * Named events, delivered inside the call in the order of subscription. A handler may subscribe, unsubscribe anybody,
 * or emit again: one removed during an event is not called any more, one added gets the next event.
 */
export class Emitter {
  // Lists are replaced, never changed, so that an emission keeps the list it began with.
  private lists = new Map<string, readonly Subscription[]>();

  /** Calls the handler, with `target` as its `this`, each time the event is emitted. */
  on(event: string, handler: Handler, target?: unknown): void {
    this.add({ handler, target, once: false, live: true }, event);
  }

  /** Calls the handler the next time only. */
  once(event: string, handler: Handler, target?: unknown): void {
    this.add({ handler, target, once: true, live: true }, event);
  }

  /** Ends the subscriptions of this handler and target. */
  off(event: string, handler: Handler, target?: unknown): void {
    this.drop(event, (entry) => entry.handler === handler && entry.target === target);
  }

  /** Ends all subscriptions of one event. */
  clear(event: string): void {
    this.drop(event, () => true);
  }

  /** Ends all subscriptions that were made with this target. */
  clearTarget(target: unknown): void {
    for (const event of [...this.lists.keys()]) this.drop(event, (entry) => entry.target === target);
  }

  emit(event: string, ...values: unknown[]): void {
    const list = this.lists.get(event);
    if (!list) return;
    for (const entry of list) {
      if (!entry.live) continue;
      if (entry.once) this.drop(event, (other) => other === entry);
      try {
        entry.handler.apply(entry.target, values);
      } catch (error) {
        reportError(error);
      }
    }
  }

  /** Whether anybody listens. */
  has(event: string): boolean {
    return this.lists.has(event);
  }

  private add(entry: Subscription, event: string): void {
    this.lists.set(event, [...(this.lists.get(event) ?? []), entry]);
  }

  private drop(event: string, matches: (entry: Subscription) => boolean): void {
    const list = this.lists.get(event);
    if (!list?.some(matches)) return;
    for (const entry of list) if (matches(entry)) entry.live = false;
    const kept = list.filter((entry) => entry.live);
    if (kept.length > 0) this.lists.set(event, kept);
    else this.lists.delete(event);
  }
}
