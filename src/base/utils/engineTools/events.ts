import { engine, type Handler } from '../../../engine/index.ts';

/** What an event carries at most. */
const MOST_VALUES = 5;

/** Subscribes the handler, to be called on the target, until it is removed by itself, by its event or by its target. */
export function onEvent(name: string, handler: Handler, target?: unknown): void {
  engine.events.on(name, handler, target);
}

/** Subscribes for the next emission only. */
export function onOnceEvent(name: string, handler: Handler, target?: unknown): void {
  engine.events.once(name, handler, target);
}

export function offEvent(name: string, handler: Handler, target?: unknown): void {
  engine.events.off(name, handler, target);
}

export function clearEvent(name: string): void {
  engine.events.clear(name);
}

/** Ends every subscription of the target; components call it when they are destroyed. */
export function clearEventByTarget(target: unknown): void {
  engine.events.clearTarget(target);
}

/** Calls all subscribers before it returns. */
export function emitEvent(name: string, ...values: unknown[]): void {
  engine.events.emit(name, ...values.slice(0, MOST_VALUES));
}
