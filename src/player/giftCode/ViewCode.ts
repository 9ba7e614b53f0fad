import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { type EditBox, engine, resetOnRestart } from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ReplyCode } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Milliseconds between two codes. */
const COOLDOWN = 3000;

/** Exchanges gift codes for rewards. It stays open for another code. */
export class ViewCode extends GameScreen {
  private static isCoolingDown = false;

  m_ebCode!: EditBox;

  private endWaiting = (): void => {};

  protected override start(): void {
    this.m_ebCode.placeholder = DictManager.getString('code_place_holder');
    // No answer comes once the session has ended.
    this.subscribe(GD.OnMessage.LoginErrorExit, () => this.endWaiting());
  }

  onClickExchange(): void {
    const code = this.m_ebCode.text.trim();
    if (code === '' || code.toLowerCase() === 'null') GViewTop.showDictToast('toast_err_code_5001');
    else if (ViewCode.isCoolingDown) GViewTop.showDictToast('toast_err_code_9999');
    else if (ServerTool.offline) GViewTop.showDictToast('toast_needs_server');
    else this.exchange(code);
  }

  private exchange(code: string): void {
    ViewCode.isCoolingDown = true;
    engine.platform.setTimer(() => {
      ViewCode.isCoolingDown = false;
    }, COOLDOWN);
    this.endWaiting = GViewTop.holdInputAndWait();
    ServerTool.exchangeCode(code, (rewards) => {
      this.endWaiting();
      if (!rewards?.length) return;
      const gains = GRecord.claimGiftCode(code, rewards);
      // The server sends the rewards again as long as the record with them has not reached it.
      if (!gains) return ServerTool.showErrorToast(ReplyCode.GiftCodeUsed);
      showGains(gains);
      TDUtils.cdkey(code, rewards);
    });
  }

  static {
    resetOnRestart(this);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewCode: ViewCode;
  }
}
