import { mapsOf } from '../../../content/tables/kit/fieldMaps.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { ObjectId } from '../../battle/objects/ids.ts';
import { game } from '../../battle/running.ts';
import { GameMap } from '../../battle/world/GameMap.ts';
import { heldMazes } from '../../modes/maze/mapItems.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isMapUnlocked } from '../../record/world/regions.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { tell } from '../../screens/top/tell.ts';
import { findGoal, findWay, type Goal } from './findGoal.ts';

const { FuncId, ResPath, ResType, TaskId } = GD;
const { CptName } = AD;

/** The first entry of a goal's `stage` when only experience leads there. */
const NEEDS_LEVEL = -1;

/** Where a team learns to camp. */
const CAMP_TALENT: Goal = { taskId: TaskId.Talent, param: -1 };

/** Answers every press on the tracker or a "Go" button: with a screen, or a look at the place or the way there. */
export function showWay(task: Goal): void {
  const goal = { ...task, stage: stageOf(task) };
  const { taskId, stage } = goal;
  const begin = stage[0] === NEEDS_LEVEL ? explainLevels : startOf(taskId);
  const place = findGoal(goal);
  if (begin) begin();
  else if (place) game.glanceAt(place);
  else if (stage.some(isMapUnlocked)) GViewTop.loadView(CptName.ViewMiniMap, null, (view) => view.initView(stage));
  else {
    const portal = findWay(goal);
    if (portal) game.glanceAt(portal);
  }
}

/** The maps that the mini map marks for a goal. */
export function stageOf({ taskId, stage = [] }: Goal): readonly number[] {
  // The world chest lies elsewhere each time. For a while after the last one there is none.
  if (taskId === TaskId.OpenChest && GameMap.chestMap >= 0) return [GameMap.chestMap];
  // A run from the burrow house costs a burrow map. Whoever has none left is led to the free burrow of the world.
  if (taskId === TaskId.CompleteRank && GRecord.isIaOpen(ObjectId.MazeHouse) && heldMazes().length === 0)
    return mapsOf(GRecord.getWorld()).flatMap(({ id, hasBurrow }) => (hasBurrow ? id : []));
  return stage;
}

/** What begins work on a goal that has no place on a map. Null if the team has to go elsewhere for it. */
function startOf(taskId: GD.TaskId): (() => void) | null {
  switch (taskId) {
    // Whoever can press has signed in today, but weeks ask for several days.
    case TaskId.Login:
      return () => GViewTop.showDictToast('toast_signed_in');
    case TaskId.AdvLv:
      return explainLevels;
    case TaskId.Decompose:
      return () => GViewTop.loadView(CptName.ViewBag, null, (view) => view.initViewBag(ResType.Equip));
    case TaskId.ShopBuy:
      return () => GRecord.JumpTo(ResPath.Shop2);
    // The first level-up comes before the roster has its button, which shows only in the town.
    case TaskId.LvUpHero:
      return game.isTown ? () => GViewTop.loadView(CptName.ViewHeroList) : null;
    // Once these boards stand in the town, the display has a button for each.
    case TaskId.DailyTaskProgress:
    case TaskId.WeeklyTaskProgress:
      return GRecord.funcIsUnlock(FuncId.Task) ? () => GViewTop.loadView(CptName.ViewTask) : null;
    case TaskId.BountyTask:
      return GRecord.funcIsUnlock(FuncId.BountyTask) ? () => GViewTop.loadView(CptName.ViewBountyTask) : null;
    case TaskId.AutoTime:
      if (!GRecord.funcIsUnlock(FuncId.Camp)) return () => showWay(CAMP_TALENT);
      return game.isTown ? null : game.startCamp;
    default:
      return null;
  }
}

function explainLevels(): void {
  tell('title_levelup', DictManager.getString('lb_levelup'), (view) => {
    view.tipsSize = 32;
  });
}
