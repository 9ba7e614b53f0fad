// How the game is put together. A layer imports only earlier layers; what it needs of a later one it declares in its
// `ports.ts`, and this file fills every such slot.

import { fillPorts } from './base/definePorts.ts';
import { ports as basePorts } from './base/ports.ts';
import { EffectManager } from './battle/effects/EffectManager.ts';
import { HitNumManager } from './battle/effects/HitNumManager.ts';
import { ports as battlePorts } from './battle/ports.ts';
import * as running from './battle/running.ts';
import { GameMap } from './battle/world/GameMap.ts';
import { ports as heroPorts } from './heroes/ports.ts';
import { analyticsPorts } from './online/analytics/ports.ts';
import { Channel } from './online/channel/Channel.ts';
import { ChannelConfig } from './online/channel/ChannelConfig.ts';
import { GRecord } from './record/GRecord.ts';
import { playerReport } from './record/playerReport.ts';
import { ports as recordPorts } from './record/ports.ts';
import { GViewTop } from './screens/GViewTop.ts';
import { ports as screenPorts } from './screens/ports.ts';
import { CptVeskScript } from './scripts/CptVeskScript.ts';
import { VeskScript } from './scripts/VeskScript.ts';
import { MgrActivity } from './season/activity/MgrActivity.ts';
import { LimitPackPopup } from './shop/packPopups/LimitPackPopup.ts';
import { RestoreManager } from './shop/restore/RestoreManager.ts';

/** Connects the layers. Call it once before the first scene. */
export function wire(): void {
  fillPorts(basePorts, { ChannelConfig, Channel, GRecord });
  fillPorts(analyticsPorts, { PlayerReport: playerReport });
  fillPorts(recordPorts, { GViewTop, GameMap, HeroManager: running, EffectManager, HitNumManager, VeskScript });
  fillPorts(screenPorts, { Battle: running, RestoreManager, VeskScript, CptVeskScript });
  fillPorts(battlePorts, { MgrActivity, RestoreManager });
  fillPorts(heroPorts, { LimitPackPopup });
}
