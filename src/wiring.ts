// How the game is put together. A layer imports only earlier layers; what it needs of a later one it declares in its
// `ports.ts`, and this file fills every such slot.
import { ports as basePorts } from './base/ports.ts';
import { EffectManager } from './battle/effects/EffectManager.ts';
import { HitNumManager } from './battle/effects/HitNumManager.ts';
import { GRecord } from './record/GRecord.ts';
import { ports as recordPorts } from './record/ports.ts';
import { GViewTop } from './screens/GViewTop.ts';

/** Connects the layers. Call it once before the first scene. */
export function wire(): void {
  basePorts.GRecord = GRecord;

  recordPorts.GViewTop = GViewTop;
  recordPorts.EffectManager = EffectManager;
  recordPorts.HitNumManager = HitNumManager;
}
