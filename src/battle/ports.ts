import { definePorts } from '../base/definePorts.ts';

/** What the battle needs from the feature folders. `src/wiring.ts` fills the slots. */
interface Ports {
  /** The bosses drawn for the abyss run, as enemy ids; -1 for none. */
  ViewChAbyss: { readonly boss1: number; readonly boss2: number };
  /** The running festival's drop table for a beaten enemy; -1 for no drop. */
  MgrActivity: { getActDrop(): number };
  /** Delivers orders that were paid but never delivered. */
  RestoreManager: { restore(): void };
}

export const ports = definePorts<Ports>('battle');
