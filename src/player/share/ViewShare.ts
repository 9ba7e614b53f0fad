import { VeskJsb } from '../../base/host/VeskJsb.ts';
import type { Label } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';

/** Shares a text through the app, to the TapTap forum or to WeChat Moments. */
export class ViewShare extends GameScreen {
  content!: Label;

  initView(text: string): void {
    this.content.text = text;
  }

  onForumBtnClicked(): void {
    VeskJsb.callFunction('shareToTapForum', this.content.text);
  }

  onWeChatBtnClicked(): void {
    VeskJsb.callFunction('shareToWeChatMoment', this.content.text);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewShare: ViewShare;
  }
}
