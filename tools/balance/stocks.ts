import { DBManager } from '../../src/base/data/DBManager.ts';
import { DbHelper } from '../../src/base/data/DbHelper.ts';
import { GD } from '../../src/base/define/GD.ts';
import type { ResInfo } from '../../src/base/utils/rewardLists.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';

const { ItemId } = GD;
/** The Crystal Cave asks for wood. */
const CRYSTAL_CAVE = 1;

interface Stock {
  name: string;
  item: number;
  has: number;
  /** What the next thing costs that it is for. */
  price: number;
}

/** What the player has of everything that is spent all the time, beside the price of the next thing. */
export function stocks(): Stock[] {
  const levels = MainHeroManager.getSelectedHero().map((hero) => GRecord.getHeroLv(hero));
  const forge = DBManager.getBuildingForgeData(GRecord.getForgeLv());
  const recipes = [forge?.feData1, forge?.feData3].map((id) => DBManager.getForgeEquipData(id ?? -1)?.res ?? []);
  const inForge = (item: number) => recipes.flat().find(({ id }: Readonly<ResInfo>) => id === item)?.count ?? 0;
  const prices: [name: string, item: number, price: number][] = [
    ['Coins', ItemId.Coin, DbHelper.getConstNumber('RECRUIT_COST_0')],
    ['Berries', ItemId.Meat, DBManager.getUpgradeData(Math.min(...levels))?.count2 ?? 0],
    ['Wood', ItemId.Wood, DbHelper.getAfkData(CRYSTAL_CAVE, 2)?.resCount ?? 0],
    ['Crystal', ItemId.Crystal, DBManager.getTalentTopData(GRecord.getCurTopTal())?.cost ?? 0],
    ['Rosedrop', ItemId.RedCrystal, DBManager.getTalentBottomData(GRecord.getCurBomTal())?.cost ?? 0],
    ['Diamonds', ItemId.Diamond, DbHelper.getConstNumber('REFRESH_PUB_COST')],
    ['Scrap', ItemId.ForgeRes0, inForge(ItemId.ForgeRes0)],
    ['Thread', ItemId.ForgeRes1, inForge(ItemId.ForgeRes1)],
    ['Star Metal', ItemId.ForgeRes2, inForge(ItemId.ForgeRes2)],
  ];
  return prices.map(([name, item, price]) => ({ name, item, has: GRecord.getResItemCount(item), price }));
}
