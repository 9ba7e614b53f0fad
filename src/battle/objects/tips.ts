// The red dots of buildings: whether there is something to do, and what can change that.
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { GameComponent } from '../../base/events/GameComponent.ts';
import type { EventName } from '../../base/events/GameEvents.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { BOARD_PAGES, hasRewardWaiting } from '../../record/tasks/boardPages.ts';
import { AshramManager } from '../../record/town/AshramManager.ts';
import type { BuildingNeeds } from '../../record/town/buildings.ts';
import { ITEM_EVENTS } from '../../screens/resources/CptCost.ts';
import { hasStarGuests } from './buildingScreens.ts';
import { ObjectId, PRODUCERS } from './ids.ts';

const { ItemId, OnMessage, View } = GD;

interface Tip {
  isDue(): boolean;
  /** It is checked again at midnight, when one of these items changes, on these events, and when that screen closes. */
  items?: () => readonly (number | undefined)[];
  events?: readonly EventName[];
  closing?: GD.View;
  /** Or whenever the last screen has closed. */
  onReturn?: boolean;
}

const hasLevel = (level: number) => GRecord.getUserLv() >= level;

const canPay = (price: readonly ResInfo[] = []) =>
  price.length > 0 && price.every(({ id, count }) => GRecord.checkResItem(id, count));

const canLearn = (talent: { level: number; cost: number } | null, item: number) =>
  talent !== null && hasLevel(talent.level) && GRecord.checkResItem(item, talent.cost);

const canLearnTalent = () =>
  canLearn(DBManager.getTalentTopData(GRecord.getCurTopTal()), ItemId.Crystal) ||
  canLearn(DBManager.getTalentBottomData(GRecord.getCurBomTal()), ItemId.RedCrystal);

const canRecruit = () =>
  GRecord.checkRecruitCost(false, 1) ||
  // The first guests come with the player's first visit.
  canPay(GRecord.getRecruitCost(false, true)) ||
  (hasStarGuests() && GRecord.checkRecruitCost(true, 1));

const isMet = ({ teamLevel, price }: BuildingNeeds) => hasLevel(teamLevel) && canPay(price);

function canUpgradeWarehouse(): boolean {
  const next = DBManager.getWarehouseData(GRecord.getWareHouseLv() + 1);
  return next !== null && isMet(GRecord.wareHouseNeeds(next));
}

function canForge(): boolean {
  const level = GRecord.getForgeLv();
  const row = DBManager.getBuildingForgeData(level);
  if (!row) return false;
  if (DBManager.getBuildingForgeData(level + 1) && canPay(row.res)) return true;
  return [row.feData1, row.feData2, row.feData3].some((recipe) => canPay(DBManager.getForgeEquipData(recipe)?.res));
}

function canCraftMagic(): boolean {
  const level = GRecord.getMagicLv();
  const row = DBManager.getBuildingMagicData(level);
  if (!row) return false;
  if (DBManager.getBuildingMagicData(level + 1) && canPay(row.res)) return true;
  return row.ids.some((id) => {
    const magic = DBManager.getTeamMagic(id);
    return magic !== null && !GRecord.isResFull(magic.cId) && canPay(magic.res);
  });
}

const hasChallengeTicket = () =>
  (hasLevel(20) && GRecord.checkResItem(ItemId.ChCoinTicket, 1)) ||
  (hasLevel(30) && GRecord.checkResItem(ItemId.ChGuardTicket, 1));

function producerTip(producer: number): Tip {
  const nextLevel = () => DbHelper.getAfkData(producer, GRecord.getAfkBuildingLv(producer) + 1);
  return {
    isDue() {
      const next = nextLevel();
      return next !== null && isMet(GRecord.afkBuildingNeeds(next));
    },
    items: () => [nextLevel()?.resId],
    closing: [View.Afk0, View.Afk1, View.Afk2][producer],
  };
}

/** Whether a world's expedition is over, or could begin. */
export const isExpeditionDue = (world: number): boolean =>
  GRecord.isExpediteTimeUp(world) || (GRecord.isExpediteUnlocked(world) && GRecord.getExpediteSec(world) === 0);

const expeditionTip = (world: number): Tip => ({
  isDue: () => isExpeditionDue(world),
  events: [OnMessage.RefreshExpedite],
  onReturn: true,
});

const HOUSE_TIPS: Readonly<Record<number, Tip | undefined>> = {
  [ObjectId.TalentHall]: {
    isDue: canLearnTalent,
    items: () => [ItemId.Crystal, ItemId.RedCrystal],
    events: [OnMessage.TeamLevelUp],
    closing: View.ViewTalent,
  },
  [ObjectId.Pub]: { isDue: canRecruit, items: () => [ItemId.Coin, ItemId.Diamond] },
  [ObjectId.TaskBoard]: {
    isDue: () => BOARD_PAGES.some(hasRewardWaiting),
    events: [
      OnMessage.RefreshDailyTask,
      OnMessage.RefreshWeeklyTask,
      OnMessage.CompleteDailyTask,
      OnMessage.CompleteWeeklyTask,
    ],
    closing: View.ViewTask,
  },
  [ObjectId.Warehouse]: {
    isDue: canUpgradeWarehouse,
    items: () => [ItemId.Meat, ItemId.Wood, ItemId.Crystal],
    closing: View.Warehouse,
  },
  [ObjectId.Forge]: { isDue: canForge, onReturn: true },
  [ObjectId.MagicWorkshop]: { isDue: canCraftMagic, onReturn: true },
  [ObjectId.Tree]: { isDue: () => GRecord.checkSomeTreeEquipRed(), onReturn: true },
  [ObjectId.ChallengeHall]: { isDue: hasChallengeTicket, onReturn: true },
  [ObjectId.Ashram]: {
    isDue: () => AshramManager.checkAshramAllSelectedHeroesRewardIsFull(),
    events: [OnMessage.RefreshOfflineAfk],
  },
  [ObjectId.Dispatch]: {
    isDue: () => GRecord.offlineHasEmptyOrChest(),
    events: [OnMessage.RefreshOfflineAfk],
    onReturn: true,
  },
};

function tipOf(object: number): Tip | undefined {
  if (PRODUCERS.includes(object)) return producerTip(PRODUCERS.indexOf(object));
  const isPost = object >= ObjectId.FirstPost && object <= ObjectId.LastPost;
  return isPost ? expeditionTip(object - ObjectId.FirstPost + 1) : HOUSE_TIPS[object];
}

/** Whether there is something to do at a building. */
export const isTipDue = (object: number): boolean => tipOf(object)?.isDue() ?? false;

/** Calls `show` now and whenever the answer may have changed, for as long as `owner` exists. */
export function watchTip(object: number, owner: GameComponent, show: (isDue: boolean) => void): void {
  const tip = tipOf(object);
  if (!tip) return;
  const check = () => show(tip.isDue());
  check();
  for (const event of [OnMessage.DayChange, ...(tip.events ?? [])]) owner.subscribe(event, check);
  for (const event of ITEM_EVENTS) {
    owner.subscribe(event, (...[item]) => {
      if (tip.items?.().includes(item)) check();
    });
  }
  owner.subscribe(OnMessage.ChangeView, (top, closed) => {
    if (closed === tip.closing || (tip.onReturn && top === View.SceneStage)) check();
  });
}
