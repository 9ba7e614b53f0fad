import { DBManager } from '../../src/base/data/DBManager.ts';
import { DbHelper } from '../../src/base/data/DbHelper.ts';
import { GD } from '../../src/base/define/GD.ts';
import type { ResInfo } from '../../src/base/utils/rewardLists.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { TaskManager } from '../../src/record/tasks/TaskManager.ts';
import { AshramManager } from '../../src/record/town/AshramManager.ts';
import { type Player, Time } from './Player.ts';

// What a player does at home with what came in.

const { ItemId, Rare, TaskId } = GD;
const PRESET = 0;
const SIGN_IN_LEVEL = 4;
const Building = { Talents: 2401, Pub: 2402, TaskBoard: 2403, Pantry: 2405, Forge: 2406, Pond: 2415 } as const;

/** Spends all of them, or nothing when one is short. */
function pay(costs: readonly Readonly<ResInfo>[]): boolean {
  if (costs.some(({ id, count }) => GRecord.getResItemCount(id) < count)) return false;
  for (const { id, count } of costs) GRecord.reduceResItem(id, count, false);
  return true;
}

/** Gives up what is left of the offers unless it is worth diamonds. Tells whether the next recruit can be paid. */
function makeOffers(): boolean {
  const open = GRecord.getPubHeroes(false).filter(([hero, pieces]) => hero >= 0 && pieces > 0);
  const isGood = open.some(([hero]) => (DBManager.getHeroData(hero)?.rare ?? 0) >= Rare.Purple);
  if (open.length < 3 && !(isGood && GRecord.checkRecruitCost(false, 1))) GRecord.refreshPub(false, false);
  return GRecord.checkRecruitCost(false, 1);
}

/** Recruits as long as the coins last. */
export function recruit(player: Player, most = Number.POSITIVE_INFINITY): void {
  for (let done = 0; done < most; done++) {
    if (!makeOffers() || !GRecord.reduceRecruitCost(false, true) || !GRecord.recruit(false)) return;
    player.recruits++;
    player.pass(done === 0 ? Time.Screen : Time.Screen / 2);
    player.note('first recruit');
  }
}

/** Levels up the team, the weakest first, then everybody else who can; tells how often. */
export function levelUp(player: Player, most = Number.POSITIVE_INFINITY): number {
  const rank = (hero: number) => GRecord.getHeroLv(hero) + (MainHeroManager.heroIsSelected(hero) ? 0 : 1000);
  for (let done = 0; done < most; done++) {
    const [next] = GRecord.getAllOwnHeroId()
      .filter((hero) => MainHeroManager.checkLevelUp(hero))
      .sort((one, other) => rank(one) - rank(other));
    if (next === undefined || !MainHeroManager.levelUp(next, false)) return done;
    player.pass(Time.Tap);
    player.note('first level-up');
  }
  return most;
}

/** Learns every talent that can be paid. */
export function learn(player: Player): void {
  const tracks = [
    {
      item: ItemId.Crystal,
      next: () => DBManager.getTalentTopData(GRecord.getCurTopTal()),
      add: () => GRecord.addTopTal(false),
    },
    {
      item: ItemId.RedCrystal,
      next: () => DBManager.getTalentBottomData(GRecord.getCurBomTal()),
      add: () => GRecord.addBomTal(false),
    },
  ];
  for (const { item, next, add } of tracks) {
    for (let row = next(); row && row.level <= player.level; row = next()) {
      if (!GRecord.reduceResItem(item, row.cost, false)) break;
      add();
      GRecord.countTask(TaskId.Talent);
      player.pass(Time.Tap);
    }
  }
}

/** Forges weapons and charms in turn. Better gear comes first when the forge can be raised. */
export function forge(player: Player, most: number): void {
  for (let done = 0; done < most; ) {
    const here = DBManager.getBuildingForgeData(GRecord.getForgeLv());
    const next = DBManager.getBuildingForgeData(GRecord.getForgeLv() + 1);
    if (!here) return;
    if (next && next.advLv <= player.level) {
      if (!pay(here.res)) return;
      GRecord.setForgeLv(next.id);
      continue;
    }
    // The third recipe makes either, and makes it better.
    const recipe = [here.feData3, done % 2 === 0 ? here.feData1 : here.feData2]
      .map((id) => DBManager.getForgeEquipData(id))
      .find((wanted) => wanted && pay(wanted.res));
    const piece = recipe && DbHelper.getDrop(recipe.dropId);
    if (!piece) return;
    GRecord.grant([piece], { save: false, toast: false });
    GRecord.countTask(TaskId.Forge);
    player.pass(Time.Tap);
    done++;
  }
}

/** Takes the strongest along, gives them the best that there is, and the finest leaves to the tree. */
export function dress(): void {
  GRecord.clearHeroEquip0();
  GRecord.clearHeroEquip1();
  const best = new Map<number, { uuid: number; score: number }>();
  for (const { [GD.EqpIdx.UUid]: uuid, [GD.EqpIdx.Id]: id } of GRecord.getResEquip(GD.ResType.TreeEquip)) {
    const row = DBManager.getTreeEquipData(id);
    if (!row || row.level > GRecord.getUserLv() || row.score <= (best.get(row.typeId)?.score ?? 0)) continue;
    best.set(row.typeId, { uuid, score: row.score });
  }
  for (const [slot, { uuid }] of best) GRecord.setTreeEquip(slot, uuid);
  MainHeroManager.calcAllProp();
  GRecord.autoSelectHero(GD.TeamId.All, PRESET);
  GRecord.autoEquip(GD.TeamId.All, PRESET);
  MainHeroManager.calcAllProp();
}

/** Takes apart what the whole team could wear and nobody does. */
function clearBag(): void {
  const lowest = Math.min(...MainHeroManager.getSelectedHero().map((hero) => GRecord.getHeroLv(hero)));
  GRecord.autoDecomposeEqp2(({ rare, level }) => rare <= Rare.Blue && level <= lowest);
}

/** The best hero earns pieces. */
function train(): void {
  if (GRecord.getAshramHero(0) < 0) AshramManager.autoSetAshramHero(MainHeroManager.getSelectedHero()[0], false);
  else AshramManager.getAshramReward(0, false);
}

function enlargePantry(player: Player): void {
  const next = DBManager.getWarehouseData(GRecord.getWareHouseLv() + 1);
  if (!next || next.advLv > player.level) return;
  const costs = [
    [ItemId.Meat, next.res10],
    [ItemId.Wood, next.res11],
    [ItemId.Crystal, next.res12],
  ].map(([id, count]) => ({ type: GD.ResType.Item, id, count }));
  if (pay(costs)) GRecord.setWareHouseLv(next.id, false);
}

/** What the task board has for today. */
function claimTasks(player: Player): void {
  for (const task of DbHelper.getDbDailyTask()?.values() ?? []) GRecord.completeDailyTask(task);
  const points = TaskManager.getDailyTaskProgress();
  for (const chest of DbHelper.getDbDailyTaskReward()?.values() ?? []) {
    if (points >= chest.progress && GRecord.getDailyTaskReward(chest))
      GRecord.grant(chest.reward, { save: false, toast: false });
  }
  player.pass(Time.Screen);
}

function signIn(player: Player): void {
  const today = DBManager.getSignInDataMon(0)?.reward[0];
  if (!today || player.level < SIGN_IN_LEVEL || player.moments.has('sign-in')) return;
  player.note('sign-in');
  GRecord.grant([today], { save: false, toast: false });
}

/** Everything that one does at home. */
export function visitTown(player: Player): void {
  player.pass(2 * Time.Portal);
  player.health = 1;
  signIn(player);
  if (player.isOpen(Building.TaskBoard)) claimTasks(player);
  if (player.isOpen(Building.Pub)) recruit(player);
  dress();
  levelUp(player);
  if (GRecord.getAllOwnHeroId().length >= 5) player.note('five heroes');
  if (player.isOpen(Building.Talents)) learn(player);
  if (player.isOpen(Building.Forge)) {
    clearBag();
    forge(player, 12);
  }
  dress();
  if (player.isOpen(Building.Pond)) train();
  if (player.isOpen(Building.Pantry)) enlargePantry(player);
}
