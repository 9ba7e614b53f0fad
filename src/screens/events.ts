import type { GD } from '../base/define/GD.ts';
import type { Point } from '../engine/index.ts';

declare module '../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.AddLeftItemAnim]: [item: number];
    [GD.OnMessage.AddTopItemAnim]: [item: number, count: number, from: Point];
    /** The world points above and below the node that the bubble explains, and what it says. */
    [GD.OnMessage.ShowResInfo]: [above: Point, below: Point, title: string, text: string, color: number];
  }
}
