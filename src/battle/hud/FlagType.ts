import type { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';

/** What an arrow at the edge of the screen points to. */
export const FlagType = { TREASURE_CHEST: 0, BATTLE: 1, BUILDABLE: 2 } as const;
export type FlagType = (typeof FlagType)[keyof typeof FlagType];

declare module '../../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.ChestFlag]: [target: Node, kind: FlagType, isShown: boolean];
  }
}
