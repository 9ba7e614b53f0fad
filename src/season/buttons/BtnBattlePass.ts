import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { log } from '../../base/utils/log.ts';
import type { Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { hasPassRewardWaiting, isBattlePassEmpty, ownsPass } from '../rules/battlePass.ts';

const { OnMessage } = GD;

/** The button listens while hidden, too: the pass comes with another offer, and a new season refills it. */
const EVENTS = [OnMessage.RefreshBattlePass, OnMessage.CheckBattlePass, OnMessage.ChangeView, OnMessage.DayChange];

/** Opens the battle pass. Only owners of the paid pass see it, while it has rewards left. */
export class BtnBattlePass extends CptButton {
  dot!: Node;

  protected override onLoad(): void {
    for (const event of EVENTS) this.subscribe(event, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const isShown = !ChannelConfig.hidePayInfo && ownsPass() && !isBattlePassEmpty();
    if (this.node.active && !isShown) log('BtnBattlePass down!');
    this.node.active = isShown;
    this.dot.active = isShown && hasPassRewardWaiting();
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewBattlePass);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    BtnBattlePass: BtnBattlePass;
  }
}
