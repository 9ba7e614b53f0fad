import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { ChCoinData } from '../../base/tables/challenges.ts';
import type { Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { addFoeModel } from '../common/showFoe.ts';
import { LadderScreen } from './LadderScreen.ts';

/** The Vault: each level pays coins, and shows the foe that guards them. */
export class ViewChCoin extends LadderScreen {
  protected readonly mode = GD.ChallengeType.Coin;
  protected readonly levelText = 'lb_ch_coin_lv';

  foePlace!: Node;

  protected get cleared(): number {
    return GRecord.getChCoinLv();
  }

  protected levelOf(id: number): ChCoinData | null {
    return DBManager.getChCoinData(id);
  }

  protected override refresh(): void {
    super.refresh();
    this.foePlace.destroyChildren();
    const level = this.levelOf(this.curId);
    if (level) addFoeModel(this.foePlace, level.prefab);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChCoin: ViewChCoin;
  }
}
