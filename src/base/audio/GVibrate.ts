import { engine } from '../../engine/index.ts';

/** Milliseconds between two vibrations. */
const REST = 300;

/** Short vibrations of the device, if the player wants them. */
export class GVibrate {
  static vibrateSwitch = false;

  /** Makes the device vibrate; the channel fills it. */
  static vibrate: (level: number) => void = () => {};

  private static resting = false;

  static vibrateShort(level = 1): void {
    if (!GVibrate.vibrateSwitch || GVibrate.resting) return;
    GVibrate.resting = true;
    GVibrate.vibrate(level);
    engine.platform.setTimer(() => {
      GVibrate.resting = false;
    }, REST);
  }
}
