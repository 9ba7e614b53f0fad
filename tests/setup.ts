// Runs before every test file. The files of a worker share their modules, which is three times faster than loading the
// game anew for each, so whatever one may have left behind is reset here.

import { afterAll, vi } from 'vitest';
import { DBManager } from '../src/base/data/DBManager.ts';
import { ports } from '../src/base/ports.ts';
import { tableNames } from '../src/base/tables/names.ts';
import { setErrorSink, startEngine } from '../src/engine/index.ts';
import { createTestPlatform } from '../src/engine/platform/testPlatform.ts';
import { analyticsPorts } from '../src/online/analytics/ports.ts';
import { Channel } from '../src/online/channel/Channel.ts';
import { ChannelConfig } from '../src/online/channel/ChannelConfig.ts';
import { stopPretending } from '../src/screens/samples.ts';

// Restores everything that is registered with `resetOnRestart`.
startEngine(createTestPlatform());
setErrorSink(null);
// Design data outlives a restart, as the assets that it is read from do.
DBManager.releaseSelectedDb(...tableNames);
ports.ChannelConfig = ChannelConfig;
ports.Channel = Channel;
ports.GRecord = { checkResItem: () => true };
analyticsPorts.PlayerReport = { state: () => null, team: () => ({ power: 0, team: [], level: 1 }), mainTask: () => 0 };

afterAll(() => {
  stopPretending();
  vi.restoreAllMocks();
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
