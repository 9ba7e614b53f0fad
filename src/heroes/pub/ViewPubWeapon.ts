import { ResManager } from '../../base/assets/ResManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { OFFERS } from '../../record/pub/pools.ts';
import type { RecruitResult } from '../../record/pub/recruiting.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { createPart, type Part } from '../../screens/kit/parts.ts';
import type { CptPubWeapon } from './CptPubWeapon.ts';
import { PubScreen } from './PubScreen.ts';
import { weaponPool } from './pools.ts';

/** The weapon pub: pieces of exclusive weapons, and the items that improve them. */
export class ViewPubWeapon extends PubScreen<CptPubWeapon> {
  protected override readonly view = GD.View.ViewPubWeapon;
  protected readonly pool = weaponPool;

  slotPart!: Part<CptPubWeapon>;
  rates!: Node;

  protected override get resBar(): readonly number[] {
    return [GD.ItemId.ExWeaponCoin, GD.ItemId.Diamond];
  }

  initView(): void {
    const slots = Array.from({ length: OFFERS }, () => createPart(this.slotPart, this.stage.row));
    for (const [index, slot] of slots.entries()) slot.initCptPubWeapon(index);
    this.open('lb_pub_weapon', slots);
  }

  protected announce({ reward }: RecruitResult): void {
    this.panel.showStatus(`${ResManager.nameOf(reward)} x${reward.count}`);
  }

  onClickRefreshPub(): void {
    GViewTop.loadView(AD.CptName.ViewRefreshPub, null, (view) => view.initView(false, true));
  }

  onClickShowPbRate(): void {
    this.rates.active = true;
  }

  onClickHidePbRate(): void {
    this.rates.active = false;
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewPubWeapon: ViewPubWeapon;
  }
}
