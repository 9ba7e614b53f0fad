import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label, Node } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { FirstScene } from '../../online/FirstScene.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { screenFlags } from '../../screens/screenFlags.ts';
import { isBindingDue } from '../../screens/top/accounts.ts';
import { askToLogOut } from '../account/leaving.ts';

/** The settings of the device, and the way to profile, language, notices, gift codes and account. */
export class ViewSetting extends GameScreen {
  protected override readonly view = GD.View.ViewSetting;

  uid!: Label;
  version!: Label;
  switchButton!: Node;
  bindButton!: Node;
  bindReward!: Node;
  codeButton!: Node;
  logoutButton!: Node;
  privacyButton!: Node;

  protected override start(): void {
    const { uid } = ServerTool;
    this.uid.text =
      uid < 0 ? DictManager.getString('lb_offline_player') : DictManager.getFormatString('setting_uid', uid);
    this.version.text = DictManager.getFormatString('setting_ver', ChannelConfig.getVersionName());
    this.switchButton.active = !FirstScene.isVisitor && !screenFlags.newBind;
    this.logoutButton.active = FirstScene.isVisitor;
    this.privacyButton.active = ChannelConfig.platform === CD.PlatformType.Pelvar;
    this.showBinding();
  }

  private showBinding(): void {
    this.bindButton.active = this.bindReward.active = isBindingDue();
    this.codeButton.active = !FirstScene.isVisitor;
  }

  onClickProfile(): void {
    GViewTop.loadView(AD.CptName.ViewUserInfo);
  }

  onSwitchAccountClicked(): void {
    GViewTop.loadView(AD.CptName.ViewSwitchAccount);
  }

  onBindAccountClicked(): void {
    GViewTop.bindAccount(() => {
      if (this.isValid) this.showBinding();
    });
  }

  onLogoutAccountClicked(): void {
    askToLogOut();
  }

  onClickExchangeCode(): void {
    if (FirstScene.isVisitor) GViewTop.showDictToast('toast_require_bind');
    else GViewTop.loadView(AD.CptName.ViewCode);
  }

  onClickLanguage(): void {
    this.node.destroy();
    GViewTop.loadView(AD.CptName.ViewLanguage);
  }

  onClickNotice(): void {
    this.node.destroy();
    GViewTop.loadView(AD.CptName.ViewNotice);
  }

  onOpenPrivacy(): void {
    Channel.instance.openPrivacy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewSetting: ViewSetting;
  }
}
