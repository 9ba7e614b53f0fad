import { TOWN } from '../../content/tables/kit/fieldMaps.ts';
import { ELITES } from '../../content/tables/kit/mainTasks.ts';
import { STORY_BURROW } from '../../content/tables/kit/mazes.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { DbHelper } from '../../src/base/data/DbHelper.ts';
import { GD } from '../../src/base/define/GD.ts';
import type { MainTaskDetailData } from '../../src/base/tables/tasks.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { type Clock, Player, Time, WORN_HEALTH } from './Player.ts';
import { dress, forge, learn, levelUp, recruit, visitTown } from './town.ts';

const { ItemId, TaskId } = GD;

/** The foes of the first night. */
const PUFFCAP = 9;
const FEN = 100;
/** Seconds for a walk between the places of the story. */
const STROLL = 2;
const HOME_GATE = 2303;
/** The task before the first recruit, and how long its lessons and the new hero's greeting take. */
const [TAPROOM_TASK, LESSON] = [2, 12];
/** After so many seconds away, one goes home to spend what came in. */
const TOWN_EVERY = 420;
/** So many groups are beaten before the team dares more. */
const PRACTICE = 12;

/** The first night, until the gate to the town opens. */
function firstNight(player: Player): void {
  // The iris opens, and Nan and Pip talk.
  player.pass(2 + 3 * Time.Line);
  player.beat([PUFFCAP, PUFFCAP], 1, STROLL);
  player.harvest(1);
  player.pass(3 + Time.Line);
  player.beat([PUFFCAP, PUFFCAP, PUFFCAP], 1, STROLL);
  player.pass(10);
  GRecord.addRes({ type: GD.ResType.Hero, id: FEN, count: 1 }, { save: false, toast: false });
  dress();
  player.wait(DBManager.getMazeData(STORY_BURROW)?.time ?? 0);
  player.pass(6 + Time.Line);
  player.beat([PUFFCAP, PUFFCAP], 2, STROLL);
  player.note('town');
  player.build(HOME_GATE);
}

/** Fights and spends until a boss can be beaten, and beats it. */
function beatBoss(player: Player, boss: number, map: number): void {
  player.go(map);
  const level = DBManager.getRankData(map)?.bossLv ?? 1;
  const practise = () => {
    for (let group = 0; group < PRACTICE; group++) player.beatGroup();
    visitTown(player);
  };
  const world = GRecord.getWorld();
  if (world === 0) {
    while (!player.dares([boss], level)) practise();
    player.beat([boss], level);
  } else {
    // In real fights the recommended power is enough, and the estimate is too rough for bosses with many skills.
    while (player.power < (DBManager.getWorldLevelData(10 * world)?.power ?? 0)) practise();
    player.wait(Time.Boss);
    player.defeat([boss], level);
  }
  player.note(`boss ${boss}`);
}

/** Does something for what the current main task asks. */
function work(player: Player, { taskId, param, stage }: MainTaskDetailData, left: number): void {
  const [map] = stage;
  if (map >= 0 && map !== TOWN) {
    // The tasks of later worlds name a map, not the portal that leads there.
    if (GRecord.getWorld() > 0) player.build(DBManager.getRankData(map)?.iaPortal ?? -1);
    player.go(map);
  }
  switch (taskId) {
    case TaskId.KillMonByType:
      if (param === ELITES) player.beatElite();
      else player.beatGroup();
      break;
    case TaskId.KillMonById:
      beatBoss(player, param, map);
      break;
    case TaskId.CompleteIa:
      player.build(param);
      break;
    case TaskId.CollectRes:
      player.harvest(2);
      break;
    case TaskId.CompleteRank:
      player.burrow();
      break;
    case TaskId.Recruit:
      player.gather(ItemId.Coin, DbHelper.getConstNumber('RECRUIT_COST_0'));
      recruit(player, 1);
      break;
    case TaskId.Talent:
      player.gather(ItemId.Crystal, DBManager.getTalentTopData(GRecord.getCurTopTal())?.cost ?? 0);
      learn(player);
      break;
    case TaskId.LvUpHero:
      if (levelUp(player, left) === 0) player.beatGroup();
      break;
    case TaskId.Forge:
      player.gather(ItemId.ForgeRes0, player.has(ItemId.ForgeRes0) + 8);
      forge(player, left);
      break;
    default:
      // Levels and chests come on the way.
      player.beatGroup();
  }
}

/** Plays world 0 from the first step to the Sky Gate. */
export function playHearthwold(clock: Clock, pace: number): Player {
  const player = new Player(clock, pace);
  firstNight(player);
  followTasks(player);
  return player;
}

/** Plays the first difficulty of a later world. */
export function playWorld(player: Player, world: number): void {
  GRecord.setWorld(world, false);
  followTasks(player);
}

/** Does the main tasks of the current world, up to the last one. */
function followTasks(player: Player): void {
  let home = player.seconds;
  const goHome = () => {
    player.explore();
    visitTown(player);
    home = player.seconds;
  };
  for (;;) {
    const [id, progress] = GRecord.getMainTask();
    const task = DBManager.getMainTaskData(id);
    const goal = task && DBManager.getMainTaskDetailData(task.detail);
    if (!goal) return;
    const done =
      goal.taskId === TaskId.CompleteIa
        ? Number(player.isOpen(goal.param))
        : goal.taskId === TaskId.AdvLv
          ? player.level
          : progress;
    if (done >= goal.count) {
      player.pass(id === TAPROOM_TASK ? LESSON : Time.Tap);
      GRecord.grant([task.reward], { save: false, toast: false });
      GRecord.completeMainTask();
      const next = DBManager.getMainTaskDetailData(DBManager.getMainTaskData(task.next)?.detail ?? -1);
      if (next?.stage[0] === TOWN) goHome();
      continue;
    }
    work(player, goal, goal.count - done);
    if (player.health < WORN_HEALTH || player.seconds - home > TOWN_EVERY) goHome();
  }
}
