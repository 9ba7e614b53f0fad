import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, type Node } from '../../engine/index.ts';
import { addResBox } from '../../screens/resources/addResBox.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';

interface SlotState {
  isClaimable?: boolean;
  isClaimed?: boolean;
  /** It has to be bought first. */
  isLocked?: boolean;
  /** What a tap does; without it a tap explains the reward. */
  onTap?: (box: CptResBox) => void;
}

const BOX_SCALE = 0.8;

/** A reward that is claimed once: its box, which glows while it can be claimed and is ticked afterwards. */
export class CptRewardSlot extends Component {
  glow!: Node;

  private box: CptResBox | null = null;

  show(reward: ResInfo, { isClaimable = false, isClaimed = false, isLocked = false, onTap }: SlotState): void {
    this.box ??= addResBox(this.node, reward);
    const { box } = this;
    if (!box) return;
    box.scale = BOX_SCALE;
    box.initRes(reward);
    box.complete = isClaimed;
    box.giftLock = isLocked;
    box.red = isClaimable && !isLocked;
    box.onClickFunc = onTap ? () => onTap(box) : null;
    this.glow.active = isClaimable;
  }
}
