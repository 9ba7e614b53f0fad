import { GMusic } from '../base/audio/GMusic.ts';
import { GD } from '../base/define/GD.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { CCTools } from '../base/utils/CCTools.ts';
import { Component, type Handler } from '../engine/index.ts';
import { ViewLayers } from './top/ViewLayers.ts';

/**
 * What all screens have in common: while one is open it stands in the view track, and when it goes, so do its
 * subscriptions and its holds on the player's input.
 */
export abstract class GameScreen extends Component {
  /** What the view track, the tutorial and analytics know it by; one without an id is not in the track. */
  protected readonly view: GD.View = GD.View.ViewNull;

  /** The items that the bars on top show; undefined leaves them as they are, an empty list hides them. */
  protected get resBar(): readonly number[] | undefined {
    return undefined;
  }

  private readonly holds = new Set<() => void>();

  protected override start(): void {
    if (this.view !== GD.View.ViewNull) GConfig.viewOnStart(this, this.view, this.resBar);
  }

  protected override onDestroy(): void {
    GConfig.viewOnClose(this);
    CCTools.clearEventByTarget(this);
    for (const lower of this.holds) lower();
  }

  /** Hears an event of the game as long as the screen is there. */
  protected hear(event: GD.OnMessage, handler: Handler): void {
    GConfig.onEvent(event, handler, this);
  }

  /** Keeps the player from touching anything until the answer is called, or the screen is gone. */
  protected hold(): () => void {
    if (!this.isValid) return () => {};
    const lower = ViewLayers.hold();
    this.holds.add(lower);
    return lower;
  }

  /** What a close button, or a tap beside the panel, calls. */
  onClickBack(): void {
    GMusic.playSE(GD.SoundName.Close);
    this.node.destroy();
  }
}
