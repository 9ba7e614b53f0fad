import { GMusic } from '../base/audio/GMusic.ts';
import { GD } from '../base/define/GD.ts';
import { GameComponent } from '../base/events/GameComponent.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { ViewLayers } from './top/ViewLayers.ts';

/**
 * Base class of all screens. It enters the view track when the screen starts; when the screen is destroyed it leaves
 * the track, unsubscribes and releases its input holds. Subclasses override `start` and `onDestroy` without `super`.
 */
export abstract class GameScreen extends GameComponent {
  /** Its id in the view track, the tutorial and analytics. A screen without one is not tracked. */
  protected readonly view: GD.View = GD.View.ViewNull;

  /** The items that the resource bars show; undefined leaves them as they are, an empty list hides them. */
  protected get resBar(): readonly number[] | undefined {
    return undefined;
  }

  private readonly inputHolds = new Set<() => void>();

  protected override beforeStart(): void {
    if (this.view !== GD.View.ViewNull) GConfig.viewOnStart(this, this.view, this.resBar);
  }

  protected override afterDestroy(): void {
    super.afterDestroy();
    GConfig.viewOnClose(this);
    for (const release of this.inputHolds) release();
  }

  /** Blocks the player's input until the returned function is called or the screen is destroyed. */
  protected holdInput(): () => void {
    if (!this.isValid) return () => {};
    const release = ViewLayers.holdInput();
    this.inputHolds.add(release);
    return release;
  }

  /** Closes the screen. The close button and a tap beside the panel call it. */
  onClickBack(): void {
    GMusic.playSE(GD.SoundName.Close);
    this.node.destroy();
  }
}
