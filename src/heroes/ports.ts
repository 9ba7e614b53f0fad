import { definePorts } from '../base/definePorts.ts';
import { resetOnRestart } from '../engine/index.ts';

/** What the heroes' screens need from later folders. `src/wiring.ts` fills the slots. */
interface Ports {
  /** The rules by which the shop offers a limited pack as the player leaves a screen. */
  LimitPackPopup: { afterPub(isUp: boolean): void; afterTalents(): void };
}

export const ports: Ports = resetOnRestart(definePorts<Ports>('heroes'));
