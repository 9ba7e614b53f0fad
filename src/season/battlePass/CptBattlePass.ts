import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { BattlePassRewardData } from '../../base/tables/season.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import {
  isClaimed,
  isDue,
  isLineOpen,
  PASS_LINES,
  type PassLine,
  passRewardOf,
  tryGetAllReward,
} from '../rules/battlePass.ts';
import type { CptRewardSlot } from '../tracks/CptRewardSlot.ts';

function claim(line: PassLine): void {
  if (!isLineOpen(line)) {
    GViewTop.showDictToast('toast_buy_battle_pass');
    return;
  }
  const gains = tryGetAllReward(line);
  if (gains) showGains(gains);
  GConfig.emitEvent(GD.OnMessage.RefreshBattlePass);
}

/** One level of the battle pass, with its free and its paid reward. */
export class CptBattlePass extends Component {
  slots: CptRewardSlot[] = [];
  /** The colours of a reached level. */
  reached!: Node;
  levelLabel!: Label;

  initCptBattlePass(row: BattlePassRewardData): void {
    this.node.name = `level${row.id + 1}`;
    this.levelLabel.text = String(row.id + 1);
    this.reached.active = row.id <= GRecord.getBattlePassLv();
    for (const line of PASS_LINES) {
      const isClaimable = isDue(row.id, line);
      this.slots[line].show(passRewardOf(row, line), {
        isClaimable,
        isClaimed: isClaimed(row.id, line),
        isLocked: !isLineOpen(line),
        ...(isClaimable && { onTap: () => claim(line) }),
      });
    }
  }
}
