import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { shownAmount } from '../combat/damage.ts';
import { HitNum } from '../effects/HitNum.ts';
import { HitNumManager } from '../effects/HitNumManager.ts';
import type { Role } from './Role.ts';

/** Heals within this many seconds share one number. */
const BURST_SECONDS = 0.3;

/** Shows the heals of a short burst as one floating number that counts up. */
export class HealNumber {
  private recoverCount = 0;
  private recoverNum: Node | null = null;

  constructor(private readonly role: Role) {}

  add(amount: number): void {
    this.recoverCount += amount;
    const text = shownAmount(this.recoverCount);
    if (this.recoverNum) {
      this.recoverNum.getComponent(HitNum)?.setText(text);
      return;
    }
    this.recoverNum = HitNumManager.addHitNum(text, this.role.centerPos, GD.Color.RecoverChar);
    if (this.recoverNum) this.role.scheduleOnce(this.release, BURST_SECONDS);
    else this.release();
  }

  private readonly release = (): void => {
    this.recoverNum = null;
    this.recoverCount = 0;
  };
}
