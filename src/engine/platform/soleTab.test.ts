import { expect, it, vi } from 'vitest';
import { claimStorage } from './soleTab.ts';
import { createTestPlatform, type TestPlatform } from './testPlatform.ts';

/** A tab on the storage, which saves this text before it lets go. */
function open(platform: TestPlatform) {
  const onLost = vi.fn();
  const device = { storage: platform.storage, now: () => platform.now() };
  const claim = claimStorage(device, () => claim.set('record', 'unsaved'), onLost);
  return { claim, onLost };
}

it('hands the storage over once the older tab has saved', () => {
  const platform = createTestPlatform();
  const older = open(platform);
  older.claim.take();
  older.claim.set('record', 'first');

  const newer = open(platform);
  expect(newer.claim.isFree()).toBe(false);
  // Until it learns of the newer tab, the older one plays on.
  older.claim.set('record', 'second');
  older.claim.check();
  expect([newer.claim.isFree(), newer.claim.get('record'), older.onLost.mock.calls.length]).toEqual([
    true,
    'unsaved',
    1,
  ]);
});

it.each([
  ['was too slow to answer', () => {}],
  ['had nothing to save any more', (older: ReturnType<typeof open>) => older.claim.rest()],
])('a tab that %s never writes again, even when the newer one has gone', (_, leave) => {
  const platform = createTestPlatform();
  const older = open(platform);
  older.claim.take();
  leave(older);
  const newer = open(platform);
  newer.claim.take();
  newer.claim.set('record', 'newer');
  newer.claim.rest();

  older.claim.check();
  older.claim.take();
  older.claim.set('record', 'stale');
  older.claim.remove('record');
  expect([newer.claim.get('record'), older.onLost.mock.calls.length]).toEqual(['newer', 1]);
  expect(open(platform).claim.isFree()).toBe(true);
});

it('a tab that wakes up too late saves nothing, though it does not see yet that the newer one plays', () => {
  const platform = createTestPlatform();
  const older = open(platform);
  older.claim.take();
  older.claim.set('record', 'first');
  open(platform);
  platform.time += 60_000;
  older.claim.check();
  expect([platform.storage.get('record'), older.onLost.mock.calls.length]).toEqual(['first', 1]);
});

it('saves again when a tab that has just woken up has written over the record', () => {
  const platform = createTestPlatform();
  const { claim, onLost } = open(platform);
  claim.take();
  claim.set('record', 'first');
  platform.storage.set('record', 'stale');
  claim.check('other');
  expect(claim.get('record')).toBe('stale');
  claim.check('record');
  expect([claim.get('record'), onLost.mock.calls.length]).toEqual(['unsaved', 0]);
});

it.each<[string, (platform: TestPlatform, tab: ReturnType<typeof open>) => void]>([
  [
    'an older tab has let go late',
    ({ storage }, { claim }) => {
      storage.remove('storage_playing');
      claim.check('storage_playing');
    },
  ],
  [
    'the player has cleared the storage',
    ({ stored }, { claim }) => {
      stored.clear();
      claim.set('record', 'saved');
    },
  ],
])('a newer tab still waits for the one that plays after %s', (_, happen) => {
  const platform = createTestPlatform();
  const tab = open(platform);
  tab.claim.take();
  happen(platform, tab);
  const newer = open(platform);
  expect(newer.claim.isFree()).toBe(false);
  tab.claim.check();
  expect([newer.claim.isFree(), newer.claim.get('record')]).toEqual([true, 'unsaved']);
});

it('a tab that slept while a newer one was opened and the storage was cleared never writes again', () => {
  const platform = createTestPlatform();
  const older = open(platform);
  older.claim.take();
  older.claim.rest();
  const newer = open(platform);
  newer.claim.take();
  platform.stored.clear();
  newer.claim.set('record', 'newer');

  older.claim.take();
  older.claim.set('record', 'stale');
  expect([platform.storage.get('record'), older.onLost.mock.calls.length]).toEqual(['newer', 1]);
});

it('of two tabs that wait for a third, the later one plays', () => {
  const platform = createTestPlatform();
  const first = open(platform);
  first.claim.take();
  const tabs = [open(platform), open(platform)];
  first.claim.check();
  for (const { claim } of tabs) claim.take();
  for (const [index, { claim }] of tabs.entries()) claim.set('record', `${index}`);
  expect([platform.storage.get('record'), ...tabs.map(({ onLost }) => onLost.mock.calls.length)]).toEqual(['1', 1, 0]);
});
