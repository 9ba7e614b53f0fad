import { endsOf, SKY_GATE } from '../../../content/tables/kit/fieldMaps.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import type { MainTaskDetailData } from '../../../src/base/tables/tasks.ts';
import type { Enemy } from '../../../src/battle/enemies/Enemy.ts';
import { ObjectAction, ObjectId } from '../../../src/battle/objects/ids.ts';
import { owedFor } from '../../../src/battle/objects/putIn.ts';
import { game, heroMgr, MAIN_MAP_ID } from '../../../src/battle/running.ts';
import { GameMap } from '../../../src/battle/world/GameMap.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { isMapUnlocked } from '../../../src/record/world/regions.ts';
import { checkEqpLimit } from '../../../src/screens/top/checks.ts';
import type { Bot } from './Bot.ts';
import { ERRANDS, type Errand, visit } from './errands.ts';
import { tidyBag } from './gear.ts';
import { canClaimMainTask, currentMainTask, trackedGoal } from './mainTask.ts';
import { isSignposted, livingFoes, nearest, objectsHere, sourcesOf } from './objects.ts';
import { keepAt, now } from './progress.ts';
import { oresNearBy, STEP_SECONDS, Tactics } from './Tactics.ts';
import { enterBurrow, enterWorld } from './travel.ts';

const { ItemId, TaskId } = GD;

/** Seconds in the field after which what has piled up is worth a trip to the town. */
const ERRAND_INTERVAL = 300;
/** After a defeat the team gathers strength on an easier map for so many seconds. */
const TRAINING_SECONDS = 120;

/** The buttons that lead on from screens which come by themselves; all others are closed. */
const WAYS_ON = [
  'ViewRevive/btn_give_up',
  'ViewChest/btn_get',
  'ViewSupportHero/btn_join',
  'ViewMazeHero/btn_pick',
  'ViewMazeWin/btn_back',
  'ViewMazeWin/btn_bonus',
];

const RESULTS = ['ViewMazeWin', 'ViewMazeLose'];
const LONGEST_RUN = 600;

/**
 * A player's strategy for the main tasks. Each `step` looks at the screen and does the next small thing, so it can begin
 * in any saved game and is not put off by a defeat or a lesson. It knows kinds of task, never a task by its number.
 */
export class Adventurer {
  defeats = 0;
  /** The field maps that the team has been to, the hardest last. */
  private knownMaps = openMaps();
  private lastErrands = Number.NEGATIVE_INFINITY;
  private trainingEnd = 0;
  private readonly tactics: Tactics;
  private newBuilding: number | null = null;

  constructor(private readonly bot: Bot) {
    this.tactics = new Tactics(bot);
  }

  async step(): Promise<void> {
    const { bot } = this;
    if (await bot.followLessonStep()) return;
    if (bot.screens.length > 0) return this.leaveScreen();
    if (!bot.canSteer) return bot.wait(STEP_SECONDS);
    if (this.tactics.bigFoes.length > 0 && !this.tactics.needsRest) return this.tactics.duel();
    if (canClaimMainTask(bot) && !game.isMaze) {
      await bot.tap('CptMainTask');
      return bot.followLesson();
    }
    if (game.isMaze) return this.tactics.clearMaze();
    if (this.tactics.needsHealing) return this.travelTo(MAIN_MAP_ID);
    if (this.tactics.needsRest) return this.tactics.rest();
    if (!game.isTown && !this.knownMaps.includes(game.mapId)) this.knownMaps.push(game.mapId);

    const chest = objectsHere().find(
      ({ dbData }) => dbData.iaId === ObjectAction.Screen && dbData.iaParams[0] === GD.View.ViewChest,
    );
    if (chest) return this.tactics.use(chest);
    const goal = trackedGoal();
    if (goal && this.canFinishInTown(goal)) return this.pursue(goal);
    if (this.newBuilding !== null && game.isTown) return this.lookInto(this.newBuilding);
    if (this.wantsErrands) return this.runErrands(affordableErrands());
    if (!goal && GRecord.getWorld() === 0 && GRecord.funcIsUnlock(GD.FuncId.World2)) return this.leaveFirstWorld();
    if (!goal || now() < this.trainingEnd) return this.earn();
    return this.pursue(goal);
  }

  /** Plays until the tracker has moved on from its task. Throws if that takes more than so many seconds. */
  finishTask(limit: number): Promise<void> {
    const task = currentMainTask();
    return keepAt(this.bot, () => this.step(), { until: () => currentMainTask() !== task, limit });
  }

  /** Follows the tracker for so many seconds, with the errands done. */
  playFor(seconds: number): Promise<void> {
    const end = now() + seconds;
    this.lastErrands = end;
    return keepAt(this.bot, () => this.step(), { until: () => now() > end, limit: 2 * seconds });
  }

  /** Fights through the maze that the team is in, up to its victory or defeat. */
  finishRun(): Promise<void> {
    const { bot } = this;
    const until = () => bot.screens.some((screen) => RESULTS.includes(screen));
    return keepAt(bot, () => this.step(), { until, limit: LONGEST_RUN });
  }

  /** Returns to the town, whatever is in the way. */
  goHome(): Promise<void> {
    const { bot } = this;
    const isFree = () => bot.canSteer && bot.screens.length === 0 && !game.isMaze;
    const step = () => (isFree() ? this.travelTo(MAIN_MAP_ID) : this.step());
    return keepAt(bot, step, { until: () => isFree() && game.isTown, limit: LONGEST_RUN });
  }

  private async leaveScreen(): Promise<void> {
    const { bot } = this;
    const screen = bot.screens.at(-1);
    bot.steer(null);
    await bot.wait(STEP_SECONDS);
    if ((await bot.followLessonStep()) || screen !== bot.screens.at(-1)) return;
    if (screen === 'ViewConfirm' && checkEqpLimit()) {
      // With a full bag nobody may travel, and the question leads to the bag. But this may be other news.
      await bot.tap('ViewConfirm/btn_confirm');
      if (bot.sees('ViewBag')) await tidyBag(bot, GRecord.getUserLv());
      return;
    }
    const ways = WAYS_ON.filter((button) => button.startsWith(`${screen}/`));
    // With quiet time, the larger reward of an ad comes without one.
    if (screen === 'ViewChest' && GRecord.checkAdFree()) ways.unshift('ViewChest/btn_ad');
    if (ways.length > 0) {
      const button = ways.find((way) => bot.sees(way));
      if (button) await bot.tap(button);
      return;
    }
    await bot.close();
    if (screen !== 'ViewResultLose') return;
    this.defeats++;
    this.trainingEnd = now() + TRAINING_SECONDS;
    this.lastErrands = Number.NEGATIVE_INFINITY;
  }

  // --- kinds of task

  private async pursue(goal: MainTaskDetailData): Promise<void> {
    const { taskId, param, stage } = goal;
    const [place] = stage;
    switch (taskId) {
      case TaskId.CompleteIa:
        return this.open(param, place);
      case TaskId.KillMonByType:
        return this.hunt(place, ({ dbMdData }) => dbMdData.type === param);
      case TaskId.KillMonById:
        return this.hunt(place, ({ dbMdData }) => dbMdData.id === param);
      case TaskId.CollectRes:
        return this.gather(ItemId.Wood);
      case TaskId.OpenChest:
        // The mini map marks the island that has a chest.
        return GameMap.chestMap >= 0 ? this.travelTo(GameMap.chestMap) : this.earn();
      case TaskId.CompleteRank:
        return this.runBurrow();
      case TaskId.AdvLv:
        return this.earn();
    }
    const errand = ERRANDS.find(({ counts }) => counts === taskId);
    if (!errand) throw new Error(`Main task ${currentMainTask()} is of kind ${taskId}, which the bot does not know`);
    if (errand.isDue(this.bot)) return this.runErrands([errand]);
    return taskId === TaskId.Talent ? this.gather(ItemId.Crystal) : this.earn();
  }

  /** The task comes before errands, which might spend what it needs. */
  private canFinishInTown({ taskId, param }: MainTaskDetailData): boolean {
    if (!game.isTown) return false;
    if (taskId === TaskId.CompleteIa) return objectsHere().some(({ id }) => id === param) && !lackingFor(param);
    return ERRANDS.some((errand) => errand.counts === taskId && errand.isDue(this.bot));
  }

  private async open(id: number, place: number | undefined): Promise<void> {
    const lacking = lackingFor(id);
    if (lacking) return this.gather(lacking.id);
    const object = objectsHere().find((each) => each.id === id);
    if (!object) return place === undefined ? this.travelTo(game.isTown ? 0 : MAIN_MAP_ID) : this.travelTo(place);
    if (object.isLock) return this.earn();
    if (!isSignposted(object.node)) throw new Error(`Nothing points at object ${id} of main task ${currentMainTask()}`);
    await this.tactics.use(object);
    if (game.isTown && GRecord.isIaOpen(id)) this.newBuilding = id;
  }

  private async hunt(place: number | undefined, isWanted: (foe: Enemy) => boolean): Promise<void> {
    if (place === undefined ? game.isTown : game.mapId !== place) return this.travelTo(place ?? this.huntingGround);
    const wanted = nearest(livingFoes(isWanted));
    return wanted ? this.tactics.workOn(nearest([wanted, ...oresNearBy()])) : this.earnHere();
  }

  private async runBurrow(): Promise<void> {
    if (GRecord.gameRecord.resMap.every((count) => !count)) {
      // Without a map there is the free burrow on the island that the task marks.
      const door = objectsHere().find(({ dbData }) => dbData.iaId === ObjectAction.Maze);
      const island = trackedGoal()?.stage.find((map) => map !== MAIN_MAP_ID);
      if (island !== undefined) return door ? this.tactics.use(door) : this.travelTo(island);
    }
    if (!game.isTown) return this.travelTo(MAIN_MAP_ID);
    await visit(this.bot, ObjectId.MazeHouse);
    // The first visit's lesson leads into the burrow.
    if (this.bot.screens.at(-1) === 'ViewMaze') await enterBurrow(this.bot);
  }

  private async leaveFirstWorld(): Promise<void> {
    if (!game.isTown) return this.travelTo(MAIN_MAP_ID);
    await visit(this.bot, SKY_GATE);
    await enterWorld(this.bot, 1);
    this.knownMaps = openMaps();
  }

  // --- the town

  /** Whoever has built something wants to see what it does. */
  private async lookInto(building: number): Promise<void> {
    this.newBuilding = null;
    await visit(this.bot, building);
  }

  private get wantsErrands(): boolean {
    // Without the mini map nothing shows the way home.
    if (!this.bot.sees(game.isTown ? 'BtnHeroList' : 'BtnMiniMap')) return false;
    const pause = game.isTown ? ERRAND_INTERVAL / 10 : ERRAND_INTERVAL;
    return now() - this.lastErrands > pause && affordableErrands().some((errand) => errand.isDue(this.bot));
  }

  private async runErrands(errands: readonly Errand[]): Promise<void> {
    const { bot } = this;
    if (!game.isTown) return this.travelTo(MAIN_MAP_ID);
    for (const errand of errands) {
      if (!errand.isDue(bot)) continue;
      await errand.run(bot);
      await bot.dismissAll();
    }
    if (errands.length > 1) this.lastErrands = now();
  }

  // --- the field

  private get huntingGround(): number {
    return now() < this.trainingEnd ? this.easierGround : (this.knownMaps.at(-1) ?? 0);
  }

  private get easierGround(): number {
    return this.knownMaps.at(-2) ?? this.knownMaps.at(-1) ?? 0;
  }

  /** Fights and harvests for experience, coins and berries. */
  private async earn(): Promise<void> {
    return game.mapId === this.huntingGround ? this.earnHere() : this.travelTo(this.huntingGround);
  }

  /** Bosses are left alone unless a task asks for them. */
  private async earnHere(): Promise<void> {
    const foes = livingFoes(({ isBoss }) => !isBoss);
    return this.tactics.workOn(nearest([...foes, ...sourcesOf(ItemId.Wood), ...sourcesOf(ItemId.Crystal)]));
  }

  private async gather(item: number): Promise<void> {
    // Trees grow everywhere, so they are felled where the foes are weaker.
    const ground = item === ItemId.Wood ? this.easierGround : this.huntingGround;
    if (game.mapId !== ground) return this.travelTo(ground);
    const source = nearest(sourcesOf(item));
    return source ? this.tactics.workOn(source) : this.earnHere();
  }

  /** The tasks of later worlds name a map, and the mini map shows which portal leads there. */
  private async openWay(portal: number): Promise<void> {
    const lacking = lackingFor(portal);
    if (lacking) return this.gather(lacking.id);
    const object = objectsHere().find(({ id }) => id === portal);
    return object ? this.tactics.use(object) : this.travelTo(endsOf(portal)[0]);
  }

  /** By the mini map, and on foot through the town's portal before there is one. */
  private async travelTo(mapId: number): Promise<void> {
    const { bot } = this;
    const wayIn = DBManager.getRankData(mapId)?.iaPortal;
    if (GRecord.getWorld() > 0 && mapId !== MAIN_MAP_ID && wayIn !== undefined && !isMapUnlocked(mapId)) {
      return this.openWay(wayIn);
    }
    if (!bot.sees('BtnMiniMap')) {
      const portal = objectsHere().find(({ dbData }) => dbData.iaId === ObjectAction.WorldPortal);
      if (!portal || !isSignposted(portal.node))
        throw new Error(`Nothing shows the way from map ${game.mapId} to ${mapId}`);
      return this.tactics.use(portal);
    }
    if (heroMgr.checkEnemy()) return this.tactics.workOn(undefined);
    await bot.tap(trackedGoal()?.stage.includes(mapId) ? 'CptMainTask' : 'BtnMiniMap');
    await bot.followLesson();
    // The task may have been finished in the meantime, and foes may have come too near for a free trip.
    if (bot.sees('ViewMiniMap') && !heroMgr.checkEnemy()) await bot.tap(`ViewMiniMap/map${mapId}`);
  }
}

/** The maps of this world whose portal is lit on the mini map. */
const openMaps = (): number[] =>
  rowsOf('RankData')
    .filter(({ world, iaPortal }) => world === GRecord.getWorld() && GRecord.isIaOpen(iaPortal))
    .sort((one, other) => one.emyLv - other.emyLv)
    .map(({ id }) => id);

/** The errands that leave alone what the tracked building needs. */
function affordableErrands(): Errand[] {
  const goal = trackedGoal();
  const building = goal?.taskId === TaskId.CompleteIa ? DBManager.getInteractData(goal.param) : null;
  const needed = building ? owedFor(building).filter(({ count }) => count > 0) : [];
  return ERRANDS.filter(({ spends }) => !needed.some(({ id }) => spends?.includes(id)));
}

/** The first price of an object that the player cannot pay yet. */
function lackingFor(object: number) {
  const row = DBManager.getInteractData(object);
  return row ? owedFor(row).find(({ id, count }) => !GRecord.checkResItem(id, count)) : undefined;
}
