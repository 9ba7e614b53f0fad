/*
 * Checks which writes to a `BindableProperty` reach its delegates, and how registering and
 * unregistering change who is called. Each test builds its own property, writes `value` and
 * compares the recorded calls.
 */
import { expect, test, vi } from 'vitest';
import { BindableProperty } from './BindableProperty.ts';

test.each([
  // canSame, useStrictComparison, written values, those that delegates hear of
  [false, false, [1, 0, null, '', undefined, {}, [], 'a', 'a', false], [0, [], 'a', false]],
  [false, true, [[], new Map(), new Set([1])], [new Set([1])]],
  [true, false, [1, null, null], [1, null, null]],
])('canSame %s, useStrictComparison %s: writing %j', (canSame, strict, values, heard) => {
  // Starting at 1 makes the leading 1 of the first row an unchanged write, which is dropped; with
  // `canSame` the third row hears it.
  const property = new BindableProperty<unknown>(1, canSame, strict);
  const delegate = vi.fn();
  property.register(delegate);
  for (const value of values) property.value = value;
  expect(delegate.mock.calls.map(([value]) => value)).toEqual(heard);
  // A dropped write must not change the stored value either.
  expect(property.value).toEqual(heard.at(-1));
});

test('delegates are called on their receivers, in order, once for each registration', () => {
  const heard: string[] = [];
  function delegate(this: { name: string }, value: number) {
    heard.push(this.name + value);
  }
  const a = { name: 'a' };
  const b = { name: 'b' };
  const property = new BindableProperty(0);
  for (const receiver of [a, b, a]) property.register(delegate, receiver);
  property.value = 1;
  // Removes only the earlier entry of `a`; the later one stands behind `b`, hence b2 before a2.
  property.unregister(delegate, a);
  property.value = 2;
  expect(heard).toEqual(['a1', 'b1', 'a1', 'b2', 'a2']);
});

test('a delegate may renew its registration and end that of others', () => {
  const property = new BindableProperty(0);
  const other = vi.fn();
  const renewed = vi.fn(() => {
    property.unregister(renewed);
    // `other` is still waiting for its turn in this round, so it must be skipped.
    property.unregister(other);
    // Without the limit a fault here would never end.
    if (renewed.mock.calls.length < 9) property.register(renewed);
  });
  property.register(renewed);
  property.register(other);
  property.value = 1;
  property.value = 2;
  expect(renewed.mock.calls).toEqual([[1], [2]]);
  expect(other).not.toHaveBeenCalled();
});
