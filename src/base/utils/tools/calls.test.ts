/*
 * Checks that messages reach the registered objects while the set of receivers changes during the
 * walk, and that a throwing callback is logged instead of passed on. Registrations live in module
 * state, so what a test leaves registered still listens afterwards.
 */
import { expect, test, vi } from 'vitest';
import { JSTools } from '../JSTools.ts';

test('a message reaches every receiver that has the method, even when they come and go meanwhile', () => {
  const heard: string[] = [];
  const receiver = (name: string, then?: () => void) => ({
    hear(text: string) {
      heard.push(`${name} ${text}`);
      then?.();
    },
  });
  const late = receiver('late');
  // A set also visits entries added while it is walked, so `late` already hears the message during
  // which it joined.
  const first = receiver('first', () => {
    JSTools.removeMessage(first);
    JSTools.registerMessage(late);
  });
  const twice = receiver('twice');
  for (const object of [first, twice, {}, twice]) JSTools.registerMessage(object);

  JSTools.sendMessage('hear', 'a');
  expect(heard).toEqual(['first a', 'twice a', 'twice a', 'late a']);
  heard.length = 0;
  // This ends one of the two registrations, so `twice` hears "b" once.
  JSTools.removeMessage(twice);
  JSTools.sendMessage('hear', 'b');
  expect(heard).toEqual(['twice b', 'late b']);
});

test('a callback that throws ends in the log', () => {
  const written = vi.spyOn(console, 'error').mockImplementation(() => {});
  const failure = new Error('no');
  const callback = vi.fn((_a: number, _b: string) => {
    throw failure;
  });
  JSTools.checkAndCallFunc(callback, 1, 'b');
  JSTools.checkAndCallFunc(null);
  expect(callback).toHaveBeenCalledWith(1, 'b');
  expect(written).toHaveBeenCalledExactlyOnceWith(expect.anything(), 'check and call function error:::', failure);
});
