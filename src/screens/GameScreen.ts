import { GMusic } from '../base/audio/GMusic.ts';
import { GD } from '../base/define/GD.ts';
import { GameComponent } from '../base/events/GameComponent.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { isValid } from '../engine/index.ts';
import { ViewLayers } from './top/ViewLayers.ts';

/**
 * Base class of all screens. It enters the view track when the screen starts; when the screen is destroyed it leaves
 * the track, unsubscribes and releases its input holds.
 *
 * A subclass decides with `canClose` whether the player may close it, with `onBack` where that leads, and with `onClosed`
 * what has to happen whichever way it ends. None of these, nor `start` and `onDestroy`, needs `super`.
 */
export abstract class GameScreen extends GameComponent {
  /** Its id in the view track, the tutorial and analytics. A screen without one is not tracked. */
  protected readonly view: GD.View = GD.View.ViewNull;

  /** The items that the resource bars show; undefined leaves them as they are, an empty list hides them. */
  protected get resBar(): readonly number[] | undefined {
    return undefined;
  }

  /** Whether it is a result, a chest or a draw that the player has to finish before he can go elsewhere. */
  get isUnfinished(): boolean {
    return false;
  }

  /** Whether gains need no toasts while it is in front: it lists them, or they came before it. */
  get listsGains(): boolean {
    return this.isUnfinished;
  }

  /** Whether no other screen lies over it. */
  protected get isOnTop(): boolean {
    return this.node.parent?.children.findLast(isValid) === this.node;
  }

  /** Whether the player may close it now. */
  protected get canClose(): boolean {
    return true;
  }

  /** What its own buttons sound like when they close it. */
  protected readonly closeSound: string = GD.SoundName.Close;

  private readonly inputHolds = new Set<() => void>();
  private hasStarted = false;

  /** Called when the player has closed the screen himself. */
  protected onBack?(): void;

  /** Called once when an open screen is gone, whoever closed it, but not when the whole game ends. */
  protected onClosed?(): void;

  protected override beforeStart(): void {
    this.hasStarted = true;
    if (this.view !== GD.View.ViewNull) GConfig.viewOnStart(this, this.view, this.resBar, this.coveredHost);
  }

  /** The screen that this is a page of, if another one has come over it meanwhile. */
  private get coveredHost(): GameScreen | undefined {
    let host: GameScreen | null = null;
    for (let { parent } = this.node; parent; { parent } = parent) host = parent.getComponent(GameScreen) ?? host;
    return host?.isOnTop === false ? host : undefined;
  }

  protected override afterDestroy(): void {
    try {
      if (this.hasStarted && isValid(ViewLayers.instance)) this.onClosed?.();
    } finally {
      super.afterDestroy();
      GConfig.viewOnClose(this);
      for (const release of this.inputHolds) release();
    }
  }

  /** Blocks the player's input until the returned function is called or the screen is destroyed. */
  protected holdInput(): () => void {
    if (!this.isValid) return () => {};
    const release = ViewLayers.holdInput();
    this.inputHolds.add(release);
    return release;
  }

  /** Closes the screen. The close button and a tap beside the panel call it. As a field it cannot be overridden. */
  readonly onClickBack = (): void => {
    if (!this.isValid || !this.canClose) return;
    GMusic.playSE(this.closeSound);
    this.node.destroy();
    this.onBack?.();
  };
}
