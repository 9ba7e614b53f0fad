import { expect, it, vi } from 'vitest';
import { claimStorage } from './soleTab.ts';
import { createTestPlatform } from './testPlatform.ts';

it('lets only the latest claim write, and tells the older one once', () => {
  const { storage } = createTestPlatform();
  const onLost = vi.fn();
  const older = claimStorage(storage, onLost);
  older.set('record', 'first');
  const newer = claimStorage(storage, () => {});
  expect(newer.get('record')).toBe('first');

  newer.set('record', 'second');
  older.set('record', 'stale');
  older.remove('record');
  expect([storage.get('record'), onLost.mock.calls.length]).toEqual(['second', 1]);
});
