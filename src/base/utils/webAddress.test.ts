import { beforeEach, expect, it } from 'vitest';
import { startEngine } from '../../engine/index.ts';
import { silentPage } from '../../engine/platform/silentPage.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { addressOn, withQuery } from './webAddress.ts';

beforeEach(() => {
  startEngine(createTestPlatform({ page: { ...silentPage, address: 'https://game.test/play/index.html' } }));
});

it.each([
  ['https://api.test', 'login/pre', 'https://api.test/login/pre'],
  ['https://api.test/v1/', '/login/pre', 'https://api.test/v1/login/pre'],
  ['api', 'login/pre', 'https://game.test/play/api/login/pre'],
  ['/api/', 'login/pre', 'https://game.test/api/login/pre'],
  ['', 'mode.json?v=2', 'https://game.test/play/mode.json?v=2'],
  ['', '', 'https://game.test/play/'],
  ['https://api.test/', 'http://other.test/areas.json', 'http://other.test/areas.json'],
])('on the site "%s", the path %s is at %s', (site, path, address) => {
  expect(addressOn(site, path)).toBe(address);
});

it.each([
  ['https://store.test/game', { from: 'a&b', page: 2 }, 'https://store.test/game?from=a%26b&page=2'],
  ['https://store.test/?id=1', { page: 2 }, 'https://store.test/?id=1&page=2'],
  ['https://store.test/', {}, 'https://store.test/'],
])('%s with the parameters %j is %s', (address, values, expected) => {
  expect(withQuery(address, values)).toBe(expected);
});
