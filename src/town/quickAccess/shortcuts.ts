import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { QuickAccessData } from '../../base/tables/town.ts';
import { openBuildingScreen } from '../../battle/objects/buildingScreens.ts';
import { ObjectAction, ObjectId } from '../../battle/objects/ids.ts';
import { isExpeditionDue, isTipDue } from '../../battle/objects/tips.ts';
import { game } from '../../battle/running.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const { View } = GD;

/** The row of world 0; those of the later worlds follow it. */
const FIRST_WORLD_ROW = 15;

/** The building that a screen belongs to. */
const buildingOf = (view: number): number | undefined =>
  rowsOf('InteractData').find(({ iaId, iaParams }) => iaId === ObjectAction.Screen && iaParams[0] === view)?.id;

/** A building has to be built; a world needs a cleared difficulty in the world before it. */
export function isShortcutOpen({ id, viewId }: QuickAccessData): boolean {
  const world = id - FIRST_WORLD_ROW;
  if (viewId === View.ViewWorldLevel) return world === 0 || GRecord.getDiffMax(world - 1) > 0;
  const building = buildingOf(viewId);
  return building !== undefined && GRecord.isIaOpen(building) > 0;
}

/** Whether there is something to do at its target. The pond has its dot on the map only. */
export function isShortcutDue({ id, viewId }: QuickAccessData): boolean {
  if (viewId === View.ViewWorldLevel) return isExpeditionDue(id - FIRST_WORLD_ROW);
  const building = buildingOf(viewId);
  return building !== undefined && building !== ObjectId.Ashram && isTipDue(building);
}

/** Until a difficulty of the first world is cleared there is nothing to choose, so its shortcut travels at once. */
export function followShortcut({ id, viewId }: QuickAccessData): void {
  const world = id - FIRST_WORLD_ROW;
  if (viewId !== View.ViewWorldLevel) openBuildingScreen(viewId);
  else if (world === 0 && GRecord.getDiffMax(0) === 0) game.changeMap(0, 0);
  else
    GViewTop.loadView(AD.CptName.ViewWorldLevel, null, (view) => {
      view.world = world;
    });
}
