// What callers need of screens that are not built yet. Delete an entry when its class declares itself; the compiler
// refuses to have both.
import type { GD } from '../base/define/GD.ts';
import type { CurrencyData } from '../base/tables/items.ts';
import type { Component } from '../engine/index.ts';

declare module '../base/assets/Components.ts' {
  interface Components {
    CptChallengeItem: Component & { initChallengeData(id: number): void; canClick(flag: boolean): void };
    ViewBag: Component & { initViewBag(kind: GD.ResType): void };
    ViewBuildLevelUp: Component & { initViewBuildLevelUp(building: GD.View): void };
    ViewBenifit: Component & { setInitPage(page: GD.BenefitType): void };
    ViewChAbyssGacha: Component & { init(floor: number): void };
    ViewChargeShop: Component & { setInitPage(page: number): void };
    ViewDailyOptional: Component & { initView(pack: number, fields: readonly number[], canUse: boolean): void };
    ViewExpedite: Component & { initView(world: number): void };
    ViewEquipList: Component & {
      initViewEquipInfo(kind: GD.ResType, look: GD.ViewEquipType, uuid: number, id: number, props?: number[]): void;
    };
    ViewOfflineAfk: Component & { initView(): void };
    ViewOptionalGift: Component & { initViewOptionalGift(box: CurrencyData, canUse: boolean): void };
    ViewPub: Component & { initView(isUp: boolean): void };
    ViewRank: Component & { init(kind: GD.RankType): void };
    ViewShop: Component & { setInitPage(page: number): void };
  }
}
