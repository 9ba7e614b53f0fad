// What callers need of screens that are not built yet. Delete an entry when its class declares itself; the compiler
// refuses to have both.
import type { GD } from '../base/define/GD.ts';
import type { CurrencyData } from '../base/tables/items.ts';
import type { Component } from '../engine/index.ts';

declare module '../base/assets/Components.ts' {
  interface Components {
    CptChallengeItem: Component & { initChallengeData(id: number): void; canClick(flag: boolean): void };
    ViewBenifit: Component & { setInitPage(page: GD.BenefitType): void };
    ViewChAbyssGacha: Component & { init(floor: number): void };
    ViewChargeShop: Component & { setInitPage(page: number): void };
    ViewDailyOptional: Component & { initView(pack: number, fields: readonly number[], canUse: boolean): void };
    ViewExpedite: Component & { initView(world: number): void };
    ViewOptionalGift: Component & { initViewOptionalGift(box: CurrencyData, canUse: boolean): void };
    ViewRank: Component & { init(kind: GD.RankType): void };
    ViewShop: Component & { setInitPage(page: number): void };
  }
}
