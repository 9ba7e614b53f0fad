import * as battle from './battle.ts';
import * as challenges from './challenges.ts';
import type { Columns } from './columns.ts';
import * as gear from './gear.ts';
import * as heroes from './heroes.ts';
import * as items from './items.ts';
import type { TableName } from './names.ts';
import * as season from './season.ts';
import * as shop from './shop.ts';
import * as system from './system.ts';
import * as tasks from './tasks.ts';
import * as town from './town.ts';
import * as world from './world.ts';

/** The columns of every table, for the tools that build and check the content; the game itself needs only types. */
export const forms = {
  ...battle,
  ...challenges,
  ...gear,
  ...heroes,
  ...items,
  ...season,
  ...shop,
  ...system,
  ...tasks,
  ...town,
  ...world,
} satisfies Record<TableName, Columns>;
