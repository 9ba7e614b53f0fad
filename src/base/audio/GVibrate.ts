import { engine, resetOnRestart } from '../../engine/index.ts';
import { ports } from '../ports.ts';

/** Milliseconds between two vibrations. */
const REST = 300;

/** Short vibrations of the device, if the player wants them. */
export class GVibrate {
  static vibrateSwitch = false;
  private static resting = false;

  static vibrateShort(level = 1): void {
    if (!GVibrate.vibrateSwitch || GVibrate.resting) return;
    GVibrate.resting = true;
    ports.Channel.vibrateShort(level);
    engine.platform.setTimer(() => {
      GVibrate.resting = false;
    }, REST);
  }

  static {
    resetOnRestart(this);
  }
}
