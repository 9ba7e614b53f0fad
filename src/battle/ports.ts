import { definePorts } from '../base/definePorts.ts';

/** What the battle needs from the feature folders. `src/wiring.ts` fills the slots. */
interface Ports {
  /** The running festival's drop table for a beaten enemy; -1 for no drop. */
  MgrActivity: { getActDrop(): number };
  /** Delivers orders that were paid but never delivered. */
  RestoreManager: { restore(): void };
}

export const ports = definePorts<Ports>('battle');
