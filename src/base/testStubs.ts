import { onTestFinished } from 'vitest';
import { type Replacements, replaceMembers } from './utils/replaceMembers.ts';

/** Replaces fields, getters or methods of a service until the running test ends. */
export function stub<T extends object>(service: T, values: Replacements<T>): void {
  onTestFinished(replaceMembers(service, values));
}
