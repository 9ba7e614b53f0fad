import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import type { ResInfo } from '../../../src/base/utils/rewardLists.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { EquipManager } from '../../../src/record/gear/EquipManager.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { MainRemainsManager } from '../../../src/record/heroes/MainRemainsManager.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { AshramManager } from '../../../src/record/town/AshramManager.ts';
import type { Player } from './Player.ts';

const { ItemId, ResType, TaskId } = GD;

type Deed = (player: Player) => void;

/** Spends all of them, or nothing when one is short. */
function pay(...costs: readonly Readonly<ResInfo>[]): boolean {
  if (!costs.every(({ id, count }) => GRecord.checkResItem(id, count))) return false;
  for (const { id, count } of costs) GRecord.reduceResItem(id, count, false);
  return true;
}

const item = (id: number, count: number): ResInfo => ({ type: ResType.Item, id, count });

/** Time passes with the game open; the clock is looked at each second. */
function linger(player: Player): void {
  player.wait(player.upTo(240));
  if (GRecord.checkDayChange()) GRecord.refreshRecordDaily();
  player.lookAtClock();
}

// --- on the way

function fight(player: Player): void {
  const boss = DBManager.getWorldLevelData(10 * GRecord.getWorld() + GRecord.getDifficulty());
  const foe = DBManager.getEnemyModuleData(boss?.param ?? -1) ?? player.pick(rowsOf('EnemyModuleData'));
  GRecord.countTask(TaskId.KillMonByType, 1, foe.type);
  GRecord.countTask(TaskId.KillMonById, 1, foe.id);
  GRecord.addResItem(ItemId.Exp, player.upTo(400 * GRecord.getUserLv()), { save: false });
  const loot = [ItemId.Coin, ItemId.Diamond, ItemId.RedCrystal, ItemId.Meat, ItemId.Wood, ItemId.Crystal];
  GRecord.addResList(loot.map((id) => item(id, player.upTo(200))));
}

function findThings(player: Player): void {
  const drop = player.pick(rowsOf('DropData').filter(({ resType }) => resType !== ResType.GameDrop));
  GRecord.addDrop(drop.id, 1 + player.upTo(2), { save: player.happens(50) });
}

function openChest(player: Player): void {
  const group = player.upTo(1);
  const chest = GRecord.genChest(group);
  GRecord.keepChestRoll(group)();
  for (const id of chest) {
    const row = DBManager.getChestData(id);
    if (!row) continue;
    player.note('chestRows', id);
    GRecord.addDrop(player.pick(row.drops), 1, { save: false });
  }
  GRecord.addChestToday();
  player.note('chests');
  GRecord.countTask(TaskId.OpenChest);
}

function travel(player: Player): void {
  const world = player.upTo(9);
  if (world > 0 && GRecord.getDiffMax(world - 1) === 0) return;
  GRecord.setWorld(world, false);
  GRecord.setDifficulty(player.upTo(Math.min(GRecord.getDiffMax(), 9)));
}

function completeMainTask(): void {
  const [id, progress] = GRecord.getMainTask();
  const task = DBManager.getMainTaskData(id);
  const goal = task && DBManager.getMainTaskDetailData(task.detail);
  if (!goal || progress < goal.count) return;
  GRecord.addRes(task.reward, { save: false, toast: false });
  GRecord.completeMainTask();
}

// --- heroes

function recruit(player: Player): void {
  const isUp = player.happens(50);
  if (player.happens(20) || GRecord.getPubTime(isUp) < player.now) GRecord.refreshPub(isUp);
  if (!GRecord.reduceRecruitCost(isUp, player.happens(50))) return;
  GRecord.recruit(isUp);
  player.note('fundRecruits');
}

function recruitWeapon(player: Player): void {
  if (player.happens(20) || GRecord.getPubWTime() < player.now) GRecord.refreshPubWeapon();
  if (GRecord.reduceRecruitWeaponCost(player.happens(50))) GRecord.recruitWeapon();
}

/** Levels, talents, relics and whatever else makes heroes stronger. */
function improveHeroes(player: Player): void {
  const hero = player.pick(GRecord.getAllOwnHeroId());
  MainHeroManager.levelUp(hero);
  const talent = DBManager.getTalentTopData(GRecord.getCurTopTal());
  if (talent && pay(item(ItemId.Crystal, talent.cost))) GRecord.addTopTal();
  const deepTalent = DBManager.getTalentBottomData(GRecord.getCurBomTal());
  if (deepTalent && pay(item(ItemId.RedCrystal, deepTalent.cost))) GRecord.addBomTal();
  const advanced = player.pick(rowsOf('TalentAdvData'));
  if (!GRecord.isTalAdvUnlocked(advanced.id) && pay(item(ItemId.RedCrystal, advanced.cost))) {
    GRecord.unlockTalAdv(advanced.id);
  }
  const relic = player.pick(rowsOf('RemainsData'));
  MainRemainsManager.levelUp(relic);
  MainRemainsManager.changeHero(relic.id, hero);
  if (GRecord.upgradeExWeapon(hero) >= 0) GRecord.saveGameRecord();
}

function chooseTeam(player: Player): void {
  const preset = player.upTo(2);
  const team = player.upTo(3);
  MainHeroManager.calcAllProp();
  if (player.happens(50)) GRecord.autoSelectHero(team, preset);
  else if (!GRecord.selectHero(team, player.pick(GRecord.getAllOwnHeroId()), preset)) {
    GRecord.unselectHero(team, player.pick(GRecord.getSelectedHero(team, preset)), preset);
  }
  if (player.happens(20)) GRecord.setPresetIndex(preset);
}

// --- gear

function wearGear(player: Player): void {
  const hero = player.pick(GRecord.getAllOwnHeroId());
  const choices = [0, 1].map((slot) => EquipManager.getAllEquipByHero(hero, slot));
  if (choices[0].length > 0) GRecord.setHeroEquip0(hero, player.pick(choices[0])[0]);
  if (choices[1].length > 0) GRecord.setHeroEquip1(hero, player.pick(choices[1])[0]);
  const slot = player.upTo(7);
  const leaves = EquipManager.getAllTreeEquipByType(slot);
  if (leaves.length > 0) GRecord.setTreeEquip(slot, player.pick(leaves)[0]);
  const relic = player.upTo(10);
  const stones = EquipManager.getAllRemainsEquip(relic, slot % 4);
  if (stones.length > 0) GRecord.setRemainsEquip(relic, slot % 4, player.pick(stones)[0]);
  if (player.happens(10)) GRecord.autoEquip(0, GRecord.getPresetIndex());
}

function changeGear(player: Player): void {
  const kind = player.pick([ResType.Equip, ResType.TreeEquip, ResType.RemainsEquip]);
  const piece = player.pick(GRecord.getResEquip(kind));
  if (!piece) return;
  const [uuid] = piece;
  if (player.happens(10)) GRecord.reduceResEquip(kind, uuid);
  if (player.happens(30)) GRecord.setEquipLock(kind, uuid, player.happens(50));
  const property = player.pick(rowsOf('EquipPropData'));
  if (kind === ResType.Equip) GRecord.refineEquip(piece, [...piece.slice(0, 2), property.id]);
  GRecord.setEnhanceEqpLvE(kind, uuid, GRecord.getEnhanceEqpLvE(kind, uuid) + 1);
  if (GRecord.getResEquip(kind).length > 80) GRecord.autoDecomposeEquip2(kind, ({ rare }) => rare <= player.upTo(4));
}

// --- at home

function build(player: Player): void {
  const price = item(ItemId.Wood, 50);
  const warehouse = GRecord.getWareHouseLv() + 1;
  if (DBManager.getWarehouseData(warehouse) && pay(price)) GRecord.setWareHouseLv(warehouse);
  const forge = GRecord.getForgeLv() + 1;
  if (DBManager.getBuildingForgeData(forge) && pay(price)) GRecord.setForgeLv(forge);
  const producer = player.upTo(2);
  const goods = Math.min(GRecord.getAfkBuildingTime(producer) / 60, 500);
  GRecord.setAfkBuildingTime(producer, false);
  GRecord.addResItem([ItemId.Wood, ItemId.Crystal, ItemId.Coin][producer], Math.floor(goods));
}

function visitAshram(player: Player): void {
  AshramManager.addAshramLv();
  for (const place of [0, 1, 2, 3]) AshramManager.getAshramReward(place);
  if (player.happens(20)) AshramManager.removeAshramHero(player.upTo(3));
  AshramManager.autoSetAshramHero(player.pick(GRecord.getAllOwnHeroId()));
}

function sendHeroes(player: Player): void {
  const next = DBManager.getOfflineAfkData(GRecord.getOfflineAfkIndexMax() + 2);
  if (next && pay(item(ItemId.Coin, next.newCost))) GRecord.unlockNewOfflineAfk();
  for (const [place, hero] of GRecord.getOfflineAfkIdArray().entries()) {
    const start = GRecord.getOfflineAfkTime(place);
    if (hero >= 0 && start + GRecord.OFFLINE_TIME <= player.now) GRecord.removeHeroOfflineAfk(hero);
  }
  GRecord.tryHeroOfflineAfk(player.pick(GRecord.getAllOwnHeroId()));

  const world = 1 + player.upTo(9);
  if (GRecord.isExpediteTimeUp(world)) GRecord.finishExpedite(world);
  if (GRecord.getExpediteSec(world) > 0) return;
  const hero = player.pick(GRecord.getAllOwnHeroId());
  if (GRecord.getAllExpediteHeroId().includes(hero)) return;
  GRecord.tryExpediteHeroId(world, hero);
  GRecord.setExpediteSec(world, Math.floor(player.now / 1000));
}

function workForBounties(player: Player): void {
  if (GRecord.checkBountyUpdate()) {
    GRecord.updateBountyTime();
    for (const place of [0, 1, 2]) GRecord.setBountyTask(place, player.pick(rowsOf('BountyTaskData')).id);
  }
  const current = DBManager.getBountyTaskData(GRecord.getBountyTask(GRecord.getBountyCur()));
  if (!current) {
    GRecord.setBountyCur(player.upTo(2));
  } else if (GRecord.getBountyProgress() < current.count) {
    GRecord.countTask(current.taskId, 1, current.param);
  } else {
    GRecord.bountyTaskComplete();
    player.note('bounties');
  }
}

// --- challenges and purchases

function climb(player: Player): void {
  player.pick([
    GRecord.addChCoinLv,
    GRecord.addChGuardLv,
    GRecord.addChAbyssLv,
    () => GRecord.addChTowerLv(player.upTo(3)),
  ])();
  GRecord.setChAbility(player.upTo(GRecord.getChAbyssLv()), player.upTo(20));
  GRecord.updateChAbyssTime(player.upTo(300));
  GRecord.tryRefreshBossCh(new Date(player.now).getDay());
  GRecord.trySetBossChDmgMax(player.upTo(1e9));
}

function signIn(player: Player): void {
  if (GRecord.isTodaySignInMon()) return;
  const date = new Date(player.now);
  GRecord.signInYMD(date.getFullYear(), date.getMonth() + 1, date.getDate());
  player.note('signIns');
  player.note('signedToday');
}

function spendMoney(player: Player): void {
  GRecord.addTotalCharge(6);
  for (const count of ['dayCharge', 'seasonCharge', 'totalCharge']) player.note(count, 0, 6);
  GRecord.addRes({ type: player.pick([ResType.Card, ResType.TimeItem]), id: 0, count: 1 });
  const paid = [ItemId.VipBattlePass, ItemId.giftReward1, ItemId.giftReward2, ItemId.FundRecruitAdv, ItemId.PassPoint];
  GRecord.addResItem(player.pick(paid), 1, { toast: false, capped: false, gainPath: GD.GainPath.Recharge });
  GRecord.buyCurFirstDiscountGift(player.upTo(2));
}

/** What a player may do next; offers and claims are many. */
export const deeds: readonly Deed[] = [
  ...[linger, fight, fight, findThings, openChest, travel, completeMainTask],
  ...[recruit, recruitWeapon, improveHeroes, chooseTeam, wearGear, changeGear],
  ...[build, visitAshram, sendHeroes, workForBounties, climb, signIn, spendMoney],
  ...Array<Deed>(8).fill((player) => player.takeOffer()),
  ...Array<Deed>(8).fill((player) => player.claim()),
];
