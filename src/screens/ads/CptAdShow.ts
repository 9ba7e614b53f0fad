import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { Component } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';

const OVERSEAS: readonly CD.PlatformType[] = [CD.PlatformType.Google, CD.PlatformType.Qoo];

/** Shows its node, such as the ad mark on a button, depending on the platform and on the ad-free time. */
export class CptAdShow extends Component {
  /** Whether it shows on domestic and on overseas platforms. */
  domestic = true;
  overseas = true;
  /** Whether it shows to players who see ads, and to those who do not. */
  ad = true;
  adFree = false;

  // Not in `start`, which never runs for a node that hides itself when it is enabled.
  protected override onLoad(): void {
    GConfig.onEvent(GD.OnMessage.UpdateTagAdShow, this.refreshShow, this);
  }

  protected override onEnable(): void {
    this.refreshShow();
  }

  protected override onDestroy(): void {
    CCTools.clearEventByTarget(this);
  }

  refreshShow(): void {
    const isPlace = OVERSEAS.includes(ChannelConfig.platform) ? this.overseas : this.domestic;
    const isPlayer = GRecord.checkAdFree() ? this.adFree : this.ad;
    this.node.active = isPlace && isPlayer;
  }
}
