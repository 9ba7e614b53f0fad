import { GD } from '../../../src/base/define/GD.ts';
import { lesson, lessons, nan, on, talk, touch, wait } from '../kit/index.ts';

/** Seconds for the finger of the lesson before to leave. */
const PAUSE = 0.3;

/** In its usual place the line would cover the portals that it talks about. */
const BELOW_CHART = -530;

export default [
  lessons({
    [on.openView(GD.View.ViewWorldLevel)]: lesson(23, talk(nan('tk_world_0'))),
    [on.openView(GD.View.ViewMiniMap)]: lesson(24, talk(nan('tk_mm_0', BELOW_CHART))),
    [on.openView(GD.View.ViewMaze)]: lesson(27, [talk(nan('tk_maze_0')), touch('ViewMaze/btn_select')]),
    // The list opens only for a player who holds a map, so this half waits for the first one.
    [on.openView(GD.View.ViewMazeSelect)]: lesson(28, [
      wait(PAUSE),
      touch('ViewMazeSelect/btn_maze', 'ViewMaze/btn_enter'),
    ]),
  }),
];
