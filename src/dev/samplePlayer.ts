import { GD } from '../base/define/GD.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { GRecord } from '../record/GRecord.ts';
import { MainHeroManager } from '../record/heroes/MainHeroManager.ts';
import { rowsOf } from '../record/rowsOf.ts';

const LEVEL = 32;
const HEROES = 12;
const PIECES = 3;

const { Coin, Crystal, Diamond, Exp, Meat, Wood } = GD.ItemId;
const AMOUNTS: Readonly<Record<number, number>> = { [Coin]: 128_400, [Diamond]: 2350, [Exp]: 400 };

/** Gives the player of this run some weeks of play, so that screens have something to show. Nothing is stored. */
export function samplePlayer(): void {
  GRecord.setUserLv(LEVEL, false);
  for (const { id } of rowsOf('HeroData').slice(0, HEROES))
    GRecord.addHeroExp(id, PIECES + id, { save: false, toast: false });
  for (const row of rowsOf('CurrencyData')) {
    // Boxes and passes would open at once.
    if (row.dropId < 0 && row.visible) GRecord.addResItem(row.id, AMOUNTS[row.id] ?? 86, { save: false, toast: false });
  }
  GRecord.addResItem(Exp, AMOUNTS[Exp], { save: false, toast: false });
  for (const { id } of rowsOf('EquipData').slice(0, 20)) GRecord.addResEqp(id, { save: false, toast: false });
  for (const { id } of rowsOf('TreeEquipData').slice(0, 12)) GRecord.addResTreeEqp(id, { save: false, toast: false });
  for (const { id } of rowsOf('RemainsEquipData').slice(0, 12)) {
    GRecord.addResEquip(GD.ResType.RemainsEquip, id, { save: false, toast: false });
  }
  MainHeroManager.calcAllProp(false);
  GRecord.autoSelectHero(GD.TeamId.All, 0);
  MainHeroManager.calcAllProp(false);
  for (const item of [Coin, Diamond, Exp, Meat, Wood, Crystal]) GConfig.emitEvent(GD.OnMessage.RefreshItem, item);
  GConfig.emitEvent(GD.OnMessage.RefreshTeamPower);
}
