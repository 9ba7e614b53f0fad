import { Component, type Label, type Node } from '../../engine/index.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';
import {
  ALL_TRACKS,
  isClaimable,
  isReached,
  isTrackOpen,
  type RewardTrack,
  type RewardTracks,
  type TrackLevel,
} from '../rules/rewardTracks.ts';
import type { CptRewardSlot } from './CptRewardSlot.ts';

/** One level of the gift pass or of a fund, with its reward on each track. */
export class CptTrackReward extends Component {
  slots: CptRewardSlot[] = [];
  /** The colours of the tracks and the filled bar, shown on a reached level. */
  pbBarNode!: Node;
  levelLb!: Label;

  setCpt(tracks: RewardTracks, level: TrackLevel, claim: (track: RewardTrack, box: CptResBox) => void): void {
    this.node.name = `level${level.level}`;
    this.levelLb.text = String(level.level);
    this.pbBarNode.active = isReached(tracks, level);
    for (const track of ALL_TRACKS) {
      const isClaimed = tracks.isClaimed(level.id, track);
      this.slots[track].show(level.rewards[track], {
        isClaimed,
        isClaimable: isClaimable(tracks, level, track),
        isLocked: !isTrackOpen(tracks, track),
        ...(!isClaimed && { onTap: (box) => claim(track, box) }),
      });
    }
  }
}
