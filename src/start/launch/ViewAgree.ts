import { Component, engine } from '../../engine/index.ts';

/** The player's answers to the agreement prompt, on the engine's events. */
export const AgreeEvent = { Agree: '_event_agree_agree', Exit: '_event_agree_exit_game' } as const;

/** Asks a new player of the TapTap and Hykb builds to accept the user agreement and the privacy policy. */
export class ViewAgree extends Component {
  onClickAgree(): void {
    this.node.destroy();
    engine.events.emit(AgreeEvent.Agree);
  }

  /** The prompt stays while the app closes. */
  onClickExit(): void {
    engine.events.emit(AgreeEvent.Exit);
  }
}
