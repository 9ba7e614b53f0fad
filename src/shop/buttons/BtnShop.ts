import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { CptCumulate } from './CptCumulate.ts';

const { OnMessage } = GD;

/** Opens the main shop. Its dot shows while a free supply or a card's reward waits. */
export class BtnShop extends CptCumulate {
  ndRed!: Node;

  protected override start(): void {
    this.refresh();
    for (const event of [OnMessage.RefreshShopTgRed, OnMessage.DayChange, OnMessage.TeamLevelUp]) {
      this.subscribe(event, this.refresh);
    }
  }

  private refresh(): void {
    this.ndRed.active = GRecord.checkShopSupplyAdRed() || (!ChannelConfig.hidePayInfo && GRecord.checkShopCardRed());
  }
}
