import { AD } from '../../base/define/AD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { GRecord } from '../../record/GRecord.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { EntranceMode } from '../entrance/ViewEntranceGift.ts';

/** The host's code for a return to the game from its side bar. */
const FROM_SIDE_BAR = '021036';
const [NAVIGATE, CLAIM] = [0, 1] as const;

const state = resetOnRestart({ isListening: false });

/** Offers the gift for entering through the host's side bar, on the one platform that has such a bar. */
export class BtnEntranceGift extends CptButton {
  protected override start(): void {
    if (Channel.PlatformType !== CD.PlatformType.Byte) return;
    this.hideIfClaimed();
    if (!this.node.active) return;
    this.subscribe(GD.OnMessage.ChangeView, this.hideIfClaimed);
    Channel.instance.checkSideBar((exists) => {
      if (this.isValid && !exists) this.node.active = false;
    });
    if (state.isListening) return;
    state.isListening = true;
    Channel.registerMessage(CD.MessageKey.OnShow, onForeground);
  }

  private hideIfClaimed(): void {
    if (GRecord.getEntranceGift() === 1) this.node.active = false;
  }

  override onClick(): void {
    openDialog(NAVIGATE);
  }
}

function onForeground(launch?: { scene?: string }): void {
  if (launch?.scene === FROM_SIDE_BAR && GRecord.getEntranceGift() === 0) openDialog(CLAIM);
}

function openDialog(mode: EntranceMode): void {
  // The player may come back from the side bar while an earlier dialog is still open.
  GViewTop.removeGameUI(AD.CptName.ViewEntranceGift);
  GViewTop.loadView(AD.CptName.ViewEntranceGift, null, (view) => view.initView(mode));
}
