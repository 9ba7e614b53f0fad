import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { Component } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { claimPayback, isPaybackWaiting, paybackPriceId } from '../../record/season/newServerRewards.ts';
import { TaskState } from '../../record/tasks/boardPages.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptGoalRow, Goal } from '../goals/CptGoalRow.ts';

function standingOf(day: number): Pick<Goal, 'state' | 'progress'> {
  const counter = GRecord.getNewServerPaybackDay();
  if (counter < day) return { state: 'locked' };
  if (counter > day) return { state: TaskState.Claimed };
  return {
    state: isPaybackWaiting() ? TaskState.Finished : TaskState.Open,
    progress: {
      value: GRecord.getDayCharge(),
      goal: ChannelConfig.getPrice(paybackPriceId()),
      format: ChannelConfig.formatMoney,
    },
  };
}

/** One day of the payback. */
export class CptNewServerPayback extends Component {
  row!: CptGoalRow;

  private day = 0;

  initPayback(day: number): void {
    this.day = day;
    this.node.name = `payback${day}`;
    this.row.show({
      text: DictManager.getFormatString('ns_payback_cpt_0', day + 1),
      rewards: DBManager.getNewServerPaybackReward(day)?.reward ?? [],
      ...standingOf(day),
    });
  }

  onClickMove(): void {
    GConfig.emitEvent(GD.OnMessage.CloseNewServerPayback);
    GViewTop.loadView(AD.CptName.ViewNewServerGift);
  }

  onClickGet(): void {
    showGains(claimPayback(this.day));
    GConfig.emitEvent(GD.OnMessage.RefreshNewServerPaybackBtn);
  }
}
