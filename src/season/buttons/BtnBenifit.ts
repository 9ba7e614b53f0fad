import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { hasBenefitWaiting } from '../rules/benefits.ts';

/** Opens the benefit hub. It is marked while one of the hub's pages has something to claim. */
export class BtnBenifit extends CptButton {
  m_ndRed!: Node;

  protected override onEnable(): void {
    if (ChannelConfig.hidePayInfo) this.node.active = false;
  }

  protected override start(): void {
    this.subscribe(GD.OnMessage.RefreshBenifitRed, this.refresh);
    // What levels, recruits and tasks of the pass earn on the map is not announced.
    this.schedule(this.refresh, 1);
    this.refresh();
  }

  private refresh(): void {
    this.m_ndRed.active = hasBenefitWaiting();
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewBenifit);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    BtnBenifit: BtnBenifit;
  }
}
