import { engine } from '../../../engine/index.ts';
import type { EventHandler, EventName, EventValues } from '../../events/GameEvents.ts';

/** Subscribes the handler, to be called on the target, until it is removed by itself, by its event or by its target. */
export function onEvent<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown): void {
  engine.events.on(name, handler, target);
}

/** Subscribes for the next emission only. */
export function onOnceEvent<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown): void {
  engine.events.once(name, handler, target);
}

export function offEvent<Name extends EventName>(name: Name, handler: EventHandler<Name>, target?: unknown): void {
  engine.events.off(name, handler, target);
}

export function clearEvent(name: EventName): void {
  engine.events.clear(name);
}

/** Ends every subscription of the target; components call it when they are destroyed. */
export function clearEventByTarget(target: unknown): void {
  engine.events.clearTarget(target);
}

/** Calls all subscribers before it returns. */
export function emitEvent<Name extends EventName>(name: Name, ...values: EventValues<Name>): void {
  engine.events.emit(name, ...values);
}
