import type { GD } from '../define/GD.ts';

/**
 * What each event of the game carries. An event of `GD.OnMessage` that is not declared carries nothing.
 *
 * A folder declares its own events, in its `events.ts` or in the file that emits them:
 *
 *     declare module '../base/events/GameEvents.ts' {
 *       interface GameEvents {
 *         [GD.OnMessage.MapChange]: [mapId: number];
 *       }
 *     }
 */
export interface GameEvents {
  [GD.OnMessage.OpenView]: [opened: GD.View, topBefore: GD.View];
  [GD.OnMessage.ChangeView]: [topNow: GD.View, closed: GD.View];
  [GD.OnMessage.ShowResBar]: [items: readonly number[]];
  [GD.OnMessage.ShowBlock]: [isBlocked: boolean];
  [GD.OnMessage.ShowWaitBlock]: [isBlocked: boolean];
  [GD.OnMessage.ShowToast]: [text: string];
}

export type EventName = GD.OnMessage | keyof GameEvents;

export type EventValues<Name extends EventName> = Name extends keyof GameEvents ? GameEvents[Name] : [];

/** A subscriber; it may leave out values that it does not need. */
export type EventHandler<Name extends EventName> = (...values: EventValues<Name>) => void;
