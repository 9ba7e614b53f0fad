import { GD } from '../../base/define/GD.ts';
import { engine, type Point, type Rect, toScreen } from '../../engine/index.ts';
import { CptFunc } from '../../screens/unlock/CptFunc.ts';

/** The display has a column of buttons at each side. */
const COLUMN_WIDTH = 130;
/** A panel passes the lower corner of the main task on a slope, so that it never jumps aside. */
const SLOPE = 2;

const within = (value: number, reach: number): number => Math.max(-reach, Math.min(value, reach));

/** Where the display ends at the left of a panel whose top is at this height. */
function leftLimit(top: number): number {
  const task = CptFunc.getCpt(GD.FuncId.MainTask)?.node;
  // Its slot has no width while there is no task.
  if (!task?.activeInHierarchy || task.width === 0) return COLUMN_WIDTH;
  const { x, y, width } = task.rect;
  const corner = toScreen(task, x + width, y);
  return Math.max(COLUMN_WIDTH, corner.x + SLOPE * Math.min(0, top - corner.y));
}

/**
 * How far a panel that is seen in this box has to move to lie between the display's columns, with its lower edge at least
 * `clearance` below the top of the screen. It never moves farther than `longest`, so it leaves the screen with its owner.
 */
export function awayFromDisplay({ x, y, width, height }: Rect, clearance: number, longest: number): Point {
  const lower = Math.min(y, engine.visibleSize.height - clearance);
  const rightmost = engine.visibleSize.width - COLUMN_WIDTH - width;
  const left = Math.max(leftLimit(lower + height), Math.min(x, rightmost));
  return { x: within(left - x, longest), y: within(lower - y, longest) };
}
