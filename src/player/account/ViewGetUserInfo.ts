import { CD } from '../../base/define/CD.ts';
import type { Label, Node } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Seconds until the panel has popped up and its buttons are in place. */
const OPENING_SECONDS = 0.4;

/** Asks a mini-game player to share nickname and picture. On WeChat and Pelvar the host's own button lies over OK. */
export class ViewGetUserInfo extends GameScreen {
  tip!: Label;
  okButton!: Node;

  private onAgreed?: () => void;
  private onRefused?: () => void;

  initViewGetUserInfo(tip: string, onAgreed?: () => void, onRefused?: () => void): void {
    this.tip.text = tip;
    this.onAgreed = onAgreed;
    this.onRefused = onRefused;
    const createHostButton = () =>
      Channel.instance.createUserInfoButton(this.okButton.worldBoundingBox, ({ userInfo }) => {
        if (!userInfo || !this.isValid) return;
        this.node.destroy();
        ServerTool.updateUserInfo(userInfo.nickName, userInfo.avatarUrl);
        onAgreed?.();
      });
    this.scheduleOnce(createHostButton, OPENING_SECONDS);
  }

  protected override onDestroy(): void {
    Channel.instance.hideUserInfoBtn();
  }

  /**
   * On WeChat and Pelvar, taps only get here before the host's button is there, or where the host has none. The game
   * then goes on without the player's name.
   */
  onClickConfirm(): void {
    if (ChannelConfig.platform === CD.PlatformType.Byte) {
      GViewTop.showToast(this.tip.text);
      Channel.instance.openSetting();
    }
    this.node.destroy();
    this.onAgreed?.();
  }

  onClickClose(): void {
    this.node.destroy();
    this.onRefused?.();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewGetUserInfo: ViewGetUserInfo;
  }
}
