import { Delegated } from './Delegated.ts';

/**
 * An observable value that calls its delegates when it is written. Unless `canSame` is set, writing the same or an empty value does
 * nothing; empty lists, maps and sets count as values unless `useStrictComparison` is set.
 */
export class BindableProperty<T> {
  private readonly delegates = new Delegated<[T]>();

  constructor(
    private current: T,
    private readonly canSame = false,
    private readonly useStrictComparison = false,
  ) {}

  get value(): T {
    return this.current;
  }

  set value(value: T) {
    if (!this.canSame && (value === this.current || this.isEmpty(value))) return;
    this.current = value;
    this.delegates.invoke(value);
  }

  register(call: (value: T) => void, receiver?: unknown): void {
    this.delegates.register(call, receiver);
  }

  unregister(call: (value: T) => void, receiver?: unknown): void {
    this.delegates.unregister(call, receiver);
  }

  isEmpty(value: unknown): boolean {
    if (value === null || value === undefined || value === '') return true;
    if (typeof value !== 'object' || value instanceof WeakMap || value instanceof WeakSet) return false;
    if (Array.isArray(value)) return this.useStrictComparison && value.length === 0;
    if (value instanceof Map || value instanceof Set) return this.useStrictComparison && value.size === 0;
    return Object.keys(value).length === 0;
  }
}
