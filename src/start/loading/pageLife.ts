import { isBattleRunning } from '../../battle/running.ts';
import { EngineEvent, engine } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';

/** Milliseconds between attempts to get the server's time. */
const SYNC_PAUSE = 5000;

/**
 * Unlike an app, a page can be closed at any moment and gets no frames while it is hidden. This saves when the page
 * goes, and sets the clock, which stood still meanwhile, when it comes back.
 */
export function followPageLife(): void {
  const { events, platform } = engine;
  let retryTimer = 0;
  const syncClock = () =>
    ServerTool.syncTime((time) => {
      platform.clearTimer(retryTimer);
      if (time < 0) retryTimer = platform.setTimer(syncClock, SYNC_PAUSE);
    });
  events.on(EngineEvent.Shown, syncClock);
  events.on(EngineEvent.Hidden, () => {
    if (isBattleRunning()) GRecord.saveGameRecord();
  });
  platform.page.keepStorage();
}
