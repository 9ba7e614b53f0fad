import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import type { ChallengeData } from '../../base/tables/challenges.ts';
import { game } from '../../battle/running.ts';
import type { Label, Node, Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { isBindingDue } from '../../screens/top/accounts.ts';
import { showRewardBoxes } from '../common/rewardBoxes.ts';
import { checkTicket, isRanked, ticketsHeld, ticketText } from '../common/tickets.ts';

/** The only story that is offered. */
export const STORY = 0;
/** The screens that a row may name. */
const MODE_SCREENS = ['ViewChTowerType', 'ViewChCoin', 'ViewChGuard', 'ViewChAbyss', 'ViewChBoss'] as const;
/** The icon is a thing of the world, of any size; it is scaled to fit a square this wide. */
const ICON_SIZE = 140;

/** A mode's card in the challenge hall. */
export class CptChallengeItem extends GameComponent {
  background!: Sprite;
  icon!: Sprite;
  title!: Label;
  /** The ticket's icon and the count. */
  ticketRow!: Node;
  ticketIcon!: Sprite;
  count!: Label;
  drops!: Node;
  button!: Node;
  red!: Node;
  lock!: Node;
  level!: Label;

  closeHall: () => void = () => {};
  private challenge: ChallengeData | null = null;

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.DayChange, this.showTickets);
  }

  initChallengeData(id: number): void {
    const challenge = DBManager.getChallengeData(id);
    this.challenge = challenge;
    if (!challenge) return;
    const isLocked = GRecord.getUserLv() < challenge.level;
    this.node.name = `challenge${id}`;
    this.lock.active = isLocked;
    this.canClick(!isLocked);
    this.level.text = DictManager.getFormatString('lb_ch_guard_lv', challenge.level);
    if (challenge.bg !== 'null') VeskAssetManager.setSpriteFrame(this.background, AD.Path.Challenge + challenge.bg);
    VeskAssetManager.setSpriteFrameR(this.icon, AD.Path.Interact + challenge.icon, () => this.fitIcon());
    this.title.text = DictManager.getString(challenge.name);
    this.ticketIcon.node.active = challenge.cid >= 0;
    if (challenge.cid >= 0) VeskAssetManager.setResItemIcon(this.ticketIcon, challenge.cid);
    this.showTickets();
    for (const box of showRewardBoxes(this.drops, challenge.drop)) box.hideCount();
  }

  private showTickets(): void {
    const { challenge } = this;
    if (!challenge) return;
    this.count.text = ticketText(challenge);
    this.ticketRow.active = challenge.cid >= 0 || this.count.text !== '';
    this.red.active = ticketsHeld(challenge) > 0;
  }

  private fitIcon(): void {
    const { node } = this.icon;
    node.anchorX = node.anchorY = 0.5;
    node.scale = ICON_SIZE / Math.max(node.width, node.height);
  }

  canClick(flag: boolean): void {
    this.button.active = flag;
  }

  onClick(): void {
    const { challenge } = this;
    if (!challenge || !this.node.activeInHierarchy) return;
    if (challenge.id === GD.ChallengeType.Story) this.startStory();
    else if (checkTicket(challenge)) this.openMode(challenge);
  }

  private startStory(): void {
    const story = DBManager.getChStoryData(STORY);
    if (!story) return;
    game.enterMazeMap(story.mazeId, { curChallenge: GD.ChallengeType.Story, curChId: STORY });
  }

  private openMode(challenge: ChallengeData): void {
    if (isBindingDue() && isRanked(challenge)) {
      this.closeHall();
      GViewTop.showBindTip();
      return;
    }
    const screen = MODE_SCREENS.find((name) => name === challenge.view);
    if (screen) GViewTop.loadView(screen, null, () => this.closeHall());
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    CptChallengeItem: CptChallengeItem;
  }
}
