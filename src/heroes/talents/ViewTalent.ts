import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { RoleAnim } from '../../battle/heroes/RoleAnim.ts';
import { showHero } from '../../battle/heroes/showHero.ts';
import { SuspendTag } from '../../battle/scripting/GScriptDefine.ts';
import { arrangeNow, type Node, NodeEvent, type ScrollView, stopTweens, tween } from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { Part } from '../../screens/kit/parts.ts';
import type { TabBar } from '../../screens/kit/TabBar.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';
import { ports } from '../ports.ts';
import type { CptTalLv } from './CptTalLv.ts';
import type { TalentInfo } from './TalentInfo.ts';
import type { TrackLines } from './TrackLines.ts';
import type { CptBomTal, CptTopTal, TrackTalent } from './TrackTalent.ts';
import { COLUMN_PITCH, getLvHeight, getTopTalHeight, ROW_LENGTH, slotOf } from './trackLayout.ts';
import { BOTTOM_TRACK, canAfford, hasLevelFor, type Talent, TOP_TRACK, type Track } from './tracks.ts';
import { centreOn, overflow, scrollBottomTo, visibleBottom } from './upwardScrolling.ts';
import { VirtualRows } from './VirtualRows.ts';

const { ItemId } = GD;

/** Pip sits on the sign of the player's level. */
const CLIMBER = 10;
/** Space above the last row, for its bubble. */
export const HEADROOM = 400;
const SCROLL_SPEED = 500;
/** From the middle of a bottom talent to its upper edge. */
const ROSE_RADIUS = 81;

/** A track with its talents and the nodes that show them, both by id. */
interface ShownTrack {
  track: Track;
  talents: readonly Talent[];
  nodes: VirtualRows<TrackTalent>;
}

/** The last top talent. But no tip points upward, so a higher bottom talent comes first if only it can be learnt. */
function openingHeight(): number {
  const height = getTopTalHeight(TOP_TRACK.count() - 1);
  const top = DBManager.getTalentTopData(TOP_TRACK.count());
  const bottom = DBManager.getTalentBottomData(BOTTOM_TRACK.count());
  const isOnlyChoice = bottom && canAfford(BOTTOM_TRACK, bottom) && !(top && canAfford(TOP_TRACK, top));
  return isOnlyChoice ? Math.max(height, getLvHeight(bottom.level)) : height;
}

/** The talent screen: two tracks that climb with the player's level, and the advanced tree on a second page. */
export class ViewTalent extends GameScreen {
  static readonly advUnlockUserLv = 50;

  protected override readonly view = GD.View.ViewTalent;

  scrollView!: ScrollView;
  content!: Node;
  topPlace!: Node;
  bottomPlace!: Node;
  levelPlace!: Node;
  climberPlace!: Node;
  topPart!: Part<CptTopTal>;
  bottomPart!: Part<CptBomTal>;
  levelPart!: Part<CptTalLv>;
  lines!: TrackLines;
  info!: TalentInfo;
  /** Tells that a bottom talent below the view can be learnt. */
  upTip!: Node;
  tabs!: TabBar;
  advancedPage!: Node;
  advancedLock!: Node;

  private selected: { shown: ShownTrack; talent: Talent } | null = null;
  private climber: RoleAnim | null = null;
  private showsUpTip = false;
  /** Whether a talent was learnt during this visit. */
  private m_bCalcProp = false;

  protected override get resBar(): readonly number[] {
    return [ItemId.Exp, ItemId.Crystal, ItemId.RedCrystal];
  }

  protected override start(): void {
    const tops = rowsOf('TalentTopData');
    const lastTop = TOP_TRACK.count() - 1;
    const lastBottom = DBManager.getTalentBottomData(BOTTOM_TRACK.count() - 1);
    this.content.height = getTopTalHeight(tops.length - 1) + HEADROOM;
    this.lines.show(lastTop, lastBottom ? getLvHeight(lastBottom.level) : 0);
    arrangeNow();
    centreOn(this.scrollView, openingHeight());
    // The first lesson needs the view to stand still; but the first bottom talent must stay within reach.
    this.scrollView.vertical = lastBottom !== null || visibleBottom(this.scrollView) > 0;

    this.showTrack(TOP_TRACK, tops);
    this.showTrack(BOTTOM_TRACK, rowsOf('TalentBottomData'));
    this.showLevels([...new Set(tops.map(({ level }) => level))]);

    this.advancedLock.active = GRecord.getUserLv() < ViewTalent.advUnlockUserLv;
    this.tabs.onSelect = (tab) => {
      if (tab === 0) this.onTalBtnClicked();
      else if (this.advancedLock.active) this.onTalAdvLockBtnClicked();
      else this.onTalAdvBtnClicked();
    };
    this.scrollView.node.on(NodeEvent.Scrolling, this.onScrollingTriggerUpTipsEnableCheck, this);
    this.onScrollingTriggerUpTipsEnableCheck();
  }

  protected override onDestroy(): void {
    if (this.m_bCalcProp) MainHeroManager.calcAllProp(true);
  }

  private showTrack(track: Track, talents: readonly Talent[]): void {
    const isTop = track === TOP_TRACK;
    const points = talents.map(({ id, level }) =>
      isTop
        ? { x: ((slotOf(id) % ROW_LENGTH) - 1) * COLUMN_PITCH, y: getTopTalHeight(id) }
        : { x: 0, y: getLvHeight(level) },
    );
    const fill = (node: TrackTalent, id: number) => {
      node.node.name = isTop ? `CptTopTal${slotOf(id)}` : `CptBomTal${id}`;
      node.initCptTalent(talents[id], () => this.selectTalent(shown, talents[id]));
    };
    const [part, place] = isTop ? [this.topPart, this.topPlace] : [this.bottomPart, this.bottomPlace];
    const nodes = new VirtualRows<TrackTalent>(part, place, this.scrollView.node, points, fill);
    const shown = { track, talents, nodes };
  }

  private showLevels(levels: readonly number[]): void {
    const points = levels.map((_, row) => ({ x: 0, y: getLvHeight(row + 1) }));
    const fill = (sign: CptTalLv, row: number) => sign.initCptTalLv(levels[row]);
    new VirtualRows(this.levelPart, this.levelPlace, this.scrollView.node, points, fill);
    const hero = DBManager.getHeroData(CLIMBER);
    this.climber = hero && showHero(this.climberPlace, hero);
    this.climberPlace.y += getLvHeight(Math.min(GRecord.getUserLv(), levels.length));
  }

  // --- selecting and learning

  private selectTalent(shown: ShownTrack, talent: Talent): void {
    const node = shown.nodes.at(talent.id)?.node;
    if (!node) return;
    const { info, scrollView } = this;
    const next = shown.track.count();
    this.selected = { shown, talent };
    info.show(node, talent, shown.track.currency, talent.id < next ? 'learnt' : talent.id === next ? 'next' : 'locked');
    const distance = overflow(scrollView, node.y - node.height, info.top);
    if (distance > 0) scrollView.vertical = true;
    scrollBottomTo(scrollView, visibleBottom(scrollView) + distance, Math.abs(distance) / SCROLL_SPEED);
    VeskScript.endSuspend(SuspendTag.TeachStep);
  }

  onClickUpgrade(): void {
    if (!this.selected) return;
    const { shown, talent } = this.selected;
    if (talent.id !== shown.track.count()) return;
    if (this.learn(shown.track, talent)) this.playLearning(shown, talent);
    // Also after a refusal, or a lesson would wait for ever.
    VeskScript.endSuspend(SuspendTag.TeachStep);
  }

  /** Returns false if something is missing, and tells what. */
  private learn(track: Track, talent: Talent): boolean {
    if (!hasLevelFor(talent)) {
      GViewTop.showDictToast('toast_user_lv_not_enough');
      return false;
    }
    const isPaid = GRecord.savingOnce(() => {
      if (!GRecord.reduceResItem(track.currency, talent.cost, false)) return false;
      GRecord.countTask(GD.TaskId.Talent);
      track.advance();
      return true;
    });
    if (!isPaid) {
      GViewTop.itemNotEnough(track.currency);
      return false;
    }
    TDUtils.talent(track.type, talent.id);
    this.m_bCalcProp = true;
    return true;
  }

  private playLearning(shown: ShownTrack, { id, level }: Talent): void {
    const { track, talents, nodes } = shown;
    const release = this.holdInput();
    const arrived = () => {
      release();
      nodes.at(id)?.playAnim();
      nodes.at(id + 1)?.refresh();
      const next = talents.at(id + 1);
      if (next && hasLevelFor(next)) this.selectTalent(shown, next);
      this.onScrollingTriggerUpTipsEnableCheck();
    };
    GMusic.playSE(track.sound);
    this.info.hide();
    this.climber?.play('place1');
    if (track === TOP_TRACK) {
      this.lines.growTop(id, arrived);
    } else {
      this.scrollView.vertical = true;
      this.lines.growVine(getLvHeight(level), arrived);
    }
  }

  onClickBlank(): void {
    if (this.info.node.active) GMusic.playSE(GD.SoundName.Close);
    this.info.hide();
  }

  // --- the tip that points down to a bottom talent

  onScrollingTriggerUpTipsEnableCheck(): void {
    const next = DBManager.getTalentBottomData(BOTTOM_TRACK.count());
    const isBelowView = next !== null && visibleBottom(this.scrollView) > getLvHeight(next.level) + ROSE_RADIUS;
    this.showUpTip(isBelowView && canAfford(BOTTOM_TRACK, next));
  }

  private showUpTip(shows: boolean): void {
    const { upTip } = this;
    if (shows === this.showsUpTip) return;
    this.showsUpTip = shows;
    stopTweens(upTip);
    upTip.active = true;
    if (shows) tween(upTip).set({ scale: 0 }).to(0.3, { scale: 1 }, 'bounceOut').start();
    else tween(upTip).to(0.1, { scale: 0 }).set({ active: false }).start();
  }

  onClickUpTip(): void {
    const next = DBManager.getTalentBottomData(BOTTOM_TRACK.count());
    if (next) centreOn(this.scrollView, getLvHeight(next.level), 0.3);
  }

  // --- pages

  onTalBtnClicked(): void {
    this.advancedPage.active = false;
    this.scrollView.node.active = true;
    this.onScrollingTriggerUpTipsEnableCheck();
  }

  onTalAdvBtnClicked(): void {
    this.advancedPage.active = true;
    this.scrollView.node.active = false;
    this.showUpTip(false);
  }

  onTalAdvLockBtnClicked(): void {
    this.tabs.selected = 0;
    GViewTop.showToast(DictManager.getFormatString('toast_user_lv_target', ViewTalent.advUnlockUserLv));
  }

  protected override onBack(): void {
    ports.LimitPackPopup.afterTalents();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewTalent: ViewTalent;
  }
}
