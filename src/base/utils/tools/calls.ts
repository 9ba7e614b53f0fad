import { error } from '../log.ts';

/** A no-op for optional callbacks. */
export function nullFunction(): void {}

/** Calls what may be a function; an error that it throws ends in the log. */
export function checkAndCallFunc<A extends unknown[]>(
  callback: ((...args: A) => unknown) | null | undefined,
  ...args: A
): void {
  if (typeof callback !== 'function') return;
  try {
    callback(...args);
  } catch (thrown) {
    error('check and call function error:::', thrown);
  }
}

// Each registration has its own entry, so that one object may stand here twice, and a set may change while it is walked.
const receivers = new Set<{ object: object }>();

/** Lets the object receive all later messages. */
export function registerMessage(object: object): void {
  receivers.add({ object });
}

/** Ends the object's first registration. */
export function removeMessage(object: object): void {
  for (const receiver of receivers) {
    if (receiver.object !== object) continue;
    receivers.delete(receiver);
    return;
  }
}

/** Calls the method of that name of every registered object that has one. */
export function sendMessage(name: string, ...args: unknown[]): void {
  for (const { object } of receivers) {
    const method: unknown = Reflect.get(object, name);
    if (typeof method === 'function') method.apply(object, args);
  }
}
