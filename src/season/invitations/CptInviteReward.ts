import { DictManager } from '../../base/data/DictManager.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import type { InviteRewardData } from '../../base/tables/season.ts';
import { withQuery } from '../../base/utils/webAddress.ts';
import { Component } from '../../engine/index.ts';
import { channelSettings, sharePicture } from '../../online/channel/channelSettings.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { TaskState } from '../../record/tasks/boardPages.ts';
import type { CptGoalRow } from '../goals/CptGoalRow.ts';

const STORE_QUERY = { utm_medium: 'share', utm_source: 'invite' };

/** The reward for a number of invited friends. */
export class CptInviteReward extends Component {
  row!: CptGoalRow;

  private claimAll = () => {};

  initInviteReward({ id, count, reward }: InviteRewardData, friends: number, claimAll: () => void): void {
    this.claimAll = claimAll;
    this.node.name = `milestone${id}`;
    const unclaimed = friends >= count ? TaskState.Finished : TaskState.Open;
    this.row.show({
      text: DictManager.getFormatString('invite_reward_hint', count),
      rewards: [reward],
      state: GRecord.getInviteProgress() > id ? TaskState.Claimed : unclaimed,
      progress: { value: friends, goal: count },
    });
  }

  onClickGet(): void {
    this.claimAll();
  }

  onClickInvite(): void {
    const { storePage } = channelSettings;
    VeskJsb.share(
      DictManager.getString('invite_vesk_title'),
      DictManager.getFormatString('invite_vesk_desc', ServerTool.uid),
      sharePicture(),
      storePage && withQuery(storePage, STORE_QUERY),
    );
  }
}
