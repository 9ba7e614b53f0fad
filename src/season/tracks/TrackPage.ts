import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { JellyButton } from '../../screens/kit/index.ts';
import { daysToRemindOf } from '../../screens/offers/seasonEnd.ts';
import type { CptResBox } from '../../screens/resources/CptResBox.ts';
import { tell } from '../../screens/top/tell.ts';
import {
  isReached,
  isTrackOpen,
  RewardTrack,
  type RewardTracks,
  sendAllCanGetRes,
  type TrackLevel,
} from '../rules/rewardTracks.ts';
import type { CptTrackReward } from './CptTrackReward.ts';
import { LevelListScreen } from './LevelListScreen.ts';

const { OnMessage } = GD;

export const ROW_HEIGHT = 116;

/** Base class of the hub's pages with three reward tracks: the gift pass and both funds. */
export abstract class TrackPage extends LevelListScreen<CptTrackReward> {
  /** The heads of the two paid tracks, and their padlocks. */
  offerButtons: JellyButton[] = [];
  locks: Node[] = [];

  protected abstract readonly tracks: RewardTracks;
  /** The key of the toast for a level that is not reached. */
  protected abstract readonly unreachedToast: string;
  protected abstract readonly redTagEvent: (typeof OnMessage)[`Refresh${'Gift' | 'FundGrow' | 'FundRecruit'}RedTag`];

  /** Opens the purchase dialog for a paid track, counted from 0. */
  protected abstract offerTrack(paidTrack: number): void;

  protected override start(): void {
    for (const button of this.offerButtons) button.disabled = ChannelConfig.hidePayInfo;
    this.subscribe(OnMessage.RefreshDailyTask, this.refresh);
    this.refresh();
  }

  protected shownLevels(): TrackLevel[] {
    return this.tracks.levels();
  }

  refresh(): void {
    const { tracks } = this;
    const levels = this.shownLevels();
    this.list.show(levels, (row, level) => row.setCpt(tracks, level, (track, box) => this.claim(level, track, box)));
    for (const [paidTrack, lock] of this.locks.entries()) lock.active = !tracks.isBought(paidTrack);
    this.showReached(levels.findLastIndex((level) => isReached(tracks, level)) + 1, levels.length, ROW_HEIGHT);
  }

  /** Warns when a season is about to end before its last level is reached. The text's key is the title's + "_content". */
  protected warnOfEnd(endDay: number, title: string): void {
    const days = daysToRemindOf(endDay);
    const last = this.tracks.levels().at(-1);
    if (days === null || !last || isReached(this.tracks, last)) return;
    tell(title, DictManager.getFormatString(`${title}_content`, days));
  }

  private claim(level: TrackLevel, track: RewardTrack, box: CptResBox): void {
    const { tracks } = this;
    GMusic.playSE(GD.SoundName.Click2);
    if (tracks.isClaimed(level.id, track)) return;
    const isOpen = isTrackOpen(tracks, track);
    if (!isOpen || !isReached(tracks, level)) {
      box.showInfo();
      const notBought = track === RewardTrack.Advanced ? 'toast_no_fund0' : 'toast_no_fund1';
      GViewTop.showDictToast(isOpen ? this.unreachedToast : notBought);
      return;
    }
    showGains(sendAllCanGetRes(tracks, track, level.group));
    GConfig.emitEvent(OnMessage.RefreshDailyTask);
    GConfig.emitEvent(this.redTagEvent);
  }

  onRewardBtn1Clicked(): void {
    this.offerTrack(0);
  }

  onRewardBtn2Clicked(): void {
    this.offerTrack(1);
  }

  abstract onTipBtnClicked(): void;
}
