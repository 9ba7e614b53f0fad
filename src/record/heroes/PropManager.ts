import { DBManager } from '../../base/data/DBManager.ts';
import { resetOnRestart } from '../../engine/index.ts';

/** A cache of attribute values by id (`GD.Prop`), independent of any hero. */
export class PropManager {
  static readonly propValues = new Map<number, number>();

  /** An attribute that was never set has its initial value. */
  static getProp(id: number): number {
    return PropManager.propValues.get(id) ?? DBManager.getProperty(id)?.init ?? 0;
  }

  /** Replaces an attribute of the "set" type; to any other it adds the value, raised by `percent`. */
  static setProp(id: number, value: number, percent = 0): void {
    const isSet = DBManager.getProperty(id)?.isSet;
    PropManager.propValues.set(id, isSet ? value : PropManager.getProp(id) + value * (1 + percent / 100));
  }

  static resetProp(id: number): void {
    PropManager.propValues.delete(id);
  }

  static clear(): void {
    PropManager.propValues.clear();
  }

  static {
    resetOnRestart(this);
  }
}
