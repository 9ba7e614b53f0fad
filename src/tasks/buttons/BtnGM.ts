import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Opens the developer panel. Only developer accounts have it. */
export class BtnGM extends CptButton {
  /** Kept across scenes. At 0 the button is invisible but still takes taps. */
  static opacity = 255;

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.GMOpactiy, this.setOpacity);
    this.node.opacity = BtnGM.opacity;
    this.node.active = ServerTool.isGM;
  }

  private setOpacity(opacity: number): void {
    this.node.opacity = opacity;
    BtnGM.opacity = opacity;
  }

  override onClick(): void {
    // The server bans whoever reports this without being a developer.
    ServerTool.banSelf('open gm');
    GViewTop.loadView(AD.CptName.ViewGM);
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.GMOpactiy]: [opacity: number];
  }
}
