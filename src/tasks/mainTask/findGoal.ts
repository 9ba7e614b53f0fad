import { mapsOf } from '../../../content/tables/kit/fieldMaps.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { EnemyModuleData } from '../../base/tables/battle.ts';
import type { MainTaskDetailData } from '../../base/tables/tasks.ts';
import { EnemyManager } from '../../battle/enemies/EnemyManager.ts';
import { EnemyType } from '../../battle/enemies/rules.ts';
import { distance } from '../../battle/fighters/geometry.ts';
import { InteractObj } from '../../battle/objects/InteractObj.ts';
import { ObjectAction, ObjectId } from '../../battle/objects/ids.ts';
import { game, heroMgr, MAIN_MAP_ID } from '../../battle/running.ts';
import type { Point } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { findPortal } from './findPortal.ts';

const { TaskId } = GD;

/** The houses in which the goals of some kinds are met. Before one is built, its sign tells what that takes. */
const HOUSES: Readonly<Partial<Record<GD.TaskId, number>>> = {
  [TaskId.Recruit]: ObjectId.Pub,
  [TaskId.Talent]: ObjectId.TalentHall,
  [TaskId.CompleteRank]: ObjectId.MazeHouse,
  [TaskId.Forge]: ObjectId.Forge,
  [TaskId.BountyTask]: ObjectId.BountyBoard,
  [TaskId.Magic]: ObjectId.MagicWorkshop,
  [TaskId.OwnHeroPiece]: ObjectId.Ashram,
  [TaskId.DailyTaskProgress]: ObjectId.TaskBoard,
  [TaskId.WeeklyTaskProgress]: ObjectId.TaskBoard,
};

const nearest = (places: readonly Point[]): Point | undefined =>
  places.toSorted((one, other) => distance(one, heroMgr.node) - distance(other, heroMgr.node))[0];

function placeOfObject(isWanted: (object: InteractObj) => boolean): Point | undefined {
  return game.curMap.node.getComponentsInChildren(InteractObj).find(isWanted)?.node;
}

/** The nearest foe, or the place to which one will return. */
function placeOfFoe(isWanted: (foe: EnemyModuleData) => boolean): Point | undefined {
  const { id, enemyIds, enemyPos } = game.curMap;
  const living = EnemyManager.enemys.filter((foe) => foe.mapId === id && foe.isAlive() && isWanted(foe.dbMdData));
  const slots = enemyPos.filter((_, slot) => {
    const foe = DBManager.getEnemyModuleData(enemyIds[slot]);
    return foe !== null && isWanted(foe);
  });
  return nearest(living.map(({ node }) => node)) ?? nearest(slots);
}

/** A goal of any list of tasks. Only main tasks name maps. */
export type Goal = Pick<MainTaskDetailData, 'taskId' | 'param'> & { stage?: readonly number[] };

/** The place on this map where the team can work on a goal. */
export function findGoal({ taskId, param, stage = [] }: Goal): Point | undefined {
  if (taskId === TaskId.CompleteIa) return placeOfObject(({ id }) => id === param);
  if (stage.length > 0 && !stage.includes(game.mapId)) return undefined;
  switch (taskId) {
    case TaskId.KillMonByType:
      return placeOfFoe(({ type }) => type === param);
    case TaskId.KillMonById:
      return placeOfFoe(({ id }) => id === param);
    case TaskId.CollectRes:
      return nearest(game.curMap.collections.filter((growth) => growth.isAlive()).map(({ node }) => node));
    case TaskId.OpenChest:
      return game.curMap.chestNode ?? undefined;
    default:
      return placeOfObject(
        ({ id, dbData }) =>
          id === HOUSES[taskId] || (taskId === TaskId.CompleteRank && dbData.iaId === ObjectAction.Maze),
      );
  }
}

const OUTSIDE: readonly GD.TaskId[] = [TaskId.KillMonByType, TaskId.KillMonById, TaskId.CollectRes, TaskId.OpenChest];

/** The maps that a goal names, or else those of the current world where it can be met, or the town. */
function mapsOfGoal({ taskId, param, stage = [] }: Goal): readonly number[] {
  if (stage.length > 0) return stage;
  if (!game.isTown && !OUTSIDE.includes(taskId)) return [MAIN_MAP_ID];
  const isBoss = taskId === TaskId.KillMonByType && param === EnemyType.Boss;
  const maps = mapsOf(GRecord.getWorld()).filter(({ isLair }) => isLair || !isBoss);
  return maps.map(({ id }) => id).filter((id) => id !== game.mapId);
}

/** The portal here through which the way on foot leads to a goal that is met on another map. */
export function findWay(goal: Goal): Point | undefined {
  const portal = findPortal(game.mapId, mapsOfGoal(goal));
  return placeOfObject(({ id }) => id === portal);
}
