import { Component } from '../../engine/index.ts';
import { CCTools } from '../utils/CCTools.ts';
import type { EventHandler, EventName } from './GameEvents.ts';

/** A component whose subscriptions to the game's events end when it is destroyed. */
export abstract class GameComponent extends Component {
  /** Subscribes until the component is destroyed. The handler is called with the component as `this`. */
  subscribe<Name extends EventName>(event: Name, handler: EventHandler<Name>): void {
    CCTools.onEvent(event, handler, this);
  }

  protected override afterDestroy(): void {
    CCTools.clearEventByTarget(this);
  }
}
