import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { LAST_TUTORIAL_TASK } from '../../battle/director/tutorialMaps.ts';
import { isBattleRunning, MAIN_MAP_ID } from '../../battle/running.ts';
import { EngineEvent, engine } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';

const { OnMessage } = GD;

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
    if (isBattleRunning()) GRecord.saveFights();
  });
  GConfig.onOnceEvent(OnMessage.EnterGame, keepStorageFromHome);
}

/** Some browsers ask the player. So it waits until he comes home with progress, and does not meet him at a start. */
function keepStorageFromHome(): void {
  const arrive = (map: number) => {
    if (map !== MAIN_MAP_ID || GRecord.getMainTask()[0] <= LAST_TUTORIAL_TASK) return;
    GConfig.offEvent(OnMessage.MapChange, arrive);
    engine.platform.page.keepStorage();
  };
  GConfig.onEvent(OnMessage.MapChange, arrive);
}
