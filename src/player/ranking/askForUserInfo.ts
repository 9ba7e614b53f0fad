import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CD } from '../../base/define/CD.ts';
import type { Node } from '../../engine/index.ts';
import { Channel, type UserInfo } from '../../online/channel/Channel.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const { WeChat, Pelvar, Byte } = CD.PlatformType;

function showConsent(granted?: () => void, refused?: () => void): void {
  const tip = DictManager.getString('lb_user_info_tip');
  GViewTop.loadView(
    AD.CptName.ViewGetUserInfo,
    null,
    (view) => view.initViewGetUserInfo(tip, granted, refused),
    refused,
  );
}

/**
 * Mini-game platforms need the player's consent before the rankings may show nickname and picture. Without it the
 * rankings close. If the player has closed them before the platform answers, nothing more is asked.
 */
export function askForUserInfo(rankings: Node, granted: () => void): void {
  const { platform } = ChannelConfig;
  const close = () => rankings.destroy();
  if (platform === Byte) {
    const refuse = () => {
      if (!rankings.isValid) return;
      close();
      showConsent();
    };
    const take = (info?: UserInfo | null) => {
      if (!info) return refuse();
      if (!ServerTool.nickname) ServerTool.updateUserInfo(info.nickName, info.avatarUrl);
      granted();
    };
    Channel.instance.getUserInfo(take, refuse);
  } else if ((platform === WeChat || platform === Pelvar) && !ServerTool.nickname && !ServerTool.avatar) {
    // Who has agreed has a picture, even if his name on the platform is invisible.
    Channel.instance.requirePrivacyAuthorize(() => {
      if (rankings.isValid) showConsent(granted, close);
    }, close);
  } else {
    granted();
  }
}
