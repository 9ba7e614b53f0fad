import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';

/** A screen that pauses the world. When several are open, the last one to close resumes it. */
export abstract class PausingScreen extends GameScreen {
  private static readonly open = new Set<PausingScreen>();

  protected override onLoad(): void {
    PausingScreen.open.add(this);
    GConfig.emitEvent(GD.OnMessage.GamePause);
  }

  protected override afterDestroy(): void {
    super.afterDestroy();
    const { open } = PausingScreen;
    if (open.delete(this) && open.size === 0) GConfig.emitEvent(GD.OnMessage.GameResume);
  }

  /** Closes the screen before a map change or another screen, which resumes the world itself. */
  protected closeForTravel(): void {
    PausingScreen.open.delete(this);
    this.node.destroy();
  }

  static {
    resetOnRestart(this);
  }
}
