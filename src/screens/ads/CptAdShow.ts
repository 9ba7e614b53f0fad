import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { Component } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';

const OVERSEAS: readonly CD.PlatformType[] = [CD.PlatformType.Google, CD.PlatformType.Qoo];

/** Shows its node, such as the mark of an ad on a button, only to players for whom it is true. */
export class CptAdShow extends Component {
  /** Whether it may show at home, and on platforms overseas. */
  domestic = true;
  overseas = true;
  /** Whether it shows to players who see ads, and to those who do not. */
  ad = true;
  adFree = false;

  // Not when it starts: one that is hidden at first never would.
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
